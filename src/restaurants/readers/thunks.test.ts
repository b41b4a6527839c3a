import { storeWith } from '../../app/storeWith';
import { globals } from '../../core/globals';
import { Injector } from '../../core/Injector';
import { fakeServer } from '../../core/server/fakeServer';
import { initMindbox } from '../../platform/mindbox';
import { beginLoad } from '../../store/restaurantWork';
import type { AppThunk } from '../../store/types';
import { ViewSettingsService, ZelvosettingsService } from '../viewSettings';
import {
  checkGlobalMessage,
  getRestaurantContacts,
  getRestaurantDeliveryAndPay,
  getRestaurantInfo,
  getRestaurantSettings,
  getRestaurantViewSettings,
  getTerminals,
} from './thunks';

jest.mock('../../platform/mindbox', () => ({
  initMindbox: jest.fn(async () => {
    throw new Error('not part of this build');
  }),
}));

let logged: string[];

beforeEach(() => {
  fakeServer({});
  logged = [];
  jest.spyOn(console, 'warn').mockImplementation((line) => logged.push(line));
  globals.api = { restaurant: 'R1' };
});
afterEach(() => jest.restoreAllMocks());

const response = (answer: unknown, code = 0) => ({
  status: 200,
  statusText: 'OK',
  data: { error: { code, message: 'нет' }, answer },
});

async function stored(work: AppThunk<unknown>) {
  const store = storeWith({});
  await store.dispatch(work);
  return store.getState().restaurants;
}

const hostile = [
  null,
  7,
  'text',
  [],
  {},
  [null],
  { R1: null },
  { __proto__: { R1: {} } },
  { Contacts: 'none' },
];

test('answers that make no sense change nothing', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const before = storeWith({}).getState().restaurants;
  for (const answer of hostile) {
    expect(await stored(getRestaurantInfo('R1', response(answer)))).toEqual(before);
    expect(await stored(getRestaurantContacts(response(answer)))).toEqual(before);
  }
  for (const answer of [null, 7, 'text', []]) {
    expect(await stored(getRestaurantSettings(response(answer)))).toEqual(before);
    expect(await stored(getRestaurantDeliveryAndPay(response(answer)))).toEqual(before);
    expect(await stored(checkGlobalMessage(response(answer)))).toEqual(before);
  }
  for (const answer of [null, 7, 'text', {}]) {
    expect(await stored(getTerminals(response(answer)))).toEqual(before);
  }
  expect(await stored(getRestaurantSettings(response({ GMT: 3 }, 1)))).toEqual(before);
});

const withCity = (city: object) => ({ R1: { DeliveryTargets: [{ ID: 'C1', ...city }] } });

test.each([
  ['another restaurant', { R2: withCity({ DistrictsPrices: [] }).R1 }],
  ['cities', { R1: {} }],
  ['districts', withCity({})],
  ['departments', withCity({ DistrictsPrices: [{ ID: 'D1' }] })],
  ['terminals', withCity({ DistrictsPrices: [{ ID: 'D1', Departments: [{ ID: 'P1' }] }] })],
])('a map with a gap is no map: %s', async (_, answer) => {
  expect((await stored(getRestaurantInfo(undefined, response(answer)))).restaurantInfo).toEqual({});
});

test('odd entries are left out with one line in the log, and missing fields have their defaults', async () => {
  const odd = [null, 3, {}, { ID: 5 }];
  const { terminals, isSelfserviceEnabled } = await stored(
    getTerminals(
      response([...odd, { ID: 'T1', CanOrderSelfService: true, Active: false, InHallSetting: { Sound: 1 } }]),
    ),
  );
  expect(terminals).toEqual([
    expect.objectContaining({ ID: 'T1', Address: '', InHallSetting: { Sound: 1, HallTablesNumber: 0 } }),
  ]);
  expect(isSelfserviceEnabled).toBe(false);
  expect(logged).toEqual(['Unreadable terminals']);
});

test.each([
  ['by position', [{ Name: 'Зал' }, { Name: 'Офис' }], ['0', '1']],
  ['by key', { hall: { Name: 'Зал' }, odd: null, office: { Name: 'Офис' } }, ['hall', 'office']],
])('contacts are kept %s', async (_, Contacts, keys) => {
  const { contacts } = await stored(getRestaurantContacts(response({ Contacts })));
  expect(Object.keys(contacts ?? {})).toEqual(keys);
});

test('settings configure what depends on them, and survive what does not work', async () => {
  const dispatched: unknown[] = [];
  const settings = await getRestaurantSettings(
    response({ AuthType: 0, GMT: '5', LoadStreets: 'yes', MindboxEnabled: true, Theme: 'dark' }),
  )(
    (async (action: unknown) => {
      dispatched.push(action);
    }) as never,
    storeWith({}).getState,
  );
  expect(settings).toMatchObject({ AuthType: 0, GMT: 5, LoadStreets: undefined, Theme: 'dark' });
  expect(initMindbox).toHaveBeenCalledTimes(1);
  expect(dispatched).toEqual([
    { type: 'GET_RESTAURANT_SETTINGS_SUCCESS', settings },
    { type: 'SET_RECAPTCHA_SETTINGS', payload: expect.objectContaining({ captchaType: 'google' }) },
    { type: 'CHANGE_AUTH_TYPE', payload: 0 },
    // The options for choosing an address.
    expect.any(Function),
  ]);
});

test('a late answer leaves the view settings of the next restaurant alone', async () => {
  const settings = new ZelvosettingsService();
  Injector.getInstance().inject(ViewSettingsService, settings);
  fakeServer({ '/api/json/vue-settings': { PromocodeHidden: true } });
  const store = storeWith({});
  await store.dispatch(getRestaurantViewSettings());
  expect(settings.promocodeHidden).toBe(true);

  const reading = store.dispatch(getRestaurantViewSettings());
  beginLoad(store.dispatch, store.getState);
  settings.setSettings({});
  await reading;
  expect(settings.promocodeHidden).toBeUndefined();
});
