import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { fakeServer } from '../../core/server/fakeServer';
import { alert } from '../../platform/alert';
import { productForTest } from '../../product/productForTest';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { OrderHistoryDetailScreen } from './OrderHistoryDetailScreen';
import { OrderHistoryScreen } from './OrderHistoryScreen';

/** The cart is read after a repetition, which is its own affair. */
jest.mock('../../cart/clientState/thunks', () => ({
  ...jest.requireActual('../../cart/clientState/thunks'),
  fetchClientState: () => async () => undefined,
}));
afterEach(() => jest.restoreAllMocks());

const ORDERS = '/api/json/user/orders';
const DETAILS = '/api/json/user/order/details';
const REPETITION = '/api/json/repeatOrder';

const answer = (payload: unknown) =>
  new Response(JSON.stringify({ error: { code: 0, message: '' }, answer: payload }));

/** Answers of the server that come when the test wants them to, by the parameter that tells them apart. */
function lateAnswers(param: string) {
  const waiting = new Map<string | null, (response: Response) => void>();
  return {
    wait: ({ searchParams }: URL) =>
      new Promise<Response>((resolve) => waiting.set(searchParams.get(param), resolve)),
    come: (key: string, response: Response) => act(async () => waiting.get(key)?.(response)),
  };
}

const guest = () =>
  storeWith({
    cabinet: { auth: true },
    data: { products: { soup: productForTest('soup', { Name: 'Борщ' }) } },
  });

describe('the list', () => {
  const past = Array.from({ length: 14 }, (_, index) => ({ ID: `O${index}`, Number: String(index) }));
  const pageOf = ({ searchParams }: URL) => {
    const skip = Number(searchParams.get('skip'));
    return past.slice(skip, skip + Number(searchParams.get('take')));
  };
  const open = async () => {
    const store = guest();
    const view = render(
      <Provider store={store}>
        <OrderHistoryScreen navigation={navigationForTest()} route={{ name: 'OrderHistory' }} />
      </Provider>,
    );
    await act(async () => {});
    return { store, view };
  };
  const list = () => screen.UNSAFE_getByType(FlatList).props;
  const reachEnd = () => act(async () => list().onEndReached({ distanceFromEnd: 0 }));
  const refresh = () => act(async () => list().refreshControl.props.onRefresh());

  test('is read to its end, page by page, and anew as a whole', async () => {
    const requests = fakeServer({ [ORDERS]: (url: URL) => answer(pageOf(url)) });
    await open();
    for (let turn = 0; turn < 4; turn += 1) await reachEnd();
    await refresh();
    const asked = requests.map(({ searchParams }) => [searchParams.get('take'), searchParams.get('skip')]);
    expect(asked.map(String)).toEqual(['6,0', '6,6', '6,12', '14,0']);
    expect(list().data).toHaveLength(14);
  });

  test('stays whole when a page comes after the list has begun anew', async () => {
    const pages = lateAnswers('skip');
    fakeServer({ [ORDERS]: pages.wait });
    const { store, view } = await open();
    await pages.come('0', answer(past.slice(0, 6)));
    await reachEnd();
    await pages.come('6', answer(past.slice(6, 12)));
    await reachEnd();
    view.unmount();
    await act(async () => {});
    render(
      <Provider store={store}>
        <OrderHistoryScreen navigation={navigationForTest()} route={{ name: 'OrderHistory' }} />
      </Provider>,
    );
    await pages.come('0', answer(past.slice(0, 6)));
    await pages.come('12', answer(past.slice(12)));
    expect(list().data.map(({ ID }: { ID: string }) => ID)).toEqual(past.slice(0, 6).map(({ ID }) => ID));
    expect(store.getState().cabinet.historyLoadMore).toBe(false);
  });
});

describe('an order', () => {
  const open = (store: ReturnType<typeof guest>, orderId: string) =>
    render(
      <Provider store={store}>
        <OrderHistoryDetailScreen
          navigation={navigationForTest()}
          route={{
            key: orderId,
            name: 'OrderHistoryDetail',
            params: { orderId, headerTitle: '', deliveryCost: 0 },
          }}
        />
      </Provider>,
    );
  const order = (ID: string, ...dishes: string[]) => ({
    ID,
    Number: `№${ID}`,
    Items: dishes.map((ProductID) => ({ ProductID, Count: 1, PriceFull: 300 })),
  });
  const repeatButton = () => screen.getByRole('button', { name: /повторить заказ/i });

  test.each([
    ['an answer', answer(order('A', 'soup'))],
    ['a failure', new Response('', { status: 500 })],
  ])('%s about the one looked at before changes nothing', async (_, late) => {
    const orders = lateAnswers('orderId');
    fakeServer({ [DETAILS]: orders.wait });
    const store = guest();
    open(store, 'A').unmount();
    open(store, 'B');
    await orders.come('A', late);
    expect(screen.queryByText(/ошибка/i)).toBeNull();
    await orders.come('B', answer(order('B', 'soup')));
    expect(screen.getByText('№B')).toBeTruthy();
    expect(screen.getByText('Борщ')).toBeTruthy();
  });

  test('is repeated once, however often the guest presses meanwhile', async () => {
    const repetition = lateAnswers('order');
    const requests = fakeServer({ [DETAILS]: order('A', 'soup'), [REPETITION]: repetition.wait });
    open(guest(), 'A');
    await act(async () => {});
    fireEvent.press(repeatButton());
    fireEvent.press(screen.getByRole('button'));
    await repetition.come('A', answer(true));
    expect(alert).toHaveBeenCalledWith('Заказ повторен', 'Продукты добавлены в корзину', expect.anything());
    expect(await screen.findByRole('button', { name: /повторить заказ/i })).toBeEnabled();
    expect(requests.filter(({ pathname }) => pathname === REPETITION)).toHaveLength(1);
  });

  test('can’t be repeated without a dish that has left the menu', async () => {
    fakeServer({ [DETAILS]: order('A', 'soup', 'gone') });
    open(guest(), 'A');
    await act(async () => {});
    expect(screen.getByText('Продукт больше не доступен')).toBeTruthy();
    expect(repeatButton()).toBeDisabled();
  });
});
