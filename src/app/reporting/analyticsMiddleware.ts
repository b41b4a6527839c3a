import { clientStateSelector } from '../../cart/clientState/selectors';
import { getCartProductsDiff, isCartProductsCountChanged, negated } from '../../cart/compareCarts';
import {
  cartProductsSelector,
  cartTotalPriceWithDiscountSelector,
  promoSelector,
} from '../../cart/selectors';
import type { ClientState } from '../../cart/types';
import { stateOfOrder } from '../../checkout/placing/selectors';
import { getLastOrderInfo } from '../../checkout/thunks';
import { Injector } from '../../core/Injector';
import { logError } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { AnalyticsService } from '../../core/reporting/AnalyticsService';
import { withTimeLimit } from '../../platform/timeLimit';
import { v2deliveryPriceSelector } from '../../restaurants/delivery/selectors';
import { restaurantIdSelector } from '../../store/selectors';
import type { AppMiddleware, AppThunk } from '../../store/types';

/** In ms. The order is placed, and the guest watches the payment button until its report is through. */
const REPORT_LIMIT = 2000;

/** Reports what guests put into the cart, take out, and order. */
export const analyticsMiddleware: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  async (action) => {
    switch (action.type) {
      case 'ORDER_POST_SUCCESS':
      case 'ORDER_TAKEN_MEANWHILE':
        await dispatch(reportOrder(action.payload, action.restaurant));
        return next(action);
      case 'FETCH_CLIENT_STATE_SUCCESS': {
        const previous = clientStateSelector(getState());
        const passed = next(action);
        // The first cart of a restaurant is what the guest had in it before, not what was just added.
        if (previous.Hash) reportCartChanges(previous, action.payload);
        return passed;
      }
      case 'ANALYTICS_BEGIN_CHECKOUT':
        dispatch(reportCheckout());
        return next(action);
      default:
        return next(action);
    }
  };

const reportOrder =
  (orderId: string, restaurant: string): AppThunk =>
  async (dispatch, getState) => {
    const state = stateOfOrder(getState(), restaurant);
    try {
      const report = Injector.get(AnalyticsService).sendOrder(
        orderId,
        cartProductsSelector(state),
        cartTotalPriceWithDiscountSelector(state),
        promoSelector(state)?.PromoCode,
        v2deliveryPriceSelector(state),
      );
      await withTimeLimit(report, REPORT_LIMIT, 'No answer from the analytics service');
    } catch (error) {
      logError('analytics post order middleware error', messageOf(error));
    }
    // Also after a failed report: the order was kept before it was reported, and the guest wants to follow it.
    if (restaurant === restaurantIdSelector(getState())) dispatch(getLastOrderInfo());
  };

const reportCheckout = (): AppThunk<void> => (_, getState) => {
  const state = getState();
  Injector.get(AnalyticsService).onBeginCheckout(
    cartProductsSelector(state),
    cartTotalPriceWithDiscountSelector(state),
    promoSelector(state)?.PromoCode,
  );
};

function reportCartChanges(previous: ClientState, next: ClientState): void {
  if (!isCartProductsCountChanged(previous.Cart, next.Cart)) return;
  const analytics = Injector.get(AnalyticsService);
  for (const line of getCartProductsDiff(previous.Cart, next.Cart)) {
    if (line.Count > 0) analytics.onAddToCart(line);
    if (line.Count < 0) analytics.onRemoveFromCart(negated(line));
  }
}
