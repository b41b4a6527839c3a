import { Keyboard } from 'react-native';
import type { KeyboardFrame } from './keyboard';

type Listener = (keyboard: KeyboardFrame) => void;

/** Browser bars take less than this from the visible page, in px; keyboards take more. */
const LEAST_HEIGHT = 120;

const listeners = { shown: new Set<Listener>(), hidden: new Set<Listener>() };
let height = 0;

/** A browser tells nothing of the keyboard, but the visible part of the page shrinks by it. */
function measure(): void {
  const { visualViewport: visible, innerHeight: page } = window;
  if (visible?.scale !== 1) return;
  const covered = Math.round(page - visible.height);
  const now = covered < LEAST_HEIGHT ? 0 : covered;
  if (now === height) return;
  height = now;
  for (const listener of now ? listeners.shown : listeners.hidden) {
    listener({ height: now, top: page - now, duration: 0 });
  }
}

function listen(to: Set<Listener>, listener: Listener): () => void {
  window.visualViewport?.addEventListener('resize', measure);
  to.add(listener);
  return () => to.delete(listener);
}

export const onKeyboardShown = (listener: Listener): (() => void) => listen(listeners.shown, listener);
export const onKeyboardHidden = (listener: Listener): (() => void) => listen(listeners.hidden, listener);

export function dismissKeyboard(): void {
  Keyboard.dismiss();
}
