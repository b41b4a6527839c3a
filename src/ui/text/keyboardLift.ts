import type { KeyboardFrame } from '../../platform/keyboard';
import { Theme } from '../../theme/Theme';

/** How much of a screen below a field's upper edge is kept in sight, in points. */
const ROOM = 15 * Theme.sizes.padding;

/**
 * How far a screen must move up for its field to stay above the keyboard.
 * @param fieldTop in the scrolled content; 0 when no field has the focus
 */
export function keyboardLift(keyboard: KeyboardFrame, fieldTop: number, scrollOffset: number): number {
  if (fieldTop === 0) return 0;
  return Math.max(0, fieldTop - scrollOffset + ROOM - keyboard.top);
}
