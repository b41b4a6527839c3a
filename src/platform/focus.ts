import type { BlurEvent, TextInput, View } from 'react-native';

/**
 * For guests who work with a keyboard, which in a browser many do. On a phone what is touched has the focus, so there
 * is nothing to lead.
 */

/** Gives the focus to something that can be pressed. */
export function focusView(_view: View | null): void {}

/** The same for a field that is still on its way in: the page mustn't scroll to meet it. */
export function focusMovingField(field: TextInput | null): void {
  field?.focus();
}

/** Remembers what has the focus. The answer gives it back, unless something else has taken it. */
export const rememberFocus = (): (() => void) => () => {};

/** Lets neither the focus nor a screen reader into a view, for as long as something lies over it. */
export function setCovered(_view: View | null, _isCovered: boolean): void {}

/**
 * For a layer over a screen: gives it the focus, and lets neither the focus nor a screen reader into what is drawn
 * beside it. Returns what ends that; the focus is then where it was.
 */
export function coverBeside(_layer: View | null): () => void {
  return () => {};
}

/**
 * Lets the arrow keys lead through everything within a view that can have the focus. Returns what ends that.
 * @param startsFirst gives the focus to the first of them
 */
export function leadByArrows(_view: View | null, _startsFirst: boolean): () => void {
  return () => {};
}

/** For a view that hears of every loss of focus within it: whether the focus only moves on to something else in there. */
export const staysWithin = (_event: BlurEvent): boolean => false;
