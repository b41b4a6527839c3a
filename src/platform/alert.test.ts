import { Alert, type AlertButton, type AlertOptions, Platform } from 'react-native';
import { alert } from './alert';

jest.unmock('./alert');

/** Android's one dialog. */
let shown: { title: string; buttons: AlertButton[]; options: AlertOptions } | undefined;

beforeEach(() => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.spyOn(Alert, 'alert').mockImplementation((title, _message, buttons = [], options = {}) => {
    const before = shown;
    shown = { title, buttons, options };
    before?.options.onDismiss?.();
  });
});

const leave = (answer?: () => void) => {
  shown = undefined;
  answer?.();
};
const press = (text: string) => leave(shown?.buttons.find((button) => button.text === text)?.onPress);

test('on Android a dialog that another has taken from the screen comes back to be answered', () => {
  const answers: string[] = [];
  const button = (text: string) => ({ text, onPress: () => answers.push(text) });
  const onDismiss = () => answers.push('left');

  alert('Повторить загрузку?', '', [button('Да')], { cancelable: true, onDismiss });
  alert('Внимание', '', [button('Ок')]);
  expect(shown?.title).toBe('Внимание');

  press('Ок');
  expect(shown?.title).toBe('Повторить загрузку?');
  expect(answers).toEqual(['Ок']);

  leave(shown?.options.onDismiss);
  expect(shown).toBeUndefined();
  expect(answers).toEqual(['Ок', 'left']);
});

test('a question that goes with its window counts as answered with no', () => {
  const answers: string[] = [];
  const button = (text: string) => ({ text, onPress: () => answers.push(text) });
  alert('Заменить подарок?', '', [button('Да'), { ...button('Нет'), style: 'cancel' }]);
  leave(shown?.options.onDismiss);
  expect(answers).toEqual(['Нет']);
});
