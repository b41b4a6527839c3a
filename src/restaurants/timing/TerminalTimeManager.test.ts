import { Failing, type FakeAnswers, fakeServer } from '../../core/server/fakeServer';
import { TerminalTimeManager } from './TerminalTimeManager';

const MINUTE = 60;
const NOON = Date.UTC(2024, 0, 5, 12) / 1000;

const limits = (changes = {}) => ({
  ASAP: { AvailableNow: true, EnabledByTerminalSettings: true },
  Scheduled: {
    EnabledByTerminalSettings: true,
    Schedule: { Dates: [{ Date: NOON, RestrictedPeriods: [{ Start: NOON, End: NOON + 20 * MINUTE }] }] },
    MinutesSetting: { MinutesSettingType: 3 },
  },
  ...changes,
});

let manager: TerminalTimeManager;
let answers: FakeAnswers;
let requests: URL[];
const answer = (value: unknown) => {
  answers['/api/json/limitOrderPeriod'] = value;
};

beforeEach(() => {
  jest.spyOn(console, 'error');
  jest.spyOn(Date, 'now').mockReturnValue(NOON * 1000);
  answers = {};
  requests = fakeServer(answers);
  answer(limits());
  manager = new TerminalTimeManager();
});
afterEach(() => jest.restoreAllMocks());

test('a terminal is asked once a minute for each order type, unless forced', async () => {
  const asked = async (after: number, terminal: string, orderType: number, force?: boolean) => {
    jest.mocked(Date.now).mockReturnValue(NOON * 1000 + after);
    const before = requests.length;
    await manager.getTerminalSchedule(terminal, orderType, force);
    return requests.length - before;
  };
  expect(await asked(0, 'T1', 0)).toBe(1);
  expect(requests[0]?.search).toContain('&terminal=T1&orderType=0');
  expect(await asked(59_000, 'T1', 0)).toBe(0);
  expect(await asked(59_000, 'T1', 1)).toBe(1);
  expect(await asked(59_000, 'T2', 0)).toBe(1);
  expect(await asked(59_001, 'T1', 0)).toBe(1);
  expect(await asked(59_001, 'T1', 0, true)).toBe(1);
  expect(await asked(60_000, 'T1', 0)).toBe(0);
  // The device's clock was an hour fast, and has been set right.
  expect(await asked(-3_600_000, 'T1', 0)).toBe(1);
});

test.each([
  ['a failing server', new Failing(500)],
  ['no answer', undefined],
  ['an empty answer', {}],
])('%s leaves nothing to choose from, and what was known stays', async (_, failure) => {
  const known = await manager.getTerminalSchedule('T1', 0);
  answer(failure);
  expect(await manager.getTerminalSchedule('T1', 0, true)).toBeUndefined();
  expect(await manager.getTerminalSchedule('T1', 0)).toBe(known);

  expect(await manager.getDaysOrderTimeValues('T2', 0, 0)).toBe('Не найдены настройки');
  expect(await manager.checkSelectedTimeStillAvailable(true, 0, 'T2', 0)).toBe(false);
  expect(await manager.getTimeScreenInitialState('T2', 0, 0, true)).toEqual({
    loading: false,
    asapEnabled: false,
    isAsap: false,
    days: null,
    selectedDay: null,
    time: null,
    selectedTime: null,
  });
});

test.each([
  ['as soon as possible', true, 0, {}, true],
  ['as soon as possible, but closed', true, 0, { ASAP: { AvailableNow: false } }, false],
  ['a time within a period', false, NOON + 20 * MINUTE, {}, true],
  ['a time after it', false, NOON + 21 * MINUTE, {}, false],
  ['no time', false, 0, {}, false],
  ['an answer that says nothing of times', false, NOON, { Scheduled: null }, false],
])('still available: %s', async (_, isAsap, time, changes, expected) => {
  answer(limits(changes));
  expect(await manager.checkSelectedTimeStillAvailable(isAsap, time, 'T1', 0)).toBe(expected);
});

describe('choosing a time', () => {
  const day = { label: 'Сегодня', date: NOON, periods: [{ Start: NOON, End: NOON + 20 * MINUTE }] };
  const slot = (minutes: number, label: string) => ({
    label,
    date: (NOON + minutes * MINUTE) * 1000,
    day: 'Сегодня',
    dayValue: NOON,
  });
  const slots = [slot(0, '15:00 - 15:10'), slot(10, '15:10 - 15:20')];

  test('begins with what the order has and an earlier choice', async () => {
    const begin = (chosen?: (typeof slots)[number]) =>
      manager.getTimeScreenInitialState('T1', 0, 3, true, chosen);
    const nothing = { selectedDay: null, time: null, selectedTime: null };
    const base = { loading: false, asapEnabled: true, isAsap: true, days: [day] };
    expect(await begin()).toEqual({ ...base, ...nothing });
    expect(await begin(slots[1])).toEqual({ ...base, selectedDay: day, time: slots, selectedTime: slots[1] });
    expect(await begin(slot(40, 'gone'))).toMatchObject({ selectedDay: day, selectedTime: null });
  });

  test('offers no days where the terminal takes no orders for later', async () => {
    answer(limits({ Scheduled: { ...limits().Scheduled, EnabledByTerminalSettings: false } }));
    expect(await manager.getTimeScreenInitialState('T1', 0, 3, false)).toMatchObject({ days: null });
  });

  test("works a day's slots out once for each answer", async () => {
    const first = await manager.getTimeOrderTimeValues('T1', 0, 3, day);
    expect(first).toEqual(slots);
    expect(await manager.getTimeOrderTimeValues('T1', 0, 3, day)).toBe(first);
    await manager.getTerminalSchedule('T1', 0, true);
    expect(await manager.getTimeOrderTimeValues('T1', 0, 3, day)).not.toBe(first);
  });

  test("names no time while the restaurant's offset is unknown", async () => {
    expect(await manager.getTimeOrderTimeValues('T1', 0, undefined, day)).toBe('Не найдены настройки');
  });

  test('offers nothing when the ranges can not be read', async () => {
    const MinutesSetting = { MinutesSettingType: 2, DeliveryMinutes: [{ PeriodStart: 0 }] };
    answer(limits({ Scheduled: { ...limits().Scheduled, MinutesSetting } }));
    expect(await manager.getTimeOrderTimeValues('T1', 0, 3, day)).toBeUndefined();
    expect(console.error).toHaveBeenCalledWith(
      'getTimeOrderTimeValues error',
      'Minutes settings in incorrect',
    );
  });
});
