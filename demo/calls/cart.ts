import { randomUUID } from 'node:crypto';
import { type Ask, type Calls, isRecord, isTrue, Refusal, text } from '../call';
import { clientState, pointsLimit } from '../clientState';
import { inLanguage } from '../data/languages';
import { menuOf } from '../data/menu';
import { accrual } from '../prices';
import { promoRefusal } from '../promo';
import type { Draft, Line, SlotChoice } from '../state';

/** The most units of one line. */
const MOST = 99;

const draftOf = ({ restaurant, session }: Ask): Draft => session.draft(restaurant.ID);
const stateOf = ({ restaurant, session }: Ask) => clientState(restaurant, session);

/** What every change of the cart answers. */
function changed(ask: Ask, CartChanged: boolean) {
  const { Cart } = stateOf(ask);
  return {
    CartChanged,
    AllItemsCount: Cart?.Content.reduce((sum, line) => sum + line.Count, 0) ?? 0,
    TotalAmount: Cart?.ToPayWithMoneyActive?.WithDiscount ?? 0,
  };
}

/** Lists of forms arrive as records once they are long. */
const listed = (value: unknown): unknown[] =>
  Array.isArray(value) ? value : isRecord(value) ? Object.values(value) : [];

const slotsOf = (value: unknown): SlotChoice[] =>
  listed(value)
    .filter(isRecord)
    .map((slot) => ({ slotId: text(slot.ID), productId: text(slot.ProductID) }));

function modifiersOf(value: unknown): Record<string, number> {
  if (!isRecord(value)) return {};
  return Object.fromEntries(
    Object.entries(value)
      .map(([id, count]) => [id, Math.trunc(Number(count))] as const)
      .filter(([, count]) => count > 0),
  );
}

/** Lines with the same choices are one line. */
const isSameDish = (a: Omit<Line, 'id' | 'count'>, b: Omit<Line, 'id' | 'count'>): boolean =>
  JSON.stringify([a.productId, a.optionId, a.modifiers, a.slots, a.customName]) ===
  JSON.stringify([b.productId, b.optionId, b.modifiers, b.slots, b.customName]);

function addProduct(ask: Ask) {
  const sent = isRecord(ask.body.product) ? ask.body.product : {};
  const menu = menuOf(ask.restaurant.ID);
  const productId = text(sent.productID);
  const product = menu.ProductsMap[productId];
  const optionId = text(sent.optionID) || undefined;
  if (!product || (optionId && !product.Options?.[optionId])) {
    throw new Refusal(2, inLanguage(ask.restaurant.language, ['Продукт не найден', 'Продукт не знайдено']));
  }
  if (product.InStopList) return changed(ask, false);

  const dish = {
    productId,
    optionId,
    modifiers: modifiersOf(sent.modifiers),
    slots: slotsOf(ask.body.slots),
    customName: text(sent.customName) || undefined,
  };
  const count = Math.max(1, Math.trunc(Number(sent.count)) || 1);
  const draft = draftOf(ask);
  const same = draft.lines.find((line) => isSameDish(line, dish));
  if (same) same.count = Math.min(MOST, same.count + count);
  else draft.lines.push({ id: randomUUID(), count: Math.min(MOST, count), ...dish });
  return changed(ask, true);
}

function setCount(ask: Ask, countFor: (line: Line) => number) {
  const draft = draftOf(ask);
  const line = draft.lines.find(({ id }) => id === ask.query.item);
  if (!line) return changed(ask, false);
  const count = Math.min(MOST, countFor(line));
  if (!(count > 0)) {
    draft.lines = draft.lines.filter((other) => other !== line);
    draft.removed.set(line.id, line);
  } else line.count = count;
  return changed(ask, true);
}

function setPoints(ask: Ask) {
  const draft = draftOf(ask);
  draft.points = Math.max(0, Math.trunc(Number(ask.body.usedPoints)) || 0);
  const { Cart } = stateOf(ask);
  const total = Cart?.ToPayWithMoneyActive?.WithDiscount ?? 0;
  const used = Cart?.PartialPayPoints ?? 0;
  draft.points = used;
  return {
    PartialPayPoints: used,
    PointsAccrual: accrual(total - used),
    TotalCartAmountModifiedWithPartialPayConsider: total - used,
  };
}

export const cartCalls: Calls = {
  'GET /client/state': stateOf,
  'GET /cart/orderType': (ask) => {
    const type = Number(ask.query.orderType);
    if (![0, 1, 2].includes(type)) throw new Refusal(1, 'Unknown order type');
    draftOf(ask).orderType = type;
    return true;
  },

  'POST /cart/addProduct': addProduct,
  'POST /cart/updateProduct': (ask) => setCount(ask, () => Math.trunc(Number(ask.query.count))),
  'POST /cart/removeProduct': (ask) =>
    setCount(ask, (line) => line.count - Math.trunc(Number(ask.query.count ?? line.count))),
  'POST /cart/restoreProduct': (ask) => {
    const draft = draftOf(ask);
    const line = draft.removed.get(ask.query.item ?? '');
    if (!line) return false;
    draft.removed.delete(line.id);
    draft.lines.push(line);
    return true;
  },
  'GET /cart/removeCartContent': (ask) => {
    const draft = draftOf(ask);
    const menu = menuOf(ask.restaurant.ID);
    const stays = (line: Line) =>
      isTrue(ask.query.onlyUnavailable) && !menu.ProductsMap[line.productId]?.InStopList;
    draft.lines = draft.lines.filter(stays);
    return true;
  },

  'GET /cart/activePromo': (ask) => {
    const code = ask.query.promo ?? '';
    const refusal = promoRefusal(code);
    if (refusal) throw new Refusal(1, inLanguage(ask.restaurant.language, refusal));
    draftOf(ask).promo = code;
    return stateOf(ask).Promo;
  },
  'GET /cart/disablePromo': (ask) => {
    draftOf(ask).promo = undefined;
    return true;
  },
  'GET /cart/setCallbackState': (ask) => {
    draftOf(ask).callback = isTrue(ask.query.callbackState);
    return true;
  },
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
    const total = stateOf(ask).Cart?.ToPayWithMoneyActive?.WithDiscount ?? 0;
    const most = pointsLimit(ask.session, total);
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
      BalanceInitialized: true,
      CountBonusInMinSum: true,
    };
  },
  'PATCH /cart/partialpay/state': setPoints,
  'GET /cart/v1/accrual': (ask) => {
    const { Cart } = stateOf(ask);
    const total = (Cart?.ToPayWithMoneyActive?.WithDiscount ?? 0) - (Cart?.PartialPayPoints ?? 0);
    return { Loaded: true, PointsAmount: ask.session.guest ? accrual(total) : 0 };
  },
};
