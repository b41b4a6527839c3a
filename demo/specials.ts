import type { MenuProduct, Nomenclature } from '../src/menu/types';
import { idOf } from './data/ids';
import { inLanguage, type Language } from './data/languages';
import { menuOf } from './data/menu';
import { type DemoRestaurant, restaurantById } from './data/restaurants';
import { basePrice, COMMON_POINTS, reduced } from './prices';

/** Kinds of cart lines, as the application numbers them. */
export const Position = {
  Default: 0,
  BirthdayPresent: 1,
  RangedGift: 2,
  ForPoints: 3,
  Additional: 5,
  TimedDiscount: 7,
} as const;

/**
 * A dish on other terms than the menu's: given, sold for points, or cheaper for a while. It is a record of its own,
 * so that the same dish keeps its price in the menu.
 */
export interface Special {
  product: MenuProduct;
  position: (typeof Position)[keyof typeof Position];
  /** The dish that it is made of. */
  source: MenuProduct;
  /** The cart sum from which the gift may be taken. */
  from?: number;
  /** Units that cost nothing. */
  free?: number;
}

const NOBODY = '00000000-0000-0000-0000-000000000000';

const thresholds: Readonly<Record<Language, readonly number[]>> = {
  RU: [1500, 2500, 4000],
  UA: [600, 1000, 1600],
};

/** One point is worth one unit of the main currency. */
const inPoints = (dish: MenuProduct): number => Math.max(10, Math.round(basePrice(dish) / 10) * 10);

const TIMED_DISCOUNT = 30;

function special(
  kind: string,
  source: MenuProduct,
  position: Special['position'],
  changes: Partial<MenuProduct>,
  rest: Pick<Special, 'from' | 'free'> = {},
): Special {
  const product = { ...source, ID: idOf(kind, source.ID), GroupID: NOBODY, Tags: {}, ...changes };
  return { product, position, source, ...rest };
}

const FREE = { Price: 0, PriceToPay: 0 };

function choose(restaurant: DemoRestaurant, menu: Nomenclature): readonly Special[] {
  const dishes = Object.values(menu.ProductsMap)
    .filter((dish) => dish.Active && dish.GroupID !== NOBODY && !dish.InStopList)
    .filter((dish) => !dish.HasOptions && !dish.HasModifiers && !dish.IsCombine && basePrice(dish) > 0)
    .filter((dish) => dish.CanOrderWithDelivery && dish.CanOrderWithPickup)
    .sort((a, b) => basePrice(a) - basePrice(b));
  const cheap = dishes.slice(0, 12);
  const every = (step: number, from: number, list: readonly MenuProduct[]) =>
    list.filter((_dish, index) => index % step === from);

  return [
    ...thresholds[restaurant.language].flatMap((from, index) =>
      cheap
        .slice(index * 2, index * 2 + 2)
        .map((dish) => special('gift', dish, Position.RangedGift, FREE, { from })),
    ),
    ...every(3, 2, cheap).map((dish) => special('birthday', dish, Position.BirthdayPresent, FREE)),
    ...every(5, 1, dishes)
      .slice(0, 8)
      .map((dish) =>
        special('points', dish, Position.ForPoints, {
          ...FREE,
          PriceInPoints: { [COMMON_POINTS]: inPoints(dish) },
        }),
      ),
    ...every(9, 8, dishes)
      .slice(0, 2)
      .map((dish) =>
        special('hour', dish, Position.TimedDiscount, {
          PriceToPay: reduced(basePrice(dish), TIMED_DISCOUNT),
        }),
      ),
    ...dishes.slice(0, 2).map((dish) => special('beside', dish, Position.Additional, {}, { free: 1 })),
  ];
}

interface Offered {
  menu: Nomenclature;
  specials: ReadonlyMap<string, Special>;
}

const offered = new Map<string, Offered>();

function offeredBy(restaurantId: string): Offered {
  const known = offered.get(restaurantId);
  if (known) return known;
  const menu = menuOf(restaurantId);
  const specials = new Map(choose(restaurantById(restaurantId), menu).map((one) => [one.product.ID, one]));
  const records = Object.fromEntries([...specials].map(([id, { product }]) => [id, product]));
  const made = { menu: { ...menu, ProductsMap: { ...menu.ProductsMap, ...records } }, specials };
  offered.set(restaurantId, made);
  return made;
}

/** The whole menu, with the specials that stand in no category. */
export const fullMenuOf = (restaurantId: string): Nomenclature => offeredBy(restaurantId).menu;

export const specialOf = (restaurantId: string, productId: string): Special | undefined =>
  offeredBy(restaurantId).specials.get(productId);

export const specialsOf = (restaurantId: string, position: Special['position']): readonly Special[] =>
  [...offeredBy(restaurantId).specials.values()].filter((one) => one.position === position);

export const giftReason = (language: Language, from: number): string =>
  inLanguage(language, [`Подарок доступен при заказе от ${from} ₽`, `Подарунок доступний від ${from} ₴`]);
