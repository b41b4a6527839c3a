import { orderTypes } from '../../store/enums';
import type { AppAction } from '../../store/types';
import type { TerminalState } from './types';

const { delivery, pickup, hall } = orderTypes;

const initialState: TerminalState = {
  selectedTerminal: { [delivery]: {}, [pickup]: {}, [hall]: {} },
  selectedTerminalError: { [delivery]: null, [pickup]: null, [hall]: null },
  terminalSchedule: null,
  time: null,
};

export function terminal(state = initialState, action: AppAction): TerminalState {
  switch (action.type) {
    case 'SELECT_DELIVERY_TERMINAL':
      return selected(state, delivery, action.payload);
    case 'SELECT_SELF_SERVICE_TERMINAL':
      return selected(state, pickup, action.payload);
    case 'SELECT_IN_HALL_TERMINAL':
      return selected(state, hall, action.payload);
    case 'RESET_DELIVERY_TERMINAL':
      return selected(state, delivery);
    case 'SELECT_DELIVERY_TERMINAL_ERROR':
      return failed(state, delivery, action.payload);
    case 'SELECT_SELF_SERVICE_TERMINAL_ERROR':
      return failed(state, pickup, action.payload);
    case 'SELECT_IN_HALL_ERROR':
      return failed(state, hall, action.payload);
    case 'UPDATE_DELIVERY_PRICE': {
      const deliveryPriceInfo = action.payload ?? null;
      const entry = { ...state.selectedTerminal[delivery], deliveryPriceInfo };
      return { ...state, selectedTerminal: { ...state.selectedTerminal, [delivery]: entry } };
    }
    case 'UPDATE_TERMINAL_SCHEDULE':
      return typeof action.payload === 'boolean' ? state : { ...state, terminalSchedule: action.payload };
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}

type SelectedTerminals = TerminalState['selectedTerminal'];

const selected = <Type extends keyof SelectedTerminals>(
  state: TerminalState,
  orderType: Type,
  entry: SelectedTerminals[Type] = {},
): TerminalState => ({
  ...state,
  selectedTerminal: { ...state.selectedTerminal, [orderType]: entry },
  selectedTerminalError: { ...state.selectedTerminalError, [orderType]: null },
});

const failed = (
  state: TerminalState,
  orderType: keyof SelectedTerminals,
  message: string,
): TerminalState => ({
  ...state,
  selectedTerminalError: { ...state.selectedTerminalError, [orderType]: message },
});
