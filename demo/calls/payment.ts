/*
 * Covers paying: extra services, paying partly with points, points to be earned, and where to go
 * for an online payment. Before sending, the handlers change the session's draft and read the
 * resulting sums back through clientState. Once an order is placed, processing works from the
 * order's own state instead. The session also remembers when the balance was first asked for and
 * whether the accrual was shown.
 */
import { bankForm } from '../bank';
import { type Ask, type Calls, isTrue } from '../call';
import { clientState, pointsLimit } from '../clientState';
import { inLanguage } from '../data/languages';
import { PaymentType } from '../enums';
import { accrual } from '../prices';
import type { Draft } from '../state';
import { orderOf } from './order';

/** Milliseconds in which the points of a guest who has just signed in are found. */
const BALANCE_TIME = 2000;

const draftOf = ({ restaurant, session }: Ask): Draft => session.draft(restaurant.ID);

/** What the dishes cost, and the points that pay a part of it. */
function toPay(ask: Ask): { total: number; points: number } {
  const { Cart } = clientState(ask);
  return { total: Cart?.ToPayWithMoneyActive?.WithDiscount ?? 0, points: Cart?.PartialPayPoints ?? 0 };
}

function setPoints(ask: Ask) {
  const draft = draftOf(ask);
  // Cuts the wish to a whole number: 12.7 becomes 12, while -5 or text becomes 0.
  draft.points = Math.max(0, Math.trunc(Number(ask.body.usedPoints)) || 0);
  // The wish must be in the draft before this call, which works out what the cart really takes.
  // That amount then replaces the wish.
  const { total, points } = toPay(ask);
  draft.points = points;
  // Points are earned on the money part: with a total of 900 and 200 points, on 700.
  return {
    PartialPayPoints: points,
    PointsAccrual: accrual(total - points),
    TotalCartAmountModifiedWithPartialPayConsider: total - points,
  };
}

/** How an order is paid. One restaurant's bank gives an address, the other's a form to be sent. */
function processing(ask: Ask) {
  const order = orderOf(ask, ask.query.id);
  const type = order.state.StateOrderData?.PaymentType;
  const bank = `${ask.origin}/bank/${order.id}`;
  if (type === PaymentType.QR) return { Success: true, SBPResult: { PayUrl: `${bank}/quick` } };
  // Other ways of paying need no bank, so success is the whole answer.
  if (type !== PaymentType.Online) return { Success: true };
  if (ask.restaurant.language === 'RU') return { Success: true, PaymentUrl: bank };
  return { Success: true, PaymentForm: bankForm(bank) };
}

export const paymentCalls: Calls = {
  'POST /cart/addServiceFee': (ask) => {
    draftOf(ask).serviceFee = isTrue(ask.query.active);
    return true;
  },
  'POST /cart/priorityService': (ask) => {
    draftOf(ask).priority = isTrue(ask.query.active);
    return true;
  },

  'GET /cart/partialpay/state': (ask) => {
    const { guest } = ask.session;
    const now = ask.demo.now();
    // Set once, by the first call of a signed-in guest. BalanceInitialized is false then and turns
    // true from 2000 milliseconds on; later calls don't restart the wait.
    if (guest) ask.session.balanceAsked ??= now;
    const most = pointsLimit(ask.session, toPay(ask).total);
    const { language } = ask.restaurant;
    return {
      PartialPayEnabled: guest !== undefined,
      PartialPayAllowed: most > 0,
      Message: most > 0 ? '' : inLanguage(language, ['Баллов пока нет', 'Балів поки немає']),
      CustomActionText: inLanguage(language, [
        'Баллами можно оплатить до трети заказа',
        'Балами можна сплатити до третини замовлення',
      ]),
      MaxBoundary: most,
      TotalPoints: guest?.points ?? 0,
      BalanceInitialized: now - (ask.session.balanceAsked ?? now) >= BALANCE_TIME,
      CountBonusInMinSum: language === 'RU',
    };
  },
  'PATCH /cart/partialpay/state': setPoints,
  'GET /cart/v1/accrual': (ask) => {
    const { total, points } = toPay(ask);
    // Read before it is set, so the first answer in a session says that the accrual isn't loaded
    // and the next one that it is.
    const Loaded = ask.session.isAccrualKnown;
    ask.session.isAccrualKnown = true;
    return { Loaded, PointsAmount: ask.session.guest ? accrual(total - points) : 0 };
  },
  'GET /api/json/processing': processing,
};
