import type { AppAction } from '../store/types';
import type { RestaurantsState } from './types';

const initialState: RestaurantsState = {
  restaurants: {},
  showRestaurantList: false,
  selected: {},
  restaurantInfo: {},
  deliveryAndPay: null,
  contacts: null,
  globalMessage: null,
  isSelfserviceEnabled: true,
  terminalSelectOptions: {},
  streets: {},
  bonusSystemAnsweringError: null,
  askedAt: {},
};

export function restaurants(state = initialState, action: AppAction): RestaurantsState {
  switch (action.type) {
    case 'FETCH_RESTAURANTS_SUCCESS':
      return { ...state, restaurants: action.restaurants };
    case 'SHOW_RESTAURANT_LIST':
      return { ...state, showRestaurantList: true, restaurants: action.restaurants };
    case 'RESTAURANT_SELECTED':
      return {
        ...state,
        showRestaurantList: false,
        selected: { id: action.restaurant, domain: action.domain },
      };
    case 'GET_RESTAURANT_SETTINGS_SUCCESS':
      return { ...state, settings: action.settings };
    case 'RESTAURANT_CLOCKS_READ':
      return { ...state, settings: state.settings && { ...state.settings, GMT: action.GMT } };
    case 'GET_RESTAURANT_INFO_SUCCESS':
      return {
        ...state,
        restaurantInfo: action.restaurantInfo,
        citiesInfo: action.citiesInfo,
        priceRules: action.citiesPriceRules,
      };
    case 'RESTAURANT_PART_ASKED':
      return { ...state, askedAt: { ...state.askedAt, [action.part]: action.at } };
    case 'SET_TERMINAL_SELECT_OPTIONS':
      return { ...state, terminalSelectOptions: action.payload };
    case 'FETCH_TERMINALS_SUCCESS':
      return { ...state, terminals: action.terminals };
    case 'SET_SELF_SERVICES_ENABLED':
      return { ...state, isSelfserviceEnabled: action.payload };
    case 'FETCH_RESTAURANT_DELIVERY_AND_PAY_SUCCESS':
      return { ...state, deliveryAndPay: action.deliveryAndPay };
    case 'FETCH_RESTAURANT_CONTACTS_SUCCESS':
      return { ...state, contacts: action.contacts };
    case 'CHECK_GLOBAL_RESTAURANT_MESSAGE_SUCCESS':
      return { ...state, globalMessage: action.payload };
    case 'REMOVE_RESTAURANT_GLOBAL_MESSAGE':
      return { ...state, globalMessage: null };
    case 'SHOW_BONUS_SYSTEM_ANSWERING_ERROR':
      return { ...state, bonusSystemAnsweringError: action.payload };
    case 'REMOVE_BONUS_SYSTEM_ANSWERING_ERROR':
      return { ...state, bonusSystemAnsweringError: null };
    case 'FETCH_CITY_STREETS_SUCCESS':
      return { ...state, streets: { ...state.streets, [action.payload.cityId]: action.payload.streets } };
    case 'FULL_RESET':
      return { ...initialState, restaurants: state.restaurants };
    default:
      return state;
  }
}
