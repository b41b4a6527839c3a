import { Platform } from 'react-native';
import { useKeyboard } from './useKeyboard';

/** How much of a window's bottom the on-screen keyboard covers now. On Android nothing: `KeyboardResize` sees to that. */
export function useKeyboardHeight(): number {
  const keyboard = useKeyboard();
  return keyboard && Platform.OS !== 'android' ? keyboard.height : 0;
}
