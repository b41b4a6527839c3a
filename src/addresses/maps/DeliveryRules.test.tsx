/*
 * Checks the words and the bold type of DeliveryRules, as a list and as a table. The lines come
 * from the real PriceService, so a change to its wording or its choice of rule shows up here too.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { type DeliveryTerms, PriceService } from '../../restaurants/delivery/PriceService';
import { Theme } from '../../theme/Theme';
import { DeliveryRules } from './DeliveryRules';

/**
 * Each pair is the sum from which a rule holds, then its delivery price.
 */
const ladder = (...rules: readonly (readonly [number, number])[]): DeliveryTerms => ({
  PriceRules: rules.map(([SumFrom, DeliveryPrice]) => ({ SumFrom, DeliveryPrice })),
  DeliverySum: 0,
  DeliverySumPaid: 0,
});

/** The texts in their order, the bold ones with a star. */
function drawn(terms: DeliveryTerms, currentPrice: number, modal: boolean): readonly string[] {
  const lines = PriceService.getDeliveryPriceInfoArray(terms, currentPrice, Theme.dictionary);
  render(<DeliveryRules priceRules={lines} modal={modal} />);
  // The query gives an empty list when nothing is drawn, as the case without terms needs. The
  // pattern wants at least one character, so the empty left cell of a default rule isn't listed.
  return screen.queryAllByText(/./).map(({ props }) => {
    // Styles come as nested arrays, and the weight can be read only once they are flattened.
    const { fontWeight } = StyleSheet.flatten(props.style);
    return `${props.children}${fontWeight === '700' ? ' *' : ''}`;
  });
}

// After the name and the terms come the current delivery price, the list's texts and the table's.
// The price picks the bold rule: 150 marks the one from 500, not a cart of 150.
test.each<[string, DeliveryTerms, number, readonly string[], readonly string[]]>([
  [
    'a ladder down to free delivery',
    ladder([500, 150], [1500, 0]),
    150,
    [
      'Минимальная сумма заказа 500 ₽',
      'Бесплатная доставка от 1 500 ₽',
      'от 500 до 1 500 ₽ - доставка 150 ₽ *',
      'от 1 500 ₽ - доставка 0 ₽',
    ],
    ['от 500 до 1 500 ₽ - доставка 150 ₽ *', '150 ₽ *', 'При заказе от 1 500 ₽', 'Бесплатно'],
  ],
  [
    'a single rule',
    ladder([500, 200]),
    0,
    ['Минимальная сумма заказа 500 ₽', 'от 500 ₽ - доставка 200 ₽'],
    ['от 500 ₽', '200 ₽'],
  ],
  [
    'two rules from 0',
    ladder([0, 100], [0, 200]),
    200,
    ['от 0 ₽ - доставка 200 ₽ *'],
    ['от 0 ₽ *', '200 ₽ *'],
  ],
  [
    'no ladder',
    { DeliverySum: 800, DeliverySumPaid: 0 },
    0,
    ['Минимальная сумма заказа 800 ₽', 'Бесплатная доставка'],
    ['Минимальная сумма заказа 800 ₽', 'Бесплатная доставка'],
  ],
  ['no terms at all', { DeliverySum: 0, DeliverySumPaid: 0 }, 0, [], []],
])('%s', (_, terms, currentPrice, list, table) => {
  expect(drawn(terms, currentPrice, false)).toEqual(list);
  // The screen now belongs to this second render, so the list's texts don't mix with the table's.
  expect(drawn(terms, currentPrice, true)).toEqual(table);
});
