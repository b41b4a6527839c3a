import { storeWith } from '../../app/storeWith';
import { Failing, type FakeAnswers, fakeServer } from '../../core/server/fakeServer';
import { resetUserAuthCache } from '../actions';
import { updateBdayPresents } from './actions';
import { getCanOrderDateRangeArray } from './orderPeriod';
import { addBdayPresentToCart, getBirthdayPresents, getSelectedPresent } from './thunks';

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const SETTINGS = '/api/json/birthday-presents';
const guest = () => storeWith({ cabinet: { auth: true } });

test('the wall clock of the restaurant is read as that of the device, and the end is no day of the period', async () => {
  jest.useFakeTimers({ now: new Date(2027, 0, 11) });
  // Summer time ends before the birthday.
  const offset = new Date().getTimezoneOffset();
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(offset - 60);
  const inUtc = (day: number) => Date.UTC(2027, 0, day) / 1000;
  const answer = {
    Enabled: true,
    CanOrderFrom: inUtc(10),
    CanOrderTo: inUtc(13),
    Presents: [{}, { ProductID: 'a', Product: { Description: '<p>торт</p>' } }],
  };
  fakeServer({ [SETTINGS]: answer });
  const store = guest();
  await store.dispatch(getBirthdayPresents());
  const { canOrderDateRange, enabled, fromToRange, settings } = store.getState().bdayPresents;
  const day = 24 * 3_600_000;
  expect({ canOrderDateRange, enabled }).toEqual({
    canOrderDateRange: { from: -day, to: 2 * day },
    enabled: true,
  });
  expect(fromToRange?.map((date) => date.day)).toEqual([10, 11, 12]);
  expect(settings).toMatchObject({
    CanOrderNow: true,
    Presents: [{ ProductID: 'a', Product: { ID: 'a', Description: 'Торт' } }],
  });

  fakeServer({ [SETTINGS]: { ...answer, Enabled: false } });
  await store.dispatch(getBirthdayPresents());
  expect(store.getState().bdayPresents).toMatchObject({ enabled: false, canOrderDateRange: null });
});

test.each([
  ['the longest', 31, 31],
  ['one day more', 32, undefined],
  ['no time at all', 0, undefined],
])('%s: a period of %d days', (_, days, named) => {
  const CanOrderFrom = new Date(2027, 0, 10).getTime();
  const CanOrderTo = new Date(2027, 0, 10 + days).getTime();
  expect(getCanOrderDateRangeArray({ CanOrderFrom, CanOrderTo })?.length).toBe(named);
});

test('a failure leaves what was known; nothing of a guest who has left comes to the next one', async () => {
  const store = guest();
  fakeServer({ [SETTINGS]: { Enabled: true } });
  await store.dispatch(getBirthdayPresents());
  fakeServer({ [SETTINGS]: new Failing(500) });
  await store.dispatch(getBirthdayPresents());
  expect(store.getState().bdayPresents.enabled).toBe(true);

  fakeServer({ [SETTINGS]: { Enabled: true } });
  const late = store.dispatch(getBirthdayPresents());
  store.dispatch(resetUserAuthCache());
  await late;
  expect(store.getState().bdayPresents).toMatchObject({ enabled: false, settings: null });

  const requests = fakeServer({});
  store.dispatch(updateBdayPresents());
  expect(requests).toEqual([]);
});

test('the empty id stands for no present', async () => {
  const store = guest();
  const select = async (ProductID: string) => {
    fakeServer({ '/api/json/birthday-selected-present': { ProductID } });
    await store.dispatch(getSelectedPresent());
    return store.getState().bdayPresents.selectedPresent;
  };
  expect(await select('cake')).toEqual({ ProductID: 'cake' });
  expect(await select('00000000-0000-0000-0000-000000000000')).toBeNull();
});

test.each<[string, FakeAnswers]>([
  ['succeeds', { '/cart/addProduct': { CartChanged: true } }],
  ['is refused', { '/cart/addProduct': { CartChanged: false } }],
  ['gets no answer', { '/cart/addProduct': () => new Promise(() => {}) }],
  ['comes after an old one that hangs', { '/cart/updateProduct': () => new Promise(() => {}) }],
])('the exchange of a present ends when the new one %s', async (_, answers) => {
  jest.useFakeTimers();
  const requests = fakeServer({
    '/client/state': {},
    '/cart/updateProduct': { CartChanged: true },
    ...answers,
  });
  const store = guest();
  const exchange = store.dispatch(addBdayPresentToCart('cake', { ID: 'own', cartProductId: 'line' }));
  await jest.advanceTimersByTimeAsync(50_000);
  await exchange;
  expect(store.getState().bdayPresents.setPresentInProccess).toBe(false);
  const changes = requests.filter(({ pathname }) => /^\/cart\/\w+Product$/.test(pathname));
  expect(changes.map(({ pathname }) => pathname)).toEqual(['/cart/updateProduct', '/cart/addProduct']);
  expect(changes[0]?.searchParams.get('item')).toBe('line');
});
