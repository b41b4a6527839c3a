import type { AppAction } from '../../store/types';
import type { DiscountAggregatorState } from './types';

const initialState: DiscountAggregatorState = {};

export function DiscountAggregatorReducer(state = initialState, action: AppAction): DiscountAggregatorState {
  switch (action.type) {
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
