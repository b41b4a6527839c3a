/** [latitude, longitude] in degrees. Only the geocoder's own texts name the longitude first. */
export type MapPoint = readonly [number, number];

/** The south-western and the north-eastern corner. */
export type BoundingBox = readonly [MapPoint, MapPoint];

/** A part of an address found by the geocoder, such as its street. They come from the country down to the house. */
export interface AddressComponent {
  kind: string;
  name: string;
}

/** The delivery address that the server holds for the order. */
export interface ServerAddress {
  CityID?: string;
  DistrictID?: string;
  DepartmentID?: string;
  TerminalID?: string;
  OrderDeliveryType?: number;
  Street?: string;
  House?: string;
  Corpus?: string;
  Doorway?: string;
  Floor?: string;
  Apartment?: string;
  Intercom?: string;
  AddressCoordinates?: { Latitude: number; Longitude: number };
}

/** A saved address as the device and the store keep it. */
export interface StoredAddress {
  /** The application's own id of the address. */
  app_id: string;
  /** Empty while the server doesn't hold the address. */
  server_id: string | number;
  cityId?: string;
  districtId?: string;
  departmentId: string;
  terminalId?: string;
  house: string;
  restaurantId: string;
  street: string;
  streetId: string;
  office: string;
  deleted: boolean;
  cityName: string;
  changedToAddressId: string | number;
  cityNameForGeocode: string;
  doorway: string;
  corpus: string;
  areaNameForGeocode: string;
  apartment: string;
  building: string;
  intercom: string;
  addressType: string;
  floor: string;
  /** May be chosen for delivery. */
  isActive: boolean;
  /** Of an address picked on the map. */
  coords: MapPoint | null;
  coordsLastUpdateTime?: number;
  districtTitle?: string;
  /** An `addressInactiveCodes` value. */
  inactiveCode: number;
  addressComponents?: readonly AddressComponent[] | null;
  clearDistrictIfThereIsAStreet: boolean;
  clearStreetInComponent: boolean;
  clearLocalityInComponent: boolean;
  clearLocalityIfThereIsAStreet: boolean;
  onlyLastDistrict: boolean;
  version?: number;
  orderDeliveryType?: number;
}

/** A saved address as the server takes it. Keys go out in this order. */
export interface ApiAddress {
  Id: string | number | null;
  CityID?: string;
  AreaID?: string;
  CloserDepartmentID?: string;
  CloserTerminalID?: string;
  CityName?: string;
  House: string;
  RestaurantID?: string;
  Street: string;
  StreetID: string;
  Office: string;
  Corpus: string;
  Doorway: string;
  Apartment: string;
  intercom: string;
  Floor: string;
  OrderDeliveryType?: number;
}

/** The choice of a delivery address for the order. Keys go out in this order, each only when it is set. */
export interface AddressChangeParams {
  isDelivery: true;
  cityID?: string;
  districtID?: string;
  departmentID?: string;
  terminalID?: string;
  street?: string;
  house?: string;
  corpus?: string;
  doorway?: string;
  floor?: string;
  apartment?: string;
  intercom?: string;
  latitude?: number;
  longitude?: number;
  addressString?: string;
  orderDeliveryType?: number;
}

/** What kind of place a delivery goes to: the server's codes. */
export const DeliveryAddressType = { Unset: 0, Flat: 1, House: 2, Org: 3 } as const;

/** Why a saved address can't be chosen. */
export const addressInactiveCodes = {
  /** The street isn't in the city's street list. */
  STREET_ID_NOT_FOUND: 1,
  /** An address from the map that couldn't be brought up to date. */
  VERSION_ERROR: 2,
  /** No active district holds the point. */
  DISTRICT_DISABLED: 3,
} as const;

/** What the guest can do about an address that can't be chosen. */
export const inactiveAddressActions = { DELETE: 1, EDIT: 2, CANCEL: 3 } as const;
export type InactiveAddressAction = (typeof inactiveAddressActions)[keyof typeof inactiveAddressActions];

export interface AddressError {
  readonly reason: string;
  /** In the order in which they are offered. */
  readonly actions: readonly InactiveAddressAction[];
}

/** What the guest says of a place beyond its street. */
interface AddressDetails {
  house: string;
  corpus: string;
  /** A `DeliveryAddressType`. */
  orderDeliveryType: number;
  /** Of an organisation: the office. */
  apartment: string;
  doorway: string;
  floor: string;
  intercom: string;
}

/** An entry picked from a list. */
interface Picked {
  readonly id: string;
  readonly value: string;
}

/** A typed address, as its form hands it over. */
export interface AddressForm extends AddressDetails {
  city: Picked;
  cityId: string;
  district: Picked;
  street: string | Picked;
}

/** The details of an address picked on the map, as their form hands them over. */
export type MapAddressForm = AddressDetails;

/** The details of a saved address, for the form that begins with them. */
export interface AddressEditForm extends Omit<AddressDetails, 'orderDeliveryType'> {
  building: string;
  orderDeliveryType?: number;
}

/** What the map address form doesn't know of the place that was picked. */
export interface MapAddressPlace {
  cityName: string;
  cityId: string;
  restaurantId?: string;
  departmentId: string;
  districtId: string;
  terminalId: string;
  coords: MapPoint;
  streetId?: string | null;
  addressComponents: readonly AddressComponent[];
}

export interface AddressState {
  /** The newest first. */
  addressList: readonly StoredAddress[];
  /** How the last reading of the list goes. A failed one leaves the list as it was. */
  addressListLoad: 'done' | 'running' | 'failed';
  /** The `app_id` of the address chosen for delivery. */
  deliveryAddress: string | null;
  /** The server is being told of that address. */
  changeAddressInProgress: boolean;
  /** Why the server has refused it. */
  serverDeliveryTerminalError: string | null;
}

declare module '../store/types' {
  interface RootState {
    address: AddressState;
  }
}
