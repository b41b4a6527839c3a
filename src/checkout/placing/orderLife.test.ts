import { storeWith } from '../../app/storeWith';
import { type OrderEvent, orderAfter } from './orderLife';
import type { OrderStep, SentOrder } from './types';

const { address, clientState, order } = storeWith({}).getState();
const sent = { address, clientState, order };

/** From the press on the order button. "over": the next press orders anew. */
test.each<[what: string, isPaidAtBank: boolean, events: OrderEvent[], step: OrderStep | 'over']>([
  ['paid at the door', false, ['taken'], 'accepted'],
  [
    'paid at the door, and read of in a cart that is older',
    false,
    ['no dishes', 'dishes', 'taken'],
    'accepted',
  ],
  ['refused', true, ['refused', 'dishes'], 'over'],
  [
    'sent twice by the browser, and refused the second time',
    false,
    ['refused', 'no dishes', 'taken'],
    'accepted',
  ],

  ['without an answer', false, ['unanswered'], 'unheard'],
  ['without an answer, its dishes still there', true, ['unanswered', 'dishes', 'dishes'], 'doubtful'],
  ['without an answer, found late', true, ['unanswered', 'dishes', 'no dishes', 'taken'], 'unpaid'],
  ['without an answer, whose dishes have gone', false, ['unanswered', 'no dishes'], 'accepted'],
  [
    'without an answer, whose dishes the guest may have taken out himself',
    false,
    ['unanswered', 'other dishes', 'no dishes'],
    'over',
  ],
  [
    'whose dishes he has taken out while it was on its way',
    false,
    ['late', 'other dishes', 'no dishes', 'refused'],
    'over',
  ],
  [
    'the same, when the restaurant has taken it',
    false,
    ['other dishes', 'late', 'no dishes', 'taken'],
    'accepted',
  ],
  ['without an answer, and unknown to the restaurant', true, ['unanswered', 'no dishes', 'missing'], 'over'],
  ['without an answer, whose cart is changed', false, ['unanswered', 'dishes', 'other dishes'], 'over'],
  ['on its way when the application is closed', true, ['recalled', 'dishes', 'taken'], 'unpaid'],
  [
    'on its way when the application is closed, for too long',
    true,
    ['recalled', 'late', 'dishes'],
    'doubtful',
  ],
  ['that takes long', false, ['late', 'dishes'], 'slow'],
  ['that takes long, and has emptied the cart', false, ['late', 'no dishes'], 'accepted'],
  ['not taken before the application was closed', false, ['unanswered', 'dishes', 'recalled'], 'over'],

  ['to be paid, with its cart', true, ['taken', 'dishes', 'other dishes', 'recalled', 'no dishes'], 'kept'],
  ['to be paid, without a cart', true, ['taken', 'no dishes', 'recalled', 'no dishes'], 'alone'],
  ['paid while the cart was there', true, ['taken', 'dishes', 'paid', 'no dishes', 'dishes'], 'accepted'],
  ['paid after the cart had gone', true, ['taken', 'no dishes', 'paid'], 'accepted'],
  ['cancelled', true, ['taken', 'no dishes', 'cancelled'], 'over'],
])('an order %s', (_, isPaidAtBank, events, expected) => {
  const begin: SentOrder | undefined = { step: 'sent', isPaidAtBank, sentAt: 0, sent };
  const end = events.reduce<SentOrder | undefined>(
    (now, event) => now && orderAfter(now, event, 'id'),
    begin,
  );
  expect(end?.step ?? 'over').toBe(expected);
});

test('an order of which the cart has told gets its id when the answer comes', () => {
  const order: SentOrder = { step: 'accepted', isPaidAtBank: false, sentAt: 0, sent };
  expect(orderAfter(order, 'taken', 'id')).toEqual({ ...order, id: 'id' });
  expect(orderAfter(order, 'paid', 'another')).toBe(order);
});

test('what is said of another order changes nothing', () => {
  const order: SentOrder = { step: 'unpaid', id: 'this', isPaidAtBank: true, sentAt: 0, sent };
  expect(orderAfter(order, 'paid', 'another')).toBe(order);
});
