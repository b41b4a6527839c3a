import type { AppAction } from '../../store/types';
import type { DeliveryPrice } from '../delivery/PriceService';
import type { OrderTimeSlot, TerminalScheduleState } from '../timing/types';
import type { SelectedDeliveryTerminal, SelectedPoint } from './types';

/** Those that choose a point set out without a payload: the middleware adds it on their way to the store. */
export type TerminalsAction =
  | { type: 'SELECT_ORDER_TERMINAL' | 'RESET_DELIVERY_TERMINAL' }
  | { type: 'SELECT_DELIVERY_TERMINAL'; payload?: SelectedDeliveryTerminal }
  | { type: 'SELECT_SELF_SERVICE_TERMINAL' | 'SELECT_IN_HALL_TERMINAL'; payload?: SelectedPoint }
  | {
      type:
        | 'SELECT_DELIVERY_TERMINAL_ERROR'
        | 'SELECT_SELF_SERVICE_TERMINAL_ERROR'
        | 'SELECT_IN_HALL_ERROR'
        | 'SET_SELECTED_DELIVERY_TERMINAL_SERVER_ERROR';
      payload: string;
    }
  | { type: 'UPDATE_DELIVERY_PRICE'; payload?: DeliveryPrice | null }
  /** Sets out with whether the server must be asked, and arrives with its answer. */
  | { type: 'UPDATE_TERMINAL_SCHEDULE'; payload: boolean | TerminalScheduleState | null }
  | {
      type: 'ORDER_TIME_TYPE_CHANGED';
      payload: { readonly isAsap: boolean; readonly selectedTime: OrderTimeSlot | null };
    };

/** Reads anew what the order's point takes, whichever way the order goes. */
export const selectOrderTerminal = (): AppAction => ({ type: 'SELECT_ORDER_TERMINAL' });

export const selectDeliveryTerminal = (): AppAction => ({ type: 'SELECT_DELIVERY_TERMINAL' });

/** Reads what the pick-up point recorded for the order can take. */
export const selectSelfServiceTerminal = (): AppAction => ({ type: 'SELECT_SELF_SERVICE_TERMINAL' });

export const selectInHallTerminal = (): AppAction => ({ type: 'SELECT_IN_HALL_TERMINAL' });

export const selectDeliveryTerminalError = (payload: string): AppAction => ({
  type: 'SELECT_DELIVERY_TERMINAL_ERROR',
  payload,
});

export const selectSelfServiceTerminalError = (payload: string): AppAction => ({
  type: 'SELECT_SELF_SERVICE_TERMINAL_ERROR',
  payload,
});

/** The server has refused the point of a delivery address. */
export const setServerDeliveryTerminalError = (payload: string): AppAction => ({
  type: 'SET_SELECTED_DELIVERY_TERMINAL_SERVER_ERROR',
  payload,
});

/** The server has refused a pick-up point or a hall. */
export const setServerSelfServiceTerminalError = (payload: string): AppAction => ({
  type: 'SET_SELF_SERVICE_TERMINAL_SERVER_ERROR',
  payload,
});

export const resetSelectedDeliveryTerminal = (): AppAction => ({ type: 'RESET_DELIVERY_TERMINAL' });

/** When the guest wants the order: as soon as possible, or within a slot. */
export const selectOrderTime = (isAsap: boolean, selectedTime: OrderTimeSlot | null): AppAction => ({
  type: 'ORDER_TIME_TYPE_CHANGED',
  payload: { isAsap, selectedTime },
});

/** @param force asks the server even if it has just answered */
export const updateTerminalSchedule = (force = false): AppAction => ({
  type: 'UPDATE_TERMINAL_SCHEDULE',
  payload: force,
});

declare module '../../store/types' {
  interface FeatureActions {
    terminals: TerminalsAction;
  }
}
