import { hold, letGo } from './scrollDrags.web';
import { scrollElementAround, scrollProps } from './scrollElement.web';
import { nearestStop, snaps, turnsPages } from './scrollSnapping.web';
import { swallowClick } from './swallowClick.web';

/** A pressed mouse that moves less than this, in px, clicks. */
const CLICK = 6;

/** After the mouse has let go a list glides on as far as it would get in this time, in ms, at its last speed. */
const GLIDE = 180;

/** Pages lean by this share of their size the way they are dragged: nobody drags one half across a wide window. */
const LEAN = 0.35;

/** A mouse that has stood still for this time, in ms, has no speed left. */
const STANDSTILL = 50;

const sideways = { client: 'clientX', offset: 'scrollLeft', size: 'clientWidth', edge: 'left' } as const;
const upAndDown = { client: 'clientY', offset: 'scrollTop', size: 'clientHeight', edge: 'top' } as const;

interface Drag {
  view: HTMLElement;
  axis: typeof sideways | typeof upAndDown;
  start: number;
  startOffset: number;
  moves: boolean;
  /** In px a ms. */
  speed: number;
  last: { place: number; time: number };
}

let drag: Drag | undefined;

/**
 * Lets a mouse drag lists as a finger does: sideways, where its wheel doesn't turn, and up and down those from which
 * the guest picks what lies in the middle.
 */
export function followMouse(): void {
  document.addEventListener('mousedown', start, true);
  document.addEventListener('mousemove', move, true);
  document.addEventListener('mouseup', end, true);
  // Otherwise the browser carries off a picture instead.
  document.addEventListener('dragstart', (event) => drag && event.preventDefault(), true);
}

function start(event: MouseEvent): void {
  const { target, button } = event;
  let axis: Drag['axis'] = sideways;
  const view = scrollElementAround(target, (props) => {
    axis = props.horizontal ? sideways : upAndDown;
    return props.scrollEnabled !== false && (props.horizontal === true || snaps(props));
  });
  const isField = target instanceof Element && target.closest('input, textarea, select');
  if (button !== 0 || !view || view === target || isField) return;
  const place = event[axis.client];
  drag = {
    view,
    axis,
    start: place,
    startOffset: view[axis.offset],
    moves: false,
    speed: 0,
    last: { place, time: performance.now() },
  };
}

function move(event: MouseEvent): void {
  // Let go outside the window.
  if (event.buttons === 0) end();
  if (!drag) return;
  const { view, axis, startOffset, last } = drag;
  const place = event[axis.client];
  if (!drag.moves) {
    if (Math.abs(place - drag.start) < CLICK) return;
    drag.moves = true;
    hold(view);
    Object.assign(view.style, { scrollSnapType: 'none', webkitUserSelect: 'none' });
  }
  const time = performance.now();
  drag.speed = (last.place - place) / Math.max(1, time - last.time);
  drag.last = { place, time };
  view[axis.offset] = startOffset + drag.start - place;
}

function end(): void {
  if (drag?.moves) {
    const { view, axis } = drag;
    swallowClick();
    const stop = nearestStop(view, view[axis.offset] + momentum(drag));
    // Not `scrollTo`: there the toolkit has put its own.
    view.scroll({ [axis.edge]: stop, behavior: 'smooth' });
    letGo(() => Object.assign(view.style, { scrollSnapType: '', webkitUserSelect: '' }));
  }
  drag = undefined;
}

/** How much further a list would get by itself. */
function momentum({ view, axis, startOffset, speed, last }: Drag): number {
  const size = view[axis.size];
  const glide = performance.now() - last.time < STANDSTILL ? speed * GLIDE : 0;
  const props = scrollProps(view) ?? {};
  if (!turnsPages(props)) return Math.max(-size / 2, Math.min(size / 2, glide));
  const way = Math.sign(view[axis.offset] - startOffset + glide);
  return way * LEAN * (props.snapToInterval ?? size);
}
