import type { UserProfile } from '../../cabinet/types';

/** The guest's birthday by the device's calendar, once it is set. Months count from 1. */
export function birthdayOf({ bdayChanged, birthdayMills }: UserProfile) {
  if (!bdayChanged || !birthdayMills) return undefined;
  const date = new Date(birthdayMills);
  return { day: date.getDate(), month: date.getMonth() + 1, year: date.getFullYear() };
}
