import { CacheService } from '../core/CacheService';
import { asRecord, asText } from '../core/outsideData';
import type { OrderAnalyticsData } from '../core/reporting/types';
import type { AppThunk } from '../store/types';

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
