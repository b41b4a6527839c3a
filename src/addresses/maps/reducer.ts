import type { AppAction } from '../../store/types';
import type { MapsState } from './types';

const initialState: MapsState = {
  dataLoaded: false,
  districts: null,
  showSearch: false,
  searchBoundingBox: null,
  mapDistrict: null,
  address: null,
  mapZoom: 13,
  apiKey: null,
  apiKeyError: null,
  invalidTerminals: [],
  checkInvalidTerminalsInProgress: false,
  ignoreMapsForOrder: false,
};

export function mapsReducer(state = initialState, _action: AppAction): MapsState {
  return state;
}
