import type { Price, Text } from '../languages';
import type { ExtraGroupKey } from './extras';

/** Grams, or an amount in litres or pieces. */
export type Amount = { g: number } | { l: number } | { pcs: number };

/** Of a whole portion: kilocalories, then proteins, fats and carbohydrates in grams. */
export type Nutrition = readonly [kcal: number, proteins: number, fats: number, carbohydrates: number];

/** One size or kind of a dish. */
export interface DishOption {
  key: string;
  name: Text;
  /** Tells apart options of one name. */
  detail?: Text;
  price: Price;
  amount?: Amount;
  nutrition?: Nutrition;
  preselected?: boolean;
  soldOut?: boolean;
  combine?: Combine;
}

/** What may be added to a dish, with the least and the most of each group and in all. */
export interface DishExtras {
  groups: Partial<Record<ExtraGroupKey, { min?: number; max?: number }>>;
  min?: number;
  max?: number;
}

/** A dish whose parts the guest chooses among other dishes. */
export interface Combine {
  type: 'Lunch' | 'Half' | 'Quarter';
  slots: readonly Slot[];
}

export interface Slot {
  key: string;
  name: Text;
  optional?: boolean;
  choices: readonly Choice[];
}

export interface Choice {
  /** Key of the dish. */
  dish: string;
  /** What it adds to the price. */
  price: Price;
}

/** A dish that the guest puts together from ingredients. */
export interface Builder {
  /** Shown as a large picture that grows with each choice. */
  big?: boolean;
  /** The guest gives the result a name. */
  named?: boolean;
  /** The price shown before anything is chosen. */
  from: Price;
  steps: readonly BuilderStep[];
}

export interface BuilderStep {
  key: string;
  name: Text;
  pick: 'one' | 'one or none' | 'at least one' | 'any';
  min?: number;
  max?: number;
  parts: readonly BuilderPart[];
}

export interface BuilderPart {
  /** Names its picture, and its layer on a large constructor. */
  key: string;
  name: Text;
  price: Price;
  /** The most portions; 1 when absent. */
  max?: number;
  /** Offered with this option of the dish only. */
  onlyWith?: string;
}

export interface Dish {
  /** Names its records and its picture. */
  key: string;
  name: Text;
  about: Text;
  /** Options and extras add to it. */
  price: Price;
  /** Sold for points alone. */
  points?: number;
  amount?: Amount;
  nutrition?: Nutrition;
  tags?: readonly TagKey[];
  options?: readonly DishOption[];
  extras?: DishExtras;
  /** Listed in place of the description. Those with a leading "-" the kitchen can leave out. */
  ingredients?: readonly Text[];
  message?: Text;
  /** Not sold the other way. */
  only?: 'delivery' | 'pickup';
  soldOut?: boolean;
  combine?: Combine;
  builder?: Builder;
  /** Dishes that are sold together at a better price. */
  contains?: readonly { dish: string; option?: string }[];
}

export interface DishGroup {
  key: string;
  name: Text;
  /** Shown on the group's tile and above its dishes. */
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
  modifiers_no_photo: ['', ''],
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
