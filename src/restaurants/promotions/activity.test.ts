/*
 * Checks when a promotion runs, first for a single activity at a fixed noon, then for a whole list
 * under a frozen clock. The table gives each case a way of running, its two bounds, a weekday
 * schedule and the expected answer. Bounds are written as UTC times, so that hours don't depend on
 * the zone of the machine.
 */
import { getActiveActions, isActiveNow } from './activity';
import { ActivityEnable, type PromotionDates } from './types';

const seconds = (time: string) => Date.parse(`${time}Z`) / 1000;

/** A Wednesday in Greenwich. */
const NOW = '2024-05-15T12:00:00';
const always = Array(7).fill(true);
/**
 * `on(3)` is true at index 3 only, which is Wednesday when Sunday is 0.
 */
const on = (weekday: number) => always.map((_, day) => day === weekday);
const onWednesday = on(3);
/**
 * Hours within one UTC day are checked against the device's weekday, which may differ from
 * Greenwich's. Hours across midnight use the restaurant's weekday, hence `onWednesday` there.
 */
const onDeviceDay = on(new Date(`${NOW}Z`).getDay());

const { ConditionalByDate, ConditionalByDateDisable, Enabed, Disabled } = ActivityEnable;
const { ConditonalByDateAndTime: hours, ConditonalByDateAndTimeDisable: notHours } = ActivityEnable;

// Across midnight the begin is later in the day than the end: with 11:00 to 02:00, noon is past
// the begin and so inside. With 22:00 to 02:00 it is neither past the begin nor before the end.
test.each([
  ['switched off', Disabled, '2024-01-01T00:00', '2024-12-31T00:00', always, false],
  ['on up to the last second', ConditionalByDate, '2024-05-01T00:00', NOW, always, true],
  ['off up to the last second', ConditionalByDateDisable, '2024-05-01T00:00', NOW, always, false],
  ['on from the first second', ConditionalByDate, NOW, '2024-06-01T00:00', always, true],
  ['within its hours', hours, '2024-05-01T07:00', '2024-06-01T12:00', onDeviceDay, true],
  ['after its hours', hours, '2024-05-01T07:00', '2024-06-01T11:59:59', always, false],
  [
    'not on this weekday',
    hours,
    '2024-05-01T07:00',
    '2024-06-01T13:00',
    onDeviceDay.map((isOn) => !isOn),
    false,
  ],
  ['all days are over', hours, '2024-05-01T07:00', '2024-05-14T13:00', always, false],
  ['hours of no length', hours, '2024-05-01T12:00', '2024-06-01T12:00', always, false],
  ['across midnight, in the evening', hours, '2024-05-01T11:00', '2024-06-01T02:00', onWednesday, true],
  ['across midnight, in the morning', hours, '2024-05-01T22:00', '2024-06-01T13:00', onWednesday, true],
  ['across midnight, in between', hours, '2024-05-01T22:00', '2024-06-01T02:00', always, false],
  ['across midnight, before the first evening', hours, '2024-05-15T22:00', '2024-06-01T13:00', always, false],
  ['no such way of running', 6, '2024-01-01T00:00', '2024-12-31T00:00', always, false],
])('%s', (_, Enable, begin, end, Schedule, expected) => {
  const active = { Enable, BeginTime: seconds(begin), EndTime: seconds(end), Schedule };
  expect(isActiveNow(active, 0, new Date(`${NOW}Z`))).toBe(expected);
  // The opposite way of running must give the opposite answer for the same bounds, even when the
  // days are over.
  if (Enable === hours) {
    expect(isActiveNow({ ...active, Enable: notHours }, 0, new Date(`${NOW}Z`))).toBe(!expected);
  }
});

test('a promotion that is on keeps to its own dates', () => {
  // `getActiveActions` reads the clock itself, so the time can't be passed in.
  jest.useFakeTimers({ now: new Date(`${NOW}Z`) });
  const promotion = (begin: string, end: string, Perpetual = false, Enable: number = Enabed) => ({
    DateBegin: seconds(begin),
    DateEnd: seconds(end),
    Perpetual,
    Active: { Enable, BeginTime: 0, EndTime: 0, Schedule: [] },
  });
  // Begins and ends at this very moment, as both bounds are included.
  const running = promotion(NOW, NOW);
  const perpetual = promotion('2020-01-01T00:00', '2021-01-01T00:00', true);
  // In turn: begins a second later, is over and not perpetual, has an activity window that closed
  // in 1970, and has no activity at all.
  const others: PromotionDates[] = [
    promotion('2024-05-15T12:00:01', '2024-06-01T00:00', true),
    promotion('2020-01-01T00:00', '2021-01-01T00:00'),
    promotion('2020-01-01T00:00', '2030-01-01T00:00', true, ConditionalByDate),
    { ...perpetual, Active: undefined },
  ];
  expect(getActiveActions([running, ...others, perpetual], { GMT: 3 })).toEqual([running, perpetual]);
  jest.useRealTimers();
});
