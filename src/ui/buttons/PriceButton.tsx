import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { globals } from '../../core/globals';
import { money } from '../../core/money';
import { Theme } from '../../theme/Theme';
import { useLevel } from '../animations';
import { Loader } from '../widgets/Loader';
import { BUTTON_HEIGHT } from './buttonStyles';
import { PressSurface } from './PressSurface';

export interface PriceButtonProps {
  label: string;
  /** 0 shows no price. */
  price?: number;
  /** What the guest pays in place of `price`, which is struck through. 0 is a price too. */
  discountPrice?: number;
  /** The price is the least of several. */
  priceFrom?: boolean;
  isPoints?: boolean;
  /** The sign after the price, in place of the usual one. */
  currency?: string;
  loading?: boolean;
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The wide button that says what it costs. */
export function PriceButton({
  label,
  price,
  discountPrice,
  priceFrom,
  isPoints,
  currency,
  loading,
  disabled = false,
  onPress,
  style,
}: PriceButtonProps) {
  const disabledLevel = useLevel(disabled);
  const between = (enabledColor: string, disabledColor: string) =>
    disabledLevel.interpolate({ inputRange: [0, 1], outputRange: [enabledColor, disabledColor] });
  const backgroundColor = between(uiColors.button, uiColors.disabledButton);
  const color = between(uiColors.onButton, uiColors.onDisabledButton);

  const sign = currency ?? (isPoints ? globals.currency.points.sign : undefined);
  const from = priceFrom ? `${Theme.dictionary.product.priceFrom.toLowerCase()} ` : '';

  return (
    <PressSurface onPress={onPress} disabled={disabled || loading} style={[styles.button, style]}>
      <Animated.View style={[styles.row, { backgroundColor }]}>
        <View style={styles.labelPart}>
          {loading ? (
            <Loader size="small" color={uiColors.onButton} />
          ) : (
            <Animated.Text style={[styles.label, { color }]}>{label}</Animated.Text>
          )}
        </View>
        {!!price && (
          <View style={[styles.pricePart, loading && styles.dimmed]}>
            {discountPrice !== undefined && (
              <Animated.Text style={[styles.oldPrice, { color }]}>{money(price)}</Animated.Text>
            )}
            <Animated.Text style={[styles.label, { color }]}>
              {from + money(discountPrice ?? price, sign)}
            </Animated.Text>
          </View>
        )}
      </Animated.View>
    </PressSurface>
  );
}

const { fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  button: { width: '100%', borderRadius: radius.button, overflow: 'hidden' },
  row: { flexDirection: 'row', minHeight: BUTTON_HEIGHT },
  labelPart: { flex: 1, padding: sizes.padding / 1.2, alignItems: 'center', justifyContent: 'center' },
  label: { ...fonts.title, textAlign: 'center' },
  // Two fifths, or more where two prices need it.
  pricePart: {
    minWidth: '40%',
    paddingHorizontal: sizes.halfPadding,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.1)',
  },
  dimmed: { opacity: 0.5 },
  oldPrice: {
    ...fonts.title,
    textDecorationLine: 'line-through',
    opacity: 0.85,
    marginRight: sizes.padding / 2,
  },
});
