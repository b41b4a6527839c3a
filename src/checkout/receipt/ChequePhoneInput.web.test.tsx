import { act } from 'react';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { drawForTest } from '../../platform/drawForTest';
import { ChequePhoneInput } from './ChequePhoneInput';

test('a number may begin with its prefix, and a digit corrected in its middle stays there', async () => {
  await drawForTest(
    <Provider store={storeWith({})}>
      <ChequePhoneInput value="" onPhoneChange={() => {}} />
    </Provider>,
  );
  const field = document.querySelector('input') as HTMLInputElement;
  const press = (key: string) =>
    act(async () => {
      const at = field.selectionEnd ?? 0;
      const typed = key === 'Backspace' ? field.value.slice(0, at - 1) : field.value.slice(0, at) + key;
      const setText = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set;
      setText?.call(field, typed + field.value.slice(at));
      field.setSelectionRange(typed.length, typed.length);
      field.dispatchEvent(new Event('input', { bubbles: true }));
    });

  for (const key of '89161234567') await press(key);
  expect(field.value).toBe('916 123-45-67');
  field.setSelectionRange(7, 7);
  await press('Backspace');
  await press('4');
  expect(field.value).toBe('916 124-45-67');
});
