/*
 * Builds small made-up dishes, taps their parts through the functions of `./selection`, and
 * compares what comes back. The helpers fill each record with defaults, so a case names only the
 * fields that matter to it. `tap` hands the selection that one tap gives to the next tap, and
 * `picked` flattens the result into a short string. The later tests take such a selection on to
 * layers, option changes, another menu, prices, required parts and the cart. The expected messages
 * and orders are exact, so they depend on the dictionary's wording and on the insertion order of
 * the maps.
 */
import type {
  StoredConstructor,
  StoredConstructorCategory,
  StoredConstructorModifier,
} from '../../menu/types';
import { constructorRequiredSetting as require } from '../../store/enums';
import {
  type ConstructorPart,
  type ConstructorSelection,
  changeOption,
  emptySelection,
  getCategoryMaxModifiers,
  getConstructorTotalPrice,
  getLayers,
  getOptions,
  keepOffered,
  tapModifier,
  transformProductForCart,
  validateRequiredModifiers,
} from './selection';

/**
 * The count is part of the picture's name, so an expected `ham2` proves that the layer for two
 * units was taken.
 */
const layer = (id: string, count: number) => ({
  Count: count,
  Img: { Path: `${id}${count}` },
  ImgResized: `${id}${count}`,
});

/**
 * Attached to `dish`, the ID that `dish()` gives its constructor, so by default a part goes with
 * either option. Without a `ModifierCountMax` it has no limit of its own.
 */
const part = (ModifierID: string, fields: Partial<StoredConstructorModifier> = {}): ConstructorPart => ({
  ModifierID,
  Name: ModifierID,
  Price: 10,
  ProductAttachedTo: 'dish',
  Active: true,
  SmallImage: { Path: '' },
  SmallImageResized: '',
  SingleImage: `${ModifierID}.png`,
  Sort: 0,
  ...fields,
});

/**
 * A maximum of 0 means no limit here, and `Unset` makes the category neither required nor limited
 * to one pick.
 */
const category = (
  ID: string,
  Modifiers: readonly StoredConstructorModifier[],
  fields: Partial<StoredConstructorCategory> = {},
): StoredConstructorCategory => ({
  ID,
  Name: ID.toUpperCase(),
  Weight: 1,
  TypeRequire: require.Unset,
  IngredientsMin: 0,
  IngredientsMax: 0,
  DisabledOnTerminal: false,
  Modifiers,
  ...fields,
});

const option = (ID: string, Price: number) => ({
  ID,
  Name: ID,
  Description: '',
  IsDefault: ID === 'thin',
  BigImage: { Path: '' },
  image: `${ID}.png`,
  Product: { ID, Name: ID, Price },
});

/**
 * `product` overrides fields of the product, such as `MaxCountModifiers` or `Tags`, which
 * `tapModifier` reads there; `fields` overrides those of the constructor around it.
 */
function dish(
  Categories: readonly StoredConstructorCategory[],
  product: object = {},
  fields: Partial<StoredConstructor> = {},
): StoredConstructor {
  // The same list goes to the constructor and to its product, because `getOptions` keeps only the
  // options whose ID is found in both.
  const Options = [option('thin', 250), option('thick', 300)];
  const Product = { ID: 'dish', Name: 'Пицца', Price: 50, Options, priceModifiedGroupId: 'G', ...product };
  return { ID: 'dish', Categories, Options, Product, ...fields } as StoredConstructor;
}

/** Taps on parts one after the other. A refused tap leaves the words that the guest reads. */
function tap(howTo: StoredConstructor, ids: string, from: ConstructorSelection = emptySelection) {
  let selection = from;
  let refusal = '';
  for (const id of ids.split(' ')) {
    // The first category that holds the id wins, so ids must be unique within a dish for a tap to
    // land where a case means it to.
    const owner = howTo.Categories.find(({ Modifiers }) => Modifiers.some((one) => one.ModifierID === id));
    const modifier = owner?.Modifiers.find((one) => one.ModifierID === id);
    if (!owner || !modifier) throw new Error(`no part ${id}`);
    const result = tapModifier(howTo, selection, owner, modifier as ConstructorPart);
    // A refusal is a pair of strings without this key. The selection then stays as it was, and the
    // words remain even if later taps succeed.
    if ('selectedModifiers' in result) selection = result;
    else refusal = result[1];
  }
  return { selection, refusal };
}

/**
 * Reads category by category, then in the order of choosing: two gouda and then one red in a later
 * category give `gouda2 red1`.
 */
const picked = ({ selectedModifiers }: ConstructorSelection): string =>
  [...selectedModifiers.values()]
    .flatMap((picks) => [...picks].map(([id, { count }]) => `${id}${count}`))
    .join(' ');

/**
 * Only the presence of the key counts: it turns on the rules for constructors without pictures.
 */
const chips = { Tags: { modifiers_no_photo: '' } };
const sauces = [part('red'), part('white')];
const cheeses = [part('brie', { ModifierCountMax: 2 }), part('feta', { ModifierCountMax: 1 }), part('gouda')];

// Columns: title, dish, taps, picks at the end, and a piece of the last refusal. In the second
// case the second `white` empties category `a`, which drops it from the map; `red` then enters it
// anew behind `b`, hence `gouda1 red1`. A plain replacement keeps the category's place, hence
// `white1 gouda1` in the third.
test.each<[string, StoredConstructor, string, string, string]>([
  ['units add up without a limit', dish([category('a', cheeses)]), 'gouda gouda gouda', 'gouda3', ''],
  [
    'one of a kind is replaced, and taken out by itself',
    dish([category('a', sauces, { TypeRequire: require.OneRequired }), category('b', cheeses)]),
    'red gouda white white red',
    'gouda1 red1',
    '',
  ],
  [
    'a full dish still lets one of a kind be replaced',
    dish([category('a', sauces, { TypeRequire: require.OneNonRequired }), category('b', cheeses)], {
      MaxCountModifiers: 2,
    }),
    'red gouda white brie',
    'white1 gouda1',
    'К продукту Пицца может быть применено не более 2 модификаторов',
  ],
  [
    'a full category refuses, also one of a kind',
    dish([category('a', sauces, { TypeRequire: require.OneRequired, IngredientsMax: 1 })]),
    'red white',
    'red1',
    'ограничение по количеству ингредиентов: 1 шт.',
  ],
  [
    'without pictures a tap in a full category takes out what was picked',
    dish([category('a', cheeses, { IngredientsMax: 3 })], chips),
    'gouda brie brie feta brie',
    'gouda1',
    'ограничение',
  ],
  [
    'a full part is refused, unless there can be only one of it',
    dish([category('a', cheeses)]),
    'feta brie brie brie feta',
    'brie2',
    'это максимум',
  ],
  [
    'without pictures the tap after the last unit takes all out',
    dish([category('a', cheeses)], chips),
    'gouda brie brie brie',
    'gouda1',
    '',
  ],
  [
    'a part with the limit 0 can not be had',
    dish([category('a', [part('none', { ModifierCountMax: 0 })])]),
    'none',
    '',
    'это максимум',
  ],
  [
    'ids may be any words',
    dish([category('__proto__', [part('constructor')])]),
    'constructor',
    'constructor1',
    '',
  ],
])('%s', (_case, howTo, taps, expected, message) => {
  const { selection, refusal } = tap(howTo, taps);
  expect(picked(selection)).toBe(expected);
  expect(refusal).toContain(message);
  // `toContain('')` holds for any string, so this line is what catches a refusal where none is
  // expected.
  expect(refusal === '').toBe(message === '');
});

test('a second unit changes the picks of its own category only', () => {
  const howTo = dish([category('a', sauces), category('b', cheeses)]);
  const { selection: before } = tap(howTo, 'red gouda');
  const { selection: after } = tap(howTo, 'gouda', before);
  // `toBe` compares identity: the untouched category must be the very same map, not an equal copy.
  expect(after.selectedModifiers.get('a')).toBe(before.selectedModifiers.get('a'));
  expect(after.selectedModifiers.get('b')).not.toBe(before.selectedModifiers.get('b'));
  expect(picked(before)).toBe('red1 gouda1');
});

test('the layers lie by their categories, and show the count as well as they can', () => {
  // With no `SingleImage` to fall back on, a count without its own layer must take the fullest
  // one.
  const pictures = { SingleImage: undefined, ImageSettings: [layer('ham', 1), layer('ham', 2)] };
  const howTo = dish([
    category('top', [part('basil')], { Weight: 3 }),
    category('a', [part('ham', pictures), part('corn')], { Weight: 2 }),
    category('b', [part('onion')], { Weight: 2 }),
  ]);
  const layers = (taps: string) => getLayers(tap(howTo, taps).selection).map(({ image }) => image);
  expect(layers('basil onion ham')).toEqual(['onion.png', 'ham1', 'basil.png']);
  // Three units of ham have no layer, so `ham2` stands in. Ham, onion and corn weigh the same and
  // keep the order in which they were first laid; further units don't move ham up.
  expect(layers('ham onion corn ham ham')).toEqual(['ham2', 'onion.png', 'corn.png']);
});

test('another option begins anew only where parts differ from option to option', () => {
  const [thin, thick] = getOptions(dish([]));
  if (!thin || !thick) throw new Error('no options');
  const after = (howTo: StoredConstructor, ...options: (typeof thin)[]) => {
    // Begins with `thin` and one `red`, then goes through the given options in turn.
    const begun = changeOption(howTo, emptySelection, thin);
    return picked(
      options.reduce((all, one) => changeOption(howTo, all, one), tap(howTo, 'red', begun).selection),
    );
  };
  // One part tied to a single option is enough to make a change to `thick` drop everything, `red`
  // included. Choosing `thin` again changes nothing.
  const ofThin = category('b', [part('crust', { ProductAttachedTo: 'thin' })]);
  expect([
    after(dish([category('a', [...sauces, part('free', { ProductAttachedTo: '' })])]), thick),
    after(dish([category('a', sauces), ofThin]), thin),
    after(dish([category('a', sauces), ofThin]), thick),
  ]).toEqual(['red1', 'red1', '']);
});

test('what another menu no longer offers is chosen no longer', () => {
  const crust = part('crust', { ProductAttachedTo: 'thick' });
  const old = dish([category('a', [...sauces, crust]), category('b', cheeses)]);
  const [, thick] = getOptions(old);
  const { selection } = tap(old, 'red white crust gouda', { ...emptySelection, selectedOption: thick });

  // Red is inactive and category `b` is gone, which leaves white and the crust that goes with
  // `thick`.
  const cheaper = dish([category('a', [part('white', { Price: 5 }), part('red', { Active: false }), crust])]);
  expect(picked(keepOffered(cheaper, selection))).toBe('white1 crust1');

  // The product still lists `thick`, but the constructor doesn't, so the choice falls back to
  // `thin` and the crust for `thick` goes with it.
  const withoutThick = { ...cheaper, Options: cheaper.Options.slice(0, 1) };
  const kept = keepOffered(withoutThick, selection);
  expect([kept.selectedOption?.ID, picked(kept)]).toEqual(['thin', 'white1']);
  expect(getLayers(kept).map(({ image }) => image)).toEqual(['thin.png', 'white.png']);
  // White costs 5, not the 10 at which it was picked, because `keepOffered` takes the part's
  // record from the new menu.
  expect(getConstructorTotalPrice(withoutThick, kept, {}, undefined).price).toBe(50 + 250 + 5);
});

// Each sum is dish + option + parts. Discounts for dish and option stand under the product's group
// `G`, those for parts in a table of their own: 40 + 200 + 2 × 7. In the last row 0 and 11 are
// both passed over, so ham and brie cost 10 each.
test.each([
  ['dish, option and parts', {}, 'ham ham', {}, {}, 50 + 250 + 20],
  ['discounts stand in two tables', {}, 'ham ham', { G: { dish: 40, thin: 200 } }, { ham: 7 }, 40 + 200 + 14],
  [
    'no discount of 0, and none that makes it dearer',
    {},
    'ham brie',
    {},
    { ham: 0, brie: 11 },
    50 + 250 + 20,
  ],
])('price: %s', (_case, product, taps, priceModified, partPrices, expected) => {
  const howTo = dish([category('a', [part('ham'), part('brie')])], product);
  const begun = { ...emptySelection, selectedOption: getOptions(howTo)[0] };
  const { selection } = tap(howTo, taps, begun);
  expect(getConstructorTotalPrice(howTo, selection, priceModified, partPrices).price).toBe(expected);
});

test('the least price shows only while nothing costs anything', () => {
  const howTo = dish([category('a', [part('ham', { Price: 50 })])], { Price: 0, Options: [] });
  // The constructor is put inside the product as well, since the price is worked out from
  // `howTo.Product` alone.
  const record = { ...howTo, Product: { ...howTo.Product, Constructor: { ...howTo, MinPrice: 390 } } };
  const price = (selection: ConstructorSelection) =>
    getConstructorTotalPrice(record, selection, {}, {}).price;
  expect([price(emptySelection), price(tap(howTo, 'ham').selection)]).toEqual([390, 50]);
});

test('what is missing is told in the order of the menu, empty categories first', () => {
  const howTo = dish([
    category('a', cheeses, { IngredientsMin: 2 }),
    category('b', sauces, { TypeRequire: require.OneRequired }),
  ]);
  const missing = (taps: string) => validateRequiredModifiers(howTo, tap(howTo, taps).selection)?.message;
  // With only gouda, `a` is short (1 of 2) and `b` is empty; `b` is named first though it comes
  // later. Once red is picked the shortage in `a` is told, and a second gouda settles it.
  expect([missing('gouda'), missing('gouda red'), missing('gouda red gouda')]).toEqual([
    'Вы не можете оформить заказ, не выбрав обязательные ингредиенты Выберите обязательный ингредиент из категории "B"',
    'в категории "A" не выбраны обязательные ингредиенты (1/2)',
    undefined,
  ]);
});

test('the cart is asked for each part once, and for what was struck out', () => {
  const howTo = dish([category('a', sauces), category('b', [part('ham'), part('constructor')])]);
  const { selection } = tap(howTo, 'red ham ham constructor');
  const [selectedOption] = getOptions(howTo);
  // Ham was picked twice and is also struck out. The struck-out ids are written last with 1 each,
  // so `ham` ends as 1 rather than 2, and `onion` is added without having been picked.
  expect(transformProductForCart(howTo, { ...selection, selectedOption }, 'Моя', ['ham', 'onion'])).toEqual({
    productId: 'dish',
    option: 'thin',
    count: 1,
    customName: 'Моя',
    modifiers: { red: 1, ham: 1, constructor: 1, onion: 1 },
  });
});

// Numbers go before `TypeRequire`, which decides only where they say nothing. In the last row the
// maximum 2 lies below the minimum 4, so no numeric rule fits, and a category that isn't required
// gives an empty text.
test.each([
  [2, 0, require.Unset, '2+'],
  [2, 4, require.OneAndMoreRequired, '2-4'],
  [3, 3, require.Unset, '3'],
  [0, 5, require.OneAndMoreRequired, '5'],
  [0, 0, require.OneRequired, '1'],
  [0, 0, require.OneAndMoreRequired, '1+'],
  [4, 2, require.ManyNonRequired, ''],
])('from %i to %i of a category', (IngredientsMin, IngredientsMax, TypeRequire, expected) => {
  expect(getCategoryMaxModifiers({ IngredientsMin, IngredientsMax, TypeRequire })).toBe(expected);
});
