import type { AppAction } from '../../store/types';
import type { GiftsState } from './types';

const initialState: GiftsState = { giftsDisabled: true };

export function giftReducer(state = initialState, action: AppAction): GiftsState {
  switch (action.type) {
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
