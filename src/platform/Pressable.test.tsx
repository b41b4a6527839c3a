import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { noteScreen, Pressable } from './Pressable';

const place = { pageX: 100, pageY: 700 };
let pressed: string[];
let tests = 0;

beforeEach(() => {
  jest.useFakeTimers();
  // Long after the last test.
  jest.advanceTimersByTime(10_000 * ++tests);
  pressed = [];
  render(
    <View>
      {['Заказать', 'Закрыть', 'Ещё', 'Меню'].map((label) => (
        <Pressable
          key={label}
          repeats={label === 'Ещё'}
          stays={label === 'Меню'}
          onPress={() => pressed.push(label)}
        >
          <Text>{label}</Text>
        </Pressable>
      ))}
    </View>,
  );
});
afterEach(() => jest.useRealTimers());

/** @param elsewhere what differs from a finger at the usual place */
function press(label: string, elsewhere: object = {}): void {
  const nativeEvent = { ...place, timestamp: performance.now(), ...elsewhere };
  fireEvent(screen.getByText(label), 'pressIn');
  fireEvent.press(screen.getByText(label), { nativeEvent });
}

/** Another screen has lain over all this for a while. */
function uncover(): void {
  for (const _change of ['over it', 'away']) {
    jest.advanceTimersByTime(1000);
    noteScreen();
  }
}

test.each([
  ['the same button at once', 'Заказать', 200, {}, []],
  ['the same button again', 'Заказать', 400, {}, ['Заказать']],
  ['a counter at once', 'Ещё', 100, {}, ['Ещё']],
  ['what has come to its place', 'Закрыть', 500, {}, []],
  ['the same, when it has been seen', 'Закрыть', 800, {}, ['Закрыть']],
  ['what lies elsewhere', 'Закрыть', 100, { pageY: 650 }, ['Закрыть']],
  ['a key, which has no place', 'Закрыть', 100, { pageX: undefined }, ['Закрыть']],
])('the second press on %s', (_what, second, wait, elsewhere, counted) => {
  jest.advanceTimersByTime(1000);
  press(second === 'Ещё' ? second : 'Заказать');
  pressed = [];
  jest.advanceTimersByTime(wait);
  press(second, elsewhere);
  expect(pressed).toEqual(counted);
});

test('who goes on pressing reaches what has come to the place only after a pause', () => {
  jest.advanceTimersByTime(1000);
  press('Заказать');
  for (const wait of [400, 400, 400, 800]) {
    expect(pressed).toEqual(['Заказать']);
    jest.advanceTimersByTime(wait);
    press('Закрыть');
  }
  expect(pressed).toEqual(['Заказать', 'Закрыть']);
});

test('what has only just come, or been uncovered, takes no press that was meant for something else', () => {
  press('Заказать');
  press('Заказать', { pageX: undefined });
  expect(pressed).toEqual(['Заказать']);
  uncover();
  press('Закрыть');
  // The finger went down on what was there before.
  jest.advanceTimersByTime(1000);
  fireEvent.press(screen.getByText('Закрыть'), { nativeEvent: { ...place, timestamp: performance.now() } });
  expect(pressed).toEqual(['Заказать']);
  press('Закрыть');
  expect(pressed).toEqual(['Заказать', 'Закрыть']);
});

test('what stays while the screens change takes presses at once', () => {
  uncover();
  press('Меню');
  expect(pressed).toEqual(['Меню']);
});

test('what has come with a screen counts from then on, though the change is told while it is pressed', () => {
  jest.advanceTimersByTime(1000);
  noteScreen();
  press('Закрыть');
  expect(pressed).toEqual(['Закрыть']);
});

test('a press on a list that still moves counts, of which browsers tell no beginning', () => {
  jest.advanceTimersByTime(1000);
  fireEvent(screen.getByText('Заказать'), 'pointerDown');
  fireEvent.press(screen.getByText('Заказать'), { nativeEvent: { ...place, timestamp: performance.now() } });
  expect(pressed).toEqual(['Заказать']);
});
