import { createSelector } from 'reselect';
import { clientStateSelector } from '../../cart/clientState/selectors';
import { cartTotalPriceWithDiscountSelector } from '../../cart/selectors';
import type { ClientState, StateOrderData } from '../../cart/types';
import { orderTypes } from '../../store/enums';
import { settingsChangesSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { getHomePhone } from '../../theme/phone';
import type { OrderForm } from '../orderForm';

/** The order form as the server holds it, and what it offers for the order. */

const noData: StateOrderData = {};

export const clientStateOrderDataSelector = (state: RootState): StateOrderData =>
  clientStateSelector(state).StateOrderData ?? noData;

/** What the guest's form opens with, and shows when it is closed. */
export const clientStateOrderFormSelector = createSelector(
  [clientStateOrderDataSelector, settingsChangesSelector],
  ({ Name = '', Phone = '', Email = '', Comment = '' }): Required<OrderForm> => ({
    name: Name,
    phone: getHomePhone(Phone),
    email: Email,
    comment: Comment,
  }),
);

export const personsCountSelector = (state: RootState): number | undefined =>
  clientStateOrderDataSelector(state).PersonCount;

// When

/** The order is wanted as soon as possible. */
export const isClientStateASAPSelector = (state: RootState): boolean =>
  clientStateOrderDataSelector(state).DeliverRightNow ?? false;

/** Seconds since the epoch; 0 while no time is chosen, undefined while the server says nothing of it. */
export const clientStateDeliveryTimeSelector = (state: RootState): number | undefined =>
  clientStateOrderDataSelector(state).DeliveryTime;

/** The guest has chosen a time. */
export const isOrderForLaterSelector = (state: RootState): boolean =>
  (clientStateDeliveryTimeSelector(state) ?? 0) > 0;

// How it is paid

/** In the server's numbers. */
export const clientStatePaymentTypeSelector = (state: RootState): StateOrderData['PaymentType'] =>
  clientStateOrderDataSelector(state).PaymentType;

export const clientStateAvailablePaymentTypesSelector = (
  state: RootState,
): ClientState['AvailablePaymentTypes'] => clientStateSelector(state).AvailablePaymentTypes;

/** Where the server sends the order, as far as guests can see it: which kitchen cooks is no matter of theirs. */
export function orderPlaceSelector(state: RootState): string {
  const { OrderType, SelectedDeliveryAddress, SelectedSelfserviceTerminalID, SelectedInHall } =
    state.clientState;
  const { DistrictID, DepartmentID, TerminalID, ...address } = SelectedDeliveryAddress ?? {};
  const places = [address, SelectedSelfserviceTerminalID, SelectedInHall];
  return JSON.stringify([OrderType, places[OrderType ?? orderTypes.delivery]]);
}

/** The note that the guest wants change from. */
export function paymentCashChangeSelector(state: RootState): string {
  const { Change = '' } = clientStateOrderDataSelector(state);
  // So the server is told while the guest has named none.
  return Change === '0' ? '' : Change;
}

export const clientStateServiceFeeActiveSelector = (state: RootState): boolean =>
  clientStateSelector(state).ServiceFee?.Active ?? false;

export const clientStateServiceFeeCostSelector = (state: RootState): number =>
  clientStateSelector(state).ServiceFee?.Cost ?? 0;

/** The guest pays to be served first. */
export const clientStatePriorityServiceActiveSelector = (state: RootState): boolean =>
  clientStateSelector(state).PriorityService?.Active ?? false;

export const clientStatePriorityServiceCostSelector = (state: RootState): number =>
  clientStateSelector(state).PriorityService?.Cost ?? 0;

// What delivery costs

export const clientStateDeliveryPaymentInfoSelector = (
  state: RootState,
): ClientState['DeliveryPaymentInfo'] => clientStateSelector(state).DeliveryPaymentInfo;

export const clientStateMinOrderSumSelector = (state: RootState): number | undefined =>
  clientStateDeliveryPaymentInfoSelector(state)?.ModifiedMinSum;

/** The cart is large enough to be delivered. */
export function clientStateIsDeliveryMinSumAvailableSelector(state: RootState): boolean {
  const total = cartTotalPriceWithDiscountSelector(state);
  return total !== undefined && total >= (clientStateMinOrderSumSelector(state) ?? 0);
}
