import type { DishGroup, DishOption } from './dish';

/** Onion rings by the piece. */
const ringsOf = (
  sizes: readonly (readonly [pieces: number, roubles: number, hryvnias: number])[],
): readonly DishOption[] =>
  sizes.map(([pieces, ...price]) => ({
    key: String(pieces),
    name: [`${pieces} шт.`, `${pieces} шт.`],
    price,
    amount: { g: pieces * 19 },
    nutrition: [pieces * 47, Math.round(pieces * 0.7), Math.round(pieces * 2.6), Math.round(pieces * 5.2)],
    preselected: pieces === 9,
  }));

export const snacks: DishGroup = {
  key: 'snacks',
  name: ['Закуски', 'Закуски'],
  dishes: [],
  groups: [
    {
      key: 'snacks-hot',
      name: ['К столу', 'До столу'],
      dishes: [
        {
          key: 'fries',
          name: ['Картофель фри', 'Картопля фрі'],
          about: [
            'Хрустящий снаружи, мягкий внутри. С морской солью.',
            'Хрустка зовні, м’яка всередині. З морською сіллю.',
          ],
          price: [0, 0],
          tags: ['veg'],
          options: [
            {
              key: 'small',
              name: ['Маленький', 'Маленька'],
              price: [139, 55],
              amount: { g: 100 },
              nutrition: [290, 4, 14, 37],
            },
            {
              key: 'large',
              name: ['Большой', 'Велика'],
              price: [199, 79],
              amount: { g: 180 },
              nutrition: [520, 7, 25, 66],
              preselected: true,
            },
          ],
          extras: { groups: { sauces: { max: 3 } } },
        },
        {
          key: 'wedges',
          name: ['Картофель по-деревенски', 'Картопля по-селянськи'],
          about: [
            'Дольки с чесноком и укропом, запечённые в печи.',
            'Скибки з часником і кропом, запечені в печі.',
          ],
          price: [199, 79],
          amount: { g: 200 },
          nutrition: [380, 6, 15, 55],
          tags: ['veg'],
        },
        {
          key: 'nuggets',
          name: ['Куриные наггетсы', 'Курячі нагетси'],
          about: ['Одиннадцать кусочков филе и два соуса.', 'Одинадцять шматочків філе та два соуси.'],
          price: [329, 131],
          amount: { g: 230 },
          nutrition: [560, 33, 29, 42],
          tags: ['f_chicken'],
        },
        {
          key: 'onion-rings',
          name: ['Луковые кольца', 'Цибулеві кільця'],
          about: ['В пивном кляре, с чесночным соусом.', 'У пивному клярі, з часниковим соусом.'],
          price: [0, 0],
          tags: ['veg'],
          options: ringsOf([
            [6, 149, 59],
            [9, 229, 91],
            [12, 289, 115],
            [18, 399, 159],
            [24, 499, 199],
          ]),
        },
        {
          key: 'cheese-sticks',
          name: ['Сырные палочки', 'Сирні палички'],
          about: [
            'Тянущаяся моцарелла в панировке и томатный соус.',
            'Тягуча моцарела в паніровці та томатний соус.',
          ],
          price: [299, 119],
          amount: { g: 190 },
          nutrition: [540, 24, 34, 34],
          tags: ['hit', 'veg', 'f_cheese'],
        },
        {
          key: 'focaccia',
          name: ['Фокачча с розмарином', 'Фокача з розмарином'],
          about: [
            'Тёплая фокачча с черри, маслинами и розмарином.',
            'Тепла фокача з чері, маслинами та розмарином.',
          ],
          price: [219, 87],
          amount: { g: 240 },
          nutrition: [590, 14, 20, 87],
          tags: ['veg'],
        },
      ],
    },
    {
      key: 'sauces',
      name: ['Соусы', 'Соуси'],
      dishes: [
        {
          key: 'garlic-sauce',
          name: ['Чесночный соус', 'Часниковий соус'],
          about: ['Йогурт, чеснок, укроп.', 'Йогурт, часник, кріп.'],
          price: [49, 19],
          amount: { g: 40 },
          tags: ['veg'],
        },
        {
          key: 'cheese-sauce',
          name: ['Сырный соус', 'Сирний соус'],
          about: ['Чеддер и щепотка халапеньо.', 'Чеддер і дрібка халапеньйо.'],
          price: [49, 19],
          amount: { g: 40 },
          tags: ['veg', 'f_cheese'],
        },
        {
          key: 'bbq-sauce',
          name: ['Соус барбекю', 'Соус барбекю'],
          about: ['Томаты, мёд и немного дыма.', 'Томати, мед і трохи диму.'],
          price: [49, 19],
          amount: { g: 40 },
          tags: ['veg'],
        },
        {
          key: 'tomato-sauce',
          name: ['Томатный соус', 'Томатний соус'],
          about: ['Спелые томаты и базилик.', 'Стиглі томати та базилік.'],
          price: [39, 15],
          amount: { g: 40 },
          tags: ['veg'],
        },
      ],
    },
  ],
};
