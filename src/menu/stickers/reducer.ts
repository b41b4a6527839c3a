import type { AppAction } from '../../store/types';
import type { StickersState } from './types';

const initialState: StickersState = { stickers: null };

/** A change of restaurant leaves the stickers until the next ones arrive. */
export function stickerReducer(state = initialState, action: AppAction): StickersState {
  return action.type === 'FETCH_STICKERS_SUCCESS' ? { stickers: action.payload } : state;
}
