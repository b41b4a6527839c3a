import { Keyboard } from 'react-native';
import type { KeyboardFrame } from './keyboard';

type Listener = (keyboard: KeyboardFrame) => void;

/** Browser bars take less than this from the visible page, in px; keyboards take more. */
const LEAST_HEIGHT = 120;

const listeners = { shown: new Set<Listener>(), hidden: new Set<Listener>() };
/** How much of the page's end the keyboard covers; nothing while it is down. */
let covered: number | undefined;

/**
 * A browser tells nothing of the keyboard, but the visible part of the page shrinks by it. That part may also move down
 * to the field, and then less of the page's end is covered.
 */
function measure(): void {
  const { visualViewport: visible, innerHeight: page } = window;
  if (!visible) return;
  const isUp = page - visible.height * visible.scale >= LEAST_HEIGHT;
  // Of an enlarged page nobody knows which part of its end can be seen.
  if (isUp && visible.scale !== 1) return;
  const now = isUp ? Math.max(0, Math.round(page - visible.height - visible.offsetTop)) : undefined;
  if (now === covered) return;
  covered = now;
  for (const listener of isUp ? listeners.shown : listeners.hidden) listener(frame());
}

const frame = (height = covered ?? 0): KeyboardFrame => ({
  height,
  top: window.innerHeight - height,
  duration: 0,
});

function listen(to: Set<Listener>, listener: Listener): () => void {
  for (const change of ['resize', 'scroll']) window.visualViewport?.addEventListener(change, measure);
  to.add(listener);
  return () => to.delete(listener);
}

export function onKeyboardShown(listener: Listener): () => void {
  const end = listen(listeners.shown, listener);
  // It stays up while one screen with a field follows another.
  if (covered !== undefined) listener(frame());
  return end;
}
export const onKeyboardHidden = (listener: Listener): (() => void) => listen(listeners.hidden, listener);

/**
 * On Android the last word stays open until a blank follows, and the toolkit's fields take Enter for the end of an open
 * word. Where it does end one, as in Japanese, the key has another code.
 */
export function completeReturnKey(): void {
  const hear = (event: KeyboardEvent) => {
    if (event.keyCode === 13) Object.defineProperty(event, 'isComposing', { value: false });
  };
  window.addEventListener('keydown', hear, true);
}

export function dismissKeyboard(): void {
  Keyboard.dismiss();
}
