import type { AppAction } from '../store/types';
import type { MenuRecords } from './types';

export type MenuAction =
  | ({ type: 'DATA_FETCH_SUCCESS' } & MenuRecords)
  | { type: 'SET_FAVORITE_PRODUCTS'; payload: readonly string[] }
  | { type: 'CHANGE_GET_FAVORITE_PRODUCTS_LOADING'; payload: boolean }
  | { type: 'FETCH_PRESENTS_SUCCESS'; presents: readonly { ProductID: string }[] };

/** Asks for what the guest's cart makes of the favourites' prices. */
export const getFavoritesDiscount = (): AppAction => ({ type: 'GET_FAVORITES_MENU_DISCOUNT' });

declare module '../store/types' {
  interface FeatureActions {
    menu: MenuAction;
  }
}
