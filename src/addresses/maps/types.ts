import type { DeliveryPrice, DeliveryRuleLine } from '../../restaurants/delivery/PriceService';
import type { DeliveryDistrict } from '../../restaurants/types';
import type { AddressComponent, BoundingBox, MapPoint } from '../types';

/** A delivery district on the map, with the point that cooks for it. */
export interface MapDistrict
  extends Pick<DeliveryDistrict, 'PriceRules' | 'DeliverySum' | 'DeliverySumPaid'> {
  restaurantId: string;
  cityId: string;
  districtId: string;
  departmentId: string;
  terminalId: string;
  /** Not shown while its point takes no orders. */
  hideIfInactive?: boolean;
  /** Its point takes orders. */
  isActive: boolean;
  title: string;
  weight: number;
  polygonConfig: {
    /** The first ring is the outline. */
    coords: readonly (readonly MapPoint[])[];
    fillColor: string;
    strokeColor: string;
  };
  clearDistrictIfThereIsAStreet: boolean;
  clearStreetInComponent: boolean;
  clearLocalityInComponent: boolean;
  clearLocalityIfThereIsAStreet: boolean;
  onlyLastDistrict: boolean;
}

/** What the cart's sum means in a district. */
type DistrictTerms = Pick<
  DeliveryPrice,
  'deliveryPrice' | 'deliverySum' | 'freeDeliveryFrom' | 'isValidForOrder'
>;

/** A district as the pages of the maps draw it. */
export interface MapPolygon extends Partial<DistrictTerms> {
  coordinates: readonly (readonly MapPoint[])[];
  districtId: string;
  terminalId: string;
  cityId: string;
  isActiveNow: boolean;
  /** The delivery terms in words. */
  priceString: readonly DeliveryRuleLine[];
  polygonTitle: string;
  fillColor: string;
  strokeColor: string;
  weight: number;
}

/** A district as the map on which addresses are picked needs it. */
export type PricedMapPolygon = MapPolygon & DistrictTerms;

/** The district under the marker. */
export type MapPickedDistrict = Pick<
  MapPolygon,
  'districtId' | 'cityId' | 'isActiveNow' | 'polygonTitle' | 'priceString'
> &
  DistrictTerms;

/** What the page has found at the marker. Only the point is known outside the districts. */
export interface MapPickedAddress {
  /** Where the guest has put the marker. */
  coords: MapPoint;
  /** Null where street and house aren't told apart. */
  street?: string | null;
  house?: string | null;
  localities?: readonly string[];
  premiseNumber?: string;
  thoroughfare?: string;
  addressComponents?: readonly AddressComponent[];
}

/** Whether a place that was picked will do for an address. */
export const addressStatus = { VALID: 1, WITHOUT_HOUSE: 2, INVALID: 3 } as const;
export type AddressStatus = (typeof addressStatus)[keyof typeof addressStatus];

export interface MapsState extends Partial<DistrictTerms> {
  dataLoaded: boolean;
  districts: readonly MapDistrict[] | null;
  showSearch: boolean;
  /** Where addresses are looked for: around all districts. */
  searchBoundingBox: BoundingBox | null;
  /** The id of the district under the marker, and of its city. */
  mapDistrict: string | null;
  mapCity?: string | null;
  /** The district's delivery terms in words. */
  priceRules?: readonly DeliveryRuleLine[];
  address: MapPickedAddress | null;
  /** The address isn't known yet where the marker stands now: the one above belongs to an earlier place. */
  isAddressPending: boolean;
  mapZoom: number;
  /** The key that the maps service takes. */
  apiKey: string | null;
  /** Stands in place of the map when it takes none. */
  apiKeyError: string | null;
  /** The map is left out of the order for now. */
  ignoreMapsForOrder: boolean;
}

declare module '../../store/types' {
  interface RootState {
    maps: MapsState;
  }
}
