/*
 * Draws pizzas from above, along with the toppings, sauces and dough they are made of. A recipe
 * goes through pizza, which stacks dough, sauce, cheese, toppings and drizzle in that order, all
 * at a radius of 250, and scales the result once. One generator, seeded by the pizza's key, is
 * passed down through every step, so adding, dropping or reordering a step changes the look of
 * those after it. Toppings are functions that draw one piece around 0, 0; strewn repeats them
 * across the disc, and one draws a single piece for use elsewhere.
 */
import { emoji } from './emoji';
import {
  at,
  between,
  circle,
  ellipse,
  faded,
  line,
  linear,
  lit,
  type Point,
  path,
  pick,
  type Random,
  radial,
  randomFrom,
  resting,
  roundish,
  type Svg,
  scatter,
} from './svg';

/**
 * Draws one piece around 0, 0 and leaves placing, turning and sizing to the caller. Those that
 * ignore the generator look the same every time.
 */
export type Topping = (random: Random) => Svg;

/** A single piece. */
export const one = (what: Topping, seed = 'one'): Svg => what(randomFrom(seed));

export const pepperoni: Topping = (random) => {
  // Specks stay within 19 units of the middle of a slice 29 in radius, which keeps the rim clean.
  const specks = scatter(random, 6, 19, 7).map(([x, y]) =>
    circle(x, y, between(random, 1.5, 3), '#f3a08a', 'opacity="0.7"'),
  );
  return circle(0, 0, 29, lit('#e4553c', '#c22d20@0.6', '#8e1a14@1')) + specks.join('');
};

export const mushroom: Topping = () =>
  path(
    'M-24 2C-24 -16 -12 -24 0 -24S24 -16 24 2C24 9 14 8 9 5C7 12 9 20 6 23C3 26 -3 26 -6 23C-9 20 -7 12 -9 5C-14 8 -24 9 -24 2Z',
    linear(['#f7ead6', '#d9bd98']),
  ) + line('M-17 -1C-12 -13 12 -13 17 -1', '#a97f55', 3.5, 'opacity="0.65"');

export const olive: Topping = () => circle(0, 0, 12, lit('#5b5167', '#2a2233')) + circle(0, 0, 5, '#c78b3a');

/**
 * The small turn comes on top of the one from strewn and matters most for leaves that are laid
 * upright.
 */
export const basil: Topping = (random) =>
  at(
    0,
    0,
    path('M0 -26C16 -18 18 8 0 26C-18 8 -16 -18 0 -26Z', lit('#67b653', '#2f7d35', '#1e5d28')) +
      line('M0 -21V21M0 -8L8 -14M0 -8L-8 -14M0 5L9 -2M0 5L-9 -2', '#b7e0a0', 1.6, 'opacity="0.6"'),
    between(random, -20, 20),
  );

export const tomato: Topping = () => {
  // The seed is drawn 13 above the centre, so turning it around 0, 0 by steps of 60 degrees makes
  // the ring of six.
  const seeds = [0, 60, 120, 180, 240, 300].map((angle) =>
    at(0, 0, ellipse(0, -13, 5, 7.5, '#ffb08a'), angle),
  );
  return (
    circle(0, 0, 27, lit('#f4553f', '#c9281f')) +
    circle(0, 0, 22.5, '#ee6a4c') +
    seeds.join('') +
    circle(0, 0, 5, '#f7977a')
  );
};

export const mozzarella: Topping = (random) =>
  path(roundish(random, 36, 30, 0.12, 9), lit('#ffffff', '#fff6dd', '#f3dca6')) +
  faded(0.5, ellipse(-9, -9, 11, 6, '#ffffff'));

/**
 * Called with colours first to get a topping. The coloured stroke is narrower than the dark one
 * and shifted slightly up, so the dark shows mainly along the lower edge.
 */
export const pepper =
  (color: string, dark: string): Topping =>
  (random) =>
    at(
      0,
      0,
      line('M-20 9C-12 -14 12 -14 20 9', dark, 10) + line('M-20 7C-12 -15 12 -15 20 7', color, 6),
      between(random, 0, 360),
    );

/**
 * The outer ring appears on about half the pieces; the generator is asked either way, so what
 * follows does not depend on the outcome.
 */
export const onion: Topping = (random) =>
  line('M-21 8C-14 -15 14 -15 21 8', '#a0426f', 5) +
  line('M-16 9C-10 -8 10 -8 16 9', '#e9c3d5', 4) +
  (random() > 0.5 ? line('M-26 5C-18 -20 18 -20 26 5', '#c77a9f', 2.5) : '');

export const bacon: Topping = () =>
  line('M-28 4C-18 -12 -10 12 0 0S18 -12 28 2', '#9d2f25', 17) +
  line('M-28 1C-18 -15 -10 9 0 -3S18 -15 28 -1', '#f2b79b', 4) +
  line('M-27 9C-18 -6 -10 18 0 6S18 -6 27 8', '#d76a55', 3);

export const chicken: Topping = (random) =>
  path(roundish(random, 23, 16, 0.18, 8), lit('#fbe6bf', '#e2b06a', '#b87a35')) +
  line('M-12 -3L-6 7M0 -7L6 5M10 -6L14 2', '#9c5f26', 3, 'opacity="0.55"');

export const ham: Topping = (random) =>
  path(roundish(random, 23, 19, 0.12, 7), lit('#ffc4bd', '#f2938b', '#d66f6a')) +
  faded(0.35, line('M-10 -4L8 -8M-8 5L10 2', '#ffffff', 3));

export const pineapple: Topping = () =>
  path(
    'M-21 12L-11 -15C-4 -19 4 -19 11 -15L21 12C10 20 -10 20 -21 12Z',
    lit('#ffec8f', '#f8c83a', '#d99a1b'),
  ) + line('M-7 -13L-11 13M7 -13L11 13M0 -15V15', '#d9981b', 2, 'opacity="0.55"');

export const jalapeno: Topping = () =>
  circle(0, 0, 15, lit('#84c04b', '#3d7d2b')) +
  circle(0, 0, 10.5, '#cfe6a0') +
  circle(-3.5, -2, 2.4, '#f6f3d0') +
  circle(4, 1, 2.4, '#f6f3d0') +
  circle(-1, 5, 2.4, '#f6f3d0');

export const corn: Topping = () => ellipse(0, 0, 7, 6, lit('#ffe97a', '#efb021'));

export const arugula: Topping = (random) =>
  at(
    0,
    0,
    path(
      'M0 30C-2 14 -8 14 -13 8C-7 8 -5 5 -4 1C-10 1 -14 -4 -15 -9C-8 -7 -5 -9 -4 -13C-4 -22 -2 -28 0 -31C2 -28 4 -22 4 -13C5 -9 8 -7 15 -9C14 -4 10 1 4 1C5 5 7 8 13 8C8 14 2 14 0 30Z',
      lit('#7cbf57', '#35803a'),
    ) + line('M0 26V-22', '#c4e3a9', 1.8, 'opacity="0.7"'),
    between(random, 0, 360),
  );

export const shavings: Topping = (random) =>
  at(
    0,
    0,
    path('M-24 -5C-10 -13 10 -13 24 -7L22 5C8 -2 -8 -1 -21 7Z', linear(['#fffbe9', '#f0d999'])),
    between(random, 0, 360),
  );

export const blueCheese: Topping = (random) =>
  path(roundish(random, 18, 15, 0.2, 8), lit('#ffffff', '#f3efdc', '#d6d3bd')) +
  circle(-5, 2, 3.4, '#6f93a8') +
  circle(5, -4, 2.6, '#6f93a8') +
  circle(6, 5, 2, '#86a9ba');

export const pear: Topping = () =>
  path(
    'M0 -29C9 -29 10 -14 15 -4C22 10 15 25 0 25S-22 10 -15 -4C-10 -14 -9 -29 0 -29Z',
    lit('#fdf6cf', '#eedb8c', '#c9ab4d'),
  ) + ellipse(0, 9, 4, 6, '#b78a3f');

export const walnut: Topping = (random) =>
  path(roundish(random, 12, 10, 0.16, 8), lit('#d29b62', '#8e5a2c')) +
  line('M-7 0C-3 -5 3 5 7 0', '#5f3917', 2);

export const mince: Topping = (random) => path(roundish(random, 11, 9, 0.2, 7), lit('#a9663f', '#6a3419'));

export const salmon: Topping = () =>
  path('M-27 -4C-14 -18 14 -18 27 -4C18 12 -18 12 -27 -4Z', linear(['#ffab7c', '#f07c4c'])) +
  line(
    'M-15 -9C-12 -3 -12 1 -14 5M-3 -13C0 -4 0 2 -2 8M10 -12C13 -4 12 1 10 6',
    '#ffe0cc',
    3,
    'opacity="0.85"',
  );

/**
 * The emoji is drawn on a grid of 32, so a size of 58 enlarges it about 1.8 times.
 */
export const shrimp: Topping = (random) => at(0, 0, emoji('fried-shrimp', 58), between(random, -60, 60));

export const yolk: Topping = (random) =>
  path(roundish(random, 40, 36, 0.1, 10), '#fffdf6') +
  circle(0, 0, 17, lit('#ffd54a', '#f39a16')) +
  faded(0.7, ellipse(-5, -6, 5, 3, '#fff3c0'));

export const tomatoDrops: Topping = () =>
  circle(0, 0, 16, lit('#ff7a5c', '#d92f22')) + faded(0.6, ellipse(-5, -5, 4.5, 3, '#ffd2c4'));

export const zucchini: Topping = () =>
  circle(0, 0, 21, '#4f8f3c') +
  circle(0, 0, 18, lit('#f1f3c4', '#cfdc92')) +
  circle(-5, -3, 2, '#b8c77b') +
  circle(5, -4, 2, '#b8c77b') +
  circle(0, 6, 2, '#b8c77b');

/** How many of a topping, how far apart and how far from the middle, as a part of the pizza's radius. */
export interface Strewn {
  readonly what: Topping;
  /**
   * Passed to scatter as the number of pieces wanted.
   */
  readonly count: number;
  /**
   * Distance in drawing units, 60 if left out. Unlike reach it is not multiplied by the radius, so
   * on the 250 disc of pizza it means 60 of 250.
   */
  readonly apart?: number;
  /**
   * Fraction of the radius, 0.72 if left out: 180 units on a radius of 250.
   */
  readonly reach?: number;
  /** Lies as it falls, instead of upright. */
  readonly turned?: boolean;
}

export function strewn(
  random: Random,
  r: number,
  { what, count, apart = 60, reach = 0.72, turned = true }: Strewn,
): Svg {
  // For each piece the topping uses the generator first, then the turn, then the size. An upright
  // topping skips the turn, so changing that flag also alters the pieces after it. The turn and
  // size are applied inside resting, so its effect is not turned along with the piece.
  return scatter(random, count, r * reach, apart)
    .map(([x, y]) =>
      resting(at(x, y, what(random), turned ? between(random, 0, 360) : 0, between(random, 0.92, 1.08))),
    )
    .join('');
}

export interface Sauce {
  readonly color: string;
  readonly edge: string;
}

/**
 * The sauce used when a recipe names none.
 */
export const tomatoSauce: Sauce = { color: '#d8492b', edge: '#b5301d' };
export const creamSauce: Sauce = { color: '#fbeecb', edge: '#ecd19a' };

/** The baked dough of a pizza, from above. */
export function dough(
  random: Random,
  r: number,
  [light, gold, brown]: readonly [string, string, string] = ['#f3c27c', '#e2a055', '#b66c2b'],
): Svg {
  // One bubble in each of 16 equal sectors, moved by up to 0.7 of a sector, so they look uneven
  // but never bunch up completely.
  const bubbles = Array.from({ length: 16 }, (_, i) => {
    // For i 4 and a random value of 0.5 this is 4.35 sixteenths of a circle, about 97.9 degrees.
    const angle = ((i + random() * 0.7) / 16) * 2 * Math.PI;
    const reach = r * between(random, 0.925, 0.95);
    const size = between(random, 6, 15);
    // The extra 90 degrees lays the long side of the bubble along the rim instead of pointing it
    // at the centre.
    return at(
      Math.cos(angle) * reach,
      Math.sin(angle) * reach,
      ellipse(
        0,
        0,
        size * 1.5,
        size * 0.7,
        random() > 0.45 ? '#a35a22' : '#fbe2b0',
        `opacity="${between(random, 0.25, 0.6)}"`,
      ),
      (angle * 180) / Math.PI + 90,
    );
  });
  // The brown disc at 0.88 r is a shadow at the foot of the crust. In pizza the sauce reaches
  // 0.855 r, so about 6 units of it stay visible at a radius of 250.
  return (
    path(roundish(random, r, r, 0.012, 22), radial(`${light}@0.8`, `${gold}@0.93`, `${brown}@1`)) +
    bubbles.join('') +
    path(roundish(random, r * 0.88, r * 0.88, 0.014, 20), brown, 'opacity="0.4"')
  );
}

/**
 * The cheese ends at about 0.82 r, inside the sauce, so a band of sauce shows around it. Spot
 * centres stay within 0.78 r. The spots are made before the base and painted after it.
 */
export function cheese(random: Random, r: number): Svg {
  const spots = scatter(random, 26, r * 0.78, 42).map(([x, y]) =>
    at(
      x,
      y,
      path(
        roundish(random, between(random, 9, 26), between(random, 7, 18), 0.25, 8),
        pick(random, ['#fff3c4', '#fff7d6', '#f2b654', '#e99e3d']),
        `opacity="${between(random, 0.35, 0.75)}"`,
      ),
    ),
  );
  return (
    path(roundish(random, r * 0.82, r * 0.82, 0.03, 24), radial('#ffe59a', '#fbd270@0.7', '#f0b04a@1')) +
    spots.join('')
  );
}

export interface PizzaRecipe {
  readonly sauce?: Sauce;
  /**
   * Cheese is left out just for an explicit false; leaving the field out gives cheese.
   */
  readonly cheese?: boolean;
  /**
   * Strewn in list order, so later toppings lie on earlier ones.
   */
  readonly toppings: readonly Strewn[];
  /** Lines of a sauce poured over it all. */
  readonly drizzle?: string;
}

/** A whole pizza from above, centred at 0, 0. */
export function pizza(key: string, r: number, recipe: PizzaRecipe): Svg {
  const random = randomFrom(`pizza ${key}`);
  const sauce = recipe.sauce ?? tomatoSauce;
  // Toppings have fixed sizes, so the whole pizza is built at 250 and scaled at the end: a radius
  // of 125 halves everything, toppings included.
  const scale = r / 250;
  // Made first though painted last. It therefore uses the generator before the dough does, and
  // adding a drizzle changes the look of the whole pizza.
  const drizzle = recipe.drizzle ? poured(random, 250, recipe.drizzle) : '';
  // The array is filled from top to bottom, which fixes both the paint order and the order in
  // which the parts use the generator.
  return `<g transform="scale(${scale})">${[
    dough(random, 250),
    path(
      roundish(random, 250 * 0.855, 250 * 0.855, 0.016, 22),
      radial(`${sauce.color}@0.9`, `${sauce.edge}@1`),
    ),
    recipe.cheese === false ? '' : cheese(random, 250),
    ...recipe.toppings.map((topping) => strewn(random, 250, topping)),
    drizzle,
  ].join('')}</g>`;
}

/** Sauce poured back and forth across a disc. */
export function poured(random: Random, r: number, color: string): Svg {
  // Seven steps make eight turning points, from 0.66 r above the middle to 0.66 r below it.
  const rows = 7;
  const points: Point[] = [];
  for (let i = 0; i <= rows; i++) {
    const y = -r * 0.66 + (i / rows) * r * 1.32;
    // Half the width of a circle of 0.74 r at this height, which keeps the sauce off the crust.
    // With r 250 the first row is at y -165 and half is about 84.
    const half = Math.sqrt(Math.max(0, (r * 0.74) ** 2 - y ** 2));
    // Even rows end on the left and odd ones on the right, which makes the zigzag.
    points.push([i % 2 ? half : -half, y + between(random, -6, 6)]);
  }
  // S mirrors the previous control point, so the turns come out rounded without a second control
  // point being given.
  const d = points.map(([x, y], i) => (i === 0 ? `M${x} ${y}` : `S${x * 1.02} ${y - 14} ${x} ${y}`)).join('');
  return at(0, 0, line(d, color, 7, 'opacity="0.92"'), between(random, 15, 50));
}
