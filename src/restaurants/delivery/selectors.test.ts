import { storeWith } from '../../app/storeWith';
import type { CartSum, ClientState } from '../../cart/types';
import { places } from '../placesForTest';
import type { DeliveryTerms } from './PriceService';
import {
  getSumToFreeDeliverySelector,
  getSumToFreeDeliveryWithPartialPayPointsSelector,
  getSumToMinOrderDeliverySelector,
  getSumToMinOrderDeliveryWithPartialPayPointsSelector,
  priceRulesForSelectedDistrictSelector,
  v2isOrderSumValidSelector,
  v2priceToPaySelector,
} from './selectors';

const sum = (amount: number): CartSum => ({
  Amount: amount,
  WithDiscount: amount,
  ToConsider: amount,
  ToConsiderWithDiscount: amount,
});

const ladder: DeliveryTerms = {
  DeliverySum: 0,
  DeliverySumPaid: 0,
  PriceRules: [
    { SumFrom: 1500, DeliveryPrice: 0 },
    { SumFrom: 700, DeliveryPrice: 150 },
  ],
};

interface Order {
  total: number;
  points?: number;
  /** What points pay for counts towards minimum sums. */
  countBonusInMinSum?: boolean;
  orderType?: number;
  more?: ClientState;
}

const stateOf = ({ total, points = 0, countBonusInMinSum, orderType = 0, more }: Order) =>
  storeWith({
    ...places(ladder),
    partialPay: { countBonusInMinSum },
    clientState: {
      OrderType: orderType,
      Cart: {
        Content: [],
        ToPayWithMoneyActive: sum(total),
        ToPayWithPartialPayPoints: sum(points),
        PartialPayPoints: points,
      },
      DeliveryPaymentInfo: { ModifiedDeliveryCost: 150, ModifiedMinSum: 700 },
      ...more,
    },
  }).getState();

/** Columns: large enough; missing for delivery; missing for free delivery; the same two, missing only by points. */
test.each<[string, Order, (boolean | number | undefined)[]]>([
  ['too small', { total: 699 }, [false, 1, 801, undefined, undefined]],
  ['just large enough', { total: 700 }, [true, undefined, 800, undefined, undefined]],
  ['just free', { total: 1500 }, [true, undefined, undefined, undefined, undefined]],
  [
    'an empty cart is told nothing of free delivery',
    { total: 0 },
    [false, 700, undefined, undefined, undefined],
  ],
  ['points count', { total: 1500, points: 900 }, [true, undefined, undefined, undefined, undefined]],
  [
    'points do not count',
    { total: 1500, points: 900, countBonusInMinSum: false },
    [false, 100, 900, 100, undefined],
  ],
  [
    'without points it would be free',
    { total: 1600, points: 500, countBonusInMinSum: false },
    [true, undefined, 400, undefined, 400],
  ],
  ['pick-up', { total: 100, orderType: 1 }, [undefined, undefined, undefined, undefined, undefined]],
])('%s', (_, order, expected) => {
  const state = stateOf(order);
  expect([
    v2isOrderSumValidSelector(state),
    getSumToMinOrderDeliverySelector(state),
    getSumToFreeDeliverySelector(state),
    getSumToMinOrderDeliveryWithPartialPayPointsSelector(state),
    getSumToFreeDeliveryWithPartialPayPointsSelector(state),
  ]).toEqual(expected);
});

test.each<[string, Order, number]>([
  ['delivery is added', { total: 1000 }, 1150],
  ['but not to other orders', { total: 1000, orderType: 1 }, 1000],
  [
    'points are taken off, services added',
    {
      total: 1000,
      points: 300,
      more: { ServiceFee: { Active: true, Cost: 29 }, PriorityService: { Active: true, Cost: 99 } },
    },
    978,
  ],
])('to pay: %s', (_, order, expected) => {
  expect(v2priceToPaySelector(stateOf(order))).toBe(expected);
});

test("the district's terms mark what the server charges", () => {
  expect(priceRulesForSelectedDistrictSelector(stateOf({ total: 1000 }))).toEqual([
    { text: 'При заказе от 700 ₽ до 1 500 ₽', sumFrom: 700, deliveryPrice: 150, selected: true },
    { text: 'от 1 500 ₽ - доставка 0 ₽', sumFrom: 1500, deliveryPrice: 0, selected: false },
  ]);
  expect(priceRulesForSelectedDistrictSelector(stateOf({ total: 1000, orderType: 1 }))).toBeNull();
});
