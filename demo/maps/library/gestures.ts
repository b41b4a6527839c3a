/** Pixels from the map's upper left corner. */
export interface Pixel {
  x: number;
  y: number;
}

/** What fingers, mouse and wheel ask of the map. */
export interface Wishes {
  onHold(): void;
  /** What lies under the one pixel gets to the other, and the zoom changes by so many levels. */
  onCarry(from: Pixel, to: Pixel, zoom?: number): void;
  onWheel(at: Pixel, zoom: number): void;
  /** Nothing holds the map any more. The speed is in pixels a millisecond. */
  onRelease(speed: Pixel): void;
  onTap(at: Pixel): void;
  onDoubleTap(at: Pixel): void;
}

/** A second tap within this time, in ms, makes a double one; a single one counts only after it. */
const DOUBLE = 250;

/** Pixels that a finger may slip while it taps. */
const SLIP = 8;

/** The last ms before a finger leaves the map tell how fast it was. */
const SWING = 80;

export function listen(root: HTMLElement, wishes: Wishes): void {
  const fingers = new Map<number, Pixel>();
  let hasMoved = false;
  let steps: { time: number; from: Pixel; to: Pixel }[] = [];
  let firstTap: { at: Pixel; timer: number } | undefined;

  const placeIn = ({ clientX, clientY }: MouseEvent): Pixel => {
    const { left, top } = root.getBoundingClientRect();
    return { x: clientX - left, y: clientY - top };
  };
  /** The middle of the fingers, and how far two are apart. */
  const grip = () => {
    const [one, other = one] = [...fingers.values()];
    if (!one || !other) return undefined;
    return {
      at: { x: (one.x + other.x) / 2, y: (one.y + other.y) / 2 },
      size: Math.hypot(one.x - other.x, one.y - other.y),
    };
  };

  root.addEventListener('pointerdown', (event) => {
    if ((event.target as Element).closest('a, .ymaps-balloon, .ymaps-mark') || event.button !== 0) return;
    wishes.onHold();
    if (fingers.size === 0) {
      hasMoved = false;
      steps = [];
    } else hasMoved = true;
    fingers.set(event.pointerId, placeIn(event));
    root.setPointerCapture(event.pointerId);
  });

  root.addEventListener('pointermove', (event) => {
    const before = fingers.get(event.pointerId);
    if (!before) return;
    const now = placeIn(event);
    if (!hasMoved && Math.hypot(now.x - before.x, now.y - before.y) < SLIP) return;
    hasMoved = true;
    root.classList.add('moving');
    const was = grip();
    fingers.set(event.pointerId, now);
    const is = grip();
    if (!was || !is) return;
    steps.push({ time: event.timeStamp, from: was.at, to: is.at });
    wishes.onCarry(was.at, is.at, was.size && is.size ? Math.log2(is.size / was.size) : 0);
  });

  function tap(at: Pixel): void {
    if (firstTap) {
      clearTimeout(firstTap.timer);
      const isSame = Math.hypot(at.x - firstTap.at.x, at.y - firstTap.at.y) < 4 * SLIP;
      firstTap = undefined;
      if (isSame) {
        wishes.onDoubleTap(at);
        return;
      }
    }
    const timer = window.setTimeout(() => {
      firstTap = undefined;
      wishes.onTap(at);
    }, DOUBLE);
    firstTap = { at, timer };
  }

  const lift = (event: PointerEvent) => {
    const finger = fingers.get(event.pointerId);
    if (!finger || !fingers.delete(event.pointerId) || fingers.size > 0) return;
    root.classList.remove('moving');
    if (!hasMoved && event.type === 'pointerup') {
      tap(finger);
      return;
    }
    const last = steps.filter(({ time }) => event.timeStamp - time < SWING);
    const speed = (axis: 'x' | 'y') =>
      last.reduce((sum, { from, to }) => sum + to[axis] - from[axis], 0) / SWING;
    wishes.onRelease({ x: speed('x'), y: speed('y') });
  };
  root.addEventListener('pointerup', lift);
  root.addEventListener('pointercancel', lift);

  root.addEventListener(
    'wheel',
    (event) => {
      event.preventDefault();
      // Lines rather than pixels in some browsers; a pinch on a touchpad comes in small steps.
      const pixels = event.deltaY * (event.deltaMode === 1 ? 30 : 1);
      const by = Math.max(-1, Math.min(1, -pixels / (event.ctrlKey ? 80 : 250)));
      wishes.onWheel(placeIn(event), by);
    },
    { passive: false },
  );
}

/** Lets a guest carry something away, after which its taps are its own. */
export function letDrag(
  root: HTMLElement,
  find: (
    target: EventTarget | null,
  ) => { onMove(right: number, down: number): void; onDrop(): void; onTap(): void } | undefined,
): void {
  root.addEventListener('pointerdown', (down) => {
    const held = find(down.target);
    if (!held) return;
    let last = down;
    let hasMoved = false;
    const move = (event: PointerEvent) => {
      if (event.pointerId !== down.pointerId) return;
      if (!hasMoved && Math.hypot(event.clientX - down.clientX, event.clientY - down.clientY) < SLIP) return;
      hasMoved = true;
      held.onMove(event.clientX - last.clientX, event.clientY - last.clientY);
      last = event;
    };
    const drop = (event: PointerEvent) => {
      if (event.pointerId !== down.pointerId) return;
      for (const [type, handler] of handlers) window.removeEventListener(type, handler);
      if (hasMoved) held.onDrop();
      else held.onTap();
    };
    const handlers = [
      ['pointermove', move],
      ['pointerup', drop],
      ['pointercancel', drop],
    ] as const;
    for (const [type, handler] of handlers) window.addEventListener(type, handler);
  });
}
