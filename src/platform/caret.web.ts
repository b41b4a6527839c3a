import { type RefObject, useLayoutEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

/** A browser puts the caret behind a text that it hasn't got from the guest. */
export function useSteadyCaret(input: RefObject<TextInput | null>, shown: string): (typed: string) => void {
  const last = useRef<{ typed: string; behindCaret: number }>(undefined);
  const element = () => input.current as unknown as HTMLInputElement | null;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the text alone moves the caret
  useLayoutEffect(() => {
    if (last.current && last.current.typed !== shown) {
      const at = Math.max(0, shown.length - last.current.behindCaret);
      element()?.setSelectionRange(at, at);
    }
    last.current = undefined;
  }, [shown]);
  return (typed) => {
    const caret = element()?.selectionEnd;
    // Some kinds of fields, such as those for e-mail addresses, don't tell. They have no masks.
    last.current = typeof caret === 'number' ? { typed, behindCaret: typed.length - caret } : undefined;
  };
}
