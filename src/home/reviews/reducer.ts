import type { AppAction } from '../../store/types';
import type { ReviewsState } from './types';

const initialState: ReviewsState = { reviewSubjects: null };

export function reviews(state = initialState, _action: AppAction): ReviewsState {
  return state;
}
