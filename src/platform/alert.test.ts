import { Alert, type AlertButton, type AlertOptions, AppState, Platform } from 'react-native';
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

test.each<[string, AlertButton[], string]>([
  ['a question', [{ text: 'Да' }, { text: 'Нет', style: 'cancel' }], 'Нет'],
  ['a remark', [{ text: 'Ок' }], 'Ок'],
])('%s that goes with its window counts as answered', (_, buttons, expected) => {
  const answer = jest.fn();
  alert(
    'Внимание',
    '',
    buttons.map(({ text = '', style }) => ({ text, style, onPress: () => answer(text) })),
  );
  leave(shown?.options.onDismiss);
  expect(answer.mock.calls).toEqual([[expected]]);
});

test('what comes up while the guest is elsewhere is asked when he is back', () => {
  Object.assign(AppState, { currentState: 'background' });
  alert('Заменить подарок?');
  expect(shown).toBeUndefined();
  Object.assign(AppState, { currentState: 'active' });
  jest.mocked(AppState.addEventListener).mock.lastCall?.[1]('active');
  expect(shown?.title).toBe('Заменить подарок?');
});
