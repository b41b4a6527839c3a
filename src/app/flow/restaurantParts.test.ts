import { Address } from '../../addresses/Address';
import { fetchClientState } from '../../cart/clientState/thunks';
import { onOrderScreenShown } from '../../checkout/order/thunks';
import { AppConfigService } from '../../core/AppConfigService';
import { CacheService } from '../../core/CacheService';
import { DeviceService } from '../../core/DeviceService';
import { globals } from '../../core/globals';
import { Injector } from '../../core/Injector';
import { NotificationService } from '../../core/push/NotificationService';
import { AnalyticsService } from '../../core/reporting/AnalyticsService';
import { type FakeAnswers, fakeServer } from '../../core/server/fakeServer';
import { updateNomenclature } from '../../menu/thunks';
import { doAfterTerminalChanged } from '../../restaurants/terminals/thunks';
import { TerminalTimeManager } from '../../restaurants/timing/TerminalTimeManager';
import type { RestaurantPart } from '../../restaurants/types';
import { ViewSettingsService, ZelvosettingsService } from '../../restaurants/viewSettings';
import { restaurantStageSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import type { AppStore } from '../store';
import { storeWith } from '../storeWith';
import { onRestaurantSelectedV2 } from './restaurantLoad';
import { readMissingParts } from './restaurantParts';

const kitchen = { ID: 'T1', DepartmentID: 'DEP', Active: true, CanOrderSelfService: true };
const district = {
  ID: 'D1',
  Active: true,
  Title: 'Центр',
  Departments: [{ ID: 'DEP', Active: true, Terminals: [kitchen] }],
};
const promotion = { ID: 'A1', Active: { Enable: 1 }, Perpetual: true };
const home = new Address({
  ...{ app_id: 'HOME', cityId: 'C1', districtId: 'D1', departmentId: 'DEP', terminalId: 'T1' },
  ...{ street: 'Садовая', house: '5', isActive: true },
});

const menuOf = (Name: string) => ({
  GroupsMap: { CAT: { Name, ParentGroupID: 'ROOT', Img: {} } },
  ProductsMap: {},
  RootGroupID: 'ROOT',
});

/** An answer by path, what is missing with it, and a sign that it has come with all that hangs on it. */
const parts: Record<RestaurantPart, [path: string, answer: unknown, isThere: (state: RootState) => unknown]> =
  {
    configuration: [
      '/api/json/appconfig',
      { config: { usedLanguage: { R1: 'UA' }, mapsApiKey: 'key' } },
      // With maps the typed address waits on the device.
      ({ address }) => Theme.activeLanguage === 'UA' && address.addressList.length === 0,
    ],
    settings: [
      '/api/v2/json/restaurant/settings',
      { GMT: 3, AuthType: 2, LoadStreets: true },
      // His street isn't in the list.
      ({ address, auth }) => auth.bonusSystem === 2 && address.addressList[0]?.inactiveCode === 1,
    ],
    info: [
      '/api/json/restaurant',
      { R1: { ID: 'R1', DeliveryTargets: [{ ID: 'C1', Active: true, DistrictsPrices: [district] }] } },
      ({ address }) => address.addressList[0]?.districtTitle === 'Центр',
    ],
    terminals: ['/api/json/terminals', [kitchen], ({ terminal }) => terminal.selectedTerminal[1].ID === 'T1'],
    terms: [
      '/api/json/deliveryAndPay',
      { EnableSelfService: true },
      ({ clientState }) => clientState.OrderType === 1,
    ],
    orderType: ['/cart/orderType', true, ({ clientState }) => clientState.OrderType === 1],
    contacts: [
      '/api/json/RestaurantContacts',
      { Contacts: [{ Name: 'Зал' }] },
      (state) => state.restaurants.contacts,
    ],
    viewSettings: ['/api/json/vue-settings', { Currency: 'tenge' }, () => globals.currency.main.sign === '₸'],
    menu: ['/api/json/lightnomenclature', menuOf('Супы'), ({ data }) => data.categories.length],
    promotions: ['/api/json/action', [promotion], ({ data }) => data.actions.length],
  };

const answer = (payload: unknown) => Response.json({ error: { code: 0 }, answer: payload });
const refuse = () => Response.json({ error: { code: 1 } });

/**
 * A restaurant that refuses some parts. It keeps the order type that it is told.
 * @param changed what it says otherwise, by path
 */
function restaurantWithout(missing: RestaurantPart[], changed: FakeAnswers = {}) {
  let OrderType: number | undefined;
  const paths = Object.entries(parts).map(([part, [path, payload]]) => [
    path,
    () => (missing.includes(part as RestaurantPart) ? refuse() : answer(payload)),
  ]);
  const requests = fakeServer({
    ...Object.fromEntries(paths),
    '/api/json/v2/profile': refuse,
    '/api/json/limitOrderPeriod': { ASAP: { AvailableNow: true }, Scheduled: {} },
    '/ajax/streetList': [],
    '/cart/orderType': ({ searchParams }: URL) => {
      if (missing.includes('orderType')) return refuse();
      OrderType = Number(searchParams.get('orderType'));
      return answer(true);
    },
    '/client/state': () => answer({ Cart: { Content: [] }, SelectedSelfserviceTerminalID: 'T1', OrderType }),
    ...changed,
  });
  const asked = (part: RestaurantPart) =>
    requests.filter(({ pathname }) => pathname === parts[part][0]).length;
  return { asked, requests };
}

const SECOND = 1000;

async function enter() {
  const store = storeWith({});
  store.dispatch(onRestaurantSelectedV2('one.example', 'R1', 'Центр', 'SESSION'));
  await jest.advanceTimersByTimeAsync(SECOND);
  expect(restaurantStageSelector(store.getState())).toBe('ready');
  return store;
}

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation();
  globals.api = { session: 'SESSION' };
  const injector = Injector.getInstance();
  injector.inject(AnalyticsService, new (class extends AnalyticsService {})());
  injector.inject(NotificationService, new (class extends NotificationService {})());
  injector.inject(ViewSettingsService, new ZelvosettingsService());
  injector.inject(DeviceService, new DeviceService(async () => undefined));
  injector.inject(TerminalTimeManager, new TerminalTimeManager());
  AppConfigService.instance = undefined;
  AppConfigService.getInstance().lastUpdate = SECOND;
  await CacheService.getInstance().addAddress(home);
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const names = Object.keys(parts) as RestaurantPart[];

test.each(names.filter((part) => part !== 'orderType'))(
  'a restaurant that has opened without its %s gets it by itself, with all that hangs on it',
  async (part) => {
    if (part === 'configuration') AppConfigService.getInstance().lastUpdate = undefined;
    const [, , isThere] = parts[part];
    const missing = [part];
    const { asked } = restaurantWithout(missing);
    const store = await enter();
    expect(isThere(store.getState())).toBeFalsy();
    missing.length = 0;
    await jest.advanceTimersByTimeAsync(4 * SECOND);
    expect(isThere(store.getState())).toBeTruthy();
    const times = asked(part);
    await jest.advanceTimersByTimeAsync(600 * SECOND);
    expect(asked(part)).toBe(times);
  },
);

test.each([
  ['in the end', 1, () => jest.advanceTimersByTimeAsync(3 * SECOND)],
  ['on the order screen', 5, (store: AppStore) => store.dispatch(onOrderScreenShown())],
])('a new guest whose cart could not be read has an order type %s', async (_, seconds, goOn) => {
  let reply = refuse;
  const { asked } = restaurantWithout([], { '/client/state': () => reply() });
  const store = await enter();
  await jest.advanceTimersByTimeAsync(seconds * SECOND);
  expect(asked('orderType')).toBe(0);
  reply = () => answer({ Cart: { Content: [] } });
  await goOn(store);
  await jest.advanceTimersByTimeAsync(SECOND);
  expect(asked('orderType')).toBeGreaterThan(0);
});

test('a new guest reads why the restaurant refuses him an order type, and again only when he orders', async () => {
  const missing: RestaurantPart[] = ['orderType'];
  const { asked } = restaurantWithout(missing);
  const store = await enter();
  const before = asked('orderType');
  for (let step = 0; step < 10; step += 1) {
    store.dispatch(fetchClientState());
    store.dispatch(readMissingParts());
    await jest.advanceTimersByTimeAsync(60 * SECOND);
  }
  expect(asked('orderType')).toBe(before);
  missing.length = 0;
  store.dispatch(onOrderScreenShown());
  await jest.advanceTimersByTimeAsync(SECOND);
  expect(store.getState().clientState.OrderType).toBe(1);
});

test.each(
  names.flatMap((part) => [
    [part, 'refused', refuse] as const,
    [part, 'broken', () => new Response('', { status: 500 })] as const,
    [part, 'hanging', () => new Promise(() => {})] as const,
  ]),
)('a page left alone for ten minutes asks little while its %s is %s', async (part, _, failure) => {
  if (part === 'configuration') AppConfigService.getInstance().lastUpdate = undefined;
  let reply: () => unknown = refuse;
  // Whoever has no order type yet has his cart read more often.
  const { requests } = restaurantWithout(['orderType'], { [parts[part][0]]: () => reply() });
  await enter();
  reply = failure;
  requests.length = 0;
  await jest.advanceTimersByTimeAsync(600 * SECOND);
  expect(requests.length).toBeLessThanOrEqual(12);
});

test('a server that goes on refusing is asked ever more seldom, whatever the guest does', async () => {
  const { asked } = restaurantWithout(['contacts']);
  const store = await enter();
  const before = asked('contacts');
  for (let step = 0; step < 70; step += 1) {
    store.dispatch(readMissingParts());
    await jest.advanceTimersByTimeAsync(SECOND);
  }
  expect(asked('contacts') - before).toBe(2);
  // A screen that can't do without doesn't wait for the next turn.
  store.dispatch({ type: 'RESTAURANT_NEEDED' });
  expect(asked('contacts') - before).toBe(3);
  await jest.advanceTimersByTimeAsync(70 * SECOND);
  expect(asked('contacts') - before).toBe(5);
  // Hours later the next screen counts, and no cart that is read by itself.
  await jest.advanceTimersByTimeAsync(9000 * SECOND);
  expect(asked('contacts') - before).toBe(6);
  await store.dispatch(fetchClientState());
  expect(asked('contacts') - before).toBe(6);
  store.dispatch(readMissingParts());
  expect(asked('contacts') - before).toBe(7);
  // Nobody looks.
  store.dispatch({ type: 'APP_BACKGROUND_STATE_CHANGE', backgroundState: 'background' });
  await jest.advanceTimersByTimeAsync(600 * SECOND);
  expect(asked('contacts') - before).toBe(7);
});

test('what hangs at the last restaurant doesn’t end the tries for the next one', async () => {
  let reply: () => unknown = refuse;
  restaurantWithout([], { '/api/json/RestaurantContacts': () => reply() });
  const store = await enter();
  reply = () => new Promise(() => {});
  await jest.advanceTimersByTimeAsync(4 * SECOND);
  reply = refuse;
  store.dispatch(onRestaurantSelectedV2('two.example', 'R2', 'Река'));
  await jest.advanceTimersByTimeAsync(16 * SECOND);
  reply = () => answer({ Contacts: [{ Name: 'Зал' }] });
  await jest.advanceTimersByTimeAsync(80 * SECOND);
  expect(store.getState().restaurants.contacts).toBeTruthy();
});

test('what changes with the hour is read anew once the guest needs it, and nothing else', async () => {
  const { asked, requests } = restaurantWithout([]);
  const store = await enter();
  const need = async (minutes: number) => {
    await jest.advanceTimersByTimeAsync(minutes * 60 * SECOND);
    const before = asked('info');
    await store.dispatch(fetchClientState());
    expect(asked('info')).toBe(before);
    requests.length = 0;
    store.dispatch({ type: 'RESTAURANT_NEEDED' });
    await jest.advanceTimersByTimeAsync(0);
    return requests.map(({ pathname }) => pathname);
  };
  expect(await need(4)).toEqual([]);
  expect(await need(2)).toEqual([
    '/api/json/restaurant',
    '/api/json/action',
    '/api/v2/json/restaurant/settings',
  ]);
  expect(await need(4)).toEqual([]);
});

describe('after a change of the point', () => {
  test.each<[RestaurantPart, (name: string) => unknown, (state: RootState) => string | undefined]>([
    ['menu', menuOf, ({ data }) => data.categories[0]?.Name],
    ['promotions', (Title) => [{ ...promotion, Title }], ({ data }) => data.actions[0]?.Title],
  ])('the guest goes on at once, and what comes in the end is its own: %s', async (part, of, shown) => {
    const replies: (() => unknown)[] = [];
    restaurantWithout([], { [parts[part][0]]: () => replies.shift()?.() ?? answer(of('первая')) });
    const store = await enter();
    let arrive = (_: unknown) => {};
    replies.push(
      () =>
        new Promise((resolve) => {
          arrive = resolve;
        }),
      () => Promise.reject(new Error('lost')),
      () => answer(of('третья')),
    );
    for (const _point of ['second', 'third']) {
      store.dispatch(doAfterTerminalChanged());
      await jest.advanceTimersByTimeAsync(0);
      expect(store.getState().application.blockNomenclature).toBe(false);
      await jest.advanceTimersByTimeAsync(SECOND);
    }
    await jest.advanceTimersByTimeAsync(3 * SECOND);
    arrive(answer(of('вторая')));
    await jest.advanceTimersByTimeAsync(0);
    expect(shown(store.getState())).toBe('третья');
  });

  test('nothing more is read for a restaurant that he has left', async () => {
    const { asked } = restaurantWithout([]);
    const store = await enter();
    const before = asked('menu');
    store.dispatch(doAfterTerminalChanged());
    await jest.advanceTimersByTimeAsync(0);
    store.dispatch(onRestaurantSelectedV2('two.example', 'R2', 'Река'));
    await jest.advanceTimersByTimeAsync(SECOND);
    expect(asked('menu') - before).toBe(1);
  });
});

test('a slow menu holds no guest up, and is there when it comes, however often he asks', async () => {
  const arrivals: ((_: unknown) => void)[] = [];
  const replies = [answer(menuOf('Супы'))];
  restaurantWithout([], {
    '/api/json/lightnomenclature': () =>
      replies.shift() ??
      new Promise((resolve) => {
        arrivals.push(resolve);
      }),
  });
  const store = await enter();
  store.dispatch(updateNomenclature());
  expect(store.getState().data.dataRefreshing).toBe(true);
  await jest.advanceTimersByTimeAsync(15 * SECOND);
  expect(store.getState().data).toMatchObject({ dataRefreshing: false, categories: [{ Name: 'Супы' }] });
  for (const _press of ['second', 'third', 'fourth', 'fifth']) {
    store.dispatch(updateNomenclature());
    await jest.advanceTimersByTimeAsync(SECOND);
  }
  const shown = [];
  for (const turn of [1, 4, 0, 2, 3]) {
    arrivals[turn]?.(turn === 3 ? refuse() : answer(menuOf(`Меню ${turn}`)));
    await jest.advanceTimersByTimeAsync(0);
    shown.push(store.getState().data.categories[0]?.Name);
  }
  expect(shown).toEqual(['Меню 1', 'Меню 4', 'Меню 4', 'Меню 4', 'Меню 4']);
  await jest.advanceTimersByTimeAsync(4 * SECOND);
  expect(arrivals).toHaveLength(5);
});
