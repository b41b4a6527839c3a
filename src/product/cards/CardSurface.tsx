import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { StoredProduct } from '../../menu/types';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { StopListOverlay } from '../StopListOverlay';

interface CardSurfaceProps {
  product: StoredProduct;
  onPress?: (product: StoredProduct) => void;
  onLongPress?: () => void;
  /** Only what lies on the card can be pressed. */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Opens the product. It fills its place, so that the cards of a row are equally high. */
export function CardSurface({ product, onPress, onLongPress, disabled, style, children }: CardSurfaceProps) {
  return (
    <View style={styles.root}>
      {disabled || product.InStopList || product.DisabledOnTerminal ? (
        // To a screen reader, what lies on a disabled surface would be disabled too. Nor does the keyboard open what is
        // sold out.
        <View style={[styles.surface, style]}>{children}</View>
      ) : (
        <PressSurface
          withControls
          accessibilityLabel={product.Name}
          onPress={() => onPress?.(product)}
          onLongPress={onLongPress}
          hitSlop={0}
          iosOpacity={0.8}
          style={[styles.surface, style]}
        >
          {children}
        </PressSurface>
      )}
      <StopListOverlay product={product} />
    </View>
  );
}

const { radius, shadow, uiColors } = Theme;

const styles = StyleSheet.create({
  root: { flexGrow: 1 },
  surface: { flexGrow: 1, backgroundColor: uiColors.card, borderRadius: radius.card, ...shadow },
});
