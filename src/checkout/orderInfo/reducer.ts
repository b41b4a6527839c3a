import type { AppAction } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { getCompleteOrderStatusNumber, getOrderStatusString } from './orderStatus';
import type { OrderInfoState } from './types';

const initialState: OrderInfoState = {
  orderId: null,
  orderStatus: { orderNumber: null },
  showOrderInfoLoader: false,
};

export function orderInfo(state = initialState, action: AppAction): OrderInfoState {
  switch (action.type) {
    case 'CHANGE_ORDER_INFO_BUTTON_LOADER_STATE':
      return state.showOrderInfoLoader === action.payload
        ? state
        : { ...state, showOrderInfoLoader: action.payload };
    case 'GET_ORDER_STATUS_START':
      return { ...state, orderId: action.orderId };
    case 'GET_ORDER_STATUS_SUCCESS':
      return {
        ...state,
        orderStatus: orderStatusOf(action.status, action.orderNumber),
      };
    case 'RESET_ORDER_INFO':
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}

function orderStatusOf(status?: number, orderNumber?: string): OrderInfoState['orderStatus'] {
  // "0" until the restaurant has given it one.
  const known = orderNumber && orderNumber !== '0' ? orderNumber : null;
  const isNumberLate = status !== undefined && status >= getCompleteOrderStatusNumber() && known === null;
  return {
    code: status,
    description: getOrderStatusString(status),
    orderNumber: known,
    statusMessage: isNumberLate ? Theme.dictionary.order.receivingNumber : null,
  };
}
