/*
 * Draws burgers from the side, standing on a counter, and wraps from above, lying on a slate. The
 * ready-made burgers go through served(), which sets wall, side items, board and burger in that
 * order. Own-burger stacks loose layers by hand instead. Wraps take a filling from stuffing() and
 * fold bread and paper around it.
 */
import { cucumber, limeSlice } from '../bowls';
import * as b from '../burgers';
import { burger } from '../burgers';
import { emoji } from '../emoji';
import * as on from '../pizza';
import { centre, counter, lying, prop, SHELF, SIZE, scene, standing } from '../scene';
import { sauceDish } from '../servings';
import { at, box, circle, lifted, line, linear, lit, path, randomFrom, resting, type Svg } from '../svg';
import { slate, type Table, table } from '../tableware';

/** A wooden board from the side, to stand on. */
const stand = (half = 240): Svg =>
  at(0, 0, lifted(box(-half, -4, half * 2, 30, 15, linear(['#e9b47c', '#b5753c']))));

/**
 * The foot of the pole is the origin, so at() plants the flag by its foot and tilts it around that
 * point.
 */
const flag = (color: string): Svg =>
  line('M0 0V-96', '#c99a5e', 6) + path('M2 -96L58 -80L2 -62Z', linear([color, color]));

/**
 * The board's top edge is 4 above its origin, so at 636 it lies at 632, exactly where the burger
 * stands. Move the two together, or the burger floats or sinks. Side items come first and pass
 * behind both.
 */
const served = (wall: Table, top: Table, drawing: Svg, ...around: readonly Svg[]): Svg =>
  scene(counter(wall, top), ...around, at(400, 636, stand(270), 0, 1), at(400, 632, drawing, 0, 1.36));

/** A flat cake folded around its filling, lying on the table. */
const wrap = (key: string, filling: Svg, paper: string): Svg => {
  // The right end is at about x 176, where the filling is placed; the left end is later hidden by
  // the paper.
  const bread = path(
    'M-236 -58C-150 -84 60 -84 176 -66C214 -60 214 60 176 66C60 84 -150 84 -236 58Z',
    lit('#ffe9bd', '#eebf74', '#c08338'),
  );
  // Spots follow a fixed pattern: heights cycle through -30, 0 and 30 while radii alternate
  // between 9 and 15, so all wraps are toasted alike.
  const toast = [-150, -104, -52, 10, 60, 110]
    .map((x, i) => circle(x, (i % 3) * 30 - 30, 9 + (i % 2) * 6, '#a95d19', 'opacity="0.45"'))
    .join('');
  // The filling covers the bread's right end, and the paper then covers its left part. The white
  // line retraces the paper's curved edge, so both curves must change together.
  return lifted(
    bread +
      toast +
      `<clipPath id="${key}"><path d="M160 -70C214 -66 226 70 160 70C196 40 196 -40 160 -70Z"/></clipPath>` +
      at(176, 0, filling, 0, 1) +
      path('M-262 -66L-30 -84C-56 -40 -20 20 -46 84L-262 66Z', linear([paper, '#ffffff', paper])) +
      line('M-30 -84C-56 -40 -20 20 -46 84', '#ffffff', 4, 'opacity="0.8"'),
  );
};

/**
 * Needs at least one topping: with an empty list, i % 0 is NaN and there is nothing to call.
 */
const stuffing = (things: readonly on.Topping[]): Svg => {
  // The key depends only on the number of toppings, so two lists of four get the same key and
  // differ through their contents and order.
  const random = randomFrom(`stuffing ${things.length}`);
  // Sixteen pieces form a column from y -63 to 63, about the height of the bread's open end. The
  // toppings take turns, x steps through -12, 4 and 20, and each piece is turned 47 degrees
  // further than the last.
  return Array.from({ length: 16 }, (_, i) =>
    resting(
      at((i % 3) * 16 - 12, (i - 7.5) * 8.4, (things[i % things.length] as on.Topping)(random), i * 47, 0.95),
    ),
  ).join('');
};

/**
 * Ignores the random source, so the bits are identical until stuffing() turns and shifts them.
 */
const lettuceBit: on.Topping = () =>
  path('M-26 0C-20 -18 -8 -10 0 -20C8 -10 20 -18 26 0C16 16 -16 16 -26 0Z', lit('#b5e36f', '#4f9b39'));

export const burgers: Readonly<Record<string, () => Svg>> = {
  'classic-burger': () =>
    served(
      'peach',
      'cocoa',
      burger('classic', b.brioche, [b.lettuce, b.tomatoes, b.onions, b.cheese(), b.patty(), b.pickles]),
      at(93, SHELF - 34, lifted(emoji('french-fries', 180))),
      at(712, SHELF - 34, lifted(emoji('cup-with-straw', 190))),
    ),
  'double-cheese': () =>
    served(
      'brick',
      'night',
      burger('double', b.brioche, [b.baconStrips, b.cheese(), b.patty(), b.cheese(), b.patty(), b.pickles]),
      at(93, SHELF - 20, lifted(emoji('cheese-wedge', 170))),
      at(712, SHELF - 34, lifted(emoji('beer-mug', 200))),
    ),
  'chicken-burger': () =>
    served(
      'butter',
      'honey',
      burger('chicken', b.plainBun, [
        b.dripping('#fffdf0', '#ecdfb5'),
        b.lettuce,
        b.tomatoes,
        b.crispy,
        b.lettuce,
      ]),
      at(93, SHELF - 22, lifted(emoji('poultry-leg', 150)), -10),
      at(712, SHELF - 36, lifted(emoji('french-fries', 180))),
    ),
  'mushroom-burger': () =>
    served(
      'pine',
      'cocoa',
      burger('mushroom', b.brioche, [
        b.dripping('#f7e9c9', '#d9bd88'),
        b.mushrooms,
        b.cheese('#fff3cf', '#ecd08a'),
        b.patty(),
        b.onions,
        b.lettuce,
      ]),
      at(93, SHELF - 16, lifted(emoji('brown-mushroom', 140)), -8),
      at(712, SHELF - 10, lifted(emoji('brown-mushroom', 110)), 10),
    ),
  'fish-burger': () =>
    served(
      'sky',
      'sand',
      burger('fish', b.blackBun, [
        b.dripping('#fffdf0', '#e3ecc0'),
        b.pickles,
        b.crispy,
        b.cheese(),
        b.lettuce,
      ]),
      at(93, SHELF - 20, lifted(emoji('lemon', 130))),
      at(712, SHELF - 32, lifted(emoji('shrimp', 150))),
    ),
  'falafel-burger': () =>
    served(
      'mint',
      'pine',
      burger('falafel', b.plainBun, [
        b.lettuce,
        b.dripping('#ffffff', '#e9efe0'),
        b.onions,
        b.tomatoes,
        b.falafelPatty,
        b.lettuce,
      ]),
      at(93, SHELF - 20, lifted(emoji('falafel', 150))),
      at(712, SHELF - 30, lifted(emoji('leafy-green', 160))),
    ),
  'own-burger': () => {
    // Heights are measured upwards from the shelf, so the lid at -320 ends up at y 280. The list
    // runs from top to bottom and is drawn in that order, so a lower layer paints over the one
    // above it where they overlap.
    const parts: readonly (readonly [number, Svg])[] = [
      [-320, burger('lid', b.brioche, [], 150)],
      [-236, at(0, 0, b.lettuce.draw(randomFrom('1'), 140))],
      [-200, at(0, 0, b.tomatoes.draw(randomFrom('2'), 140))],
      [-160, at(0, 0, b.cheese().draw(randomFrom('3'), 140))],
      [-116, at(0, 0, b.patty().draw(randomFrom('4'), 140))],
    ];
    // The lower bun ends at -2 and the board begins at -4, so they overlap by 2 and no gap shows.
    // The flag comes last to stand in front of the lid.
    return scene(
      counter('lilac', 'plum'),
      standing(
        400,
        stand(),
        at(0, 0, lifted(box(-156, -46, 312, 44, 20, linear([b.brioche.light, b.brioche.dark])))),
        ...parts.map(([y, drawing]) => at(0, y, lifted(drawing))),
        at(104, -396, flag('#d8392f'), 8),
      ),
      at(93, SHELF - 18, lifted(emoji('bacon', 130)), -8),
      at(712, SHELF - 18, lifted(emoji('egg', 100))),
      at(126, 220, lifted(emoji('onion', 110)), -8),
      at(682, 230, lifted(emoji('hot-pepper', 120)), 12),
    );
  },
  'chicken-wrap': () =>
    scene(
      table('honey', SIZE, SIZE),
      prop('poultry-leg', 78, 145, 130, -8),
      prop('tomato', 78, 685, 110, 8),
      centre(
        slate(660, 400),
        at(
          -30,
          -64,
          wrap('w1', stuffing([on.chicken, lettuceBit, on.tomatoDrops, on.onion]), '#e8574a'),
          -7,
          0.92,
        ),
        at(
          -10,
          92,
          wrap('w2', stuffing([lettuceBit, on.chicken, on.onion, on.tomatoDrops]), '#e8574a'),
          5,
          0.92,
        ),
      ),
      at(666, 142, sauceDish('#fff6dc', '#ecd18c', 54)),
    ),
  'falafel-wrap': () =>
    scene(
      table('pine', SIZE, SIZE),
      prop('falafel', 78, 145, 130, -8),
      prop('herb', 78, 685, 120, 8),
      lying(limeSlice(randomFrom('l')), 732, 685, 0, 1.6),
      centre(
        slate(660, 400),
        at(
          -30,
          -64,
          wrap('w3', stuffing([on.mince, cucumber, lettuceBit, on.tomatoDrops]), '#57a860'),
          -7,
          0.92,
        ),
        at(
          -10,
          92,
          wrap('w4', stuffing([lettuceBit, on.mince, on.tomatoDrops, on.onion]), '#57a860'),
          5,
          0.92,
        ),
      ),
      at(666, 142, sauceDish('#ffffff', '#dfe9d0', 54)),
    ),
};
