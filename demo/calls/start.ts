import { type Calls, Refusal } from '../call';
import { MAPS_KEY, restaurants } from '../data/restaurants';
import { storiesAt } from '../data/stories';
import { PaymentType, PointsType } from '../enums';

const enums: Readonly<Record<string, Readonly<Record<string, number>>>> = { PointsType, PaymentType };

/** The application's remote configuration. */
const config = {
  usedLanguage: Object.fromEntries(restaurants.map(({ ID, language }) => [ID, language])),
  showCartOffers: true,
  menuFiltersEnabled: true,
  showRestaurantsScreen: true,
  clickToCallEnabled: true,
  enableCallback: true,
  showScaleGiftCartMessage: true,
  useSafeDelivery: true,
  debugModeKey: '#debug',
};

const recorded = () => true;

export const startCalls: Calls = {
  'GET /api/json/appconfig': ({ demo, origin }) => ({
    // Without a key the application works with street names and forms.
    config: {
      ...config,
      ...(demo.maps && { mapsApiKey: MAPS_KEY }),
      ...(demo.stories && { stories: storiesAt(origin) }),
    },
  }),
  'GET /api/json/newssid': ({ demo }) => demo.sessions.create().id,
  'GET /api/json/enum': ({ query }) => {
    const name = query.name ?? '';
    if (!Object.hasOwn(enums, name)) throw new Refusal(1, `No enumeration ${name}`);
    return enums[name];
  },
  /** How far this clock is ahead of the device's, in milliseconds. */
  'GET /api/json/timediff': ({ demo, query }) => demo.now() - Number(query.user_t_now ?? demo.now()),
  'GET /api/json/restaurants': ({ demo, hostname }) =>
    Object.fromEntries(
      demo.listed().map(({ ID, Name, Active, SortWeight, Alias }) => {
        const Domain = `${hostname}:${demo.ports.get(ID)}`;
        return [ID, { ID, Name, Domain, Active, SortWeight, Alias }];
      }),
    ),
  'POST /api/log': recorded,
  'POST /api/json/setStateSource': recorded,
  'POST /api/json/deviceInfo': recorded,
  'POST /api/json/pushregistration': recorded,
};
