import type { ImageRef } from '../../core/pictures';

/** A dish that the guest may choose as his present. */
export interface BirthdayPresent {
  ProductID: string;
  Product: { ID: string; Name: string; Description: string; SmallImageURL?: ImageRef };
}

/** What the restaurant gives for a birthday. A flag that it leaves out is neither true nor false. */
export interface BirthdayPresentsSettings {
  /** Presents are on. */
  Enabled?: boolean;
  BirthdayGiftIsEnabled?: boolean;
  /** The guest has told when he was born. */
  ClientDataFilled?: boolean;
  /** He has had one today. */
  DailyLimitReached?: boolean;
  /** He has had all of this year. */
  AnnualLimitReached?: boolean;
  /** The present can be ordered now. */
  InBirthdayPeriod?: boolean;
  /** Moments in seconds, between which the present can be ordered. */
  CanOrderGiftFrom?: number;
  CanOrderGiftTo?: number;
  /** The same by the device's clock and in ms. The end doesn't belong to it. */
  CanOrderFrom: number | null;
  CanOrderTo: number | null;
  CanOrderNow?: boolean;
  Presents: readonly BirthdayPresent[];
}

export interface CalendarDay {
  day: number;
  /** From 0. */
  month: number;
  year: number;
}

/** From now, in ms; negative once it has passed. */
export interface OrderDateRange {
  from: number;
  to?: number;
}

export interface BdayPresentsState {
  settings: BirthdayPresentsSettings | null;
  enabled: boolean;
  canOrderDateRange?: OrderDateRange | null;
  /** The days on which the present can be ordered; null when they are too many to be named. */
  fromToRange?: readonly CalendarDay[] | null;
  /** Until the first answer. */
  presentsLoading: boolean;
  presentsLoadingError?: string;
  /** The server's record of the present that the guest has chosen. */
  selectedPresent: SelectedBirthdayPresent | null;
  /** Until the first answer. */
  selectedPresentLoading: boolean;
  /** A present is on its way into the cart. */
  setPresentInProccess: boolean;
}

export interface SelectedBirthdayPresent {
  ProductID: string;
}

declare module '../../store/types' {
  interface RootState {
    bdayPresents: BdayPresentsState;
  }
}
