import { inLanguage } from './data/languages';
import { settingsOf } from './data/restaurants';
import { isOpen, type Point, pointByTerminalId } from './data/terminals';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/** Minutes that the kitchen needs before a chosen time. */
const NOTICE = 40;

/** Days ahead for which a time can be chosen, today included. */
const DAYS = 3;

const minutesSettings = {
  /** Any time, in the application's own steps. */
  RU: { MinutesSettingType: 3 },
  /** Half hours. */
  UA: {
    MinutesSettingType: 2,
    DeliveryMinutes: [
      { PeriodStart: 0, PeriodEnd: 30 },
      { PeriodStart: 30, PeriodEnd: 0 },
    ],
  },
} as const;

interface Day {
  /** Seconds since the epoch, like the periods. */
  Date: number;
  RestrictedPeriods: readonly { Start: number; End: number }[];
}

function daysOf(point: Point, now: number): Day[] {
  const offset = (settingsOf(point.restaurant.ID).GMT ?? 0) * 60 * MINUTE;
  const midnight = Math.floor((now + offset) / DAY) * DAY - offset;
  return Array.from({ length: DAYS }, (_, index) => {
    const start = midnight + index * DAY;
    const from = Math.max(start + point.hours.opens * MINUTE, now + NOTICE * MINUTE);
    const until = start + point.hours.closes * MINUTE;
    const Start = (Math.ceil(from / MINUTE) * MINUTE) / 1000;
    const periods = from < until ? [{ Start, End: until / 1000 }] : [];
    return { Date: start / 1000, RestrictedPeriods: periods };
  }).filter((day) => day.RestrictedPeriods.length > 0);
}

/** When a point takes orders: now, and for a chosen time. */
export function orderPeriods(point: Point, now: number) {
  const isOpenNow = isOpen(point, now);
  const closed = inLanguage(point.restaurant.language, [
    'Сейчас эта точка закрыта. Выберите время, к которому приготовить заказ',
    'Зараз цей заклад зачинено. Оберіть час, на який приготувати замовлення',
  ]);
  const planned = inLanguage(point.restaurant.language, [
    'Эта точка готовит только к выбранному времени',
    'Цей заклад готує лише на обраний час',
  ]);
  return {
    ASAP: {
      AvailableNow: isOpenNow && !point.isPlanned,
      EnabledByTerminalSettings: !point.isPlanned,
      Messages: point.isPlanned ? [planned] : isOpenNow ? [] : [closed],
    },
    Scheduled: {
      EnabledByTerminalSettings: true,
      Schedule: { Dates: daysOf(point, now) },
      MinutesSetting: minutesSettings[point.restaurant.language],
    },
  };
}

/** `time` in seconds since the epoch; absent: as soon as possible. */
export function canOrderAt(terminalId: string, now: number, time?: number): boolean {
  const point = pointByTerminalId(terminalId);
  if (!point) return false;
  if (time === undefined) return isOpen(point, now) && !point.isPlanned;
  return daysOf(point, now).some((day) =>
    day.RestrictedPeriods.some(({ Start, End }) => Start <= time && time <= End),
  );
}
