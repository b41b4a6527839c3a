import { createSelector } from 'reselect';
import type { RootState } from '../store/types';
import { clientStateSelector } from './clientState/selectors';
import type { CartProduct, ClientState } from './types';

const noProducts: readonly CartProduct[] = [];

export const cartProductsSelector = (state: RootState): readonly CartProduct[] =>
  clientStateSelector(state).Cart?.Content ?? noProducts;

/** What the guest pays for the cart in money; nothing until the cart has been read. */
export const cartTotalPriceWithDiscountSelector = (state: RootState): number | undefined =>
  clientStateSelector(state).Cart?.ToPayWithMoneyActive?.WithDiscount;

export const promoSelector = (state: RootState): ClientState['Promo'] => clientStateSelector(state).Promo;

/** Additional products, such as soy sauce, aren't counted. */
const ADDITIONAL = 5;

export const cartProductsCountSelector = createSelector([cartProductsSelector], (products): number =>
  products.reduce((sum, { Count, PositionType }) => (PositionType === ADDITIONAL ? sum : sum + Count), 0),
);

/** The number on the cart's tab; 0 while the guest is looking at the cart. */
export const cartProductsBadgeSelector = (state: RootState): number =>
  state.cart.cartIsFocused ? 0 : cartProductsCountSelector(state);
