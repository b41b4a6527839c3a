/*
 * Pins down the delivery price for an order sum and the wording of a district's terms. Two
 * builders make the terms: `ladder` for threshold rules and `sums` for the pair of plain sums,
 * since the service takes a different path for each. The expected results come from `tooSmall` and
 * `valid`, and the texts are compared with the Russian dictionary.
 */
import { dictionary } from '../../theme/dictionary/dictionary';
import { type DeliveryTerms, PriceService } from './PriceService';

/**
 * Made without city rules, as the prices tested here depend only on the terms passed in.
 */
const service = new PriceService();

/** [order sum from which the rule applies, delivery price] */
const ladder = (...rules: readonly [number, number][]): DeliveryTerms => ({
  DeliverySum: 0,
  DeliverySumPaid: 0,
  PriceRules: rules.map(([SumFrom, DeliveryPrice]) => ({ SumFrom, DeliveryPrice })),
});
/**
 * The empty rule list is what sends the service to the two sums.
 */
const sums = (DeliverySum: number, DeliverySumPaid: number): DeliveryTerms => ({
  DeliverySum,
  DeliverySumPaid,
  PriceRules: [],
});

/**
 * Out of order on purpose: sorted, delivery costs 200 from 0, 100 from 1000 and nothing from 2000.
 */
const steps = ladder([2000, 0], [0, 200], [1000, 100]);
/**
 * No rule starts at 0, so the lowest threshold, 700, doubles as the least sum for an order.
 */
const withMinimum = ladder([700, 150], [1500, 0]);
/**
 * Has no delivery price, because an order below the least sum gets none.
 */
const tooSmall = (missing: number, least: number) => ({
  isValidForOrder: false,
  needMoreForMinSum: missing,
  deliverySum: least,
});
const valid = (deliveryPrice: number, more = {}) => ({ isValidForOrder: true, deliveryPrice, ...more });

// Thresholds are inclusive: 999 still pays 200, and 1000 pays 100. For 699.9 the missing 0.1 is
// rounded to hundredths, as the bare subtraction leaves a floating point remainder. A ladder that
// is free from 0 announces no `freeDeliveryFrom`, since a threshold of zero counts as none.
test.each([
  ['rules in any order', steps, 0, valid(200, { freeDeliveryFrom: 2000 })],
  ['below a threshold', steps, 999, valid(200, { freeDeliveryFrom: 2000 })],
  ['at a threshold', steps, 1000, valid(100, { freeDeliveryFrom: 2000 })],
  ['free delivery is still announced', steps, 2001, valid(0, { freeDeliveryFrom: 2000 })],
  ['below the least sum', withMinimum, 699, { ...tooSmall(1, 700), freeDeliveryFrom: 1500 }],
  ['below it by a fraction', sums(700, 0), 699.9, tooSmall(0.1, 700)],
  ['at the least sum', withMinimum, 700, valid(150, { freeDeliveryFrom: 1500 })],
  ['always free', ladder([0, 0]), 10, valid(0)],
  ['of equal thresholds the later rule', ladder([0, 200], [500, 90], [500, 80]), 500, valid(80)],
  ['free, but below the least sum', sums(700, 0), 699, tooSmall(1, 700)],
  ['free at the least sum', sums(700, 0), 700, valid(0)],
  ['always paid', sums(0, 150), 0, valid(150, { deliverySum: 0 })],
  ['paid below a sum', sums(1000, 150), 999, valid(150, { deliverySum: 1000, freeDeliveryFrom: 1000 })],
  ['free from that sum on', sums(1000, 150), 1000, valid(0)],
  ['no terms at all', sums(0, 0), 0, valid(0)],
  ['no district', null, 5000, { isValidForOrder: false }],
])('%s', (_, terms, sum, expected) => {
  expect(service.getDeliveryPrice(terms, sum)).toEqual(expected);
});

describe('a district tells its terms', () => {
  // The price of 100 affects only the `selected` marks, so it plays no part in the texts.
  const texts = (terms: DeliveryTerms, forOrder = false) =>
    PriceService.getDeliveryPriceInfoArray(terms, 100, dictionary.RU, forOrder).map(({ text }) => text);

  // The texts are worked out while the table is being built, so an exception there would break the
  // whole block and not one case. On a ladder each rule ends where the next begins, and the last
  // has no upper bound. With `forOrder` the price is left out of all but that last line.
  test.each([
    [
      'a ladder on the map',
      texts(steps),
      ['от 0 до 1000 ₽ - доставка 200 ₽', 'от 1000 до 2 000 ₽ - доставка 100 ₽', 'от 2 000 ₽ - доставка 0 ₽'],
    ],
    [
      'a ladder in the order',
      texts(withMinimum, true),
      ['При заказе от 700 ₽ до 1 500 ₽', 'от 1 500 ₽ - доставка 0 ₽'],
    ],
    [
      'free from a sum',
      texts(sums(1000, 200)),
      ['Бесплатная доставка от 1000 ₽', 'Стоимость доставки 200 ₽'],
    ],
    ['always paid', texts(sums(0, 200)), ['Стоимость доставки 200 ₽']],
    ['a least sum', texts(sums(700, 0)), ['Минимальная сумма заказа 700 ₽', 'Бесплатная доставка']],
    ['nothing to tell', texts(sums(0, 0)), []],
  ])('%s', (_, lines, expected) => {
    expect(lines).toEqual(expected);
  });

  // The mark is found by comparing prices, not sums.
  test('and marks what the order pays', () => {
    const selected = (terms: DeliveryTerms) =>
      PriceService.getDeliveryPriceInfoArray(terms, 100, dictionary.RU).map((line) => line.selected);
    // A price of 100 matches the middle rule once the ladder is sorted. Lines made from the two
    // sums stay unmarked, even when the price is equal.
    expect(selected(steps)).toEqual([false, true, false]);
    expect(selected(sums(0, 100))).toEqual([false]);
  });
});
