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

const halves = { type: MinutesSettingType.Range, ranges: [{ start: 30, end: 0 }] };

test.each([
  ['the usual ten minutes', {}, undefined, '10:10', 'Сегодня к 10:10 - 10:20'],
  ['longer ones', { customTimeRange: 30 }, undefined, '10:10', 'Сегодня к 10:10 - 10:40'],
  ['ones further apart', { customTimeRangeInterval: 30 }, undefined, '10:30', 'Сегодня к 10:30 - 10:40'],
  ['single times', { useSimpleTimeSelectWithRange: 15 }, undefined, '10:15', 'Сегодня к 10:15'],
  ["the terminal's ranges", {}, halves, '23:30', 'Сегодня 23:30 - 24:00'],
  ['own steps in their place', { customTimeRangeInterval: 15 }, halves, '10:15', 'Сегодня к 10:15 - 10:25'],
  ['ranges that have changed since', {}, halves, '10:15', 'Сегодня к 10:15'],
])('the order names the slot that was picked: %s', (_, config, settings, time, label) => {
  AppConfigService.getInstance().updateConfig(config);
  const seconds = Date.parse(`2024-01-04T${time}Z`) / 1000;
  expect(getOrderTimeString(seconds, 0, settings)).toBe(label);
});

test('half an hour in the offset counts, and without an offset the phone has the time', () => {
  expect(getOrderTimeString(NOW / 1000, 5.5)).toBe('Сегодня к 03:25 - 03:35');
  const atHalfPast = { ...halves, ranges: [{ start: 25, end: 40 }] };
  expect(getOrderTimeString(NOW / 1000, 5.5, atHalfPast)).toBe('Сегодня 03:25 - 03:40');
  expect(getOrderTimeString(NOW / 1000, undefined)).toMatch(/^\S+.* к \d\d:\d5 - \d\d:\d5$/);
});
