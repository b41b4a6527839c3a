/*
 * Takes an order from the filled form to the kitchen, and shows, cancels or repeats earlier ones.
 * sendOrder checks the cart through refusalOf, places the order and, unless it is paid online,
 * accepts it at once; an order paid online waits among the unpaid until it is accepted, cancelled
 * or out of time. An order's stage is read from its accepted and cancelled times, which exclude
 * each other here. The session's draft holds the cart and the form, and is partly reset along the
 * way.
 */
import { randomUUID } from 'node:crypto';
import type { StateOrderData } from '../../src/cart/types';
import { type Ask, type Calls, isTrue, Refusal } from '../call';
import { clientState } from '../clientState';
import { inLanguage, type Text } from '../data/languages';
import type { DemoRestaurant } from '../data/restaurants';
import type { Demo } from '../demo';
import { canCook } from '../kitchen';
import {
  historyRow,
  isCartKept,
  isPaidOnline,
  numberOf,
  orderRecord,
  type PlacedOrder,
  paymentEnd,
  pointsEarned,
  statusOf,
  totalsOf,
} from '../orders';
import { promoRefusal } from '../promo';
import { canOrderAt } from '../schedule';
import { specialOf } from '../specials';
import { type Draft, emptyDraft, type Session } from '../state';

/** Why an order isn't taken. */
const refusals = {
  incomplete: 2,
  emptyCart: 9,
  belowMinimum: 10,
  invalidCart: 11,
  points: 13,
  promo: 16,
  time: 19,
  orderType: 24,
  payment: 25,
} as const;

/** For codes that the application has no texts for. */
const reasons: Partial<Record<keyof typeof refusals, Text>> = {
  emptyCart: ['В корзине ничего нет', 'У кошику нічого немає'],
  points: ['На блюда за баллы баллов не хватает', 'На страви за бали балів не вистачає'],
  time: [
    'К этому времени ресторан заказы не принимает. Выберите другое',
    'На цей час ресторан замовлень не приймає. Оберіть інший',
  ],
};

/**
 * Matches an id made up of zeros and hyphens alone, which stands for no place chosen.
 */
const NOBODY = /^[0-]*$/;

/**
 * Gives the first reason that applies, so the order of the checks decides which one the guest
 * sees. Undefined means that the order can be placed.
 */
function refusalOf(ask: Ask): keyof typeof refusals | undefined {
  const { demo, restaurant, session } = ask;
  const state = clientState(ask);
  const form = state.StateOrderData ?? {};
  const total = state.Cart?.ToPayWithMoneyActive?.WithDiscount ?? 0;
  // Removed lines don't count: a cart with nothing but those is empty.
  if (!state.Cart?.Content.some((line) => !line.Removed)) return 'emptyCart';
  // Has to come before the terminal is looked up, where the order type serves as an index.
  if (state.OrderType === undefined) return 'orderType';
  if (state.Invalid) return 'invalidCart';
  if (state.MessagesV2?.some((message) => message.Type === 1)) return 'points';
  // The order type picks the entry: 0 the delivery address, 1 the pickup place, 2 the hall.
  const terminalId = [
    state.SelectedDeliveryAddress?.TerminalID,
    state.SelectedSelfserviceTerminalID,
    state.SelectedInHall?.TerminalID,
  ][state.OrderType];
  if (!form.Name || !form.Phone || !terminalId || NOBODY.test(terminalId)) return 'incomplete';
  // The minimum itself is enough: with 500 required, 499 is refused and 500 passes.
  if (total < (state.DeliveryPaymentInfo?.ModifiedMinSum ?? 0)) return 'belowMinimum';
  if (!form.PaymentType) return 'payment';
  const { promo } = session.draft(restaurant.ID);
  if (promo && promoRefusal(promo)) return 'promo';
  // A chosen time counts when DeliverRightNow is exactly false. If it is undefined, a DeliveryTime
  // left in the form is ignored.
  const time = form.DeliverRightNow === false ? form.DeliveryTime : undefined;
  if (!canOrderAt(terminalId, demo.now(), time)) return 'time';
  return undefined;
}

/** Of the order form the next order begins with what the guest would only repeat. */
function emptyForm(draft: Draft): void {
  // The rest, such as comment, payment type and delivery time, returns to the values of an empty
  // draft.
  const { Name, Phone, Email } = draft.form;
  draft.form = { ...emptyDraft().form, Name, Phone, Email };
}

/** The cart is empty, and the next order goes to the same place. */
function startAnew(session: Session, restaurant: DemoRestaurant): void {
  // What isn't named here, the lines and the promo among it, is dropped with the old draft.
  const { form, address, pickupTerminalId, hall } = session.draft(restaurant.ID);
  session.setDraft(restaurant.ID, { ...emptyDraft(), form, address, pickupTerminalId, hall });
}

/** Hands an order to the kitchen, and its points move. */
export function accept(demo: Demo, order: PlacedOrder): void {
  // Makes a second call harmless: without it the points would move twice, and a cancelled order
  // could still reach the kitchen.
  if (order.accepted !== undefined || order.cancelled !== undefined) return;
  order.accepted = demo.now();
  // This cart was left in place while the payment was open, so it is emptied now and not when the
  // order was sent.
  if (isCartKept(order)) startAnew(demo.sessions.find(order.sessionId), order.restaurant);
  const guest = demo.guests.byId(order.guestId);
  // Both movements in one step: 30 earned and 100 spent change the balance by -70. An order
  // without a known guest moves no points.
  if (guest) guest.points += pointsEarned(order) - totalsOf(order).pointsSpent;
}

function sendOrder(ask: Ask) {
  const { demo, restaurant, session } = ask;
  // Comes before any change, so a refused order leaves the draft and earlier orders as they were.
  const refusal = refusalOf(ask);
  if (refusal) {
    // A code without an entry in reasons goes out with an empty text.
    throw new Refusal(refusals[refusal], inLanguage(restaurant.language, reasons[refusal] ?? ['', '']));
  }
  // A guest who sends the same cart again gives up the payment begun before.
  for (const order of unpaid(ask).filter(isCartKept)) order.cancelled = demo.now();
  // The cancelling above must come before place, or the new order could be found among the unpaid
  // ones and cancelled too.
  const draft = session.draft(restaurant.ID);
  draft.lines = draft.lines.filter((line) => !line.isTakenOut);
  // The state is worked out anew, as lines taken out have just left the draft. The form is emptied
  // after this, because the order needs what the guest entered.
  const order = demo.orders.place(restaurant, session, clientState(ask), demo.now());
  emptyForm(draft);
  if (!isCartKept(order)) startAnew(session, restaurant);
  // Orders paid online skip this and stay unaccepted.
  if (!isPaidOnline(order)) accept(demo, order);
  return { OrderID: order.id };
}

/**
 * Orders that still wait for money: neither accepted nor cancelled, no payment on its way, and the
 * time for paying not over.
 */
function unpaid({ demo, restaurant, session }: Ask): PlacedOrder[] {
  return demo.orders
    .of(session, restaurant)
    .filter(
      (order) =>
        order.accepted === undefined &&
        order.cancelled === undefined &&
        order.payment !== 'on its way' &&
        paymentEnd(order) > demo.now(),
    );
}

/** An order of this installation or this guest. Of others' orders it says the same as of a wrong id. */
export function orderOf({ demo, restaurant, session }: Ask, id: string | undefined): PlacedOrder {
  const order = demo.orders.find(id);
  // The test for undefined matters: an order without a guest and a session without one would
  // otherwise match, and strangers would see each other's orders.
  const isTheirs =
    order?.sessionId === session.id || (order?.guestId !== undefined && order.guestId === session.guest?.id);
  if (!order || !isTheirs) {
    throw new Refusal(1, inLanguage(restaurant.language, ['Заказ не найден', 'Замовлення не знайдено']));
  }
  return order;
}

function setOrderData({ query, restaurant, session }: Ask) {
  const { form } = session.draft(restaurant.ID);
  // The empty string is tested separately because Number would turn it into 0. Text that isn't a
  // finite number also gives the fallback.
  const number = (value: string | undefined, otherwise: number | undefined): number | undefined =>
    value !== undefined && value !== '' && Number.isFinite(Number(value)) ? Number(value) : otherwise;
  // A parameter left out keeps the form's value, except for PaymentType: without it the choice is
  // cleared, and refusalOf then answers with payment.
  const next: StateOrderData = {
    Name: query.name ?? form.Name,
    Phone: query.phone ?? form.Phone,
    Email: query.email ?? form.Email,
    Comment: query.comment ?? form.Comment,
    PersonCount: number(query.personCount, form.PersonCount),
    PaymentType: number(query.paymentType, undefined) ?? '',
    DeliveryTime: number(query.deliveryTime, form.DeliveryTime),
    DeliverRightNow:
      query.deliverRightNow === undefined ? form.DeliverRightNow : isTrue(query.deliverRightNow),
    Gratuity: query.gratuity ?? form.Gratuity,
    Change: query.change ?? form.Change,
    ReceiptRecipient: query.receiptRecipient ?? form.ReceiptRecipient,
    ReceiptSendType: number(query.receiptSendType, form.ReceiptSendType),
    Source: query.source ?? form.Source,
  };
  session.draft(restaurant.ID).form = next;
  return true;
}

/** Puts the dishes of an earlier order into the cart, as far as they are still sold. */
function repeatOrder(ask: Ask) {
  const order = orderOf(ask, ask.query.order);
  const menu = ask.demo.stock.menuOf(ask.restaurant.ID);
  // Specials are left out even if they can be cooked. The order is refused if nothing remains;
  // otherwise the remaining part is repeated without a word about the rest.
  const sold = order.lines.filter(
    (line) => canCook(menu, line) && !specialOf(ask.restaurant.ID, line.productId),
  );
  const nothing: Text = ['Этих блюд больше нет в меню', 'Цих страв більше немає в меню'];
  if (sold.length === 0) throw new Refusal(1, inLanguage(ask.restaurant.language, nothing));
  const draft = ask.session.draft(ask.restaurant.ID);
  // Lines are added to those in the cart, not put in their place. New ids keep them distinct when
  // the same order is repeated twice.
  draft.lines = [...draft.lines, ...sold.map((line) => ({ ...line, id: randomUUID() }))];
  return true;
}

/**
 * Handlers that take an order id go through orderOf, so an order of someone else is refused before
 * anything is read or changed.
 */
export const orderCalls: Calls = {
  'GET /cart/setOrderData': setOrderData,
  'POST /ajax/sendOrderV3': sendOrder,
  'GET /ajax/checkOrder': (ask) => {
    const order = orderOf(ask, ask.query.orderID);
    const { status, title } = statusOf(order, ask.demo.now());
    return {
      Status: status,
      StatusTitle: inLanguage(ask.restaurant.language, title),
      Number: numberOf(order, ask.demo.now()),
    };
  },
  'GET /api/json/order': (ask) => orderRecord(orderOf(ask, ask.query.id), ask.demo.now()),
  'GET /api/json/getOrdersForCancel': (ask) =>
    unpaid(ask).map((order) => ({
      ID: order.id,
      Created: Math.floor(order.created / 1000),
      Items: order.lines,
      OrderLifeTime: Math.floor(paymentEnd(order) / 1000),
    })),
  'PATCH /api/orderCancel': (ask) => {
    const order = orderOf(ask, ask.query.orderId);
    if (order.accepted !== undefined) throw new Refusal(1, 'The kitchen has this order already');
    // From now on accept ignores this order, and it is no longer listed as unpaid.
    order.cancelled = ask.demo.now();
    return true;
  },
  'GET /api/json/repeatOrder': repeatOrder,

  'GET /api/json/user/orders': (ask) => {
    const skip = Math.max(0, Number(ask.query.skip) || 0);
    // A take of 0 or none means 3, a negative one no orders. With skip 3 and take 3 the fourth to
    // sixth are given.
    const take = Math.max(0, Number(ask.query.take) || 3);
    const orders = ask.demo.orders.of(ask.session, ask.restaurant).slice(skip, skip + take);
    return orders.map((order) => historyRow(order, ask.demo.now()));
  },
  'GET /api/json/user/order/details': (ask) => orderRecord(orderOf(ask, ask.query.orderId), ask.demo.now()),
};
