/*
 * Keeps the state of the delivery map: the zones, the chosen address and its zone, the search, and
 * the guest's location. An address and its zone arrive in separate actions, so for a while the
 * zone fields can still describe the previous address. A street without a house waits in
 * `streetOnlySuggest` until it is accepted, replaced or dropped.
 */
import type { AppAction } from '../../store/types';
import type { MapDeliveryState } from './types';

const initialState: MapDeliveryState = {
  suggests: null,
  selectedSuggest: null,
  streetOnlySuggest: null,
  searchState: false,
  searchString: '',
  polygons: null,
  isMapsValid: false,
  selectedPolygon: null,
  outOfPolygon: false,
  userLocation: null,
  locationPermissions: null,
  mapIsReady: false,
  polygonsIsReady: false,
};

const emptySearch = { searchString: '', suggests: null };

export function mapDelivery(state = initialState, action: AppAction): MapDeliveryState {
  switch (action.type) {
    case 'MAP_DELIVERY_SET_POLYGONS':
      // An empty list still differs from null: the zones are known, but there are none to draw.
      return { ...state, polygons: action.payload, isMapsValid: action.payload.length > 0 };
    case 'MAP_DELIVERY_SET_MAP_IS_READY':
      return { ...state, mapIsReady: true };
    case 'MAP_DELIVERY_POLYGONS_IS_READY':
      return { ...state, polygonsIsReady: true };
    case 'MAP_DELIVERY_SELECT_POLYGON':
      return { ...state, selectedPolygon: action.payload, outOfPolygon: false, streetOnlySuggest: null };
    case 'MAP_DELIVERY_POLYGON_NOT_FOUND':
      return { ...state, selectedPolygon: null, outOfPolygon: true };

    case 'MAP_DELIVERY_CHANGE_SEARCH_STATE':
      // Closing empties the search. On opening, the spread of `false` adds nothing, so text and
      // suggests stay.
      return { ...state, ...(!action.payload && emptySearch), searchState: action.payload };
    case 'MAP_DELIVERY_CHANGE_SEARCH_STRING':
      return { ...state, searchString: action.payload };
    case 'MAP_DELIVERY_CHANGE_SUGGESTS':
      return { ...state, suggests: action.payload };
    case 'MAP_DELIVERY_SELECT_SUGGEST':
      return {
        ...state,
        selectedSuggest: action.payload,
        searchState: false,
        streetOnlySuggest: null,
        suggests: null,
      };
    case 'MAP_DELIVERY_SELECT_SEARCH_STRING_FROM_SUGGEST':
      // The space at the end lets the house number follow directly: "Липовая" becomes "Липовая ".
      return {
        ...state,
        searchString: `${action.payload.name} `,
        suggests: null,
        streetOnlySuggest: action.payload,
      };
    case 'MAP_DELIVERY_SELECT_STREET_ONLY_SUGGEST':
      // `state` is still the old one here, so the street is read before it is cleared. Without a
      // waiting street the selected address becomes null.
      return {
        ...state,
        ...emptySearch,
        selectedSuggest: state.streetOnlySuggest,
        streetOnlySuggest: null,
        searchState: false,
      };
    case 'MAP_DELIVERY_REMOVE_SELECTED_SUGGEST':
      return { ...state, ...emptySearch, selectedSuggest: null };

    case 'MAP_DELIVERY_RESET_LOCATION':
      return { ...state, userLocation: null };
    case 'MAP_DELIVERY_SET_USER_LOCATION':
      // Having a position implies that access to it was granted.
      return { ...state, userLocation: action.payload, locationPermissions: true };
    case 'MAP_DELIVERY_CHANGE_LOCATION_PERMISSIONS':
      return { ...state, locationPermissions: action.payload };
    case 'MAP_DELIVERY_RESET':
      return initialState;
    default:
      return state;
  }
}
