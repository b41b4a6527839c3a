import type { AppAction } from '../store/types';
import type { OrderState } from './types';

const initialState: OrderState = { diff: null, averageDelayMessage: '' };

export function order(state = initialState, action: AppAction): OrderState {
  switch (action.type) {
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
