import type { AppAction } from '../store/types';
import type { MenuState } from './types';

const initialState: MenuState = {
  categories: [],
  products: {},
  modifiers: {},
  constructors: {},
  modifiersGroups: {},
  actions: [],
  banners: [],
  favoriteProducts: [],
  favoritesLoading: false,
  dataLoading: false,
  dataRefreshing: false,
  restaurantSettingsLoading: false,
};

export function data(state = initialState, action: AppAction): MenuState {
  switch (action.type) {
    case 'FULL_RESET':
      return initialState;
    case 'DATA_FETCH_START':
      return { ...state, dataLoading: true };
    case 'DATA_FETCH_SUCCESS': {
      const { type, ...menu } = action;
      // Whatever was asked for before isn't waited for any more.
      return {
        ...state,
        ...menu,
        dataLoading: false,
        dataRefreshing: false,
        restaurantSettingsLoading: true,
      };
    }
    case 'DATA_FETCH_ERROR':
      return { ...state, dataLoading: false };
    case 'REFRESH_DATA_START':
      return { ...state, dataRefreshing: true };
    case 'REFRESH_DATA_ERROR':
      return { ...state, dataRefreshing: false };
    case 'SET_FAVORITE_PRODUCTS':
      return { ...state, favoriteProducts: [...action.payload], favoritesLoading: false };
    case 'CHANGE_GET_FAVORITE_PRODUCTS_LOADING':
      return { ...state, favoritesLoading: action.payload };
    case 'FETCH_ACTIONS_SUCCESS':
      return { ...state, banners: action.banners, actions: action.activeActions };
    case 'FETCH_PRESENTS_SUCCESS':
      return { ...state, presents: action.presents.map(({ ProductID }) => ProductID) };
    default:
      return state;
  }
}
