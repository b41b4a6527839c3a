import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { flashMessages, showErrorMessage, showLocalNotification, showSuccessMessage } from './flashMessages';
import { SafeAreaFlashMessage } from './SafeAreaFlashMessage';

const frame = { x: 0, y: 0, width: 390, height: 844 };
const insets = { top: 47, bottom: 34, left: 0, right: 0 };

beforeEach(() => {
  jest.useFakeTimers();
  render(
    <SafeAreaProvider initialMetrics={{ frame, insets }}>
      <SafeAreaFlashMessage position="top" floating />
    </SafeAreaProvider>,
  );
});

afterEach(() => {
  for (const { id } of flashMessages.current()) flashMessages.dismiss(id);
});

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const texts = () => screen.queryAllByTestId('flash-message').length;

test('a message stays for its time, below the status bar', () => {
  act(() => showSuccessMessage('Добавлено'));
  expect(screen.getByText('Добавлено')).toHaveStyle({ color: '#ffffff' });
  expect(screen.getByTestId('flash-message')).toHaveStyle({ backgroundColor: '#99cc00CC' });
  expect(StyleSheet.flatten(screen.getByTestId('flash-host').props.style).top).toBe(47);

  pass(700);
  expect(texts()).toBe(1);
  pass(500);
  expect(texts()).toBe(0);
});

test('messages stand side by side, the same one only once, three at most', () => {
  act(() => {
    showErrorMessage('Ошибка');
    showSuccessMessage('Добавлено');
  });
  pass(700);
  act(() => showSuccessMessage('Добавлено'));
  expect(texts()).toBe(2);
  pass(700);
  expect(texts()).toBe(2);

  act(() => {
    for (const text of ['1', '2', '3']) showErrorMessage(text);
  });
  expect(screen.queryByText('Ошибка')).toBeNull();
  expect(texts()).toBe(3);
});

test('a tap puts a push message away', () => {
  act(() => showLocalNotification('Заказ принят', 'Курьер уже в пути'));
  fireEvent.press(screen.getByText('Курьер уже в пути'));
  pass(300);
  expect(texts()).toBe(0);
});
