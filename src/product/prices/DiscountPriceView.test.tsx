/*
 * Checks what the two price views put on the screen, and how the discount is rounded. The rendered
 * tree is flattened into one string for each outermost Text, so the expectations show both the
 * wording and the order of the pieces.
 */
import { render, screen } from '@testing-library/react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { DiscountPriceView, type DiscountPriceViewProps, discountPercent } from './DiscountPriceView';
import { OptionDiscountPriceView } from './OptionDiscountPriceView';

type Drawn = ReturnType<typeof screen.toJSON> | string;

const textOf = (node: Drawn | Drawn[]): string =>
  Array.isArray(node)
    ? node.map(textOf).join('')
    : typeof node === 'string'
      ? node
      : textOf(node?.children ?? []);

/** What stands on the screen, text by text. */
function texts(node: Drawn | Drawn[] = screen.toJSON()): string[] {
  if (Array.isArray(node)) return node.flatMap((child) => texts(child));
  if (!node || typeof node === 'string') return [];
  // Stops at the outermost Text, so a prefix nested in the price joins it: 'от  300 ₽' is one
  // entry.
  return node.type === 'Text' ? [textOf(node)] : texts(node.children ?? []);
}

afterEach(() => {
  // The config is one shared instance, so a badge hidden by one test would stay hidden in the
  // next.
  AppConfigService.getInstance().hideProductDiscountBadge = undefined;
});

test.each<[DiscountPriceViewProps, string[]]>([
  [{ price: null }, []],
  [{}, []],
  [{ price: 1500, currency: 'Б' }, ['1 500 Б']],
  [{ price: 300, isPriceFrom: true }, ['от  300 ₽']],
  [{ price: 80, oldPrice: 100 }, ['20%', '80 ₽', '100 ₽']],
  [{ price: 0, oldPrice: 100 }, ['0 ₽', '100 ₽']],
])('a card with %j shows %j', (props, shown) => {
  render(<DiscountPriceView {...props} />);
  expect(texts()).toEqual(shown);
});

test('restaurants can hide the badge', () => {
  AppConfigService.getInstance().hideProductDiscountBadge = true;
  render(<DiscountPriceView price={80} oldPrice={100} />);
  expect(texts()).toEqual(['80 ₽', '100 ₽']);
});

test('an option shows the old price first', () => {
  render(<OptionDiscountPriceView price={80} oldPrice={100} isPriceFrom />);
  expect(texts()).toEqual(['100 ₽', 'от 80 ₽']);
});

test.each([
  [1, 8, 88],
  [100.5, 100, 0],
  [120, 100, -20],
])('%d in place of %d is %d%% off', (price, oldPrice, percent) => {
  // Compared as strings because toBe tells -0 from 0: 100.5 in place of 100 gives
  // Math.round(-0.5), which is -0 but prints as 0.
  expect(`${discountPercent(price, oldPrice)}`).toBe(`${percent}`);
});
