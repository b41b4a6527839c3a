import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { alert } from '../../platform/alert';
import { appName } from '../../platform/device';
import { canShareText, shareText } from '../../platform/share';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { referralDisabledSelector } from '../../store/selectors';
import { Theme } from '../../theme/Theme';
import { IconButton } from '../../ui/buttons/IconButton';
import { FormItem } from '../../ui/forms/FormItem';
import { changeInputText, resetReferralError } from './actions';
import { ReferralInput } from './ReferralInput';
import { getReferralCode, postReferralCode } from './thunks';

interface CabinetReferralViewProps {
  style?: StyleProp<ViewStyle>;
  /** The block lies on a ground of the restaurant's own, as a card. */
  customBackground?: string;
}

/** The guest's code for his friends, where the restaurant has such codes. */
export function CabinetReferralView({ style, customBackground }: CabinetReferralViewProps) {
  if (useAppSelector(referralDisabledSelector)) return null;
  return (
    <View style={[styles.block, style, customBackground ? styles.card : null]}>
      <ReferralView />
    </View>
  );
}

function ReferralView() {
  const { text } = useAppSelector((state) => state.referral.code);
  const inputText = useAppSelector((state) => state.referral.inputText);
  const isLoading = useAppSelector((state) => state.referral.loading);
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(getReferralCode());
    return () => void dispatch(changeInputText(''));
  }, [dispatch]);
  useErrorAlert();

  const { referral } = Theme.dictionary;
  if (text !== undefined) {
    const share = canShareText && (
      <IconButton
        iconType="feather"
        iconName="share"
        iconSize={22}
        iconColor={uiColors.button}
        accessibilityLabel={referral.share}
        onPress={() => shareCode(text)}
      />
    );
    return (
      <FormItem
        item={{ label: referral.yourRefCode, value: text }}
        style={styles.code}
        rightButtonComponent={share}
      />
    );
  }
  return (
    <View style={styles.question}>
      <Text role="heading" style={fonts.title}>
        {referral.bringFriendGetPoints}
      </Text>
      <Text style={fonts.caption}>{referral.prompt}</Text>
      <ReferralInput
        loading={isLoading}
        code={inputText}
        onChange={(code) => dispatch(changeInputText(code))}
        onSendButtonPress={() => dispatch(postReferralCode(inputText))}
      />
    </View>
  );
}

/** The cabinet lives in its tab from the start: what fails there is told when the guest comes to it. */
function useErrorAlert(): void {
  const error = useAppSelector(({ referral }) => referral.getError ?? referral.postError);
  const isFocused = useIsFocused();
  const dispatch = useAppDispatch();
  const hasFailed = error !== null;
  const tell = useEffectEvent(() => {
    if (error === null || !isFocused) return;
    const { basic } = Theme.dictionary;
    const forget = () => dispatch(resetReferralError());
    alert(basic.error, error, [{ text: basic.ok.toUpperCase(), onPress: forget }]);
  });
  // A second failure waits until the first one has been read.
  useEffect(() => tell(), [hasFailed, isFocused]);
}

/** A failure is the share sheet's own affair. */
function shareCode(code: string): void {
  const { referralLinkMessage } = AppConfigService.getInstance();
  const message = referralLinkMessage
    ? referralLinkMessage.replace('$code', () => code)
    : `${Theme.dictionary.referral.myCode} ${appName} ${code}`;
  shareText(message).catch(() => undefined);
}

const { fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  block: { backgroundColor: uiColors.card, overflow: 'hidden' },
  card: { padding: sizes.padding, borderRadius: radius.card },
  code: { paddingHorizontal: 0 },
  question: { gap: sizes.halfPadding },
});
