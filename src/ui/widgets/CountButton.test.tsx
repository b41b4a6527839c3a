/*
 * Presses the counter's buttons under fake timers and checks what is shown at once against what is
 * reported, and when.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { CountButton } from './CountButton';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Without a `name` the buttons are labelled by their signs; minus is the typographic `−`, not a
 * hyphen.
 */
const press = (sign: string) => fireEvent.press(screen.getByLabelText(sign));
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

test('shows every step at once and reports the last one after the pause', () => {
  const onDebounce = jest.fn();
  render(<CountButton changeable count={1} debounce={400} onDebounce={onDebounce} />);
  for (const shown of ['2', '3', '4']) {
    press('+');
    screen.getByText(shown);
    wait(300);
  }
  // 900 ms have passed, but each press restarted the pause and the last was only 300 ms ago.
  expect(onDebounce).not.toHaveBeenCalled();
  wait(100);
  expect(onDebounce.mock.calls).toEqual([[4]]);

  press('−');
  // Unmounting drops the report that was waiting.
  screen.unmount();
  wait(1000);
  expect(onDebounce).toHaveBeenCalledTimes(1);
});

test('counts up to the limit, and down to nothing', () => {
  const onDebounce = jest.fn();
  const onEmpty = jest.fn();
  const { rerender } = render(<CountButton changeable count={4} limit={5} onDebounce={onDebounce} />);
  press('+');
  // Already at 5, so this press does nothing.
  press('+');
  expect(onDebounce.mock.calls).toEqual([[5]]);

  rerender(<CountButton changeable count={1} limit={5} onDebounce={onDebounce} onEmpty={onEmpty} />);
  press('−');
  expect(onEmpty).toHaveBeenCalled();
  // Without `onEmpty`, minus at one reports 0 instead.
  rerender(<CountButton changeable count={1} limit={5} onDebounce={onDebounce} />);
  press('−');
  expect(onDebounce).toHaveBeenLastCalledWith(0);

  // Not `changeable`, so the two earlier reports stay the only ones.
  rerender(<CountButton count={3} onDebounce={onDebounce} />);
  press('+');
  expect(onDebounce).toHaveBeenCalledTimes(2);
});

test('goes back to the true count when the answer has come', () => {
  const props = { changeable: true, count: 2, onDebounce: () => undefined };
  const { rerender } = render(<CountButton {...props} />);
  press('+');
  screen.getByText('3');
  // `count` stays 2 throughout; the end of `loading` alone brings it back.
  rerender(<CountButton {...props} loading />);
  rerender(<CountButton {...props} />);
  screen.getByText('2');
});
