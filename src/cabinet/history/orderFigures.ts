import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { BonusSystems } from '../../auth/types';
import { AppConfigService } from '../../core/AppConfigService';
import { money, points } from '../../core/money';
import { Theme } from '../../theme/Theme';
import type { OrderHistoryDetail, OrderHistoryItem } from './types';

/** By the device's clock. Empty for what is no time. */
export const momentOf = (seconds: number): string =>
  seconds > 0 && isValid(seconds * 1000) ? format(seconds * 1000, 'dd.MM.yyyy, H:mm:ss') : '';

/** What the guest paid for the dishes of an order in the list. This system counts points as a part of the price. */
export const paidForDishes = (
  { OrderReductionAmount, PointsWriteOff }: OrderHistoryItem,
  bonusSystem: number,
): number => OrderReductionAmount - (bonusSystem === BonusSystems.IIKOCARD5 ? PointsWriteOff : 0);

/** The restaurant's loyalty system. */
export interface Loyalty {
  bonusSystem: number;
  isBonusSystemEnabled: boolean;
}

export interface OrderFigure {
  title: string;
  value: string;
  isTotal?: boolean;
}

/**
 * All figures of an order, from top to bottom.
 * @param deliveryCost the order's own record doesn't name it
 */
export function orderFigures(
  order: OrderHistoryDetail,
  deliveryCost: number,
  { bonusSystem, isBonusSystemEnabled }: Loyalty,
): readonly OrderFigure[] {
  const { PriorityServiceCost: priority, ServiceFeeCost: serviceFee } = order;
  const { order: words, product } = Theme.dictionary;
  const [credited, used] = pointsOf(order);
  const countsPoints = isBonusSystemEnabled && bonusSystem === BonusSystems.IIKOCARD5;
  const price = order.SumWithDiscount - (countsPoints ? used : 0);
  const figures: readonly (OrderFigure | false)[] = [
    { title: words.number, value: order.Number },
    order.StatusTitle !== '' && { title: words.status, value: order.StatusTitle },
    { title: words.created, value: momentOf(order.Created) },
    {
      title: countsPoints ? `${words.orderSum} ${words.withoutPoints}` : words.orderSum,
      value: money(order.Sum),
    },
    { title: words.orderDiscount, value: money(order.PaidWithDiscount) },
    isBonusSystemEnabled && { title: words.orderUsedPoints, value: points(used) },
    isBonusSystemEnabled && { title: words.orderWillPoints, value: points(credited) },
    priority > 0 && { title: words.priorityService, value: money(priority) },
    serviceFee > 0 && { title: AppConfigService.getInstance().serviceFeeName, value: money(serviceFee) },
    { title: words.deliveryCost, value: money(deliveryCost) },
    { title: words.orderPrice, value: money(price) },
    { title: product.priceSum, value: money(price + deliveryCost + serviceFee + priority), isTotal: true },
  ];
  return figures.filter((figure) => figure !== false);
}

/** What the order brought, and what was spent on it. Another number of entries than these two says neither. */
function pointsOf({ Points: entries }: OrderHistoryDetail): readonly [number, number] {
  const [credited, used] = entries;
  return entries.length === 2 && credited && used ? [credited.Sum, used.Sum] : [0, 0];
}
