import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { StoriesPlayer } from './StoriesPlayer';

jest.mock('../../platform/animation', () => ({ useNativeDriver: false }));

const onEnd = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  const stories = {
    storiesList: ['a', 'b', 'c'].map((id) => ({ id, image: `https://demo/${id}.jpg` })),
    duration: 1000,
    skip: true,
    showOnlyFor: [],
    terminals: [],
  };
  const insets = { top: 0, bottom: 0, left: 0, right: 0 };
  render(
    <SafeAreaProvider initialMetrics={{ insets, frame: { x: 0, y: 0, width: 390, height: 844 } }}>
      <StoriesPlayer stories={stories} onStart={() => {}} onEnd={onEnd} />
    </SafeAreaProvider>,
  );
});
afterEach(() => jest.useRealTimers());

const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

const shown = () => screen.getByText(/\d \/ 3/).props.children;

function press(name: string, time: number): void {
  const half = screen.getByLabelText(name);
  fireEvent(half, 'pressIn');
  pass(time);
  fireEvent(half, 'pressOut');
  fireEvent.press(half);
}

test('three stories of a second, one of them held for another one, take 4.3 s with the fading in', () => {
  pass(1500);
  expect(shown()).toBe('2 / 3');
  press('Далее', 1000);
  expect(shown()).toBe('2 / 3');
  pass(1700);
  expect(onEnd).not.toHaveBeenCalled();
  pass(200);
  expect(onEnd).toHaveBeenCalledTimes(1);
});

test('short presses move on and back, and a screen reader, which only taps, does too', () => {
  press('Далее', 50);
  // Past the fading in.
  pass(400);
  expect(shown()).toBe('2 / 3');
  press('Далее', 300);
  expect(shown()).toBe('2 / 3');
  fireEvent.press(screen.getByLabelText('Далее'));
  expect(shown()).toBe('3 / 3');
  press('Назад', 50);
  expect(shown()).toBe('2 / 3');
  press('Далее', 50);
  press('Далее', 50);
  expect(onEnd).toHaveBeenCalledTimes(1);
});
