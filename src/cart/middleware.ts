import { authSelector } from '../cabinet/selectors';
import { getPartialPay, setPartialPayUsedPoints } from '../checkout/partialPay/thunks';
import type { AppMiddleware } from '../store/types';
import { fetchClientState } from './clientState/thunks';

/** Keeps the cart, and the points that pay a part of it, in step with the checkout. */
export const cartMiddleware: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    switch (action.type) {
      case 'ORDER_POST_ERROR': {
        const passed = next(action);
        dispatch(fetchClientState());
        return passed;
      }

      // Nothing further on has to know of these.
      case 'INITIAL_DISTRICT_RESET':
        return;
      case 'CHECK_PARTIAL_PAY_LIMIT': {
        const { enabled, allowed, maxBoundary, cartState } = getState().partialPay;
        const isAbove = (cartState.partialPayPoints ?? 0) > maxBoundary;
        return enabled && allowed && isAbove ? dispatch(setPartialPayUsedPoints(maxBoundary)) : undefined;
      }
      case 'BONUS_SYSTEM_UPDATE_USER_PARTIAL_POINTS_INFO':
        return authSelector(getState()) ? dispatch(getPartialPay()) : undefined;
      default:
        return next(action);
    }
  };
