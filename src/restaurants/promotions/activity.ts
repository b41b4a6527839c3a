import { fromMillisInZone } from '../../core/zoneTime';
import { type Activity, ActivityEnable, type PromotionDates } from './types';

const DAY = 86_400_000;

/** The promotions that run now, by the device's clock. */
export function getActiveActions<T extends PromotionDates>(
  actions: readonly T[],
  { GMT }: { readonly GMT?: number },
): T[] {
  const now = new Date();
  return actions.filter(({ Active, DateBegin, DateEnd, Perpetual }) => {
    if (Active?.Enable !== ActivityEnable.Enabed) return Active ? isActiveNow(Active, GMT, now) : false;
    return DateBegin * 1000 <= now.getTime() && (Perpetual || now.getTime() <= DateEnd * 1000);
  });
}

/** @param gmtHours the restaurant's offset from UTC */
export function isActiveNow(active: Activity, gmtHours: number | undefined, now = new Date()): boolean {
  switch (active.Enable) {
    case ActivityEnable.Enabed:
      return true;
    case ActivityEnable.ConditionalByDate:
      return isWithinDates(active, now);
    case ActivityEnable.ConditionalByDateDisable:
      return !isWithinDates(active, now);
    case ActivityEnable.ConditonalByDateAndTime:
      return isWithinHours(active, gmtHours, now);
    case ActivityEnable.ConditonalByDateAndTimeDisable:
      return !isWithinHours(active, gmtHours, now);
    default:
      return false;
  }
}

const isWithinDates = ({ BeginTime, EndTime }: Activity, now: Date): boolean =>
  BeginTime * 1000 <= now.getTime() && now.getTime() <= EndTime * 1000;

/** The dates' times of day, read in UTC, bound each day's hours. */
function isWithinHours(active: Activity, gmtHours: number | undefined, now: Date): boolean {
  if (!isWithinDates(active, now)) return false;
  const [begin = 0, end = 0, time = 0] = [active.BeginTime * 1000, active.EndTime * 1000, now.getTime()].map(
    (instant) => instant % DAY,
  );
  if (begin < end) return begin <= time && time <= end && isOnWeekday(active, now.getDay());
  if (begin === end) return false;
  // Hours that run across midnight in UTC. East of it that is early on a day which the restaurant has already begun.
  const { weekday } = fromMillisInZone(now.getTime(), gmtHours);
  return (begin <= time || time <= end) && isOnWeekday(active, weekday);
}

const isOnWeekday = ({ Schedule }: Activity, weekday: number): boolean => Schedule[weekday] ?? false;
