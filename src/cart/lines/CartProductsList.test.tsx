import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { type AppStore, configurationStore } from '../../app/store';
import { globals } from '../../core/globals';
import { Injector } from '../../core/Injector';
import { Failing, type FakeAnswers, fakeServer } from '../../core/server/fakeServer';
import { alert } from '../../platform/alert';
import { ViewSettingsService, ZelvosettingsService } from '../../restaurants/viewSettings';
import { fetchClientState } from '../clientState/thunks';
import { addProductToCart } from '../thunks';
import { CartItemType } from '../types';
import { CartProductsList } from './CartProductsList';

Injector.getInstance().inject(ViewSettingsService, new ZelvosettingsService());

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

const dish = (ID: string, Count: number, more: object = {}) => ({
  ID,
  ProductID: ID,
  Name: ID,
  Count,
  AllowCourier: true,
  Price: { Amount: 100, WithDiscount: 100 },
  Product: { ID, Name: ID, NormalImageURL: { Path: '/dish.png' } },
  ...more,
});

const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const press = (what: string, dishName: string) =>
  fireEvent.press(screen.getByLabelText(`${what}: ${dishName}`));

let store: AppStore;

/** Draws the cart, and tells which changes of it have been sent. */
async function open(content: object[], answers: FakeAnswers = {}) {
  const state = { OrderType: 0, Cart: { Content: content } };
  const requests = fakeServer({
    '/client/state': state,
    '/cart/updateProduct': { CartChanged: true },
    '/cart/removeProduct': { CartChanged: true },
    ...answers,
  });
  store = configurationStore();
  render(
    <Provider store={store}>
      <CartProductsList openMenu={jest.fn()} setScrollEnabled={jest.fn()} />
    </Provider>,
  );
  await act(async () => store.dispatch(fetchClientState()));
  const sent = () =>
    requests.flatMap(({ pathname, searchParams }) =>
      pathname.startsWith('/cart/')
        ? [`${pathname.slice(6)} ${searchParams.get('item')} ${searchParams.get('count')}`]
        : [],
    );
  return Object.assign(sent, { readAgain: () => act(async () => store.dispatch(fetchClientState())) });
}

test('each line sends the count at which it rests, without what an offer has added', async () => {
  const sent = await open([dish('Суп', 3, { RealCount: 2 }), dish('Чай', 1)]);
  press('Больше', 'Суп');
  await wait(300);
  press('Больше', 'Чай');
  press('Больше', 'Чай');
  await wait(500);
  expect(sent()).toEqual(['updateProduct Суп 3', 'updateProduct Чай 3']);
});

const sauce = { AdditionalProductId: 'Соус', Product: { Name: 'Соус', Price: 50 } };

test.each<[string, unknown, string[]]>([
  ['shows its own lines', [sauce], ['Суп', 'Вода', 'Совет']],
  ['has none', [], ['Суп', 'Соус', 'Вода', 'Совет']],
  ['can’t be read', new Failing(500), ['Суп', 'Соус', 'Вода', 'Совет']],
])('when the block of extras %s, the guest sees all that he pays for, once', async (_, extras, expected) => {
  await open(
    [
      dish('Суп', 1),
      dish('Соус', 2, { PositionType: CartItemType.Additional }),
      dish('Вода', 1, { PositionType: CartItemType.Additional }),
      dish('Совет', 1, { PositionType: CartItemType.Recommendation }),
      dish('Даром', 1, { PositionType: CartItemType.Recommendation, Price: {} }),
    ],
    { '/api/json/additional-product': extras },
  );
  const names = screen.getAllByLabelText(/^Удалить/).map(({ props }) => props.accessibilityLabel.slice(9));
  expect([...new Set(names)]).toEqual(expected);
});

test('of two lines that are alike, the one that goes leaves nothing behind', async () => {
  const state = { Cart: { Content: [dish('Суп', 1), dish('Суп', 2)] } };
  const { readAgain } = await open([], { '/client/state': state });
  state.Cart.Content.shift();
  await readAgain();
  expect(screen.queryByText('1')).toBeNull();
  expect(screen.getAllByText('Суп')).toHaveLength(1);
});

test('a count that the guest takes back is sent only when the other one is on its way', async () => {
  const sent = await open([dish('Суп', 2), dish('Кофе', 2, { RealCount: 1 })], {
    '/cart/updateProduct': async () => {
      await new Promise((answered) => setTimeout(answered, 800));
      return Response.json({ error: { code: 0 }, answer: { CartChanged: true } });
    },
  });
  press('Больше', 'Суп');
  press('Меньше', 'Суп');
  // The other one is given.
  press('Меньше', 'Кофе');
  await wait(500);
  expect(sent()).toEqual([]);
  expect(screen.getAllByText('2')).toHaveLength(2);
  press('Больше', 'Суп');
  await wait(500);
  press('Меньше', 'Суп');
  await wait(2000);
  expect(sent()).toEqual(['updateProduct Суп 3', 'updateProduct Суп 2']);
  press('Больше', 'Суп');
  await wait(500);
  press('Больше', 'Суп');
  await wait(1000);
  expect(screen.getByText('4')).toBeVisible();
  await wait(2000);
});

test('the guest sees the count that he has ordered last, whatever is read or lost meanwhile', async () => {
  const content = [dish('Суп', 1)];
  let isSlow = false;
  const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
  await open(content, {
    '/cart/updateProduct': async ({ searchParams }: URL) => {
      await pause(600);
      const count = Number(searchParams.get('count'));
      content[0] = dish('Суп', count);
      if (count === 2) throw new TypeError('Failed to fetch');
      return Response.json({ error: { code: 0 }, answer: { CartChanged: true } });
    },
    '/client/state': async () => {
      const answer = { OrderType: 0, Cart: { Content: [...content] } };
      if (isSlow) await pause(100);
      return Response.json({ error: { code: 0 }, answer });
    },
  });
  isSlow = true;
  const seen: string[] = [];
  const look = async (time: number) => {
    for (let passed = 0; passed < time; passed += 50) {
      await wait(50);
      const count = ['1', '2', '3'].find((one) => screen.queryByText(one));
      if (count && count !== seen.at(-1)) seen.push(count);
    }
  };
  press('Больше', 'Суп');
  await look(450);
  act(() => void store.dispatch(fetchClientState()));
  await look(200);
  press('Больше', 'Суп');
  await look(2000);
  expect(seen).toEqual(['2', '3']);
});

test('who takes a dish out no longer wants another count of it', async () => {
  const sent = await open([dish('Суп', 2), dish('Чай', 4)]);
  press('Меньше', 'Суп');
  press('Меньше', 'Суп');
  press('Больше', 'Чай');
  press('Удалить', 'Чай');
  press('Удалить', 'Чай');
  await wait(1000);
  expect(sent()).toEqual(['removeProduct Чай 4', 'removeProduct Суп 2']);
});

test('a dish that the guest takes out goes with the unit that was on its way', async () => {
  const content = [dish('Суп', 1)];
  const sent = await open(content, {
    '/cart/updateProduct': async () => {
      await new Promise((answered) => setTimeout(answered, 300));
      content[0] = dish('Суп', 2);
      return Response.json({ error: { code: 0 }, answer: { CartChanged: true } });
    },
  });
  press('Больше', 'Суп');
  await wait(500);
  press('Удалить', 'Суп');
  await wait(1000);
  expect(sent()).toEqual(['updateProduct Суп 2', 'removeProduct Суп 2']);
});

test('a cart is called empty while it is read again, but not before the first dish can be seen in it', async () => {
  let isSlow = false;
  await open([], {
    '/client/state': async () => {
      if (isSlow) await new Promise((answered) => setTimeout(answered, 500));
      return Response.json({ error: { code: 0 }, answer: { OrderType: 0, Cart: { Content: [] } } });
    },
    '/cart/addProduct': { CartChanged: true },
  });
  isSlow = true;
  act(() => void store.dispatch(fetchClientState()));
  await wait(100);
  expect(screen.getByText('Корзина пуста')).toBeVisible();
  act(() => void store.dispatch(addProductToCart({ productId: 'Суп' })));
  await wait(100);
  expect(screen.queryByText('Корзина пуста')).toBeNull();
  await wait(1000);
});

test('prices follow a currency that comes late', async () => {
  await open([dish('Суп', 1)]);
  const { currency } = globals;
  globals.currency = { ...currency, main: { ...currency.main, sign: '₸' } };
  await wait(0);
  act(() => void store.dispatch({ type: 'SETTINGS_CHANGED' }));
  expect(screen.getByText('100 ₸')).toBeVisible();
  globals.currency = currency;
});

test.each<[string, unknown]>([
  ['fails', new Failing(500)],
  ['refuses', () => Response.json({ error: { code: 1, message: 'no' } })],
  ['changes nothing', { CartChanged: false }],
  ['never answers', () => new Promise(() => {})],
])('a server that %s: the guest sees again what is in the cart', async (_, answer) => {
  await open([dish('Суп', 1), dish('Чай', 4)], {
    '/cart/updateProduct': answer,
    '/cart/removeProduct': answer,
  });
  press('Больше', 'Чай');
  press('Меньше', 'Суп');
  await wait(20_000);
  expect(screen.getByText('4')).toBeVisible();
  expect(screen.getByText('Суп')).toBeVisible();
  press('Больше', 'Суп');
  expect(screen.getByText('2')).toBeVisible();
  expect(jest.mocked(alert).mock.calls.length).toBeLessThan(2);
});
