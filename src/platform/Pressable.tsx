import { type Ref, useId } from 'react';
import {
  type GestureResponderEvent,
  type PressableProps,
  Pressable as Surface,
  type View,
} from 'react-native';

/** In ms. Guests press twice where once is enough; so soon after the last press it is the same one. */
const DOUBLE = 300;

/** In ms. What has come to the place of the last press isn't meant yet: the next screen's button, the next line's cross. */
const STRAY = 700;

/** How far apart two presses at one place may lie, in points. */
const SPOT = 20;

interface Control {
  id: string;
  /** To a guest two controls that say the same are one, such as the arrows back of two screens. */
  label?: string;
  repeats?: boolean;
}

let last = { id: '', label: '' as string | undefined, time: Number.NEGATIVE_INFINITY, x: 0, y: 0 };

/** Keys and screen readers say what they press: they always count, and tell of no place. */
const isByHand = (event?: Partial<GestureResponderEvent>): event is GestureResponderEvent =>
  event?.nativeEvent?.pageX !== undefined && (event.nativeEvent as { detail?: number }).detail !== 0;

function isMeant(
  { id, label, repeats }: Control,
  { nativeEvent, timeStamp }: GestureResponderEvent,
): boolean {
  const { pageX: x, pageY: y, timestamp: time = timeStamp } = nativeEvent;
  const isSame = id === last.id || (label !== undefined && label === last.label);
  const rest = isSame ? (repeats ? 0 : DOUBLE) : STRAY;
  if (time - last.time < rest && Math.hypot(x - last.x, y - last.y) < SPOT) return false;
  last = { id, label, time, x, y };
  return true;
}

interface Props extends PressableProps {
  ref?: Ref<View>;
  /** Each of several quick presses counts. */
  repeats?: boolean;
}

/** Whatever is pressed in this application: one wish, one press. */
export function Pressable({ onPress, repeats, ...props }: Props) {
  const control = { id: useId(), label: props.accessibilityLabel ?? props['aria-label'], repeats };
  const press = (event: GestureResponderEvent) => {
    if (!isByHand(event) || isMeant(control, event)) onPress?.(event);
  };
  return <Surface {...props} onPress={onPress && press} />;
}
