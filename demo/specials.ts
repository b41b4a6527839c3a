import type { MenuProduct, Nomenclature } from '../src/menu/types';
import { idOf } from './data/ids';
import { inLanguage, type Language } from './data/languages';
import { dishId, menuOf } from './data/menu';
import { type DemoRestaurant, restaurantById } from './data/restaurants';
import { basePrice, COMMON_POINTS, reduced } from './prices';

/** Kinds of cart lines, as the application numbers them. */
export const Position = {
  Default: 0,
  BirthdayPresent: 1,
  RangedGift: 2,
  ForPoints: 3,
  OneOfSeveral: 4,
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
  /** What `product` is an option of, when it is one. */
  base?: MenuProduct;
  /** The cart sum from which the gift may be taken. */
  from?: number;
  /** Units that cost nothing. */
  free?: number;
  /** Units that one cart may hold. */
  most?: number;
}

const NOBODY = '00000000-0000-0000-0000-000000000000';

/** Gifts by the cart sum that brings them. */
const gifts: readonly { from: Readonly<Record<Language, number>>; dishes: readonly string[] }[] = [
  { from: { RU: 1500, UA: 600 }, dishes: ['cola', 'focaccia'] },
  { from: { RU: 2500, UA: 1000 }, dishes: ['cheesecake', 'nuggets'] },
  { from: { RU: 4000, UA: 1600 }, dishes: ['cherry-pie', 'philadelphia'] },
];
/** A gift that is one size of a dish. */
const giftOption = { from: { RU: 2500, UA: 1000 }, dish: 'lemonade', option: '1000' };
/** Large carts may have one of these. */
const oneOfSeveral = { from: { RU: 3000, UA: 1200 }, dishes: ['honey-cake', 'fondant', 'waffles'] };
/** What offers bring into the cart. */
const brought = ['cola'];
const birthdayPresents = ['tiramisu', 'napoleon', 'doughnuts', 'pavlova'];
const forPoints = [
  'americano',
  'cola',
  'focaccia',
  'honey-cake',
  'chicken-soup',
  'nuggets',
  'maki',
  'dragon',
];
const cheaperForNow = ['ribs', 'roll-set'];
const beside = ['garlic-sauce', 'tomato-sauce'];

/** Percent off. */
const TIMED_DISCOUNT = 30;

const FREE = { Price: 0, PriceToPay: 0 };

/** One point is worth one unit of the main currency. */
const inPoints = (dish: MenuProduct): Partial<MenuProduct> => ({
  ...FREE,
  PriceInPoints: { [COMMON_POINTS]: Math.round(basePrice(dish) / 10) * 10 },
});

function specialsIn(menu: Nomenclature, restaurant: DemoRestaurant): readonly Special[] {
  const make = (
    keys: readonly string[],
    position: Special['position'],
    changes: (dish: MenuProduct) => Partial<MenuProduct>,
    rest: Pick<Special, 'from' | 'free' | 'most'> = {},
  ): Special[] =>
    keys.flatMap((key) => {
      const source = menu.ProductsMap[dishId(restaurant, key)];
      if (!source) return [];
      const own = { ID: idOf('special', String(position), source.ID), GroupID: NOBODY, Tags: {} };
      return [{ product: { ...source, ...own, ...changes(source) }, position, source, ...rest }];
    });

  const makeOption = (dish: string, option: string, from: number): Special[] => {
    const source = menu.ProductsMap[dishId(restaurant, dish)];
    const optionId = dishId(restaurant, dish, option);
    const record = menu.ProductsMap[optionId];
    const choice = source?.Options?.[optionId];
    if (!source || !record || !choice) return [];
    const own = { GroupID: NOBODY, Tags: {}, ...FREE };
    const ID = idOf('special', String(Position.RangedGift), optionId);
    const base = {
      ...source,
      ...own,
      ID: idOf('special', String(Position.RangedGift), source.ID),
      Options: { [ID]: { ...choice, ID } },
      OptionsID: [ID],
    };
    return [
      { product: { ...record, ...own, ID }, position: Position.RangedGift, source, base, from, most: 1 },
    ];
  };

  return [
    ...gifts.flatMap(({ from, dishes }) =>
      make(dishes, Position.RangedGift, () => FREE, { from: from[restaurant.language], most: 1 }),
    ),
    ...makeOption(giftOption.dish, giftOption.option, giftOption.from[restaurant.language]),
    ...make(oneOfSeveral.dishes, Position.OneOfSeveral, () => FREE, {
      from: oneOfSeveral.from[restaurant.language],
      most: 1,
    }),
    ...make(brought, Position.Default, () => FREE, { most: 1 }),
    ...make(birthdayPresents, Position.BirthdayPresent, () => FREE, { most: 1 }),
    ...make(forPoints, Position.ForPoints, inPoints),
    ...make(
      cheaperForNow,
      Position.TimedDiscount,
      (dish) => ({ PriceToPay: reduced(basePrice(dish), TIMED_DISCOUNT) }),
      { most: 3 },
    ),
    ...make(beside, Position.Additional, () => ({}), { free: 1 }),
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
  const specials = new Map(
    specialsIn(menu, restaurantById(restaurantId)).map((one) => [one.product.ID, one]),
  );
  const records = Object.fromEntries(
    [...specials.values()]
      .flatMap(({ product, base }) => (base ? [base, product] : [product]))
      .map((product) => [product.ID, product]),
  );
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
