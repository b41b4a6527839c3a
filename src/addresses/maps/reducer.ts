import type { AppAction } from '../../store/types';
import type { MapsState } from './types';

const initialState: MapsState = {
  dataLoaded: false,
  districts: null,
  showSearch: false,
  searchBoundingBox: null,
  mapDistrict: null,
  address: null,
  isAddressPending: false,
  mapZoom: 13,
  apiKey: null,
  apiKeyError: null,
  ignoreMapsForOrder: false,
};

export function mapsReducer(state = initialState, action: AppAction): MapsState {
  switch (action.type) {
    case 'MAPS_ADDRESS_CHANGE':
      return { ...state, address: action.payload, isAddressPending: false };
    case 'CHANGE_MAP_DISTRICT': {
      const { districtId, cityId, priceString, ...district } = action.payload;
      return {
        ...state,
        isAddressPending: true,
        mapDistrict: districtId,
        mapCity: cityId,
        deliveryPrice: district.deliveryPrice,
        deliverySum: district.deliverySum,
        isValidForOrder: district.isValidForOrder,
        freeDeliveryFrom: district.freeDeliveryFrom,
        priceRules: priceString,
      };
    }
    case 'RESET_MAP_ADDRESS': {
      const { deliveryPrice, deliverySum, isValidForOrder, ...rest } = state;
      return {
        ...rest,
        address: { coords: action.payload },
        isAddressPending: false,
        mapDistrict: null,
        mapCity: null,
      };
    }
    case 'TOGGLE_SEARCH':
      return { ...state, showSearch: action.payload };
    case 'SET_SEARCH_BOUNDING_BOX':
      return { ...state, searchBoundingBox: action.payload };
    case 'CHANGE_MAP_ZOOM':
      return { ...state, mapZoom: action.payload };
    case 'GET_VALID_API_KEY_START':
      return { ...state, apiKey: null };
    case 'GET_VALID_API_KEY_SUCCESS':
      return { ...state, apiKey: action.payload, apiKeyError: null };
    case 'GET_VALID_API_KEY_ERROR':
      return { ...state, apiKey: null, apiKeyError: action.payload };
    case 'RESET_MAPS_API_KEY_ERROR':
      return { ...state, apiKey: null, apiKeyError: null };
    case 'DISABLE_MAPS_FOR_ORDER':
      // Nothing else is known of the maps until they are opened again.
      return { ignoreMapsForOrder: true } as MapsState;
    case 'RESET_MAPS':
      return initialState;
    default:
      return state;
  }
}
