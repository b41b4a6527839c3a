/*
 * Builds the pizza menu from short recipes, each giving the weight, price and nutrition of a 30 cm
 * pizza on thin dough. From these `pizza` works out six options, for three sizes on two doughs.
 * The finished pizzas are then read again to price the halves and quarters, so a changed recipe
 * reaches the shared pizzas by itself. All this runs while the module loads, so the constants must
 * stay above the lists that use them. The pizza that guests build themselves stands apart, with
 * prices of its own.
 */
import type { Text } from '../languages';
import type { Choice, Combine, Dish, DishExtras, DishGroup, DishOption, Nutrition } from './dish';

/** Sizes of a pizza in centimetres, and what each weighs and costs beside the middle one. */
const sizes = [
  { cm: 25, part: 0.68 },
  { cm: 30, part: 1 },
  { cm: 35, part: 1.32 },
] as const;

/**
 * Compared by reference in `sizesOf`: an equal array written in place would count as airy. Keep
 * using these two constants.
 */
const thin: Text = ['тонкое тесто', 'тонке тісто'];
/**
 * Weighs 12% more than thin dough but costs the same.
 */
const airy: Text = ['пышное тесто', 'пишне тісто'];

/** Every pizza comes in three sizes, each on thin or on airy dough. */
function sizesOf(
  grams: number,
  roubles: number,
  hryvnias: number,
  nutrition: Nutrition,
): readonly DishOption[] {
  // Only 70% of the price follows the size; the other 30% is the same for all three. For 549
  // roubles and a step of 10, the 25 cm pizza gives 549 × 0.776 = 426.02, so 430, and the 35 cm
  // one 549 × 1.224 = 671.98, so 670. The middle size is rounded too, to 550, so the price in a
  // recipe isn't always the one on sale.
  const priced = (price: number, part: number, step: number) =>
    Math.round((price * (0.3 + part * 0.7)) / step) * step;
  // Gives 25-thin, 25-airy, 30-thin and so on, with only 30-thin preselected. The shared pizzas
  // and a combo look options up by these keys, so their form must not change. Weights are rounded
  // to 10 g: 430 g on airy dough at 30 cm is 481.6, so 480. The cast on nutrition is needed
  // because `map` returns a plain array and loses the tuple's length.
  return sizes.flatMap(({ cm, part }) =>
    [thin, airy].map(
      (detail): DishOption => ({
        key: `${cm}-${detail === thin ? 'thin' : 'airy'}`,
        name: [`${cm} см`, `${cm} см`],
        detail,
        price: [priced(roubles, part, 10), priced(hryvnias, part, 5)],
        amount: { g: Math.round((grams * part * (detail === thin ? 1 : 1.12)) / 10) * 10 },
        nutrition: nutrition.map((value) => Math.round(value * part)) as unknown as Nutrition,
        preselected: cm === 30 && detail === thin,
      }),
    ),
  );
}

/**
 * The group limits add up to 10, but the total stops at 7, so a guest can't fill all three groups.
 * Every pizza made by `pizza` shares this one object.
 */
const extras: DishExtras = {
  groups: { cheese: { max: 3 }, meat: { max: 3 }, vegetables: { max: 4 } },
  max: 7,
};

/**
 * A recipe leaves out the fields that `pizza` fills in, so setting an option or a final price by
 * hand doesn't compile.
 */
type Pizza = Omit<Dish, 'price' | 'options' | 'extras' | 'nutrition' | 'amount'> & {
  /**
   * Weight at 30 cm on thin dough, before rounding.
   */
  grams: number;
  /**
   * Price at 30 cm before rounding. It has to be a tuple of exactly two, since it is spread into
   * two parameters of `sizesOf`.
   */
  costs: readonly [roubles: number, hryvnias: number];
  /**
   * Required here, though optional in a dish, because every option's figures are scaled from it.
   */
  nutrition: Nutrition;
};

/**
 * The three recipe fields are taken out so that they don't end up in the dish itself; weight and
 * nutrition then exist only on the options. The dish price is zero because each option already
 * holds the full price.
 */
const pizza = ({ grams, costs, nutrition, ...dish }: Pizza): Dish => ({
  ...dish,
  price: [0, 0],
  options: sizesOf(grams, ...costs, nutrition),
  extras,
});

/**
 * A pizza added here also becomes a choice in every half and quarter. The family dinner keeps its
 * own lists of pizzas and has to be changed separately.
 */
const classicPizzas: readonly Dish[] = [
  pizza({
    key: 'margherita',
    name: ['Маргарита', 'Маргарита'],
    about: [
      'Томаты, протёртые вручную, нежная моцарелла, свежий базилик и капля оливкового масла.',
      'Томати, протерті вручну, ніжна моцарела, свіжий базилік і крапля оливкової олії.',
    ],
    grams: 430,
    costs: [549, 219],
    nutrition: [960, 41, 36, 116],
    tags: ['veg', 'f_cheese'],
    ingredients: [
      ['томатный соус', 'томатний соус'],
      ['моцарелла', 'моцарела'],
      ['-черри', '-чері'],
      ['-базилик', '-базилік'],
    ],
  }),
  pizza({
    key: 'pepperoni',
    name: ['Пепперони', 'Пепероні'],
    about: [
      'Много острой колбаски пепперони, моцарелла и густой томатный соус.',
      'Багато гострої ковбаски пепероні, моцарела та густий томатний соус.',
    ],
    grams: 490,
    costs: [629, 249],
    nutrition: [1180, 52, 54, 118],
    tags: ['hit', 'spicy', 'f_pork', 'f_cheese'],
  }),
  pizza({
    key: 'four-cheese',
    name: ['Четыре сыра', 'Чотири сири'],
    about: [
      'Моцарелла, пармезан, сыр с голубой плесенью и сливочный соус. К ней просится мёд.',
      'Моцарела, пармезан, сир з блакитною пліснявою та вершковий соус. До неї проситься мед.',
    ],
    grams: 460,
    costs: [679, 269],
    nutrition: [1240, 56, 62, 114],
    tags: ['veg', 'f_cheese'],
  }),
  pizza({
    key: 'ham-mushroom',
    name: ['Ветчина и грибы', 'Шинка та гриби'],
    about: [
      'Ветчина из фермерской свинины, шампиньоны, моцарелла и томатный соус.',
      'Шинка з фермерської свинини, печериці, моцарела та томатний соус.',
    ],
    grams: 510,
    costs: [629, 249],
    nutrition: [1090, 55, 43, 119],
    tags: ['f_pork', 'f_mushroom', 'f_cheese'],
    ingredients: [
      ['томатный соус', 'томатний соус'],
      ['моцарелла', 'моцарела'],
      ['ветчина', 'шинка'],
      ['-шампиньоны', '-печериці'],
      ['-базилик', '-базилік'],
    ],
  }),
  pizza({
    key: 'hawaiian',
    name: ['Гавайская', 'Гавайська'],
    about: [
      'Сладкий ананас, ветчина и моцарелла. Та самая пицца, о которой спорят.',
      'Солодкий ананас, шинка та моцарела. Та сама піца, про яку сперечаються.',
    ],
    grams: 500,
    costs: [629, 249],
    nutrition: [1080, 49, 39, 131],
    tags: ['f_pork', 'f_cheese'],
  }),
  pizza({
    key: 'garden',
    name: ['Огородная', 'Городня'],
    about: [
      'Кабачки, сладкий перец, шампиньоны, томаты, маслины и кукуруза на моцарелле.',
      'Кабачки, солодкий перець, печериці, томати, маслини та кукурудза на моцарелі.',
    ],
    grams: 540,
    costs: [599, 239],
    nutrition: [940, 38, 33, 121],
    tags: ['veg', 'f_mushroom', 'f_cheese'],
    ingredients: [
      ['томатный соус', 'томатний соус'],
      ['моцарелла', 'моцарела'],
      ['кабачки', 'кабачки'],
      ['-сладкий перец', '-солодкий перець'],
      ['-шампиньоны', '-печериці'],
      ['-маслины', '-маслини'],
      ['-кукуруза', '-кукурудза'],
    ],
  }),
];

/**
 * Built the same way as the classic ones; the split only decides which menu subgroup a pizza
 * appears in.
 */
const signaturePizzas: readonly Dish[] = [
  pizza({
    key: 'chanterelle',
    name: ['Лисичка', 'Лисичка'],
    about: [
      'Наша фирменная: жареные лисички, хрустящий бекон, красный лук и сливочный соус с тимьяном.',
      'Наша фірмова: смажені лисички, хрусткий бекон, червона цибуля та вершковий соус із чебрецем.',
    ],
    grams: 520,
    costs: [749, 299],
    nutrition: [1190, 50, 58, 115],
    tags: ['chef', 'f_mushroom', 'f_pork', 'f_cheese'],
  }),
  pizza({
    key: 'pear-blue',
    name: ['Груша и голубой сыр', 'Груша та блакитний сир'],
    about: [
      'Карамельная груша, сыр с голубой плесенью, грецкий орех, руккола и липовый мёд.',
      'Карамельна груша, сир з блакитною пліснявою, волоський горіх, рукола та липовий мед.',
    ],
    grams: 490,
    costs: [719, 285],
    nutrition: [1210, 44, 55, 132],
    tags: ['new', 'veg', 'f_cheese'],
  }),
  pizza({
    key: 'seafood',
    name: ['Морская', 'Морська'],
    about: [
      'Креветки, лосось, маслины, моцарелла и руккола. Подаём с лимоном.',
      'Креветки, лосось, маслини, моцарела та рукола. Подаємо з лимоном.',
    ],
    grams: 510,
    costs: [829, 329],
    nutrition: [1070, 60, 39, 117],
    tags: ['f_fish', 'f_shrimp', 'f_cheese'],
  }),
  pizza({
    key: 'bbq-chicken',
    name: ['Цыплёнок барбекю', 'Курча барбекю'],
    about: [
      'Цыплёнок с гриля, красный лук, кукуруза и дымный соус барбекю.',
      'Курча з гриля, червона цибуля, кукурудза та димний соус барбекю.',
    ],
    grams: 520,
    costs: [669, 265],
    nutrition: [1120, 61, 38, 129],
    tags: ['hit', 'f_chicken', 'f_cheese'],
  }),
  pizza({
    key: 'diablo',
    name: ['Дьявола', 'Діавола'],
    about: [
      'Говяжий фарш, пепперони, халапеньо и красный перец. Приготовьте воды.',
      'Яловичий фарш, пепероні, халапеньйо та червоний перець. Приготуйте води.',
    ],
    grams: 530,
    costs: [699, 279],
    nutrition: [1260, 63, 60, 117],
    tags: ['spicy', 'f_beef', 'f_pork', 'f_cheese'],
    message: ['Очень острая: просим не давать детям', 'Дуже гостра: просимо не давати дітям'],
  }),
];

/**
 * Has to stand after both lists and before the shared pizzas, which read it through `shares` while
 * the module loads.
 */
const all = [...classicPizzas, ...signaturePizzas];

/** Every pizza as a part of a shared one, at its share of the price for the size. */
function shares(cm: number, parts: number): readonly Choice[] {
  // Keeps the order of the menu, classic pizzas first.
  return all.map((dish) => {
    // The thin option stands for both doughs, as they cost the same. A size that `sizes` lacks
    // isn't an error: the lookup finds nothing and every share becomes free.
    const [roubles, hryvnias] = dish.options?.find((option) => option.key === `${cm}-thin`)?.price ?? [0, 0];
    // Rounds up, to 5 roubles or 1 hryvnia, so the parts never add up to less than the whole. A 35
    // cm margherita at [670, 270] gives quarters of [170, 68], and four of them cost 680 roubles
    // or 272 hryvnias.
    return {
      dish: dish.key,
      price: [Math.ceil((roubles ?? 0) / parts / 5) * 5, Math.ceil((hryvnias ?? 0) / parts)],
    };
  });
}

/**
 * Both sides offer the same pizzas, so one pizza can be picked twice.
 */
const halvesOf = (cm: number): Combine => ({
  type: 'Half',
  slots: [
    { key: 'left', name: ['Левая половина', 'Ліва половина'], choices: shares(cm, 2) },
    { key: 'right', name: ['Правая половина', 'Права половина'], choices: shares(cm, 2) },
  ],
});

/**
 * The price comes from the chosen parts alone: at 30 cm, half a margherita and half a seafood
 * pizza cost 275 + 415 = 690 roubles. Each size of the halves has its own `combine`, because the
 * shares depend on the size. The one on the dish repeats that of the preselected 30 cm, so change
 * them together. Quarters come in 35 cm only and need no options.
 */
const sharedPizzas: readonly Dish[] = [
  {
    key: 'halves',
    name: ['Пицца из половинок', 'Піца з половинок'],
    about: [
      'Не спорьте, какую взять: соедините две любимые пиццы в одной.',
      'Не сперечайтеся, яку взяти: поєднайте дві улюблені піци в одній.',
    ],
    price: [0, 0],
    tags: ['hit'],
    combine: halvesOf(30),
    options: [
      {
        key: '30',
        name: ['30 см', '30 см'],
        price: [0, 0],
        amount: { g: 490 },
        preselected: true,
        combine: halvesOf(30),
      },
      { key: '35', name: ['35 см', '35 см'], price: [0, 0], amount: { g: 650 }, combine: halvesOf(35) },
    ],
  },
  {
    key: 'quarters',
    name: ['Пицца из четвертинок', 'Піца з четвертинок'],
    about: [
      'Четыре вкуса на большой пицце 35 см: каждому по четвертинке.',
      'Чотири смаки на великій піці 35 см: кожному по четвертинці.',
    ],
    price: [0, 0],
    amount: { g: 650 },
    tags: ['new'],
    combine: {
      type: 'Quarter',
      slots: [1, 2, 3, 4].map((n) => ({
        key: String(n),
        name: [`Четвертинка ${n}`, `Чвертка ${n}`],
        choices: shares(35, 4),
      })),
    },
  },
];

/**
 * `from` repeats the price of the preselected dough, so the two must change together. The cheese
 * crust is tied to the option key 'classic', a plain string that the compiler doesn't match with
 * the options. Parts have prices of their own, not those of the extras: parmesan is 90 roubles
 * here and 99 as an extra. In the meat step each part allows 2 portions but the step only 4, so
 * two kinds taken twice fill it.
 */
const ownPizza: Dish = {
  key: 'own-pizza',
  name: ['Пицца по-своему', 'Піца по-своєму'],
  about: [
    'Выберите тесто, соус и начинку, а мы испечём и подпишем коробку вашим названием.',
    'Оберіть тісто, соус і начинку, а ми спечемо й підпишемо коробку вашою назвою.',
  ],
  price: [0, 0],
  amount: { g: 450 },
  options: [
    {
      key: 'classic',
      name: ['Классическое', 'Класичне'],
      price: [290, 119],
      amount: { g: 300 },
      preselected: true,
    },
    { key: 'whole-grain', name: ['Ржаное', 'Житнє'], price: [310, 125], amount: { g: 310 } },
    { key: 'black', name: ['Чёрное', 'Чорне'], price: [330, 135], amount: { g: 300 } },
  ],
  builder: {
    big: true,
    named: true,
    from: [290, 119],
    steps: [
      {
        key: 'sauce',
        name: ['Соус', 'Соус'],
        pick: 'one',
        parts: [
          { key: 'tomato-base', name: ['Томатный', 'Томатний'], price: [0, 0] },
          { key: 'cream-base', name: ['Сливочный', 'Вершковий'], price: [0, 0] },
          { key: 'bbq-base', name: ['Барбекю', 'Барбекю'], price: [20, 8] },
        ],
      },
      {
        key: 'cheese',
        name: ['Сыр', 'Сир'],
        pick: 'at least one',
        max: 3,
        parts: [
          { key: 'melted-mozzarella', name: ['Моцарелла', 'Моцарела'], price: [90, 35] },
          { key: 'parmesan', name: ['Пармезан', 'Пармезан'], price: [90, 35] },
          { key: 'blue-cheese', name: ['С голубой плесенью', 'З блакитною пліснявою'], price: [110, 42] },
          {
            key: 'cheese-crust',
            name: ['Сырный бортик', 'Сирний бортик'],
            price: [120, 46],
            onlyWith: 'classic',
          },
        ],
      },
      {
        key: 'meat',
        name: ['Мясо и рыба', 'М’ясо та риба'],
        pick: 'any',
        max: 4,
        parts: [
          { key: 'pepperoni', name: ['Пепперони', 'Пепероні'], price: [90, 35], max: 2 },
          { key: 'ham', name: ['Ветчина', 'Шинка'], price: [80, 32], max: 2 },
          { key: 'chicken', name: ['Курица гриль', 'Курка гриль'], price: [80, 32], max: 2 },
          { key: 'bacon', name: ['Бекон', 'Бекон'], price: [90, 35], max: 2 },
          { key: 'shrimp', name: ['Креветки', 'Креветки'], price: [150, 59], max: 2 },
        ],
      },
      {
        key: 'vegetables',
        name: ['Овощи и зелень', 'Овочі та зелень'],
        pick: 'any',
        max: 6,
        parts: [
          { key: 'tomato', name: ['Томаты', 'Томати'], price: [40, 16], max: 2 },
          { key: 'mushrooms', name: ['Шампиньоны', 'Печериці'], price: [50, 19], max: 2 },
          { key: 'sweet-pepper', name: ['Сладкий перец', 'Солодкий перець'], price: [40, 16], max: 2 },
          { key: 'red-onion', name: ['Красный лук', 'Червона цибуля'], price: [20, 8], max: 2 },
          { key: 'olives', name: ['Маслины', 'Маслини'], price: [50, 19], max: 2 },
          { key: 'jalapeno', name: ['Халапеньо', 'Халапеньйо'], price: [40, 16], max: 2 },
          { key: 'pineapple', name: ['Ананас', 'Ананас'], price: [50, 19], max: 2 },
          { key: 'arugula', name: ['Руккола', 'Рукола'], price: [50, 19] },
        ],
      },
    ],
  },
};

/**
 * Every pizza belongs to a subgroup, so the group's own list stays empty.
 */
export const pizzas: DishGroup = {
  key: 'pizza',
  name: ['Пицца', 'Піца'],
  note: ['Печём на дровах, тесто зреет 48 часов', 'Печемо на дровах, тісто зріє 48 годин'],
  dishes: [],
  groups: [
    { key: 'pizza-classic', name: ['Классика', 'Класика'], dishes: classicPizzas },
    { key: 'pizza-signature', name: ['Фирменные', 'Фірмові'], dishes: signaturePizzas },
    { key: 'pizza-shared', name: ['Половинки', 'Половинки'], dishes: sharedPizzas },
    { key: 'pizza-own', name: ['Собрать свою', 'Зібрати свою'], dishes: [ownPizza] },
  ],
};
