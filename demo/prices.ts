import type { MenuModifier, MenuProduct, Nomenclature } from '../src/menu/types';
import type { DeliveryDistrict } from '../src/restaurants/types';
import type { Line } from './state';

/** The points type that dishes are sold for. */
export const COMMON_POINTS = '2';

export const basePrice = (record: Pick<MenuProduct, 'Price' | 'PriceToPay'> | undefined): number =>
  record?.PriceToPay ?? record?.Price ?? 0;

export const priceInPoints = (product: MenuProduct | undefined): number =>
  product?.PriceInPoints?.[COMMON_POINTS] ?? 0;

/** Prices of a promotion are whole numbers, like those of the menu. */
export const reduced = (price: number, percent: number): number => Math.round(price * (1 - percent / 100));

/** Points for an order of this sum. */
export const accrual = (sum: number): number => Math.floor(sum * 0.05);

export interface UnitPrice {
  amount: number;
  withDiscount: number;
  points: number;
}

/** The record that an option's price stands in. */
export const optionRecord = (
  menu: Nomenclature,
  optionId: string | undefined,
): MenuProduct | MenuModifier | undefined =>
  optionId ? (menu.ProductsMap[optionId] ?? menu.ModifiersMap[optionId]) : undefined;

/** Halves stand at the dish or, with several sizes, at each of its options. */
const combineOf = (menu: Nomenclature, { productId, optionId = '' }: Pick<Line, 'productId' | 'optionId'>) =>
  menu.ProductsMap[productId]?.TypeOfCombine || menu.ProductsMap[optionId]?.TypeOfCombine;

/**
 * What a promotion takes off the parts of a dish. They are the dish itself in a constructor and in a pizza of two
 * halves; extras, surcharges of a combo and quarters keep their price.
 */
export const percentWithin = (
  menu: Nomenclature,
  line: Pick<Line, 'productId' | 'optionId'>,
  percent: number,
): number => (menu.ConstructorsMap[line.productId] || combineOf(menu, line) === 'Half' ? percent : 0);

/** What one unit of a line costs. */
export function unitPrice(menu: Nomenclature, line: Line, percent = 0): UnitPrice {
  const product = menu.ProductsMap[line.productId];
  const option = optionRecord(menu, line.optionId);
  const points = priceInPoints(product) + priceInPoints(menu.ProductsMap[line.optionId ?? '']);
  if (points > 0) return { amount: 0, withDiscount: 0, points };

  const type = combineOf(menu, line);
  const whole = type === 'Quarter' ? [] : type === 'Half' ? halves(product, option) : [product, option];
  const parts = [
    ...Object.entries(line.modifiers).map(([id, count]) => ({ record: menu.ModifiersMap[id], count })),
    ...line.slots.map((slot) => ({ record: menu.ProductsMap[slot.productId], count: 1 })),
  ];
  const least = menu.ConstructorsMap[line.productId]?.MinPrice ?? 0;
  const total = (percentOff: number) => {
    const within = percentWithin(menu, line, percentOff);
    const own = whole.reduce((sum, record) => sum + reduced(basePrice(record), percentOff), 0);
    return (
      parts.reduce((sum, { record, count }) => sum + reduced(basePrice(record), within) * count, own) || least
    );
  };
  return { amount: total(0), withDiscount: total(percent), points: 0 };
}

/** Each half carries the price of the whole; quarters cost only what was chosen for them. */
const halves = <T>(product: T, option: T | undefined): (T | undefined)[] => [
  option ?? product,
  option ?? product,
];

export interface DeliveryTerms {
  /** The least order sum. */
  minimum: number;
  price: number;
}

/** What delivery to a district costs for an order of this sum. */
export function deliveryTerms(district: DeliveryDistrict, sum: number): DeliveryTerms {
  const rules = [...(district.PriceRules ?? [])].sort((a, b) => a.SumFrom - b.SumFrom);
  const lowest = rules[0];
  if (lowest) {
    const reached = rules.filter((rule) => rule.SumFrom <= sum).at(-1) ?? lowest;
    return { minimum: lowest.SumFrom, price: reached.DeliveryPrice };
  }
  if (district.DeliverySumPaid <= 0) return { minimum: district.DeliverySum, price: 0 };
  const isFree = district.DeliverySum > 0 && sum >= district.DeliverySum;
  return { minimum: 0, price: isFree ? 0 : district.DeliverySumPaid };
}
