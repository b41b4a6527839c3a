/*
 * Turns what happens on the delivery map and in its search into plain actions for the
 * `mapDelivery` reducer. Places found by the geocoder go through `DeliverySuggest` and leave it as
 * plain objects, so the payloads match `StoredSuggest` and the selectors can rebuild the class
 * from them. A place in no zone gets an action type of its own instead of an empty payload.
 */
import type { AppAction } from '../../store/types';
import type { GeoObject } from '../geocoder/types';
import type { MapPolygon } from '../maps/types';
import type { MapPoint } from '../types';
import { DeliverySuggest } from './DeliverySuggest';
import type { StoredSuggest } from './types';

export type MapDeliveryAction =
  | { type: 'MAP_DELIVERY_CHANGE_SUGGESTS'; payload: readonly StoredSuggest[] | null }
  | {
      /**
       * Both carry a whole suggest, but the first settles the address while the second only fills
       * the search and keeps the street waiting.
       */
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
      /**
       * These carry no payload; the reducer takes what it needs from the state, such as the
       * waiting street for `MAP_DELIVERY_SELECT_STREET_ONLY_SUGGEST`.
       */
      type:
        | 'MAP_DELIVERY_POLYGON_NOT_FOUND'
        | 'MAP_DELIVERY_REMOVE_SELECTED_SUGGEST'
        | 'MAP_DELIVERY_SELECT_STREET_ONLY_SUGGEST'
        | 'MAP_DELIVERY_RESET_LOCATION'
        | 'MAP_DELIVERY_SET_MAP_IS_READY'
        | 'MAP_DELIVERY_POLYGONS_IS_READY'
        | 'MAP_DELIVERY_RESET';
    };

/** The page has drawn its map. */
export const setMapIsReady = (): AppAction => ({ type: 'MAP_DELIVERY_SET_MAP_IS_READY' });

/** The page has drawn the zones. */
export const setPolygonsIsReady = (): AppAction => ({ type: 'MAP_DELIVERY_POLYGONS_IS_READY' });

/** @param polygon null for a place that no zone holds */
export const selectPolygon = (polygon: MapPolygon | null): AppAction =>
  polygon
    ? { type: 'MAP_DELIVERY_SELECT_POLYGON', payload: polygon }
    : { type: 'MAP_DELIVERY_POLYGON_NOT_FOUND' };

/** Opens and closes the search. */
export const changeSearchState = (payload: boolean): AppAction => ({
  type: 'MAP_DELIVERY_CHANGE_SEARCH_STATE',
  payload,
});

/**
 * Changes the text alone. The list of suggests stays as it was until `changeSuggests` replaces it.
 */
export const changeSearchString = (payload: string): AppAction => ({
  type: 'MAP_DELIVERY_CHANGE_SEARCH_STRING',
  payload,
});

/** @param found null when there is nothing */
export const changeSuggests = (found: readonly GeoObject[] | null): AppAction => ({
  type: 'MAP_DELIVERY_CHANGE_SUGGESTS',
  payload: found?.map((place) => DeliverySuggest.fromResponse(place).toObject()) ?? null,
});

/** Puts the address on the map. */
export const selectSuggest = (suggest: DeliverySuggest): AppAction => ({
  type: 'MAP_DELIVERY_SELECT_SUGGEST',
  payload: suggest.toObject(),
});

/**
 * Follows the same path as a picked suggest, so it also closes the search and drops a waiting
 * street.
 */
export const selectUserLocation = (place: GeoObject): AppAction =>
  selectSuggest(DeliverySuggest.fromResponse(place, true));

/** Writes the street into the search, where it waits for its house. */
export const selectSearchStringFromSuggest = (suggest: DeliverySuggest): AppAction => ({
  type: 'MAP_DELIVERY_SELECT_SEARCH_STRING_FROM_SUGGEST',
  payload: suggest.toObject(),
});

/** The street will do without a house. */
export const selectStreetOnlySuggest = (): AppAction => ({ type: 'MAP_DELIVERY_SELECT_STREET_ONLY_SUGGEST' });

/**
 * The reducer empties the search text and the suggests along with the address.
 */
export const removeSelectedSuggest = (): AppAction => ({ type: 'MAP_DELIVERY_REMOVE_SELECTED_SUGGEST' });

/**
 * Declaration merging adds this union to the store's own interface, so the path has to name the
 * module that declares `FeatureActions`.
 */
declare module '../../store/types' {
  interface FeatureActions {
    mapDelivery: MapDeliveryAction;
  }
}
