import { storeWith } from '../app/storeWith';
import { AppConfigService } from '../core/AppConfigService';
import type { RestaurantSettings } from '../restaurants/types';
import { averageDeliveryTimeSelector } from './clientState/selectors';
import {
  cartDiscountSelector,
  cartHasUnavailableItemsSelector,
  cartImportantMessageSelector,
  cartImportantNotBlockingMessageSelector,
  cartInvalidMessagesSelector,
  cartMessagesSelector,
  cartProductsBadgeSelector,
  cartProductsCountSelector,
  cartProductsSelector,
  cartTotalPriceWithDiscountSelector,
  isCartButtonEnabled,
  isCartEnabledSelector,
  minOrderSumWithPartialPayErrorSelector,
  offersInUsedSelector,
  priceForDeliveryRulesSelector,
  priceWithPointsSelector,
} from './selectors';
import { CartItemType, type CartProduct, type CartSum, type ClientState } from './types';

const line = (fields: Partial<CartProduct>) =>
  ({ Count: 1, PositionType: 0, Active: true, ...fields }) as CartProduct;
const sum = (Amount: number, WithDiscount = Amount, counted = WithDiscount): CartSum => ({
  Amount,
  WithDiscount,
  ToConsider: counted,
  ToConsiderWithDiscount: counted,
});
const stateOf = (clientState: ClientState, others: Parameters<typeof storeWith>[0] = {}) =>
  storeWith({ clientState, ...others }).getState();
const cartOf = (...Content: CartProduct[]) => stateOf({ Cart: { Content } });

test('before the cart has been read it is empty', () => {
  const state = stateOf({});
  expect(cartProductsSelector(state)).toEqual([]);
  expect(isCartEnabledSelector(state)).toBe(true);
  expect(cartTotalPriceWithDiscountSelector(state)).toBeUndefined();
  expect([priceWithPointsSelector(state), priceForDeliveryRulesSelector(state)]).toEqual([0, 0]);
  expect(cartImportantMessageSelector(state)).toBeUndefined();
});

test('another slice changes: no list is a new one', () => {
  const lists = [
    cartProductsSelector,
    cartInvalidMessagesSelector,
    cartMessagesSelector,
    offersInUsedSelector,
  ];
  for (const clientState of [{}, { OffersInUsed: [] }]) {
    const store = storeWith({ clientState });
    const before = lists.map((selector) => selector(store.getState()));
    store.dispatch({ type: 'SHOW_HOME_SCREEN' });
    for (const [index, selector] of lists.entries()) expect(selector(store.getState())).toBe(before[index]);
  }
});

test('the tab counts units to be ordered without extras, and nothing while the guest looks at the cart', () => {
  const Content = [
    line({ Count: 2 }),
    line({ Count: 3, PositionType: CartItemType.Additional }),
    line({ Count: 4, Removed: true }),
  ];
  expect(cartProductsCountSelector(cartOf(...Content))).toBe(2);
  expect(cartProductsBadgeSelector(cartOf(...Content))).toBe(2);
  expect(cartProductsBadgeSelector(stateOf({ Cart: { Content } }, { cart: { cartIsFocused: true } }))).toBe(
    0,
  );
});

test.each<[string, Partial<CartProduct>, boolean, boolean]>([
  ['in order', {}, true, false],
  ['forbidden', { Forbidden: true }, false, false],
  ['invalid', { Invalid: true }, false, false],
  ['not to be had', { Active: false }, true, true],
])('a line is %s', (_, fields, isEnabled, isUnavailable) => {
  const state = cartOf(line({}), line(fields));
  expect(isCartEnabledSelector(state)).toBe(isEnabled);
  expect(cartHasUnavailableItemsSelector(state)).toBe(isUnavailable);
});

test('each sum has its own number', () => {
  const Cart = {
    Content: [],
    ToPayWithMoneyActive: sum(1000, 899.9, 850),
    ToPayWithPoints: sum(70, 60, 50),
    ToPayWithPartialPayPoints: sum(120, 110, 100),
    PartialPayPoints: 90,
  };
  const state = stateOf({ Cart });
  expect(cartTotalPriceWithDiscountSelector(state)).toBe(899.9);
  expect(cartDiscountSelector(state)).toBe(100.1);
  expect(priceWithPointsSelector(state)).toBe(850 + 50 - 90);
  expect(priceForDeliveryRulesSelector(state)).toBe(850);
  expect(
    priceForDeliveryRulesSelector(stateOf({ Cart }, { partialPay: { countBonusInMinSum: false } })),
  ).toBe(750);
});

test.each<[string, number, CartSum, string | undefined]>([
  ['too small', 0, sum(900), 'Минимальная сумма заказа на доставку 1000 ₽. Не хватает еще 100 ₽.'],
  [
    'too small by kopecks',
    0,
    sum(899.9),
    'Минимальная сумма заказа на доставку 1000 ₽. Не хватает еще 100.1 ₽.',
  ],
  ['large enough, whatever of it counts', 0, sum(1000, 1000, 400), undefined],
  ['empty', 0, sum(0), undefined],
  ['small, but the guest fetches it', 1, sum(900), undefined],
])('a cart is %s', (_, OrderType, total, expected) => {
  const DeliveryPaymentInfo = { ModifiedDeliveryCost: 0, ModifiedMinSum: 1000 };
  const state = stateOf({
    OrderType,
    DeliveryPaymentInfo,
    Cart: { Content: [], ToPayWithMoneyActive: total },
  });
  expect(minOrderSumWithPartialPayErrorSelector(state)).toBe(expected);
});

test('offers and messages are sorted out for those who show them', () => {
  const offers = (ID: string, ...hidden: boolean[]) => ({
    ID,
    OffersSpecifiers: hidden.map((HideOnSite) => ({ HideOnSite })),
  });
  const groups = [
    offers('hidden', true),
    offers('shown', false),
    offers('choice', true, false),
    offers('none'),
  ];
  const state = stateOf({
    OffersInUsed: groups as unknown as ClientState['OffersInUsed'],
    MessagesV2: [
      { Type: 4, Text: 'custom' },
      { Type: 2, Text: 'mind' },
      { Type: 1, Text: 'stop' },
      { Type: 1, Text: 'stop too' },
    ],
  });
  expect(offersInUsedSelector(state).map(({ ID }) => ID)).toEqual(['shown', 'choice', 'none']);
  expect(cartImportantMessageSelector(state)?.Text).toBe('stop');
  expect(cartImportantNotBlockingMessageSelector(state)?.Text).toBe('mind');
});

test.each([
  [30, 0, 0],
  [2710, 0, 45],
  [2710, 30, 45],
  [2710, 660, 56],
  [0, 600, 10],
  [0, 0, undefined],
])('%s s and %s s of delay are so many minutes', (AverageTimeSec, DelayTimeSec, minutes) => {
  expect(averageDeliveryTimeSelector(stateOf({ AverageTimeSec, DelayTimeSec }))).toBe(minutes);
});

describe('the guest has not said whether to be called back', () => {
  const config = AppConfigService.getInstance();
  afterEach(() => {
    config.callMeBackSliderInCart = undefined;
  });

  test.each([
    ['asked in the cart', true, true, false],
    ['asked later', false, true, true],
    ['not asked', true, false, true],
  ])('%s', (_, isInCart, AllowDisableCallback, isEnabled) => {
    config.callMeBackSliderInCart = isInCart;
    const settings = { AllowDisableCallback } as RestaurantSettings;
    const others = { order: { callbackState: null }, restaurants: { settings } };
    const enabled = (...Content: CartProduct[]) =>
      isCartButtonEnabled(stateOf({ Cart: { Content } }, others));
    expect(enabled(line({}))).toBe(isEnabled);
    expect(enabled()).toBe(false);
  });
});
