import { AppConfigService } from '../../core/AppConfigService';
import { fromMillisInZone } from '../../core/zoneTime';
import { rangeTimes, singleTimes, stepTimes } from './slots';
import {
  defaultTimeRangeInterval,
  getDayLabel,
  getTimeLabel,
  getTimeRangeString,
  wholeMinutes,
} from './timeLabels';
import { type LimitOrderPeriod, MinutesSettingType, type OrderDay, type OrderTimeSlot } from './types';

/** In minutes: between the times of a day that is too short for the usual ones. */
const DEFAULT_FALLBACK = 5;

const MINUTE = 60_000;

/** The days and times that a terminal's limits leave to choose from, by the restaurant's clocks. */
export class OrderPeriodService {
  /** @param gmt the restaurant's offset from UTC, in hours. Needed for labels only. */
  constructor(
    private readonly limits: LimitOrderPeriod,
    private readonly gmt?: number,
  ) {}

  isSelectedTimeIsAvailable(seconds: number): boolean {
    return this.limits.Scheduled.Schedule.Dates.some(({ RestrictedPeriods }) =>
      RestrictedPeriods.some(({ Start, End }) => Start <= seconds && seconds <= End),
    );
  }

  getDaysValues(): OrderDay[] {
    const now = fromMillisInZone(Date.now(), this.gmt);
    return this.limits.Scheduled.Schedule.Dates.map(({ Date: date, RestrictedPeriods }) => ({
      label: getDayLabel(fromMillisInZone(date * 1000, this.gmt), now),
      date,
      periods: RestrictedPeriods,
    }));
  }

  getTimeValues(day: OrderDay | null): OrderTimeSlot[] | null {
    if (!day) return null;
    const config = AppConfigService.getInstance();
    const length = wholeMinutes(config.customTimeRange);
    const step = wholeMinutes(config.customTimeRangeInterval);
    const every = wholeMinutes(config.useSimpleTimeSelectWithRange);
    const isCustom = length !== undefined || step !== undefined;
    const isRange = this.limits.Scheduled.MinutesSetting?.MinutesSettingType === MinutesSettingType.Range;
    if (isRange && !isCustom) return this.getRangeValues(day);

    const usedStep = step ?? defaultTimeRangeInterval;
    if (every) {
      const fallback = isCustom ? DEFAULT_FALLBACK : this.fallbackStep();
      const settings = { step: usedStep, every, fallback: isRange ? undefined : fallback };
      return singleTimes(day.periods, settings).map((time) => slot(day, time, this.timeLabel(time)));
    }
    const duration = (length ?? defaultTimeRangeInterval) * MINUTE;
    return stepTimes(day.periods, usedStep).map((time) =>
      slot(day, time, `${this.timeLabel(time)} - ${this.timeLabel(time + duration)}`),
    );
  }

  /** Throws when the terminal's ranges can't be read: an order must not be promised for a time that it can't keep. */
  getRangeValues(day: OrderDay | null): OrderTimeSlot[] | null {
    if (!day) return null;
    const minutes = this.limits.Scheduled.MinutesSetting?.DeliveryMinutes ?? [];
    const ranges = minutes.map(({ PeriodStart, PeriodEnd }) => ({ start: PeriodStart, end: PeriodEnd }));
    if (ranges.some(({ start, end }) => start < 0 || end < 0)) {
      throw new Error('Minutes settings in incorrect');
    }
    return rangeTimes(day.periods, ranges).map(({ time, range }) => {
      const hour = fromMillisInZone(time, this.gmt).getHours();
      return slot(day, time, getTimeRangeString(hour, range.start, range.end));
    });
  }

  /** A terminal with single minutes offers them evenly: the first two tell how far apart. */
  private fallbackStep(): number {
    const { MinutesSettingType: type, DeliveryMinutes = [] } = this.limits.Scheduled.MinutesSetting ?? {};
    const [first, second] = DeliveryMinutes;
    if (type !== MinutesSettingType.Value || !first || !second) return DEFAULT_FALLBACK;
    return wholeMinutes(second.PeriodStart - first.PeriodStart) ?? DEFAULT_FALLBACK;
  }

  private timeLabel(time: number): string {
    return getTimeLabel(fromMillisInZone(time, this.gmt));
  }
}

const slot = (day: OrderDay, date: number, label: string): OrderTimeSlot => ({
  label,
  date,
  day: day.label,
  dayValue: day.date,
});
