import { AppConfigService } from '../core/AppConfigService';
import { MinutesSettingType } from '../restaurants/timing/types';
import { getOrderTimeString } from './orderLabels';

/** 21:55 on 4 January in Greenwich. */
const NOW = Date.UTC(2024, 0, 4, 21, 55);
const HOUR = 3600;

beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => {
  jest.useRealTimers();
  AppConfigService.getInstance().updateConfig({});
});

test("order times are read by the restaurant's clocks", () => {
  const now = NOW / 1000;
  expect(getOrderTimeString(now, 0)).toBe('Сегодня к 21:55 - 22:05');
  expect(getOrderTimeString(now, 3)).toBe('Сегодня к 00:55 - 01:05');
  expect(getOrderTimeString(now + 3 * HOUR, 0)).toBe('5 января к 00:55 - 01:05');
  expect(getOrderTimeString(now, -5)).toBe('Сегодня к 16:55 - 17:05');
});

test.each([
  [30, 'Сегодня к 21:55 - 22:25'],
  [0, 'Сегодня к 21:55 - 22:05'],
])('with an interval of %i minutes the label is %s', (customTimeRangeInterval, label) => {
  AppConfigService.getInstance().updateConfig({ customTimeRangeInterval });
  expect(getOrderTimeString(NOW / 1000, 0)).toBe(label);
});

test('a terminal with ranges of minutes has the range named', () => {
  const settings = { type: MinutesSettingType.Range, ranges: [{ start: 30, end: 0 }] };
  const halfPastEleven = NOW / 1000 + 95 * 60;
  expect(getOrderTimeString(halfPastEleven, 0, settings)).toBe('Сегодня 23:30 - 24:00');
  expect(getOrderTimeString(NOW / 1000, 0, settings)).toBe('Сегодня error');
});
