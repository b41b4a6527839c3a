import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Theme } from '../../theme/Theme';
import { Icon } from '../widgets/Icon';
import { PressSurface } from './PressSurface';

interface TopLeftCloseButtonProps {
  onPress: () => void;
  hide?: boolean;
  disabled?: boolean;
  icon?: string;
  style?: StyleProp<ViewStyle>;
  /** For views that begin below the status bar. */
  ignoreInsets?: boolean;
  /** Makes no difference. */
  isModal?: boolean;
}

/** Leaves a modal screen. */
export function TopLeftCloseButton({
  onPress,
  hide,
  disabled,
  icon = 'ios-close',
  style,
  ignoreInsets,
}: TopLeftCloseButtonProps) {
  const inset = useSafeAreaInsets().top;
  if (hide) return null;
  const top = inset > 0 && !ignoreInsets ? inset : Theme.sizes.padding;
  return (
    <PressSurface
      onPress={onPress}
      disabled={disabled}
      accessibilityLabel={Theme.dictionary.basic.close}
      style={[styles.button, disabled ? styles.disabled : Theme.shadow, style, { top }]}
    >
      <Icon name={icon} size={20} color={Theme.uiColors.onCard} />
    </PressSurface>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    left: 15,
    width: 30,
    height: 30,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.uiColors.card,
  },
  disabled: { opacity: 0.35 },
});
