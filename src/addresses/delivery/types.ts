import type { GeocoderMetaData } from '../geocoder/types';
import type { MapPolygon } from '../maps/types';
import type { MapPoint } from '../types';

/** A place that the geocoder suggests, as the store keeps it. */
export interface StoredSuggest {
  name: string;
  description: string;
  /** Absent when the geocoder doesn't say where it lies. */
  point?: MapPoint;
  properties?: GeocoderMetaData;
  /** Where the guest is. */
  isLocation: boolean;
}

export interface MapDeliveryState {
  suggests: readonly StoredSuggest[] | null;
  /** The address on the map. */
  selectedSuggest: StoredSuggest | null;
  /** A street picked from the list, which still lacks its house. */
  streetOnlySuggest: StoredSuggest | null;
  /** The search is open. */
  searchState: boolean;
  searchString: string;
  /** The delivery zones; null until they are known. */
  polygons: readonly MapPolygon[] | null;
  /** There are zones to show. */
  isMapsValid: boolean;
  selectedPolygon: MapPolygon | null;
  /** The address on the map lies in no zone. */
  outOfPolygon: boolean;
  userLocation: MapPoint | null;
  /** Null until the position has been asked for. */
  locationPermissions: boolean | null;
  /** The page has drawn its map. */
  mapIsReady: boolean;
  /** The page has drawn the zones. */
  polygonsIsReady: boolean;
}

declare module '../../store/types' {
  interface RootState {
    mapDelivery: MapDeliveryState;
  }
}
