import { CacheService } from '../core/CacheService';
import { asRecord, asText } from '../core/outsideData';
import type { OrderAnalyticsData } from '../core/reporting/types';
import type { ApplicationNavigationService } from '../navigation/ApplicationNavigationService';
import { RouteNames } from '../navigation/routeNames';
import type { AppThunk } from '../store/types';
import { orderSuccessReset } from './actions';

/** The guest is through with his order: he goes to the start page, which tells of it, and the next one is prepared. */
export const leaveOrder =
  (navigation: ApplicationNavigationService): AppThunk<void> =>
  (dispatch) => {
    dispatch(orderSuccessReset());
    navigation.popToRoot();
    navigation.navigate(RouteNames.MAIN_SCREEN, { screen: 'home', pop: true });
  };

/** Brings the guest's last order, which outlives runs, into the store. */
export const getLastOrderInfo = (): AppThunk => async (dispatch) => {
  const order = await CacheService.getInstance().getLastOrderAnalyticsData();
  if (isLastOrder(order)) dispatch({ type: 'ADD_LAST_ORDER_INFO', payload: order });
};

/** An order has come to its end: nobody follows it any more. The guest may have placed another one meanwhile. */
export const removeLastOrderInfo =
  (orderId: string): AppThunk =>
  async (dispatch) => {
    const cache = CacheService.getInstance();
    const last = await cache.getLastOrderAnalyticsData();
    if (isLastOrder(last) && last.transaction_id !== orderId) return;
    await cache.removeLastOrderAnalyticsData();
    dispatch({ type: 'REMOVE_LAST_ORDER_INFO' });
  };

const isLastOrder = (record: unknown): record is OrderAnalyticsData =>
  !!asText(asRecord(record).transaction_id);
