/*
 * Holds the pizza recipes and draws each one as a served dish. A recipe is plain data, a list of
 * toppings with optional sauce and drizzle, which pizza turns into a picture; served then sets it
 * on a board or plate with props around. The recipes are also used by the pictures of halves and
 * quarters, where shared cuts slices from whole pizzas and fits them together. Other scenes draw
 * on both the recipes and the finished pictures.
 */
import { limeSlice } from '../bowls';
import * as on from '../pizza';
import { type PizzaRecipe, pizza } from '../pizza';
import { centre, lying, type Pictures, prop, scene, smooth, wooden } from '../scene';
import { at, lifted, type Random, randomFrom, type Svg } from '../svg';
import { darkPlate, napkin, paintedPlate, plate, roundBoard } from '../tableware';

/**
 * Calling on.pepper with two colours gives back a topping function, made once here and shared by
 * the garden and diablo recipes.
 */
const red = on.pepper('#e8402c', '#a32116');
/**
 * Used by garden, where it is scattered as a layer separate from the red strips, with its own
 * count.
 */
const yellow = on.pepper('#f9c22e', '#c98a12');
/**
 * Used by bbq-chicken alone, in a small count of 7 with wide spacing.
 */
const green = on.pepper('#7fbf45', '#3f7d2b');

/** A golden chanterelle. */
const chanterelle = (random: Random): Svg =>
  on
    .mushroom(random)
    .replace(/#f7ead6/g, '#ffcf5c')
    .replace(/#d9bd98/g, '#e8902a')
    .replace(/#a97f55/g, '#b3611a');

/**
 * The satisfies check tests every recipe against PizzaRecipe but keeps the exact keys, so a
 * misspelt name passed to served or shared is a type error. A plain type annotation would widen
 * the keys to any string. Recipes without a sauce leave that choice to pizza. Crowded toppings
 * pair a high count with a small spacing, such as 40 at 38 for mince, and sparse ones the reverse.
 */
export const recipes = {
  margherita: {
    toppings: [
      { what: on.mozzarella, count: 10, apart: 92 },
      { what: on.tomatoDrops, count: 10, apart: 74 },
      { what: on.basil, count: 10, apart: 82 },
    ],
  },
  pepperoni: { toppings: [{ what: on.pepperoni, count: 25, apart: 64, reach: 0.74 }] },
  'four-cheese': {
    sauce: on.creamSauce,
    toppings: [
      { what: on.mozzarella, count: 9, apart: 92 },
      { what: on.blueCheese, count: 13, apart: 64 },
      { what: on.shavings, count: 10, apart: 74 },
    ],
  },
  'ham-mushroom': {
    toppings: [
      { what: on.ham, count: 17, apart: 66 },
      { what: on.mushroom, count: 15, apart: 68 },
      { what: on.basil, count: 4, apart: 140 },
    ],
  },
  hawaiian: {
    toppings: [
      { what: on.pineapple, count: 15, apart: 72 },
      { what: on.ham, count: 15, apart: 70 },
    ],
  },
  garden: {
    toppings: [
      { what: on.tomato, count: 7, apart: 105 },
      { what: on.zucchini, count: 10, apart: 78 },
      { what: on.mushroom, count: 9, apart: 84 },
      { what: yellow, count: 9, apart: 80 },
      { what: red, count: 8, apart: 80 },
      { what: on.olive, count: 16, apart: 50 },
      { what: on.corn, count: 24, apart: 34 },
    ],
  },
  chanterelle: {
    sauce: on.creamSauce,
    toppings: [
      { what: chanterelle, count: 20, apart: 64 },
      { what: on.bacon, count: 10, apart: 84 },
      { what: on.onion, count: 9, apart: 82 },
      { what: on.arugula, count: 6, apart: 110 },
    ],
  },
  'pear-blue': {
    sauce: on.creamSauce,
    toppings: [
      { what: on.pear, count: 12, apart: 84 },
      { what: on.blueCheese, count: 12, apart: 66 },
      { what: on.walnut, count: 14, apart: 52 },
      { what: on.arugula, count: 7, apart: 96 },
    ],
    drizzle: '#eda52a',
  },
  seafood: {
    toppings: [
      { what: on.salmon, count: 11, apart: 84 },
      { what: on.shrimp, count: 12, apart: 82 },
      { what: on.olive, count: 12, apart: 54 },
      { what: on.arugula, count: 5, apart: 120 },
    ],
  },
  'bbq-chicken': {
    sauce: { color: '#9c4a22', edge: '#6f2f12' },
    toppings: [
      { what: on.chicken, count: 20, apart: 62 },
      { what: on.onion, count: 12, apart: 72 },
      { what: on.corn, count: 26, apart: 34 },
      { what: green, count: 7, apart: 96 },
    ],
    drizzle: '#74290f',
  },
  diablo: {
    toppings: [
      { what: on.mince, count: 40, apart: 38 },
      { what: on.pepperoni, count: 11, apart: 88 },
      { what: on.jalapeno, count: 15, apart: 62 },
      { what: red, count: 12, apart: 72 },
    ],
  },
} satisfies Record<string, PizzaRecipe>;

/**
 * The key both picks the recipe and is passed to pizza as its name. Props come before the centre
 * group, and the board or plate before the pizza.
 */
const served = (ground: Svg, under: Svg, key: keyof typeof recipes, ...around: readonly Svg[]): Svg =>
  scene(ground, ...around, centre(under, lifted(pizza(key, 246, recipes[key]))));

/**
 * The board turns around its own centre, so the angle changes the look of the board but not its
 * position.
 */
const turnedBoard = (angle: number): Svg => at(0, 0, roundBoard(282), angle);

/** Two pizzas that became one, or four. */
function shared(keys: readonly (keyof typeof recipes)[]): Svg {
  // Degrees per slice: 180 for two pizzas and 90 for four. At least two keys are needed, because a
  // single one would make the arc start and end at the same point, and SVG then draws no arc.
  const part = 360 / keys.length;
  // How far each slice moves out from the centre. Two halves at 12 each leave a gap of 24;
  // quarters use 9, which gives about 12.7 between neighbours.
  const gap = keys.length === 2 ? 12 : 9;
  return keys
    .map((key, i) => {
      // Direction of the slice's middle, in radians. Subtracting 90 makes slices start at the top:
      // the first half points right (0 degrees), the first quarter to the upper right (-45).
      const middle = ((i * part + part / 2 - 90) * Math.PI) / 180;
      // With the factor 1.1 below, the clip reaches 275, well past the pizza's 240, so only the
      // straight cuts trim it and the crust keeps its own edge.
      const r = 250;
      // Turns an angle counted clockwise from the top into the radians that cos and sin expect, as
      // y grows downwards in SVG.
      const rad = (angle: number) => ((angle - 90) * Math.PI) / 180;
      // The two cut edges of the slice; the end of one slice is the start of the next, so together
      // they cover the full circle.
      const [a, b] = [rad(i * part), rad((i + 1) * part)];
      // The wedge goes from the centre to the first edge, clockwise along the arc to the second,
      // and back. The small-arc flag fits because a slice is never wider than 180 degrees for two
      // or more keys. The id holds both the number of slices and the index, so halves and quarters
      // can appear in one document without sharing a clip.
      const clip = `<clipPath id="share-${keys.length}-${i}"><path d="M0 0L${Math.cos(a) * r * 1.1} ${Math.sin(a) * r * 1.1}A${r * 1.1} ${r * 1.1} 0 0 1 ${Math.cos(b) * r * 1.1} ${Math.sin(b) * r * 1.1}Z"/></clipPath>`;
      // The clip sits inside the moved group, so it travels with its slice. lifted wraps the
      // already clipped pizza and so works on the slice, not on the full round.
      return at(
        Math.cos(middle) * gap,
        Math.sin(middle) * gap,
        `${clip}${lifted(`<g clip-path="url(#share-${keys.length}-${i})">${pizza(key, 240, recipes[key])}</g>`)}`,
      );
    })
    .join('');
}

/**
 * Every recipe has an entry under the same name, and halves and quarters are added on top.
 */
export const pizzas: Pictures = {
  // The napkin is passed among the surroundings, ahead of the board, so it belongs under it.
  margherita: () =>
    served(
      smooth('cream'),
      turnedBoard(-58),
      'margherita',
      at(682, 55, napkin(300, '#d8392f'), 18),
      prop('tomato', 81, 670, 170, -12),
      prop('garlic', 732, 700, 130, 14),
    ),
  // Also placed in the family-dinner and movie-night combos, at scales of 0.8 and 0.92.
  pepperoni: () =>
    served(
      wooden('cocoa'),
      turnedBoard(122),
      'pepperoni',
      prop('hot-pepper', 727, 115, 160, 24),
      prop('cheese-wedge', 735, 670, 180, 10),
    ),
  'four-cheese': () =>
    served(
      smooth('night'),
      plate(284),
      'four-cheese',
      prop('cheese-wedge', 85, 145, 190, -12),
      prop('grapes', 722, 679, 190, 10),
      prop('honey-pot', 732, 115, 130, 6),
    ),
  'ham-mushroom': () =>
    served(
      smooth('pine'),
      turnedBoard(48),
      'ham-mushroom',
      prop('brown-mushroom', 78, 130, 150, -14),
      prop('brown-mushroom', 126, 730, 96, 18),
      prop('herb', 725, 115, 150, 24),
    ),
  // One fruit appears twice in different sizes and tilted in opposite directions, which avoids a
  // mirrored look.
  hawaiian: () =>
    served(
      smooth('sky'),
      paintedPlate(284, '#ffbe3d'),
      'hawaiian',
      prop('pineapple', 78, 610, 240, -16),
      prop('pineapple', 735, 130, 150, 22),
    ),
  // The combo for building your own pizza reuses this recipe, but not this picture.
  garden: () =>
    served(
      smooth('butter'),
      plate(284),
      'garden',
      prop('bell-pepper', 78, 670, 170, -12),
      prop('eggplant', 725, 130, 170, 8),
      prop('olive', 732, 700, 90),
    ),
  // The loose mushrooms use the topping's own drawing, enlarged, so they match those on the pizza.
  // Separate generator texts let the two differ.
  chanterelle: () =>
    served(
      wooden('honey'),
      at(2, -50, darkPlate(284)),
      'chanterelle',
      lying(chanterelle(randomFrom('a')), 81, 145, -24, 2.7),
      lying(chanterelle(randomFrom('b')), 134, 730, 16, 2),
      prop('herb', 727, 670, 170, 12),
    ),
  'pear-blue': () =>
    served(
      smooth('plum'),
      plate(284),
      'pear-blue',
      prop('pear', 80, 655, 190, -14),
      prop('honey-pot', 729, 130, 170, 8),
      prop('chestnut', 735, 730, 80, 20),
    ),
  seafood: () =>
    served(
      smooth('mint'),
      at(2, -50, paintedPlate(284, '#2f8fb5')),
      'seafood',
      prop('shrimp', 81, 145, 190, -10),
      prop('lemon', 725, 664, 150, 16),
    ),
  'bbq-chicken': () =>
    served(
      smooth('sand'),
      turnedBoard(-122),
      'bbq-chicken',
      prop('ear-of-corn', 729, 655, 190, 14),
      prop('poultry-leg', 78, 655, 170, -10),
    ),
  // The lime slice is drawn, not an emoji prop, so it needs a generator of its own and goes
  // through lying.
  diablo: () =>
    served(
      wooden('night'),
      at(2, -50, roundBoard(282), 58),
      'diablo',
      prop('hot-pepper', 78, 145, 180, -18),
      prop('fire', 732, 115, 130, 8),
      lying(limeSlice(randomFrom('lime')), 93, 700, 12, 1.7),
    ),
  // Slices run clockwise from the top, so pepperoni fills the right half and four-cheese the left.
  halves: () =>
    scene(
      smooth('peach'),
      prop('fork-and-knife', 732, 655, 150, 16),
      prop('herb', 78, 130, 140, -12),
      centre(plate(288), shared(['pepperoni', 'four-cheese'])),
    ),
  // In the same clockwise order, margherita lands at the upper right, garden at the lower right,
  // diablo at the lower left and hawaiian at the upper left.
  quarters: () =>
    scene(
      smooth('lilac'),
      prop('tomato', 78, 670, 150, -10),
      prop('brown-mushroom', 735, 130, 140, 14),
      centre(turnedBoard(-54), shared(['margherita', 'garden', 'diablo', 'hawaiian'])),
    ),
};
