import type { RefObject } from 'react';
import type { TextInput } from 'react-native';

/**
 * Keeps the caret among the same characters when a field shows another text than was typed, such as a number laid
 * out in groups. Returns what must hear of each typed text. Phones do this by themselves.
 */
export function useSteadyCaret(_input: RefObject<TextInput | null>, _shown: string): (typed: string) => void {
  return () => {};
}
