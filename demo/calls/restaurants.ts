/*
 * Answers the application's questions about one restaurant: its settings, address data, terminals,
 * contacts, order times and what its shop shows. Most handlers look up data by the ID of the
 * restaurant that the call came for, and those whose answer depends on the time pass demo.now(),
 * so moving the demo's clock moves them too. The rest return fixed values that are the same for
 * both restaurants' languages.
 */
import { type Calls, Refusal } from '../call';
import { captchaKeys, captchaTypeOf } from '../captcha';
import { chatAccountOf } from '../chat/routes';
import { contactsOf } from '../data/contacts';
import { deliveryAndPayOf, restaurantInfoOf } from '../data/geography';
import { imageSizes } from '../data/imageSizes';
import { settingsOf } from '../data/restaurants';
import { pointByTerminalId, terminalsOf } from '../data/terminals';
import { orderPeriods } from '../schedule';

/** Which fields, buttons and warnings the restaurant's shop shows. */
const viewSettings = {
  HeaderEnableSearch: true,
  CabinetShowNotifySms: true,
  CabinetShowNotifyEmail: true,
  CartExtraPriceStrikethrough: true,
  CartExtraUseLongNames: true,
  PersonalInfoShowNoCutleryOption: true,
  OrderDeliveryTypeEnable: true,
  OrderDeliveryTypeShowFlat: true,
  OrderDeliveryTypeShowHouse: true,
  OrderDeliveryTypeShowOrg: true,
  AverageTimeWarningWhenThereIsDelay: true,
  AverageTimeDisplayWarning: true,
  AverageTimeDisplayWarningThreshold: 10,
  Theme: {
    OfferCartMessageTextBackgroundColor: '#fdf0d5',
    OfferCartMessageTextColor: '#5b4300',
    SearchHighlightBackgroundColor: '#ffe08a',
  },
};

/** E-mail, text message, paper. One restaurant sends text messages only. */
const receiptsOf = {
  RU: [1, 2, 3].map((Type) => ({ Type, SortWeight: Type })),
  UA: [{ Type: 2, SortWeight: 1 }],
};

/**
 * Keys join the method and the path. In the settings answer the restaurant's own settings are
 * spread last, so one of them wins over an earlier field of the same name. For a restaurant with
 * language UA, vue-settings lists the single receipt type 2 and turns FeedbackShowDepartments on;
 * for RU it lists types 1, 2 and 3 and leaves it off.
 */
export const restaurantCalls: Calls = {
  'GET /api/v2/json/restaurant/settings': ({ restaurant }) => ({
    AuthType: 0,
    AuthVariants: [0, 1],
    CaptchaType: captchaTypeOf(restaurant),
    ...captchaKeys,
    WebimAccountName: chatAccountOf(restaurant.Alias),
    ...settingsOf(restaurant.ID),
  }),
  'GET /api/json/restaurant': ({ demo, restaurant }) => ({
    [restaurant.ID]: restaurantInfoOf(restaurant.ID, demo.now()),
  }),
  'GET /api/json/deliveryAndPay': ({ restaurant }) => deliveryAndPayOf(restaurant.ID),
  'GET /api/json/terminals': ({ demo, restaurant }) => terminalsOf(restaurant.ID, demo.now()),
  'GET /api/json/RestaurantContacts': ({ restaurant }) => ({ Contacts: contactsOf(restaurant.ID) }),
  'GET /api/json/unavailableTerminalsMessage': () => ({ allTerminalsDisabled: false, message: '' }),
  'GET /api/json/limitOrderPeriod': ({ demo, query }) => {
    // A call without a terminal takes the same way out as one with an unknown id: no point, so it
    // is refused.
    const point = pointByTerminalId(query.terminal ?? '');
    if (!point) throw new Refusal(1, 'No such terminal');
    return orderPeriods(point, demo.now());
  },
  'GET /api/json/vue-settings': ({ restaurant }) => ({
    ...viewSettings,
    ReceiptSendTypes: receiptsOf[restaurant.language],
    FeedbackShowDepartments: restaurant.language === 'UA',
  }),
  'GET /api/json/imagessizes': () => imageSizes,
};
