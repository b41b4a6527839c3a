import {
  clientStateDeliveryTimeSelector,
  isClientStateASAPSelector,
} from '../../checkout/orderData/selectors';
import type { RootState } from '../../store/types';
import type { TerminalScheduleState } from './types';

/** When the order's point takes it. Without a schedule, nothing can be promised. */

export const v2terminalScheduleSelector = (state: RootState): TerminalScheduleState | null =>
  state.terminal.terminalSchedule;

export const v2isCanOrderNowSelector = (state: RootState): boolean =>
  v2terminalScheduleSelector(state)?.canOrderNow ?? false;

/** The point takes orders as soon as possible, though perhaps not at this hour. */
export const v2isTerminalAsapEnabledSelector = (state: RootState): boolean | undefined =>
  v2terminalScheduleSelector(state)?.asSoonAsPosibleEnabled;

/** The point takes orders for a chosen time. */
export const v2isTerminalOrderTimeEnabledSelector = (state: RootState): boolean | undefined =>
  v2terminalScheduleSelector(state)?.deliveryToTimeEnabled;

/** The point takes orders one way or the other. */
export const v2isTerminalTimeValidForOrder = (state: RootState): boolean | undefined =>
  v2isTerminalAsapEnabledSelector(state) || v2isTerminalOrderTimeEnabledSelector(state);

export function v2IsTimeSelectedSelector(state: RootState): boolean {
  if (isClientStateASAPSelector(state)) return v2isCanOrderNowSelector(state);
  const isTimeChosen = (clientStateDeliveryTimeSelector(state) ?? 0) > 0;
  return isTimeChosen && v2isTerminalOrderTimeEnabledSelector(state) === true;
}

/** The point is closed, the guest can still choose a time, and hasn't. */
export function showRestaurantClosedWarningSelector(state: RootState): boolean {
  const isTimeMissing = isClientStateASAPSelector(state) || clientStateDeliveryTimeSelector(state) === 0;
  return (
    isTimeMissing && !v2isCanOrderNowSelector(state) && v2isTerminalOrderTimeEnabledSelector(state) === true
  );
}
