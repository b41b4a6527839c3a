/*
 * Changes the draft order that a session keeps for a restaurant: its lines, order type, promo
 * code, offers and callback wish. Adding a dish checks it against the menu, then against the
 * conditions of its offer, and only then touches the lines. Changes of a count answer with totals
 * that `clientState` works out from the draft, so the draft has to be changed before the answer is
 * built. A line whose count falls to nothing moves from `lines` to `removed`, from where it can be
 * restored.
 */
import { randomUUID } from 'node:crypto';
import type { MenuProduct } from '../../src/menu/types';
import { type Ask, type Calls, isRecord, isTrue, Refusal, text } from '../call';
import { clientState } from '../clientState';
import { inLanguage } from '../data/languages';
import { canCook, type Dish, isListed, misfit, missing } from '../kitchen';
import { broughtLines, chooseOffer, declineBrought } from '../offers';
import { priceInPoints } from '../prices';
import { promoRefusal } from '../promo';
import { giftReason, Position, type Special, specialOf } from '../specials';
import type { Draft, Line } from '../state';

/** What an offer has to say about a dish that is being added. */
interface OfferCheckReport {
  /**
   * True asks the guest a question: the same request with `confirmed` then goes through this
   * check. False merely tells him something.
   */
  MustBeConfirmed: boolean;
  Message: string;
}

/** The most units of one line. */
const MOST = 99;

const draftOf = ({ restaurant, session }: Ask): Draft => session.draft(restaurant.ID);

/** What every change of the cart answers. */
function changed(ask: Ask, CartChanged: boolean) {
  // Reads the draft as it is now, so callers finish their changes first. Without a cart both
  // totals are 0.
  const { Cart } = clientState(ask);
  return {
    CartChanged,
    AllItemsCount: Cart?.Content.reduce((sum, line) => sum + line.Count, 0) ?? 0,
    TotalAmount: Cart?.ToPayWithMoneyActive?.WithDiscount ?? 0,
  };
}

/** The same where a cart may hold only so many units of a dish, which the guest is told when he wants more. */
function counted(ask: Ask, line: Line, wanted: number) {
  // A dish without a limit of its own falls back to `MOST`. With 98 units and 101 wanted, the line
  // gets 99, `CartChanged` is true and the message comes along. With a limit of 1 already reached,
  // the message comes with `CartChanged` false.
  const most = specialOf(ask.restaurant.ID, line.productId)?.most ?? MOST;
  const before = line.count;
  line.count = Math.min(most, wanted);
  const answer = changed(ask, line.count !== before);
  if (wanted <= most) return answer;
  const Message = inLanguage(ask.restaurant.language, [
    `Этого блюда в одном заказе может быть не больше ${most}`,
    `Цієї страви в одному замовленні може бути не більше ${most}`,
  ]);
  return { ...answer, OfferCheckReport: { MustBeConfirmed: false, Message } };
}

/** Lists of forms arrive as records once they are long. */
const listed = (value: unknown): unknown[] =>
  Array.isArray(value) ? value : isRecord(value) ? Object.values(value) : [];

/**
 * The body comes from outside, so whatever isn't a record is read as an empty one. Modifiers with
 * a count of 0 are dropped, which makes such a dish the same as one where they were never chosen.
 */
function dishOf({ body }: Ask): Dish {
  const product = isRecord(body.product) ? body.product : {};
  const modifiers = Object.entries(isRecord(product.modifiers) ? product.modifiers : {});
  return {
    productId: text(product.productID),
    optionId: text(product.optionID) || undefined,
    modifiers: Object.fromEntries(
      modifiers.map(([id, count]) => [id, Number(count)]).filter(([, count]) => count !== 0),
    ),
    slots: listed(body.slots)
      .filter(isRecord)
      .map((slot) => ({
        slotId: text(slot.ID),
        productId: text(slot.ProductID),
        optionId: text(slot.OptionID) || undefined,
      })),
    customName: text(product.customName).trim() || undefined,
  };
}

/** Lines with the same choices are one line. */
const isSameDish = (a: Dish, b: Dish): boolean => {
  // Modifiers are sorted because their order depends on how they were sent: {b: 1, a: 2} and {a:
  // 2, b: 1} are the same dish. Slots aren't sorted, so their order matters.
  const choices = ({ productId, optionId, modifiers, slots, customName }: Dish) =>
    JSON.stringify([productId, optionId, Object.entries(modifiers).sort(), slots, customName]);
  return choices(a) === choices(b);
};

/** Why this cart can't take a gift, or a dish for points; the guest may accept what `MustBeConfirmed` names. */
function objection(
  ask: Ask,
  product: MenuProduct | undefined,
  { position, from = 0 }: Partial<Special> = {},
): OfferCheckReport | undefined {
  const { language } = ask.restaurant;
  // The sum of the cart before this dish is added. An ordinary dish has no special, so its `from`
  // is 0 and the threshold doesn't stop it.
  const sum = clientState(ask).Cart?.ToPayWithMoneyWithoutExcludedItems ?? 0;
  const no = (Message: string) => ({ MustBeConfirmed: false, Message });
  if (sum < from) return no(giftReason(language, from));
  // The same gift already in the cart isn't a conflict, since `others` skips its product.
  if (
    position === Position.RangedGift &&
    others(ask, position, product?.ID).length > 0 &&
    !isTrue(ask.query.confirmed)
  ) {
    const Message = inLanguage(language, [
      'В корзине уже есть подарок. Заменить его?',
      'У кошику вже є подарунок. Замінити його?',
    ]);
    return { MustBeConfirmed: true, Message };
  }
  if (priceInPoints(product) > 0 && !ask.session.guest) {
    return no(
      inLanguage(language, [
        'Чтобы заказать блюда за баллы, войдите в личный кабинет',
        'Щоб замовити страви за бали, увійдіть до кабінету',
      ]),
    );
  }
  return undefined;
}

/** The other gifts of this kind in the cart. */
const others = (ask: Ask, position: Special['position'], productId?: string): Line[] =>
  draftOf(ask).lines.filter(
    (line) =>
      line.productId !== productId && specialOf(ask.restaurant.ID, line.productId)?.position === position,
  );

/**
 * Refusals throw, while a dish that can't be cooked now or meets an objection gets a normal answer
 * with `CartChanged` false. All of these come before the first change to the draft, so a failed
 * attempt leaves the cart alone.
 */
function addProduct(ask: Ask) {
  const { demo, restaurant } = ask;
  const menu = demo.stock.menuOf(restaurant.ID);
  const dish = dishOf(ask);
  const special = specialOf(restaurant.ID, dish.productId);
  // A special with the default position can't be added by request and is refused like an unknown
  // product. Other specials needn't be listed in the menu.
  const isBrought = special?.position === Position.Default;
  if (isBrought || (!special && !isListed(menu, dish.productId))) {
    throw new Refusal(2, inLanguage(restaurant.language, ['Продукт не найден', 'Продукт не знайдено']));
  }
  // Gifts and the like come as they are: the guest has nothing to choose.
  const refusal = misfit(menu, dish) ?? (special ? undefined : missing(menu, dish));
  if (refusal) throw new Refusal(1, inLanguage(restaurant.language, refusal));
  if (!canCook(menu, dish)) return changed(ask, false);

  const OfferCheckReport = objection(ask, menu.ProductsMap[dish.productId], special);
  if (OfferCheckReport) return { ...changed(ask, false), OfferCheckReport };

  const draft = draftOf(ask);
  // Of these kinds the cart holds one product at a time. A ranged gift gets here after the guest
  // has confirmed the swap or when there is nothing to swap; one of several is replaced without a
  // question.
  if (special?.position === Position.RangedGift || special?.position === Position.OneOfSeveral) {
    const replaced = others(ask, special.position, dish.productId);
    draft.lines = draft.lines.filter((line) => !replaced.includes(line));
  }
  const sent = isRecord(ask.body.product) ? ask.body.product : {};
  // At least one whole unit: '2.7' gives 2, while 0, -3 and a missing count give 1.
  const count = Math.max(1, Math.trunc(Number(sent.count)) || 1);
  // A line that is taken out isn't topped up, or the new units would end up in a line that isn't
  // being ordered.
  const same = draft.lines.find((line) => !line.isTakenOut && isSameDish(line, dish));
  if (same) return counted(ask, same, same.count + count);
  // Starts at 0 so that `counted` sees a change, and is pushed before it so that the totals
  // include the line.
  const line = { id: randomUUID(), count: 0, ...dish };
  draft.lines.push(line);
  return counted(ask, line, count);
}

/**
 * `countFor` turns the present line into the count wanted, which lets one function serve both
 * setting a count and subtracting from it. Removal without a count subtracts the whole line.
 */
function setCount(ask: Ask, countFor: (line: Line) => number) {
  const draft = draftOf(ask);
  const menu = ask.demo.stock.menuOf(ask.restaurant.ID);
  // Lines that an offer brings aren't in `draft.lines`, so their count can't be edited. Asking for
  // less than one declines them; any other count changes nothing.
  const brought = broughtLines(ask.restaurant, menu, draft).find(({ id }) => id === ask.query.item);
  if (brought) {
    const isUnwanted = countFor(brought) < 1;
    if (isUnwanted) declineBrought(ask.restaurant, draft);
    return changed(ask, isUnwanted);
  }
  const line = draft.lines.find(({ id }) => id === ask.query.item);
  const wanted = line ? countFor(line) : Number.NaN;
  // An unknown line, or a count that is missing or no number, leaves the cart as it is.
  if (!line || Number.isNaN(wanted)) return changed(ask, false);
  if (wanted > 0) return counted(ask, line, wanted);
  draft.lines = draft.lines.filter((other) => other !== line);
  // The line is stored with its old count: three units removed at once come back as three.
  draft.removed.set(line.id, line);
  return changed(ask, true);
}

export const cartCalls: Calls = {
  'GET /client/state': clientState,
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
    // Lines can be out of the order in two ways: marked within `lines`, where the mark is just
    // cleared, or moved to `removed`.
    const takenOut = draft.lines.find(({ id, isTakenOut }) => isTakenOut && id === ask.query.item);
    if (takenOut) {
      takenOut.isTakenOut = false;
      return true;
    }
    const line = draft.removed.get(ask.query.item ?? '');
    if (!line) return false;
    // Forgotten here so that a second request can't put the same line in twice.
    draft.removed.delete(line.id);
    draft.lines.push(line);
    return true;
  },
  'GET /cart/removeCartContent': (ask) => {
    const draft = draftOf(ask);
    // Availability is read before the lines are filtered. Without `onlyUnavailable` nothing is
    // kept and the cart is emptied; these lines don't go to `removed`, so they can't be restored
    // from there.
    const available = clientState(ask).Cart?.Content.filter((line) => line.Active) ?? [];
    const kept = isTrue(ask.query.onlyUnavailable) ? available.map((line) => line.ID) : [];
    draft.lines = draft.lines.filter((line) => kept.includes(line.id));
    return true;
  },

  'GET /cart/activePromo': (ask) => {
    const code = ask.query.promo ?? '';
    const refusal = promoRefusal(code);
    if (refusal) throw new Refusal(1, inLanguage(ask.restaurant.language, refusal));
    // Stored once the code has passed, and before `clientState`, which reads the draft for its
    // answer. A refused code leaves the earlier one in force.
    draftOf(ask).promo = code;
    return clientState(ask).Promo;
  },
  'GET /cart/disablePromo': (ask) => {
    draftOf(ask).promo = undefined;
    return true;
  },
  'GET /cart/chooseOffer': (ask) => {
    const { categoryID, offerID } = ask.query;
    if (!chooseOffer(ask.restaurant, draftOf(ask), categoryID, offerID))
      throw new Refusal(1, 'No such offer');
    return true;
  },
  'GET /cart/cancelOffer': (ask) => {
    const { categoryID = '', isCanceled } = ask.query;
    const { cancelledOffers } = draftOf(ask);
    if (isTrue(isCanceled)) cancelledOffers.add(categoryID);
    else cancelledOffers.delete(categoryID);
    return true;
  },

  'GET /cart/setCallbackState': (ask) => {
    draftOf(ask).callback = isTrue(ask.query.callbackState);
    return true;
  },
};
