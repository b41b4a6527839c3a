import { act } from 'react';
import { TextInput } from 'react-native';
import { AlertHost, alert } from './alert';
import { drawForTest } from './drawForTest';

jest.unmock('./alert');

const dialogText = () => document.querySelector('[role="alertdialog"]')?.textContent;
const press = (label: string) =>
  act(async () =>
    [...document.querySelectorAll('button')].find((button) => button.textContent === label)?.click(),
  );
const pressKey = (key: string) =>
  act(async () => document.activeElement?.dispatchEvent(new KeyboardEvent('keyup', { key, bubbles: true })));

beforeEach(() => drawForTest([<TextInput key="field" autoFocus />, <AlertHost key="host" />]));

test('dialogs wait for each other, and each answers for itself', async () => {
  const answers: string[] = [];
  const button = (text: string) => ({ text, onPress: () => answers.push(text) });
  await act(async () => {
    alert('Оценка', 'Нравится?', [button('Оценить'), button('Позже'), button('Нет')]);
    alert('Внимание');
  });
  expect(dialogText()).toBe('ОценкаНравится?ОценитьПозжеНет');

  await press('Позже');
  expect(answers).toEqual(['Позже']);
  expect(dialogText()).toBe('ВниманиеOK');

  await press('OK');
  expect(dialogText()).toBeUndefined();
});

test('the harmless button has the focus, and the field gets it back', async () => {
  const field = document.activeElement;
  await act(async () =>
    alert('Удалить?', '', [
      { text: 'Удалить', style: 'destructive' },
      { text: 'Нет', style: 'cancel' },
    ]),
  );
  expect(document.activeElement?.textContent).toBe('Нет');
  await press('Нет');
  expect(field?.tagName).toBe('INPUT');
  expect(document.activeElement === field).toBe(true);
});

test.each([
  ['a dialog that must be answered', {}, undefined, []],
  ['one with a cancel button', { style: 'cancel' }, undefined, ['pressed']],
  ['one that may be left', {}, { cancelable: true }, ['dismissed']],
] as const)('Escape and %s', async (_name, button, options, expected) => {
  const happened: string[] = [];
  await act(async () =>
    alert('', 'Текст', [{ text: 'Да', ...button, onPress: () => happened.push('pressed') }], {
      ...options,
      onDismiss: () => happened.push('dismissed'),
    }),
  );
  await pressKey('Escape');
  expect(happened).toEqual(expected);
  expect(dialogText()).toBe(expected.length > 0 ? undefined : 'ТекстДа');
  if (expected.length === 0) await press('Да');
});

test('a fourth button, which Android would drop, is refused everywhere', () => {
  expect(() => alert('', '', Array(4).fill({ text: 'Да' }))).toThrow('at most 3');
});
