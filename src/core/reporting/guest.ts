/** What reports tell of a guest who is signed in. */
export interface ReportedProfile {
  readonly userId?: string;
  readonly name: string;
  readonly surname: string;
  readonly email: string;
  /** As forms show it, without the country's code. */
  readonly phone: string;
  /** 0 man, 1 woman, null: not given. */
  readonly gender: 0 | 1 | null;
  /** Device time in ms. */
  readonly birthdayMills?: number;
  /** The birthday has been set, which is possible only once. */
  readonly bdayChanged?: boolean;
}

/** The guest's birthday by the device's calendar, once it is set. Months count from 1. */
export function birthdayOf({ bdayChanged, birthdayMills }: ReportedProfile) {
  if (!bdayChanged || !birthdayMills) return undefined;
  const date = new Date(birthdayMills);
  return { day: date.getDate(), month: date.getMonth() + 1, year: date.getFullYear() };
}
