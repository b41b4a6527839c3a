import { memo } from 'react';
import { ActivityIndicator, Animated, StyleSheet } from 'react-native';
import { Theme } from '../../theme/Theme';
import type { AnimatedViewStyle } from '../animatedStyles';

interface LoaderProps {
  size?: 'small' | 'large' | number;
  color?: string;
  style?: AnimatedViewStyle;
}

/** Turns in the middle of all the room that it gets. */
export const Loader = memo(function Loader({
  size = 'large',
  color = Theme.colors.accent,
  style,
}: LoaderProps) {
  return (
    <Animated.View style={[styles.root, style]}>
      <ActivityIndicator size={size} color={color} accessibilityLabel={Theme.dictionary.updating.loading} />
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  root: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
