/*
 * Defines the actions of the address map for the store, with functions that make some of them. The
 * declaration at the end adds them to the store's own types, which lets these functions return an
 * AppAction.
 */
import type { AppAction } from '../../store/types';
import type { BoundingBox, MapPoint } from '../types';
import type { MapPickedAddress, MapPickedDistrict } from './types';

/**
 * The type decides the payload, so a reducer that switches on `type` gets the payload's type
 * without a cast.
 */
export type MapsAction =
  | { type: 'MAPS_ADDRESS_CHANGE'; payload: MapPickedAddress }
  | { type: 'CHANGE_MAP_DISTRICT'; payload: MapPickedDistrict }
  | { type: 'RESET_MAP_ADDRESS'; payload: MapPoint }
  | { type: 'TOGGLE_SEARCH'; payload: boolean }
  | { type: 'SET_SEARCH_BOUNDING_BOX'; payload: BoundingBox }
  | { type: 'CHANGE_MAP_ZOOM'; payload: number }
  | { type: 'GET_VALID_API_KEY_SUCCESS'; payload: string }
  /** With words for the guest, unless the service has refused all keys. */
  | { type: 'GET_VALID_API_KEY_ERROR'; payload: string }
  | {
      /**
       * These carry no payload and therefore share one member of the union.
       */
      type: 'GET_VALID_API_KEY_START' | 'RESET_MAPS_API_KEY_ERROR' | 'DISABLE_MAPS_FOR_ORDER' | 'RESET_MAPS';
    };

/** What the page has found at the marker. */
export const changeAddress = (payload: MapPickedAddress): AppAction => ({
  type: 'MAPS_ADDRESS_CHANGE',
  payload,
});

/** The marker stands outside all districts. */
export const resetMapAddress = (payload: MapPoint): AppAction => ({ type: 'RESET_MAP_ADDRESS', payload });

export const toggleSearch = (payload: boolean): AppAction => ({ type: 'TOGGLE_SEARCH', payload });

export const setSearchBoundingBox = (payload: BoundingBox): AppAction => ({
  type: 'SET_SEARCH_BOUNDING_BOX',
  payload,
});

export const resetMapsApiKeyError = (): AppAction => ({ type: 'RESET_MAPS_API_KEY_ERROR' });

/**
 * Merges into the interface of the store and exists for types only; nothing of it runs. The key
 * must be unique among the features.
 */
declare module '../../store/types' {
  interface FeatureActions {
    maps: MapsAction;
  }
}
