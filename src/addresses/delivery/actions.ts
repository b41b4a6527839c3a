import type { MapPolygon } from '../maps/types';
import type { MapPoint } from '../types';
import type { StoredSuggest } from './types';

export type MapDeliveryAction =
  | { type: 'MAP_DELIVERY_CHANGE_SUGGESTS'; payload: readonly StoredSuggest[] | null }
  | {
      type: 'MAP_DELIVERY_SELECT_SUGGEST' | 'MAP_DELIVERY_SELECT_SEARCH_STRING_FROM_SUGGEST';
      payload: StoredSuggest;
    }
  | { type: 'MAP_DELIVERY_CHANGE_SEARCH_STATE'; payload: boolean }
  | { type: 'MAP_DELIVERY_CHANGE_SEARCH_STRING'; payload: string }
  | { type: 'MAP_DELIVERY_SET_POLYGONS'; payload: readonly MapPolygon[] }
  | { type: 'MAP_DELIVERY_SELECT_POLYGON'; payload: MapPolygon }
  | { type: 'MAP_DELIVERY_SET_USER_LOCATION'; payload: MapPoint }
  | { type: 'MAP_DELIVERY_CHANGE_LOCATION_PERMISSIONS'; payload: boolean }
  | {
      type:
        | 'MAP_DELIVERY_POLYGON_NOT_FOUND'
        | 'MAP_DELIVERY_REMOVE_SELECTED_SUGGEST'
        | 'MAP_DELIVERY_SELECT_STREET_ONLY_SUGGEST'
        | 'MAP_DELIVERY_RESET_LOCATION'
        | 'MAP_DELIVERY_SET_MAP_IS_READY'
        | 'MAP_DELIVERY_POLYGONS_IS_READY'
        | 'MAP_DELIVERY_RESET';
    };

declare module '../../store/types' {
  interface FeatureActions {
    mapDelivery: MapDeliveryAction;
  }
}
