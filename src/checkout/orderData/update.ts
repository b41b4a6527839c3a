import type { StateOrderData } from '../../cart/types';
import { systemLevel, systemName } from '../../platform/device';
import { ChequeType, type OrderDataUpdate } from './types';

const source = `mobile-app-${systemName}_${systemLevel}`;

/** The whole form in the server's order of parameters. */
export const toUpdate = (data: StateOrderData): OrderDataUpdate => ({
  change: data.Change ?? '0',
  deliverRightNow: data.DeliverRightNow ?? false,
  deliveryTime: data.DeliveryTime ?? 0,
  email: data.Email ?? '',
  name: data.Name ?? '',
  gratuity: data.Gratuity ?? '',
  paymentType: data.PaymentType ?? '',
  personCount: data.PersonCount,
  phone: data.Phone ?? '',
  comment: data.Comment ?? '',
  receiptRecipient: data.ReceiptRecipient ?? '',
  receiptSendType: data.ReceiptSendType ?? ChequeType.default,
  source,
});

/** What isn't known isn't sent: an empty number of persons could mean "no cutlery". */
export const toParams = (update: OrderDataUpdate): object =>
  Object.fromEntries(Object.entries(update).filter(([, value]) => value !== undefined));

/** The same form as the client state holds it. */
export const toOrderData = (update: OrderDataUpdate): StateOrderData => ({
  Change: update.change,
  DeliverRightNow: update.deliverRightNow,
  DeliveryTime: update.deliveryTime,
  Email: update.email,
  Name: update.name,
  Gratuity: update.gratuity,
  PaymentType: update.paymentType,
  PersonCount: update.personCount,
  Phone: update.phone,
  Comment: update.comment,
  ReceiptRecipient: update.receiptRecipient,
  ReceiptSendType: update.receiptSendType,
  Source: update.source,
});

/** The form with the guest's changes; nothing when it says all of that already. */
export function changed(
  held: OrderDataUpdate,
  changes: Partial<OrderDataUpdate>,
): OrderDataUpdate | undefined {
  const trimmed = Object.entries(changes).map(([key, value]) => [key, trim(value)]);
  const update: OrderDataUpdate = { ...held, ...Object.fromEntries(trimmed) };
  const isNew = trimmed.some(([key]) => !isSame(key as keyof OrderDataUpdate, held, update));
  return isNew ? update : undefined;
}

const trim = (value: unknown) => (typeof value === 'string' ? value.trim() : value);

function isSame(key: keyof OrderDataUpdate, held: OrderDataUpdate, update: OrderDataUpdate): boolean {
  // The server may hold the phone without the first digit of its country code.
  if (key === 'phone') return [update.phone, update.phone.slice(1)].includes(held.phone.trim());
  return trim(held[key]) === update[key];
}
