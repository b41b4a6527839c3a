import type { AppAction } from '../../store/types';
import { byId } from '../byId';
import type { DishPrices, MenuDiscountState, PriceTable } from './types';

const initialState: MenuDiscountState = {
  priceModified: {},
  favoritesModified: {},
  productsPriceModified: {},
};

const noPrices: PriceTable = { prices: {} };

export function menuDiscount(state = initialState, action: AppAction): MenuDiscountState {
  switch (action.type) {
    case 'FULL_RESET':
      return initialState;
    case 'SET_GROUP_MENU_DISCOUNT': {
      const { groupId, groupModifiedPrices } = action.payload;
      return { ...state, priceModified: { ...state.priceModified, [groupId]: groupModifiedPrices } };
    }
    case 'SET_DISHES_MENU_DISCOUNT':
      return { ...state, priceModified: withDishes(state.priceModified, action.payload, action.versionHash) };
    case 'SET_FAVORITES_MENU_DISCOUNT': {
      const { payload, versionHash, updateTime } = action;
      return {
        ...state,
        priceModified: withDishes(state.priceModified, payload, versionHash),
        favoritesModified: { versionHash, updateTime },
      };
    }
    case 'DROP_MENU_DISCOUNTS': {
      const kept = Object.entries(state.priceModified).filter(([id]) => !action.payload.includes(id));
      return { ...state, priceModified: Object.fromEntries(kept) };
    }
    case 'SET_PRODUCT_MENU_DISCOUNT': {
      const tables = Object.entries(action.payload).map(([id, table]) => [id, table ?? noPrices]);
      return {
        ...state,
        productsPriceModified: { ...state.productsPriceModified, ...Object.fromEntries(tables) },
      };
    }
    default:
      return state;
  }
}

/** What is known of the other dishes of their groups stays, unless it was for another cart. */
function withDishes(
  tables: MenuDiscountState['priceModified'],
  dishes: DishPrices,
  versionHash: string | undefined,
): MenuDiscountState['priceModified'] {
  const changed = Object.entries(dishes).map(([groupId, asked]) => {
    const table = byId(tables, groupId);
    const known = table?.versionHash === versionHash ? table : undefined;
    const prices = Object.entries({ ...known?.prices, ...asked }).filter(hasPrice);
    return [groupId, { versionHash, updateTime: known?.updateTime, prices: Object.fromEntries(prices) }];
  });
  return { ...tables, ...Object.fromEntries(changed) };
}

const hasPrice = (entry: [string, number | undefined]): entry is [string, number] => entry[1] !== undefined;
