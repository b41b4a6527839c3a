import type { Price, Text } from '../languages';
import type { ExtraGroupKey } from './extras';

/** Grams, or an amount in litres or pieces. */
export type Amount = { g: number } | { l: number } | { pcs: number };

/** One size or kind of a dish. */
export interface DishOption {
  key: string;
  name: Text;
  /** What tells apart options of one name. */
  detail?: Text;
  price: Price;
  amount?: Amount;
  /** kcal, proteins, fats and carbohydrates (g) of the portion. */
  nutrition?: Nutrition;
  preselected?: boolean;
  soldOut?: boolean;
}

export type Nutrition = readonly [kcal: number, proteins: number, fats: number, carbohydrates: number];

/** What may be added to a dish. */
export interface DishExtras {
  groups: Partial<Record<ExtraGroupKey, { min?: number; max?: number }>>;
  min?: number;
  max?: number;
}

export interface Dish {
  /** Names its records and its picture. */
  key: string;
  name: Text;
  about: Text;
  price: Price;
  amount?: Amount;
  nutrition?: Nutrition;
  tags?: readonly TagKey[];
  options?: readonly DishOption[];
  extras?: DishExtras;
  /**
   * The ingredients, listed in place of the description. Each text names one; a leading "-" marks those
   * that the kitchen can leave out.
   */
  ingredients?: readonly Text[];
  message?: Text;
  /** Not sold the other way. */
  only?: 'delivery' | 'pickup';
  soldOut?: boolean;
}

export interface DishGroup {
  key: string;
  name: Text;
  /** Shown above the group's dishes and on its tile. */
  note?: Text;
  dishes: readonly Dish[];
  groups?: readonly DishGroup[];
}

/** Tags by key. Those of stickers show a badge; those with "f_" are ingredients to filter by. */
export const tags = {
  hit: ['Хит', 'Хіт'],
  new: ['Новинка', 'Новинка'],
  spicy: ['Острое', 'Гостре'],
  veg: ['Без мяса', 'Без м’яса'],
  chef: ['Выбор шефа', 'Вибір шефа'],
  kids: ['Детям', 'Дітям'],
  f_cheese: ['С сыром', 'З сиром'],
  f_chicken: ['С курицей', 'З куркою'],
  f_beef: ['С говядиной', 'З яловичиною'],
  f_pork: ['Со свининой', 'Зі свининою'],
  f_fish: ['С рыбой', 'З рибою'],
  f_shrimp: ['С креветками', 'З креветками'],
  f_mushroom: ['С грибами', 'З грибами'],
  f_chocolate: ['С шоколадом', 'З шоколадом'],
  f_berries: ['С ягодами', 'З ягодами'],
} as const satisfies Record<string, Text>;

export type TagKey = keyof typeof tags;
