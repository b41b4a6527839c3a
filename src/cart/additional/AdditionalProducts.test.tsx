import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { configurationStore } from '../../app/store';
import { Injector } from '../../core/Injector';
import { Failing, type FakeAnswers, fakeServer } from '../../core/server/fakeServer';
import { ViewSettingsService, ZelvosettingsService } from '../../restaurants/viewSettings';
import { beginLoad } from '../../store/restaurantWork';
import { fetchClientState } from '../clientState/thunks';
import { updateCartProduct } from '../lines/thunks';
import { AdditionalProducts } from './AdditionalProducts';
import { fetchAdditionalProducts } from './thunks';

beforeAll(() => Injector.getInstance().inject(ViewSettingsService, new ZelvosettingsService()));
beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const LIST = '/api/json/additional-product';
const sauce = { AdditionalProductId: 'S', Product: { Name: 'Соус', Price: '50' }, FreeCount: 2 };
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const press = (sign: string) =>
  fireEvent.press(screen.getByLabelText(`${sign === '+' ? 'Больше' : 'Меньше'}: Соус`));

/** The block over a cart that holds so many sauces, line by line. */
async function show(counts: number[], answers: FakeAnswers = {}) {
  const Content = counts.map((Count, index) => ({ ID: `L${index}`, ProductID: 'S', Count, PositionType: 5 }));
  const requests = fakeServer({ [LIST]: [sauce], '/client/state': { Cart: { Content } }, ...answers });
  const store = configurationStore();
  await act(() => store.dispatch(fetchClientState()));
  render(
    <Provider store={store}>
      <AdditionalProducts />
    </Provider>,
  );
  await wait(0);
  const changes = () =>
    requests
      .filter(({ pathname }) => pathname.startsWith('/cart/'))
      .map(({ pathname, searchParams }) => [pathname, searchParams.get('item'), searchParams.get('count')]);
  return { store, changes };
}

const UPDATE = '/cart/updateProduct';

test.each<[string, number[], string[], (string | null)[][]]>([
  ['the first pieces are added with their count', [], ['+', '+', '+'], [['/cart/addProduct', null, null]]],
  ['later ones change the line', [1], ['+', '+'], [[UPDATE, 'L0', '3']]],
  ['none empties the line', [1], ['−'], [[UPDATE, 'L0', '0']]],
  ['a wish taken back sends nothing', [], ['+', '−'], []],
  [
    'the first of two lines gives what it has',
    [1, 2],
    ['−', '−'],
    [
      [UPDATE, 'L0', '0'],
      [UPDATE, 'L1', '1'],
    ],
  ],
])('%s', async (_, counts, presses, expected) => {
  const { changes } = await show(counts);
  presses.forEach(press);
  await wait(1000);
  expect(changes()).toEqual(expected);
});

test.each([
  ['is on its way', 500],
  ['gets no answer', 1e6],
])('the new count stays while another change %s', async (_, time) => {
  const taken = { error: { code: 0 }, answer: { CartChanged: true } };
  const lines = [{ ID: 'L0', ProductID: 'S', Count: 1, PositionType: 5 }];
  const { store } = await show([1], {
    [UPDATE]: ({ searchParams }: URL) => {
      const isSauce = searchParams.get('item') === 'L0';
      if (isSauce) lines[0] = { ...lines[0], Count: 2 } as (typeof lines)[0];
      return new Promise((resolve) => setTimeout(resolve, isSauce ? 100 : time, Response.json(taken)));
    },
    '/client/state': () => Response.json({ error: { code: 0 }, answer: { Cart: { Content: lines } } }),
  });
  press('+');
  await wait(400);
  store.dispatch(updateCartProduct({ ID: 'another' }, 2));
  const seen: (string | undefined)[] = [];
  for (let step = 0; step < 50; step++) {
    await wait(100);
    seen.push(['1', '2'].find((count) => screen.queryByText(count)));
  }
  expect(seen).not.toContain('1');
  expect(seen.at(-1)).toBe('2');
});

const refusal = () => Response.json({ error: { code: 1, message: 'no' } });

describe.each([
  ['fails', new Failing(500)],
  ['is refused', refusal],
  ['changes nothing', { CartChanged: false }],
  ['brings nonsense', () => new Response('<html>')],
  ['hangs', () => new Promise(() => {})],
])('a change that %s', (_, answer) => {
  test.each([
    ['first', [], '0'],
    ['later', [3], '3'],
  ])('leaves the %s count that the cart holds, without a loader', async (_when, counts, shown) => {
    await show(counts, { '/cart/addProduct': answer, [UPDATE]: answer });
    press('+');
    await wait(400);
    await wait(40_000);
    screen.getByText(shown);
    press('+');
    screen.getByText(String(Number(shown) + 1));
  });
});

test('unreadable extras are left out, and a failure leaves those that are known', async () => {
  const described = { ...sauce, Product: { ...sauce.Product, Description: '<p>чесночный</p>' } };
  const answers = { [LIST]: [described, { Product: { Price: 1 } }, { ...sauce, Product: {} }] as unknown };
  fakeServer(answers);
  const store = configurationStore();
  const names = async () => {
    await store.dispatch(fetchAdditionalProducts());
    return store
      .getState()
      .additionalProducts.products.map(({ Product }) => `${Product.Name}: ${Product.Description}`);
  };
  expect(await names()).toEqual(['Соус: Чесночный']);
  const known = await names();
  for (const failure of ['none', refusal, new Failing(500)]) {
    answers[LIST] = failure;
    expect(await names()).toEqual(known);
  }
  answers[LIST] = [];
  expect(await names()).toEqual([]);
});

test('extras of a restaurant that the guest has left never show', async () => {
  fakeServer({ [LIST]: [sauce] });
  const store = configurationStore();
  const read = store.dispatch(fetchAdditionalProducts());
  beginLoad(store.dispatch, store.getState);
  await read;
  expect(store.getState().additionalProducts.products).toEqual([]);
});
