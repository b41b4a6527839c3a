import { scrollProps } from './scrollElement.web';

/** A view that hasn't moved for this time, in ms, has come to rest. */
const REST = 120;

/** A view starts to move within this time, in ms, after a turn of the wheel or a key. */
const WHEEL_REACTION = 200;

const HELD = Number.POSITIVE_INFINITY;

/** What moves views: a finger or a held scroll bar until it lets go, a wheel or a key for a moment. */
let hand: { place: Node; until: number } | undefined;
let dragged: HTMLElement | undefined;
const gliding = new Map<HTMLElement, { timer?: ReturnType<typeof setTimeout>; atRest?: () => void }>();

/** Tells scroll views of drags and of the movement after them. What the application scrolls by itself is neither. */
export function followDrags(): void {
  const listen = <Name extends keyof DocumentEventMap>(
    name: Name,
    listener: (event: DocumentEventMap[Name]) => void,
  ) => document.addEventListener(name, listener, { capture: true, passive: true });

  listen('wheel', push);
  listen('keydown', push);
  listen('touchstart', ({ target }) => hold(target as Node));
  listen('touchend', ({ touches }) => touches.length === 0 && letGo());
  listen('touchcancel', () => letGo());
  // A press on the scrolling element itself, not on something in it, is one on its scroll bar. Its release isn't
  // reported, only the next movement without a button.
  listen('mousedown', ({ target }) => scrollProps(target) && hold(target as Node));
  listen('mousemove', ({ buttons }) => buttons === 0 && letGo());
  listen('scroll', ({ target }) => scrollProps(target) && onScroll(target as HTMLElement));
}

function push({ target }: Event): void {
  hand = { place: target as Node, until: Date.now() + WHEEL_REACTION };
}

export function hold(place: Node): void {
  hand = { place, until: HELD };
}

export function letGo(atRest?: () => void): void {
  if (hand?.until === HELD) hand = undefined;
  if (dragged) glide(dragged, atRest);
  else atRest?.();
}

function onScroll(view: HTMLElement): void {
  if (view === dragged) return;
  const until = hand && view.contains(hand.place) ? hand.until : 0;
  if (gliding.has(view) && until !== HELD) {
    waitForRest(view);
    return;
  }
  if (until < Date.now()) return;

  rest(view);
  if (dragged) glide(dragged);
  dragged = view;
  tell(view, 'onScrollBeginDrag');
  if (until !== HELD) glide(view);
}

function glide(view: HTMLElement, atRest?: () => void): void {
  dragged = undefined;
  gliding.set(view, { atRest });
  waitForRest(view);
  tell(view, 'onScrollEndDrag');
  tell(view, 'onMomentumScrollBegin');
}

function waitForRest(view: HTMLElement): void {
  const glide = gliding.get(view);
  if (!glide) return;
  clearTimeout(glide.timer);
  glide.timer = setTimeout(() => rest(view), REST);
}

function rest(view: HTMLElement): void {
  const glide = gliding.get(view);
  if (!glide) return;
  clearTimeout(glide.timer);
  gliding.delete(view);
  glide.atRest?.();
  tell(view, 'onMomentumScrollEnd');
}

type ScrollEventName =
  'onScrollBeginDrag' | 'onScrollEndDrag' | 'onMomentumScrollBegin' | 'onMomentumScrollEnd';

function tell(view: HTMLElement, name: ScrollEventName): void {
  const nativeEvent = {
    contentOffset: { x: view.scrollLeft, y: view.scrollTop },
    contentSize: { width: view.scrollWidth, height: view.scrollHeight },
    layoutMeasurement: { width: view.offsetWidth, height: view.offsetHeight },
  };
  const handler = scrollProps(view)?.[name] as
    | ((event: { nativeEvent: typeof nativeEvent }) => void)
    | undefined;
  handler?.({ nativeEvent });
}
