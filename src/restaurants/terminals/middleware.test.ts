/*
 * Drives the terminals middleware through a store and a fake server, and checks what is left in
 * the state, the request log and the address cache. A test fills `storeFor` with a client state,
 * dispatches an action or lets `fetchClientState` bring an answer, and reads the result. The
 * reload after a changed point is replaced by a counter, so here it shows only as a number of
 * calls. `answers` and `requests` are set up anew before each test, and a test may alter `answers`
 * midway to change what the server says next.
 */
import { Address } from '../../addresses/Address';
import type { ServerAddress, StoredAddress } from '../../addresses/types';
import { storeWith } from '../../app/storeWith';
import { fetchClientState } from '../../cart/clientState/thunks';
import type { ClientState } from '../../cart/types';
import { CacheService } from '../../core/CacheService';
import { GUID_EMPTY } from '../../core/globals';
import { Injector } from '../../core/Injector';
import { Failing, type FakeAnswers, fakeServer } from '../../core/server/fakeServer';
import { StoriesService } from '../../home/stories/StoriesService';
import { places } from '../placesForTest';
import { TerminalTimeManager } from '../timing/TerminalTimeManager';
import { selectOrderTerminal, selectSelfServiceTerminal } from './actions';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outside variables only if
 * their names begin with `mock`. The inner arrow reads this one when the thunk runs, by which time
 * it has its value.
 */
const mockReload = jest.fn();
jest.mock('./thunks', () => ({ doAfterTerminalChanged: () => () => mockReload() }));

const inHall = (TerminalID: string) => ({ SelectedInHall: { TerminalID, TableNumber: 1 } });
const cart = {
  Cart: {
    Content: [],
    ToPayWithMoneyActive: { Amount: 450, WithDiscount: 450, ToConsider: 450, ToConsiderWithDiscount: 450 },
    ToPayWithPoints: { Amount: 0, WithDiscount: 0, ToConsider: 0, ToConsiderWithDiscount: 0 },
  },
};
/**
 * Tied to the cart above: its 450 falls 50 short of the minimum, so other amounts there need other
 * numbers here.
 */
const tooSmall = { isValidForOrder: false, deliverySum: 500, needMoreForMinSum: 50 };
/**
 * What the `limitOrderPeriod` answer below turns into. The server repeats `late`, yet the message
 * is expected once.
 */
const schedule = {
  canOrderNow: true,
  messages: ['late', 'busy'],
  deliveryToTimeEnabled: false,
  asSoonAsPosibleEnabled: true,
};

let answers: FakeAnswers;
let requests: URL[];

beforeEach(() => {
  // A manager of its own for each test, so that nothing it remembers of earlier answers decides
  // whether the server is asked.
  Injector.getInstance().inject(TerminalTimeManager, new TerminalTimeManager());
  answers = {
    '/api/json/limitOrderPeriod': {
      ASAP: { AvailableNow: true, EnabledByTerminalSettings: true, Messages: ['late', 'busy', 'late'] },
      Scheduled: { EnabledByTerminalSettings: false },
    },
  };
  // The fake server holds this very object: tests change its entries later and must not put
  // another object in its place.
  requests = fakeServer(answers);
});
afterEach(() => {
  // Some tests wait for a real `setImmediate`, which would never come while the timers of an
  // earlier test are still faked.
  jest.useRealTimers();
  jest.restoreAllMocks();
  // `mockReload` is shared by the whole file; without this its calls would add up from test to
  // test.
  jest.clearAllMocks();
});

/**
 * `changes` replaces whole branches of the restaurants' state, so `{ citiesInfo: {} }` leaves no
 * city at all.
 */
const storeFor = (clientState: ClientState, changes = {}) => {
  const { restaurants, address } = places();
  return storeWith({
    address,
    restaurants: { ...restaurants, ...changes },
    clientState: { ...cart, ...clientState },
  });
};

describe('the point of the order is chosen', () => {
  // The keys of `selectedTerminal` are order types: 0 delivery, 1 pick-up, 2 hall. T1 is named in
  // no client state, since a delivery gets its point from the district of the address, whereas T2
  // is the server's record.
  test.each([
    ['for delivery', 0, {}, { 0: { TerminalID: 'T1', ...schedule, deliveryPriceInfo: tooSmall } }],
    ['for pick-up', 1, { SelectedSelfserviceTerminalID: 'T2' }, { 1: { ID: 'T2', ...schedule, time: null } }],
    ['in the hall', 2, inHall('T2'), { 2: { ID: 'T2', ...schedule, time: null } }],
    ['not without a point', 1, { SelectedSelfserviceTerminalID: GUID_EMPTY }, { 1: {} }],
    ['not without an order type', undefined, { SelectedSelfserviceTerminalID: 'T2' }, { 1: {} }],
  ])('%s', async (_, OrderType, clientState, selectedTerminal) => {
    const store = storeFor({ OrderType, ...clientState });
    // Starts an address change that something has to end. A delivery ends it once its entry is
    // read; for other orders `selectByOrderType` ends it before it looks for a point.
    store.dispatch({ type: 'SELECT_DELIVERY_ADDRESS_START' });
    await store.dispatch(selectOrderTerminal());
    expect(store.getState().terminal).toMatchObject({ selectedTerminal });
    // The guest gets on, whatever came of it.
    expect(store.getState().address.changeAddressInProgress).toBe(false);
  });

  test('with a new answer of the server each time, and also without one', async () => {
    const store = storeFor({ OrderType: 1, SelectedSelfserviceTerminalID: 'T2' });
    await store.dispatch(selectSelfServiceTerminal());
    await store.dispatch(selectSelfServiceTerminal());
    expect(requests).toHaveLength(2);
    // A failed request doesn't undo the choice: the point is stored with its ID, only without the
    // schedule fields.
    answers['/api/json/limitOrderPeriod'] = new Failing(500);
    await store.dispatch(selectSelfServiceTerminal());
    const { 1: entry } = store.getState().terminal.selectedTerminal;
    expect(entry.ID).toBe('T2');
    expect(entry).not.toHaveProperty('canOrderNow');
  });

  // The last row differs from pick-up, where an empty GUID stops the choice before it starts. For
  // a hall `selectByOrderType` looks at the raw `TerminalID`, so the action sets out and is
  // refused when no listed hall is found.
  test.each([
    ['an address that is not served', 0, {}, { 0: 'Delivery address not found', 1: null, 2: null }],
    ['a hall that is not listed', 2, inHall('gone'), { 0: null, 1: null, 2: 'InHall terminal not found' }],
    ['no hall', 2, inHall(GUID_EMPTY), { 0: null, 1: null, 2: 'InHall terminal not found' }],
  ])('but not %s', async (_, OrderType, clientState, selectedTerminalError) => {
    const store = storeFor({ OrderType, ...clientState }, { citiesInfo: {} });
    store.dispatch({ type: 'SELECT_DELIVERY_ADDRESS_START' });
    await store.dispatch(selectOrderTerminal());
    expect(store.getState().terminal).toMatchObject({ selectedTerminalError });
    expect(store.getState().address.changeAddressInProgress).toBe(false);
  });
});

// For pick-up the middleware swallows the action, even though T2 is a valid point, and the
// delivery entry stays without a price.
test.each([
  ['follows the cart', 0, tooSmall],
  ['says nothing of other orders', 1, undefined],
])('the delivery price %s', (_, OrderType, expected) => {
  const store = storeFor({ OrderType, SelectedSelfserviceTerminalID: 'T2' });
  store.dispatch({ type: 'UPDATE_DELIVERY_PRICE' });
  expect(store.getState().terminal.selectedTerminal[0].deliveryPriceInfo).toEqual(expected);
});

test('with the chosen address goes its point, with another one nothing', async () => {
  const store = storeFor({ OrderType: 0 });
  await store.dispatch(selectOrderTerminal());
  store.dispatch({ type: 'REMOVE_ADDRESS', payload: new Address({ app_id: 'OTHER' }) });
  expect(store.getState().terminal.selectedTerminal[0].TerminalID).toBe('T1');
  // The middleware resets the terminal, then the address, and only then lets the removal through.
  // In another order the terminal could no longer be found by its address, and its entry would
  // stay behind.
  store.dispatch({ type: 'REMOVE_ADDRESS', payload: new Address({ app_id: 'HOME' }) });
  expect(store.getState().terminal.selectedTerminal[0]).toEqual({});
  expect(store.getState().address.deliveryAddress).toBeNull();
});

describe("the server's answer brings another order type", () => {
  const pickup = { SelectedSelfserviceTerminalID: 'T2' };
  beforeEach(() => jest.useFakeTimers());

  // Columns: the type before, the type in the answer, the rest of the client state, the expected
  // reloads. The payload carries only the type, as the point is looked up in the state before the
  // answer. With no type before, `previous` is -1 and nothing counts as a switch.
  test.each([
    ['the first one says nothing new', undefined, 0, {}, 0],
    ['the same again', 0, 0, {}, 0],
    ['delivery to a chosen address', 1, 0, {}, 1],
    ['a known pick-up point', 0, 1, pickup, 1],
    ['no pick-up point yet', 0, 1, { SelectedSelfserviceTerminalID: GUID_EMPTY }, 0],
    ['a known hall', 0, 2, inHall('T2'), 1],
    ['a hall that is not listed', 0, 2, inHall('gone'), 0],
  ])('%s', (_, before, OrderType, clientState, reloads) => {
    const store = storeFor({ OrderType: before, ...clientState });
    store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload: { OrderType } });
    expect(mockReload).toHaveBeenCalledTimes(reloads);
  });

  test("also after the guest's own switch, which the store has shown before", () => {
    const stories = jest.spyOn(StoriesService.prototype, 'showOnTerminalSelect');
    const store = storeFor({});
    store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload: { OrderType: 0, ...pickup } });
    // The store shows 1 from here on, while the last answer said 0. Comparing answers finds the
    // switch, 0 to 1, where comparing with the store would find 1 and 1. The repeated answer then
    // adds no second reload.
    store.dispatch({ type: 'PRE_CHANGE_ORDER_TYPE', payload: 1 });
    store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload: { OrderType: 1, ...pickup } });
    store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload: { OrderType: 1, ...pickup } });
    expect(mockReload).toHaveBeenCalledTimes(1);
    // The stories come with a delay, so the faked clock has to be moved on before they are
    // counted.
    jest.advanceTimersByTime(1500);
    expect(stories.mock.calls).toEqual([[null, 'T2']]);
  });

  test('but not when it is the first of another restaurant', () => {
    const store = storeFor({});
    store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload: { OrderType: 0, ...pickup } });
    // Drops the remembered type 0; otherwise the 1 of the next answer would be compared with
    // another restaurant's.
    store.dispatch({ type: 'FULL_RESET' });
    store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload: { OrderType: 1, ...pickup } });
    expect(mockReload).not.toHaveBeenCalled();
  });
});

// An address is forgotten only if the server sends one with neither a point nor a district. `D1`
// alone keeps it, and so does an answer without the field.
test.each<[string, ServerAddress | undefined, string | null]>([
  ['is forgotten when the server has none', { TerminalID: GUID_EMPTY, DistrictID: '' }, null],
  ['stays while the server has one', { TerminalID: GUID_EMPTY, DistrictID: 'D1' }, 'HOME'],
  ['stays while the server says nothing of it', undefined, 'HOME'],
])('the chosen address %s', async (_, SelectedDeliveryAddress, expected) => {
  const cache = CacheService.getInstance();
  await cache.cacheSelectedDeliveryAddress(new Address({ app_id: 'HOME' }));
  const store = storeFor({ OrderType: 0 });
  answers['/client/state'] = { OrderType: 0, SelectedDeliveryAddress };
  await store.dispatch(fetchClientState());
  // Gives the deletion from the cache, which follows the reset of the state, time to finish before
  // the cache is read.
  await new Promise(setImmediate);
  expect(store.getState().address.deliveryAddress).toBe(expected);
  expect(await cache.getSelectedDeliveryAddress()).toEqual(
    expected && expect.objectContaining({ app_id: expected }),
  );
});

test('an address that the guest has chosen in another tab is chosen here too', async () => {
  const { address } = places();
  // A copy that differs only in id and house, so with T1 in both answers it is the house, 5 or 7,
  // that tells which address is held.
  const work = { ...address.addressList[0], app_id: 'WORK', house: '7' } as StoredAddress;
  const store = storeFor({ OrderType: 0, SelectedDeliveryAddress: { TerminalID: 'T1', House: '5' } });
  store.dispatch({ type: 'ADD_NEW_ADDRESS', payload: new Address(work) });
  answers['/client/state'] = { OrderType: 0, SelectedDeliveryAddress: { TerminalID: 'T1', House: '7' } };
  await store.dispatch(fetchClientState());
  expect(store.getState().address.deliveryAddress).toBe('WORK');
});

test('the choice that follows such an answer stays', async () => {
  const store = storeFor({ OrderType: 0 });
  answers['/client/state'] = { OrderType: 0, SelectedDeliveryAddress: { TerminalID: GUID_EMPTY } };
  const chooseAgain = () => store.dispatch({ type: 'SELECT_DELIVERY_ADDRESS', payload: 'HOME' });
  // The second argument chooses HOME again upon the answer. The reset has to be dispatched before
  // the middleware waits for the cache, or it would wipe out this newer choice.
  await store.dispatch(fetchClientState(undefined, chooseAgain));
  await new Promise(setImmediate);
  expect(store.getState().address.deliveryAddress).toBe('HOME');
});
