import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, PanResponder, StyleSheet, View, type ViewStyle } from 'react-native';
import { useNativeDriver } from '../../platform/animation';
import { expectRelease } from '../../platform/mouseRelease';
import { swallowClick } from '../../platform/swallowClick';
import { useLatest } from '../useLatest';

/** In points: from here on a finger that moves aside drags the row. Before that it may still scroll or tap. */
const SLOP = 8;
/** A row that has moved less than this, in points, still looks closed. */
const BARELY = 10;
/** The share of its width by which an open row is pushed back to close, and a closed one is pulled to open. */
const CLOSES_AFTER = 0.2;
const OPENS_AFTER = 0.5;
/** In points a ms. A faster hand decides by its direction alone. */
const FLING = 0.4;
/** Beyond its open place the row follows the hand at this share of its speed. */
const RESISTANCE = 0.3;

export interface SwipeRowHandle {
  /** Something of the back can be seen. A press on the front then means no more than "close". */
  isOpen: () => boolean;
  close: () => void;
}

interface SwipeRowProps {
  ref?: Ref<SwipeRowHandle>;
  /** How far the row opens to the left, in points. */
  openWidth: number;
  /** Off: a closed row stays closed. */
  enabled?: boolean;
  /** Each begin is followed by an end, also when the row goes away under the hand. Lists stand still in between. */
  onSwipeBegin?: () => void;
  onSwipeEnd?: () => void;
  /**
   * What the row uncovers; behind a closed row there is nothing to be pressed or read.
   * @param offset the front's place: 0 closed, negative to the left
   */
  renderBack: (offset: Animated.Value) => ReactNode;
  /** The front. It has to cover the back. */
  children: ReactNode;
}

/** A row of a list that a finger or the mouse pulls to the left to get at what lies behind it. */
export function SwipeRow({ ref, renderBack, children, ...options }: SwipeRowProps) {
  const [offset] = useState(() => new Animated.Value(0));
  const [isUncovered, setIsUncovered] = useState(false);
  const place = useRef(0);
  useEffect(() => {
    const listener = offset.addListener(({ value }) => {
      place.current = value;
      setIsUncovered(value < 0);
    });
    return () => offset.removeListener(listener);
  }, [offset]);

  const latest = useLatest(options);
  const isSwiping = useRef(false);
  const [{ endSwipe, handlers, moveTo }] = useState(() => {
    const moveTo = (toValue: number) =>
      Animated.spring(offset, {
        toValue,
        stiffness: 300,
        damping: 34,
        mass: 1,
        overshootClamping: true,
        restDisplacementThreshold: 0.5,
        restSpeedThreshold: 20,
        useNativeDriver,
      }).start();
    const endSwipe = () => {
      if (!isSwiping.current) return;
      isSwiping.current = false;
      latest.current.onSwipeEnd?.();
    };
    let start = 0;

    const release = (velocity: number) => {
      const { openWidth } = latest.current;
      const isFlung = Math.abs(velocity) > FLING;
      const least = start < 0 ? (1 - CLOSES_AFTER) * openWidth : OPENS_AFTER * openWidth;
      const opens = isFlung ? velocity < 0 : -place.current > least;
      moveTo(opens ? -openWidth : 0);
      endSwipe();
    };
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => {
        const canMove = place.current < 0 || (latest.current.enabled !== false && dx < 0);
        return canMove && Math.abs(dx) > SLOP && Math.abs(dx) > Math.abs(dy);
      },
      onPanResponderGrant: () => {
        expectRelease();
        offset.stopAnimation();
        start = place.current;
        isSwiping.current = true;
        latest.current.onSwipeBegin?.();
      },
      onPanResponderMove: (_event, { dx }) => {
        const { openWidth } = latest.current;
        const wanted = Math.min(0, start + dx);
        const beyond = Math.min(0, wanted + openWidth);
        offset.setValue(wanted - (1 - RESISTANCE) * beyond);
      },
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: (_event, { vx }) => {
        swallowClick();
        release(vx);
      },
      onPanResponderTerminate: () => release(0),
    });
    return { endSwipe, handlers: panHandlers, moveTo };
  });
  useEffect(() => endSwipe, [endSwipe]);
  useImperativeHandle(ref, () => ({ isOpen: () => place.current < -BARELY, close: () => moveTo(0) }));

  return (
    <View>
      {isUncovered && <View style={StyleSheet.absoluteFill}>{renderBack(offset)}</View>}
      <Animated.View {...handlers} style={[styles.front, { transform: [{ translateX: offset }] }]}>
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  /** A browser would take the drag for scrolling sideways or for selecting text. */
  front: { touchAction: 'pan-y', userSelect: 'none' } as ViewStyle,
});
