import { clientStateSelector } from '../../cart/clientState/selectors';
import type { ClientState, StateOrderData } from '../../cart/types';
import type { RootState } from '../../store/types';

/** The order form as the server holds it. */

const noData: StateOrderData = {};

export const clientStateOrderDataSelector = (state: RootState): StateOrderData =>
  clientStateSelector(state).StateOrderData ?? noData;

/** The order is wanted as soon as possible. */
export const isClientStateASAPSelector = (state: RootState): boolean =>
  clientStateOrderDataSelector(state).DeliverRightNow ?? false;

/** Seconds since the epoch; 0 while no time is chosen, undefined while the server says nothing of it. */
export const clientStateDeliveryTimeSelector = (state: RootState): number | undefined =>
  clientStateOrderDataSelector(state).DeliveryTime;

/** In the server's numbers. */
export const clientStatePaymentTypeSelector = (state: RootState): StateOrderData['PaymentType'] =>
  clientStateOrderDataSelector(state).PaymentType;

export const clientStateAvailablePaymentTypesSelector = (
  state: RootState,
): ClientState['AvailablePaymentTypes'] => clientStateSelector(state).AvailablePaymentTypes;

export const clientStateServiceFeeCostSelector = (state: RootState): number =>
  clientStateSelector(state).ServiceFee?.Cost ?? 0;

export const clientStatePriorityServiceCostSelector = (state: RootState): number =>
  clientStateSelector(state).PriorityService?.Cost ?? 0;
