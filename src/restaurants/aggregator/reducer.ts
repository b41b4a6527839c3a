import type { AppAction } from '../../store/types';
import type { AggregatorState } from './types';

const initialState: AggregatorState = {
  restaurant: null,
  actions: {},
  addresses: [],
  phones: [],
  workingTimes: [],
  socialNetworks: [],
  hallIcons: [],
  cityLink: '',
  message: '',
  contacts: {},
};

export function aggregatorReducer(state = initialState, _action: AppAction): AggregatorState {
  return state;
}
