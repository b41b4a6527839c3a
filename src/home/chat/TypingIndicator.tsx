import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useNativeDriver } from '../../platform/animation';
import { Theme } from '../../theme/Theme';

/** In ms. */
const BEAT = 900;
const DOTS = [0, 1, 2] as const;

/** An operator is about to answer. */
export function TypingIndicator() {
  const [phase] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const beat = Animated.loop(Animated.timing(phase, { toValue: 1, duration: BEAT, useNativeDriver }));
    beat.start();
    return () => beat.stop();
  }, [phase]);
  return (
    <View accessible role="status" accessibilityLabel={Theme.dictionary.chat.typing} style={styles.bubble}>
      {DOTS.map((dot) => {
        const peak = (dot + 1) / 4;
        const opacity = phase.interpolate({ inputRange: [0, peak, 1], outputRange: [0.25, 1, 0.25] });
        return <Animated.View key={dot} style={[styles.dot, { opacity }]} />;
      })}
    </View>
  );
}

const { sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  bubble: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    gap: 4,
    marginLeft: 36,
    padding: sizes.padding,
    borderRadius: 15,
    backgroundColor: uiColors.card,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: uiColors.onCard },
});
