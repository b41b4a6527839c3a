import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ChatComposer } from './ChatComposer';

test('what does not get through comes back, unless the guest is writing something else', async () => {
  const ends: ((hasGotThrough: boolean) => void)[] = [];
  render(<ChatComposer onSend={() => new Promise((resolve) => ends.push(resolve))} />);
  await act(async () => {});
  const field = screen.getByLabelText('Введите сообщение');
  const say = (text: string) => {
    fireEvent.changeText(field, text);
    fireEvent.press(screen.getByLabelText('Отправить сообщение'));
  };
  const fail = () => act(async () => ends.shift()?.(false));

  say('Есть ли борщ?');
  say('И сметана?');
  expect(field.props.value).toBe('');
  await fail();
  await fail();
  expect(field.props.value).toBe('Есть ли борщ?\nИ сметана?');

  say('Алло');
  fireEvent.changeText(field, 'Я позв');
  await fail();
  expect(field.props.value).toBe('Я позв');
});
