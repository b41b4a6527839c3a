import { type KeyboardTypeOptions, Platform, type TextInput } from 'react-native';

/** An input that begins below this line, in points from the top, would lie under the keyboard. */
const KEYBOARD_LINE = 400;
const LIFT = 240;

/** The keyboard of fields that take digits: on iOS the plain number pad has no key to finish with. */
export const getNumericKeyboard = (): KeyboardTypeOptions =>
  Platform.OS === 'ios' ? 'numbers-and-punctuation' : 'numeric';

/** Tells how far a screen must rise for its input to stay in sight, and where the input begins. */
export function getInputOffset(
  holder: { readonly input: Pick<TextInput, 'measureInWindow'> },
  callback: (offset: number, top: number) => void,
): void {
  holder.input.measureInWindow((_x, top) => callback(top > KEYBOARD_LINE ? LIFT : 0, top));
}
