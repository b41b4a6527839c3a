import { CacheService } from '../../core/CacheService';
import { globals } from '../../core/globals';
import type { AppThunk } from '../../store/types';
import { isSentOrder, type OrderEvent, orderAfter } from './orderLife';
import { isAnotherCart, orderAt, sentOrderSelector } from './selectors';
import type { SentOrder } from './types';

/** The restaurant that requests go to. */
export const here = (): string => globals.api.restaurant ?? '';

/** The store and the device hold the same order. One that has come to its end is of use to this run alone. */
export const keepOrder =
  (order: SentOrder | undefined, restaurant = here()): AppThunk<void> =>
  (dispatch) => {
    dispatch({ type: 'SENT_ORDER_CHANGED', restaurant, order });
    const cache = CacheService.getInstance();
    if (order && order.step !== 'accepted') cache.cacheSentOrder(restaurant, order);
    else cache.removeSentOrder(restaurant);
  };

/** @returns whether the order goes on another way now */
export const onOrderEvent =
  (event: OrderEvent, id?: string, restaurant = here()): AppThunk<boolean> =>
  (dispatch, getState) => {
    const order = orderAt(getState(), restaurant);
    const next = order && orderAfter(order, event, id);
    if (next !== order) dispatch(keepOrder(next, restaurant));
    return next !== order;
  };

/** An emptied cart tells that the restaurant has the order, but not when the guest may have emptied it himself. */
export const onCartChanged = (): AppThunk<void> => (dispatch, getState) => {
  const order = sentOrderSelector(getState());
  if (order && !isAnotherCart(getState())) dispatch(keepOrder({ ...order, isCartChanged: true }));
};

/** The order that an earlier run or another tab has sent to this restaurant, unless a later one is known. */
export const recallOrder = (): AppThunk => async (dispatch, getState) => {
  const restaurant = here();
  const kept = await CacheService.getInstance().getSentOrder(restaurant);
  const { sentAt = 0 } = orderAt(getState(), restaurant) ?? {};
  if (!isSentOrder(kept) || kept.sentAt <= sentAt || here() !== restaurant) return;
  // Its answer, if there is one, doesn't come here.
  dispatch(keepOrder(orderAfter(kept, 'late')));
};
