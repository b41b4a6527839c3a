import type { Calls } from '../call';
import { settingsOf } from '../data/restaurants';
import { terminalsOf } from '../data/terminals';
import { contactsOf, deliveryAndPayOf, restaurantInfoOf } from '../stopgap';

export const restaurantCalls: Calls = {
  'GET /api/v2/json/restaurant/settings': ({ restaurant }) => settingsOf(restaurant.ID),
  'GET /api/json/restaurant': ({ restaurant }) => ({ [restaurant.ID]: restaurantInfoOf(restaurant.ID) }),
  'GET /api/json/deliveryAndPay': ({ restaurant }) => deliveryAndPayOf(restaurant.ID),
  'GET /api/json/terminals': ({ restaurant }) => terminalsOf(restaurant.ID),
  'GET /api/json/RestaurantContacts': ({ restaurant }) => ({ Contacts: contactsOf(restaurant.ID) }),
  'GET /api/json/unavailableTerminalsMessage': () => ({ allTerminalsDisabled: false, message: '' }),
  'GET /api/json/vue-settings': () => ({ HeaderEnableSearch: true }),
  'GET /api/json/imagessizes': () => ({
    Group: { Width: 400, Height: 357 },
    ProductSmall: { Width: 300, Height: 232 },
    ProductNormal: { Width: 450, Height: 348 },
    EventSmall: { Width: 719, Height: 430 },
    EventBannerMobile: { Width: 1160, Height: 360 },
    OfferImage: { Width: 600, Height: 400 },
  }),
};
