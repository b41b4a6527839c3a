import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Theme } from '../../theme/Theme';
import { getSpringAnimation, getTimingAnimation, useLevel } from '../animations';
import { Icon } from '../widgets/Icon';

/** What the magnifier takes from the text's row. */
const SHIFT = 1.5 * Theme.sizes.padding;

/** A text beside which a magnifier springs up. */
export function SearchMark({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  const level = useLevel(isShown, getTimingAnimation, true);
  const [scale] = useState(() => new Animated.Value(0));
  useEffect(() => {
    getSpringAnimation(scale, isShown ? 1 : 0, true, { delay: isShown ? 100 : 0 }).start();
  }, [scale, isShown]);
  return (
    <>
      <Animated.View
        style={[styles.icon, { opacity: Animated.multiply(level, 0.5), transform: [{ scale }] }]}
      >
        <Icon name="ios-search" size="small" color={Theme.fonts.caption.color} />
      </Animated.View>
      <Animated.View
        style={[
          styles.text,
          {
            transform: [{ translateX: level.interpolate({ inputRange: [0, 1], outputRange: [0, SHIFT] }) }],
          },
        ]}
      >
        {children}
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  icon: { position: 'absolute', left: 0, bottom: 4, pointerEvents: 'none' },
  text: { flex: 1, flexDirection: 'row', marginRight: SHIFT },
});
