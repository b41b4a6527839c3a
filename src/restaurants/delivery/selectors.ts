import { createSelector } from 'reselect';
import { clientStateSelector } from '../../cart/clientState/selectors';
import {
  cartTotalPriceWithDiscountSelector,
  partialPayPointsSelector,
  priceForDeliveryRulesSelector,
} from '../../cart/selectors';
import {
  clientStatePriorityServiceCostSelector,
  clientStateServiceFeeCostSelector,
} from '../../checkout/orderData/selectors';
import { isCountPartialPayPointsInMinSumSelector } from '../../checkout/partialPay/selectors';
import { toHundredths } from '../../core/money';
import { priceRulesSelector, settingsChangesSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { deliveryDistrictSelector, isDeliverySelector } from '../selectors';
import { type DeliveryPrice, type DeliveryRuleLine, PriceService } from './PriceService';

/**
 * What delivery costs, and what the cart lacks for it to come or to be free. The price that the guest pays is the
 * server's; the rest follows from the district's terms. Sums that don't apply are undefined.
 */

/** The district that this order is delivered to; null for other orders. */
const orderDistrictSelector = (state: RootState) =>
  isDeliverySelector(state) ? deliveryDistrictSelector(state) : null;

const v2terminalDeliveryPriceInfoSelector = createSelector(
  [priceRulesSelector, orderDistrictSelector, priceForDeliveryRulesSelector],
  (priceRules, district, sum): DeliveryPrice | null =>
    district && new PriceService(priceRules).getDeliveryPrice(district, sum),
);

/** The order is large enough to be delivered. */
export const v2isOrderSumValidSelector = (state: RootState): boolean | undefined =>
  v2terminalDeliveryPriceInfoSelector(state)?.isValidForOrder;

/** What the delivery of the current order costs. */
export const v2deliveryPriceSelector = (state: RootState): number =>
  clientStateSelector(state).DeliveryPaymentInfo?.ModifiedDeliveryCost ?? 0;

/** The district's terms in words. */
export const priceRulesForSelectedDistrictSelector = createSelector(
  [orderDistrictSelector, v2deliveryPriceSelector, settingsChangesSelector],
  (district, price): readonly DeliveryRuleLine[] | null =>
    district && PriceService.getDeliveryPriceInfoArray(district, price, Theme.dictionary, true),
);

export const getSumToFreeDeliverySelector = createSelector(
  [priceRulesForSelectedDistrictSelector, priceForDeliveryRulesSelector],
  (lines, sum): number | undefined => {
    const free = (lines ?? []).filter(({ deliveryPrice }) => deliveryPrice === 0);
    if (free.length === 0 || sum === 0) return undefined;
    const from = Math.min(...free.map(({ sumFrom }) => sumFrom));
    return from !== 0 && sum < from ? toHundredths(from - sum) : undefined;
  },
);

export function getSumToMinOrderDeliverySelector(state: RootState): number | undefined {
  const price = v2terminalDeliveryPriceInfoSelector(state);
  return price?.isValidForOrder === false ? price.needMoreForMinSum || undefined : undefined;
}

/** The sum, when it is only missing because points pay for it and don't count. */
function missingByPoints(state: RootState, sum: number | undefined): number | undefined {
  const isMissing = !isCountPartialPayPointsInMinSumSelector(state) && sum !== undefined;
  return isMissing && partialPayPointsSelector(state) > sum ? sum : undefined;
}

export const getSumToFreeDeliveryWithPartialPayPointsSelector = (state: RootState): number | undefined =>
  missingByPoints(state, getSumToFreeDeliverySelector(state));

export const getSumToMinOrderDeliveryWithPartialPayPointsSelector = (state: RootState): number | undefined =>
  missingByPoints(state, getSumToMinOrderDeliverySelector(state));

/** All that the guest pays in money. */
export const v2priceToPaySelector = (state: RootState): number =>
  toHundredths(
    (cartTotalPriceWithDiscountSelector(state) ?? 0) +
      (isDeliverySelector(state) ? v2deliveryPriceSelector(state) : 0) -
      partialPayPointsSelector(state) +
      Math.max(clientStateServiceFeeCostSelector(state), 0) +
      Math.max(clientStatePriorityServiceCostSelector(state), 0),
  );
