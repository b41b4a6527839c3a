import { fromMillisInZone } from '../../core/zoneTime';
import { slotSettings, wholeMinutes } from './slotSettings';
import { rangeTimes, singleTimes, stepTimes } from './slots';
import { getDayLabel, getSlotLabel } from './timeLabels';
import {
  type LimitOrderPeriod,
  MinutesSettingType,
  type OrderDay,
  type OrderPeriod,
  type OrderTimeSlot,
} from './types';

/** In minutes: between the times of a day that is too short for the usual ones. */
const DEFAULT_FALLBACK = 5;

const MINUTE = 60_000;

/** In seconds. */
const DAY = 24 * 60 * 60;

/** The days and times that a terminal's limits leave to choose from, by the restaurant's clocks. */
export class OrderPeriodService {
  /** In ms. */
  private readonly clocksAhead: number;

  /** @param gmt the restaurant's offset from UTC, in hours. Slots and their labels need it. */
  constructor(
    private readonly limits: LimitOrderPeriod,
    private readonly gmt?: number,
  ) {
    this.clocksAhead = (gmt ?? 0) * 60 * MINUTE;
  }

  isSelectedTimeIsAvailable(seconds: number): boolean {
    return this.limits.Scheduled.Schedule.Dates.some(({ RestrictedPeriods }) =>
      RestrictedPeriods.some(({ Start, End }) => Start <= seconds && seconds <= End),
    );
  }

  /** @param time the present, in ms */
  getDaysValues(time = Date.now()): OrderDay[] {
    const now = fromMillisInZone(time, this.gmt);
    return this.limits.Scheduled.Schedule.Dates.map(({ Date: date, RestrictedPeriods }) => ({
      label: getDayLabel(fromMillisInZone(date * 1000, this.gmt), now),
      date,
      periods: RestrictedPeriods,
    }));
  }

  getTimeValues(day: OrderDay | null): OrderTimeSlot[] | null {
    if (!day) return null;
    const { length, step, every, isCustom } = slotSettings();
    const isRange = this.limits.Scheduled.MinutesSetting.MinutesSettingType === MinutesSettingType.Range;
    if (isRange && !isCustom) return this.getRangeValues(day);

    const periods = this.clockPeriods(day);
    if (every) {
      const fallback = isCustom ? DEFAULT_FALLBACK : this.fallbackStep();
      const settings = { step, every, fallback: isRange ? undefined : fallback };
      return singleTimes(periods, settings).map((time) => this.slot(day, time));
    }
    return stepTimes(periods, step).map((time) => this.slot(day, time, time + length * MINUTE));
  }

  /** Throws when the terminal's ranges can't be read: an order must not be promised for a time that it can't keep. */
  getRangeValues(day: OrderDay | null): OrderTimeSlot[] | null {
    if (!day) return null;
    const minutes = this.limits.Scheduled.MinutesSetting.DeliveryMinutes ?? [];
    const ranges = minutes.map(({ PeriodStart, PeriodEnd }) => ({ start: PeriodStart, end: PeriodEnd }));
    if (ranges.some(({ start, end }) => start < 0 || end < 0)) {
      throw new Error('Minutes settings in incorrect');
    }
    return rangeTimes(this.clockPeriods(day), ranges).map(({ time, end }) => this.slot(day, time, end));
  }

  /** A terminal with single minutes offers them evenly: the first two tell how far apart. */
  private fallbackStep(): number {
    const { MinutesSettingType: type, DeliveryMinutes = [] } = this.limits.Scheduled.MinutesSetting;
    const [first, second] = DeliveryMinutes;
    if (type !== MinutesSettingType.Value || !first || !second) return DEFAULT_FALLBACK;
    return wholeMinutes(second.PeriodStart - first.PeriodStart) ?? DEFAULT_FALLBACK;
  }

  /**
   * Slots begin at certain minutes of the restaurant's hours, which in some zones aren't those of Greenwich.
   * A period lies within its day: one that the server leaves open would make slots without end.
   */
  private clockPeriods({ periods }: OrderDay): OrderPeriod[] {
    const ahead = this.clocksAhead / 1000;
    return periods.map(({ Start, End }) => ({
      Start: Start + ahead,
      End: Math.min(End, Start + DAY) + ahead,
    }));
  }

  /** @param begin and `end`, by the restaurant's clocks */
  private slot(day: OrderDay, begin: number, end?: number): OrderTimeSlot {
    return {
      label: getSlotLabel(begin, end),
      date: begin - this.clocksAhead,
      day: day.label,
      dayValue: day.date,
    };
  }
}
