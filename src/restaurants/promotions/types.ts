/** When a promotion runs. The names' spelling is the server's. */
export const ActivityEnable = {
  Disabled: 0,
  Enabed: 1,
  ConditionalByDate: 2,
  ConditionalByDateDisable: 3,
  ConditonalByDateAndTime: 4,
  ConditonalByDateAndTimeDisable: 5,
} as const;

/** Times in seconds since the epoch. */
export interface Activity {
  /** An `ActivityEnable` value. */
  Enable: number;
  BeginTime: number;
  EndTime: number;
  /** By weekday, Sunday first. */
  Schedule: readonly boolean[];
}

export interface PromotionDates {
  /** Without it the promotion never runs. */
  Active?: Activity;
  /** Seconds since the epoch. */
  DateBegin: number;
  DateEnd: number;
  /** Has no end. */
  Perpetual: boolean;
}

/** A promotion with the addresses of its pictures. */
export interface PromoAction extends PromotionDates {
  ID: string;
  Title: string;
  Teaser: string;
  /** HTML. */
  Description: string;
  /** Text with the marks `b`, `i` and `link`. Goes before the HTML. */
  DescriptionMobile: string;
  Weight: number;
  IsShownAtMain: boolean;
  EnableShowActionOnlyAsBanner: boolean;
  Tags: readonly { LabelKey: string }[];
  /** As it was uploaded; null where there is none. */
  ImageSmallEventOrigin: string | null;
  /** The small picture at the size of a banner. */
  ImageSmallEventCrop: string;
  ImageMobileBanner: string;
}
