/*
 * Holds the catalogue of extras, arranged in groups, and derives from it the type of the group
 * keys. A dish doesn't list single extras: it names groups by key and sets its own limits for
 * them, as the coffees do with syrups and the pizzas with cheese, meat and vegetables. A change to
 * a group therefore reaches every dish that names it.
 */
import type { Price, Text } from '../languages';

/**
 * One thing that can be added. Its own `max` works beside the limits of the dish: cheddar allows 3
 * portions, and a pizza allows 3 from the whole cheese group, so three of cheddar leave no room
 * for parmesan.
 */
export interface Extra {
  /** Names its record and its picture. */
  key: string;
  /**
   * Russian first, then Ukrainian.
   */
  name: Text;
  /**
   * Roubles, then hryvnias. The steak sauces have [0, 0] because their group's title says that
   * they are included in the price.
   */
  price: Price;
  /**
   * Absent for the syrups, so code that shows a weight must allow for none.
   */
  grams?: number;
  /** The most portions for one dish. */
  max: number;
}

/**
 * How many a guest may take from the group isn't set here but in each dish that offers it.
 */
export interface ExtraGroup {
  /** Absent: the menu doesn't know the group, and its extras stand without a title. */
  name?: Text;
  /**
   * Keys are unique within a group, but some, such as 'pepperoni', are also keys of dishes.
   */
  extras: readonly Extra[];
}

/** What guests may add to their dishes. */
export const extraGroups = {
  cheese: {
    name: ['Сыр', 'Сир'],
    extras: [
      { key: 'mozzarella', name: ['Моцарелла', 'Моцарела'], price: [89, 35], grams: 50, max: 3 },
      { key: 'parmesan', name: ['Пармезан', 'Пармезан'], price: [99, 39], grams: 20, max: 2 },
      { key: 'cheddar', name: ['Чеддер', 'Чеддер'], price: [79, 32], grams: 30, max: 3 },
      {
        key: 'blue-cheese',
        name: ['Сыр с голубой плесенью', 'Сир з блакитною пліснявою'],
        price: [119, 45],
        grams: 30,
        max: 2,
      },
    ],
  },
  meat: {
    name: ['Мясо и морепродукты', 'М’ясо та морепродукти'],
    extras: [
      { key: 'bacon', name: ['Хрустящий бекон', 'Хрусткий бекон'], price: [99, 38], grams: 30, max: 3 },
      { key: 'pepperoni', name: ['Пепперони', 'Пепероні'], price: [99, 38], grams: 40, max: 2 },
      { key: 'chicken', name: ['Курица гриль', 'Курка гриль'], price: [89, 35], grams: 50, max: 2 },
      { key: 'shrimp', name: ['Креветки', 'Креветки'], price: [169, 65], grams: 40, max: 2 },
    ],
  },
  vegetables: {
    name: ['Овощи и зелень', 'Овочі та зелень'],
    extras: [
      { key: 'tomato', name: ['Томаты', 'Томати'], price: [49, 18], grams: 40, max: 2 },
      { key: 'mushrooms', name: ['Шампиньоны', 'Печериці'], price: [59, 22], grams: 40, max: 2 },
      { key: 'olives', name: ['Маслины', 'Маслини'], price: [59, 22], grams: 25, max: 2 },
      { key: 'jalapeno', name: ['Халапеньо', 'Халапеньйо'], price: [49, 18], grams: 20, max: 2 },
      { key: 'red-onion', name: ['Красный лук', 'Червона цибуля'], price: [29, 12], grams: 20, max: 2 },
      { key: 'arugula', name: ['Руккола', 'Рукола'], price: [59, 22], grams: 15, max: 1 },
    ],
  },
  sauces: {
    name: ['Соусы', 'Соуси'],
    extras: [
      {
        key: 'garlic-sauce',
        name: ['Чесночный соус', 'Часниковий соус'],
        price: [49, 18],
        grams: 40,
        max: 5,
      },
      { key: 'cheese-sauce', name: ['Сырный соус', 'Сирний соус'], price: [49, 18], grams: 40, max: 5 },
      { key: 'bbq-sauce', name: ['Соус барбекю', 'Соус барбекю'], price: [49, 18], grams: 40, max: 5 },
      { key: 'tomato-sauce', name: ['Томатный соус', 'Томатний соус'], price: [39, 15], grams: 40, max: 5 },
    ],
  },
  steakSauces: {
    name: ['Соус к стейку, входит в цену', 'Соус до стейка, входить у ціну'],
    extras: [
      { key: 'pepper-sauce', name: ['Перечный', 'Перцевий'], price: [0, 0], grams: 40, max: 1 },
      { key: 'mushroom-sauce', name: ['Грибной', 'Грибний'], price: [0, 0], grams: 40, max: 1 },
      { key: 'cranberry-sauce', name: ['Клюквенный', 'Журавлинний'], price: [0, 0], grams: 40, max: 1 },
    ],
  },
  toppings: {
    name: ['Сладкие добавки', 'Солодкі додатки'],
    extras: [
      { key: 'honey', name: ['Липовый мёд', 'Липовий мед'], price: [49, 18], grams: 30, max: 2 },
      { key: 'strawberries', name: ['Клубника', 'Полуниця'], price: [79, 30], grams: 40, max: 2 },
      { key: 'chocolate', name: ['Тёртый шоколад', 'Тертий шоколад'], price: [49, 18], grams: 15, max: 2 },
      { key: 'banana', name: ['Банан', 'Банан'], price: [49, 18], grams: 50, max: 2 },
    ],
  },
  besideToast: {
    extras: [
      { key: 'egg', name: ['Ещё одно яйцо', 'Ще одне яйце'], price: [49, 18], grams: 50, max: 1 },
      { key: 'ham', name: ['Ветчина', 'Шинка'], price: [89, 35], grams: 40, max: 2 },
      { key: 'salmon', name: ['Лосось', 'Лосось'], price: [159, 62], grams: 40, max: 2 },
      { key: 'cucumber', name: ['Огурец', 'Огірок'], price: [29, 12], grams: 30, max: 2 },
    ],
  },
  syrups: {
    name: ['Сиропы', 'Сиропи'],
    extras: [
      { key: 'caramel', name: ['Карамель', 'Карамель'], price: [39, 15], max: 1 },
      { key: 'vanilla', name: ['Ваниль', 'Ваніль'], price: [39, 15], max: 1 },
      { key: 'hazelnut', name: ['Лесной орех', 'Лісовий горіх'], price: [39, 15], max: 1 },
    ],
  },
} as const satisfies Record<string, ExtraGroup>;

/**
 * The exact names of the groups, so a dish that names an unknown group doesn't compile. This works
 * because `satisfies` checks the catalogue without widening it; annotated as a Record<string,
 * ExtraGroup>, it would make this type a plain string.
 */
export type ExtraGroupKey = keyof typeof extraGroups;
