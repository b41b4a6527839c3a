import { globals } from '../../core/globals';
import {
  asRecord,
  isRecord,
  needed,
  number,
  ownField,
  records,
  text,
  textOf,
  texts,
  type UnknownRecord,
} from '../../core/outsideData';
import { entries } from '../../core/server/answer';
import type { OrderHistoryDetail, OrderHistoryItem, OrderHistoryLine } from './types';

const amount = (sent: unknown): number => number(sent) ?? 0;

const points = (sent: unknown): number =>
  amount(ownField(sent, String(globals.pointsTypes.PointsCommon ?? 2)));

export const readOrders = (answer: unknown): readonly OrderHistoryItem[] =>
  entries('past orders', answer, readItem);

function readItem(sent: UnknownRecord): OrderHistoryItem | undefined {
  const ID = textOf(sent.ID);
  if (!ID) return undefined;
  return {
    ID,
    Number: textOf(sent.Number),
    StatusTitle: text(sent.StatusTitle),
    CreatedDate: amount(sent.CreatedDate),
    DeliveryCost: amount(sent.DeliveryCost),
    OrderReductionAmount: amount(sent.OrderReductionAmount),
    PointsAccrual: points(sent.PointsAccrual),
    PointsWriteOff: points(sent.PointsWriteOff),
  };
}

export function readOrder(answer: unknown): OrderHistoryDetail {
  const sent = asRecord(answer);
  return {
    ID: needed(textOf(sent.ID) || undefined, 'ID', 'a past order'),
    Number: textOf(sent.Number),
    StatusTitle: text(sent.StatusTitle),
    Created: amount(sent.Created),
    Sum: amount(sent.Sum),
    SumWithDiscount: amount(sent.SumWithDiscount),
    PaidWithDiscount: amount(sent.PaidWithDiscount),
    Points: records(sent.Points, ({ Sum }) => ({ Sum: amount(Sum) })),
    PriorityServiceCost: amount(sent.PriorityServiceCost),
    ServiceFeeCost: amount(sent.ServiceFeeCost),
    OrderType: number(sent.OrderType),
    ClientName: text(sent.ClientName),
    ClientPhone: text(sent.ClientPhone),
    Comment: text(sent.Comment),
    Items: records(sent.Items, readLine),
  };
}

const readLine = (sent: UnknownRecord): OrderHistoryLine => ({
  ProductID: textOf(sent.ProductID),
  Count: number(sent.Count) ?? 1,
  PriceFull: amount(sent.PriceFull),
  Modifiers: Object.keys(asRecord(sent.ModifiersNames)).map((ID) => ({
    ID,
    Count: number(ownField(sent.Modifiers, ID)) ?? 1,
  })),
  RemovableIngredientNames: texts(
    isRecord(sent.RemovableIngredientNames)
      ? Object.values(sent.RemovableIngredientNames)
      : sent.RemovableIngredientNames,
  ),
});
