import { act, useState } from 'react';
import { drawForTest } from '../../platform/drawForTest';
import { completeToolkit } from '../../platform/toolkit';
import { FormInput } from './FormInput';
import { maskPhone } from './phoneMask';

function Phone({ number }: { number: string }) {
  const [value, setValue] = useState(number);
  return (
    <FormInput name="phone" value={value} onValueChange={(_name, text) => setValue(maskPhone(text, value))} />
  );
}

/** "|" is the caret. */
test.each([
  ['916 123-45-67', '916 1|3-45-67', '916 1|34-56-7'],
  ['916 134-56-7', '916 12|34-56-7', '916 12|3-45-67'],
  ['916 234-56-7', '9161| 234-56-7', '916 1|23-45-67'],
  // A deleted separator comes back.
  ['916 123-45-67', '916|123-45-67', '916| 123-45-67'],
  // A whole number takes no further digit.
  ['916 123-45-67', '916 15|23-45-67', '916 1|23-45-67'],
  // Filled in by the browser.
  ['916 555-00-00', '+79161234567|', '916 123-45-67|'],
])('%s, corrected to %s: the caret stays among its digits', async (number, typed, shown) => {
  await drawForTest(<Phone number={number} />);
  const field = document.querySelector('input');
  if (!field) throw new Error('No field');
  const caret = typed.indexOf('|');
  await act(async () => {
    const setText = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set;
    setText?.call(field, typed.replace('|', ''));
    field.setSelectionRange(caret, caret);
    field.dispatchEvent(new Event('input', { bubbles: true }));
  });
  const at = field.selectionEnd ?? 0;
  expect(`${field.value.slice(0, at)}|${field.value.slice(at)}`).toBe(shown);
});

test('the return key counts while the last word is open, unless it chooses a character', async () => {
  completeToolkit();
  const submit = jest.fn();
  await drawForTest(<FormInput name="name" onSubmitEditing={submit} />);
  const press = (keyCode: number) => {
    const open = { key: 'Enter', keyCode, isComposing: true, bubbles: true };
    document.querySelector('input')?.dispatchEvent(new KeyboardEvent('keydown', open));
  };
  press(229);
  expect(submit).not.toHaveBeenCalled();
  press(13);
  expect(submit).toHaveBeenCalledTimes(1);
});
