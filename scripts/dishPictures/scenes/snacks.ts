/*
 * Builds pictures of snacks and sauces as SVG text, one function per picture, called only when
 * that picture is wanted. Each snack is composed by hand: background and props in table
 * coordinates, then a centre group with the board or plate first and the food and sauce dishes on
 * top. The four sauces differ only in colours, prop and garnish, so they share one layout
 * function. Random variation comes from sources made from key strings, either directly or inside
 * the heap helper.
 */
import { dill } from '../bowls';
import * as cooked from '../hot';
import * as on from '../pizza';
import { centre, type Pictures, prop, scene, smooth, wooden } from '../scene';
import { heap, sauceDish } from '../servings';
import {
  at,
  between,
  box,
  circle,
  ellipse,
  faded,
  line,
  linear,
  lit,
  path,
  randomFrom,
  resting,
  roundish,
  type Svg,
} from '../svg';
import { board, darkPlate, napkin, plate, slate, type Table } from '../tableware';

/**
 * Piles up count fries with their origins inside a width by height box centred on (0, 0). For
 * fries(64, 300, 220) that means x from -150 to 150 and y from -110 to 110; the tips can reach
 * beyond the box.
 */
const fries = (count: number, width: number, height: number): Svg => {
  // One source serves the whole pile. Creating it inside the loop would start again from the same
  // key for each fry. The key holds the count but not the width or height.
  const own = randomFrom(`fries ${count}`);
  // Arguments are evaluated left to right, so each fry takes x, then y, then its shape from the
  // shared source. Swapping them, or adding another draw, changes what the later fries receive.
  return Array.from({ length: count }, () =>
    at(
      between(own, -width / 2, width / 2),
      between(own, -height / 2, height / 2),
      resting(cooked.frenchFry(own)),
      0,
      1.05,
    ),
  ).join('');
};

/**
 * In 'cheese-sticks' the step of 66 leaves 12 units between sticks 54 wide, with x running from
 * -212 to 118 and the sauce dish beyond at 236. The tilt alternates between 4 and -4; for i = -1
 * the remainder is -1, which still counts as true. Only the stick with i = 1, at x = -14, gets the
 * melted end.
 */
export const snacks: Pictures = {
  // The pile is shifted 40 to the left, so fry origins span x from -190 to 110 and leave room for
  // the two dishes at 206.
  fries: () =>
    scene(
      smooth('brick'),
      prop('potato', 78, 145, 130, -8),
      prop('salt', 78, 685, 120, 10),
      centre(
        board(600, 420),
        at(-40, 0, fries(64, 300, 220)),
        at(206, -80, sauceDish('#ff7a5f', '#c9281f')),
        at(206, 84, sauceDish('#fff3c9', '#ecd18c')),
      ),
    ),
  wedges: () =>
    scene(
      wooden('pine'),
      prop('potato', 78, 145, 130, -8),
      prop('garlic', 78, 685, 110, 10),
      prop('herb', 735, 145, 130, 10),
      centre(
        darkPlate(278),
        heap('wedges', 30, 176, 54, (r) => at(0, 0, cooked.potatoWedge(r), between(r, 0, 360), 1.15)),
        sauceDish('#fff6dc', '#e8cf94', 66),
        on.strewn(randomFrom('we'), 200, { what: dill, count: 12, apart: 60 }),
      ),
    ),
  nuggets: () =>
    scene(
      smooth('honey'),
      at(666, 730, napkin(290, '#d8392f'), 20),
      prop('poultry-leg', 78, 145, 140, -8),
      centre(
        slate(600, 420),
        at(
          -70,
          0,
          heap(
            'nuggets',
            11,
            160,
            88,
            (r) =>
              path(roundish(r, 58, 46, 0.12, 9), lit('#ffe0a0', '#f2a338', '#b8691d')) +
              faded(
                0.5,
                circle(-14, 10, 5, '#a95d19') + circle(18, -8, 6, '#ffe9bd') + circle(6, 18, 4, '#a95d19'),
              ),
          ),
        ),
        at(204, -78, sauceDish('#ffc93f', '#e08a12')),
        at(204, 84, sauceDish('#a4441c', '#5a1c08')),
      ),
    ),
  'onion-rings': () =>
    scene(
      smooth('plum'),
      prop('onion', 78, 145, 140, -8),
      prop('beer-mug', 735, 160, 150, 6),
      centre(
        plate(278),
        at(
          -20,
          0,
          heap('rings', 13, 168, 84, (r) => {
            // Drawn once per ring and shared by all three circles, which keeps the strokes
            // aligned. With size 50 the dark stroke covers radii 35 to 65 and the lighter one 38
            // to 62, leaving a 3 unit rim on both sides. The fill is 'none', so whatever lies
            // below shows through the hole.
            const size = between(r, 46, 64);
            return (
              circle(0, 0, size, 'none', 'stroke="#b8691d" stroke-width="30"') +
              circle(0, 0, size, 'none', 'stroke="#f5b04a" stroke-width="24"') +
              circle(-2, -3, size, 'none', 'stroke="#ffdc92" stroke-width="8" stroke-dasharray="9 15"')
            );
          }),
        ),
        at(120, 110, sauceDish('#fff3c9', '#ecd18c')),
      ),
    ),
  'cheese-sticks': () =>
    scene(
      smooth('cream'),
      prop('cheese-wedge', 78, 145, 150, -8),
      prop('tomato', 78, 685, 110, 8),
      centre(
        board(620, 420),
        ...[-2, -1, 0, 1, 2, 3].map((i) =>
          at(
            i * 66 - 80,
            0,
            resting(
              box(-27, -140, 54, 280, 27, linear(['#ffd587', '#e9972e', '#b5661a'], 0)) +
                [-100, -60, -20, 20, 60, 100]
                  .map(
                    (y) =>
                      circle((y % 40) / 4 - 4, y, 6, '#ffe9bd', 'opacity="0.7"') +
                      circle(10, y + 18, 5, '#a95d19', 'opacity="0.6"'),
                  )
                  .join('') +
                (i === 1
                  ? path('M-27 60H27V150C10 176 -10 176 -27 150Z', lit('#fffbe2', '#ffe486', '#efb935'))
                  : ''),
            ),
            i % 2 ? 4 : -4,
          ),
        ),
        at(236, 90, sauceDish('#e4553c', '#9c1c12')),
      ),
    ),
  // The bread box starts at (-226, -150) and measures 452 by 300, so it is centred on the origin
  // like the toppings strewn over it. Changing its size means changing its corner too. Dimples
  // come first so that tomato, olive and rosemary lie over them.
  focaccia: () =>
    scene(
      wooden('sand'),
      prop('herb', 78, 145, 140, -8),
      prop('olive', 735, 685, 100, 0),
      prop('garlic', 78, 685, 110, 0),
      centre(
        at(0, 0, board(640, 430)),
        resting(box(-226, -150, 452, 300, 74, lit('#ffe3a8', '#f0b862', '#c58035'))),
        on.strewn(randomFrom('fo'), 250, {
          what: () => ellipse(0, 0, 17, 13, '#c9853a', 'opacity="0.7"'),
          count: 26,
          apart: 62,
          reach: 0.56,
        }),
        on.strewn(randomFrom('fo2'), 250, { what: on.tomatoDrops, count: 9, apart: 84, reach: 0.54 }),
        on.strewn(randomFrom('fo3'), 250, { what: on.olive, count: 8, apart: 84, reach: 0.54 }),
        on.strewn(randomFrom('fo4'), 250, {
          // Rosemary is drawn without a random source and shrunk to 0.32, so the sprigs differ
          // only in how they are strewn.
          what: () => at(0, 0, cooked.rosemary(), 0, 0.32),
          count: 14,
          apart: 60,
          reach: 0.56,
        }),
      ),
    ),
  'garlic-sauce': () => sauce('mint', 'garlic', ['#fffdf0', '#f0e3bb'], dill),
  'cheese-sauce': () => sauce('honey', 'cheese-wedge', ['#ffd75a', '#eda01c'], on.jalapeno),
  'bbq-sauce': () => sauce('cocoa', 'fire', ['#b8501f', '#6a2308'], on.onion),
  'tomato-sauce': () => sauce('rose', 'tomato', ['#f4553f', '#b8281b'], on.basil),
};

/**
 * Shared layout of the sauce pictures. The type of name follows the first parameter of prop, so a
 * name that prop rejects fails at compile time. colors has to stay a two-element tuple: it is
 * spread before 216, and a plain array would no longer guarantee that the size lands in third
 * place.
 */
function sauce(
  color: Table,
  name: Parameters<typeof prop>[0],
  colors: readonly [string, string],
  garnish: on.Topping,
): Svg {
  // The same prop appears twice, large at the top left and small at the bottom right. The pale
  // swirl comes before the garnish so that it tints the sauce and not the pieces. The key includes
  // the name, as in 'garlic sauce', which gives the four sauces separate random sources.
  return scene(
    smooth(color),
    prop(name, 110, 175, 170, -10),
    prop(name, 699, 655, 130, 14),
    centre(
      at(0, 0, sauceDish(...colors, 216)),
      line(
        'M-96 30C-110 -84 40 -118 84 -40C112 36 -4 84 -34 22C-46 -14 6 -34 24 -6',
        '#ffffff',
        17,
        'opacity="0.3"',
      ),
      on.strewn(randomFrom(`${name} sauce`), 130, { what: garnish, count: 5, apart: 66 }),
    ),
  );
}
