import { configurationStore } from '../../app/store';
import { resetUserAuthCache } from '../../cabinet/actions';
import { fetchClientState } from '../../cart/clientState/thunks';
import type { StateOrderData } from '../../cart/types';
import { CacheService } from '../../core/CacheService';
import { globals } from '../../core/globals';
import { Failing, type FakeAnswers, fakeServer } from '../../core/server/fakeServer';
import { selectOrderTime } from '../../restaurants/terminals/actions';
import type { RestaurantSettings } from '../../restaurants/types';
import type { AppAction, AppThunk } from '../../store/types';
import { flashMessages } from '../../theme/flashMessages';
import { changeCallbackState } from '../callback/thunks';
import { callbackStateSelector, orderPointsAccrualSelector, unsentFormSelector } from '../selectors';
import {
  changeChequeReceiveMethod,
  onChangeChange,
  onOrderFormChange,
  onPaymentChange,
  onPersonsChange,
  onReceiptRecipientChanged,
} from './actions';
import { reportBeforeOrder } from './changes';
import {
  clientStateOrderDataSelector,
  clientStateOrderFormSelector,
  clientStateServiceFeeActiveSelector,
} from './selectors';
import {
  emptyLeftForm,
  getOrderPointsAccrual,
  haveAllChangesArrived,
  togglePriorityServiceActive,
  toggleServiceFeeActive,
} from './thunks';
import { ChequeType } from './types';

const known: StateOrderData = {
  Name: 'Анна',
  Phone: '79991234567',
  Email: 'anna@example.com',
  PersonCount: 2,
  PaymentType: 1,
  DeliverRightNow: true,
};

beforeEach(() => {
  jest.useFakeTimers();
  for (const { id } of flashMessages.current()) flashMessages.dismiss(id);
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const OK = { code: 0, message: '' };
const json = (body: unknown) => new Response(JSON.stringify(body));
const refusing = (message: string) => () => json({ error: { code: 5, message } });
const shownMessages = () => flashMessages.current().map(({ message }) => message);

/** A server that keeps the form as the real one does, and a guest whose cart has been read. */
async function start(form: StateOrderData = known, others: FakeAnswers = {}) {
  let held = form;
  const keepForm = ({ searchParams }: URL) => {
    const sent = Object.fromEntries(searchParams);
    held = {
      Name: sent.name,
      Phone: sent.phone,
      Email: sent.email,
      Comment: sent.comment,
      PersonCount: Number(sent.personCount),
      PaymentType: Number(sent.paymentType),
      DeliverRightNow: sent.deliverRightNow === 'true',
      DeliveryTime: Number(sent.deliveryTime),
      Change: sent.change,
      ReceiptSendType: Number(sent.receiptSendType),
      ReceiptRecipient: sent.receiptRecipient,
    };
    return json({ error: OK, answer: true });
  };
  const answers: FakeAnswers = {
    '/cart/setOrderData': keepForm,
    '/client/state': () => json({ error: OK, answer: { OrderType: 0, StateOrderData: held } }),
    ...others,
  };
  const requests = fakeServer(answers);
  const store = configurationStore();
  await store.dispatch(fetchClientState());
  requests.length = 0;
  const sent = () => requests.filter(({ pathname }) => pathname === '/cart/setOrderData');
  return {
    store,
    answers,
    keepForm,
    requests,
    sent,
    /** What the last update said. */
    lastSent: () => Object.fromEntries(sent().at(-1)?.searchParams ?? []),
    shown: () => clientStateOrderDataSelector(store.getState()),
    held: () => held,
  };
}

const slot = { label: '18:30', date: 1_800_000_000_000, day: 'Сегодня', dayValue: 0 };
const guest = { phone: '999 123-45-67', name: 'Анна', email: 'anna@example.com', comment: '' };

test.each<[string, AppAction | AppThunk, object | undefined]>([
  ['another name, with blanks', onOrderFormChange({ ...guest, name: ' Олег ' }), { name: 'Олег' }],
  ['another phone', onOrderFormChange({ ...guest, phone: '999 765-43-21' }), { phone: '79997654321' }],
  ['the same guest', onOrderFormChange(guest), undefined],
  ['persons', onPersonsChange(3), { personCount: '3' }],
  ['no cutlery', onPersonsChange(0), { personCount: '0' }],
  ['the same number of persons', onPersonsChange(2), undefined],
  ['a way to pay', onPaymentChange(3), { paymentType: '3' }],
  ['the same way to pay', onPaymentChange(1), undefined],
  ['change', onChangeChange('500'), { change: '500' }],
  ['a time', selectOrderTime(false, slot), { deliverRightNow: 'false', deliveryTime: '1800000000' }],
  ['as soon as possible, as before', selectOrderTime(true, null), undefined],
  [
    'a receipt by message',
    changeChequeReceiveMethod(ChequeType.sms),
    { receiptSendType: '2', receiptRecipient: '79991234567' },
  ],
  [
    'a receipt by e-mail',
    changeChequeReceiveMethod(ChequeType.email),
    { receiptSendType: '1', receiptRecipient: 'anna@example.com' },
  ],
  [
    'a receipt on paper',
    changeChequeReceiveMethod(ChequeType.paper),
    { receiptSendType: '3', receiptRecipient: '' },
  ],
  ['no way to get the receipt', changeChequeReceiveMethod(ChequeType.default), undefined],
])('%s: the server is told the whole form, once, and only what is new', async (_, change, expected) => {
  const { store, sent, lastSent } = await start();
  await store.dispatch(change as AppAction);
  await jest.advanceTimersByTimeAsync(0);
  expect(sent()).toHaveLength(expected ? 1 : 0);
  const whole = {
    change: '0',
    deliverRightNow: 'true',
    deliveryTime: '0',
    email: 'anna@example.com',
    name: 'Анна',
    gratuity: '',
    paymentType: '1',
    personCount: '2',
    phone: '79991234567',
    comment: '',
    receiptRecipient: '',
    receiptSendType: '0',
    source: expect.stringMatching(/^mobile-app-ios_/),
  };
  if (!expected) return;
  expect(lastSent()).toMatchObject({ ...whole, ...expected });
  const names = [...(sent()[0]?.searchParams.keys() ?? [])];
  expect(names.slice(-13)).toEqual(Object.keys(whole));
});

test('what a guest has said of himself goes when he signs out', async () => {
  const receipt = { ReceiptSendType: ChequeType.email, ReceiptRecipient: 'anna@example.com' };
  const { store, held } = await start({ ...known, ...receipt, Comment: 'Домофон 1204', Change: '5000' });
  await store.dispatch(resetUserAuthCache());
  await jest.advanceTimersByTimeAsync(0);
  const nothing = { Name: '', Phone: '', Email: '', Comment: '', Change: '0', ReceiptRecipient: '' };
  expect(held()).toMatchObject(nothing);
});

test('it goes too where only the server has written it, and at the restaurants that he has been to', async () => {
  const { store, keepForm, held } = await start({});
  const choose = (restaurant: string) => {
    globals.api = { restaurant };
    store.dispatch({ type: 'RESTAURANT_SELECTED', restaurant, domain: '' });
  };
  const restaurants = {
    R1: { ID: 'R1', Name: 'Центр', Domain: '' },
    R2: { ID: 'R2', Name: 'Река', Domain: '' },
  };
  store.dispatch({ type: 'FETCH_RESTAURANTS_SUCCESS', restaurants });
  const write = (name: string) => keepForm(new URL(`https://one.example/?name=${name}`));

  choose('R1');
  write('Anna');
  store.dispatch(resetUserAuthCache());
  await jest.advanceTimersByTimeAsync(0);
  expect(held().Name).toBe('');

  choose('R2');
  write('Anna');
  await store.dispatch(emptyLeftForm());
  expect(held().Name).toBe('');
  write('Boris');
  await store.dispatch(emptyLeftForm());
  expect(held().Name).toBe('Boris');
});

test.each([
  ['does not let go of it', '/cart/setOrderData'],
  ['has not said what is in it', '/client/state'],
])('the next guest types his own over a left form when the restaurant %s', async (_, path) => {
  const { store, answers, held } = await start();
  const working = { ...answers };
  store.dispatch({ type: 'FULL_RESET' });
  store.dispatch({ type: 'RESTAURANT_SELECTED', restaurant: 'R1', domain: '' });
  await CacheService.getInstance().cacheLeftForms(['R1']);
  answers[path] = new Failing(500);
  await store.dispatch(fetchClientState());
  await store.dispatch(emptyLeftForm());
  expect(unsentFormSelector(store.getState())).toMatchObject({ name: '', phone: '', comment: '' });
  expect(await CacheService.getInstance().getLeftForms()).toEqual(['R1']);
  // As soon as he has, they are his own.
  Object.assign(answers, working);
  await store.dispatch(fetchClientState());
  await store.dispatch(onOrderFormChange({ ...guest, name: 'Борис' }));
  await store.dispatch(emptyLeftForm());
  expect(held().Name).toBe('Борис');
});

test('who signs out on his way into a restaurant leaves its form as it is, which nobody has read yet', async () => {
  const { store, sent, held } = await start();
  store.dispatch({ type: 'FULL_RESET' });
  store.dispatch({ type: 'RESTAURANT_SELECTED', restaurant: 'R2', domain: '' });
  store.dispatch(resetUserAuthCache());
  await jest.advanceTimersByTimeAsync(0);
  expect(sent()).toEqual([]);
  expect(held()).toEqual(known);
});

test('nobody has said how many eat: the server is told nothing of it', async () => {
  const { store, lastSent } = await start({ Name: 'Анна' });
  await store.dispatch(onPaymentChange(1));
  expect(lastSent()).not.toHaveProperty('personCount');
});

test('changes that overtake each other all arrive, and screens follow the readings', async () => {
  const { store, answers, keepForm, sent, shown, held } = await start();
  let answer = () => {};
  answers['/cart/setOrderData'] = (url: URL) =>
    new Promise((resolve) => {
      answer = () => resolve(keepForm(url));
    });
  let read = () => {};
  const readNow = answers['/client/state'] as () => Response;
  answers['/client/state'] = () => {
    const response = readNow();
    return new Promise((resolve) => {
      read = () => resolve(response);
    });
  };
  const step = async (run: () => void) => {
    run();
    await jest.advanceTimersByTimeAsync(0);
  };

  store.dispatch(onPaymentChange(3));
  await step(() => store.dispatch(changeChequeReceiveMethod(ChequeType.paper)));
  store.dispatch(onPersonsChange(4));
  expect(sent()).toHaveLength(1);
  await step(() => answer());
  // The reading after the first change is on its way while the second arrives.
  const oldReading = read;
  await step(() => answer());
  expect(shown()).toMatchObject({ PaymentType: 1, ReceiptSendType: ChequeType.paper });
  await step(() => answer());
  await step(() => oldReading());
  expect(shown()).toMatchObject({ PaymentType: 3, ReceiptSendType: ChequeType.paper });
  await step(() => read());
  expect(shown()).toMatchObject({ PaymentType: 3, ReceiptSendType: ChequeType.paper, PersonCount: 4 });
  expect(held()).toMatchObject({ PaymentType: 3, ReceiptSendType: ChequeType.paper, PersonCount: 4 });
});

test('a reading that began before the guest’s choices leaves them alone', async () => {
  const taken = () => json({ error: OK, answer: true });
  const { store, answers, shown } = await start(known, { '/cart/addServiceFee': taken });
  const settings = { CallbackNeeded: 0, AllowDisableCallback: true } as RestaurantSettings;
  store.dispatch({ type: 'GET_RESTAURANT_SETTINGS_SUCCESS', settings });
  const readNow = answers['/client/state'] as () => Response;
  let read = () => {};
  answers['/client/state'] = () => {
    const response = readNow();
    return new Promise((resolve) => {
      read = () => resolve(response);
    });
  };
  const reading = store.dispatch(fetchClientState());
  await jest.advanceTimersByTimeAsync(0);
  const oldReading = read;
  await store.dispatch(changeCallbackState(false));
  store.dispatch(toggleServiceFeeActive(false));
  store.dispatch(onPersonsChange(3));
  await jest.advanceTimersByTimeAsync(0);
  oldReading();
  await reading;
  expect(shown().PersonCount).toBe(3);
  expect(callbackStateSelector(store.getState())).toBe(false);
  expect(clientStateServiceFeeActiveSelector(store.getState())).toBe(true);

  // The next order has neither yet, whatever else is on its way.
  answers['/client/state'] = readNow;
  let answer = () => {};
  answers['/cart/setOrderData'] = () =>
    new Promise((resolve) => {
      answer = () => resolve(json({ error: OK }));
    });
  const change = store.dispatch(onPersonsChange(5));
  await store.dispatch(fetchClientState());
  const next = store.getState();
  answer();
  await change;
  expect([callbackStateSelector(next), clientStateServiceFeeActiveSelector(next)]).toEqual([null, false]);
});

test('a paid service that is ticked, unticked and ticked again on a slow line ends ticked', async () => {
  let Active = false;
  const after = (pause: number, answer: (url: URL) => unknown) => async (url: URL) => {
    await new Promise((resolve) => setTimeout(resolve, pause));
    const response = json({ error: OK, answer: answer(url) });
    await new Promise((resolve) => setTimeout(resolve, pause));
    return response;
  };
  const { store, answers } = await start();
  answers['/client/state'] = after(400, () => ({ OrderType: 0, ServiceFee: { Active, Cost: 40 } }));
  answers['/cart/addServiceFee'] = after(500, ({ searchParams }) => {
    Active = searchParams.get('active') === 'true';
    return true;
  });
  const isTicked = () => clientStateServiceFeeActiveSelector(store.getState());
  for (const pause of [700, 1500, 10_000]) {
    store.dispatch(toggleServiceFeeActive(isTicked()));
    await jest.advanceTimersByTimeAsync(pause);
  }
  expect([isTicked(), Active]).toEqual([true, true]);
});

test('a receipt by e-mail waits for its address, also through readings', async () => {
  const { store, sent, lastSent, shown } = await start({ ...known, Email: '' });
  await store.dispatch(changeChequeReceiveMethod(ChequeType.email));
  expect(sent()).toHaveLength(0);
  await store.dispatch(fetchClientState());
  expect(shown()).toMatchObject({ ReceiptSendType: ChequeType.email, ReceiptRecipient: '' });

  const typed = store.dispatch(onReceiptRecipientChanged('a@b.ru'));
  expect(shown().ReceiptRecipient).toBe('a@b.ru');
  await typed;
  expect(lastSent()).toMatchObject({ receiptSendType: '1', receiptRecipient: 'a@b.ru' });
});

const hang = () => new Promise(() => {});

describe.each<[string, unknown, unknown]>([
  ['fails', new Failing(500), expect.anything()],
  ['refuses', refusing('Закрыто'), 'Закрыто'],
  ['refuses without a word', refusing(''), expect.anything()],
  ['answers nonsense', () => new Response('<html>'), expect.anything()],
  ['hangs', hang, expect.anything()],
])('a server that %s', (_, answer, message) => {
  test.each<[string, string, () => AppAction | AppThunk]>([
    ['the guest', '/cart/setOrderData', () => onOrderFormChange({ ...guest, name: 'Олег' })],
    ['the receipt', '/cart/setOrderData', () => onReceiptRecipientChanged('a@b.ru')],
    ['the fee', '/cart/addServiceFee', () => toggleServiceFeeActive(false)],
    ['being served first', '/cart/priorityService', () => togglePriorityServiceActive(false)],
  ])(
    '%s: he is told so once within 15 s, and everything shows what the server holds',
    async (__, path, change) => {
      const { store, answers } = await start();
      const before = store.getState().clientState;
      answers[path] = answer;
      store.dispatch(change() as AppAction);
      const ordered = store.dispatch(haveAllChangesArrived());
      await jest.advanceTimersByTimeAsync(15_000);
      expect(shownMessages()).toEqual([message]);
      expect(await ordered).toBe(false);
      expect(clientStateOrderFormSelector(store.getState())).toEqual(
        clientStateOrderFormSelector({ ...store.getState(), clientState: before }),
      );
      const { StateOrderData, ServiceFee, PriorityService } = store.getState().clientState;
      expect([
        StateOrderData?.ReceiptRecipient || '',
        ServiceFee?.Active ?? false,
        PriorityService?.Active ?? false,
      ]).toEqual(['', false, false]);
    },
  );
});

test('what the guest has typed about himself is kept until the server has taken it', async () => {
  const { store, answers, keepForm } = await start();
  answers['/cart/setOrderData'] = refusing('Закрыто');
  const typed = { ...guest, name: 'Олег' };
  await store.dispatch(onOrderFormChange(typed));
  expect(unsentFormSelector(store.getState())).toEqual(typed);
  answers['/cart/setOrderData'] = keepForm;
  await store.dispatch(onOrderFormChange(typed));
  expect(unsentFormSelector(store.getState())).toBeUndefined();
  expect(clientStateOrderFormSelector(store.getState())).toEqual(typed);
});

describe('the press on the order button', () => {
  test('without a change nothing is asked', async () => {
    const { store, requests } = await start();
    expect(await store.dispatch(haveAllChangesArrived())).toBe(true);
    expect(requests).toEqual([]);
  });

  test('it waits for what is on its way and typed, and for one reading after it', async () => {
    const { store, requests, shown } = await start();
    store.dispatch(onPaymentChange(3));
    const end = reportBeforeOrder(() => store.dispatch(onChangeChange('500')));
    expect(await store.dispatch(haveAllChangesArrived())).toBe(true);
    end();
    expect(shown()).toMatchObject({ PaymentType: 3, Change: '500' });
    const [change, reading] = ['/cart/setOrderData', '/client/state'];
    const asked = requests.map(({ pathname }) => pathname);
    expect(asked.filter((path) => path === change || path === reading)).toEqual([
      change,
      reading,
      change,
      reading,
    ]);
  });

  test.each<[string, unknown]>([
    ['fails', new Failing(500)],
    ['hangs', hang],
  ])('when the reading %s, nothing is ordered until a later press has read the state', async (_, answer) => {
    const { store, answers } = await start();
    const read = answers['/client/state'];
    answers['/client/state'] = answer;
    store.dispatch(onPaymentChange(3));
    const ordered = store.dispatch(haveAllChangesArrived());
    await jest.advanceTimersByTimeAsync(15_000);
    expect(await ordered).toBe(false);
    expect(shownMessages()).toHaveLength(1);
    answers['/client/state'] = read;
    expect(await store.dispatch(haveAllChangesArrived())).toBe(true);
  });
});

test('the points that the order earns are asked for until they are reckoned, and only the newest answer counts', async () => {
  const answers = [{ Loaded: false }, { Loaded: true, PointsAmount: 49 }];
  const { store, requests } = await start(known, {
    '/cart/v1/accrual': () => json({ error: OK, answer: answers.shift() ?? { Loaded: false } }),
  });
  const asked = () => requests.splice(0).filter(({ pathname }) => pathname === '/cart/v1/accrual').length;
  await store.dispatch(getOrderPointsAccrual());
  expect(orderPointsAccrualSelector(store.getState())).toBe(49);
  expect(asked()).toBe(2);
  await store.dispatch(getOrderPointsAccrual());
  await store.dispatch(getOrderPointsAccrual());
  expect(asked()).toBe(7);
});
