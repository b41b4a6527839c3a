import type { AppAction } from '../../store/types';
import type { PartialPayState } from './types';

const initialState: PartialPayState = {
  message: '',
  enabled: false,
  maxBoundary: 0,
  totalPoints: 0,
  allowed: false,
  balanceInitialized: false,
};

export function partialPayReducer(state = initialState, _action: AppAction): PartialPayState {
  return state;
}
