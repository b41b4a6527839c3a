import { asRecord, text } from '../../core/outsideData';
import type { OrderStep, SentOrder } from './types';

/** What tells how an order goes on. */
export type OrderEvent =
  /** The restaurant has it. */
  | 'taken'
  | 'refused'
  /** It takes longer than it should. */
  | 'late'
  | 'unanswered'
  /** The restaurant's list of unpaid orders doesn't name it, and the cart has lost its dishes. */
  | 'missing'
  | 'paid'
  /** Nobody will bring it any more. */
  | 'cancelled'
  /** The cart has been read, and still has its dishes. */
  | 'dishes'
  /** The cart has been read, and has none of them. */
  | 'no dishes'
  /** The guest has taken something out of his cart, or changed it otherwise. */
  | 'other dishes'
  /** Another run or tab has sent it. */
  | 'recalled';

type NextStep = OrderStep | 'over' | ((order: SentOrder) => OrderStep | 'over');

/** Nobody cooks an order that is to be paid at the bank before it is. */
const taken = ({ isPaidAtBank }: SentOrder) => (isPaidAtBank ? 'unpaid' : 'accepted');

/** The restaurant empties the cart when it takes the order. Its list tells more of one that is to be paid at the bank. */
const emptied = ({ isPaidAtBank, step }: SentOrder) => (isPaidAtBank ? step : 'accepted');

/** The same for a cart that the guest may have emptied himself, which tells nothing. */
const maybeEmptied = ({ isPaidAtBank, step }: SentOrder) => (isPaidAtBank ? step : 'over');

/** For an order whose answer is awaited. */
const onItsWay = {
  taken,
  refused: 'refused',
  unanswered: 'unheard',
  'other dishes': 'hidden',
  recalled: 'elsewhere',
} as const;

/** For one to which no answer will come. */
const lost = { taken, 'no dishes': emptied, missing: 'over' } as const;

/** An order's life, from the press that sends it. What a step doesn't name leaves the order as it is. */
const life: { readonly [Step in OrderStep]: { readonly [Event in OrderEvent]?: NextStep } } = {
  /** The restaurant is at work on it, and never gets another one meanwhile. */
  sent: { ...onItsWay, late: 'slow' },
  /** So it is after a while, when the cart may tell more. */
  slow: { ...onItsWay, 'no dishes': emptied },
  /** So it is too, but the guest has changed its cart, which can't tell any more. */
  hidden: { taken, refused: 'over', unanswered: 'changed', recalled: 'changed' },
  /** The answer goes to another tab, or was lost with the run that waited for it. */
  elsewhere: { taken, 'no dishes': emptied, late: 'unheard', 'other dishes': 'changed' },

  /** A browser may have sent it twice. Then the first one has emptied the cart, for which the second was refused. */
  refused: { ...lost, dishes: 'over', 'other dishes': 'over' },
  /** Its answer was lost. */
  unheard: { ...lost, dishes: 'doubtful', 'other dishes': 'changed', recalled: 'elsewhere' },
  /** The cart still holds it, and can be ordered again. But the restaurant may be at work on it. */
  doubtful: { ...lost, 'other dishes': 'over', recalled: 'over' },
  /** The guest has changed its cart since. */
  changed: { ...lost, 'no dishes': maybeEmptied, dishes: 'elsewhere' },

  /** It waits for its payment. */
  unpaid: { paid: 'accepted', cancelled: 'over', dishes: 'kept', 'no dishes': 'alone' },
  /** Some restaurants keep its cart until then. Whatever the guest changes there, it may be the same order. */
  kept: { paid: 'accepted', cancelled: 'over' },
  /** Others empty it with the order. What is in the cart from then on is another one. */
  alone: { paid: 'accepted', cancelled: 'over' },

  /** The restaurant cooks it. Where the cart has told that, its id may still come. */
  accepted: { taken: 'accepted' },
};

/**
 * The order after an event; nothing when it is over, and the guest orders anew.
 * @param id of the order that the event is about, where that is known
 */
export function orderAfter(order: SentOrder, event: OrderEvent, id = order.id): SentOrder | undefined {
  const next = id === (order.id ?? id) ? life[order.step][event] : undefined;
  if (!next) return order;
  const step = typeof next === 'function' ? next(order) : next;
  if (step === 'over') return undefined;
  return step === order.step && id === order.id ? order : { ...order, id, step };
}

/** Not as earlier versions have left them. */
export const isSentOrder = (record: unknown): record is SentOrder =>
  Object.hasOwn(life, text(asRecord(record).step));

/** It never gets another one while it is at work on this. */
export const isOnItsWay = (order?: SentOrder): boolean => !!order && 'unanswered' in life[order.step];

/** The restaurant hasn't said whether it has the order. The cart tells, or its list of unpaid orders. */
export const isInDoubt = (order?: SentOrder): order is SentOrder =>
  !!order && typeof life[order.step]['no dishes'] === 'function';
