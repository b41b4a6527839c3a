import type { ScrollViewProps } from 'react-native';
import { scrollElementAround, scrollProps } from './scrollElement.web';

/** In px. A mouse's wheel turns by at least this much at a time, a touch pad moves on by less. */
const NOTCH = 50;

/** In ms. What comes sooner belongs to the same notch. */
const PAUSE = 60;

/** In ms. A view that was sent on is there by then. */
const ARRIVAL = 500;

const sent = new WeakMap<HTMLElement, { offset: number; time: number }>();

/**
 * Where one item is much higher than a notch of the wheel, the list would snap back to it after each notch. So a notch
 * leads to the next item.
 */
export function followWheel(): void {
  // Heard on the lists themselves: a page that may hold up every turn of the wheel scrolls with a delay.
  document.addEventListener('mouseover', ({ target }) => {
    const view = scrollElementAround(target, ({ horizontal, snapToInterval }: ScrollViewProps) =>
      Boolean(snapToInterval && !horizontal),
    );
    if (!view || sent.has(view)) return;
    sent.set(view, { offset: 0, time: Number.NEGATIVE_INFINITY });
    view.addEventListener('wheel', (event) => turn(view, event), { passive: false });
  });
}

function turn(view: HTMLElement, event: WheelEvent): void {
  const { deltaMode, deltaY, ctrlKey, timeStamp } = event;
  const interval = scrollProps(view)?.snapToInterval;
  const isNotch = deltaMode !== WheelEvent.DOM_DELTA_PIXEL || Math.abs(deltaY) >= NOTCH;
  if (!interval || !isNotch || ctrlKey) return;
  event.preventDefault();
  const last = sent.get(view);
  const age = timeStamp - (last?.time ?? 0);
  if (age < PAUSE) return;
  const from = last && age < ARRIVAL ? last.offset : view.scrollTop;
  const end = view.scrollHeight - view.clientHeight;
  const next = (Math.round(from / interval) + Math.sign(deltaY)) * interval;
  const offset = Math.max(0, Math.min(next, end));
  sent.set(view, { offset, time: timeStamp });
  view.scroll({ top: offset, behavior: 'smooth' });
}
