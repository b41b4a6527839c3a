import type { AppAction } from '../../store/types';
import type { StickersState } from './types';

const initialState: StickersState = {};

export function stickerReducer(state = initialState, _action: AppAction): StickersState {
  return state;
}
