/*
 * Draws a bordered button that shows its label or, while `loading`, a small spinner at half
 * opacity. It keeps no state of its own: the caller decides when loading begins and ends.
 */
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { Theme } from '../theme/Theme';
import { PressSurface } from '../ui/buttons/PressSurface';
import { Loader } from '../ui/widgets/Loader';

interface ProductPriceButtonProps {
  label: string;
  onPress: () => void;
  loading?: boolean;
  /** For screen readers, where several buttons have the same label. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/** Buys from a card. */
export function ProductPriceButton({
  label,
  onPress,
  loading,
  accessibilityLabel = label,
  style,
}: ProductPriceButtonProps) {
  // The accessibility label stays while the spinner replaces the text, so a screen reader still
  // has a name for the button.
  return (
    <PressSurface
      onPress={onPress}
      // A disabled button would leave its presses to the card.
      unpressable={loading}
      hitSlop={4}
      accessibilityLabel={accessibilityLabel}
      style={[styles.button, loading && styles.loading, style]}
    >
      {loading ? <Loader size="small" color={uiColors.button} /> : <Text style={styles.label}>{label}</Text>}
    </PressSurface>
  );
}

const { fonts, radius, sizes, uiColors } = Theme;

/**
 * The minimum sizes keep the box at least 90 by 40 when the spinner takes the label's place. The
 * caller's `style` is applied last and wins over these values.
 */
const styles = StyleSheet.create({
  button: {
    minWidth: 90,
    minHeight: 40,
    paddingHorizontal: sizes.halfPadding,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: uiColors.button,
    borderRadius: radius.button,
  },
  loading: { opacity: 0.5 },
  label: { ...fonts.price, fontWeight: '500', color: uiColors.button, textAlign: 'center' },
});
