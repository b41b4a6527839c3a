import type { AppAction } from '../../store/types';
import type { GiftsState } from './types';

const initialState: GiftsState = {};

export function giftReducer(state = initialState, action: AppAction): GiftsState {
  switch (action.type) {
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
