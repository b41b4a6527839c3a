import { act } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import type { ScreenProps } from '../../navigation/routeParams';
import { AlertHost } from '../../platform/alert';
import { drawForTest } from '../../platform/drawForTest';
import { navigationForTest } from '../screens/navigationForTest';
import { getPhoneInput } from './contactFields';
import type { Form } from './FormField';
import { FormScreen } from './FormScreen';

jest.unmock('../../platform/alert');

const saveForm = jest.fn();

const form: Form = {
  phone: { ...getPhoneInput({ index: 0, autoFocus: true }), nextInput: 'name' },
  name: { name: 'name', index: 1, label: 'Имя', required: true, nextInput: 'rating' },
  rating: {
    name: 'rating',
    index: 2,
    label: 'Оценка',
    required: true,
    select: true,
    hideSearch: true,
    values: { 5: 'Отлично', 4: 'Хорошо' },
  },
};

const frame = { x: 0, y: 0, width: 390, height: 800 };
const insets = { top: 0, right: 0, bottom: 0, left: 0 };

const focused = () =>
  document.activeElement?.getAttribute('aria-label') ?? document.activeElement?.textContent;

async function press(key: string): Promise<void> {
  await act(async () => {
    for (const type of ['keydown', 'keyup']) {
      document.activeElement?.dispatchEvent(
        new KeyboardEvent(type, { key, bubbles: true, cancelable: true }),
      );
    }
    // A browser makes a click of it, for real buttons.
    if (key === 'Enter' && document.activeElement instanceof HTMLButtonElement)
      document.activeElement.click();
    // What opens, closes and moves the focus takes less than this, in ms.
    await new Promise((resolve) => setTimeout(resolve, 450));
  });
}

async function type(text: string): Promise<void> {
  const input = document.activeElement as HTMLInputElement;
  const setText = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set;
  await act(async () => {
    setText?.call(input, text);
    input.dispatchEvent(new Event('input', { bubbles: true }));
  });
}

test('a guest fills in a form without touching anything but the keyboard', async () => {
  await drawForTest(
    <SafeAreaProvider initialMetrics={{ frame, insets }}>
      <Provider store={storeWith({})}>
        <FormScreen
          navigation={navigationForTest() as unknown as ScreenProps<'Form'>['navigation']}
          route={{ key: 'Form', name: 'Form', params: { form, saveForm } }}
        />
        <AlertHost />
      </Provider>
    </SafeAreaProvider>,
  );
  expect(focused()).toBe('Телефон');
  await type('9123456789');
  await press('Enter');
  expect(focused()).toBe('Имя');
  await type('Яна');
  await press('Enter');
  expect(focused()).toBe('Хорошо');
  await press('ArrowDown');
  await press('Enter');
  expect(focused()).toBe('Оценка: Отлично');

  await act(async () => [...document.querySelectorAll('button')].at(-1)?.focus());
  expect(focused()).toBe('СОХРАНИТЬ');
  await press('Enter');
  const rating = { id: '5', value: 'Отлично' };
  expect(saveForm).toHaveBeenCalledWith({ phone: '912 345-67-89', name: 'Яна', rating });
});
