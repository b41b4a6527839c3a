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

/** An interval within which a time may be chosen, both ends included, in seconds since the epoch. */
export interface OrderPeriod {
  readonly Start: number;
  readonly End: number;
}

/** When a terminal takes orders of one type: now, and for a chosen time. */
export interface LimitOrderPeriod {
  readonly ASAP: {
    readonly AvailableNow: boolean;
    /** Absent where the terminal says nothing of it: then the choice of a time decides. */
    readonly EnabledByTerminalSettings?: boolean;
    /** Why it isn't possible now. */
    readonly Messages: readonly string[];
  };
  readonly Scheduled: {
    readonly EnabledByTerminalSettings: boolean;
    readonly Schedule: {
      /** `Date` is an instant within the day, in seconds since the epoch. */
      readonly Dates: readonly {
        readonly Date: number;
        readonly RestrictedPeriods: readonly OrderPeriod[];
      }[];
    };
    readonly MinutesSetting: {
      readonly MinutesSettingType: number;
      /** Minutes of the hour; -1 where the server has sent none. */
      readonly DeliveryMinutes?: readonly { readonly PeriodStart: number; readonly PeriodEnd: number }[];
    };
  };
}

/** What the store keeps of a terminal's limits. */
export interface TerminalScheduleState {
  readonly canOrderNow: boolean;
  readonly messages: readonly string[];
  readonly deliveryToTimeEnabled: boolean;
  readonly asSoonAsPosibleEnabled?: boolean;
  readonly minutesSettings?: MinutesSettings;
}

/** A day to choose from. */
export interface OrderDay {
  readonly label: string;
  /** Seconds since the epoch. Tells the days apart. */
  readonly date: number;
  readonly periods: readonly OrderPeriod[];
}

/** A time to choose from. */
export interface OrderTimeSlot {
  /** "18:30", or "18:30 - 18:40". */
  readonly label: string;
  /** Its start, in ms since the epoch. */
  readonly date: number;
  /** The day's label and date. */
  readonly day: string;
  readonly dayValue: number;
}

/** What the guest sees when choosing a time begins. */
export interface TimeScreenState {
  readonly loading: false;
  readonly asapEnabled: boolean;
  readonly isAsap: boolean;
  readonly days: readonly OrderDay[] | null;
  readonly selectedDay: OrderDay | null;
  readonly time: readonly OrderTimeSlot[] | null;
  readonly selectedTime: OrderTimeSlot | null;
}
