import { AppState, type GestureResponderEvent } from 'react-native';
import { eventTime } from './eventTime';

/** @param now by the clock of the script, when it hears of the event */
function timeOf(timestamp: number, now: number): number {
  jest.spyOn(performance, 'now').mockReturnValue(now);
  return eventTime({ nativeEvent: { timestamp } } as GestureResponderEvent);
}

test('an event that a busy phone tells late gets its own time, also after the phone has slept', () => {
  expect(timeOf(1000, 10_000)).toBe(10_000);
  expect(timeOf(1100, 10_500)).toBe(10_100);
  const [[, listener] = []] = jest.mocked(AppState.addEventListener).mock.calls;
  listener?.('active');
  expect(timeOf(1200, 3_610_600)).toBe(3_610_600);
});
