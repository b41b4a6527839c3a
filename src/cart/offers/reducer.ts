import type { AppAction } from '../../store/types';
import type { OfferChoiceState } from './types';

const initialState: OfferChoiceState = { isEnabled: false };

export function offerChoiceReducer(state = initialState, _action: AppAction): OfferChoiceState {
  return state;
}
