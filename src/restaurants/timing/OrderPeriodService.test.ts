import { AppConfigService } from '../../core/AppConfigService';
import { readLimitOrderPeriod } from './limitOrderPeriod';
import { OrderPeriodService } from './OrderPeriodService';
import { MinutesSettingType } from './types';

const GMT = 3;

/** Seconds since the epoch for "10:07" or "10:07:30" on 5 January by the restaurant's clocks. */
const at = (time: string): number => {
  const [hour = 0, minute = 0, second = 0] = time.split(':').map(Number);
  return Date.UTC(2024, 0, 5, hour - GMT, minute, second) / 1000;
};

/** "10:07-11:00" */
const period = (text: string) => {
  const [start = '', end = ''] = text.split('-');
  return { Start: at(start), End: at(end) };
};

const limits = (days: readonly { Date: number; RestrictedPeriods: unknown }[], MinutesSetting: unknown) =>
  readLimitOrderPeriod({ ASAP: {}, Scheduled: { Schedule: { Dates: days }, MinutesSetting } });

const slots = (periods: readonly string[], MinutesSetting: unknown) => {
  const day = { Date: at('00:00'), RestrictedPeriods: periods.map(period) };
  const service = new OrderPeriodService(limits([day], MinutesSetting), GMT);
  return service.getTimeValues(service.getDaysValues()[0] ?? null);
};

const steps = { MinutesSettingType: MinutesSettingType.Default };
const ranges = (...minutes: readonly (readonly [number, number?])[]) => ({
  MinutesSettingType: MinutesSettingType.Range,
  DeliveryMinutes: minutes.map(([PeriodStart, PeriodEnd]) => ({ PeriodStart, PeriodEnd })),
});
const halves = ranges([0, 30], [30, 0]);
const quarters = {
  MinutesSettingType: MinutesSettingType.Value,
  DeliveryMinutes: [{ PeriodStart: 0 }, { PeriodStart: 15 }],
};

/** Evening before, in Greenwich; past midnight at the restaurant. */
beforeEach(() => jest.useFakeTimers({ now: Date.UTC(2024, 0, 4, 21, 30) }));
afterEach(() => {
  jest.useRealTimers();
  AppConfigService.getInstance().updateConfig({});
});

test.each([
  [
    'ranges of ten minutes that fit whole',
    {},
    steps,
    ['10:07-11:00'],
    ['10:10 - 10:20', '10:20 - 10:30', '10:30 - 10:40', '10:40 - 10:50', '10:50 - 11:00'],
  ],
  ['none in a period shorter than a step', {}, steps, ['10:10-10:19', '10:55-11:00'], []],
  [
    'periods one after the other',
    {},
    steps,
    ['10:00-10:10', '23:45-24:00'],
    ['10:00 - 10:10', '23:50 - 24:00'],
  ],
  [
    'a longer range may end after the period',
    { customTimeRange: 30 },
    steps,
    ['10:00-10:30'],
    ['10:00 - 10:30', '10:10 - 10:40', '10:20 - 10:50'],
  ],
  [
    'another step leaves the length',
    { customTimeRangeInterval: 30 },
    steps,
    ['10:00-11:00'],
    ['10:00 - 10:10', '10:30 - 10:40'],
  ],
  [
    "own steps go before the terminal's ranges",
    { customTimeRange: 10 },
    halves,
    ['10:00-10:10'],
    ['10:00 - 10:10'],
  ],
  ['single times', { useSimpleTimeSelectWithRange: 15 }, steps, ['10:05-10:50'], ['10:15', '10:30', '10:45']],
  [
    'the beginning is rounded to the step first',
    { useSimpleTimeSelectWithRange: 5 },
    steps,
    ['10:01-10:16'],
    ['10:10', '10:15'],
  ],
  [
    'too short for a single time: back from the end',
    { useSimpleTimeSelectWithRange: 30 },
    steps,
    ['10:05-10:25'],
    ['10:25', '10:20', '10:15', '10:10'],
  ],
  [
    "as far apart as the terminal's minutes",
    { useSimpleTimeSelectWithRange: 60 },
    quarters,
    ['10:05-10:50', '11:05-11:50'],
    ['10:50', '10:35', '10:20'],
  ],
  [
    'settings that can not be counted with',
    { customTimeRangeInterval: -5 },
    steps,
    ['10:00-10:10'],
    ['10:00 - 10:10'],
  ],
  [
    "the terminal's ranges, after the beginning and up to the end",
    {},
    halves,
    ['10:00-12:00'],
    ['10:30 - 11:00', '11:00 - 11:30', '11:30 - 12:00'],
  ],
  ['a range in the last hour', {}, halves, ['11:30-12:40'], ['12:00 - 12:30']],
  ['the last range of a day', {}, halves, ['23:00-24:00'], ['23:30 - 24:00']],
  [
    'ranges of the hour that the terminal leaves out',
    {},
    ranges([20, 40]),
    ['10:00-11:39'],
    ['10:20 - 10:40'],
  ],
])('%s', (_, config, minutesSetting, periods, expected) => {
  AppConfigService.getInstance().updateConfig(config);
  expect(slots(periods, minutesSetting)?.map(({ label }) => label)).toEqual(expected);
});

test('a slot knows its start and its day', () => {
  const expected = { date: at('10:10') * 1000, day: 'Сегодня', dayValue: at('00:00') };
  expect(slots(['10:01-10:20'], steps)).toEqual([{ label: '10:10 - 10:20', ...expected }]);
});

test('hours begin by the restaurant, also half an hour beside the others', () => {
  // 12:00 to 14:00 in a zone that is 5:30 ahead.
  const day = { Date: at('09:30'), RestrictedPeriods: [{ Start: at('09:30'), End: at('11:30') }] };
  const labels = (config: Record<string, unknown>, setting: unknown) => {
    AppConfigService.getInstance().updateConfig(config);
    const service = new OrderPeriodService(limits([day], setting), 5.5);
    return service.getTimeValues(service.getDaysValues()[0] ?? null)?.map(({ label }) => label);
  };
  expect(labels({}, ranges([0, 15]))).toEqual(['13:00 - 13:15']);
  expect(labels({ useSimpleTimeSelectWithRange: 60 }, steps)).toEqual(['12:00', '13:00', '14:00']);
});

test.each([
  ['steps', steps, 144],
  ['ranges', halves, 47],
])('a period without an end ends with the day: %s', (_, setting, expected) => {
  const day = { Date: at('00:00'), RestrictedPeriods: [{ Start: at('00:00'), End: 1e10 }] };
  const service = new OrderPeriodService(limits([day], setting), GMT);
  expect(service.getTimeValues(service.getDaysValues()[0] ?? null)).toHaveLength(expected);
});

test('days and slots need no date formatter, with which phones take long', () => {
  const formatters = jest.spyOn(Intl, 'DateTimeFormat');
  const day = { label: '', date: at('00:00'), periods: [period('00:00-24:00')] };
  const service = new OrderPeriodService(limits([{ Date: day.date, RestrictedPeriods: [] }], steps), 4.5);
  expect(service.getDaysValues()).toHaveLength(1);
  expect(service.getTimeValues(day)).toHaveLength(144);
  expect(formatters).not.toHaveBeenCalled();
  formatters.mockRestore();
});

test('ranges without an end promise nothing', () => {
  expect(() => slots(['10:00-12:00'], ranges([0, 30], [30]))).toThrow('Minutes settings in incorrect');
});

test("days are named by the restaurant's calendar", () => {
  const days = ['00:00', '23:59', '24:00'].map((time) => ({ Date: at(time), RestrictedPeriods: [] }));
  const labels = (gmt: number) =>
    new OrderPeriodService(limits(days, steps), gmt).getDaysValues().map(({ label }) => label);
  expect(labels(GMT)).toEqual(['Сегодня', 'Сегодня', '6 января']);
  expect(labels(0)).toEqual(['Сегодня', '5 января', '5 января']);
  expect(labels(-5)).toEqual(['Сегодня', '5 января', '5 января']);
  const [today] = new OrderPeriodService(limits(days, steps), GMT).getDaysValues(at('24:00') * 1000);
  expect(today?.label).toBe('5 января');
});

test('a chosen time holds from the first to the last second of a period', () => {
  const day = { Date: at('00:00'), RestrictedPeriods: [period('10:00-11:00'), period('12:00-13:00')] };
  const service = new OrderPeriodService(limits([day], steps));
  const isAvailable = (time: string) => service.isSelectedTimeIsAvailable(at(time));
  expect(['09:59:59', '10:00', '11:00', '11:00:01', '12:30'].map(isAvailable)).toEqual([
    false,
    true,
    true,
    false,
    true,
  ]);
});

test.each([
  ['without an end', { Start: at('10:00'), End: Date.UTC(2100, 0) / 1000 }, 24 * 6],
  ['that begins on no date', { Start: 1e300, End: 1e300 }, 0],
])('a period %s has no endless list of times', (_, endless, count) => {
  const service = new OrderPeriodService(
    limits([{ Date: at('00:00'), RestrictedPeriods: [endless] }], steps),
    GMT,
  );
  expect(service.getTimeValues(service.getDaysValues()[0] ?? null)).toHaveLength(count);
});
