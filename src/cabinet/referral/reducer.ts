import type { AppAction } from '../../store/types';
import type { ReferralState } from './types';

const initialState: ReferralState = { referralDisabled: true };

export function referralReducer(state = initialState, _action: AppAction): ReferralState {
  return state;
}
