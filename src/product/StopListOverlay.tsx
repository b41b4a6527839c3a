import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import type { StoredProduct } from '../menu/types';
import { getHexOpacity } from '../theme/opacity';
import { Theme } from '../theme/Theme';

interface StopListOverlayProps {
  product: Pick<StoredProduct, 'InStopList' | 'DisabledOnTerminal'>;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/**
 * Covers what can't be ordered now, and takes its touches. Draw it beside the surface that is pressed, not on it:
 * browsers hand a click on to everything around its target.
 */
export function StopListOverlay({ product, style, textStyle }: StopListOverlayProps) {
  if (!product.InStopList && !product.DisabledOnTerminal) return null;
  const { disabledOnTerminal, inStopList } = Theme.dictionary.menu;
  return (
    <View style={[styles.cover, style]}>
      <Text style={[styles.text, textStyle]}>
        {(product.InStopList ? inStopList : disabledOnTerminal).toUpperCase()}
      </Text>
    </View>
  );
}

const { colors, fonts, radius, sizes } = Theme;

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 101,
    alignItems: 'center',
    justifyContent: 'center',
    padding: sizes.padding,
    backgroundColor: getHexOpacity(colors.background, 80),
    borderWidth: 1,
    borderColor: getHexOpacity(colors.onBackground, 5),
    borderRadius: radius.card,
  },
  text: { ...fonts.bigTitle, fontSize: 17, letterSpacing: -1, textAlign: 'center' },
});
