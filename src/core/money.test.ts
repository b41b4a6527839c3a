import { getBeautyPrice, money, withWholePrices } from './money';

test.each([
  [990, '990'],
  [1000, '1000'],
  [1001, '1 001'],
  [1234567, '1234 567'],
  ['1500', '1 500'],
  [12.5, '12.5'],
  ['12.50', '12.5'],
  [1000.5, '1000.5'],
  [1234.25, '1 234.25'],
  [-5.5, '-5.5'],
  [-0.5, '-0.5'],
  // What sums of prices come to in binary fractions.
  [1499.9999999999998, '1 500'],
  [0.1 + 0.2, '0.3'],
])('the price %p is written %p', (price, text) => {
  expect(getBeautyPrice(price)).toBe(text);
});

test.each(['₽', 'Br', ''])('no line of a sentence ends within a price in "%s"', (sign) => {
  const sentence = withWholePrices(`Еще ${money(12500, sign)} до бесплатной доставки`);
  expect(sentence).toBe(`Еще 12\u00a0500\u00a0${sign} до бесплатной доставки`);
});
