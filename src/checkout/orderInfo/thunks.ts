import { log } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { showAppRatingRequest } from '../../store/application/actions';
import type { AppThunk } from '../../store/types';
import { askOrderStatus } from './askOrderStatus';
import { OrderStatus } from './orderStatus';

/** In ms, so that the guest sees his order first. */
const RATING_DELAY = 3000;

let isRatingAskedFor = false;

/** The first look at a new order. Nobody hears when it fails. */
export const getOrderStatus =
  (orderId: string): AppThunk =>
  async (dispatch) => {
    dispatch({ type: 'GET_ORDER_STATUS_START', orderId });
    try {
      const { Status, Number: orderNumber } = await askOrderStatus(orderId);
      if (!isRatingAskedFor && (Status === OrderStatus.notConfirmed || Status === OrderStatus.new)) {
        isRatingAskedFor = true;
        setTimeout(() => dispatch(showAppRatingRequest()), RATING_DELAY);
      }
      dispatch({ type: 'GET_ORDER_STATUS_SUCCESS', status: Status, orderNumber });
    } catch (error) {
      log('getOrderStatus error', messageOf(error));
    }
  };
