import { createSelector } from 'reselect';
import { getBeautyPrice } from '../../core/money';
import { byId } from '../../menu/byId';
import { getProductPrice } from '../../menu/prices';
import { priceModifiedSelector, productsSelector } from '../../menu/selectors';
import { settingsChangesSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';

/** A dish of the menu that goes well with what is in the cart. */
export interface Recommendation {
  id: string;
  name: string;
  /** An address; empty where there is no picture. */
  image: string;
  /** With its currency. */
  price: string;
  /** The guest has to choose one. */
  hasOptions: boolean;
}

/** What the server recommends, as far as the menu has it and it costs something; nothing when that is nothing. */
export const recommendationsSelector = createSelector(
  [
    (state: RootState) => state.clientState.RecommendationsList,
    productsSelector,
    priceModifiedSelector,
    settingsChangesSelector,
  ],
  (ids = [], products, priceModified): readonly Recommendation[] | undefined => {
    const recommendations = [...new Set(ids)].flatMap((id) => {
      const product = byId(products, id);
      if (!product) return [];
      const { price, currency } = getProductPrice(priceModified, product);
      if (price <= 0) return [];
      return {
        id,
        name: product.Name,
        image: product.NormalImageURL.Path,
        price: getBeautyPrice(price) + currency,
        hasOptions: product.HasOptions,
      };
    });
    return recommendations.length > 0 ? recommendations : undefined;
  },
);
