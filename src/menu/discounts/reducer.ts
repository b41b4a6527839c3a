import type { AppAction } from '../../store/types';
import type { MenuDiscountState, PricesById } from './types';

const initialState: MenuDiscountState = {
  priceModified: {},
  groupStamps: {},
  favoritesModified: {},
  productsPriceModified: {},
};

const noPrices: PricesById = {};

export function menuDiscount(state = initialState, action: AppAction): MenuDiscountState {
  switch (action.type) {
    case 'FULL_RESET':
      return initialState;
    case 'SET_GROUP_MENU_DISCOUNT': {
      const { groupId, groupModifiedPrices } = action.payload;
      const { prices, ...stamp } = groupModifiedPrices;
      return {
        ...state,
        priceModified: { ...state.priceModified, [groupId]: prices },
        groupStamps: { ...state.groupStamps, [groupId]: stamp },
      };
    }
    case 'SET_FAVORITES_MENU_DISCOUNT': {
      const merged = Object.entries(action.payload).map(([groupId, prices]) => [
        groupId,
        { ...state.priceModified[groupId], ...prices },
      ]);
      return {
        ...state,
        priceModified: { ...state.priceModified, ...Object.fromEntries(merged) },
        favoritesModified: { versionHash: action.versionHash, updateTime: action.updateTime },
      };
    }
    case 'SET_PRODUCT_MENU_DISCOUNT': {
      const tables = Object.entries(action.payload).map(([id, table]) => [id, table?.prices ?? noPrices]);
      return {
        ...state,
        productsPriceModified: { ...state.productsPriceModified, ...Object.fromEntries(tables) },
      };
    }
    default:
      return state;
  }
}
