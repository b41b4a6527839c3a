import { getBeautyPrice, money, toHundredths } from '../../core/money';
import type { Dictionary } from '../../theme/dictionary/dictionary';
import type { CityPriceRules, DeliveryDistrict, PriceRule } from '../types';

/** What a district asks for delivery: a ladder of rules, or else the two sums. */
export type DeliveryTerms = Pick<DeliveryDistrict, 'PriceRules' | 'DeliverySum' | 'DeliverySumPaid'>;

/** What delivery means for an order of a certain sum. */
export interface DeliveryPrice {
  /** The order reaches the least sum that is delivered. */
  isValidForOrder: boolean;
  /** Absent while the order is too small. */
  deliveryPrice?: number;
  /** The sum that the order is measured by: the least one, or the one from which delivery is free. */
  deliverySum?: number;
  freeDeliveryFrom?: number;
  needMoreForMinSum?: number;
}

/** One of a district's terms in words. */
export interface DeliveryRuleLine {
  text?: string;
  sumFrom: number;
  /** Undefined while the order is too small to have a price. */
  deliveryPrice?: number;
  /** The price is the one that the order has. */
  selected: boolean;
  /** The district has no ladder of rules. */
  defaultRule?: true;
}

type Texts = Pick<Dictionary, 'basic' | 'order'>;

export class PriceService {
  constructor(readonly priceRules: Readonly<Record<string, CityPriceRules>> = {}) {}

  getDeliveryPrice(terms: DeliveryTerms | null | undefined, sum: number): DeliveryPrice {
    if (!terms) return { isValidForOrder: false };
    return terms.PriceRules?.length ? priceByRules(terms.PriceRules, sum) : priceBySums(terms, sum);
  }

  /** @param forOrder words the terms by order sums alone: the order screen names the price elsewhere */
  static getDeliveryPriceInfoArray(
    terms: DeliveryTerms | null | undefined,
    currentPrice: number | undefined,
    dictionary: Texts,
    forOrder = false,
  ): readonly DeliveryRuleLine[] {
    if (!terms) return [];
    if (!terms.PriceRules?.length) return linesOfSums(terms, currentPrice, dictionary);
    const rules = byThreshold(terms.PriceRules);
    return rules.map((rule, index) => ({
      text: ruleText(rule, rules[index + 1], dictionary, forOrder),
      sumFrom: rule.SumFrom,
      deliveryPrice: rule.DeliveryPrice,
      selected: rule.DeliveryPrice === currentPrice,
    }));
  }
}

const byThreshold = (rules: readonly PriceRule[]) => [...rules].sort((a, b) => a.SumFrom - b.SumFrom);

function priceByRules(unordered: readonly PriceRule[], sum: number): DeliveryPrice {
  const rules = byThreshold(unordered);
  // Of two rules with one threshold the later one holds.
  const current = rules.filter(({ SumFrom }) => SumFrom <= sum).at(-1) ?? rules[0];
  if (!current) throw new Error('Active rule not found');

  const least = rules[0]?.SumFrom ?? 0;
  const freeFrom = rules.find(({ DeliveryPrice }) => DeliveryPrice === 0)?.SumFrom;
  const free = freeFrom ? { freeDeliveryFrom: freeFrom } : {};
  return sum < least
    ? { isValidForOrder: false, needMoreForMinSum: toHundredths(least - sum), deliverySum: least, ...free }
    : { isValidForOrder: true, deliveryPrice: current.DeliveryPrice, ...free };
}

function priceBySums({ DeliverySum, DeliverySumPaid }: DeliveryTerms, sum: number): DeliveryPrice {
  const isPaid = DeliverySumPaid > 0;
  const isBelow = sum < DeliverySum;
  if (!isPaid && isBelow) {
    const needMoreForMinSum = toHundredths(DeliverySum - sum);
    return { isValidForOrder: false, needMoreForMinSum, deliverySum: DeliverySum };
  }
  if (isPaid && DeliverySum === 0) {
    return { isValidForOrder: true, deliverySum: 0, deliveryPrice: DeliverySumPaid };
  }
  if (isPaid && isBelow) {
    return {
      isValidForOrder: true,
      deliverySum: DeliverySum,
      deliveryPrice: DeliverySumPaid,
      freeDeliveryFrom: DeliverySum,
    };
  }
  return { isValidForOrder: true, deliveryPrice: 0 };
}

/** Amounts stand as they are, without grouping. */
function ruleText(
  { SumFrom, DeliveryPrice }: PriceRule,
  next: PriceRule | undefined,
  { basic }: Texts,
  forOrder: boolean,
): string | undefined {
  const price = `${basic.delivery.toLowerCase()} ${money(DeliveryPrice)}`;
  if (!next) return `${basic.from} ${money(SumFrom)} - ${price}`;
  if (next.SumFrom === 0) return undefined;
  return forOrder
    ? `${basic.whenOrderFrom} ${basic.from} ${money(SumFrom)} ${basic.to} ${money(next.SumFrom)}`
    : `${basic.from} ${getBeautyPrice(SumFrom)} ${basic.to} ${money(next.SumFrom)} - ${price}`;
}

function linesOfSums(
  { DeliverySum, DeliverySumPaid }: DeliveryTerms,
  deliveryPrice: number | undefined,
  { order }: Texts,
): readonly DeliveryRuleLine[] {
  const amount = (label: string, value: number) => `${label} ${money(value)}`;
  const texts: string[] = [];
  if (DeliverySumPaid) {
    if (DeliverySum) texts.push(amount(order.freeDeliveryAmount, DeliverySum));
    texts.push(amount(order.deliveryCost, DeliverySumPaid));
  } else if (DeliverySum) {
    texts.push(amount(order.minimumAmount, DeliverySum), order.freeDelivery);
  }
  return texts.map((text) => ({
    text,
    sumFrom: DeliverySum,
    deliveryPrice,
    selected: false,
    defaultRule: true,
  }));
}
