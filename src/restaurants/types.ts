import type { settingsFields } from './readers/settings';

/** One restaurant of the chain, as the list of restaurants names it. */
export interface Restaurant {
  ID: string;
  Name: string;
  /** The restaurant's own server: every request goes there once it is selected. */
  Domain: string;
  /** Absent counts as listed. */
  Active?: boolean;
  SortWeight?: number;
  /** The restaurant's folder in the path of its delivery-zone file. */
  Alias?: string;
}

export type RestaurantsById = Readonly<Record<string, Restaurant>>;

/** What the restaurant's server has set, as far as the application acts on it. */
export type RestaurantSettings = Partial<ReturnType<typeof settingsFields>>;

/** The four questions of `AddressSelectOptions`, as the store keeps them. */
export interface TerminalSelectOptions {
  showAddressSelectAtEntrance?: boolean;
  addressMustBeSelectedAtEntrance?: boolean;
  showAddressSelectBeforeProductAdded?: boolean;
  addressMustBeSelectedBeforeProductAdded?: boolean;
}

export interface Terminal {
  ID: string;
  Name: string;
  Address: string;
  City: string;
  Active?: boolean;
  CanOrderSelfService?: boolean;
  IsTemporarilyNonActive?: boolean;
  TemporarilyUnavailableForDelivery?: boolean;
  NotWorkingOnScheduleNow?: boolean;
  DepartmentID?: string;
  RestaurantID?: string;
  OrganizationID?: string;
  /** More than 0 tables: the point serves in the hall. Tables are numbered from 1. */
  InHallSetting?: { HallTablesNumber: number };
  SelfServiceSetting?: unknown;
  DeliverySetting?: unknown;
  PayTypeSort?: unknown;
}

export interface Department {
  ID: string;
  Name: string;
  Active?: boolean;
  RestaurantID: string;
  Terminals: readonly Terminal[];
}

export interface PriceRule {
  /** Only on rules of a city: those of other cities don't apply. */
  CityID?: string;
  /** The order sum from which the rule applies. */
  SumFrom: number;
  DeliveryPrice: number;
}

/** What a city and its districts have in common. */
export interface DeliveryPlace {
  ID: string;
  Title: string;
  Active?: boolean;
  Weight: number;
  DeliverySum: number;
  DeliverySumPaid: number;
  PriceRules?: readonly PriceRule[];
}

export interface DeliveryDistrict extends DeliveryPlace {
  CityID: string;
  RestaurantID: string;
  /** The first ring is the outline; points are [latitude, longitude]. */
  PolygonConfiguration?: {
    Coordinates: readonly (readonly (readonly [number, number])[])[];
    FillColor: string;
    StrokeColor: string;
  };
  HideIfTerminalIsInactive?: boolean;
  ClearDistrictIfThereIsAStreet?: boolean;
  ClearStreetInComponent?: boolean;
  ClearLocalityInComponent?: boolean;
  ClearLocalityIfThereIsAStreet?: boolean;
  OnlyLastDistrict?: boolean;
  Departments: readonly Department[];
}

/** A city that the restaurant delivers to. */
export interface DeliveryTarget extends DeliveryPlace {
  DistrictsPrices: readonly DeliveryDistrict[];
}

export interface RestaurantHall {
  ID: string;
  Title: string;
  Address: string;
  /** Image paths, one a line. */
  Photos: string;
  Phones: readonly { PhoneNumber: string; Comment: string }[];
  /** Two lines, parted by the first ";". */
  WorkTime: string;
  Latitude: number;
  Longitude: number;
}

export interface RestaurantInfo {
  ID: string;
  Title: string;
  DeliveryTargets: readonly DeliveryTarget[];
  Halls: readonly RestaurantHall[];
}

/** A city with the terminal data that street lists and zone files are asked with. */
export interface CityInfo {
  id: string;
  title: string;
  weight: number;
  districts: readonly DeliveryDistrict[];
  restaurant?: string;
  department?: string;
  organization?: string;
}

export interface SumRule {
  deliveryPrice: number;
  sumFrom: number;
}

export interface DistrictPriceRules {
  deliverySum: number;
  deliverySumPaid: number;
  priceRules?: readonly SumRule[];
}

export interface CityPriceRules extends DistrictPriceRules {
  districts: Readonly<Record<string, DistrictPriceRules>>;
}

export interface DeliveryArea {
  ID: string;
  Name: string;
  Active?: boolean;
  SortWeight: number;
  /** Hex colour, with or without "#". */
  Color: string;
  CitiesInclude: string;
  MinDeliveryPrice: string | number;
}

export interface DeliveryAndPay {
  EnableDeliveryCourier?: boolean;
  EnableSelfService?: boolean;
  EnableInHall?: boolean;
  EnableCashCourier?: boolean;
  EnablePayCardCourier?: boolean;
  EnablePayCardOnline?: boolean;
  DeliveryFree?: boolean;
  DeliveryAreas?: readonly DeliveryArea[];
}

export interface RestaurantContact {
  ID: string;
  Name: string;
  Active?: boolean;
  /** Lines parted by "<br>", like `WorkTime` and `ContactEmail`. */
  Address: string;
  WorkTime: string;
  ContactEmail: string;
  /** Groups parted by "<br>", numbers within a group by ";". */
  ContactPhone: string;
}

export interface GlobalMessage {
  isAllTerminalsDisabled: boolean;
  message: string;
}

/** An entry of a city's street list. */
export interface Street {
  /** The street's name. */
  value: string;
  /** The street's id. */
  data: string;
}

/** Shown when the loyalty system behind the profile doesn't answer. */
export interface BonusSystemAnsweringError {
  body: string;
  onRepeat: () => void;
  onFastBuy: () => void;
}

/** What a restaurant works without, though not well. */
export type RestaurantPart =
  | 'configuration'
  | 'settings'
  | 'info'
  | 'terminals'
  | 'terms'
  | 'orderType'
  | 'contacts'
  | 'viewSettings'
  | 'menu'
  | 'promotions';

export interface RestaurantsState {
  restaurants: RestaurantsById;
  /** The guest must be asked for a restaurant. */
  showRestaurantList: boolean;
  selected: { id?: string; domain?: string };
  restaurantInfo: Partial<RestaurantInfo>;
  deliveryAndPay: DeliveryAndPay | null;
  contacts: Readonly<Record<string, RestaurantContact>> | null;
  globalMessage: GlobalMessage | null;
  /** At least one terminal takes pick-up orders. */
  isSelfserviceEnabled: boolean;
  terminalSelectOptions: TerminalSelectOptions;
  /** Street lists by city. */
  streets: Readonly<Record<string, readonly Street[]>>;
  bonusSystemAnsweringError: BonusSystemAnsweringError | null;
  /** When each part was asked for, in ms by the device's clock; 0 while it is missing. */
  askedAt: Readonly<Partial<Record<RestaurantPart, number>>>;
  settings?: RestaurantSettings;
  citiesInfo?: Readonly<Record<string, CityInfo>>;
  /** By city. */
  priceRules?: Readonly<Record<string, CityPriceRules>>;
  terminals?: readonly Terminal[];
}

declare module '../store/types' {
  interface RootState {
    restaurants: RestaurantsState;
  }
}
