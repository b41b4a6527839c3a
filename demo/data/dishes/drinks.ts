/*
 * Describes the cold and hot drinks. A drink sold in several sizes or kinds has a price of [0, 0]
 * and leaves the whole price to its options, because an option's price is added to the dish's; a
 * drink without options carries its price and volume itself. Two helpers build the options that
 * repeat from drink to drink, one for cold drinks by the glass or litre and one for coffee. Combos
 * refer to these drinks, and to the coffee size 'm', by key.
 */
import type { DishGroup, DishOption } from './dish';

/**
 * Takes full prices, not differences: for the mint lemonade the small glass costs 179 roubles and
 * the litre 449, each added to a dish price of 0. The small one is preselected, so its price is
 * the one a guest starts from. Each pair holds roubles first, then hryvnias.
 */
const glasses = (
  small: readonly [number, number],
  large: readonly [number, number],
): readonly DishOption[] => [
  { key: '300', name: ['0,3 л', '0,3 л'], price: small, amount: { l: 0.3 }, preselected: true },
  { key: '1000', name: ['1 л', '1 л'], price: large, amount: { l: 1 } },
];

/**
 * Prices are matched to sizes by position, so they must come in the order S, M, L. For the
 * cappuccino, index 1 gives M the price [179, 72], and M is the preselected size. The parameter's
 * type doesn't fix the length: with two pairs the code compiles and L gets [0, 0], while a fourth
 * pair is ignored. `as const` keeps each row a tuple; without it `name` and `l` would both be
 * typed as string or number and wouldn't fit the option's fields.
 */
const cups = (prices: readonly (readonly [number, number])[]): readonly DishOption[] =>
  (
    [
      ['s', 'S', 0.2],
      ['m', 'M', 0.3],
      ['l', 'L', 0.4],
    ] as const
  ).map(([key, name, l], index) => ({
    key,
    name: [name, name],
    price: prices[index] ?? [0, 0],
    amount: { l },
    preselected: key === 'm',
  }));

/**
 * The group has no dishes of its own; they all sit in the two subgroups. A price of [0, 0] has two
 * meanings here: the options hold the price, or, for the cocoa, the drink is sold for 150 points
 * and has no price in money. Tea spells out its options because they differ in kind and not in
 * volume: each is 0.6 litres, and black is preselected. When giving options to a drink that has a
 * price, such as the juice, set that price to zero, or the two add up.
 */
export const drinks: DishGroup = {
  key: 'drinks',
  name: ['Напитки', 'Напої'],
  dishes: [],
  groups: [
    {
      key: 'cold-drinks',
      name: ['Холодные', 'Холодні'],
      dishes: [
        {
          key: 'lemonade',
          name: ['Лимонад с мятой', 'Лимонад із м’ятою'],
          about: [
            'Лимон, мята и минеральная вода. Не слишком сладкий.',
            'Лимон, м’ята та мінеральна вода. Не надто солодкий.',
          ],
          price: [0, 0],
          tags: ['hit'],
          options: glasses([179, 72], [449, 179]),
        },
        {
          key: 'strawberry-lemonade',
          name: ['Клубничный лимонад', 'Полуничний лимонад'],
          about: ['Протёртая клубника, лайм и базилик.', 'Протерта полуниця, лайм і базилік.'],
          price: [0, 0],
          tags: ['new'],
          options: glasses([199, 79], [489, 195]),
        },
        {
          key: 'berry',
          name: ['Ягодный морс', 'Ягідний морс'],
          about: ['Клюква, малина и чёрная смородина.', 'Журавлина, малина та чорна смородина.'],
          price: [0, 0],
          options: glasses([139, 55], [349, 139]),
        },
        {
          key: 'uzvar',
          name: ['Компот из сухофруктов', 'Узвар'],
          about: ['Копчёная груша, яблоко, чернослив и мёд.', 'Копчена груша, яблуко, чорнослив і мед.'],
          price: [0, 0],
          options: glasses([119, 45], [299, 115]),
        },
        {
          key: 'juice',
          name: ['Апельсиновый фреш', 'Апельсиновий фреш'],
          about: ['Выжимаем, когда вы заказали.', 'Вичавлюємо, коли ви замовили.'],
          price: [249, 99],
          amount: { l: 0.25 },
        },
        {
          key: 'milkshake',
          name: ['Клубничный коктейль', 'Полуничний коктейль'],
          about: ['Молоко, пломбир, клубника и шапка сливок.', 'Молоко, пломбір, полуниця та шапка вершків.'],
          price: [269, 107],
          amount: { l: 0.35 },
          nutrition: [380, 8, 15, 53],
          tags: ['kids'],
        },
        {
          key: 'cola',
          name: ['Кола «Рыжая»', 'Кола «Руда»'],
          about: ['Наша кола с карамелью и лаймом, в стекле.', 'Наша кола з карамеллю та лаймом, у склі.'],
          price: [139, 55],
          amount: { l: 0.5 },
        },
        {
          key: 'water',
          name: ['Вода из источника', 'Вода з джерела'],
          about: ['Без газа, в стекле.', 'Без газу, у склі.'],
          price: [99, 39],
          amount: { l: 0.5 },
        },
      ],
    },
    {
      key: 'hot-drinks',
      name: ['Горячие', 'Гарячі'],
      dishes: [
        {
          key: 'cappuccino',
          name: ['Капучино', 'Капучино'],
          about: ['Эспрессо и шёлковая молочная пена.', 'Еспресо та шовкова молочна піна.'],
          price: [0, 0],
          tags: ['hit'],
          options: cups([
            [149, 59],
            [179, 72],
            [209, 83],
          ]),
          extras: { groups: { syrups: { max: 1 } } },
        },
        {
          key: 'latte',
          name: ['Латте', 'Лате'],
          about: ['Больше молока, меньше спешки.', 'Більше молока, менше поспіху.'],
          price: [0, 0],
          options: cups([
            [159, 63],
            [189, 75],
            [219, 87],
          ]),
          extras: { groups: { syrups: { max: 1 } } },
        },
        {
          key: 'americano',
          name: ['Американо', 'Американо'],
          about: ['Двойной эспрессо и горячая вода.', 'Подвійний еспресо та гаряча вода.'],
          price: [129, 51],
          amount: { l: 0.25 },
        },
        {
          key: 'cocoa',
          name: ['Какао с маршмеллоу', 'Какао з маршмелоу'],
          about: ['Тёмный шоколад, молоко и пять зефирок.', 'Темний шоколад, молоко та п’ять зефірок.'],
          price: [0, 0],
          points: 150,
          amount: { l: 0.3 },
          tags: ['kids', 'f_chocolate'],
        },
        {
          key: 'tea',
          name: ['Чайник чая', 'Чайник чаю'],
          about: ['Листовой чай в чайнике на двоих.', 'Листовий чай у чайнику на двох.'],
          price: [0, 0],
          options: [
            {
              key: 'black',
              name: ['Чёрный', 'Чорний'],
              price: [199, 79],
              amount: { l: 0.6 },
              preselected: true,
            },
            { key: 'green', name: ['Зелёный', 'Зелений'], price: [199, 79], amount: { l: 0.6 } },
            { key: 'thyme', name: ['С чабрецом', 'З чебрецем'], price: [219, 87], amount: { l: 0.6 } },
            { key: 'linden', name: ['Липовый', 'Липовий'], price: [239, 95], amount: { l: 0.6 } },
          ],
        },
        {
          key: 'sea-buckthorn',
          name: ['Облепиховый чай', 'Обліпиховий чай'],
          about: ['Облепиха, апельсин, имбирь и мёд.', 'Обліпиха, апельсин, імбир і мед.'],
          price: [0, 0],
          options: [{ key: '600', name: ['Чайник', 'Чайник'], price: [249, 99], amount: { l: 0.6 } }],
          tags: ['chef'],
        },
      ],
    },
  ],
};
