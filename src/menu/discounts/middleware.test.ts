import { storeWith } from '../../app/storeWith';
import { readLine } from '../../cart/lines/readLine';
import { globals } from '../../core/globals';
import { Failing, type FakeAnswers, fakeServer } from '../../core/server/fakeServer';
import { getFavoritesDiscount } from '../actions';
import { priceModifiedSelector, productsPriceModifiedSelector } from '../selectors';
import { getDiscountAggregatorInfo } from '../timedDiscounts/thunks';
import type { StoredOption, StoredProduct } from '../types';
import { checkGroupMenuDiscount, checkProductMenuDiscount } from './actions';
import { discountMiddleware } from './middleware';
import { fetchDishPrices } from './thunks';

const PRICES = '/api/json/modifiedPrices';
const TIMED = '/api/json/discountTime';
const NOW = 1_800_000_000_000;

beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  globals.api = { restaurant: 'R' };
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/** The bodies posted to the path, as they went out. */
const posted = (path: string) =>
  jest
    .mocked(fetch)
    .mock.calls.filter(([input]) => new URL(String(input)).pathname === path)
    .map(([, init]) => String(init?.body));

const prices = (ProductIdToModifiedPrice: object, VersionHash = 'V1') => ({
  [PRICES]: { HasAnyPriceModifier: true, VersionHash, ProductIdToModifiedPrice },
});

test("a category's prices are asked for once in a minute, and at once for another cart", async () => {
  fakeServer(prices({ SOUP: 150, odd: 'x' }));
  const store = storeWith({ clientState: { Hash: 'V1' }, application: { currentGroupId: 'CAT' } });
  const visit = () => store.dispatch(checkGroupMenuDiscount('CAT'));
  await visit();
  expect(posted(PRICES)).toEqual([
    'groupId=CAT&detailed=true&includeSubgroups=true&includeOptions=true&restaurantId=R',
  ]);
  expect(priceModifiedSelector(store.getState())).toEqual({ CAT: { SOUP: 150 } });

  jest.setSystemTime(NOW + 59_999);
  await visit();
  expect(posted(PRICES)).toHaveLength(1);
  jest.setSystemTime(NOW + 60_000);
  await visit();
  expect(posted(PRICES)).toHaveLength(2);

  fakeServer({ [PRICES]: { HasAnyPriceModifier: false, VersionHash: 'V2' } });
  store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload: { Hash: 'V1' } });
  expect(posted(PRICES)).toHaveLength(2);
  store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload: { Hash: 'V2' } });
  expect(store.getState().clientState.Hash).toBe('V2');
  await jest.advanceTimersByTimeAsync(0);
  expect(posted(PRICES)).toHaveLength(3);
  expect(priceModifiedSelector(store.getState())).toEqual({ CAT: {} });
  store.dispatch(checkGroupMenuDiscount(null));
  expect(posted(PRICES)).toHaveLength(3);
});

test.each([
  ['failing', new Failing(500)],
  ['refused', () => Response.json({ error: { code: 7 } })],
  ['nonsense', 'soon'],
  ['hanging', () => new Promise(() => {})],
])('%s prices: the last ones stay as long as the cart for which they were', async (_, answer) => {
  const table = { prices: { SOUP: 1 }, versionHash: 'V1' };
  const store = storeWith({ clientState: { Hash: 'V1' }, menuDiscount: { priceModified: { CAT: table } } });
  fakeServer({ [PRICES]: answer });
  const ask = () => {
    store.dispatch(checkGroupMenuDiscount('CAT'));
    return jest.advanceTimersByTimeAsync(15_000);
  };
  await ask();
  expect(priceModifiedSelector(store.getState())).toEqual({ CAT: { SOUP: 1 } });
  store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload: { Hash: 'V2' } });
  await ask();
  expect(priceModifiedSelector(store.getState())).toEqual({});
});

test('prices for an earlier cart that come late stay out', async () => {
  const answers: ((price: number, VersionHash: string) => void)[] = [];
  fakeServer({
    [PRICES]: () =>
      new Promise((resolve) => {
        answers.push((SOUP, VersionHash) => {
          const answer = { HasAnyPriceModifier: true, VersionHash, ProductIdToModifiedPrice: { SOUP } };
          resolve(Response.json({ error: { code: 0 }, answer }));
        });
      }),
  });
  const products = { SOUP: { ID: 'SOUP', priceModifiedGroupId: 'CAT' } } as never;
  const store = storeWith({ data: { products, favoriteProducts: ['SOUP'] } });
  for (const Hash of ['V1', 'V2']) {
    store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload: { Hash } });
    store.dispatch(checkGroupMenuDiscount('CAT'));
    store.dispatch(getFavoritesDiscount());
    store.dispatch(checkProductMenuDiscount({ ID: 'SOUP', HasModifiers: true }));
  }
  for (const answer of answers.slice(3)) answer(150, 'V2');
  await jest.advanceTimersByTimeAsync(0);
  for (const answer of answers.slice(0, 3)) answer(90, 'V1');
  await jest.advanceTimersByTimeAsync(0);
  expect(priceModifiedSelector(store.getState())).toEqual({ CAT: { SOUP: 150 } });
  expect(productsPriceModifiedSelector(store.getState())).toEqual({ SOUP: { SOUP: 150 } });
});

test('a silent server has few questions about prices to answer at a time, however often the cart changes', async () => {
  fakeServer({ [PRICES]: () => new Promise(() => {}) });
  const store = storeWith({ application: { currentGroupId: 'CAT' } });
  for (const Hash of ['V1', 'V2', 'V3', 'V4']) {
    store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload: { Hash } });
    store.dispatch(fetchDishPrices(['SOUP']));
    await jest.advanceTimersByTimeAsync(1000);
  }
  expect(posted(PRICES)).toHaveLength(2);
  await jest.advanceTimersByTimeAsync(15_000);
  expect(posted(PRICES)).toHaveLength(4);
});

test("a product's own prices are asked for each time, with what it has", async () => {
  fakeServer(prices({ CHEESE: 20 }));
  const store = storeWith({});
  const own = () => productsPriceModifiedSelector(store.getState());
  await store.dispatch(checkProductMenuDiscount({ ID: 'P', HasModifiers: true, Slots: [] }));
  expect(own()).toEqual({ P: { CHEESE: 20 } });

  fakeServer({});
  const Slots = [{ ID: 'S', Name: '', IsRequired: true, ValidProductsIds: [] }];
  await store.dispatch(checkProductMenuDiscount({ ID: 'P', HasModifiers: false, Slots }));
  expect(own()).toEqual({ P: {} });
  expect(posted(PRICES)).toEqual([
    'productsIds%5B%5D=P&detailed=true&includeModifiers=true&restaurantId=R',
    'productsIds%5B%5D=P&detailed=true&includeCombineDetails=true&restaurantId=R',
  ]);
});

test("a product's own prices that can't be had again stay no longer than the cart", async () => {
  const P = { prices: { CHEESE: 20 }, versionHash: 'V1' };
  const store = storeWith({ clientState: { Hash: 'V1' }, menuDiscount: { productsPriceModified: { P } } });
  fakeServer({ [PRICES]: new Failing(500) });
  const ask = () => store.dispatch(checkProductMenuDiscount({ ID: 'P', HasModifiers: true }));
  await ask();
  expect(productsPriceModifiedSelector(store.getState(), 'P')).toEqual({ CHEESE: 20 });
  store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload: { Hash: 'V2' } });
  await ask();
  expect(productsPriceModifiedSelector(store.getState(), 'P')).toEqual({});
});

test('prices of favourites go to their categories, which are still asked about', async () => {
  const products = {
    SOUP: { ID: 'SOUP', priceModifiedGroupId: 'CAT' },
    PIZZA: {
      ID: 'PIZZA',
      priceModifiedGroupId: 'NEW',
      OptionsID: ['LARGE', 'SMALL'],
      Options: [{ ID: 'LARGE', Product: {} } as StoredOption],
    },
  } as unknown as Record<string, StoredProduct>;
  const store = storeWith({
    data: { products, favoriteProducts: ['SOUP', 'GONE', 'PIZZA'] },
    clientState: { Hash: 'V1' },
    menuDiscount: { priceModified: { CAT: { prices: { TEA: 5, SOUP: 1 }, versionHash: 'V1' } } },
  });
  fakeServer(prices({ SOUP: 150, LARGE: 300 }));
  await store.dispatch(getFavoritesDiscount());
  await store.dispatch(getFavoritesDiscount());
  expect(posted(PRICES)).toEqual([
    'detailed=true&includeOptions=true&productsIds%5B%5D=SOUP&productsIds%5B1%5D=GONE&productsIds%5B2%5D=PIZZA&restaurantId=R',
  ]);
  const shown = () => priceModifiedSelector(store.getState());
  expect(shown()).toEqual({ CAT: { TEA: 5, SOUP: 150 }, NEW: { LARGE: 300 } });

  // The promo code has been taken off.
  store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload: { Hash: 'V2' } });
  fakeServer({ [PRICES]: { HasAnyPriceModifier: false, VersionHash: 'V2' } });
  await store.dispatch(getFavoritesDiscount());
  expect(shown()).toEqual({ CAT: {}, NEW: {} });
  await store.dispatch(checkGroupMenuDiscount('CAT'));
  expect(posted(PRICES)).toHaveLength(3);
});

describe('timed discounts', () => {
  const offers = (...ends: number[]) => ({
    [TIMED]: {
      Active: true,
      AllItems: ends.map((end) => ({ ID: `${end}`, Active: true, DiscountEnd: NOW / 1000 + end })),
    },
  });
  const start = (answers: FakeAnswers, diff: number | null) => {
    const requests = fakeServer(answers);
    const store = storeWith({ order: { diff } });
    return { requests, store, shown: () => store.getState().discountAggregator };
  };

  test('an offer that has ended is asked about six times more, then the block goes', async () => {
    const { requests, store, shown } = start(offers(10, -1), 0);
    await store.dispatch(getDiscountAggregatorInfo());
    await jest.advanceTimersByTimeAsync(999);
    expect(requests).toHaveLength(1);
    await jest.advanceTimersByTimeAsync(30_000);
    expect(requests).toHaveLength(7);
    expect(shown()).toMatchObject({
      enabled: false,
      error: 'Произошла ошибка при загрузке данных с сервера',
    });

    fakeServer(offers(100));
    await store.dispatch(getDiscountAggregatorInfo());
    expect(shown()).toMatchObject({ enabled: true, error: null, dataLoading: false });
  });

  test.each([
    ['the phone is ten minutes fast', -600_000, 1, true],
    ['the phone is ten minutes slow', 600_000, 300, false],
    ["the server's clock is not known", null, -5, true],
  ])('%s', async (_, diff, end, isShown) => {
    const { store, shown } = start(offers(end), diff);
    await store.dispatch(getDiscountAggregatorInfo());
    expect(shown().enabled).toBe(isShown);
  });

  test('a failed request keeps the offers and lets the next one begin', async () => {
    const { store, shown } = start(offers(100), 0);
    await store.dispatch(getDiscountAggregatorInfo());
    const offered = shown();
    jest.mocked(fetch).mockRejectedValue(new Error('offline'));
    const asking = store.dispatch(getDiscountAggregatorInfo());
    expect(shown().dataLoading).toBe(true);
    await asking;
    expect(shown()).toEqual(offered);
  });

  test('only active offers count, and none hides the block', async () => {
    const none = '00000000-0000-0000-0000-000000000000';
    const item = { Active: true, DiscountEnd: NOW, DiscountProductID: 'P', SourceOptionID: none };
    const { store, shown } = start({ [TIMED]: { AllItems: [item, { ...item, Active: false }] } }, 0);
    await store.dispatch(getDiscountAggregatorInfo());
    expect(shown().items).toMatchObject([{ discountProductId: 'P', optionId: null }]);
    fakeServer({ [TIMED]: { Active: false, AllItems: [item] } });
    await store.dispatch(getDiscountAggregatorInfo());
    expect(shown()).toMatchObject({ enabled: false, items: [{}] });
  });
});

test('the gift that is in the cart already is the chosen one', () => {
  const inCart = (...ids: string[]) =>
    ids.map((ID) =>
      readLine({ Product: { ID }, Removed: ID === 'A', Price: { WithDiscount: ID === 'D' ? 130 : 0 } }),
    );
  const payload = ['A', 'D', 'B', 'C'].map((GiftProductID) => ({ GiftProductID }));
  const selected = (...ids: string[]) => {
    const seen: unknown[] = [];
    const store = storeWith({ clientState: { Cart: { Content: inCart(...ids) } } });
    const next = (action: unknown) => seen.push(action);
    discountMiddleware(store)(next)({ type: 'GET_MULTIPLE_GIFTS_SUCCESS', payload });
    return seen;
  };
  // The restaurant has taken the first one out, and the guest pays for the second.
  expect(selected('A', 'D', 'C', 'B')).toMatchObject([{ selectedGiftId: 'B' }]);
  expect(selected('X')).toEqual([{ type: 'GET_MULTIPLE_GIFTS_SUCCESS', payload }]);
});
