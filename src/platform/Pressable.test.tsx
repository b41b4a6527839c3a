import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { noteScreen, Pressable } from './Pressable';

const place = { pageX: 100, pageY: 700 };
/** In ms, since the phone was started. */
const UPTIME = 1_000_000;
let pressed: string[];
let tests = 0;

/** Screen readers say the same of all, as of the crosses of a list. */
const controls = (label = 'Кнопка') => (
  <View>
    {['Заказать', 'Закрыть', 'Ещё', 'Меню', 'Назад'].map((text) => (
      <Pressable
        key={text}
        accessibilityLabel={label}
        repeats={text === 'Ещё'}
        stays={text === 'Меню' || text === 'Назад'}
        onPress={() => pressed.push(text)}
      >
        <Text>{text}</Text>
      </Pressable>
    ))}
  </View>
);

beforeEach(() => {
  jest.useFakeTimers();
  // Long after the last test.
  jest.advanceTimersByTime(10_000 * ++tests);
  pressed = [];
  render(controls());
});
afterEach(() => {
  // What the last press has done is drawn.
  jest.advanceTimersByTime(100);
  jest.useRealTimers();
});

/** @param late in ms: how long a slow phone keeps it to itself */
const touch = ({ late = 0, ...different }: { late?: number; pageX?: number; pageY?: number } = {}) => ({
  nativeEvent: { ...place, timestamp: UPTIME + performance.now() - late, ...different },
});

function press(text: string, event = touch(), meanwhile?: () => void): void {
  fireEvent(screen.getByText(text), 'pressIn', event);
  meanwhile?.();
  fireEvent.press(screen.getByText(text), event);
}

/** Another screen has lain over all this for a while. */
function uncover(): void {
  for (const _change of ['over it', 'away']) {
    jest.advanceTimersByTime(1000);
    noteScreen();
  }
}

test.each([
  ['the same button at once', 'Заказать', 200, {}, false],
  ['the same button again', 'Заказать', 400, {}, true],
  ['what has come to its place', 'Закрыть', 500, {}, false],
  ['the same, when it has been seen', 'Закрыть', 800, {}, true],
  ['the same, of which a slow phone tells late', 'Закрыть', 800, { late: 200 }, false],
  ['what lies elsewhere', 'Закрыть', 100, { pageY: 650 }, true],
  ['a key, which has no place', 'Закрыть', 100, { pageX: undefined }, true],
])('the second press on %s', (_what, second, wait, different, counts) => {
  jest.advanceTimersByTime(1000);
  press('Заказать');
  jest.advanceTimersByTime(wait);
  press(second, touch(different));
  expect(pressed).toEqual(counts ? ['Заказать', second] : ['Заказать']);
});

test.each([
  ['a counter counts at once', 'Ещё', 'Ещё', 50],
  ['the arrow back that the first one has uncovered counts like one on the same', 'Меню', 'Назад', 400],
])('a second press on %s', (_what, first, second, wait) => {
  jest.advanceTimersByTime(1000);
  press(first);
  noteScreen();
  jest.advanceTimersByTime(wait);
  press(second);
  expect(pressed).toEqual([first, second]);
});

test('a control that says after each press how many there are takes the next one like any other', () => {
  jest.advanceTimersByTime(1000);
  for (const count of [1, 2, 3]) {
    press('Закрыть');
    screen.rerender(controls(`Сыр, выбрано ${count}`));
    jest.advanceTimersByTime(400);
  }
  expect(pressed).toHaveLength(3);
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

test.each([
  ['has only just come', () => {}],
  ['has been uncovered', uncover],
  [
    'says something else now',
    () => {
      jest.advanceTimersByTime(1000);
      screen.rerender(controls('Отменить'));
    },
  ],
])('what %s takes no press that was meant for something else', (_what, change) => {
  change();
  // It is drawn.
  jest.advanceTimersByTime(50);
  press('Закрыть');
  expect(pressed).toEqual([]);
  press('Закрыть', touch({ pageX: undefined }));
  expect(pressed).toEqual(['Закрыть']);
});

test('what a finger ends on takes no press that began elsewhere', () => {
  jest.advanceTimersByTime(1000);
  press('Заказать');
  jest.advanceTimersByTime(1000);
  fireEvent.press(screen.getByText('Заказать'), touch());
  expect(pressed).toEqual(['Заказать']);
});

test('what stays while the screens change takes presses at once', () => {
  uncover();
  press('Меню');
  expect(pressed).toEqual(['Меню']);
});

test('a change of the screen that is told while its control is being pressed takes nothing from the press', () => {
  jest.advanceTimersByTime(1000);
  press('Закрыть', touch(), noteScreen);
  expect(pressed).toEqual(['Закрыть']);
});

test('a press on a list that still moves counts, of which browsers tell no other beginning', () => {
  jest.advanceTimersByTime(1000);
  fireEvent(screen.getByText('Заказать'), 'pointerDown', touch());
  fireEvent.press(screen.getByText('Заказать'), touch());
  expect(pressed).toEqual(['Заказать']);
});
