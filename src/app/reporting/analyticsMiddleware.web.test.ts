import type { CartProduct, ClientState } from '../../cart/types';
import { CacheService } from '../../core/CacheService';
import { Injector } from '../../core/Injector';
import { AnalyticsService } from '../../core/reporting/AnalyticsService';
import { mapCartProductToAnalytics } from '../../core/reporting/cartLines';
import { FirebaseAnalyticsService } from '../../core/reporting/FirebaseAnalyticsService';
import { recordedEvents } from '../../platform/recorder';
import { configurationStore } from '../store';

const pizza = {
  ID: 'LINE',
  Name: 'Пицца',
  Product: { ID: 'PIZZA', GroupID: 'GROUP' },
  Price: { WithDiscount: 450 },
  FullPrice: 500,
  Free: false,
} as CartProduct;

const cartOf = (count: number, fields: ClientState = {}): ClientState => ({
  Hash: `${count}`,
  Cart: { Content: count ? [{ ...pizza, Count: count, RealCount: count }] : [] },
  ...fields,
});

let analytics: FirebaseAnalyticsService;

beforeEach(() => {
  analytics = new FirebaseAnalyticsService();
  Injector.getInstance().inject(AnalyticsService, analytics);
  recordedEvents.length = 0;
});
afterEach(() => jest.restoreAllMocks());

const reported = () => recordedEvents.map(({ name, data }) => [name, data]);

test('what a guest adds and removes is reported, but not the cart that was there before', async () => {
  const store = configurationStore();
  const change = (payload: ClientState) => store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload });
  const event = (name: string, quantity: number) => [
    name,
    {
      currency: 'RUB',
      value: 450 * quantity,
      items: [
        {
          item_name: 'Пицца',
          item_id: 'PIZZA',
          quantity,
          price: 450,
          item_variant: '',
          item_list_id: 'GROUP',
        },
      ],
    },
  ];

  await change(cartOf(2));
  await change(cartOf(2, { Hash: 'new' }));
  expect(reported()).toEqual([]);

  await change(cartOf(3));
  await change(cartOf(0));
  expect(reported()).toEqual([event('add_to_cart', 1), event('remove_from_cart', 3)]);
});

test('a purchase is reported and kept on the device, so that it can be taken back', async () => {
  const store = configurationStore();
  const Promo = { PromoCode: 'SALE' };
  const total = { WithDiscount: 900 } as NonNullable<ClientState['Cart']>['ToPayWithMoneyActive'];
  const { Cart } = cartOf(2);
  await store.dispatch({
    type: 'FETCH_CLIENT_STATE_SUCCESS',
    payload: { Promo, Cart: { ...Cart, Content: Cart?.Content ?? [], ToPayWithMoneyActive: total } },
  });
  await store.dispatch({ type: 'ANALYTICS_BEGIN_CHECKOUT' });
  await store.dispatch({ type: 'ORDER_POST_SUCCESS', payload: 'ORDER', restaurant: '' });

  const items = mapCartProductToAnalytics(Cart?.Content ?? []);
  const checkout = { currency: 'RUB', value: 900, coupon: 'SALE', items };
  const purchase = { ...checkout, transaction_id: 'ORDER', shipping: 0 };
  expect(reported()).toEqual([
    ['begin_checkout', checkout],
    ['purchase', purchase],
  ]);
  const lastOrder = await CacheService.getInstance().getLastOrderAnalyticsData();
  expect(lastOrder).toEqual({ ...purchase, date: expect.any(Number) });

  recordedEvents.length = 0;
  await analytics.onRefund(lastOrder as Parameters<typeof analytics.onRefund>[0]);
  expect(reported()).toEqual([['refund', purchase]]);
});

test.each([
  ['fails', () => Promise.reject(new Error('blocked'))],
  ['never answers', () => new Promise<void>(() => undefined)],
])('the guest has the order when its report %s', async (_, sendOrder) => {
  jest.useFakeTimers();
  jest.spyOn(analytics, 'sendOrder').mockImplementation(sendOrder);
  let isThrough = false;
  const store = configurationStore();
  store.dispatch({ type: 'ORDER_POST_SUCCESS', payload: 'ORDER', restaurant: '' }).then(() => {
    isThrough = true;
  });
  await jest.advanceTimersByTimeAsync(3000);
  jest.useRealTimers();
  expect(isThrough).toBe(true);
});
