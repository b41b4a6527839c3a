import type { AppAction } from '../../store/types';

export type TerminalsAction =
  { type: 'SELECT_SELF_SERVICE_TERMINAL' } | { type: 'UPDATE_TERMINAL_SCHEDULE'; payload: boolean };

/** Reads what the pick-up point recorded for the order can take. */
export const selectSelfServiceTerminal = (): AppAction => ({ type: 'SELECT_SELF_SERVICE_TERMINAL' });

/** @param force asks the server even if it has just answered */
export const updateTerminalSchedule = (force = false): AppAction => ({
  type: 'UPDATE_TERMINAL_SCHEDULE',
  payload: force,
});
