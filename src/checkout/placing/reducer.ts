import type { AppAction, RootState } from '../../store/types';

/** Outlives a change of restaurant: the guest may come back to each of his orders. */
export function sentOrders(state: RootState['sentOrders'] = {}, action: AppAction): RootState['sentOrders'] {
  switch (action.type) {
    case 'SENT_ORDER_CHANGED':
      return { ...state, [action.restaurant]: action.order };
    // They are no matter of the next guest's.
    case 'LOGOUT_SUCCESS':
      return {};
    default:
      return state;
  }
}
