import { useEffect, useState } from 'react';
import { onKeyboardHidden, onKeyboardShown } from './keyboard';

/** How much of the screen's bottom the on-screen keyboard covers now. */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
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
