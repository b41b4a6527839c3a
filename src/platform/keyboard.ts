import { Keyboard, type KeyboardEvent, Platform } from 'react-native';

/** The on-screen keyboard as it stands when it has moved. */
export interface KeyboardFrame {
  height: number;
  /** Its upper edge, from the top of the screen. */
  top: number;
  /** How long it moves, in ms; 0 when it has moved already. */
  duration: number;
}

/** iOS tells before the keyboard moves, so that a screen can move along. Android tells afterwards. */
const [shown, hidden] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

const frameOf = ({ endCoordinates, duration }: KeyboardEvent): KeyboardFrame => ({
  height: endCoordinates.height,
  top: endCoordinates.screenY,
  duration: duration ?? 0,
});

/** Calls the listener whenever the keyboard comes up. Returns what ends that. */
export function onKeyboardShown(listener: (keyboard: KeyboardFrame) => void): () => void {
  const subscription = Keyboard.addListener(shown, (event) => listener(frameOf(event)));
  return () => subscription.remove();
}

export function onKeyboardHidden(listener: (keyboard: KeyboardFrame) => void): () => void {
  const subscription = Keyboard.addListener(hidden, (event) => listener(frameOf(event)));
  return () => subscription.remove();
}

export function dismissKeyboard(): void {
  Keyboard.dismiss();
}
