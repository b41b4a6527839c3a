import { AppConfigService } from '../../core/AppConfigService';
import { Injector } from '../../core/Injector';
import type { RootState } from '../../store/types';
import { ViewSettingsService } from '../../theme/viewSettings';
import type { ClientStateSlice } from './types';

export const clientStateSelector = (state: RootState): ClientStateSlice => state.clientState;

/** An `orderTypes` value; nothing until one is chosen. */
export const orderTypeSelector = (state: RootState): number | undefined => state.clientState.OrderType;

const wholeMinutes = (seconds = 0) => (seconds > 0 ? Math.floor(seconds / 60) : 0);

/** The minutes that an order usually takes, with the present delay; nothing when the restaurant doesn't say. */
export function averageDeliveryTimeSelector(state: RootState): number | undefined {
  const { AverageTimeSec, DelayTimeSec } = clientStateSelector(state);
  return wholeMinutes(AverageTimeSec) + wholeMinutes(DelayTimeSec) || undefined;
}

/** What the restaurant says to guests while it is late. */
export function getAverageTimeDelayWarningSelector(state: RootState): string | undefined {
  const isLate = Boolean(clientStateSelector(state).DelayTimeSec);
  const isTold = isLate && Injector.get(ViewSettingsService).averageTimeWarningWhenThereIsDelay;
  return isTold ? AppConfigService.getInstance().averageTimeDelayWarning : undefined;
}
