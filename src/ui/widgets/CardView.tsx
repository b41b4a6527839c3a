/*
 * Stacks three views: the outer one places the card, the animated one carries colour and shadow,
 * and the inner one clips the children to the rounded corners.
 */
import type { ReactNode } from 'react';
import { Animated, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '../../theme/Theme';
import type { AnimatedViewStyle } from '../animatedStyles';

interface CardViewProps {
  rootStyle?: StyleProp<ViewStyle>;
  /**
   * Goes to the animated layer, so the shadow moves along with the card.
   */
  style?: AnimatedViewStyle;
  contentStyle?: StyleProp<ViewStyle>;
  cardBorder?: { width: number; color: string };
  pointerEvents?: ViewStyle['pointerEvents'];
  children?: ReactNode;
}

/** A rounded surface that lies a little above the screen. */
export function CardView({
  rootStyle,
  style,
  contentStyle,
  cardBorder,
  pointerEvents,
  children,
}: CardViewProps) {
  // Stays undefined without `cardBorder`, which a style list skips.
  const border = cardBorder && { borderWidth: cardBorder.width, borderColor: cardBorder.color };
  return (
    <View style={[styles.root, rootStyle]} pointerEvents={pointerEvents}>
      <Animated.View style={[styles.card, style]}>
        <View style={[styles.content, border, contentStyle]}>{children}</View>
      </Animated.View>
    </View>
  );
}

/**
 * Clipping sits apart from the shadow because on iOS a view that clips also cuts off its own
 * shadow. Both layers need the same radius.
 */
const styles = StyleSheet.create({
  // Android cuts off a shadow at the edge of the parent.
  root: { paddingBottom: Platform.OS === 'android' ? 6 : 0 },
  card: {
    backgroundColor: Theme.uiColors.card,
    borderRadius: Theme.radius.card,
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 3 },
    shadowRadius: 4,
    shadowOpacity: 0.08,
    elevation: 4,
  },
  content: { borderRadius: Theme.radius.card, overflow: 'hidden' },
});
