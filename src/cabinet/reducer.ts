import type { AppAction } from '../store/types';
import type { CabinetState } from './types';

const initialState: CabinetState = { auth: false };

export function cabinet(state = initialState, action: AppAction): CabinetState {
  switch (action.type) {
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
