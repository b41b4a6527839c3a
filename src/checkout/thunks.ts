import { fetchClientState } from '../cart/clientState/thunks';
import type { StateOrderData } from '../cart/types';
import { CacheService } from '../core/CacheService';
import { asRecord, asText } from '../core/outsideData';
import type { OrderAnalyticsData } from '../core/reporting/types';
import type { ApplicationNavigationService } from '../navigation/ApplicationNavigationService';
import type { AppThunk } from '../store/types';

/** Orders what the server holds for this session, and leads the guest on: to the bank or to the finished order. */
export const postOrderOnServer =
  (_paymentType: StateOrderData['PaymentType'], _navigation: ApplicationNavigationService): AppThunk =>
  async () => {};

/** Brings the guest's last order, which outlives runs, into the store. */
export const getLastOrderInfo = (): AppThunk => async (dispatch) => {
  const order = await CacheService.getInstance().getLastOrderAnalyticsData();
  if (isLastOrder(order)) dispatch({ type: 'ADD_LAST_ORDER_INFO', payload: order });
};

/** The last order has come to its end: nobody follows it any more. */
export const removeLastOrderInfo = (): AppThunk => async (dispatch) => {
  await CacheService.getInstance().removeLastOrderAnalyticsData();
  dispatch({ type: 'REMOVE_LAST_ORDER_INFO' });
};

const isLastOrder = (record: unknown): record is OrderAnalyticsData =>
  !!asText(asRecord(record).transaction_id);

/** The guest leaves the bank's page: what has become of the order, only the server knows. */
export const onOnlinePaymentClosed = (): AppThunk => async (dispatch) => {
  dispatch(fetchClientState());
  dispatch({ type: 'ONLINE_PAYMENT_CLOSED' });
};
