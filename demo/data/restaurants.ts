/*
 * Holds the two restaurants of the demo chain and the settings of each. Other data looks a
 * restaurant up by id through restaurantById, then uses its alias to build ids and its language to
 * choose texts. Settings are kept apart in a record under the same ids, and settingsOf joins the
 * two.
 */
import { BonusSystems } from '../../src/auth/types';
import type { Restaurant, RestaurantSettings } from '../../src/restaurants/types';
import { authVariants } from '../enums';
import { idOf } from './ids';
import type { Language } from './languages';

/** The server adds the address that it listens on for the restaurant. */
export interface DemoRestaurant extends Omit<Restaurant, 'Domain'> {
  Alias: string;
  /**
   * Also ends the names of banner pictures in lower case, so a new value needs its own picture
   * files.
   */
  language: Language;
  town: string;
}

export const tihorechye: DemoRestaurant = {
  ID: idOf('restaurant', 'tihorechye'),
  Name: 'Лисавета в Тихоречье',
  Active: true,
  SortWeight: 1,
  Alias: 'tihorechye',
  language: 'RU',
  town: 'Тихоречье',
};

export const vyshnehrad: DemoRestaurant = {
  ID: idOf('restaurant', 'vyshnehrad'),
  Name: 'Лисавета у Вишнеграді',
  Active: true,
  SortWeight: 2,
  Alias: 'vyshnehrad',
  language: 'UA',
  town: 'Вишнеград',
};

export const restaurants: readonly DemoRestaurant[] = [tihorechye, vyshnehrad];

/**
 * Throws instead of returning undefined, so callers can read the result without a check.
 */
export function restaurantById(id: string): DemoRestaurant {
  const restaurant = restaurants.find((r) => r.ID === id);
  if (!restaurant) throw new Error(`The demo chain has no restaurant ${id}`);
  return restaurant;
}

/** The key that the chain has for the maps. */
export const MAPS_KEY = 'de300000-0000-4000-8000-000000000003';

/**
 * Spread first into each restaurant's settings, so that a key repeated there wins: OneStageCart is
 * true here, but false for vyshnehrad.
 */
const common: RestaurantSettings = {
  BonusSystemEnabled: true,
  QRAuthorizationEnabled: true,
  LoadStreets: true,
  YandexMapKey: MAPS_KEY,
  OneStageCart: true,
  AllowDisableCallback: true,
  CallbackNeeded: 0,
  PriorityServiceDeliveryEnabled: true,
  PriorityServicePickupEnabled: false,
  MindboxEnabled: false,
  WebimEnabled: true,
};

/**
 * GMT is in whole hours and shifts the opening hours of the points. In AddressSelectMapBound the
 * top left corner has the greater latitude and the smaller longitude, such as 55.5 and 40.06
 * against 55.32 and 40.4. AuthVariants keeps the order written, which gives 1, 3, 2.
 */
const settings: Readonly<Record<string, RestaurantSettings>> = {
  [tihorechye.ID]: {
    ...common,
    GMT: 3,
    ServiceFeeEnabled: true,
    ServiceFeePrice: 29,
    PriorityServiceDeliveryPrice: 149,
    AddressSelectOptions: {
      ShowAddressSelectAtEntrance: false,
      AddressMustBeSelectedAtEntrance: false,
      ShowAddressSelectBeforeProductAdded: false,
      AddressMustBeSelectedBeforeProductAdded: false,
      AddressSelectMapBound: {
        TopLeftLat: 55.5,
        TopLeftLng: 40.06,
        BottomRightLat: 55.32,
        BottomRightLng: 40.4,
      },
    },
  },
  [vyshnehrad.ID]: {
    ...common,
    GMT: 2,
    AuthType: BonusSystems.PASSWORD,
    AuthVariants: [authVariants.sms, authVariants.call, authVariants.telegram],
    ServiceFeeEnabled: false,
    OneStageCart: false,
    PriorityServiceDeliveryPrice: 59,
    AddressSelectOptions: {
      ShowAddressSelectAtEntrance: false,
      AddressMustBeSelectedAtEntrance: false,
      ShowAddressSelectBeforeProductAdded: false,
      AddressMustBeSelectedBeforeProductAdded: false,
      AddressSelectMapBound: {
        TopLeftLat: 49.3,
        TopLeftLng: 31.76,
        BottomRightLat: 49.17,
        BottomRightLng: 32.0,
      },
    },
  },
};

/**
 * An unknown id throws in restaurantById. The empty object is only for a listed restaurant that
 * has no entry in settings.
 */
export const settingsOf = (restaurantId: string): RestaurantSettings =>
  settings[restaurantById(restaurantId).ID] ?? {};
