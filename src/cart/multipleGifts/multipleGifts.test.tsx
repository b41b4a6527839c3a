import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { AppStore } from '../../app/store';
import { storeWith } from '../../app/storeWith';
import { AppConfigService } from '../../core/AppConfigService';
import { Failing, fakeServer } from '../../core/server/fakeServer';
import { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { productForTest } from '../../product/productForTest';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { MultipleGifts } from './MultipleGifts';
import { MultipleGiftsList } from './MultipleGiftsList';

AppConfigService.getInstance().setImageSizes();

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const gifts = [{ GiftProductID: 'cake' }];
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

describe('the way to the gifts', () => {
  function open(store: AppStore) {
    const navigation = navigationForTest();
    const service = new ApplicationNavigationService(navigation);
    const drawn = (inCartNow: boolean) => (
      <Provider store={store}>
        <MultipleGifts inCartNow={inCartNow} navigationService={service} />
      </Provider>
    );
    const { rerender } = render(drawn(true));
    return { navigate: navigation.navigate, visit: (inCart: boolean) => rerender(drawn(inCart)) };
  }

  test('opens by itself once, and not for a guest who has gone elsewhere', async () => {
    const { navigate, visit } = open(storeWith({ multipleGifts: { enabled: true, gifts } }));
    await pass(900);
    visit(false);
    await pass(2000);
    expect(navigate).not.toHaveBeenCalled();
    for (const inCart of [true, false, true]) {
      visit(inCart);
      await pass(2000);
    }
    expect(navigate).toHaveBeenCalledTimes(1);
  });

  test('waits for a press when there is a gift in the cart already', async () => {
    const { navigate } = open(storeWith({ multipleGifts: { enabled: true, gifts, selectedId: 'cake' } }));
    await pass(2000);
    expect(navigate).not.toHaveBeenCalled();
    fireEvent.press(screen.getByText('Заменить подарок'));
    await pass(2000);
    expect(navigate).toHaveBeenCalledTimes(1);
  });
});

const never = () => new Promise(() => {});
const earned = { '/api/json/offers-state': { MultipleGiftsAvailable: true } };

test.each<[string, unknown]>([
  ['fail', new Failing(500)],
  ['are none', { Gifts: [] }],
  ['never come', never],
])('gifts that %s can be asked for again', async (_, answer) => {
  const store = storeWith({ data: { products: { cake: productForTest('cake', { Name: 'Торт' }) } } });
  const refresh = async () => {
    fireEvent.press(screen.getByText('ОБНОВИТЬ'));
    await pass(31_000);
  };
  render(
    <Provider store={store}>
      <MultipleGiftsList onGiftTaken={() => {}} />
    </Provider>,
  );
  fakeServer({ ...earned, '/api/json/gifts-multiple': answer });
  await refresh();
  fakeServer({ ...earned, '/api/json/gifts-multiple': { Gifts: gifts } });
  await refresh();
  expect(screen.getByText('Торт')).toBeTruthy();
});

test.each<[string, unknown, taken: number]>([
  ['gives it', { CartChanged: true }, 1],
  ['refuses it', { CartChanged: false }, 0],
  ['never answers', never, 0],
])('the gifts can be pressed again after the restaurant %s', async (_, answer, taken) => {
  const products = { cake: productForTest('cake', { Name: 'Торт' }) };
  const store = storeWith({ data: { products }, multipleGifts: { enabled: true, gifts } });
  const requests = fakeServer({
    ...earned,
    '/api/json/gifts-multiple': { Gifts: gifts },
    '/cart/addProduct': answer,
    '/client/state': {},
  });
  const onGiftTaken = jest.fn();
  render(
    <Provider store={store}>
      <MultipleGiftsList onGiftTaken={onGiftTaken} />
    </Provider>,
  );
  const choose = () => fireEvent.press(screen.getByLabelText('Выбрать подарок: Торт'));
  choose();
  choose();
  await pass(40_000);
  expect(onGiftTaken).toHaveBeenCalledTimes(taken);
  choose();
  await pass(0);
  expect(requests.filter(({ pathname }) => pathname === '/cart/addProduct')).toHaveLength(2);
});
