import type { AppAction } from '../../store/types';
import type { TerminalState } from './types';

const initialState: TerminalState = {};

export function terminal(state = initialState, action: AppAction): TerminalState {
  switch (action.type) {
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
