import { createSelector } from 'reselect';
import { isCountPartialPayPointsInMinSumSelector } from '../checkout/partialPay/selectors';
import { orderTypes } from '../store/enums';
import type { RootState } from '../store/types';
import { Theme } from '../theme/Theme';
import { clientStateSelector, orderTypeSelector } from './clientState/selectors';
import type { CartProduct, ClientState } from './types';

const noProducts: readonly CartProduct[] = [];

export const cartProductsSelector = (state: RootState): readonly CartProduct[] =>
  clientStateSelector(state).Cart?.Content ?? noProducts;

/** What the guest pays for the cart in money; nothing until the cart has been read. */
export const cartTotalPriceWithDiscountSelector = (state: RootState): number | undefined =>
  clientStateSelector(state).Cart?.ToPayWithMoneyActive?.WithDiscount;

/** Points that pay a part of the money total. */
export const partialPayPointsSelector = (state: RootState): number =>
  clientStateSelector(state).Cart?.PartialPayPoints ?? 0;

/** The part of the cart that minimum sums and delivery prices count. */
export function priceForDeliveryRulesSelector(state: RootState): number {
  const { ToPayWithMoneyActive, ToPayWithPartialPayPoints } = clientStateSelector(state).Cart ?? {};
  const sum = ToPayWithMoneyActive?.ToConsiderWithDiscount ?? 0;
  const paidWithPoints = ToPayWithPartialPayPoints?.ToConsider ?? 0;
  return isCountPartialPayPointsInMinSumSelector(state) ? sum : sum - paidWithPoints;
}

/** Money and points together, without the points that pay a part of the money; 0 until both totals are known. */
export function priceWithPointsSelector(state: RootState): number {
  const { ToPayWithMoneyActive: money, ToPayWithPoints: points } = clientStateSelector(state).Cart ?? {};
  if (!money || !points || money.ToConsiderWithDiscount < 0) return 0;
  return money.ToConsiderWithDiscount + points.ToConsiderWithDiscount - partialPayPointsSelector(state);
}

/** Says that the cart is too small to be delivered; nothing when it isn't, or when it is empty. */
export function minOrderSumWithPartialPayErrorSelector(state: RootState): string | undefined {
  if (orderTypeSelector(state) !== orderTypes.delivery) return undefined;
  const minimum = clientStateSelector(state).DeliveryPaymentInfo?.ModifiedMinSum ?? 0;
  const counted = priceForDeliveryRulesSelector(state);
  if ((cartTotalPriceWithDiscountSelector(state) ?? 0) >= minimum || counted <= 0) return undefined;
  const { sign } = Theme.dictionary.currency.main;
  const missing = minimum - counted;
  return `Минимальная сумма заказа на доставку ${minimum} ${sign}. Не хватает еще ${missing} ${sign}.`;
}

export const promoSelector = (state: RootState): ClientState['Promo'] => clientStateSelector(state).Promo;

/** Additional products, such as soy sauce, aren't counted. */
const ADDITIONAL = 5;

export const cartProductsCountSelector = createSelector([cartProductsSelector], (products): number =>
  products.reduce((sum, { Count, PositionType }) => (PositionType === ADDITIONAL ? sum : sum + Count), 0),
);

/** The number on the cart's tab; 0 while the guest is looking at the cart. */
export const cartProductsBadgeSelector = (state: RootState): number =>
  state.cart.cartIsFocused ? 0 : cartProductsCountSelector(state);
