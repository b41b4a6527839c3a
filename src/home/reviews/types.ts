import type { FormValues } from '../../ui/forms/FormField';

/** What a guest has written about the restaurant. */
export interface Review {
  ID: string;
  Caption: string;
  Text: string;
  Name: string;
  /** Seconds since the epoch. */
  Date: number;
  /** From 2 to 5. */
  Rating: number;
  CityName: string;
  SubjectName: string;
  OrganizationReply: string;
}

export interface ReviewsState {
  /** Those that have been read so far, in the server's order. */
  readonly reviews: readonly Review[];
  /** The restaurant that they were written to. */
  readonly reviewsRestaurantId: string;
  /** The first page is on its way. */
  readonly loading: boolean;
  /** The first page couldn't be read. */
  readonly reviewsFailed: boolean;
  /** Another page is on its way. */
  readonly reviewsLoadMore: boolean;
  /** Titles by id; null until they have been read. */
  readonly reviewSubjects: Readonly<Record<string, string>> | null;
  readonly postReviewInProgress: boolean;
  /** The review can't be sent before the guest has passed the captcha. */
  readonly isCaptchaAwaited: boolean;
  /** What the guest has written, until it has got through. */
  readonly unsentReview: FormValues | null;
}

declare module '../../store/types' {
  interface RootState {
    reviews: ReviewsState;
  }
}
