import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { type FakeAnswers, fakeServer } from '../../core/server/fakeServer';
import type { ScreenProps } from '../../navigation/routeParams';
import { alert } from '../../platform/alert';
import type { AlertButton } from '../../platform/alertButtons';
import { places } from '../../restaurants/placesForTest';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { Address } from '../Address';
import { addressInactiveCodes } from '../types';
import { OrderDestinationScreen } from './OrderDestinationScreen';

afterEach(() => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

const saved = (app_id: string, street: string, fields = {}) =>
  new Address({ app_id, street, house: '5', isActive: true, ...fields }).toObject();

function open(
  addressList = [saved('A', 'Липовая'), saved('B', 'Речная')],
  deliveryAddress = 'A',
  OrderType = 0,
  answers: FakeAnswers = {},
) {
  const requests = fakeServer(answers);
  const store = storeWith({
    ...places(),
    cabinet: { auth: true },
    clientState: { OrderType },
    address: { addressList, deliveryAddress },
  });
  const navigation = navigationForTest();
  const props = { navigation, route: { name: 'OrderDestination' } };
  render(
    <Provider store={store}>
      <OrderDestinationScreen {...(props as unknown as ScreenProps<'OrderDestination'>)} />
    </Provider>,
  );
  return { navigation, requests, store };
}
const isTicked = (name: RegExp) => screen.queryByRole('radio', { name, checked: true }) !== null;

test('the tick stays with its address when the list is loaded anew, and follows a choice made elsewhere', () => {
  const { store } = open();
  fireEvent.press(screen.getByText('Речная 5'));
  expect(isTicked(/Речная/)).toBe(true);

  const load = (deliveryAddress: string, ...addressList: ReturnType<typeof saved>[]) =>
    act(() => {
      store.dispatch({ type: 'UPDATE_ADDRESS_LIST', payload: addressList });
      store.dispatch({ type: 'SELECT_DELIVERY_ADDRESS', payload: deliveryAddress });
    });
  load('A2', saved('A2', 'Липовая', { server_id: 7 }), saved('B2', 'Речная', { server_id: 8 }));
  expect(isTicked(/Речная/)).toBe(true);
  // The correction of the order's address has arrived.
  load('A2', saved('A2', 'Липовая', { apartment: '22' }), saved('B2', 'Речная'));
  expect(isTicked(/Речная/)).toBe(true);
  load('C', saved('C', 'Новая'), saved('A2', 'Липовая'), saved('B2', 'Речная'));
  expect(isTicked(/Новая/)).toBe(true);
});

test('the server hears of another address only when the guest confirms it', async () => {
  // Of one house, whose entrances lead to two guests.
  const { navigation, requests } = open([
    saved('A', 'Липовая', { doorway: '1' }),
    saved('B', 'Липовая', { doorway: '2' }),
  ]);
  fireEvent.press(screen.getByText('Выбрать'));
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByText('подъезд 2'));
  await act(async () => undefined);
  expect(requests).toEqual([]);

  fireEvent.press(screen.getByText('Выбрать'));
  expect(navigation.goBack).toHaveBeenCalledTimes(2);
  await act(async () => undefined);
  expect(requests[0]?.pathname).toBe('/cart/addressChange');
  expect(requests[0]?.searchParams.get('doorway')).toBe('2');
});

test('a hall that the server takes its time over is asked for once, with a loader that ends', async () => {
  let respond = () => {};
  const late = () =>
    new Promise<Response>((resolve) => {
      respond = () => resolve(new Response(JSON.stringify({ error: { code: 0, message: '' } })));
    });
  const { navigation, requests } = open([], '', 2, { '/cart/addressChange': late });
  fireEvent.press(screen.getByText(/Речная/));
  fireEvent.press(screen.getByText('Выбрать'));
  fireEvent.press(screen.getByText('Выбрать'));
  await act(async () => new Promise(setImmediate));
  expect(screen.getByLabelText('Загрузка')).toBeTruthy();
  expect([navigation.goBack.mock.calls.length, requests.length]).toEqual([0, 1]);
  respond();
  await waitFor(() => expect(navigation.goBack).toHaveBeenCalledTimes(1));
  expect(screen.queryByLabelText('Загрузка')).toBeNull();
});

test('an address that the server keeps keeps its tick', async () => {
  open([saved('A', 'Липовая', { server_id: 7 }), saved('B', 'Речная')]);
  fireEvent(screen.getByText('Липовая 5'), 'longPress');
  const [, , buttons] = jest.mocked(alert).mock.lastCall ?? [];
  act(() => {
    buttons?.[0]?.onPress?.();
  });
  expect(isTicked(/Липовая/)).toBe(false);
  await act(async () => new Promise(setImmediate));
  expect(isTicked(/Липовая/)).toBe(true);
});

test('an address that is not served says why; its deletion there asks no second time', async () => {
  const inactive = { isActive: false, inactiveCode: addressInactiveCodes.STREET_ID_NOT_FOUND };
  open([saved('A', 'Липовая', inactive)], '');
  fireEvent.press(screen.getByText('Липовая 5'));
  const [, reason, buttons] = jest.mocked(alert).mock.lastCall ?? [];
  expect(reason).toMatch(/^Улица не найдена/);
  expect(buttons?.map(({ text }: AlertButton) => text)).toEqual(['Удалить', 'Изменить', 'Отмена']);
  await act(async () => buttons?.[0]?.onPress?.());
  expect(await screen.findByText('Нет сохраненных адресов')).toBeTruthy();
  expect(alert).toHaveBeenCalledTimes(1);
});
