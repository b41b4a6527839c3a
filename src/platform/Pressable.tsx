import { type ComponentProps, createContext, use, useLayoutEffect, useMemo, useRef } from 'react';
import { type GestureResponderEvent, Platform, type PointerEvent, Pressable as Surface } from 'react-native';
import { eventTime } from './eventTime';
import { pressByKey } from './pressByKey';

/** In ms. Nobody means what he has had no time to read, and guests press twice where once is enough. */
export const AT_ONCE = 300;

/** In ms. What comes to the place of a press isn't meant for longer: the next screen's button, the next line's cross. */
const STRAY = 700;

/** How far apart two presses at one place may lie, in points. */
const SPOT = 20;

/** True within a sheet or a list that is on its way out: nothing there takes a press any more. */
export const IsLeaving = createContext(false);

/** Since when the guest sees something, by `performance.now()`. */
interface Sight {
  since: number;
}

const UNSEEN = Number.POSITIVE_INFINITY;

/** A slow machine draws long after it has begun to, and only then tells of the presses that were made meanwhile. */
function noteWhenDrawn(sight: Sight): () => void {
  const note = () => {
    sight.since = performance.now();
  };
  let frame = requestAnimationFrame(() => {
    // It begins when the first one has been drawn.
    frame = requestAnimationFrame(note);
  });
  return () => cancelAnimationFrame(frame);
}

const screen: Sight = { since: 0 };

/** Another screen is in front, be it one that was there before and has only been uncovered. */
export function noteScreen(): void {
  screen.since = performance.now();
  noteWhenDrawn(screen);
}

/** To the guest, whatever stays in front while the screens change is one control, and always in sight. */
const surroundings: Sight = { since: 0 };

/** The last press that counted, and since when he sees what it has done. */
let last = { control: surroundings, x: 0, y: 0, since: 0 };

interface Control {
  /** Each of several quick presses counts. */
  repeats?: boolean;
  /** It stays in front while the screens change, as the tabs and the arrow back do. */
  stays?: boolean;
  /** What says something else now has only just come. */
  label?: string;
  /** For what takes back its own press, or leads elsewhere after it: with another purpose it is another control. */
  purpose?: string | boolean;
}

type OnPress = ((event: GestureResponderEvent) => void) | null;

/** What only some systems tell of a press. */
type Click = Partial<Record<'detail' | 'screenX' | 'screenY', number>>;

/**
 * A press counts when its control has been in sight for 300 ms as the finger goes down, and for 700 ms where the guest
 * has just pressed something else.
 */
function usePresses(onPress?: OnPress, { repeats, stays, label, purpose }: Control = {}) {
  const isLeaving = use(IsLeaving);
  const own = useMemo<Sight>(() => ({ since: UNSEEN }), [purpose]);
  // Another label has to be read first.
  useLayoutEffect(() => noteWhenDrawn(own), [own, label]);
  const control = stays ? surroundings : own;

  const finger = useRef({ time: 0, since: UNSEEN });
  const noteFinger = (event?: GestureResponderEvent | PointerEvent) => {
    // A key, or a screen reader.
    if (event?.nativeEvent.pageX === undefined) return;
    const since = Math.max(control.since, stays ? 0 : screen.since);
    finger.current = { time: eventTime(event), since };
  };

  const isMeant = ({ currentTarget, target, nativeEvent }: GestureResponderEvent) => {
    // Browsers let a press climb out of a modal into the control that has opened it.
    const isOwn =
      Platform.OS !== 'web' || (currentTarget as unknown as Node).contains(target as unknown as Node);
    if (!isOwn) return false;
    const { pageX, pageY } = nativeEvent;
    // iOS counts a page's points from the upper edge of the sheet that it is shown in.
    const { detail = 1, screenX: x = pageX, screenY: y = pageY } = nativeEvent as Click;
    // Keys and screen readers say what they press, and tell of no place.
    if (x === undefined || detail === 0) return true;

    const { time, since } = finger.current;
    // Browsers give a touch to what lies under its end, also when that has come since the finger went down.
    finger.current.since = UNSEEN;
    const isThere = Math.hypot(x - last.x, y - last.y) < SPOT;
    const isElse = isThere && control !== last.control;
    const seen = time - Math.max(since, isThere ? last.since : 0);
    // Browsers count the clicks of a hurried hand, also those in between that hit nothing.
    const counts = isElse ? seen >= STRAY && detail === 1 : repeats || seen >= AT_ONCE;
    if (counts) {
      last = { control, x, y, since: UNSEEN };
      noteWhenDrawn(last);
    } else if (isThere) {
      // Whoever goes on pressing hasn't looked yet.
      last.since = time;
    }
    return counts;
  };
  const press = (event: GestureResponderEvent) => {
    // Some keys come without any more than that.
    if (!isLeaving && (!event?.nativeEvent || isMeant(event))) onPress?.(event);
  };
  return { noteFinger, press };
}

/** Passes on the presses that are meant, for what isn't drawn by `Pressable`, such as a link within a text. */
export function usePress(onPress: OnPress) {
  const { noteFinger, press } = usePresses(onPress);
  return (event: GestureResponderEvent) => {
    noteFinger(event);
    press(event);
  };
}

type PressableProps = ComponentProps<typeof Surface> & Omit<Control, 'label'>;

/** The browser toolkit leaves the space bar to buttons. */
const spaceRoles: readonly unknown[] = ['checkbox', 'radio', 'tab'];

/** Whatever is pressed in this application: one wish, one press. */
export function Pressable({ onPress, onPressIn, repeats, stays, purpose, ...props }: PressableProps) {
  const label = props.accessibilityLabel ?? props['aria-label'];
  const { noteFinger, press } = usePresses(onPress, { repeats, stays, label, purpose });
  const pressIn = (event: GestureResponderEvent) => {
    // Browsers keep this back for a while, and altogether on a list that still moves.
    if (Platform.OS !== 'web') noteFinger(event);
    onPressIn?.(event);
  };
  return (
    <Surface
      {...(spaceRoles.includes(props.role) && pressByKey(' ', props.disabled ? undefined : press))}
      {...props}
      onPointerDown={noteFinger}
      onPressIn={pressIn}
      onPress={onPress && press}
    />
  );
}
