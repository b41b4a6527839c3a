import { globals } from './globals';

/** The price from which on the thousands stand apart. 1000 itself stays whole. */
const GROUPED_ABOVE = 1000;

const group = (whole: string) =>
  Number(whole) > GROUPED_ABOVE ? `${whole.slice(0, -3)} ${whole.slice(-3)}` : whole;

/** A sum that was worked out, without what computers make of decimals: 1000 - 899.9 is 100.1. */
export const toHundredths = (sum: number): number => Number(sum.toFixed(2));

/**
 * How the figure of a price is written: "1 500", "12.5", "1 234.25".
 * Numbers are rounded to two decimals first, so that sums like 0.1 + 0.2 don't show what computers make of them.
 */
export function getBeautyPrice(price: number | string): string {
  const text = typeof price === 'number' ? String(toHundredths(price)) : price;
  if (!text.includes('.')) return group(text);
  const [whole = '', fraction = ''] = Number(text).toFixed(2).split('.');
  return `${group(whole)}.${fraction.replace(/0$/, '')}`;
}

/**
 * A price as guests read it, everywhere: "1 500 ₽".
 * @param sign the restaurant's, where none is given: the language doesn't say what its guests pay in
 */
export const money = (sum: number | string, sign = globals.currency.main.sign): string =>
  `${getBeautyPrice(sum)} ${sign}`;

/** A sentence in which no line ends with a figure, as between a price and its sign. */
export const withWholePrices = (sentence: string): string => sentence.replace(/(\d) /g, '$1\u00a0');

/** An amount of points that an order brings or costs. */
export const points = (amount: number): string => money(amount, globals.currency.points.sign);
