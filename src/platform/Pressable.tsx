import { type ComponentProps, createContext, type RefObject, use, useRef, useState } from 'react';
import { type GestureResponderEvent, Platform, Pressable as Surface } from 'react-native';

/** In ms. Nobody means what he has had no time to read, and guests press twice where once is enough. */
export const AT_ONCE = 300;

/** In ms. What comes to the place of a press isn't meant for longer: the next screen's button, the next line's cross. */
const STRAY = 700;

/** How far apart two presses at one place may lie, in points. */
const SPOT = 20;

/** True within a sheet or a list that is on its way out: nothing there takes a press any more. */
export const IsLeaving = createContext(false);

interface Control {
  /** To a guest two controls that say the same are one, and one that says something else now is another. */
  label?: string;
  /** Each of several quick presses counts. */
  repeats?: boolean;
  /** It stays in front while the screens change, as the tabs do. */
  stays?: boolean;
  /** When the finger went down on it. */
  down?: RefObject<number>;
}

/** What only some systems tell of a press. */
type Click = Record<'detail' | 'screenX' | 'screenY', number>;

let last = { id: {}, name: {} as unknown, time: Number.NEGATIVE_INFINITY, x: 0, y: 0 };
let screenBefore = 0;
let screenCame = 0;

/** Another screen is in front, be it one that was there before and has only been uncovered. */
export function noteScreen(): void {
  screenBefore = screenCame;
  screenCame = performance.now();
}

/** For what is pressed and isn't drawn by `Pressable`, such as a link within a text: passes on the presses that are meant. */
export function usePress(
  onPress?: ((event: GestureResponderEvent) => void) | null,
  { label, repeats, stays, down }: Control = {},
) {
  const [id] = useState(() => ({ came: performance.now() }));
  const isLeaving = use(IsLeaving);
  const isMeant = ({ currentTarget, target, nativeEvent, timeStamp }: GestureResponderEvent) => {
    // Browsers let a press climb out of a modal into the control that has opened it.
    const isOwn =
      Platform.OS !== 'web' || (currentTarget as unknown as Node).contains(target as unknown as Node);
    if (!isOwn) return false;
    const { pageX, pageY, timestamp: time = timeStamp } = nativeEvent;
    // iOS counts a page's points from the upper edge of the sheet that it is shown in.
    const {
      detail,
      screenX: x = pageX,
      screenY: y = pageY,
    } = nativeEvent as Partial<typeof nativeEvent & Click>;
    // Keys and screen readers say what they press, and tell of no place.
    if (x === undefined || detail === 0) return true;
    const name = label ?? id;
    const isSame = name === last.name || (repeats && id === last.id);
    const rest = isSame ? (repeats ? 0 : AT_ONCE) : STRAY;
    // Browsers count the clicks of a hurried hand, also those in between that hit nothing.
    const isHurried = !isSame && detail !== undefined && detail > 1;
    if ((isHurried || time - last.time < rest) && Math.hypot(x - last.x, y - last.y) < SPOT) {
      // Whoever goes on pressing hasn't looked yet.
      if (!isSame) last.time = time;
      return false;
    }
    // The change that has brought a control is told a little later, maybe while it is being pressed.
    const came = stays || id.came > screenBefore ? id.came : screenCame;
    const seen = (down?.current ?? performance.now()) - came;
    if (!repeats && seen < AT_ONCE) return false;
    last = { id, name, time, x, y };
    return true;
  };
  return (event: GestureResponderEvent) => {
    // Some keys come without any more than that.
    if (!isLeaving && (!event?.nativeEvent || isMeant(event))) onPress?.(event);
  };
}

type PressableProps = ComponentProps<typeof Surface> & Pick<Control, 'repeats' | 'stays'>;

/** Whatever is pressed in this application: one wish, one press. */
export function Pressable({ onPress, onPressIn, repeats, stays, ...props }: PressableProps) {
  // Browsers give a touch to what lies under its end, also when that has come since the finger went down.
  const down = useRef(Number.NEGATIVE_INFINITY);
  const label = props.accessibilityLabel ?? props['aria-label'];
  const press = usePress(onPress, { label, repeats, stays, down });
  const note = () => {
    down.current = performance.now();
  };
  const pressIn = (event: GestureResponderEvent) => {
    note();
    onPressIn?.(event);
  };
  // In a browser a list that still moves keeps `onPressIn` back, but not the press.
  return <Surface {...props} onPointerDown={note} onPressIn={pressIn} onPress={onPress && press} />;
}
