import {
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  type LayoutChangeEvent,
  Platform,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useNativeDriver } from '../../platform/animation';
import { rememberFocus } from '../../platform/focus';
import { IsLeaving, Pressable } from '../../platform/Pressable';
import { screenSize } from '../../platform/screenSize';
import { KeyboardSpacer } from '../text/KeyboardSpacer';
import { panelBase, useVerticalDrag } from './useVerticalDrag';

/** The places of every sheet: out of sight, and where it opens. It may have more, further up. */
export const CLOSED = 0;
export const OPEN = 1;

/** For how many seconds a thrown panel flies on before it looks for a place to rest. */
const TOSS = 0.8;

export interface SheetHandle {
  /** Moves the panel to one of its snap points. On its way to the closed one the sheet takes no presses. */
  snapTo: (index: number) => void;
  isLeaving: () => boolean;
}

interface SheetProps {
  ref?: Ref<SheetHandle>;
  /** Its owner's wish, when it isn't the sheet itself that decides. */
  isOpen?: boolean;
  /**
   * The panel's offset from its highest place, downwards, out of sight at first. Whatever else moves with the panel is
   * bound to it.
   */
  position?: Animated.Value;
  /** How far down the panel is drawn, bound to `position`, where that isn't the offset itself. */
  panelOffset?: Animated.AnimatedInterpolation<number>;
  /**
   * The offsets at which the panel rests, the closed one first, then the one at which it opens. When they change, the
   * panel follows. Without them it stands open at its whole height.
   */
  snapPoints?: readonly number[];
  /** The least offset to which the panel can be pulled or thrown; by default its highest snap point. */
  topLimit?: number;
  draggable?: boolean;
  /** A slight drag over the content moves the panel too; otherwise lists in it come first. */
  dragsOverLists?: boolean;
  /** To which snap point a released panel goes; by default to the nearest. `velocity` is in points a second, downwards. */
  restAfter?: (offset: number, velocity: number) => number;
  /** The panel has come to rest. */
  onSnap?: (index: number) => void;
  backdropOpacity?: number;
  onBackdropPress?: () => void;
  avoidKeyboard?: boolean;
  onPanelLayout?: (event: LayoutChangeEvent) => void;
  /** Of the layer over the whole screen. */
  style?: StyleProp<ViewStyle>;
  panelStyle?: StyleProp<ViewStyle>;
  /** The panel's upper part, over the content. */
  header?: ReactNode;
  children?: ReactNode;
}

/** What all sheets are made of: a panel that rises from the lower edge over a darkened screen, and can be dragged. */
export function Sheet({
  ref,
  isOpen = true,
  position: givenPosition,
  panelOffset,
  snapPoints,
  topLimit: givenTopLimit,
  draggable = true,
  dragsOverLists,
  restAfter,
  onSnap,
  backdropOpacity = 0.2,
  onBackdropPress,
  avoidKeyboard = false,
  onPanelLayout,
  style,
  panelStyle,
  header,
  children,
}: SheetProps) {
  const [ownPosition] = useState(() => new Animated.Value(Math.max(screenSize().height, screenSize().width)));
  const position = givenPosition ?? ownPosition;
  /** 0 until the panel has been laid out, out of sight. */
  const [height, setHeight] = useState(0);
  const points = snapPoints ?? (height > 0 ? [height, 0] : []);
  const topLimit = givenTopLimit ?? Math.min(...points);

  const [wish, setWish] = useState(isOpen);
  const [goal, setGoal] = useState({ index: isOpen ? OPEN : CLOSED });
  const snapTo = (index: number) => setGoal({ index });
  /** Of the hand that has just let go, in points a second. */
  const throwSpeed = useRef(0);
  if (wish !== isOpen) {
    setWish(isOpen);
    snapTo(isOpen ? OPEN : CLOSED);
  }
  const isLeaving = goal.index === CLOSED;
  useImperativeHandle(ref, () => ({ snapTo, isLeaving: () => isLeaving }));

  const rest = useEffectEvent((index: number) => onSnap?.(index));
  const toValue = points[goal.index];
  useEffect(() => {
    if (toValue === undefined) {
      // It was never seen.
      if (goal.index === CLOSED) rest(CLOSED);
      return;
    }
    const movement = Animated.spring(position, {
      toValue,
      velocity: throwSpeed.current,
      stiffness: 260,
      damping: 32,
      mass: 1,
      overshootClamping: true,
      // Ends the movement when the eye has seen its end.
      restDisplacementThreshold: 1,
      restSpeedThreshold: 20,
      useNativeDriver,
    });
    throwSpeed.current = 0;
    movement.start(({ finished }) => {
      if (finished) rest(goal.index);
    });
    return () => movement.stop();
  }, [goal, toValue, position]);

  const [giveFocusBack] = useState(rememberFocus);
  useEffect(() => giveFocusBack, [giveFocusBack]);

  const drag = useVerticalDrag({
    position,
    topLimit,
    enabled: draggable && !isLeaving,
    overLists: dragsOverLists,
    onRelease: (offset, velocity) => {
      throwSpeed.current = velocity;
      const landing = Math.max(topLimit, offset + TOSS * velocity);
      snapTo(restAfter?.(offset, velocity) ?? nearestPoint(points, landing));
    },
  });

  const layOut = (event: LayoutChangeEvent) => {
    const newHeight = event.nativeEvent.layout.height;
    if (height === 0 && !snapPoints) position.setValue(newHeight);
    setHeight(newHeight);
    onPanelLayout?.(event);
  };

  const [closed, open] = points;
  const opacity =
    closed === undefined || open === undefined
      ? 0
      : position.interpolate({
          inputRange: [open, closed],
          outputRange: [backdropOpacity, 0],
          extrapolate: 'clamp',
        });
  return (
    <IsLeaving value={isLeaving}>
      <KeyboardAvoidingView
        behavior="padding"
        enabled={avoidKeyboard && Platform.OS === 'ios'}
        style={[styles.screen, style]}
      >
        <Animated.View style={[styles.backdrop, { opacity }]}>
          <Pressable accessible={false} tabIndex={-1} onPress={onBackdropPress} style={styles.screen} />
        </Animated.View>
        <Animated.View
          {...drag.panel}
          onLayout={layOut}
          onAccessibilityEscape={onBackdropPress}
          style={[panelBase, panelStyle, { transform: [{ translateY: panelOffset ?? position }] }]}
        >
          <View style={styles.header} {...drag.header}>
            {header}
          </View>
          <View style={styles.content}>{children}</View>
        </Animated.View>
        {/* The browser toolkit's own avoiding view does nothing. */}
        {Platform.OS === 'web' && avoidKeyboard && <KeyboardSpacer />}
      </KeyboardAvoidingView>
    </IsLeaving>
  );
}

function nearestPoint(points: readonly number[], offset: number): number {
  const distances = points.map((point) => Math.abs(point - offset));
  return distances.indexOf(Math.min(...distances));
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    justifyContent: 'flex-end',
    // A browser would scroll to a field that has the focus while the panel is still on its way.
    ...(Platform.OS === 'web' && ({ overflow: 'clip' } as object)),
  },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: '#000' },
  header: { zIndex: 1 },
  content: { flexGrow: 1, flexShrink: 1 },
});
