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

export function mapDelivery(state = initialState, _action: AppAction): MapDeliveryState {
  return state;
}
