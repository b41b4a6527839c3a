/** What fingers, mouse and wheel ask of the map, in pixels from its upper left corner. */
export interface Wishes {
  onTap(x: number, y: number): void;
  onPush(right: number, down: number): void;
  /** @param by zoom levels; what lies at the place stays there */
  onZoom(by: number, x: number, y: number): void;
  /** Nothing holds the map any more. The speed is in pixels a millisecond. */
  onRelease(right: number, down: number): void;
  onDoubleTap(x: number, y: number): void;
  onHold(): void;
}

/** A second tap within this time, in ms, makes a double one; a single one counts only after it. */
const DOUBLE = 250;

/** Pixels that a finger may slip while it taps. */
const SLIP = 8;

interface Finger {
  x: number;
  y: number;
}

export function listen(root: HTMLElement, wishes: Wishes): void {
  const fingers = new Map<number, Finger>();
  let hasMoved = false;
  let steps: { time: number; right: number; down: number }[] = [];
  let firstTap: { x: number; y: number; timer: number } | undefined;

  const placeIn = ({ clientX, clientY }: MouseEvent): Finger => {
    const { left, top } = root.getBoundingClientRect();
    return { x: clientX - left, y: clientY - top };
  };
  const spread = ([one, other]: Finger[]) =>
    one && other
      ? {
          x: (one.x + other.x) / 2,
          y: (one.y + other.y) / 2,
          size: Math.hypot(one.x - other.x, one.y - other.y),
        }
      : undefined;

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
    const [right, down] = [now.x - before.x, now.y - before.y];
    if (!hasMoved && Math.hypot(right, down) < SLIP) return;
    hasMoved = true;
    root.classList.add('moving');
    const was = spread([...fingers.values()]);
    fingers.set(event.pointerId, now);
    const is = spread([...fingers.values()]);
    if (was && is) {
      wishes.onPush(is.x - was.x, is.y - was.y);
      wishes.onZoom(Math.log2(is.size / (was.size || 1)), is.x, is.y);
      return;
    }
    steps.push({ time: event.timeStamp, right, down });
    wishes.onPush(right, down);
  });

  function tap({ x, y }: Finger): void {
    if (firstTap) {
      clearTimeout(firstTap.timer);
      const isSame = Math.hypot(x - firstTap.x, y - firstTap.y) < 4 * SLIP;
      firstTap = undefined;
      if (isSame) {
        wishes.onDoubleTap(x, y);
        return;
      }
    }
    const timer = window.setTimeout(() => {
      firstTap = undefined;
      wishes.onTap(x, y);
    }, DOUBLE);
    firstTap = { x, y, timer };
  }

  const lift = (event: PointerEvent) => {
    const finger = fingers.get(event.pointerId);
    if (!finger || !fingers.delete(event.pointerId) || fingers.size > 0) return;
    root.classList.remove('moving');
    if (!hasMoved && event.type === 'pointerup') return tap(finger);
    const SWING = 80;
    const last = steps.filter(({ time }) => event.timeStamp - time < SWING);
    const speed = (of: 'right' | 'down') => last.reduce((sum, step) => sum + step[of], 0) / SWING;
    wishes.onRelease(speed('right'), speed('down'));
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
      const { x, y } = placeIn(event);
      wishes.onZoom(by, x, y);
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
