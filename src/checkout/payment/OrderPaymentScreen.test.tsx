import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { configurationStore } from '../../app/store';
import { fetchClientState } from '../../cart/clientState/thunks';
import { globals } from '../../core/globals';
import { Injector } from '../../core/Injector';
import { AnalyticsService } from '../../core/reporting/AnalyticsService';
import { Failing, type FakeAnswers, fakeServer } from '../../core/server/fakeServer';
import { navigate } from '../../navigation/navigationRef';
import { alert } from '../../platform/alert';
import { ViewSettingsService, ZelvosettingsService } from '../../restaurants/viewSettings';
import { Theme } from '../../theme/Theme';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { OrderPaymentScreen } from './OrderPaymentScreen';

jest.mock('../../navigation/navigationRef', () => ({
  ...jest.requireActual('../../navigation/navigationRef'),
  navigate: jest.fn(),
}));

class Analytics extends AnalyticsService {}

const { basic, order, payments } = Theme.dictionary;
const PICKUP = 1;

const line = { ID: 'L', ProductID: 'P', Name: 'Soup', Count: 1, Price: { Amount: 500, WithDiscount: 500 } };
const held = {
  OrderType: PICKUP,
  StateOrderData: { PaymentType: 1, Phone: '79161234567', Email: 'anna@example.com' } as object,
  Cart: {
    Content: [line],
    ToPayWithMoneyActive: { Amount: 500.2, WithDiscount: 400.2 },
    PartialPayPoints: 100,
  },
  ServiceFee: { Active: true, Cost: 29.9 },
  AvailablePaymentTypes: [
    { Type: 1, SortWeight: 2 },
    { Type: 2, SortWeight: 1 },
  ],
};

async function open(state: object = {}, answers: FakeAnswers = {}, receipts: object[] = []) {
  const server: FakeAnswers = {
    '/client/state': { ...held, ...state },
    '/ajax/sendOrderV3': { OrderID: 'new' },
    '/api/json/limitOrderPeriod': {},
    ...answers,
  };
  const requests = fakeServer(server);
  const settings = new ZelvosettingsService();
  Object.assign(settings, { receiptSendTypes: receipts });
  Injector.getInstance().inject(ViewSettingsService, settings);
  Injector.getInstance().inject(AnalyticsService, new Analytics());
  const store = configurationStore();
  await store.dispatch(fetchClientState());
  const navigation = navigationForTest();
  const props = { navigation, route: { key: 'Payment', name: 'Payment' } };
  render(
    <Provider store={store}>
      <OrderPaymentScreen {...(props as unknown as Parameters<typeof OrderPaymentScreen>[0])} />
    </Provider>,
  );
  await wait(100);
  const sent = (path: string) => requests.filter(({ pathname }) => pathname === path);
  const updates = (key: string) => sent('/cart/setOrderData').map((url) => url.searchParams.get(key));
  return { navigation, server, store, sent, updates };
}

/** @param time in ms */
const wait = (time: number) => act(() => new Promise((resolve) => setTimeout(resolve, time)));
const orderButton = () => screen.getByRole('button', { name: order.makeOrder.toUpperCase() });
const isOrderPossible = () => !orderButton().props.accessibilityState?.disabled;

beforeEach(() => {
  jest.mocked(alert).mockReset();
  jest.mocked(navigate).mockReset();
  globals.paymentTypes = { Undefined: 0, Cash: 1, Online: 3, BankCard: 2 };
});
afterEach(async () => {
  await wait(50);
  jest.restoreAllMocks();
});

test('a sum of broken amounts is shown as the guest pays it', async () => {
  await open();
  expect(screen.getByText(/^330.1/)).toBeTruthy();
});

test('priority cooking that he has chosen for a delivery can be taken off an order that he fetches', async () => {
  const { sent } = await open({ PriorityService: { Active: true, Cost: 90 } });
  fireEvent.press(screen.getByRole('checkbox', { name: /90/ }));
  await wait(50);
  expect(sent('/cart/priorityService')).toHaveLength(1);
});

test('the points that the order earns are asked for again when others pay a part of it', async () => {
  const { server, store } = await open({}, { '/cart/v1/accrual': { Loaded: true, PointsAmount: 59 } });
  expect(screen.getByText(/^\+59/)).toBeTruthy();
  server['/cart/v1/accrual'] = { Loaded: true, PointsAmount: 49 };
  server['/client/state'] = { ...held, Cart: { ...held.Cart, PartialPayPoints: 200 } };
  await act(() => store.dispatch(fetchClientState()));
  await wait(50);
  expect(screen.getByText(/^\+49/)).toBeTruthy();
});

test('while the ways to pay have no names, the guest can ask for them again', async () => {
  globals.paymentTypes = {};
  const { server } = await open({ StateOrderData: {} }, { '/api/json/enum': new Failing(500) });
  expect(screen.queryByLabelText(payments.needChange)).toBeNull();
  server['/api/json/enum'] = { Undefined: 0, Cash: 1, Online: 3 };
  fireEvent.press(screen.getByRole('button', { name: basic.onceMore }));
  await wait(100);
  expect(orderButton()).toBeTruthy();
});

test('the note for the change is told in digits when its field is left, and again when it is corrected', async () => {
  const { server, updates } = await open({ StateOrderData: { ...held.StateOrderData, Change: '0' } });
  const field = screen.getByLabelText(payments.needChange);
  // A nought there would make 1500 a 15000.
  expect(field.props.value).toBe('');
  fireEvent.changeText(field, '1x50');
  // Longer than any note. The field leaves what was there.
  fireEvent.changeText(field, '150 000');
  fireEvent(field, 'blur');
  server['/client/state'] = { ...held, StateOrderData: { ...held.StateOrderData, Change: '150' } };
  fireEvent.changeText(field, '1500');
  await wait(50);
  fireEvent(field, 'blur');
  // He thinks better of it before the server has shown it.
  fireEvent.changeText(field, '150');
  fireEvent(field, 'blur');
  await wait(50);
  expect(updates('change')).toEqual(['150', '1500', '150']);
});

test('a note for the change that got lost is still shown, and told again with the order', async () => {
  const lost = { '/cart/setOrderData': new Failing(502) };
  const { server, updates } = await open({ StateOrderData: { ...held.StateOrderData, Change: '0' } }, lost);
  const field = screen.getByLabelText(payments.needChange);
  fireEvent.changeText(field, '500');
  fireEvent(field, 'blur');
  // He reads that.
  await wait(1600);
  expect(field.props.value).toBe('500');
  server['/cart/setOrderData'] = true;
  fireEvent.press(orderButton());
  await wait(100);
  expect(updates('change')).toEqual(['500', '500']);
});

test('the first receipt is chosen by itself; an address counts once it is whole and the guest rests', async () => {
  const receipts = [
    { Type: 3, SortWeight: 2 },
    { Type: 1, SortWeight: 1 },
    // Of a later time.
    { Type: 9, SortWeight: 0 },
  ];
  const { updates } = await open({ StateOrderData: { PaymentType: 1 } }, {}, receipts);
  expect(isOrderPossible()).toBe(false);
  const field = screen.getByLabelText(order.chequeEmailInputLabel);
  for (const typed of ['a', 'a@b', 'a@b.co', 'a@b.com ']) fireEvent.changeText(field, typed);
  await wait(350);
  expect(updates('receiptRecipient')).toEqual(['a@b.com']);
  expect(updates('receiptSendType')).toEqual(['1']);
  expect(isOrderPossible()).toBe(true);
});

test('a receipt that the server has not taken at first is chosen once more', async () => {
  const failures = [new Response('', { status: 500 })];
  const setOrderData = () => failures.pop() ?? Response.json({ error: { code: 0, message: '' } });
  await open({ StateOrderData: { PaymentType: 1 } }, { '/cart/setOrderData': setOrderData }, [
    { Type: 3, SortWeight: 1 },
  ]);
  expect(isOrderPossible()).toBe(false);
  await wait(2000);
  expect(isOrderPossible()).toBe(true);
});

test('the guest chooses another receipt before the server has heard of the first: his choice stays', async () => {
  let answer = () => {};
  const slow = new Promise<void>((resolve) => {
    answer = resolve;
  });
  const setOrderData = () => slow.then(() => Response.json({ error: { code: 0, message: '' } }));
  const receipts = [
    { Type: 3, SortWeight: 1 },
    { Type: 2, SortWeight: 2 },
  ];
  // Some servers keep phones without the country's code.
  const StateOrderData = { PaymentType: 1, Phone: '9161234567' };
  const { updates } = await open({ StateOrderData }, { '/cart/setOrderData': setOrderData }, receipts);
  fireEvent.press(screen.getByText(order.chequeSms));
  await wait(2000);
  answer();
  await wait(50);
  expect(updates('receiptSendType')).toEqual(['3', '2']);
  expect(updates('receiptRecipient')).toEqual(['', '79161234567']);
  expect(isOrderPossible()).toBe(true);
});

test('an address that the guest has cleared does not come back under his fingers', async () => {
  const byMail = { PaymentType: 1, ReceiptSendType: 1, ReceiptRecipient: 'anna@example.com' };
  const { store } = await open({ StateOrderData: byMail }, {}, [{ Type: 1, SortWeight: 1 }]);
  const field = () => screen.getByLabelText(order.chequeEmailInputLabel);
  fireEvent.changeText(field(), '');
  await wait(350);
  await act(() => store.dispatch(fetchClientState()));
  expect(field().props.value).toBe('');
});

test('an address that was cleared just before the press is missed, and nothing is ordered', async () => {
  const byMail = { PaymentType: 1, ReceiptSendType: 1, ReceiptRecipient: 'anna@example.com' };
  const MessagesV2 = [{ Type: 2, Text: 'Late' }];
  const { sent, server } = await open({ StateOrderData: byMail, MessagesV2 }, {}, [
    { Type: 1, SortWeight: 1 },
  ]);
  server['/cart/setOrderData'] = () => {
    server['/client/state'] = { ...held, StateOrderData: { ...byMail, ReceiptRecipient: '' } };
    return new Response(JSON.stringify({ error: { code: 0, message: '' } }));
  };
  fireEvent.changeText(screen.getByLabelText(order.chequeEmailInputLabel), '');
  fireEvent.press(orderButton());
  const [, , buttons = []] = jest.mocked(alert).mock.calls[0] ?? [];
  await act(async () => buttons[0]?.onPress?.());
  await wait(200);
  expect(sent('/ajax/sendOrderV3')).toHaveLength(0);
  expect(isOrderPossible()).toBe(false);
});

test('a message that may be ignored is told before the order', async () => {
  const MessagesV2 = [2, 1].map((Type) => ({ Type, Text: `Message ${Type}` }));
  const { sent } = await open({ MessagesV2 });
  fireEvent.press(orderButton());
  const [[title, text, buttons = []] = []] = jest.mocked(alert).mock.calls;
  expect([title, text, buttons[0]?.text]).toEqual([basic.warning, 'Message 2', basic.proceed]);
  await act(async () => buttons[0]?.onPress?.());
  await wait(200);
  expect(sent('/ajax/sendOrderV3')).toHaveLength(1);
});

test('a place that was chosen in another tab is seen before the order goes there', async () => {
  const { sent, server } = await open({ SelectedSelfserviceTerminalID: 'T1' });
  server['/client/state'] = { ...held, SelectedSelfserviceTerminalID: 'T2' };
  fireEvent.press(orderButton());
  await wait(200);
  expect(jest.mocked(navigate).mock.calls).toEqual([['Order']]);
  expect(sent('/ajax/sendOrderV3')).toHaveLength(0);
});

test('a message that stands in the way stops the order, though it has come only now', async () => {
  const { sent, server } = await open();
  server['/client/state'] = { ...held, MessagesV2: [{ Type: 1, Text: 'No' }] };
  fireEvent.press(orderButton());
  await wait(200);
  expect(jest.mocked(alert).mock.calls.map(([, text]) => text)).toEqual(['No']);
  expect(sent('/ajax/sendOrderV3')).toHaveLength(0);
});

test('what the guest has typed when he presses is told before the order, of which there is one', async () => {
  const { sent, server, updates } = await open({ MessagesV2: [{ Type: 2, Text: 'Late' }] });
  server['/cart/setOrderData'] = () => {
    server['/client/state'] = { ...held, StateOrderData: { ...held.StateOrderData, Change: '1000' } };
    return new Response(JSON.stringify({ error: { code: 0, message: '' } }));
  };
  fireEvent.changeText(screen.getByLabelText(payments.needChange), '1000');
  fireEvent.press(orderButton());
  const [, , buttons = []] = jest.mocked(alert).mock.calls[0] ?? [];
  await act(async () => {
    buttons[0]?.onPress?.();
    buttons[0]?.onPress?.();
  });
  await wait(200);
  expect(updates('change')).toEqual(['1000']);
  expect(sent('/ajax/sendOrderV3')).toHaveLength(1);
});

test('the guest may go back to what is still shown while another way to pay is on its way', async () => {
  const slow = async () => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    return Response.json({ error: { code: 0 } });
  };
  const { updates } = await open({}, { '/cart/setOrderData': slow });
  for (const way of [payments.online, payments.cash]) {
    fireEvent.press(screen.getAllByText(payments.cash)[0]);
    await wait(50);
    fireEvent.press(screen.getAllByText(way).at(-1));
    await wait(600);
  }
  await wait(1000);
  expect(updates('paymentType')).toEqual(['3', '1']);
});

// The last one: for a moment after a refusal no order goes out.
test('a way to pay that isn’t offered gives way to the first one, and a refusal leaves the choice', async () => {
  const refused = () => new Response(JSON.stringify({ error: { code: 5, message: 'No' } }));
  const { updates } = await open({ StateOrderData: { PaymentType: 0 } }, { '/cart/setOrderData': refused });
  expect(updates('paymentType')).toEqual(['3']);
  expect(screen.getByText(payments.choosePaymentTypePlaceholder)).toBeTruthy();
  expect(isOrderPossible()).toBe(false);
});
