import { useEffect, useRef, useState } from 'react';
import { type Animated, PanResponder, type PanResponderInstance, type ViewStyle } from 'react-native';
import { swallowClick } from '../../platform/swallowClick';

/** In points: from here on a moving finger drags the panel by its header. */
const HEADER_SLOP = 4;
/** By its content it takes more, so that lists in it scroll before the panel moves. */
const CONTENT_SLOP = 20;

interface DragOptions {
  /** The panel's offset from its open place, downwards. */
  position: Animated.Value;
  /** The least offset; the panel can't be pulled above it. */
  topLimit: number;
  enabled: boolean;
  /** @param velocity in points a second, downwards */
  onRelease: (offset: number, velocity: number) => void;
}

/** Lets a finger or the mouse move a panel up and down. Spread the handlers over its header and its content. */
export function useVerticalDrag(options: DragOptions) {
  const { position } = options;
  const latest = useRef(options);
  useEffect(() => {
    latest.current = options;
  });
  const offset = useRef(0);
  useEffect(() => {
    const listener = position.addListener(({ value }) => {
      offset.current = value;
    });
    return () => position.removeListener(listener);
  }, [position]);

  const [handlers] = useState(() => {
    const dragHandlers = (slop: number): PanResponderInstance['panHandlers'] => {
      let start = 0;
      const release = (velocity: number) => {
        swallowClick();
        latest.current.onRelease(offset.current, velocity * 1000);
      };
      return PanResponder.create({
        onMoveShouldSetPanResponder: (_event, { dx, dy }) => {
          const { enabled, topLimit } = latest.current;
          const canMove = dy > 0 || offset.current > topLimit + 1;
          return enabled && canMove && Math.abs(dy) > slop && Math.abs(dy) > Math.abs(dx);
        },
        onPanResponderGrant: () => {
          position.stopAnimation();
          start = offset.current;
        },
        onPanResponderMove: (_event, { dy }) =>
          position.setValue(Math.max(latest.current.topLimit, start + dy)),
        onPanResponderTerminationRequest: () => false,
        onPanResponderRelease: (_event, { vy }) => release(vy),
        onPanResponderTerminate: () => release(0),
      }).panHandlers;
    };
    return { header: dragHandlers(HEADER_SLOP), content: dragHandlers(CONTENT_SLOP) };
  });
  return handlers;
}

/** For the panel: a browser would take the drag for scrolling or for selecting text. */
export const draggableStyle = { touchAction: 'none', userSelect: 'none' } as ViewStyle;
