import { asRecord, asText, number, textOf } from '../../core/outsideData';
import { expectSuccess } from '../../core/server/answer';
import { getOrderStatus } from '../../core/server/calls/order';

export interface OrderStatusAnswer {
  /** An `OrderStatus`. */
  Status: number;
  /** In the restaurant's words. */
  StatusTitle?: string;
  /** "0" until the order has one. */
  Number?: string;
}

/** An answer that is neither news nor a failure. */
export class NoNews extends Error {}

/** What has become of the order. Rejects when the server doesn't say. */
export async function askOrderStatus(orderId: string): Promise<OrderStatusAnswer> {
  const answer = await getOrderStatus(orderId);
  if (answer.status !== 200) throw new NoNews(`The status of an order came with ${answer.status}`);
  const { Status, StatusTitle, Number: orderNumber } = asRecord(expectSuccess(answer));
  const status = number(Status);
  if (status === undefined) throw new Error('The order has no status');
  return { Status: status, StatusTitle: asText(StatusTitle), Number: textOf(orderNumber) };
}
