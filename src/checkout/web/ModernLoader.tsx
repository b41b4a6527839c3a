/*
 * Draws a dim layer with a small spinner card in its middle, lying over its parent so that touches
 * land on the layer and not on what is beneath.
 */
import { StyleSheet, View } from 'react-native';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { Loader } from '../../ui/widgets/Loader';

/** Lies over a screen that may take no touches for a moment. */
export function ModernLoader({ show }: { show: boolean }) {
  // While hidden nothing is mounted, so no unseen layer is left to catch touches.
  if (!show) return null;
  return (
    <View style={styles.layer}>
      <View style={styles.card}>
        <Loader size={20} />
      </View>
    </View>
  );
}

const { radius, shadow, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: getHexOpacity('#000000', 15),
  },
  card: {
    ...shadow,
    width: 40,
    height: 40,
    padding: sizes.padding,
    borderRadius: radius.card,
    backgroundColor: uiColors.card,
  },
});
