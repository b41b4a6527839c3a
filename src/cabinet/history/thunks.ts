import {
  getOrderDetail as requestOrder,
  getOrderHistory as requestOrders,
} from '../../core/server/calls/cabinet';
import { Request } from '../../core/server/RequestRunner';
import type { AppAction, AppThunk } from '../../store/types';
import { guestWork } from '../followGuest';
import { readOrder, readOrders } from './readOrders';

/** The guest's latest orders. */
export const getOrderHistory = (take?: number): AppThunk => orders('ORDER_HISTORY_LOAD', take);

/** Orders that are older than the `skip` latest ones. */
export const loadMoreOrderHistory = (take: number, skip: number): AppThunk =>
  orders('ORDER_HISTORY_LOAD_MORE', take, skip);

/** Like `getOrderHistory`, while the old list stays in sight. */
export const updateOrderHistory = (take: number): AppThunk => orders('ORDER_HISTORY_UPDATE', take);

const orders = (
  work: 'ORDER_HISTORY_LOAD' | 'ORDER_HISTORY_LOAD_MORE' | 'ORDER_HISTORY_UPDATE',
  take?: number,
  skip?: number,
): AppThunk =>
  guestWork((dispatch) =>
    new Request.Builder(() => requestOrders(take, skip))
      .setDispatch(dispatch)
      .onStart(`${work}_START`)
      .onSuccess(`${work}_SUCCESS`)
      .onError(`${work}_ERROR`)
      .changeData(readOrders)
      .build()
      .send(),
  );

export const getOrderDetail = (orderId: string): AppThunk =>
  guestWork((dispatch) =>
    new Request.Builder(() => requestOrder(orderId))
      .setDispatch(dispatch)
      .onStart('GET_ORDER_DETAIL_START')
      .onSuccess('GET_ORDER_DETAIL_SUCCESS')
      .onError('GET_ORDER_DETAIL_ERROR')
      .changeData(readOrder)
      .build()
      .send(),
  );

/** Forgets the order that has been looked at. */
export const removeOrderDetail = (): AppAction => ({ type: 'REMOVE_ORDER_DETAIL' });
