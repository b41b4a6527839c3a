/*
 * Types the actions that bring review data into the store, and merges them into the store's
 * `FeatureActions` under the key `reviews`, so the store's types needn't import this feature.
 */
import type { AppAction } from '../../store/types';
import type { FormValues } from '../../ui/forms/FormField';
import type { Review } from './types';

export type ReviewsAction =
  | { type: 'GET_REVIEWS_SUCCESS'; reviews: readonly Review[]; restaurantId: string }
  | { type: 'GET_MORE_REVIEWS_SUCCESS'; nextReviews: readonly Review[] }
  | { type: 'GET_REVIEW_SUBJECTS_SUCCESS'; subjects: Readonly<Record<string, string>> }
  | { type: 'KEEP_UNSENT_REVIEW'; payload: FormValues };

/** The guest has left the reviews. */
export const resetReview = (): AppAction => ({ type: 'RESET_REVIEW' });

declare module '../../store/types' {
  interface FeatureActions {
    reviews: ReviewsAction;
  }
}
