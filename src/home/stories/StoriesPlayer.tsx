import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useNativeDriver } from '../../platform/animation';
import { Pressable } from '../../platform/Pressable';
import { screenSize, useWindowSize } from '../../platform/screenSize';
import { Theme } from '../../theme/Theme';
import { StoriesHeader } from './StoriesHeader';
import { StoriesImage } from './StoriesImage';
import { StoriesService } from './StoriesService';
import { LONG_PRESS, nextStory, previousStory } from './timeline';
import type { StoriesConfig } from './types';

/** In ms. */
const FADE_IN = 300;

/** Wider screens, by their height to width, show the stories in a frame. */
const PHONE_RATIO = 1.6;

interface StoriesPlayerProps {
  stories: StoriesConfig;
  onStart: () => void;
  onEnd: () => void;
}

/** Plays the stories one after the other. */
export function StoriesPlayer({ stories, onStart, onEnd }: StoriesPlayerProps) {
  const { opacity, press, progress, turn } = usePlayer(stories, onEnd);
  const start = useRef(onStart);
  useEffect(() => {
    start.current();
    return () => new StoriesService().cacheViewedStories();
  }, []);

  const [isTablet] = useState(() => screenSize().height / screenSize().width < PHONE_RATIO);
  const { height, width } = useWindowSize();
  // The application's frame in a browser is narrower than a tablet.
  const minWidth = Math.min(270, height / 2);
  const frame = height > width ? styles.portrait : [styles.landscape, { minWidth }];
  return (
    <View style={styles.screen}>
      <Animated.View style={[isTablet ? frame : styles.whole, { opacity }]}>
        <StoriesImage progress={progress} isTablet={isTablet} stories={stories.storiesList} />
        <StoriesHeader progress={progress} count={stories.storiesList.length} />
      </Animated.View>
      {stories.skip && (
        <View style={styles.halves}>
          <Half name={basic().goBack} press={press} onTap={() => turn(previousStory)} />
          <Half name={basic().nextStep} press={press} onTap={() => turn(nextStory)} />
        </View>
      )}
    </View>
  );
}

const basic = () => Theme.dictionary.basic;

interface HalfProps {
  name: string;
  press: { start: () => void; end: () => void; wasLong: () => boolean };
  onTap: () => void;
}

const Half = ({ name, press, onTap }: HalfProps) => (
  <Pressable
    role="button"
    repeats
    accessibilityLabel={name}
    onPressIn={press.start}
    onPressOut={press.end}
    onPress={() => {
      if (!press.wasLong()) onTap();
    }}
    style={styles.half}
  />
);

function usePlayer({ duration, storiesList }: StoriesConfig, onEnd: () => void) {
  const count = storiesList.length;
  const [progress] = useState(() => new Animated.Value(0));
  const [opacity] = useState(() => new Animated.Value(0));
  const pressedAt = useRef(0);
  /** How long the press that has just ended took, in ms. */
  const held = useRef(0);
  /** The stories play, or the guest has taken hold of them before that. */
  const hasBegun = useRef(false);
  const hasEnded = useRef(false);

  const end = () => {
    if (hasEnded.current) return;
    hasEnded.current = true;
    onEnd();
  };
  const playFrom = (position: number) => {
    hasBegun.current = true;
    progress.setValue(position);
    Animated.timing(progress, {
      toValue: count,
      duration: (count - position) * duration,
      easing: Easing.linear,
      useNativeDriver,
    }).start(({ finished }) => finished && end());
  };

  const begin = useRef(() => {
    if (!hasBegun.current) playFrom(0);
  });
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: FADE_IN, useNativeDriver }).start(
      ({ finished }) => finished && begin.current(),
    );
    return () => {
      opacity.stopAnimation();
      progress.stopAnimation();
    };
  }, [opacity, progress]);

  return {
    opacity,
    progress,
    press: {
      start: () => {
        hasBegun.current = true;
        pressedAt.current = Date.now();
        held.current = 0;
        progress.stopAnimation();
      },
      end: () => {
        held.current = Date.now() - pressedAt.current;
        progress.stopAnimation(playFrom);
      },
      /** Each press is asked about once: a screen reader's tap may follow, which tells of no press. */
      wasLong: () => {
        const time = held.current;
        held.current = 0;
        return time > LONG_PRESS;
      },
    },
    /** Goes on from another story; without one the player closes. */
    turn: (find: (position: number, count: number) => number | null) =>
      progress.stopAnimation((position) => {
        const next = find(position, count);
        if (next === null) end();
        else playFrom(next);
      }),
  };
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.8)' },
  whole: { width: '100%', height: '100%' },
  portrait: { width: '60%', height: '90%' },
  landscape: { width: '30%', height: '90%' },
  halves: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  half: { flex: 1 },
});
