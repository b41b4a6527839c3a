import { useEffect, useState } from 'react';
import { type Animated, StyleSheet, Text, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { Image } from '../../ui/widgets/Image';
import { Loader } from '../../ui/widgets/Loader';
import { storyAt } from './timeline';
import type { StoryItem } from './types';

interface StoriesImageProps {
  progress: Animated.Value;
  isTablet: boolean;
  stories: readonly StoryItem[];
}

/** The picture of the story that the player has come to. */
export function StoriesImage({ progress, isTablet, stories }: StoriesImageProps) {
  const count = stories.length;
  const [index, setIndex] = useState(0);
  useEffect(() => {
    const id = progress.addListener(({ value }) => setIndex(storyAt(value, count)));
    return () => progress.removeListener(id);
  }, [progress, count]);

  return (
    <View style={styles.frame}>
      <Text aria-live="polite" style={styles.position}>{`${index + 1} / ${count}`}</Text>
      {/* The picture covers it. */}
      <View aria-hidden style={styles.frame}>
        <Loader />
      </View>
      <Image
        key={index}
        source={{ uri: stories[index]?.image }}
        index={0}
        noPlaceholder
        borderRadius={isTablet ? Theme.radius.card : undefined}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  /** For screen readers. */
  position: { position: 'absolute', color: 'transparent' },
});
