import { useEffect, useState } from 'react';
import { type KeyboardFrame, onKeyboardHidden, onKeyboardShown } from './keyboard';

/** The on-screen keyboard, for as long as it is up. */
export function useKeyboard(): KeyboardFrame | undefined {
  const [keyboard, setKeyboard] = useState<KeyboardFrame>();
  useEffect(() => {
    const ends = [onKeyboardShown(setKeyboard), onKeyboardHidden(() => setKeyboard(undefined))];
    return () => {
      for (const end of ends) end();
    };
  }, []);
  return keyboard;
}
