/*
 * Maps keys to functions that return finished SVG documents: ingredient portions, empty combo
 * places, stickers, whole pizzas and the stacked layers of a growing pizza. Small factories take a
 * drawing or an emoji name and return such a function. The tables call these factories while the
 * module loads, so factories kept in constants must stand above the tables. For portions and
 * layers the inner drawing is made once on import and only wrapped on a call, while places,
 * stickers and whole pizzas are drawn on each call.
 */
import { cube, cucumber, halfEgg } from './bowls';
import { type EmojiName, emoji } from './emoji';
import * as on from './pizza';
import { cheese, creamSauce, dough, pizza, type Sauce, tomatoSauce } from './pizza';
import type { Pictures } from './scene';
import { recipes } from './scenes/pizzas';
import { sauceDish } from './servings';
import {
  at,
  canvas,
  circle,
  faded,
  lifted,
  line,
  linear,
  path,
  radial,
  randomFrom,
  resting,
  roundish,
  type Svg,
} from './svg';
import { strawberryHalf } from './sweets';

/**
 * The literal 105 in portion is half of this and serves as centre and radius of the disc, so the
 * two must change together.
 */
const EXTRA_SIZE = 210;

/** An ingredient in a small square, which screens cut to a circle. */
const portion =
  (light: string, dark: string, drawing: Svg): (() => Svg) =>
  () =>
    canvas(
      EXTRA_SIZE,
      EXTRA_SIZE,
      `<rect width="${EXTRA_SIZE}" height="${EXTRA_SIZE}" fill="${light}"/>`,
      circle(105, 105, 105, radial(light, dark)),
      at(105, 105, drawing),
    );

/**
 * The emoji gets the wide shadow of lifted, while strewn pieces get the closer one of resting.
 */
const of = (name: EmojiName, light = '#fff4e0', dark = '#f3d9b1'): (() => Svg) =>
  portion(light, dark, lifted(emoji(name, 138)));

/** A few pieces of what pizzas are strewn with. */
const pieces = (what: on.Topping, size = 1.5, light = '#fff4e0', dark = '#f3d9b1'): (() => Svg) =>
  portion(
    light,
    dark,
    (
      [
        [-32, -26, -14],
        [34, -14, 24],
        [-4, 36, 70],
      ] as const
    )
      .map(([x, y, turn]) => resting(at(x, y, on.one(what, String(turn)), turn, size)))
      .join(''),
  );

/**
 * Here size is a scale factor, not a width: at 1, the ring from edge keeps its outer radius of 66
 * + 15 = 81, inside the disc's 105.
 */
const single = (drawing: Svg, size: number, light = '#fff4e0', dark = '#f3d9b1'): (() => Svg) =>
  portion(light, dark, resting(at(0, 0, drawing, 0, size)));

/**
 * All sauces share one ground, so only the two colours tell them apart. The dish's radius of 78
 * leaves 27 units to the edge of the disc.
 */
const sauce = (light: string, dark: string): (() => Svg) =>
  portion('#fdf6ec', '#e9d8bd', sauceDish(light, dark, 78));

/** A cube of tofu, its sides browned. */
const tofu = cube('#fff8e6', '#ecd29a', 46);

/**
 * A pink ground, a slight fade and the lack of a shadow set a left-out ingredient apart from what
 * of draws.
 */
const leftOut = (name: EmojiName): (() => Svg) => portion('#fbe3e0', '#f1b9b3', faded(0.9, emoji(name, 128)));

/**
 * The brown band covers radii 51 to 81 and the yellow one 55 to 69 on top of it. Round caps add 7
 * to both ends of a dash, so the gaps of 12 close along the middle and remain only as notches at
 * the sides.
 */
const edge = (): Svg =>
  circle(0, 0, 66, 'none', 'stroke="#e2a055" stroke-width="30"') +
  circle(
    0,
    0,
    62,
    'none',
    'stroke="#ffd84f" stroke-width="14" stroke-linecap="round" stroke-dasharray="60 12"',
  );

/**
 * portion calls radial inside the function it returns, so each call of an entry gives the ground a
 * new gradient id. Two results for one key look alike but are not equal strings.
 */
export const extras: Pictures = {
  mozzarella: pieces(on.mozzarella, 1.1, '#e2f2e3', '#a9d3ae'),
  'melted-mozzarella': pieces(on.mozzarella, 1.1, '#e2f2e3', '#a9d3ae'),
  parmesan: pieces(on.shavings, 1.5, '#fdf0d2', '#eccf8f'),
  cheddar: of('cheese-wedge'),
  'blue-cheese': pieces(on.blueCheese, 1.9, '#dfeaf1', '#a9c4d5'),
  'cheese-crust': single(edge(), 1),
  bacon: pieces(on.bacon, 1.35, '#fde6df', '#f2b8a8'),
  pepperoni: pieces(on.pepperoni, 1.2, '#fde6df', '#f2b8a8'),
  ham: pieces(on.ham, 1.6, '#fdecea', '#f3c2bc'),
  chicken: pieces(on.chicken, 1.6),
  beef: of('cut-of-meat', '#fde6df', '#f2b8a8'),
  falafel: of('falafel', '#eef3da', '#c9d596'),
  salmon: pieces(on.salmon, 1.4, '#e2f0f8', '#a9cbe0'),
  shrimp: pieces(on.shrimp, 1.3, '#e2f0f8', '#a9cbe0'),
  tofu: pieces(tofu, 1, '#e2f2e3', '#a9d3ae'),
  tomato: pieces(on.tomato, 1.25, '#e9f4dd', '#bcd99c'),
  mushrooms: pieces(on.mushroom, 1.5, '#e9e2da', '#c4b3a2'),
  olives: pieces(on.olive, 2.2, '#eef3da', '#c9d596'),
  jalapeno: pieces(on.jalapeno, 1.9, '#fff5c9', '#f1d478'),
  'red-onion': pieces(on.onion, 1.6, '#f7e8f0', '#dfb4cb'),
  arugula: pieces(on.arugula, 1.3, '#fff5c9', '#f1d478'),
  'sweet-pepper': portion(
    '#fff5c9',
    '#f1d478',
    resting(at(-26, -20, on.one(on.pepper('#e8402c', '#a32116')), 0, 1.8)) +
      resting(at(30, -4, on.one(on.pepper('#f9c22e', '#c98a12')), 0, 1.8)) +
      resting(at(-6, 34, on.one(on.pepper('#7fbf45', '#3f7d2b')), 0, 1.8)),
  ),
  pineapple: pieces(on.pineapple, 1.5, '#e2f0f8', '#a9cbe0'),
  broccoli: of('broccoli', '#e9f4dd', '#bcd99c'),
  carrot: of('carrot', '#fdecd6', '#f1c48c'),
  corn: of('ear-of-corn', '#fff5c9', '#f1d478'),
  avocado: of('avocado', '#eef3da', '#c9d596'),
  cucumber: pieces(cucumber, 1.4, '#e9f4dd', '#bcd99c'),
  mango: of('mango', '#fff0cf', '#f4c878'),
  edamame: of('pea-pod', '#e9f4dd', '#bcd99c'),
  egg: single(on.one(halfEgg), 1.7, '#fdecd6', '#f1c48c'),
  'garlic-sauce': sauce('#fffdf0', '#f0e3bb'),
  'cheese-sauce': sauce('#ffd75a', '#eda01c'),
  'bbq-sauce': sauce('#b8501f', '#6a2308'),
  'tomato-sauce': sauce('#f4553f', '#b8281b'),
  'tomato-base': sauce('#f4553f', '#b8281b'),
  'cream-base': sauce('#fffaf0', '#f0dfb6'),
  'bbq-base': sauce('#b8501f', '#6a2308'),
  'pepper-sauce': sauce('#d9b48a', '#9a6a3c'),
  'mushroom-sauce': sauce('#eadcc6', '#bd9c74'),
  'cranberry-sauce': sauce('#d8324a', '#7d0d20'),
  teriyaki: sauce('#8a4a22', '#3d1a09'),
  'sweet-chili': sauce('#ff8a4a', '#d63a1c'),
  'oyster-sauce': sauce('#6b3a22', '#2a130b'),
  'no-onion': leftOut('onion'),
  'no-garlic': leftOut('garlic'),
  honey: of('honey-pot', '#fff5c9', '#f1d478'),
  strawberries: portion(
    '#fdecea',
    '#f3c2bc',
    (
      [
        [-30, -16, -20],
        [32, -8, 24],
        [0, 34, 4],
      ] as const
    )
      .map(([x, y, turn]) => resting(at(x, y, strawberryHalf(), turn, 1.35)))
      .join(''),
  ),
  chocolate: of('chocolate-bar', '#f1e2d6', '#c9a78d'),
  banana: of('banana', '#fff5c9', '#f1d478'),
  caramel: sauce('#e8a04a', '#a85a14'),
  vanilla: sauce('#fff6d8', '#ecd08a'),
  hazelnut: of('chestnut', '#f1e2d6', '#c9a78d'),
};

/**
 * place writes its centre as the literal 150, half of this size.
 */
const SLOT_SIZE = 300;

/**
 * There is no background rectangle, unlike in portion, so the corners outside the grey disc stay
 * transparent. The dashed ring reaches 132 + 2.5 = 134.5 and stays within the disc's 140.
 */
const place =
  (name: EmojiName): (() => Svg) =>
  () =>
    canvas(
      SLOT_SIZE,
      SLOT_SIZE,
      circle(150, 150, 140, '#f1f2f3'),
      circle(150, 150, 132, 'none', 'stroke="#c9cdd1" stroke-width="5" stroke-dasharray="16 13"'),
      at(150, 150, faded(0.62, emoji(name, 150))),
    );

/** What an empty place of a combo waits for. */
export const slots: Pictures = {
  soup: place('pot-of-food'),
  main: place('cut-of-meat'),
  drink: place('cup-with-straw'),
  first: place('pizza'),
  second: place('pizza'),
  snack: place('french-fries'),
  dessert: place('shortcake'),
  pizza: place('pizza'),
};

/**
 * badge repeats half of this as 48, for the centre and for a radius that touches all four sides.
 */
const STICKER_SIZE = 96;

/**
 * At 60 degrees the gradient runs from about (0.25, 0.07) to (0.75, 0.93) of the disc's box, so
 * the light colour lies at the top and slightly to the left.
 */
const badge =
  (name: EmojiName, light: string, dark: string): (() => Svg) =>
  () =>
    canvas(
      STICKER_SIZE,
      STICKER_SIZE,
      circle(48, 48, 48, linear([light, dark], 60)),
      at(48, 48, emoji(name, 64)),
    );

export const stickers: Pictures = {
  hit: badge('glowing-star', '#ffe9a6', '#f6b73c'),
  new: badge('sparkles', '#d9ecff', '#7db4ea'),
  spicy: badge('hot-pepper', '#ffe0d6', '#f59a80'),
  veg: badge('leafy-green', '#e9f7d6', '#a9d67c'),
  chef: badge('crown', '#f1e3ff', '#b998e6'),
  kids: badge('teddy-bear', '#ffeedb', '#f6be86'),
};

/**
 * The pizza's radius is 700 / 2 - 4 = 346, which leaves a margin of 4 units. Its drawing waits for
 * the call, so importing the module doesn't draw every recipe.
 */
const ROUND_SIZE = 700;

/** Whole pizzas for halves and quarters. */
export const round: Pictures = Object.fromEntries(
  Object.entries(recipes).map(([key, recipe]) => [
    key,
    () =>
      canvas(
        ROUND_SIZE,
        ROUND_SIZE,
        at(ROUND_SIZE / 2, ROUND_SIZE / 2, pizza(key, ROUND_SIZE / 2 - 4, recipe)),
      ),
  ]),
);

/**
 * Half of this is 380. The dough is asked for at 250 and layer enlarges it by 1.4 to 350, which
 * leaves about 30 units around it for the shadow.
 */
const LAYER_SIZE = 760;

/** One layer of the pizza that grows on the constructor's screen. All layers share one middle and one scale. */
const layer = (drawing: Svg) => (): Svg =>
  canvas(LAYER_SIZE, LAYER_SIZE, at(LAYER_SIZE / 2, LAYER_SIZE / 2, drawing, 0, 1.4));

/**
 * The outline's seed is the same for all sauces, so changing the base changes the colours and not
 * the shape. The main colour stays flat up to 0.9 of the radius, then turns into the rim colour.
 */
const spread = ({ color, edge: rim }: Sauce): (() => Svg) =>
  layer(path(roundish(randomFrom('layer'), 214, 214, 0.016, 22), radial(`${color}@0.9`, `${rim}@1`)));

/** One portion of a topping, and two. Each topping has its own places, so that they don't hide each other. */
function strewn(key: string, what: on.Topping, count: number, apart: number): Pictures {
  // Two portions double the count and shrink the distance to make room: 9 pieces 96 apart become
  // 18 pieces 76.8 apart. The seed holds times as well, so the double portion is an arrangement of
  // its own and not the single one with pieces added.
  const portionOf = (times: number) =>
    layer(
      on.strewn(randomFrom(`layer ${key} ${times}`), 250, {
        what,
        count: count * times,
        apart: apart / (times === 2 ? 1.25 : 1),
        reach: 0.7,
      }),
    );
  // The suffix is the number of portions, so a topping has to be looked up as 'ham-1' or 'ham-2',
  // never as plain 'ham'.
  return { [`${key}-1`]: portionOf(1), [`${key}-2`]: portionOf(2) };
}

/**
 * The fixed seed hands dough the same random numbers for every kind of flour, which leaves the
 * colours as the only difference between the calls.
 */
const whole = (colors?: readonly [string, string, string]): (() => Svg) =>
  layer(lifted(dough(randomFrom('layer dough'), 250, colors)));

/**
 * Doughs have plain keys, while bases, melted cheese and crust exist only as '-1'. The crust's
 * dashed arc ends at 0.1 below its start because SVG draws nothing for an arc whose two ends
 * coincide.
 */
export const layers: Pictures = {
  'own-pizza-classic': whole(),
  'own-pizza-whole-grain': whole(['#d9a873', '#b57a45', '#7d4b22']),
  'own-pizza-black': whole(['#5d5661', '#3b3640', '#201c24']),
  'tomato-base-1': spread(tomatoSauce),
  'cream-base-1': spread(creamSauce),
  'bbq-base-1': spread({ color: '#9c4a22', edge: '#6f2f12' }),
  'melted-mozzarella-1': layer(cheese(randomFrom('layer cheese'), 250)),
  'cheese-crust-1': layer(
    circle(0, 0, 226, 'none', 'stroke="#f2b13d" stroke-width="26" opacity="0.9"') +
      line('M-226 0A226 226 0 1 1 -226 0.1', '#ffdf7a', 13, 'stroke-dasharray="70 18"'),
  ),
  ...strewn('parmesan', on.shavings, 9, 96),
  ...strewn('blue-cheese', on.blueCheese, 9, 96),
  ...strewn('pepperoni', on.pepperoni, 9, 104),
  ...strewn('ham', on.ham, 9, 100),
  ...strewn('chicken', on.chicken, 10, 96),
  ...strewn('bacon', on.bacon, 8, 104),
  ...strewn('shrimp', on.shrimp, 7, 112),
  ...strewn('tomato', on.tomato, 7, 112),
  ...strewn('mushrooms', on.mushroom, 9, 98),
  ...strewn('sweet-pepper', on.pepper('#e8402c', '#a32116'), 8, 100),
  ...strewn('red-onion', on.onion, 8, 100),
  ...strewn('olives', on.olive, 12, 80),
  ...strewn('jalapeno', on.jalapeno, 9, 96),
  ...strewn('pineapple', on.pineapple, 8, 100),
  ...strewn('arugula', on.arugula, 7, 108),
};
