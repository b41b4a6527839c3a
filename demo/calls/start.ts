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
  // The chain has one configuration for guests of both languages.
  deliveryTimeWarning: ['В час пик ждать дольше · У годину пік чекати довше', '#a15c00'],
  orderCommentMessage: {
    all: { text: 'Аллергия? Позвоните нам · Алергія? Зателефонуйте нам', phone: '+70000000000' },
  },
  debugModeKey: '#debug',
};

/** Pages of the demo's own. The configuration comes before the guest has chosen a town, so it speaks one language. */
const links = (origin: string) => ({
  mainScreenExternalLinks: [
    {
      title: 'О нас',
      description: 'Как лиса открыла ресторан',
      url: `${origin}/about`,
      iconName: 'heart-outline',
    },
  ],
  feedbackReviews: [
    {
      title: 'Лисавета',
      address: 'Центральная площадь, 1',
      linkToReviews: {
        google: { title: 'Отзывы · Відгуки', link: `${origin}/reviews` },
        yandex: { title: 'На карте · На карті', link: `${origin}/reviews?map` },
      },
    },
  ],
});

const recorded = () => true;

export const startCalls: Calls = {
  'GET /api/json/appconfig': ({ demo, origin }) => ({
    // Without a key the application works with street names and forms.
    config: {
      ...config,
      ...links(origin),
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
