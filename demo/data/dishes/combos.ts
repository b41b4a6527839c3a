/*
 * Describes the set meals, which come in two shapes. Those with `combine` let the guest fill
 * slots, and each choice adds its own price to that of the set; those with `contains` are a fixed
 * list at one price. Both shapes name dishes, and sometimes an option, by the keys used in the
 * other dish files. These keys are plain strings, so a renamed dish or option still compiles here
 * and has to be changed by hand.
 */
import type { Choice, DishGroup } from './dish';

/** Dishes that are part of the price. */
const included = (...dishes: readonly string[]): readonly Choice[] =>
  dishes.map((dish) => ({ dish, price: [0, 0] }));

/**
 * A lunch with tom-yum, salmon steak and water costs 399 + 120 + 390 + 0 = 909 roubles, or 159 +
 * 48 + 155 + 0 = 362 hryvnias. Slots without `optional` have to be filled, so the lunch needs a
 * soup and a main dish but no drink. In the family dinner the dessert is optional and has no
 * included choice: taking one always costs extra. Both sets have the type 'Lunch', whatever the
 * meal; the other types serve pizzas shared by halves or quarters.
 */
export const combos: DishGroup = {
  key: 'combos',
  name: ['Комбо', 'Комбо'],
  note: ['Вместе выгоднее', 'Разом вигідніше'],
  dishes: [
    {
      key: 'business-lunch',
      name: ['Обед за 399', 'Обід за 159'],
      about: ['Суп, горячее и напиток. Соберите свой обед.', 'Суп, гаряче та напій. Зберіть свій обід.'],
      price: [399, 159],
      amount: { g: 950 },
      tags: ['hit'],
      combine: {
        type: 'Lunch',
        slots: [
          {
            key: 'soup',
            name: ['Суп', 'Суп'],
            choices: [
              ...included('okroshka', 'chicken-soup', 'borsch', 'pumpkin-cream'),
              { dish: 'tom-yum', price: [120, 48] },
            ],
          },
          {
            key: 'main',
            name: ['Горячее', 'Гаряче'],
            choices: [
              ...included('chicken-kyiv', 'varenyky', 'bolognese'),
              { dish: 'stroganoff', price: [60, 24] },
              { dish: 'salmon-steak', price: [390, 155] },
            ],
          },
          {
            key: 'drink',
            name: ['Напиток', 'Напій'],
            optional: true,
            choices: included('berry', 'uzvar', 'americano', 'water'),
          },
        ],
      },
    },
    {
      key: 'family-dinner',
      name: ['Ужин на четверых', 'Вечеря на чотирьох'],
      about: [
        'Две пиццы, закуска и кувшин лимонада: всё, чтобы не готовить.',
        'Дві піци, закуска та глечик лимонаду: усе, щоб не готувати.',
      ],
      price: [1590, 635],
      tags: ['chef'],
      combine: {
        type: 'Lunch',
        slots: [
          {
            key: 'first',
            name: ['Первая пицца', 'Перша піца'],
            choices: [
              ...included('pepperoni', 'margherita', 'ham-mushroom', 'garden'),
              { dish: 'chanterelle', price: [120, 48] },
            ],
          },
          {
            key: 'second',
            name: ['Вторая пицца', 'Друга піца'],
            choices: [
              ...included('margherita', 'hawaiian', 'bbq-chicken', 'four-cheese'),
              { dish: 'seafood', price: [190, 76] },
            ],
          },
          {
            key: 'snack',
            name: ['Закуска', 'Закуска'],
            choices: included('fries', 'wedges', 'nuggets', 'cheese-sticks'),
          },
          {
            key: 'drink',
            name: ['Кувшин лимонада', 'Глечик лимонаду'],
            choices: included('lemonade', 'strawberry-lemonade', 'berry'),
          },
          {
            key: 'dessert',
            name: ['Десерт', 'Десерт'],
            optional: true,
            choices: [
              { dish: 'honey-cake', price: [199, 79] },
              { dish: 'doughnuts', price: [249, 99] },
            ],
          },
        ],
      },
    },
    {
      key: 'movie-night',
      name: ['Кино на двоих', 'Кіно на двох'],
      about: ['Пепперони 30 см, наггетсы и бутылка колы.', 'Пепероні 30 см, нагетси та пляшка коли.'],
      price: [949, 379],
      tags: ['new', 'f_chicken'],
      contains: [{ dish: 'pepperoni', option: '30-thin' }, { dish: 'nuggets' }, { dish: 'cola' }],
    },
    {
      key: 'good-morning',
      name: ['Доброе утро', 'Добрий ранок'],
      about: ['Сырники, апельсиновый фреш и капучино.', 'Сирники, апельсиновий фреш і капучино.'],
      price: [599, 239],
      tags: ['veg'],
      contains: [{ dish: 'syrniki' }, { dish: 'juice' }, { dish: 'cappuccino', option: 'm' }],
    },
  ],
};
