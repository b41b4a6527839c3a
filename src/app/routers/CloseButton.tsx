import { Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { getTopButtonsPadding } from '../../theme/statusBar';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon } from '../../ui/widgets/Icon';

export interface CloseButtonProps {
  navigation: { goBack: () => void };
  /** An arrow in place of the cross. */
  type?: 'back';
  hide?: boolean;
  /** Lower, for screens that begin at the top of a modal. */
  isModal?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The round button at the left of headers that lie over a screen's content. */
export function CloseButton({ navigation, type, hide, isModal, disabled, style }: CloseButtonProps) {
  if (hide) return null;

  const isBack = type === 'back';
  const { basic } = Theme.dictionary;
  return (
    <PressSurface
      stays={isBack}
      onPress={() => navigation.goBack()}
      disabled={disabled}
      accessibilityLabel={isBack ? basic.goBack : basic.close}
      style={[
        styles.button,
        isModal && { top: getTopButtonsPadding().buttonPaddingTopModal },
        disabled ? styles.disabled : Theme.shadow,
        style,
      ]}
    >
      <Icon name={isBack ? 'arrow-back' : 'ios-close'} size={20} color={Theme.uiColors.onCard} />
    </PressSurface>
  );
}

const SIZE = 30;

const styles = StyleSheet.create({
  button: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.uiColors.card,
    // The phones' own headers keep this distance by themselves.
    marginLeft: Platform.OS === 'web' ? Theme.sizes.padding : 0,
  },
  disabled: { opacity: 0.35 },
});
