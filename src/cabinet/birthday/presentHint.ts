import { fromMillisInZone } from '../../core/zoneTime';
import { getDayAndMonth } from '../../restaurants/timing/timeLabels';
import { Theme } from '../../theme/Theme';
import type { BirthdayPresentsSettings } from './types';

/**
 * Why the guest can't choose a present now; empty when the server doesn't say when he can.
 * @param gmt the restaurant's zone, in hours
 */
export function getPresentHint(settings: BirthdayPresentsSettings, gmt: number | undefined): string {
  const { AnnualLimitReached, ClientDataFilled, DailyLimitReached } = settings;
  const { birthDay } = Theme.dictionary;
  if (ClientDataFilled === false) return birthDay.emptyProfileDescription;
  if (AnnualLimitReached === true) return birthDay.birthdayAnnualLimit;
  if (DailyLimitReached === true && AnnualLimitReached === false) return birthDay.birthdayDailyLimit;
  const period = getPeriod(settings, gmt);
  return period ? birthDay.orderInBirthdayPeriod.replace('<DATE>', () => period) : '';
}

function getPeriod(
  { CanOrderGiftFrom: from, CanOrderGiftTo: to }: BirthdayPresentsSettings,
  gmt: number | undefined,
): string | undefined {
  if (from === undefined || to === undefined || gmt === undefined) return undefined;
  const dates = [from, to].map((time) => fromMillisInZone(time * 1000, gmt));
  if (dates.some(({ day }) => Number.isNaN(day))) return undefined;
  const [first, last] = dates.map(getDayAndMonth);
  if (from === to) return first;
  return Theme.dictionary.birthDay.birthdayPeriod
    .replace('<FROM>', () => first ?? '')
    .replace('<TO>', () => last ?? '');
}
