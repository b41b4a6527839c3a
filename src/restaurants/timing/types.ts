/** How a terminal offers the minutes of orders for a chosen time. */
export const MinutesSettingType = { Value: 1, Range: 2, Default: 3 } as const;

/** A part of every hour within which an order can be ready, in minutes of the hour. */
export interface MinuteRange {
  readonly start: number;
  /** 0 after a later start: the end of the hour. */
  readonly end: number;
}

export interface MinutesSettings {
  /** A `MinutesSettingType`. */
  readonly type: number;
  readonly ranges?: readonly MinuteRange[];
}
