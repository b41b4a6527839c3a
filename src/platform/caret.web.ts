import type { RefObject } from 'react';
import type { TextInput } from 'react-native';

/** A browser puts the caret behind a text that it hasn't got from the guest. */
export function keepCaret(input: RefObject<TextInput | null>, typed: string, before: string): void {
  const field = input.current as unknown as HTMLInputElement | null;
  const caret = field?.selectionEnd;
  // Some kinds of fields, such as those for e-mail addresses, don't tell. They have no masks.
  if (!field || typeof caret !== 'number') return;
  // The field shows its own text by the end of the event, also when that is still the one before.
  queueMicrotask(() => {
    const { value } = field;
    if (value === typed) return;
    const digits = [...value.matchAll(/\d/g)].map(({ index }) => index);
    const passed = countDigits(typed.slice(0, caret));
    const ahead = countDigits(typed.slice(caret));
    // A deletion leaves the digits before the caret as they were, and typing those behind it.
    const isDeletion = typed.length < before.length;
    const at = isDeletion
      ? (digits.slice(0, passed).at(-1) ?? -1) + 1
      : ((ahead > 0 ? digits.at(-ahead) : undefined) ?? value.length);
    field.setSelectionRange(at, at);
  });
}

const countDigits = (text: string): number => text.replace(/\D/g, '').length;
