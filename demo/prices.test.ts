/*
 * Checks the price of one unit of a cart line and the delivery price of an order. A small made-up
 * menu holds one product for each way of pricing, and tables pair a line or a district with the
 * expected numbers.
 */
import type { Nomenclature } from '../src/menu/types';
import { deliveryTerms, unitPrice } from './prices';
import type { Line } from './state';

/**
 * No expected sum contains 999, so a calculation that took Price although PriceToPay is set would
 * fail, also where PriceToPay is 0.
 */
const product = (PriceToPay: number, rest: object = {}) => ({ Price: 999, PriceToPay, ...rest });

const menu = {
  ProductsMap: {
    soup: product(300),
    pizza: product(0, { HasOptions: true }),
    large: product(700),
    halves: product(50, { TypeOfCombine: 'Half' }),
    quarters: product(50, { TypeOfCombine: 'Quarter' }),
    lunch: product(400, { TypeOfCombine: 'Lunch' }),
    built: product(0),
    reward: product(0, { PriceInPoints: { 2: 120 } }),
  },
  ModifiersMap: { cheese: { Price: 40 } },
  ConstructorsMap: { built: { MinPrice: 290 } },
} as unknown as Nomenclature;

const line = (productId: string, rest: Partial<Line> = {}): Line => ({
  id: '1',
  productId,
  count: 1,
  modifiers: {},
  slots: [],
  ...rest,
});
/**
 * Two chosen parts, 300 and 700. As halves they come on top of 50 twice, which makes 1100;
 * quarters leave out the 50.
 */
const slots = ['soup', 'large'].map((productId) => ({ slotId: productId, productId }));

test.each([
  ['a dish', line('soup'), 300, 270],
  [
    'an option with extras, which keep their price',
    line('pizza', { optionId: 'large', modifiers: { cheese: 2 } }),
    780,
    710,
  ],
  ['halves, each with the price of the whole', line('halves', { slots }), 1100, 990],
  ['quarters, which cost what was chosen', line('quarters', { slots }), 1000, 1000],
  ['a combo with surcharges', line('lunch', { slots }), 1400, 1360],
  ['a constructor without choices', line('built'), 290, 290],
  ['a constructor, whose parts are the dish', line('built', { modifiers: { cheese: 2 } }), 80, 72],
  ['a dish for points', line('reward'), 0, 0],
])('%s', (_name, ordered, amount, withDiscount) => {
  // With 10 percent off, the pizza costs 630 for its option plus 80 for untouched extras, so 710.
  expect(unitPrice(menu, ordered, 10)).toMatchObject({ amount, withDiscount });
});

// The rules stand in falling order, so the result depends on sorting them.
test.each([
  [
    'by rules',
    {
      PriceRules: [
        { SumFrom: 1000, DeliveryPrice: 0 },
        { SumFrom: 500, DeliveryPrice: 99 },
      ],
    },
    [99, 99, 0],
  ],
  ['free from a minimum', { DeliverySum: 1000, DeliverySumPaid: 0 }, [0, 0, 0]],
  ['paid below a sum', { DeliverySum: 1000, DeliverySumPaid: 150 }, [150, 150, 0]],
  ['always paid', { DeliverySum: 0, DeliverySumPaid: 150 }, [150, 150, 150]],
])('delivery %s', (_name, district, prices) => {
  const terms = (sum: number) =>
    deliveryTerms(district as unknown as Parameters<typeof deliveryTerms>[0], sum);
  // 499 lies below the lowest rule and still gets its price; exactly 1000 counts as reached.
  expect([499, 999, 1000].map((sum) => terms(sum).price)).toEqual(prices);
});
