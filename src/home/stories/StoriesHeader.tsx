import { useState } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Theme } from '../../theme/Theme';

interface StoriesHeaderProps {
  progress: Animated.Value;
  count: number;
}

/** One bar for each story. The pictures tell a screen reader how far the player is. */
export function StoriesHeader({ progress, count }: StoriesHeaderProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View aria-hidden style={[styles.row, { top: top + Theme.sizes.padding }]}>
      {Array.from({ length: count }, (_, index) => index).map((index) => (
        <StoryTimerItem key={index} progress={progress} index={index} />
      ))}
    </View>
  );
}

const StoryTimerItem = ({ progress, index }: { progress: Animated.Value; index: number }) => {
  const [width, setWidth] = useState(0);
  const translateX = progress.interpolate({
    inputRange: [index, index + 1],
    // Browsers measure in whole points.
    outputRange: [-width - 1, 0],
    extrapolate: 'clamp',
  });
  return (
    <View
      onLayout={({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width)}
      style={[styles.track, index > 0 && styles.next]}
    >
      {width > 0 && <Animated.View style={[styles.fill, { transform: [{ translateX }] }]} />}
    </View>
  );
};

const { padding } = Theme.sizes;

const styles = StyleSheet.create({
  row: { position: 'absolute', left: padding, right: padding, flexDirection: 'row' },
  track: { flex: 1, height: 3, borderRadius: 2, overflow: 'hidden', backgroundColor: 'grey' },
  next: { marginLeft: 5 },
  fill: { flex: 1, backgroundColor: 'white' },
});
