import type { OrderStep, SentOrder } from './types';

/** What tells how an order goes on. */
export type OrderEvent =
  /** The restaurant has it. */
  | 'taken'
  | 'refused'
  | 'unanswered'
  /** The cart is empty, but the restaurant's list of unpaid orders doesn't name it. */
  | 'missing'
  | 'paid'
  /** Nobody will bring it any more. */
  | 'cancelled'
  /** The cart has been read. */
  | 'dishes'
  | 'no dishes'
  /** The guest has changed his cart. */
  | 'other dishes'
  | 'restart';

type NextStep = OrderStep | 'over' | ((order: SentOrder) => OrderStep);

/** Nobody cooks an order that is to be paid at the bank before it is. */
const taken = ({ isPaidAtBank }: SentOrder) => (isPaidAtBank ? 'unpaid' : 'accepted');

/** An order's life, from the press that sends it. What a step doesn't name leaves the order as it is. */
const life: { readonly [Step in OrderStep]: { readonly [Event in OrderEvent]?: NextStep } } = {
  /** The restaurant is at work on it. */
  sent: { taken, refused: 'refused', unanswered: 'unheard', restart: 'unheard' },
  /** A browser may have sent it twice. Then the first one has emptied the cart, for which the second was refused. */
  refused: { taken, missing: 'over', dishes: 'over' },
  /** Its answer was lost. */
  unheard: { taken, missing: 'over', dishes: 'doubtful', 'other dishes': 'over' },
  /** The cart still holds it, but the restaurant may be at work on it. */
  doubtful: { taken, missing: 'over', 'other dishes': 'over', restart: 'over' },

  /** It waits for its payment. Some restaurants keep its cart until then, and new dishes make a new order. */
  unpaid: { paid: 'accepted', cancelled: 'over', 'no dishes': 'alone' },
  /** Others empty it with the order, whose payment is all that is left to do. */
  alone: { paid: 'accepted', cancelled: 'over', dishes: 'unpaid' },

  /** The restaurant cooks it. */
  accepted: {},
};

/**
 * The order after an event; nothing when it is over, and the guest orders anew.
 * @param id of the order that the event is about, where that is known
 */
export function orderAfter(order: SentOrder, event: OrderEvent, id = order.id): SentOrder | undefined {
  const next = (id === (order.id ?? id) && life[order.step][event]) || order.step;
  if (next === 'over') return undefined;
  const step = typeof next === 'function' ? next(order) : next;
  return step === order.step ? order : { ...order, id, step };
}

export const isOrderStep = (value: unknown): value is OrderStep =>
  typeof value === 'string' && Object.hasOwn(life, value);

/** The restaurant hasn't said whether it has the order. */
export const isInDoubt = (order?: SentOrder): order is SentOrder => !!order && 'missing' in life[order.step];
