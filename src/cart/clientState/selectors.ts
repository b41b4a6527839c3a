import type { RootState } from '../../store/types';
import type { ClientStateSlice } from './types';

export const clientStateSelector = (state: RootState): ClientStateSlice => state.clientState;

/** An `orderTypes` value; nothing until one is chosen. */
export const orderTypeSelector = (state: RootState): number | undefined => state.clientState.OrderType;
