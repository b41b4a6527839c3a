import { asRecord, list, number, records, text } from '../../core/outsideData';
import { answerInTime } from '../../core/server/answerInTime';
import { getOrdersForCancel } from '../../core/server/calls/order';

/** An order whose placing hasn't come to its end. Until then it keeps the guest's promo code and gifts. */
export interface CancellableOrder {
  readonly ID: string;
  /** In seconds since the epoch, like the end. */
  readonly Created?: number;
  readonly itemsCount: number;
  /** When the restaurant gives it up, by its own clock. */
  readonly OrderLifeTime: number;
}

/** Nothing where the server doesn't say. */
export async function askCancellableOrders(): Promise<readonly CancellableOrder[] | undefined> {
  const { answer } = asRecord((await getOrdersForCancel()).data);
  if (!Array.isArray(answer)) return undefined;
  return records(answer, ({ ID, Created, Items, OrderLifeTime }) => ({
    ID: text(ID),
    Created: number(Created),
    itemsCount: list(Items)?.length ?? 0,
    OrderLifeTime: number(OrderLifeTime) ?? 0,
  })).filter((order) => order.ID !== '');
}

/** In ms, for clocks that don't quite agree. */
const TOLERANCE = 5000;

/**
 * The id of the unpaid order that the guest has placed since then: null when there is none, nothing when the restaurant
 * doesn't say. Never rejects.
 * @param time by the restaurant's clock, in ms since the epoch
 */
export async function findUnpaidOrder(time: number): Promise<string | null | undefined> {
  const orders = await answerInTime(askCancellableOrders()).catch(() => undefined);
  return orders && (orders.find(({ Created = 0 }) => Created * 1000 > time - TOLERANCE)?.ID ?? null);
}
