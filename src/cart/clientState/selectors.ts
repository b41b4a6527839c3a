import { AppConfigService } from '../../core/AppConfigService';
import { Injector } from '../../core/Injector';
import { ViewSettingsService } from '../../restaurants/viewSettings';
import type { RootState } from '../../store/types';
import { getMinutesFromSeconds } from '../deliveryTime';
import type { ClientStateSlice } from './types';

export const clientStateSelector = (state: RootState): ClientStateSlice => state.clientState;

/** The cart is being read, or hasn't been read yet. */
export const clientStateLoadingSelector = (state: RootState): boolean => state.clientState.loading;

/** The cart couldn't be read the last time; what the store holds may be old. */
export const fetchClientErrorSelector = (state: RootState): boolean => state.clientState.fetchError;

/** Changes with the cart's content. */
export const cartHashSelector = (state: RootState): string | undefined => state.clientState.Hash;

/** An `orderTypes` value; nothing until one is chosen. */
export const orderTypeSelector = (state: RootState): number | undefined => state.clientState.OrderType;

// How long an order takes. Nothing where the restaurant doesn't say.

const averageDeliveryTimeMinutesSelector = (state: RootState): number | undefined =>
  getMinutesFromSeconds(state.clientState.AverageTimeSec);

/** What comes on top at present. */
const delayTimeMinutesSelector = (state: RootState): number | undefined =>
  getMinutesFromSeconds(state.clientState.DelayTimeSec);

/** The minutes with the present delay. */
export function averageDeliveryTimeSelector(state: RootState): number | undefined {
  const average = averageDeliveryTimeMinutesSelector(state);
  const delay = delayTimeMinutesSelector(state);
  return delay ? (average ?? 0) + delay : average;
}

/** In seconds. */
const averageTimeDelaySelector = (state: RootState): number => state.clientState.DelayTimeSec ?? 0;

/** What the restaurant says to guests while it is late. */
export function getAverageTimeDelayWarningSelector(state: RootState): string | undefined {
  const isTold =
    averageTimeDelaySelector(state) !== 0 &&
    Injector.get(ViewSettingsService).averageTimeWarningWhenThereIsDelay;
  return isTold ? AppConfigService.getInstance().averageTimeDelayWarning : undefined;
}
