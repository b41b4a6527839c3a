import { asRecord, asText, number, text, textOf, type UnknownRecord } from '../../core/outsideData';
import { expectSuccess } from '../../core/server/answer';
import { getOrderStatus } from '../../core/server/calls/order';
import { isFailOrderStatus, OrderStatus } from '../orderInfo/orderStatus';

/** How an order is paid: by the bank's page, by a form that leads there, or by a link to the guest's own bank. */
export interface ProcessingAnswer {
  Success: boolean;
  /** The server's code. */
  Error?: unknown;
  PaymentUrl?: string;
  PaymentForm?: string;
  SBPResult?: { PayUrl: string };
}

export function readProcessing(answer: UnknownRecord): ProcessingAnswer {
  const sbpLink = text(asRecord(answer.SBPResult).PayUrl);
  return {
    Success: answer.Success === true,
    Error: answer.Error,
    PaymentUrl: asText(answer.PaymentUrl) || undefined,
    PaymentForm: asText(answer.PaymentForm) || undefined,
    SBPResult: sbpLink ? { PayUrl: sbpLink } : undefined,
  };
}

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

/** The restaurant has the money. After a refusal of the bank the guest may still try another card. */
export const isPaidStatus = (status: number): boolean =>
  status > OrderStatus.paymentProcessing &&
  status !== OrderStatus.paymentFailed &&
  !isFailOrderStatus(status);
