import type { AppAction } from '../../store/types';
import type { BdayPresentsState } from './types';

const initialState: BdayPresentsState = {};

export function bdayPresentsReducer(state = initialState, _action: AppAction): BdayPresentsState {
  return state;
}
