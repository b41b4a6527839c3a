import { type Ref, type RefObject, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  type PressableProps,
  Pressable as Surface,
  type View,
} from 'react-native';

/** In ms. What has only just come to sight hasn't been read: whoever presses it meant what was there before. */
export const JUST_CAME = 300;

/** In ms. Guests press twice where once is enough; so soon after the last press it is the same one. */
export const DOUBLE = 300;

/** In ms. What comes to the place of a press isn't meant for longer: the next screen's button, the next line's cross. */
const STRAY = 700;

/** How far apart two presses at one place may lie, in points. */
const SPOT = 20;

interface Control {
  /**
   * To a guest two controls that say the same are one, such as the arrows back of two screens, and one that says
   * something else now is another: "Choose" has become "Cancel".
   */
  label?: string;
  /** Each of several quick presses counts. */
  repeats?: boolean;
  /** When the finger went down on it. */
  down?: RefObject<number>;
}

let lastScreen = Number.NEGATIVE_INFINITY;
let last = { id: {}, name: {} as unknown, time: Number.NEGATIVE_INFINITY, x: 0, y: 0 };

/** Another screen is in front, be it one that was there before and has only been uncovered. */
export function noteScreen(): void {
  lastScreen = performance.now();
}

/** Keys and screen readers say what they press: they always count, and tell of no place. */
const isByHand = (event?: Partial<GestureResponderEvent>): event is GestureResponderEvent =>
  event?.nativeEvent?.pageX !== undefined && (event.nativeEvent as { detail?: number }).detail !== 0;

function isMeant(
  id: { came: number },
  { label, repeats, down }: Control,
  { nativeEvent, timeStamp }: GestureResponderEvent,
): boolean {
  // iOS counts a page's points from the upper edge of the sheet that it is shown in.
  const { pageX, pageY, timestamp: time = timeStamp } = nativeEvent;
  const { screenX: x = pageX, screenY: y = pageY } = nativeEvent as { screenX?: number; screenY?: number };
  const name = label ?? id;
  const isSame = name === last.name || (repeats && id === last.id);
  const began = down ? down.current : performance.now();
  const isNew = !repeats && began - Math.max(id.came, lastScreen) < JUST_CAME;
  const rest = isSame ? (repeats ? 0 : DOUBLE) : STRAY;
  if (isNew || (time - last.time < rest && Math.hypot(x - last.x, y - last.y) < SPOT)) return false;
  last = { id, name, time, x, y };
  return true;
}

/** The handler of what is pressed and isn't drawn by `Pressable`, such as a link within a text. */
export function usePress(
  onPress?: PressableProps['onPress'],
  control: Control = {},
): (event: GestureResponderEvent) => void {
  const [id] = useState(() => ({ came: performance.now() }));
  return (event) => {
    if (!isByHand(event) || isMeant(id, control, event)) onPress?.(event);
  };
}

interface Props extends PressableProps {
  ref?: Ref<View>;
  repeats?: Control['repeats'];
}

/** Whatever is pressed in this application: one wish, one press. */
export function Pressable({ onPress, onPressIn, repeats, ...props }: Props) {
  // Browsers give a touch to what lies under its end, also when that has come since the finger went down.
  const down = useRef(Number.NEGATIVE_INFINITY);
  const press = usePress(onPress, { label: props.accessibilityLabel ?? props['aria-label'], repeats, down });
  const note = (event: GestureResponderEvent) => {
    down.current = performance.now();
    onPressIn?.(event);
  };
  return <Surface {...props} onPressIn={note} onPress={onPress && press} />;
}
