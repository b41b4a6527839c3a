import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform, StyleSheet, Text, TextInput, View } from 'react-native';
import { dismissKeyboard, onKeyboardHidden } from '../../platform/keyboard';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { isSmallScreen } from '../../theme/windowSizes';
import { IconButton } from '../../ui/buttons/IconButton';
import { TextButton } from '../../ui/buttons/TextButton';
import { browserInput } from '../../ui/text/browserInput';
import { Loader } from '../../ui/widgets/Loader';
import { clearPromoPostResult } from '../actions';
import { AnimatedIcon } from './AnimatedIcon';
import { postPromoCode } from './thunks';

/** The button waits for so many characters. */
const LEAST_LENGTH = 2;
/** In ms: how long the guest sees that the code has been taken. */
const SUCCESS_TIME = 1500;
/** In ms: the keyboard goes before its sheet does. */
const KEYBOARD_TIME = 150;
/** In ms: Android brings up no keyboard for a field that has only just appeared. */
const ANDROID_FOCUS_DELAY = 100;

const hasSucceededSelector = (state: RootState) => state.cart.postPromoSuccess;
/** Nothing while no code has failed. */
const failureSelector = ({ cart }: RootState) =>
  cart.postPromoError ? cart.postPromoErrorMessage : undefined;

/** Takes a promo code; the content of a sheet. */
export function PromoInput({ close }: { close: () => void }) {
  const dispatch = useAppDispatch();
  const [code, setCode] = useState('');
  const [wasSent, setWasSent] = useState(false);
  // Until then an answer is to a code of an earlier sheet.
  const hasSucceeded = useAppSelector(hasSucceededSelector) && wasSent;
  const failure = useAppSelector((state) => (wasSent ? failureSelector(state) : undefined));
  const isSending = wasSent && !hasSucceeded && failure === undefined;

  const send = () => {
    if (isSending || hasSucceeded) return;
    setWasSent(true);
    // The same words once more must be seen to be new.
    dispatch(clearPromoPostResult());
    const onFailure = (reason: string | Error) => {
      // Who has closed the sheet would not read why his order doesn't go out.
      if (!input.current) showErrorMessage(textOf(reason));
    };
    dispatch(postPromoCode(code, onFailure));
  };

  const closeSheet = useEffectEvent(close);
  useEffect(() => {
    if (!hasSucceeded) return;
    let timer = setTimeout(() => {
      dismissKeyboard();
      timer = setTimeout(() => closeSheet(), KEYBOARD_TIME);
    }, SUCCESS_TIME);
    return () => clearTimeout(timer);
  }, [hasSucceeded]);
  useEffect(() => (Platform.OS === 'android' ? onKeyboardHidden(() => closeSheet()) : undefined), []);
  useEffect(() => () => void dispatch(clearPromoPostResult()), [dispatch]);

  const input = useRef<TextInput>(null);
  useEffect(() => {
    const timer = setTimeout(
      () => input.current?.focus(),
      Platform.OS === 'android' ? ANDROID_FOCUS_DELAY : 0,
    );
    return () => clearTimeout(timer);
  }, []);

  const { promocode } = Theme.dictionary;
  return (
    <View style={styles.content}>
      <View style={styles.row}>
        <TextInput
          ref={input}
          value={code}
          onChangeText={setCode}
          onSubmitEditing={send}
          placeholder={promocode.placeholder}
          placeholderTextColor={fonts.placeholder.color}
          accessibilityLabel={promocode.placeholder}
          autoCapitalize="characters"
          autoCorrect={false}
          autoComplete="off"
          spellCheck={false}
          blurOnSubmit={false}
          // Android then offers no words.
          keyboardType={Platform.OS === 'android' ? 'visible-password' : 'default'}
          keyboardAppearance={lightTheme ? 'light' : 'dark'}
          returnKeyType={hasSucceeded ? 'done' : 'send'}
          style={styles.input}
        />
        <View style={styles.action}>
          <Action
            isDone={hasSucceeded}
            isSending={isSending}
            disabled={code.length < LEAST_LENGTH}
            onPress={send}
          />
        </View>
      </View>
      <Result hasSucceeded={hasSucceeded} failure={failure} />
    </View>
  );
}

interface ActionProps {
  isDone: boolean;
  isSending: boolean;
  disabled: boolean;
  onPress: () => void;
}

function Action({ isDone, isSending, ...button }: ActionProps) {
  const [isSmall] = useState(isSmallScreen);
  const { apply } = Theme.dictionary.basic;
  if (isDone) return <AnimatedIcon name="ios-checkmark-circle-outline" color={colors.success} />;
  if (isSending) return <Loader size="small" style={styles.loader} />;
  if (isSmall) return <IconButton {...button} iconName="ios-send" iconSize={24} accessibilityLabel={apply} />;
  return <TextButton {...button} label={apply} />;
}

const textOf = (failure: string | Error): string =>
  failure instanceof Error ? Theme.dictionary.promocode.error : failure;

function Result({ hasSucceeded, failure }: { hasSucceeded: boolean; failure?: string | Error }) {
  const { promocode } = Theme.dictionary;
  let text: string = promocode.enterDescription;
  if (hasSucceeded) text = promocode.activated;
  else if (failure !== undefined) text = textOf(failure);
  return (
    <Text
      aria-live="polite"
      style={[styles.result, failure !== undefined && styles.failure, hasSucceeded && styles.success]}
    >
      {text}
    </Text>
  );
}

const { colors, fonts, lightTheme, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  content: { paddingHorizontal: sizes.padding },
  row: { flexDirection: 'row', alignItems: 'center', height: 50 },
  input: { ...fonts.title, flex: 1, height: '100%', color: uiColors.onCard, ...browserInput },
  action: { flex: 1, alignItems: 'flex-end' },
  loader: { flex: 0 },
  result: fonts.caption,
  success: { color: colors.success },
  failure: { color: colors.error },
});
