import { RecaptchaActions } from '../../auth/captcha/types';
import type { AppAction } from '../../store/types';
import type { ReviewsState } from './types';

const initialState: ReviewsState = {
  reviews: [],
  reviewsRestaurantId: '',
  loading: false,
  reviewsFailed: false,
  reviewsLoadMore: false,
  reviewSubjects: null,
  postReviewInProgress: false,
  isCaptchaAwaited: false,
  unsentReview: null,
};

/** A change of restaurant leaves the reviews: each opening reads them anew. */
export function reviews(state = initialState, action: AppAction): ReviewsState {
  switch (action.type) {
    case 'GET_REVIEWS_START':
      return { ...state, loading: true };
    case 'GET_REVIEWS_SUCCESS':
      return {
        ...state,
        loading: false,
        reviewsFailed: false,
        reviews: action.reviews,
        reviewsRestaurantId: action.restaurantId,
      };
    case 'GET_REVIEWS_ERROR':
      return { ...state, loading: false, reviewsFailed: true };
    case 'GET_MORE_REVIEWS_START':
      return { ...state, reviewsLoadMore: true };
    case 'GET_MORE_REVIEWS_SUCCESS': {
      // A review written meanwhile pushes the others on, and a page begins with those that the last one ended with.
      const known = new Set(state.reviews.map(({ ID }) => ID));
      const others = action.nextReviews.filter(({ ID }) => !known.has(ID));
      return { ...state, reviewsLoadMore: false, reviews: [...state.reviews, ...others] };
    }
    case 'GET_MORE_REVIEWS_ERROR':
      return { ...state, reviewsLoadMore: false };
    case 'GET_REVIEW_SUBJECTS_SUCCESS':
      return { ...state, reviewSubjects: action.subjects };
    case 'KEEP_UNSENT_REVIEW':
      return { ...state, unsentReview: action.payload };
    case 'POST_REVIEW_START':
      return { ...state, postReviewInProgress: true, isCaptchaAwaited: false };
    case 'POST_REVIEW_ERROR':
      return { ...state, postReviewInProgress: false };
    case 'SHOW_RECAPTCHA':
      return action.payload === RecaptchaActions.SEND_REVIEW ? { ...state, isCaptchaAwaited: true } : state;
    // Without it the review isn't sent. One that is on its way goes on: who comes back mustn't send it again.
    case 'HIDE_RECAPTCHA':
    case 'RESET_REVIEW':
      return state.isCaptchaAwaited
        ? { ...state, postReviewInProgress: false, isCaptchaAwaited: false }
        : state;
    case 'POST_REVIEW_SUCCESS':
      return { ...state, postReviewInProgress: false, unsentReview: null };
    // It names the guest, and a city of the restaurant's.
    case 'LOGOUT_SUCCESS':
      return { ...state, unsentReview: null };
    // Answers that are still on their way come to nothing.
    case 'FULL_RESET':
      return { ...state, reviewsLoadMore: false, postReviewInProgress: false, unsentReview: null };
    default:
      return state;
  }
}
