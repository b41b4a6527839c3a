import AsyncStorage from '@react-native-async-storage/async-storage';
import { storeWith } from '../app/storeWith';
import { fetchClientState } from '../cart/clientState/thunks';
import { AppConfigService } from '../core/AppConfigService';
import { CacheService } from '../core/CacheService';
import { GUID_EMPTY } from '../core/globals';
import { fakeServer } from '../core/server/fakeServer';
import type { CityInfo } from '../restaurants/types';
import { beginLoad } from '../store/restaurantWork';
import type { AppThunk } from '../store/types';
import { flashMessages } from '../theme/flashMessages';
import { Address } from './Address';
import { wishPlace } from './lastWish';
import {
  createNewAddress,
  deleteAddress,
  fetchAddresses,
  setDeliveryAddressWithTerminalSelect,
  updateAddress,
} from './thunks';
import type { StoredAddress } from './types';

const cache = CacheService.getInstance();

const citiesInfo = {
  C: {
    id: 'C',
    districts: [
      {
        ID: 'D',
        Title: 'Центр',
        Departments: [{ ID: 'DEP', Terminals: [{ ID: 'T', DepartmentID: 'DEP' }] }],
      },
    ],
  },
} as unknown as Record<string, CityInfo>;

const at = (house: string, fields: Partial<StoredAddress> = {}) =>
  new Address({
    ...{ app_id: `app${house}`, cityId: 'C', districtId: 'D', departmentId: 'DEP', terminalId: 'T' },
    ...{ street: 'Липовая', house, isActive: true },
    ...fields,
  });

type Sent = Record<string, unknown>;

/** What the server does with a call: "refuse" and numbers say no, the others give no answer. "lost" works all the same. */
type Fault = 'hang' | 'fail' | 'lost' | 'nonsense' | 'refuse' | 16;

/** A server that keeps the guest's addresses and his order's, and lets calls go wrong by method. */
function accountWith(houses: readonly string[], faults: Partial<Record<string, Fault>> = {}) {
  let lastId = 100;
  let account: Sent[] = houses.map((house) => ({ ...at(house).toApi(), Id: `id${house}` }));
  let order: Sent | undefined;
  const log: string[] = [];
  const late: (() => void)[] = [];

  const change = (method: string, url: URL, sent: Sent) => {
    if (method === 'GET') return account;
    const isSame = ({ Id }: Sent) => Id === (sent.Id ?? url.searchParams.get('id'));
    const others = account.filter((address) => !isSame(address));
    if (method === 'DELETE') {
      account = others;
      return true;
    }
    lastId += 1;
    const Id = `id${lastId}`;
    account = [...others, { ...sent, Id }];
    return Id;
  };
  const answer = async (name: string, work: () => unknown): Promise<Response> => {
    const fault = faults[name];
    if (fault === 'lost') work();
    if (fault === 'fail' || fault === 'lost') return new Response('', { status: 500 });
    if (fault === 'nonsense') return new Response('<html>');
    if (fault === 'refuse' || fault === 16)
      return Response.json({ error: { code: Number(fault) || 1, message: 'no' } });
    if (fault === 'hang') await new Promise<void>((resolve) => late.push(resolve));
    return Response.json({ error: { code: 0, message: '' }, answer: work() });
  };
  fakeServer({
    '/api/json/cabinetAddress': (url: URL, { method = '', body }: RequestInit) => {
      const sent = JSON.parse(String(body ?? '{}'));
      log.push([method, sent.House].filter(Boolean).join(' '));
      return answer(method, () => change(method, url, sent));
    },
    '/cart/addressChange': (url: URL) => {
      const [city, district, street, house] = ['cityID', 'districtID', 'street', 'house'].map(
        (name) => url.searchParams.get(name) ?? undefined,
      );
      log.push(`order ${house}`);
      return answer('order', () => {
        order = { CityID: city, DistrictID: district, Street: street, House: house };
        return true;
      });
    },
    '/api/json/limitOrderPeriod': () => answer('period', () => null),
    '/client/state': () => {
      // What a server says that knows of no address: also when it is asked before it hears of one.
      const SelectedDeliveryAddress = order ?? { TerminalID: GUID_EMPTY, DistrictID: GUID_EMPTY };
      return answer('state', () => ({ OrderType: 0, SelectedDeliveryAddress }));
    },
  });
  return {
    faults,
    log,
    houses: () => account.map(({ House }) => House),
    orderGoesTo: () => order?.House,
    answerLate: () => {
      for (const resolve of late.splice(0)) resolve();
    },
  };
}

const start = () =>
  storeWith({ application: { restaurantId: 'R' }, cabinet: { auth: true }, restaurants: { citiesInfo } });

const seen = (store: ReturnType<typeof start>) => {
  const { addressList, deliveryAddress, addressListLoad, changeAddressInProgress } = store.getState().address;
  return {
    houses: addressList.map(({ house }) => house),
    chosen: addressList.find(({ app_id }) => app_id === deliveryAddress)?.house,
    load: addressListLoad,
    isChanging: changeAddressInProgress,
  };
};

const onDevice = async () => ((await cache.getAddresses()) as StoredAddress[]).map(({ house }) => house);
const flashes = () => flashMessages.current().map(({ message }) => message);

const NO_ANSWER = 'Не удалось получить ответ от сервера';
const NOT_SAVED = 'Произошла ошибка при сохранении адреса';

/** Longer than a guest waits, and than what follows a choice takes. */
const settle = () => jest.advanceTimersByTimeAsync(20_000);

beforeEach(async () => {
  jest.useFakeTimers();
  for (const { id } of flashMessages.current()) flashMessages.dismiss(id);
  await AsyncStorage.clear();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  AppConfigService.getInstance().mapsApiKey = '';
});

describe('a load after signing in', () => {
  test('brings each address to the server once, and the choice stays', async () => {
    for (const house of ['1', '2', '3']) await cache.addAddress(at(house));
    const server = accountWith(['2']);
    const store = start();
    await store.dispatch(fetchAddresses(false));
    await settle();
    await store.dispatch(setDeliveryAddressWithTerminalSelect(at('2')));

    // The profile and the restaurant both ask for the list.
    store.dispatch(fetchAddresses(true));
    await store.dispatch(fetchAddresses(true));
    await settle();
    expect(server.log.filter((line) => line.startsWith('POST'))).toEqual(['POST 1', 'POST 3']);
    expect(server.houses()).toEqual(['2', '1', '3']);
    expect(seen(store)).toEqual({ houses: ['2', '1', '3'], chosen: '2', load: 'done', isChanging: false });
    expect(await onDevice()).toEqual([]);
  });

  test.each<[Fault, readonly string[], readonly string[]]>([
    ['hang', ['1', '2', '9'], ['1', '2']],
    ['fail', ['1', '2', '9'], ['1', '2']],
    ['nonsense', ['1', '2', '9'], ['1', '2']],
    ['refuse', ['9'], ['1', '2']],
    [16, ['9'], []],
  ])('when an upload ends in "%s" nothing is lost', async (fault, list, device) => {
    for (const house of ['1', '2']) await cache.addAddress(at(house));
    accountWith(['9'], { POST: fault });
    const store = start();
    await store.dispatch(fetchAddresses(true));
    await settle();
    expect(seen(store)).toMatchObject({ houses: list, load: 'done' });
    expect(await onDevice()).toEqual(device);
  });

  test.each<Fault>(['hang', 'fail', 'nonsense', 'refuse'])(
    'when the list ends in "%s" the last one stays, until the server answers again',
    async (fault) => {
      const server = accountWith(['1']);
      const store = start();
      await store.dispatch(fetchAddresses(true));
      await settle();
      server.faults.GET = fault;
      await store.dispatch(fetchAddresses(true));
      await settle();
      expect(seen(store)).toMatchObject({ houses: ['1'], load: 'failed' });
      delete server.faults.GET;
      if (fault === 'hang') server.answerLate();
      else await store.dispatch(fetchAddresses(true));
      await settle();
      expect(seen(store)).toMatchObject({ houses: ['1'], load: 'done' });
    },
  );

  test('an address that is added meanwhile is in the list', async () => {
    const server = accountWith(['1'], { GET: 'hang' });
    const store = start();
    await store.dispatch(fetchAddresses(true));
    delete server.faults.GET;
    await store.dispatch(createNewAddress(at('2'), true, true));
    server.answerLate();
    await settle();
    expect(seen(store)).toMatchObject({ houses: ['1', '2'], chosen: '2', load: 'done' });
    expect(server.orderGoesTo()).toBe('2');
  });

  test('keeps what the guest chooses meanwhile', async () => {
    const server = accountWith(['1', '2']);
    const store = start();
    await store.dispatch(fetchAddresses(true));
    await settle();
    const [first, second] = store.getState().address.addressList.map((address) => new Address(address));
    if (!first || !second) throw new Error('The list is empty');
    await store.dispatch(setDeliveryAddressWithTerminalSelect(first));
    server.faults.GET = 'hang';
    await store.dispatch(fetchAddresses(true));
    store.dispatch(setDeliveryAddressWithTerminalSelect(second));
    server.answerLate();
    await settle();
    expect([seen(store).chosen, server.orderGoesTo()]).toEqual(['2', '2']);
  });

  test('of a guest who signs out meanwhile shows nobody his addresses', async () => {
    const server = accountWith(['1'], { GET: 'hang' });
    const store = start();
    await store.dispatch(fetchAddresses(true));
    store.dispatch({ type: 'LOGOUT_SUCCESS' });
    server.answerLate();
    await settle();
    expect(seen(store)).toMatchObject({ houses: [], load: 'done' });
  });

  test('sends nothing for a restaurant that the guest has left', async () => {
    for (const house of ['1', '2']) await cache.addAddress(at(house));
    const server = accountWith([], { POST: 'hang' });
    const store = start();
    await store.dispatch(fetchAddresses(true));
    await jest.advanceTimersByTimeAsync(100);
    beginLoad(store.dispatch, store.getState);
    delete server.faults.POST;
    server.answerLate();
    await settle();
    expect(server.log).toEqual(['GET', 'POST 1']);
    expect(seen(store).houses).toEqual([]);
    expect(await onDevice()).toEqual(['1', '2']);
  });
});

test('addresses from the map and typed ones wait for their time on the device', async () => {
  const onMap = at('7', { coords: [55.4, 39.9], addressComponents: [{ kind: 'street', name: 'Липовая' }] });
  for (const address of [at('1'), onMap]) await cache.addAddress(address);
  const server = accountWith(['9']);
  const listWith = async (mapsApiKey: string) => {
    AppConfigService.getInstance().mapsApiKey = mapsApiKey;
    const store = start();
    await store.dispatch(fetchAddresses(false));
    await settle();
    return seen(store).houses;
  };
  expect([await listWith(''), await listWith('key'), await listWith('')]).toEqual([['1'], ['7'], ['1']]);
  expect(server.log).toEqual([]);
});

describe('a new address', () => {
  test.each<[string, boolean, Fault | undefined, readonly string[], readonly string[], readonly string[]]>([
    ['of a guest who is not signed in', false, undefined, ['1'], ['1'], []],
    ['of a signed-in guest', true, undefined, ['1'], [], []],
    ['that the server has already', true, 16, [], [], ['Такой адрес уже существует']],
    ['that the server refuses', true, 'refuse', [], [], [NOT_SAVED]],
    ['without an answer', true, 'hang', ['1'], ['1'], [NO_ANSWER]],
    ['with a failing server', true, 'fail', ['1'], ['1'], [`${NO_ANSWER} (500)`]],
    ['with a nonsensical answer', true, 'nonsense', ['1'], ['1'], [NO_ANSWER]],
  ])('%s', async (_, isAuth, fault, list, device, messages) => {
    const server = accountWith([], { POST: fault });
    const store = start();
    store.dispatch(createNewAddress(at('1'), isAuth, true));
    await jest.advanceTimersByTimeAsync(15_000);
    expect(flashes()).toEqual(messages);
    await settle();
    expect(seen(store)).toMatchObject({ houses: list, chosen: list[0] });
    expect(server.orderGoesTo()).toBe(list[0]);
    expect(await onDevice()).toEqual(device);

    if (fault !== 'hang') return;
    server.answerLate();
    await settle();
    expect(store.getState().address.addressList).toMatchObject([{ server_id: 'id101' }]);
    expect(await onDevice()).toEqual([]);
  });

  test('that stands in the list is no second one without an account either', async () => {
    accountWith([]);
    const store = start();
    // Those that have been checked know their street's id.
    for (const fields of [{}, { doorway: '2', streetId: 'S' }, { doorway: '2' }]) {
      await store.dispatch(createNewAddress(at('1', { app_id: undefined, ...fields }), false, false));
    }
    expect(seen(store).houses).toEqual(['1', '1']);
    expect(flashes()).toEqual(['Такой адрес уже существует']);
  });

  test('that nobody delivers to is saved nowhere', async () => {
    const server = accountWith([]);
    const store = start();
    await store.dispatch(createNewAddress(at('1', { districtId: 'GONE' }), true, true));
    expect([server.log, flashes(), seen(store).houses]).toEqual([[], [NOT_SAVED], []]);
  });
});

describe.each<[string, Fault | undefined, readonly string[]]>([
  ['as it should', undefined, []],
  ['with a no', 'refuse', [NOT_SAVED]],
  ['with a failure', 'fail', [`${NO_ANSWER} (500)`]],
  ['too late', 'hang', [NO_ANSWER]],
])('a server that answers %s', (_, fault, messages) => {
  const loaded = async (method: string) => {
    const server = accountWith(['1', '2']);
    const store = start();
    await store.dispatch(fetchAddresses(true));
    await settle();
    const [first] = store.getState().address.addressList;
    server.faults[method] = fault;
    server.log.length = 0;
    return { server, store, address: new Address({ ...first, house: '1a' }) };
  };

  test('changes an address, or the guest learns why not', async () => {
    const { server, store, address } = await loaded('PATCH');
    store.dispatch(updateAddress(address, true, false));
    await jest.advanceTimersByTimeAsync(15_000);
    expect(flashes()).toEqual(messages);
    expect(seen(store).houses).toEqual(fault ? ['1', '2'] : ['1a', '2']);
    // Tidying up doesn't send the order elsewhere.
    expect(server.log).toEqual(['PATCH 1a']);
    server.answerLate();
    await settle();
    expect(seen(store).houses).toEqual([...server.houses()].sort());
  });

  test('deletes an address, or it stays', async () => {
    const { server, store, address } = await loaded('DELETE');
    store.dispatch({ type: 'SELECT_DELIVERY_ADDRESS', payload: address.getAppId() });
    store.dispatch(deleteAddress(address, true));
    await jest.advanceTimersByTimeAsync(15_000);
    expect(flashes()).toEqual(fault ? ['Не удалось удалить адрес'] : []);
    expect(seen(store)).toMatchObject(fault ? { houses: ['1', '2'], chosen: '1' } : { houses: ['2'] });
    server.answerLate();
    await settle();
    expect(seen(store).houses).toEqual(server.houses());
  });
});

test.each<[string, Partial<Record<string, Fault>>, string[], string[]]>([
  ['has been answered in vain is gone', { DELETE: 'lost' }, [], ['2']],
  [
    'isn’t answered stays, and nobody waits for the list of those that are left',
    { DELETE: 'hang', GET: 'hang' },
    ['Не удалось удалить адрес'],
    ['1', '2'],
  ],
])('an address whose deletion %s', async (_, faults, messages, houses) => {
  const server = accountWith(['1', '2']);
  const store = start();
  await store.dispatch(fetchAddresses(true));
  await settle();
  Object.assign(server.faults, faults);
  const [first] = store.getState().address.addressList;
  store.dispatch(deleteAddress(new Address({ ...first }), true));
  await jest.advanceTimersByTimeAsync(30_000);
  expect(flashes()).toEqual(messages);
  expect([seen(store).houses, server.houses()]).toEqual([houses, houses]);
});

describe('an address that is slow to be saved', () => {
  const saving = async (work: (address: Address) => AppThunk) => {
    const server = accountWith(['1', '2']);
    const store = start();
    await store.dispatch(fetchAddresses(true));
    await settle();
    const [first, second] = store.getState().address.addressList.map((address) => new Address(address));
    if (!first || !second) throw new Error('The list is empty');
    await store.dispatch(setDeliveryAddressWithTerminalSelect(second));
    server.faults.POST = 'hang';
    server.faults.PATCH = 'hang';
    store.dispatch(work(first));
    await jest.advanceTimersByTimeAsync(100);
    server.faults.PATCH = undefined;
    return { server, store, first };
  };
  const corrected = (address: Address, house: string) => new Address({ ...address.toObject(), house });

  test.each<[string, (address: Address) => AppThunk, string]>([
    ['a new one', () => createNewAddress(at('3'), true, true), '3'],
    ['a corrected one', (address) => updateAddress(corrected(address, '1a'), true, true), '1a'],
  ])('takes the order, but not from a newer choice: %s', async (_, work, house) => {
    for (const isLastWish of [true, false]) {
      const { server, store } = await saving(work);
      if (!isLastWish) wishPlace();
      server.answerLate();
      await settle();
      expect(seen(store).houses).toContain(house);
      expect([seen(store).chosen, server.orderGoesTo()]).toEqual(Array(2).fill(isLastWish ? house : '2'));
    }
  });

  test('does not take back what the guest has corrected since', async () => {
    const { server, store, first } = await saving((address) => updateAddress(corrected(address, '11'), true));
    await store.dispatch(updateAddress(corrected(first, '22'), true));
    server.answerLate();
    await settle();
    expect(seen(store).houses).toEqual(['22', '2']);
  });

  test('is left to no other guest', async () => {
    const { server, store } = await saving(() => createNewAddress(at('3'), true, true));
    store.dispatch({ type: 'LOGOUT_SUCCESS' });
    await settle();
    expect([await onDevice(), seen(store).houses, server.orderGoesTo()]).toEqual([[], [], '2']);
  });
});

describe('the choice of an address', () => {
  const refused = 'Произошла ошибка при выборе терминала доставки';

  test.each<[Fault, string]>([
    ['refuse', refused],
    ['fail', `${NO_ANSWER} (500)`],
    ['hang', NO_ANSWER],
  ])('that ends in "%s" shows where the order really goes', async (fault, message) => {
    for (const house of ['1', '2']) await cache.addAddress(at(house));
    const server = accountWith([]);
    const store = start();
    await store.dispatch(fetchAddresses(false));
    await settle();
    await store.dispatch(setDeliveryAddressWithTerminalSelect(at('1')));
    await settle();

    server.faults.order = fault;
    store.dispatch(setDeliveryAddressWithTerminalSelect(at('2')));
    expect(seen(store)).toMatchObject({ chosen: '2', isChanging: true });
    await jest.advanceTimersByTimeAsync(15_000);
    expect(flashes()).toEqual([message]);
    expect(seen(store)).toMatchObject({ chosen: '1', isChanging: false });
    expect(store.getState().address.serverDeliveryTerminalError).toBe(message);

    server.answerLate();
    await settle();
    expect(seen(store).chosen).toBe(server.orderGoesTo());
  });

  test.each<Fault>(['hang', 'refuse', 'fail'])(
    'is the last one, though the first ends in "%s"',
    async (fault) => {
      for (const house of ['1', '2']) await cache.addAddress(at(house));
      const server = accountWith([], { order: fault });
      const store = start();
      await store.dispatch(fetchAddresses(false));
      await settle();
      store.dispatch(setDeliveryAddressWithTerminalSelect(at('1')));
      store.dispatch(setDeliveryAddressWithTerminalSelect(at('2')));
      await Promise.resolve();
      expect(server.log).toEqual(['order 1']);
      delete server.faults.order;
      server.answerLate();
      await settle();
      expect(server.log).toEqual(['order 1', 'order 2']);
      expect([seen(store).chosen, server.orderGoesTo()]).toEqual(['2', '2']);
    },
  );

  test('is known in the next run, also when the order is read after the addresses', async () => {
    await cache.addAddress(at('1'));
    const server = accountWith([]);
    await start().dispatch(setDeliveryAddressWithTerminalSelect(at('1')));
    server.faults.state = 'fail';
    const store = start();
    await store.dispatch(fetchClientState());
    await store.dispatch(fetchAddresses(false));
    delete server.faults.state;
    await settle();
    expect(seen(store).chosen).toBe('1');
  });
});
