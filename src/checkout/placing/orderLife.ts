import { asRecord, text } from '../../core/outsideData';
import { isFailOrderStatus, isPaidStatus } from '../orderInfo/orderStatus';
import type { OrderStep, SentOrder } from './types';

/** What tells how an order goes on. */
export type OrderEvent =
  /** The restaurant has it. */
  | 'taken'
  /** No answer has come in time, or none will come to this run. */
  | 'late'
  | 'paid'
  /** Nobody will bring it. */
  | 'over';

/** An order's life, from the press that sends it. What a step doesn't name leaves the order as it is. */
const life: { readonly [Step in OrderStep]: { readonly [Event in OrderEvent]?: OrderStep | 'over' } } = {
  sent: { taken: 'accepted', late: 'late' },
  late: { taken: 'accepted', over: 'over' },
  unpaid: { paid: 'accepted', over: 'over' },
  // Where the cart has told that, its id may still come.
  accepted: { taken: 'accepted' },
};

/**
 * The order after an event; nothing when it is over.
 * @param id of the order that the event is about, once the restaurant has named it
 */
export function orderAfter(order: SentOrder, event: OrderEvent, id?: string): SentOrder | undefined {
  const isAboutIt = event === 'taken' ? !order.id : id === order.id;
  const step = isAboutIt && life[order.step][event];
  if (!step) return order;
  if (step === 'over') return undefined;
  // Nobody cooks an order that is to be paid at the bank before it is.
  const isToBePaid = event === 'taken' && order.isPaidAtBank;
  return { ...order, id, step: isToBePaid ? 'unpaid' : step };
}

/** Not as earlier versions have left them. */
export const isSentOrder = (record: unknown): record is SentOrder =>
  Object.hasOwn(life, text(asRecord(record).step));

/** The answer doesn't tell whether the restaurant has it. What can be read there does. */
export const isInDoubt = (order?: SentOrder): order is SentOrder => order?.step === 'late';

/** In ms. So long the restaurant may be at work on an order. Whoever sends it once more before may have it twice. */
export const LONGEST_WORK = 25_000;

/** In ms. After that an empty cart doesn't tell that an order was taken: carts lapse. */
const LONGEST_DOUBT = 3_600_000;

/**
 * What can be read at the restaurant tells what has become of an order in doubt.
 * @param isInCart some of its dishes are, though the restaurant empties the cart when it takes an order
 * @param unpaid the order's id in the list of unpaid orders: null when it isn't there, nothing when nobody says
 * @param age in ms
 */
export function eventOf(
  { isCartChanged, isPaidAtBank }: SentOrder,
  isInCart: boolean,
  unpaid: string | null | undefined,
  age: number,
): OrderEvent | undefined {
  if (unpaid) return 'taken';
  if (isInCart) return undefined;
  if (age > LONGEST_DOUBT || (unpaid === null && age >= LONGEST_WORK)) return 'over';
  // The guest may have emptied the cart himself.
  return isPaidAtBank || isCartChanged ? undefined : 'taken';
}

/** What the restaurant's status of an unpaid order means for it. */
export function eventAt(status: number): 'paid' | 'over' | undefined {
  if (isPaidStatus(status)) return 'paid';
  return isFailOrderStatus(status) ? 'over' : undefined;
}
