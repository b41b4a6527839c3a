import type { AppAction } from '../../store/types';
import type { MultipleGiftsState } from './types';

const initialState: MultipleGiftsState = {};

export function reducer(state = initialState, _action: AppAction): MultipleGiftsState {
  return state;
}
