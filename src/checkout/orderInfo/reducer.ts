import type { AppAction } from '../../store/types';
import type { OrderInfoState } from './types';

const initialState: OrderInfoState = { showOrderInfoLoader: false };

export function orderInfo(state = initialState, action: AppAction): OrderInfoState {
  switch (action.type) {
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
