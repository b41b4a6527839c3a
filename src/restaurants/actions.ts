import type { AppAction } from '../store/types';
import type {
  BonusSystemAnsweringError,
  CityInfo,
  CityPriceRules,
  DeliveryAndPay,
  GlobalMessage,
  RestaurantContact,
  RestaurantInfo,
  RestaurantPart,
  RestaurantSettings,
  RestaurantsById,
  Street,
  Terminal,
  TerminalSelectOptions,
} from './types';

export type RestaurantsAction =
  | { type: 'FETCH_RESTAURANTS_SUCCESS' | 'SHOW_RESTAURANT_LIST'; restaurants: RestaurantsById }
  | { type: 'GET_RESTAURANT_SETTINGS_SUCCESS'; settings: RestaurantSettings }
  /** The restaurant's offset from UTC, in hours. */
  | { type: 'RESTAURANT_CLOCKS_READ'; GMT: number }
  | {
      type: 'GET_RESTAURANT_INFO_SUCCESS';
      restaurantInfo: RestaurantInfo;
      citiesInfo: Readonly<Record<string, CityInfo>>;
      citiesPriceRules: Readonly<Record<string, CityPriceRules>>;
    }
  | { type: 'RESTAURANT_PART_ASKED'; part: RestaurantPart; at: number }
  /** The guest can't do without these parts as they are now, or without any that may have changed. */
  | { type: 'RESTAURANT_NEEDED'; parts?: readonly RestaurantPart[] }
  | { type: 'SET_TERMINAL_SELECT_OPTIONS'; payload: TerminalSelectOptions }
  | { type: 'FETCH_TERMINALS_SUCCESS'; terminals: readonly Terminal[] }
  | { type: 'SET_SELF_SERVICES_ENABLED'; payload: boolean }
  | { type: 'FETCH_RESTAURANT_DELIVERY_AND_PAY_SUCCESS'; deliveryAndPay: DeliveryAndPay }
  | {
      type: 'FETCH_RESTAURANT_CONTACTS_SUCCESS';
      contacts: Readonly<Record<string, RestaurantContact>>;
    }
  | {
      type:
        | 'GET_RESTAURANT_SETTINGS_ERROR'
        | 'FETCH_TERMINALS_ERROR'
        | 'FETCH_RESTAURANT_DELIVERY_AND_PAY_ERROR'
        | 'FETCH_RESTAURANT_CONTACTS_ERROR';
      error?: unknown;
    }
  | { type: 'CHECK_GLOBAL_RESTAURANT_MESSAGE_SUCCESS'; payload: GlobalMessage }
  | { type: 'SHOW_BONUS_SYSTEM_ANSWERING_ERROR'; payload: BonusSystemAnsweringError }
  | { type: 'FETCH_CITY_STREETS_START'; payload: string }
  | { type: 'FETCH_CITY_STREETS_SUCCESS'; payload: { cityId: string; streets: readonly Street[] } }
  | { type: 'FETCH_CITY_STREETS_ERROR'; error: string };

/** The streets of the city, where the restaurant wants them picked from its list. */
export const updateCityStreets = (cityId: string): RestaurantsAction => ({
  type: 'FETCH_CITY_STREETS_START',
  payload: cityId,
});

/** The guest has read it. */
export const removeGlobalMessage = (): AppAction => ({ type: 'REMOVE_RESTAURANT_GLOBAL_MESSAGE' });

declare module '../store/types' {
  interface FeatureActions {
    restaurants: RestaurantsAction;
  }
}
