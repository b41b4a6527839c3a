import type { CartProduct } from '../src/cart/types';
import type { MenuProduct, Nomenclature } from '../src/menu/types';
import { inLanguage } from './data/languages';
import type { DemoRestaurant } from './data/restaurants';
import { canCook } from './kitchen';
import { broughtLines, coffeeNote, givenUnits } from './offers';
import { optionRecord, unitPrice } from './prices';
import { fullMenuOf, giftReason, Position, specialOf } from './specials';
import type { Draft, Line } from './state';

const DELIVERY = 0;
const PICKUP = 1;

/** The lines of a cart with their prices. */
export interface Basket {
  content: CartProduct[];
  /** Money before discounts. */
  amount: number;
  withDiscount: number;
  /** The part of it that brings gifts: combos and timed discounts don't. */
  towardsGift: number;
  /** Points for the dishes that are sold for them. */
  points: number;
}

/** Units that cost something: the first ones of some dishes are free. */
function paidUnits(restaurant: DemoRestaurant, line: Line): number {
  return Math.max(0, line.count - (specialOf(restaurant.ID, line.productId)?.free ?? 0));
}

const bringsGifts = (restaurant: DemoRestaurant, menu: Nomenclature, { productId }: Line): boolean =>
  menu.ProductsMap[productId]?.TypeOfCombine !== 'Lunch' &&
  specialOf(restaurant.ID, productId)?.position !== Position.TimedDiscount;

function toCartProduct(
  restaurant: DemoRestaurant,
  menu: Nomenclature,
  line: Line,
  draft: Draft,
  percent: number,
) {
  const product: MenuProduct | undefined = menu.ProductsMap[line.productId];
  const option = product?.Options?.[line.optionId ?? ''];
  const price = unitPrice(fullMenuOf(restaurant.ID), line, percent);
  const special = specialOf(restaurant.ID, line.productId);
  const given = givenUnits(restaurant, draft, line);
  const Count = line.count + given;
  const isSold = canCook(menu, line);
  // What the menu no longer knows is gone, whichever way the order goes.
  const AllowCourier = product?.CanOrderWithDelivery ?? true;
  const AllowPickup = product?.CanOrderWithPickup ?? true;
  const isWrongWay =
    (draft.orderType === DELIVERY && !AllowCourier) || (draft.orderType === PICKUP && !AllowPickup);
  const gone = inLanguage(restaurant.language, ['Блюдо снято с продажи', 'Страву знято з продажу']);
  return {
    ID: line.id,
    ProductID: line.productId,
    Product: product ?? { ID: line.productId, Name: gone },
    Option: option ? { ...option, Product: optionRecord(menu, line.optionId) as MenuProduct } : null,
    OptionID: line.optionId ?? null,
    Name: line.customName || product?.Name || gone,
    Count,
    RealCount: line.count,
    // Free units make each of them cheaper, so that the line costs what the guest pays.
    Price: { Amount: price.amount, WithDiscount: (price.withDiscount * paidUnits(restaurant, line)) / Count },
    FullPrice: price.amount * paidUnits(restaurant, line),
    Free: price.withDiscount === 0 && price.points === 0,
    FixedCount: special?.most === 1,
    PositionType: special?.position ?? Position.Default,
    Active: isSold,
    Removed: line.isTakenOut ?? false,
    Forbidden: false,
    Invalid: !line.isTakenOut && (!isSold || isWrongWay),
    AllowCourier,
    AllowPickup,
    AllowInHall: true,
    Modifiers: Object.entries(line.modifiers).map(([ID, Count]) => ({
      ID,
      Name: menu.ModifiersMap[ID]?.Name ?? '',
      Count,
    })),
    Slots: line.slots.map(({ slotId, productId, optionId }) => ({
      ID: slotId,
      ProductID: productId,
      OptionID: optionId ?? null,
      Name: menu.ProductsMap[productId]?.Name ?? '',
    })),
    ProductComposition: product?.Description ?? '',
    CustomTextForSaleInfoInCart: given > 0 ? coffeeNote(restaurant) : '',
  } satisfies CartProduct;
}

/** `percent`: what a promotion takes off the dishes. */
export function basketOf(restaurant: DemoRestaurant, menu: Nomenclature, draft: Draft, percent = 0): Basket {
  const ordered = draft.lines.filter((line) => !line.isTakenOut);
  // A dish that has left the menu meanwhile keeps its price: it isn't a gift.
  const prices = fullMenuOf(restaurant.ID);
  const total = (cost: (line: Line) => number) => ordered.reduce((sum, line) => sum + cost(line), 0);
  const toPay = (line: Line) => unitPrice(prices, line, percent).withDiscount * paidUnits(restaurant, line);
  const towardsGift = total((line) => (bringsGifts(restaurant, menu, line) ? toPay(line) : 0));
  return {
    content: [...draft.lines, ...broughtLines(restaurant, menu, draft)].map((line) => {
      const shown = toCartProduct(restaurant, menu, line, draft, percent);
      const from = specialOf(restaurant.ID, line.productId)?.from ?? 0;
      if (towardsGift >= from || line.isTakenOut) return shown;
      return { ...shown, Forbidden: true, ForbiddenReason: giftReason(restaurant.language, from) };
    }),
    amount: total((line) => unitPrice(prices, line).amount * paidUnits(restaurant, line)),
    withDiscount: total(toPay),
    towardsGift,
    points: total((line) => unitPrice(prices, line).points * line.count),
  };
}
