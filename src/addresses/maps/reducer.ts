import type { AppAction } from '../../store/types';
import type { MapsState } from './types';

const initialState: MapsState = { districts: [] };

export function mapsReducer(state = initialState, _action: AppAction): MapsState {
  return state;
}
