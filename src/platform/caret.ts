import type { RefObject } from 'react';
import type { TextInput } from 'react-native';

/**
 * Keeps the caret among the same characters when a field shows another text than was typed, such as a number laid
 * out in groups. Must hear of each typed text, and of the one before. Phones do this by themselves.
 */
export function keepCaret(_input: RefObject<TextInput | null>, _typed: string, _before: string): void {}
