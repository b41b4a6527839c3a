import { createSelector } from 'reselect';
import { isCountPartialPayPointsInMinSumSelector } from '../checkout/partialPay/selectors';
import { callbackStateSelector } from '../checkout/selectors';
import { AppConfigService } from '../core/AppConfigService';
import { money, toHundredths } from '../core/money';
import { orderTypes } from '../store/enums';
import { allowDisableCallbackSelector } from '../store/selectors';
import type { RootState } from '../store/types';
import { Theme } from '../theme/Theme';
import { clientStateSelector, orderTypeSelector } from './clientState/selectors';
import { CartItemType, type CartProduct, type CartSum, type ClientState, MessageType } from './types';

// Until the cart has been read there is none: no lines, no totals, no messages.

// Lines

const noProducts: readonly CartProduct[] = [];

export const cartProductsSelector = (state: RootState): readonly CartProduct[] =>
  clientStateSelector(state).Cart?.Content ?? noProducts;

/** Units to be ordered, without extras such as soy sauce. */
export const cartProductsCountSelector = createSelector([cartProductsSelector], (products): number =>
  products.reduce(
    (sum, { Count, PositionType, Removed }) =>
      Removed || PositionType === CartItemType.Additional ? sum : sum + Count,
    0,
  ),
);

const cartIsFocusedSelector = (state: RootState): boolean => state.cart.cartIsFocused;

/** The number on the cart's tab; 0 while the guest is looking at the cart. */
export const cartProductsBadgeSelector = (state: RootState): number =>
  cartIsFocusedSelector(state) ? 0 : cartProductsCountSelector(state);

const isCartForbiddenSelector = (state: RootState): boolean | undefined =>
  clientStateSelector(state).Cart?.Forbidden;

/** Nothing in the cart stands in the way of an order. */
export const isCartEnabledSelector = createSelector(
  [isCartForbiddenSelector, cartProductsSelector],
  (isForbidden, products): boolean =>
    !isForbidden && !products.some(({ Forbidden, Invalid }) => Forbidden || Invalid),
);

export const cartHasUnavailableItemsSelector = createSelector([cartProductsSelector], (products): boolean =>
  products.some(({ Active }) => !Active),
);

/** The product is on its way into the cart. */
export const addToCartInProgressSelector = (state: RootState, productId: string): boolean =>
  state.cart.addInProgress.includes(productId);

// Totals in money

/** What the guest pays for the cart in money. */
export const cartTotalPriceWithDiscountSelector = (state: RootState): number | undefined =>
  clientStateSelector(state).Cart?.ToPayWithMoneyActive?.WithDiscount;

export const cartTotalPriceSelector = (state: RootState): number | undefined =>
  clientStateSelector(state).Cart?.ToPayWithMoneyActive?.Amount;

export const cartDiscountSelector = (state: RootState): number =>
  toHundredths((cartTotalPriceSelector(state) ?? 0) - (cartTotalPriceWithDiscountSelector(state) ?? 0));

// Totals in points

/** The dishes that are sold for points. */
const pointsInfoFromClientStateSelector = ({ Cart }: ClientState): CartSum | undefined =>
  Cart?.ToPayWithPoints;

const pointsInfoSelector = (state: RootState): CartSum | undefined =>
  pointsInfoFromClientStateSelector(clientStateSelector(state));

export const usedPointsSelector = (state: RootState): number | undefined =>
  pointsInfoSelector(state)?.WithDiscount;

/** Points that pay a part of the money total. */
export const partialPayPointsSelector = (state: RootState): number =>
  clientStateSelector(state).Cart?.PartialPayPoints ?? 0;

// What delivery is reckoned by

const cartTotalPriceToConsiderWithDiscountFromClientStateSelector = ({
  Cart,
}: ClientState): number | undefined => Cart?.ToPayWithMoneyActive?.ToConsiderWithDiscount;

/** Money and points together, without the points that pay a part of the money; 0 until both totals are known. */
function priceWithPointsFromClientInfoSelector(clientState: ClientState): number {
  const money = cartTotalPriceToConsiderWithDiscountFromClientStateSelector(clientState) ?? -1;
  const points = pointsInfoFromClientStateSelector(clientState);
  if (money < 0 || !points) return 0;
  return money + points.ToConsiderWithDiscount - (clientState.Cart?.PartialPayPoints ?? 0);
}

export const priceWithPointsSelector = (state: RootState): number =>
  priceWithPointsFromClientInfoSelector(clientStateSelector(state));

/** The part of the cart that minimum sums and delivery prices count. */
export function priceForDeliveryRulesSelector(state: RootState): number {
  const clientState = clientStateSelector(state);
  const sum = cartTotalPriceToConsiderWithDiscountFromClientStateSelector(clientState) ?? 0;
  const paidWithPoints = clientState.Cart?.ToPayWithPartialPayPoints?.ToConsider ?? 0;
  return isCountPartialPayPointsInMinSumSelector(state) ? sum : sum - paidWithPoints;
}

/** Says that the cart is too small to be delivered; nothing when it isn't, or when it is empty. */
export function minOrderSumWithPartialPayErrorSelector(state: RootState): string | undefined {
  if (orderTypeSelector(state) !== orderTypes.delivery) return undefined;
  const minimum = clientStateSelector(state).DeliveryPaymentInfo?.ModifiedMinSum ?? 0;
  const counted = priceForDeliveryRulesSelector(state);
  if ((cartTotalPriceWithDiscountSelector(state) ?? 0) >= minimum || counted <= 0) return undefined;
  const { order } = Theme.dictionary;
  return order.missingAmount
    .replace('<MINIMUM>', () => money(minimum))
    .replace('<MISSING>', () => money(minimum - counted));
}

// What the server says about the cart

export const cartInvalidSelector = (state: RootState): boolean | undefined =>
  clientStateSelector(state).Invalid;

/** The order as a whole, and not only its cart. */
export const cartForbiddenSelector = (state: RootState): boolean | undefined =>
  clientStateSelector(state).Forbidden;

type Messages = NonNullable<ClientState['MessagesV2']>;

const noMessages: Messages = [];

/** All messages, with their kinds. */
export const cartInvalidMessagesSelector = (state: RootState): Messages =>
  clientStateSelector(state).MessagesV2 ?? noMessages;

export const cartOrdinaryMessagesSelector = cartInvalidMessagesSelector;

const firstOf = (type: number) => (state: RootState) =>
  cartInvalidMessagesSelector(state).find(({ Type }) => Type === type);

export const cartImportantMessageSelector = firstOf(MessageType.Important);

export const cartImportantNotBlockingMessageSelector = firstOf(MessageType.ImportantNotBlocking);

const noTexts: readonly string[] = [];

/** The plain texts, which may hold simple markup. */
export const cartMessagesSelector = (state: RootState): readonly string[] =>
  clientStateSelector(state).Messages ?? noTexts;

/** Texts that the guest has put away. */
export const cartHiddenMessagesSelector = (state: RootState): readonly string[] => state.cart.hiddenMessages;

/** Why the cart couldn't be read. Means nothing once it could. */
export const cartErrorSelector = (state: RootState): string | undefined => state.cart.error;

// Advantages

export const promoSelector = (state: RootState): ClientState['Promo'] => clientStateSelector(state).Promo;

type Offers = NonNullable<ClientState['OffersInUsed']>;

const noOffers: Offers = [];

/** The groups of offers that guests are shown. */
export const offersInUsedSelector = createSelector(
  [(state: RootState) => clientStateSelector(state).OffersInUsed ?? noOffers],
  (groups): Offers => groups.filter(({ OffersSpecifiers: [only, another] }) => another || !only?.HideOnSite),
);

// The way to the order

/** There is something to order, and the guest has said whether he wants a call, where he may choose that here. */
export function isCartButtonEnabled(state: RootState): boolean {
  const isAsked =
    AppConfigService.getInstance().callMeBackSliderInCart && allowDisableCallbackSelector(state);
  return cartProductsCountSelector(state) > 0 && !(isAsked && callbackStateSelector(state) === null);
}
