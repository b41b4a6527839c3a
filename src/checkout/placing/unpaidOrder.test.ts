import AsyncStorage from '@react-native-async-storage/async-storage';
import { fakeServer } from '../../core/server/fakeServer';
import { OrderStatus } from '../orderInfo/orderStatus';

jest.mock('../../navigation/navigationRef', () => ({
  ...jest.requireActual('../../navigation/navigationRef'),
  showOnlinePayment: jest.fn(),
}));

const { paymentReadyForProcessing: unpaid, paymentFailed: refused, paid, saved } = OrderStatus;
const ways = { Cash: 1, Online: 3 };

/** The application as it starts: the last run has left what the device keeps, but no timer. */
async function start(connect: () => void) {
  jest.useFakeTimers({ now: Date.now() });
  jest.resetModules();
  const { connectLanguage } = await import('../../core/language');
  connectLanguage((await import('../../theme/language')).language);
  const { Injector } = await import('../../core/Injector');
  const { ViewSettingsService, ZelvosettingsService } = await import('../../restaurants/viewSettings');
  Injector.getInstance().inject(ViewSettingsService, new ZelvosettingsService());
  (await import('../../core/globals')).globals.paymentTypes = ways;
  const { dispatch, getState, subscribe } = (await import('../../app/store')).configurationStore();
  const { fetchClientState } = await import('../../cart/clientState/thunks');
  const { showOnlinePayment } = await import('../../navigation/navigationRef');
  const { onPaymentChange } = await import('../orderData/actions');
  const { changeOrderData } = await import('../orderData/thunks');
  const { resumeOrder } = await import('./lookForOrder');
  const { onOnlinePaymentClosed } = await import('./payment');
  const { placeOrder } = await import('./placeOrder');
  connect();
  dispatch(fetchClientState(undefined, () => dispatch(resumeOrder())));
  await jest.advanceTimersByTimeAsync(4000);
  // So does the payment screen where no way is chosen.
  const chooseFirstWay = () => {
    const { Cart, StateOrderData } = getState().clientState;
    if (Cart?.Content.length && !StateOrderData?.PaymentType) dispatch(onPaymentChange(ways.Cash));
  };
  subscribe(() => setTimeout(chooseFirstWay));
  return {
    isBusy: () => getState().order.orderLoading,
    isAtBank: () => jest.mocked(showOnlinePayment).mock.calls.splice(0).length > 0,
    leaveBank: () => dispatch(onOnlinePaymentClosed()),
    order: () => dispatch(placeOrder(false)),
    say: (paymentType: number, comment: string) =>
      dispatch(changeOrderData(() => ({ paymentType, comment }))),
  };
}

/**
 * A guest does as he likes, at a restaurant that keeps the cart until it is paid, but empties the form with each order.
 * Requests and answers overtake each other.
 * @returns what goes wrong, with the story that leads to it
 */
async function play(seed: number): Promise<Record<string, string>> {
  await AsyncStorage.clear();
  let luck = seed;
  const chance = () => {
    luck = (luck * 16_807) % 2_147_483_647;
    return luck / 2_147_483_647;
  };
  const story = [`${seed}`];
  const wrong: Record<string, string> = {};
  const must = (isRight: boolean, otherwise: string) => {
    if (!isRight) wrong[otherwise] ??= story.join(', ');
  };

  let wish = { PaymentType: ways.Online, Comment: 'No onions' };
  let heard = wish;
  let form = wish;
  let isCartFull = true;
  let last = { status: 0, wish: '', ID: '', Created: 0 };
  const work: Record<string, (query: URLSearchParams) => unknown> = {
    '/client/state': () => ({
      OrderType: 1,
      // Prices may hang on it.
      Hash: JSON.stringify(form),
      StateOrderData: { Name: 'Anna', Phone: '79990000000', ...form },
      Cart: { Content: isCartFull ? [{ ID: 'L', ProductID: 'P', Count: 1 }] : [] },
    }),
    '/cart/setOrderData': (query) => {
      form = { PaymentType: Number(query.get('paymentType')), Comment: query.get('comment') ?? '' };
      heard = form;
    },
    '/ajax/sendOrderV3': () => {
      const said = JSON.stringify(wish);
      must(JSON.stringify(form) === said, 'he orders what he has not said');
      must(last.status !== unpaid || last.wish !== said, 'he orders the same twice');
      const status = form.PaymentType === ways.Online ? unpaid : saved;
      last = { status, wish: said, ID: `${Date.now()}`, Created: Date.now() / 1000 };
      isCartFull = status === unpaid;
      form = { PaymentType: 0, Comment: '' };
      return { OrderID: last.ID };
    },
    '/api/json/getOrdersForCancel': () => (last.status === unpaid ? [last] : []),
    '/ajax/checkOrder': () => ({ Status: last.status }),
    '/api/json/processing': () => ({ Success: chance() < 0.6, PaymentUrl: 'https://bank.example/1' }),
  };
  const pause = () => new Promise((resolve) => setTimeout(resolve, chance() * 1500));
  const slowly = (answer: (query: URLSearchParams) => unknown) => async (url: URL) => {
    await pause();
    const body = JSON.stringify({ error: { code: 0 }, answer: answer(url.searchParams) ?? {} });
    await pause();
    return new Response(body);
  };
  const answers = Object.fromEntries(Object.entries(work).map(([path, answer]) => [path, slowly(answer)]));
  const open = () => start(() => fakeServer(answers));

  const say = (news: Partial<typeof wish>) => {
    wish = { ...wish, ...news };
    app.say(wish.PaymentType, wish.Comment);
  };
  const moves: [string, () => unknown][] = [
    ['he orders', () => app.order()],
    ['he orders', () => app.order()],
    ['he chooses another way to pay', () => say({ PaymentType: ways.Cash + ways.Online - wish.PaymentType })],
    ['he writes a comment', () => say({ Comment: `${story.length}` })],
  ];
  let app = await open();
  for (let move = 0; move < 8 && isCartFull; move++) {
    await jest.advanceTimersByTimeAsync(chance() * 4000);
    const isAtBank = app.isAtBank();
    const [name = '', act] = moves[Math.floor(chance() * moves.length)] ?? [];
    if (chance() < 0.15) {
      story.push('he starts the application anew');
      wish = heard;
      app = await open();
    } else if (isAtBank) {
      last.status = [paid, refused, unpaid][Math.floor(chance() * 3)] ?? unpaid;
      story.push(`he leaves the bank at ${last.status}`);
      isCartFull = last.status !== paid;
      app.leaveBank();
    } else if (!app.isBusy()) {
      story.push(name);
      act?.();
    }
  }
  await jest.advanceTimersByTimeAsync(30_000);
  must(isCartFull || !form.Comment || last.wish !== JSON.stringify(wish), 'the next order has his comment');
  must(last.status > 0 || !story.includes('he orders'), 'he never orders');
  return wrong;
}

// These guests bring up every fault known so far.
test('whatever a guest does while his order waits for the bank, he orders what he has said, and once', async () => {
  const wrong = {};
  for (let seed = 71; seed < 91; seed++) Object.assign(wrong, await play(seed * 1000));
  expect(wrong).toEqual({});
}, 90_000);
