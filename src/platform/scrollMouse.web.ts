import { hold, letGo } from './scrollDrags.web';
import { scrollElementAround } from './scrollElement.web';
import { nearestStop } from './scrollSnapping.web';
import { swallowClick } from './swallowClick.web';

/** A pressed mouse that moves less than this, in px, clicks. */
const CLICK = 6;

/** After the mouse has let go a list glides on as far as it would get in this time, in ms, at its last speed. */
const GLIDE = 180;

/** A mouse that has stood still for this time, in ms, has no speed left. */
const STANDSTILL = 50;

interface Drag {
  view: HTMLElement;
  startX: number;
  startOffset: number;
  moves: boolean;
  /** In px a ms. */
  speed: number;
  last: { x: number; time: number };
}

let drag: Drag | undefined;

/** Lets a mouse drag lists sideways as a finger does. Its wheel turns only up and down. */
export function followMouse(): void {
  document.addEventListener('mousedown', start, true);
  document.addEventListener('mousemove', move, true);
  document.addEventListener('mouseup', end, true);
  // Otherwise the browser carries off a picture instead.
  document.addEventListener('dragstart', (event) => drag && event.preventDefault(), true);
}

function start({ target, button, clientX }: MouseEvent): void {
  const view = scrollElementAround(
    target,
    ({ horizontal, scrollEnabled }) => horizontal === true && scrollEnabled !== false,
  );
  const isField = target instanceof Element && target.closest('input, textarea, select');
  if (button !== 0 || !view || view === target || isField) return;
  drag = {
    view,
    startX: clientX,
    startOffset: view.scrollLeft,
    moves: false,
    speed: 0,
    last: { x: clientX, time: performance.now() },
  };
}

function move({ clientX, buttons }: MouseEvent): void {
  // Let go outside the window.
  if (buttons === 0) end();
  if (!drag) return;
  const { view, startX, startOffset, last } = drag;
  if (!drag.moves) {
    if (Math.abs(clientX - startX) < CLICK) return;
    drag.moves = true;
    hold(view);
    Object.assign(view.style, { scrollSnapType: 'none', userSelect: 'none' });
  }
  const time = performance.now();
  drag.speed = (last.x - clientX) / Math.max(1, time - last.time);
  drag.last = { x: clientX, time };
  view.scrollLeft = startOffset + startX - clientX;
}

function end(): void {
  if (drag?.moves) {
    const { view, speed, last } = drag;
    swallowClick();
    const glide = performance.now() - last.time < STANDSTILL ? speed * GLIDE : 0;
    const atMost = view.clientWidth / 2;
    const left = nearestStop(view, view.scrollLeft + Math.max(-atMost, Math.min(atMost, glide)));
    // Not `scrollTo`: there the toolkit has put its own.
    view.scroll({ left, behavior: 'smooth' });
    letGo(() => Object.assign(view.style, { scrollSnapType: '', userSelect: '' }));
  }
  drag = undefined;
}
