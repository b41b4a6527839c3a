import { storeWith } from '../../app/storeWith';
import { Failing, fakeServer } from '../../core/server/fakeServer';
import { alert } from '../../platform/alert';
import { addGiftToCart, removeGiftFromCart } from './giftInCart';
import { isGiftBeingAddedSelector } from './selectors';

jest.mock('../../platform/haptics', () => ({ triggerLight: jest.fn() }));

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const gift = { GiftProductID: 'cola', AvailableFromCartSum: 1500 };
const never = () => new Promise(() => undefined);

test.each<[string, unknown, seconds: number]>([
  ['takes the gift', { CartChanged: true }, 1],
  ['refuses', () => Response.json({ error: { code: 7, message: 'Нет' } }), 1],
  ['fails', new Failing(500), 10],
  ['talks nonsense', () => new Response('<html>'), 10],
  ['never answers', never, 31],
])('a restaurant that %s lets the guest choose again', async (_, answer, seconds) => {
  fakeServer({ '/cart/addProduct': answer, '/client/state': {} });
  const store = storeWith({});
  const added = store.dispatch(addGiftToCart(gift));
  expect(isGiftBeingAddedSelector(store.getState())).toBe(true);
  await jest.advanceTimersByTimeAsync(seconds * 1000);
  await added;
  expect(isGiftBeingAddedSelector(store.getState())).toBe(false);
});

test('while the restaurant’s question is open, no other gift can be taken', async () => {
  const OfferCheckReport = { MustBeConfirmed: true, Message: 'Заменить?' };
  fakeServer({ '/cart/addProduct': { CartChanged: false, OfferCheckReport }, '/client/state': {} });
  const store = storeWith({});
  store.dispatch(addGiftToCart(gift));
  await jest.advanceTimersByTimeAsync(5000);
  expect(isGiftBeingAddedSelector(store.getState())).toBe(true);
  const [, , buttons] = jest.mocked(alert).mock.lastCall ?? [];
  buttons?.find(({ style }) => style === 'cancel')?.onPress?.();
  await jest.advanceTimersByTimeAsync(0);
  expect(isGiftBeingAddedSelector(store.getState())).toBe(false);
});

test('a gift that the restaurant doesn’t take back in time isn’t waited for', async () => {
  fakeServer({ '/cart/updateProduct': never, '/client/state': {} });
  const line = { ID: 'line', ProductID: 'cola' } as Parameters<typeof removeGiftFromCart>[0];
  const removed = storeWith({}).dispatch(removeGiftFromCart(line));
  await jest.advanceTimersByTimeAsync(30_000);
  await removed;
});
