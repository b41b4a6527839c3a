import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { onKeyboardHidden, onKeyboardShown } from './keyboard';

/** How much of a window's bottom the on-screen keyboard covers now. On Android nothing: `KeyboardResize` sees to that. */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    if (Platform.OS === 'android') return;
    const ends = [
      onKeyboardShown((keyboard) => setHeight(keyboard.height)),
      onKeyboardHidden(() => setHeight(0)),
    ];
    return () => {
      for (const end of ends) end();
    };
  }, []);
  return height;
}
