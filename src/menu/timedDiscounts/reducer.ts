import type { AppAction } from '../../store/types';
import type { DiscountAggregatorState } from './types';

const initialState: DiscountAggregatorState = { enabled: false, items: [], error: null };

export function DiscountAggregatorReducer(state = initialState, action: AppAction): DiscountAggregatorState {
  switch (action.type) {
    case 'FULL_RESET':
      return initialState;
    case 'FETCH_AGGREGATOR_INFO_START':
      return { ...state, dataLoading: true, error: null };
    case 'FETCH_AGGREGATOR_INFO_SUCCESS':
      return { enabled: action.payload.length > 0, items: action.payload, dataLoading: false, error: null };
    case 'FETCH_AGGREGATOR_INFO_ERROR':
      return { ...state, enabled: false, dataLoading: false, error: action.payload ?? null };
    case 'FETCH_AGGREGATOR_INFO_END':
      return { ...state, dataLoading: false };
    default:
      return state;
  }
}
