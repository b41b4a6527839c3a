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
