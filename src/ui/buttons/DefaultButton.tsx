import { type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle } from 'react-native';
import { Theme } from '../../theme/Theme';
import { Loader } from '../widgets/Loader';
import { PressSurface, type PressSurfaceProps } from './PressSurface';

interface DefaultButtonProps extends Pick<PressSurfaceProps, 'purpose'> {
  label: string;
  /** Without it the button is disabled. */
  onPress?: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  loading?: boolean;
  /** No filling. */
  outline?: boolean;
  /** A border in place of the filling. */
  bordered?: boolean;
  small?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** For screen readers, where several buttons have the same label. */
  accessibilityLabel?: string;
}

/** The application's usual button. */
export function DefaultButton({
  label,
  onPress,
  onLongPress,
  disabled,
  loading,
  outline,
  bordered,
  small,
  style,
  textStyle,
  accessibilityLabel,
  purpose,
}: DefaultButtonProps) {
  const isDisabled = disabled || !onPress;
  return (
    <PressSurface
      onPress={onPress}
      onLongPress={onLongPress}
      disabled={isDisabled || loading}
      accessibilityLabel={accessibilityLabel}
      purpose={purpose}
      style={[
        styles.box,
        !outline && styles.filled,
        bordered && styles.bordered,
        isDisabled && styles.disabled,
        small && styles.small,
        style,
      ]}
    >
      <Text
        style={[
          styles.label,
          !outline && styles.labelOnFilled,
          isDisabled && styles.disabledLabel,
          textStyle,
          bordered && styles.borderedLabel,
          loading && styles.hidden,
        ]}
      >
        {label}
      </Text>
      {loading && (
        <Loader
          size="small"
          color={outline || bordered ? uiColors.button : uiColors.onButton}
          style={StyleSheet.absoluteFill}
        />
      )}
    </PressSurface>
  );
}

const { fonts, lightTheme, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  box: {
    paddingVertical: sizes.padding * 0.8,
    paddingHorizontal: sizes.padding,
    borderRadius: radius.button,
    alignItems: 'center',
    justifyContent: 'center',
  },
  filled: { backgroundColor: uiColors.button },
  bordered: { borderWidth: 1, borderColor: uiColors.button, backgroundColor: 'transparent' },
  disabled: { backgroundColor: lightTheme ? 'rgba(0,0,0,0.07)' : 'rgba(255,255,255,0.1)' },
  small: { paddingVertical: sizes.smallPadding, borderRadius: radius.card },
  label: {
    ...fonts.title,
    fontWeight: '500',
    fontSize: 16,
    color: uiColors.button,
    textAlign: 'center',
  },
  labelOnFilled: { color: uiColors.onButton },
  disabledLabel: { color: uiColors.disabledSimpleButtonText },
  borderedLabel: { color: uiColors.button },
  hidden: { opacity: 0 },
});
