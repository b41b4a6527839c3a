/** @jest-environment node */
import { transformMenuResponse } from '../src/menu/transform';
import type { Nomenclature } from '../src/menu/types';
import { askServer } from './askForTest';
import { choiceId, dishId, extraId, partId, slotId } from './data/menu';
import { type DemoRestaurant, tihorechye, vyshnehrad } from './data/restaurants';
import { type DemoServer, startDemo } from './server';

// A package of the file plug-in that the test runner can't load as it is; only downloads need it.
jest.mock('content-disposition', () => ({ create: () => 'attachment' }));

/**
 * All tests of the file talk to this one server, so what it remembers between requests, such as
 * carts, is shared by them.
 */
let server: DemoServer;
beforeAll(async () => {
  server = await startDemo({ latency: 0 });
});
afterAll(() => server.close());
// A line left over from the test before would spoil AllItemsCount, the totals and the expected
// empty carts.
beforeEach(() => server.demo.reset());

/** A dish as guests order it, by the keys of the demo's dishes. */
interface Order {
  dish: string;
  option?: string;
  /** Units by extra, or by step and part of a constructor. */
  with?: Readonly<Record<string, number>>;
  /** The chosen dishes by slot. */
  slots?: Readonly<Record<string, string>>;
  /** The slots are those of the option. */
  slotsOfOption?: boolean;
  name?: string;
}

/**
 * Turns readable keys into the ids of one restaurant, so that the same order can be sent to both.
 * The tests also read the ids back from the result to compare them with the cart.
 */
function bodyOf(restaurant: DemoRestaurant, order: Order) {
  const { dish, option, slots = {}, slotsOfOption, name } = order;
  // Slot and choice ids are made from the path of whatever owns the slots: ['halves', '35'] for
  // the halves, ['business-lunch'] alone for the lunch.
  const owner = slotsOfOption && option ? [dish, option] : [dish];
  const modifierId = (key: string) => {
    // A slash tells the two kinds of key apart: 'sauce/bbq-base' gives step 'sauce' and part
    // 'bbq-base' and goes to partId, while 'mozzarella' leaves part undefined and goes to extraId
    // whole.
    const [step = '', part] = key.split('/');
    return part ? partId(restaurant, dish, step, part) : extraId(restaurant, step);
  };
  return {
    product: {
      productID: dishId(restaurant, dish),
      count: 1,
      optionID: option && dishId(restaurant, dish, option),
      modifiers: Object.fromEntries(
        Object.entries(order.with ?? {}).map(([key, count]) => [modifierId(key), count]),
      ),
      customName: name,
    },
    slots: Object.entries(slots).map(([slot, choice]) => ({
      ID: slotId(restaurant, owner, slot),
      ProductID: choiceId(restaurant, owner, choice),
      OptionID: '',
    })),
  };
}

/**
 * Relies on server.urls listing tihorechye first and the other restaurant second.
 */
const hostOf = (restaurant: DemoRestaurant) => server.urls[restaurant === tihorechye ? 0 : 1] ?? '';

const ask = async (restaurant: DemoRestaurant, path: string, form?: object, query = {}) =>
  (await askServer(hostOf(restaurant), path, { form, query })).json();

const add = (order: Order, restaurant = tihorechye) =>
  ask(restaurant, '/cart/addProduct', bodyOf(restaurant, order));

const cartOf = async (restaurant = tihorechye) =>
  (await ask(restaurant, '/client/state')).answer.Cart.Content ?? [];

/**
 * Complete and valid as it stands. The refusal tests spread it and change one thing, so an edit
 * here touches those cases as well as the prices in the table below.
 */
const ownPizza: Order = {
  dish: 'own-pizza',
  option: 'classic',
  with: { 'sauce/bbq-base': 1, 'cheese/melted-mozzarella': 1, 'meat/pepperoni': 2 },
  name: 'Лисья',
};
const lunch: Order = {
  dish: 'business-lunch',
  slots: { soup: 'tom-yum', main: 'salmon-steak', drink: 'berry' },
};
const halves: Order = {
  dish: 'halves',
  option: '35',
  slotsOfOption: true,
  slots: { left: 'pepperoni', right: 'chanterelle' },
};

/** Each with its price and the one with a promo code. */
const ordered: readonly [string, Order, roubles: [number, number], hryvnias: [number, number]][] = [
  [
    'an option with extras',
    { dish: 'pepperoni', option: '30-thin', with: { mozzarella: 2 } },
    [808, 745],
    [320, 295],
  ],
  ['a constructor with options', ownPizza, [580, 522], [232, 210]],
  [
    'a constructor',
    { dish: 'own-burger', with: { 'patty/beef': 1, 'inside/cheddar': 1, 'inside/bacon': 1 } },
    [479, 431],
    [190, 172],
  ],
  ['a combo with surcharges', lunch, [909, 869], [362, 346]],
  ['two halves', halves, [845, 761], [336, 303]],
  [
    'four quarters',
    { dish: 'quarters', slots: { 1: 'margherita', 2: 'pepperoni', 3: 'chanterelle', 4: 'seafood' } },
    [850, 850],
    [339, 339],
  ],
];

describe.each([tihorechye, vyshnehrad])('$Name', (restaurant) => {
  // The rest parameter gathers the two price pairs, [[808, 745], [320, 295]] for the first row,
  // and the restaurant picks its own: roubles for tihorechye, hryvnias for the other.
  test.each(ordered)('%s: the cart charges what the guest reads', async (_name, order, ...sums) => {
    const [price, reduced] = sums[restaurant === tihorechye ? 0 : 1];
    const body = bodyOf(restaurant, order);
    const { product, slots } = body;
    expect(await ask(restaurant, '/cart/addProduct', body)).toMatchObject({
      error: { code: 0 },
      answer: { CartChanged: true, AllItemsCount: 1, TotalAmount: price },
    });
    // Activated only after the total without it was checked. The discount isn't one flat share:
    // the constructor with options falls by a tenth, 580 to 522, but the four quarters stay at
    // 850.
    await ask(restaurant, '/cart/activePromo', undefined, { promo: 'LISA10' });
    const [line] = await cartOf(restaurant);
    expect(line).toMatchObject({
      OptionID: product.optionID ?? null,
      Price: { Amount: price, WithDiscount: reduced },
    });
    // The lists must have equal length, so a dish ordered without slots must not come back with
    // any. Of a name it is only asked that it isn't empty.
    expect(line.Slots ?? []).toMatchObject(
      slots.map(({ ID, ProductID }) => ({ ID, ProductID, Name: expect.stringMatching(/./) })),
    );
    expect(line.Name).toBe(order.name ?? line.Product.Name);
    const counts = (line.Modifiers ?? []).map(({ ID, Count }: { ID: string; Count: number }) => [ID, Count]);
    expect(Object.fromEntries(counts)).toEqual(product.modifiers);

    // The application adds up the same from the menu and from what this cart changes.
    const { ProductsMap, ModifiersMap } = (await ask(restaurant, '/api/json/lightnomenclature')).answer;
    const { ProductIdToModifiedPrice: changed } = (
      await ask(restaurant, '/api/json/modifiedPrices', {
        productsIds: [product.productID, product.optionID],
        includeModifiers: true,
        includeCombineDetails: true,
      })
    ).answer;
    const parts = [
      [product.productID, 1],
      ...(product.optionID ? [[product.optionID, 1]] : []),
      ...counts,
      ...slots.map(({ ProductID }) => [ProductID, 1]),
    ];
    // A changed price goes before the menu's, and ?? lets a changed price of 0 stand. An id that
    // none of the maps knows throws here and so fails the test.
    const sum = parts.reduce(
      (total, [id, count]) => total + (changed[id] ?? (ProductsMap[id] ?? ModifiersMap[id]).Price) * count,
      0,
    );
    // The changed prices were asked for with the promo code active, so the sum has to meet the
    // reduced price.
    expect(sum).toBe(reduced);
  });
});

// The first string is both the test's title and the exact message expected. Apart from the one for
// the unknown dish, the texts are those that misfit and missing in kitchen.ts put together, in
// Russian.
test.each<[string, Order]>([
  ['«Пепперони»: выберите вариант', { dish: 'pepperoni' }],
  ['«Борщ с говядиной»: такого варианта нет', { dish: 'borsch', option: '30-thin' }],
  ['«Соус к стейку, входит в цену»: нужно выбрать не меньше 1', { dish: 'beef-steak' }],
  [
    '«Соус к стейку, входит в цену»: можно выбрать не больше 1',
    { dish: 'beef-steak', with: { 'pepper-sauce': 1, 'mushroom-sauce': 1 } },
  ],
  ['«Стейк рибай»: такой добавки нет', { dish: 'beef-steak', with: { 'pepper-sauce': 1, honey: 1 } }],
  ['«Руккола»: можно взять не больше 1', { dish: 'classic-burger', with: { arugula: 2 } }],
  ['«Омлет с сыром»: нужно выбрать не меньше 2', { dish: 'omelette', with: { bacon: 1 } }],
  ['«Соус»: нужно выбрать не меньше 1', { ...ownPizza, with: { 'cheese/parmesan': 1 } }],
  ['Придумайте блюду название', { ...ownPizza, name: '   ' }],
  [
    '«Пицца по-своему»: такой добавки нет',
    { ...ownPizza, option: 'black', with: { ...ownPizza.with, 'cheese/cheese-crust': 1 } },
  ],
  [
    '«Начинка»: нужно выбрать не меньше 2',
    { dish: 'own-burger', with: { 'patty/beef': 1, 'inside/bacon': 1 } },
  ],
  ['«Горячее»: выберите блюдо', { ...lunch, slots: { soup: 'tom-yum' } }],
  ['«Суп»: такого блюда на выбор нет', { ...lunch, slots: { ...lunch.slots, soup: 'salmon-steak' } }],
  ['«Пицца из половинок»: выбрано лишнее блюдо', { ...halves, slotsOfOption: false }],
  ['Продукт не найден', { dish: 'no-such-dish' }],
])('%s', async (message, order) => {
  const { error } = await add(order);
  expect(error).toMatchObject({ code: expect.any(Number), message });
  // expect.any(Number) would accept 0 as well, and 0 is the code of success.
  expect(error.code).not.toBe(0);
  expect(await cartOf()).toEqual([]);
});

test('what has run out leaves the cart as it was', async () => {
  const soldOut: Order[] = [
    { dish: 'okroshka' },
    { dish: 'caesar', option: 'chicken' },
    { ...lunch, slots: { ...lunch.slots, soup: 'okroshka' } },
  ];
  for (const order of soldOut) {
    // Unlike a wrong order, this one is no error: the code stays 0 and only CartChanged tells that
    // nothing went in.
    expect(await add(order)).toMatchObject({ error: { code: 0 }, answer: { CartChanged: false } });
  }
});

test.each([
  ['a dish', dishId(tihorechye, 'pepperoni')],
  ['an option', dishId(tihorechye, 'pepperoni', '30-thin')],
  ['an extra', extraId(tihorechye, 'mozzarella')],
])('%s runs out, hides, leaves the menu and comes back', async (_name, id) => {
  const order: Order = { dish: 'pepperoni', option: '30-thin', with: { mozzarella: 1 } };
  // Goes in while everything is on sale, so that outcome has a line whose Invalid flag it can
  // watch.
  await add(order);
  const { stock } = server.demo;
  const outcome = async () => {
    const menu: Nomenclature = (await ask(tihorechye, '/api/json/lightnomenclature')).answer;
    expect(transformMenuResponse(menu)).toBeDefined();
    const { error, answer } = await add(order);
    const [line] = await cartOf();
    // Dishes and options are looked for among the products, extras among the modifiers; merging
    // the maps lets one check serve all three ids.
    const isKnown = id in { ...menu.ProductsMap, ...menu.ModifiersMap };
    return { isKnown, isRefused: error.code !== 0, isAdded: answer?.CartChanged, isInvalid: line.Invalid };
  };
  stock.set(id, 'sold out');
  expect(await outcome()).toEqual({ isKnown: true, isRefused: false, isAdded: false, isInvalid: true });
  stock.set(id, 'hidden');
  // A refusal brings no CartChanged, so isAdded is undefined, and toEqual treats an undefined
  // property like an absent one.
  expect(await outcome()).toEqual({ isKnown: true, isRefused: true, isInvalid: true });
  stock.set(id, 'gone');
  expect(await outcome()).toEqual({ isKnown: false, isRefused: true, isInvalid: true });
  // Nothing is reset between the states, so this also shows that the first line recovers by
  // itself.
  stock.set(id, 'on sale');
  expect(await outcome()).toEqual({ isKnown: true, isRefused: false, isAdded: true, isInvalid: false });
});
