import { latest } from '../../core/latest';
import { list } from '../../core/outsideData';
import {
  getOrderDetail as requestOrder,
  getOrderHistory as requestOrders,
} from '../../core/server/calls/cabinet';
import { Request } from '../../core/server/RequestRunner';
import { bind } from '../../store/restaurantWork';
import type { AppAction, AppDispatch, AppThunk } from '../../store/types';
import { guestWork } from '../followGuest';
import { readOrder, readOrders } from './readOrders';
import type { OrderHistoryPage } from './types';

// Answers may overtake each other: whoever opens a screen twice sees what he asked for last.
const beginList = latest();
const beginOrder = latest();

/** The guest's latest orders. */
export const getOrderHistory = (take?: number): AppThunk =>
  guestWork((dispatch, getState) =>
    orders('ORDER_HISTORY_LOAD', bind(dispatch, getState, beginList()), take)
      .build()
      .send(),
  );

/** Orders that are older than the `skip` latest ones. */
export const loadMoreOrderHistory = (take: number, skip: number): AppThunk =>
  guestWork((dispatch, getState) =>
    orders('ORDER_HISTORY_LOAD_MORE', dispatch, take, skip)
      // When the list has begun anew meanwhile, the page would leave a gap.
      .validation(() => getState().cabinet.history?.length === skip)
      .build()
      .send(),
  );

/** Like `getOrderHistory`, while the old list stays in sight. */
export const updateOrderHistory = (take: number): AppThunk =>
  guestWork((dispatch) => orders('ORDER_HISTORY_UPDATE', dispatch, take).build().send());

const orders = (
  work: 'ORDER_HISTORY_LOAD' | 'ORDER_HISTORY_LOAD_MORE' | 'ORDER_HISTORY_UPDATE',
  dispatch: AppDispatch,
  take = 3,
  skip = 0,
) =>
  new Request.Builder(() => requestOrders(take, skip))
    .setDispatch(dispatch)
    .onStart(`${work}_START`)
    .onSuccess(`${work}_SUCCESS`)
    .onError(`${work}_ERROR`)
    .changeData((answer): OrderHistoryPage => {
      const page = readOrders(answer);
      return { orders: page, hasMore: (list(answer)?.length ?? 0) >= take };
    });

export const getOrderDetail = (orderId: string): AppThunk =>
  guestWork((dispatch, getState) =>
    new Request.Builder(() => requestOrder(orderId))
      .setDispatch(bind(dispatch, getState, beginOrder()))
      .onStart('GET_ORDER_DETAIL_START')
      .onSuccess('GET_ORDER_DETAIL_SUCCESS')
      .onError('GET_ORDER_DETAIL_ERROR')
      .changeData(readOrder)
      .build()
      .send(),
  );

/** Forgets the order that has been looked at. */
export const removeOrderDetail = (): AppAction => ({ type: 'REMOVE_ORDER_DETAIL' });
