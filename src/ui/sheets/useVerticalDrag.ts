import { useEffect, useRef, useState } from 'react';
import { type Animated, PanResponder, StyleSheet, type ViewStyle } from 'react-native';
import { expectRelease } from '../../platform/mouseRelease';
import { isScrolledDown } from '../../platform/scrollEvents';
import { swallowClick } from '../../platform/swallowClick';
import { useLatest } from '../useLatest';

/** In points: from here on a moving finger drags the panel by its header. */
const HEADER_SLOP = 4;
/** By its content it takes more, so that lists in it scroll before the panel moves. */
const CONTENT_SLOP = 20;

/** A finger that has stood still for this time, in ms, has no speed left. */
const STANDSTILL = 60;

interface DragOptions {
  /** The panel's offset from its open place, downwards. */
  position: Animated.Value;
  /** The least offset; the panel can't be pulled above it. */
  topLimit: number;
  enabled: boolean;
  /** The panel is dragged by its content as easily as by its header; otherwise lists in it come first. */
  overLists?: boolean;
  /** @param velocity in points a second, downwards */
  onRelease: (offset: number, velocity: number) => void;
}

/** Lets a finger or the mouse move a panel up and down. The handlers belong on the panel and on its header. */
export function useVerticalDrag(options: DragOptions) {
  const { position } = options;
  const latest = useLatest(options);
  const offset = useRef(0);
  useEffect(() => {
    const listener = position.addListener(({ value }) => {
      offset.current = value;
    });
    return () => position.removeListener(listener);
  }, [position]);

  const [handlers] = useState(() => {
    let beganInHeader = false;
    /** The whole drag then scrolls a list, also once that has come to its beginning. */
    let isForList = false;
    let start = 0;
    let lastMove = 0;

    const release = (velocity: number) => {
      swallowClick();
      const isStanding = Date.now() - lastMove > STANDSTILL;
      latest.current.onRelease(offset.current, isStanding ? 0 : velocity * 1000);
    };
    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponderCapture: () => {
        beganInHeader = false;
        isForList = false;
        return false;
      },
      onMoveShouldSetPanResponder: ({ nativeEvent }, { dx, dy }) => {
        const { enabled, overLists, topLimit } = latest.current;
        const isEasy = beganInHeader || overLists;
        isForList ||= !isEasy && isScrolledDown(nativeEvent.target);
        const canMove = !isForList && (dy > 0 || offset.current > topLimit + 1);
        const slop = isEasy ? HEADER_SLOP : CONTENT_SLOP;
        return enabled && canMove && Math.abs(dy) > slop && Math.abs(dy) > Math.abs(dx);
      },
      onPanResponderGrant: () => {
        expectRelease();
        position.stopAnimation();
        start = offset.current;
      },
      onPanResponderMove: (_event, { dy }) => {
        lastMove = Date.now();
        position.setValue(Math.max(latest.current.topLimit, start + dy));
      },
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: (_event, { vy }) => release(vy),
      onPanResponderTerminate: () => release(0),
    });
    return {
      panel: panHandlers,
      header: {
        // Asked after the panel, before anything in the header.
        onStartShouldSetResponderCapture: () => {
          beganInHeader = true;
          return false;
        },
      },
    };
  });
  return handlers;
}

/** On wide screens a sheet stays a column in the middle, in points. */
const WIDEST = 640;

export const { panelBase } = StyleSheet.create({
  /** For the panel. A browser would take the drag for scrolling or for selecting text. */
  panelBase: {
    // Above a keyboard there may be less room than it takes.
    flexShrink: 1,
    alignSelf: 'center',
    width: '100%',
    maxWidth: WIDEST,
    touchAction: 'none',
    userSelect: 'none',
  } as ViewStyle,
});
