import { CacheService } from '../../core/CacheService';
import { globals } from '../../core/globals';
import type { AppThunk } from '../../store/types';
import { type OrderEvent, orderAfter } from './orderLife';
import { lastOrder, orderAt, orderOfChangedCart, sentOrderSelector } from './selectors';
import type { SentOrder } from './types';

/** The restaurant that requests go to. */
export const here = (): string => globals.api.restaurant ?? '';

/**
 * The store holds the last order, the device all whose end isn't known, those of other tabs among them. One that is over
 * gives way to an unpaid one that the guest had sent before.
 */
export const keepOrder =
  (order: SentOrder | undefined, restaurant = here()): AppThunk<void> =>
  (dispatch, getState) => {
    const before = orderAt(getState(), restaurant);
    dispatch({ type: 'SENT_ORDER_CHANGED', restaurant, order });
    const cache = CacheService.getInstance();
    if (order && order.step !== 'accepted') cache.cacheSentOrder(restaurant, order);
    else if (before) cache.removeSentOrder(restaurant, before);
    if (!order) dispatch(recallOrder());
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

/** The guest has taken something out of his cart. */
export const onCartChanged = (): AppThunk<void> => (dispatch, getState) => {
  const order = orderOfChangedCart(getState());
  if (order) dispatch(keepOrder(order));
};

/** The restaurant has taken the whole form, be it the last order's or the next one's. */
export const onFormHeard = (): AppThunk<void> => (dispatch, getState) => {
  const order = sentOrderSelector(getState());
  if (order && !order.isFormHeard) dispatch(keepOrder({ ...order, isFormHeard: true }));
};

/** Earlier runs and other tabs have sent orders too. */
export const recallOrder = (): AppThunk => async (dispatch, getState) => {
  const restaurant = here();
  const known = sentOrderSelector(getState());
  const records = await CacheService.getInstance().getSentOrders(restaurant);
  // The guest may have ordered again, or gone to another restaurant.
  if (here() !== restaurant || sentOrderSelector(getState()) !== known) return;
  const last = lastOrder(getState(), records);
  if (last !== known) dispatch(keepOrder(last));
};
