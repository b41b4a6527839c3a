import { asRecord, flag, number } from '../../core/outsideData';
import { type LimitOrderPeriod, MinutesSettingType, type TerminalScheduleState } from './types';

/** What the server doesn't allow is not allowed: nobody is promised an order that no kitchen takes. */
export function readLimitOrderPeriod(answer: unknown): LimitOrderPeriod {
  const { ASAP, Scheduled } = asRecord(answer);
  const asap = asRecord(ASAP);
  const scheduled = asRecord(Scheduled);
  return {
    ASAP: {
      AvailableNow: flag(asap.AvailableNow) ?? false,
      EnabledByTerminalSettings: flag(asap.EnabledByTerminalSettings),
      Messages: listed(asap.Messages).filter((message) => typeof message === 'string'),
    },
    Scheduled: {
      EnabledByTerminalSettings: flag(scheduled.EnabledByTerminalSettings) ?? false,
      Schedule: { Dates: listed(asRecord(scheduled.Schedule).Dates).flatMap(readDay) },
      MinutesSetting: readMinutesSetting(scheduled.MinutesSetting),
    },
  };
}

/** Lists may also come as records, by position. */
const listed = (value: unknown): unknown[] => Object.values(value && typeof value === 'object' ? value : {});

/** The last second that dates can tell. Counting on from a later one never comes to an end. */
const LAST_DATE = 8.64e12;

function readDay(sent: unknown) {
  const { Date: date, RestrictedPeriods } = asRecord(sent);
  const seconds = number(date);
  if (seconds === undefined) return [];
  const periods = listed(RestrictedPeriods).flatMap((period) => {
    const Start = number(asRecord(period).Start);
    const End = number(asRecord(period).End);
    if (Start === undefined || End === undefined || Math.abs(Start) > LAST_DATE) return [];
    return [{ Start, End }];
  });
  return [{ Date: seconds, RestrictedPeriods: periods }];
}

function readMinutesSetting(sent: unknown): LimitOrderPeriod['Scheduled']['MinutesSetting'] {
  const { MinutesSettingType: type, DeliveryMinutes } = asRecord(sent);
  return {
    MinutesSettingType: number(type) ?? MinutesSettingType.Default,
    DeliveryMinutes: Array.isArray(DeliveryMinutes)
      ? DeliveryMinutes.map((entry) => ({
          PeriodStart: number(asRecord(entry).PeriodStart) ?? -1,
          PeriodEnd: number(asRecord(entry).PeriodEnd) ?? -1,
        }))
      : undefined,
  };
}

/** What the limits come down to. */
export const scheduleState = ({ ASAP, Scheduled }: LimitOrderPeriod): TerminalScheduleState => ({
  canOrderNow: ASAP.AvailableNow,
  messages: [...new Set(ASAP.Messages)],
  deliveryToTimeEnabled: Scheduled.EnabledByTerminalSettings,
  asSoonAsPosibleEnabled: ASAP.EnabledByTerminalSettings,
});

/** Also tells how times of the order are worded. */
export function orderScheduleState(limits: LimitOrderPeriod): TerminalScheduleState {
  const { MinutesSettingType: type, DeliveryMinutes } = limits.Scheduled.MinutesSetting;
  const ranges = DeliveryMinutes?.map(({ PeriodStart, PeriodEnd }) => ({
    start: PeriodStart,
    end: PeriodEnd,
  }));
  return { ...scheduleState(limits), minutesSettings: { type, ...(ranges && { ranges }) } };
}
