import { cloneElement, type ReactElement, useEffect, useEffectEvent, useRef } from 'react';
import {
  ActivityIndicator,
  Animated,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  type View,
  type ViewStyle,
} from 'react-native';
import type { RefreshControlProps } from './refreshControl';
import { isScrolledDown } from './scrollElement.web';
import { swallowClick } from './swallowClick.web';

/** A press that moves less than this, in px, pulls nothing. */
const SLACK = 8;

/** The sign comes down at half the speed of the finger. From here on letting go reloads; there it waits. */
const PULLED = 64;

interface Props extends RefreshControlProps {
  /** The list puts itself here, and gives its style to both of us. */
  children?: ReactElement<ScrollViewProps>;
  style?: StyleProp<ViewStyle>;
}

export function RefreshControl(props: Props) {
  const { refreshing, color, progressViewOffset = 0, children, style } = props;
  const box = useRef<View & HTMLElement>(null);
  const pull = useRef(new Animated.Value(0)).current;
  const { inner, outer } = splitStyle(style);

  const moveTo = (toValue: number) =>
    Animated.timing(pull, { toValue, duration: 200, useNativeDriver: false }).start();
  const follow = useEffectEvent(() => moveTo(refreshing ? PULLED : 0));
  useEffect(() => follow(), [refreshing]);

  const canPull = useEffectEvent(
    (place: EventTarget | null) =>
      props.enabled !== false && !refreshing && !isScrolledDown(place as Element | null, box.current),
  );
  const onPull = useEffectEvent((distance: number) => pull.setValue(Math.min(distance / 2, PULLED * 1.2)));
  const onRelease = useEffectEvent((distance: number) => {
    moveTo(0);
    if (distance / 2 >= PULLED) props.onRefresh();
  });
  useEffect(() => (box.current ? followPulls(box.current, { canPull, onPull, onRelease }) : undefined), []);

  return (
    <Animated.View ref={box} style={[outer, styles.box]}>
      {children && cloneElement(children, { style: inner })}
      <Animated.View
        aria-hidden={!refreshing}
        style={[
          styles.sign,
          {
            top: progressViewOffset - SIGN_SIZE,
            opacity: pull.interpolate({
              inputRange: [0, PULLED / 2],
              outputRange: [0, 1],
              extrapolate: 'clamp',
            }),
            transform: [
              { translateY: pull },
              { rotate: pull.interpolate({ inputRange: [0, PULLED], outputRange: ['0deg', '270deg'] }) },
            ],
          },
        ]}
      >
        <ActivityIndicator color={color} animating={refreshing} hidesWhenStopped={false} />
      </Animated.View>
    </Animated.View>
  );
}

interface PullListener {
  canPull: (place: EventTarget | null) => boolean;
  onPull: (distance: number) => void;
  onRelease: (distance: number) => void;
}

/** Follows fingers and the mouse that pull an element down. Returns what ends that. */
function followPulls(element: HTMLElement, { canPull, onPull, onRelease }: PullListener): () => void {
  let start: { x: number; y: number } | undefined;
  let distance = 0;

  const onStart = (event: MouseEvent | TouchEvent) => {
    const { clientX: x, clientY: y } = pointOf(event);
    start = canPull(event.target) ? { x, y } : undefined;
  };
  const onMove = (event: MouseEvent | TouchEvent) => {
    if (!start) return;
    const { clientX, clientY } = pointOf(event);
    const down = clientY - start.y - SLACK;
    const aside = Math.abs(clientX - start.x);
    if (distance === 0 && (aside > SLACK || down < -2 * SLACK)) start = undefined;
    else if (distance > 0 || down > 0) {
      distance = Math.max(1, down);
      element.style.webkitUserSelect = 'none';
      onPull(distance);
    }
  };
  const onEnd = () => {
    if (distance > 0) {
      swallowClick();
      element.style.webkitUserSelect = '';
      onRelease(distance);
    }
    start = undefined;
    distance = 0;
  };

  const ended = new AbortController();
  const options = { passive: true, signal: ended.signal };
  element.addEventListener('touchstart', onStart, options);
  element.addEventListener('mousedown', onStart, options);
  window.addEventListener('touchmove', onMove, options);
  window.addEventListener('mousemove', onMove, options);
  for (const name of ['touchend', 'touchcancel', 'mouseup']) window.addEventListener(name, onEnd, options);
  return () => ended.abort();
}

const pointOf = (event: MouseEvent | TouchEvent) =>
  ('touches' in event && event.touches[0]) || (event as MouseEvent);

/** The box takes the list's place on the screen, the list keeps the space around its content. */
function splitStyle(style: StyleProp<ViewStyle>): { inner: ViewStyle; outer: ViewStyle } {
  const entries = Object.entries(StyleSheet.flatten(style) ?? {});
  const isInner = ([name]: [string, unknown]) => /^(padding|overflow)/.test(name);
  return {
    inner: { ...styles.list, ...Object.fromEntries(entries.filter(isInner)) },
    outer: Object.fromEntries(entries.filter((entry) => !isInner(entry))),
  };
}

const SIGN_SIZE = 40;

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  list: { flex: 1 },
  sign: {
    position: 'absolute',
    alignSelf: 'center',
    width: SIGN_SIZE,
    height: SIGN_SIZE,
    borderRadius: SIGN_SIZE / 2,
    justifyContent: 'center',
    backgroundColor: '#ffffff',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.25)',
    pointerEvents: 'none',
  },
});
