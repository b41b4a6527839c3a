/*
 * Builds salads and grain bowls as SVG text, one function per dish, and nothing is drawn until
 * that function is called. A scene combines a background, props placed in table coordinates and a
 * centre group whose own origin is the middle of the dish. Inside that group the drawings run from
 * bottom to top, because SVG paints later elements over earlier ones: plate or bowl, greens or
 * grains, toppings, garnish. Toppings are functions that take a random source, and each scattered
 * layer of a dish passes its own key string, such as 'ca', 'ca2' and 'ca3'.
 */
import {
  crouton,
  cube,
  cucumber,
  dill,
  dollop,
  grains,
  greens,
  halfEgg,
  limeSlice,
  purpleLeaf,
  seeds,
  wedge,
} from '../bowls';
import * as on from '../pizza';
import { centre, lying, type Pictures, prop, scene, smooth, wooden } from '../scene';
import { carrot, chickenSlices, sprinkled } from '../servings';
import { at, circle, lifted, lit, path, randomFrom, resting, roundish, scatter } from '../svg';
import { bowl, darkPlate, plate } from '../tableware';

/**
 * Two bowls here split their surface into wedges given by start and end angle, with 4 degrees free
 * between neighbours. In 'poke-salmon' the spans are 84, 66, 66, 62 and 62, together 340, and five
 * gaps of 4 complete the 360. Its last wedge ends at 206, the same direction as -154, so it stops
 * 4 short of the first one at -150. 'bowl-chicken' closes the same way, from 186 (or -174) to
 * -170. Widening one wedge therefore means narrowing another, or two fillings overlap.
 */
export const salads: Pictures = {
  // Croutons come before the chicken, shavings and tomato after it, so the slices can hide some
  // croutons but still carry toppings of their own. Toppings like crouton are passed without
  // parentheses, because the helper calls them itself with a random source. A call such as
  // cube('#ffffff', '#e6e2d6', 46) is no exception: it returns the topping function, already set
  // to those colours.
  caesar: () =>
    scene(
      smooth('butter'),
      prop('cheese-wedge', 78, 145, 160, -12),
      prop('egg', 81, 700, 100, 8),
      prop('lemon', 732, 700, 120, 14),
      centre(
        plate(276),
        greens('caesar', 206),
        sprinkled(crouton, 14, 64, 0.78, 'ca'),
        chickenSlices(),
        sprinkled(on.shavings, 9, 80, 0.74, 'ca2'),
        sprinkled(on.tomatoDrops, 7, 90, 0.84, 'ca3'),
      ),
    ),
  // The greens are handed to the bowl as its contents here, whereas the plate dishes list them as
  // the next layer. Tomato, cucumber and olive are wrapped in small functions that pass the random
  // source r on and enlarge the piece, 1.35 times for tomato. Wrapping at (0, 0) scales the piece
  // around its own origin, so it grows without shifting from the spot where it is scattered.
  greek: () =>
    scene(
      smooth('sky'),
      prop('olive', 81, 145, 110),
      prop('tomato', 78, 700, 130, -8),
      prop('bell-pepper', 732, 145, 150, 12),
      prop('cucumber', 735, 685, 150, 20),
      centre(
        bowl(262, '#ffffff', '#dfe9f2', greens('greek', 222)),
        sprinkled((r) => at(0, 0, on.tomato(r), 0, 1.35), 8, 92, 0.74, 'g1'),
        sprinkled((r) => at(0, 0, cucumber(r), 0, 1.4), 8, 90, 0.76, 'g2'),
        sprinkled(on.onion, 8, 80, 0.7, 'g3'),
        sprinkled(cube('#ffffff', '#e6e2d6', 46), 8, 92, 0.66, 'g4'),
        sprinkled((r) => at(0, 0, on.olive(r), 0, 1.4), 9, 84, 0.74, 'g5'),
      ),
    ),
  'warm-beef': () =>
    scene(
      smooth('cocoa'),
      prop('cut-of-meat', 78, 145, 150, -10),
      prop('tomato', 735, 700, 130, 12),
      prop('herb', 81, 700, 140, 0),
      centre(
        darkPlate(278),
        greens('beef', 210, [
          ['#a8db6b', '#4f9b39'],
          ['#b06a95', '#5e2a4d'],
          ['#7cc457', '#2f7f37'],
        ]),
        sprinkled(
          () => path('M-62 0C-50 -28 50 -30 62 -4C54 24 -48 28 -62 0Z', lit('#d97a62', '#a3432f', '#5a2012')),
          9,
          86,
          0.6,
          'w',
        ),
        sprinkled(on.tomatoDrops, 10, 76, 0.78, 'w2'),
        sprinkled(seeds('#fff3d6'), 46, 26, 0.7, 'w3'),
        sprinkled(on.shavings, 5, 110, 0.6, 'w4'),
      ),
    ),
  // A pale disc of radius 172 forms the base, and the diced pieces pile up on it in call order.
  // The dollop follows, 6 units above the middle, and the dill comes last so that it can lie on
  // the dollop. The nesting around the dollop has a fixed order: dollop(...) gives a topping
  // function, on.one turns that into one finished drawing, and only then can resting and at wrap
  // it. The green circles ignore the random source, so they are identical apart from their
  // placement.
  olivier: () =>
    scene(
      wooden('sand'),
      prop('pea-pod', 78, 145, 150, -14),
      prop('carrot', 732, 685, 150, 16),
      prop('egg', 735, 130, 110, 10),
      centre(
        plate(276),
        resting(circle(0, 0, 172, lit('#fffbe8', '#f5e8be', '#e0c98a'))),
        at(0, 0, sprinkled(cube('#fff3c4', '#efcf78', 30), 26, 46, 0.66, 'ol1')),
        sprinkled(carrot, 20, 50, 0.64, 'ol2'),
        sprinkled(on.ham, 13, 62, 0.62, 'ol3'),
        sprinkled(() => circle(0, 0, 10, lit('#b6e06a', '#5f9f33')), 32, 38, 0.68, 'ol4'),
        sprinkled(cube('#ffffff', '#f2ecd9', 26), 14, 56, 0.6, 'ol5'),
        at(0, -6, resting(on.one(dollop('#fffdf2', '#f6ebc9'))), 0, 1.3),
        sprinkled(dill, 5, 80, 0.3, 'ol6'),
      ),
    ),
  'beet-goat': () =>
    scene(
      smooth('rose'),
      prop('leafy-green', 78, 670, 160, -10),
      prop('chestnut', 735, 700, 90, 10),
      prop('cheese-wedge', 732, 130, 150, 10),
      centre(
        darkPlate(278),
        greens('beet', 198, [
          ['#8fce5c', '#3f8a35'],
          ['#a45a86', '#5e2a4d'],
        ]),
        sprinkled(
          () =>
            circle(0, 0, 44, lit('#c43a66', '#7d1238')) +
            circle(0, 0, 32, 'none', 'stroke="#e27a9b" stroke-width="3" stroke-opacity="0.7"') +
            circle(0, 0, 18, 'none', 'stroke="#e27a9b" stroke-width="3" stroke-opacity="0.7"'),
          10,
          88,
          0.72,
          'be',
        ),
        sprinkled(() => circle(0, 0, 26, lit('#ffffff', '#f1ece0')), 8, 92, 0.7, 'be2'),
        sprinkled(on.walnut, 13, 64, 0.74, 'be3'),
        sprinkled(purpleLeaf, 3, 150, 0.6, 'be4'),
      ),
    ),
  'poke-salmon': () =>
    scene(
      smooth('peach'),
      prop('avocado', 78, 145, 160, -12),
      prop('chopsticks', 735, 655, 190, 14),
      lying(on.one(limeSlice), 85, 700, 0, 1.6),
      centre(
        bowl(262, '#2f3947', '#1f2733', grains('poke', 226, '#ffffff', '#e3dccb')),
        wedge(222, -150, -66, sprinkled(cube('#ffb087', '#ec6f3f', 46), 30, 50, 1, 'po1')),
        wedge(
          222,
          -62,
          4,
          sprinkled(
            () =>
              at(
                0,
                0,
                path(
                  'M-70 -10C-30 -34 40 -30 70 0C30 14 -30 14 -70 -10Z',
                  lit('#e9f2a0', '#a8c653', '#6d9a35'),
                ),
              ),
            22,
            52,
            1,
            'po2',
          ),
        ),
        wedge(
          222,
          8,
          74,
          sprinkled((r) => at(0, 0, cucumber(r), 0, 1.3), 26, 46, 1, 'po3'),
        ),
        wedge(
          222,
          78,
          140,
          sprinkled(() => circle(0, 0, 13, lit('#b6e06a', '#5f9f33')), 80, 25, 1, 'po4'),
        ),
        wedge(222, 144, 206, sprinkled(carrot, 60, 30, 1, 'po5')),
        at(0, 0, resting(on.one(halfEgg)), 0, 1.25),
        sprinkled(seeds('#2b2018'), 50, 24, 0.8, 'po6'),
      ),
    ),
  'bowl-chicken': () =>
    scene(
      smooth('plum'),
      prop('ear-of-corn', 78, 145, 160, -12),
      prop('avocado', 735, 685, 150, 14),
      prop('fork-and-knife', 735, 145, 120, 14),
      centre(
        bowl(262, '#fff3df', '#e3cda9', grains('quinoa', 226, '#f7e2b5', '#d9a55f', 5)),
        wedge(222, -170, -100, greens('bowl', 222)),
        wedge(
          222,
          -96,
          -30,
          sprinkled((r) => at(0, 0, on.tomatoDrops(r), 0, 1.7), 26, 52, 1, 'bc1'),
        ),
        wedge(
          222,
          -26,
          40,
          sprinkled((r) => at(0, 0, on.corn(r), 0, 1.7), 150, 18, 1, 'bc2'),
        ),
        wedge(
          222,
          44,
          100,
          sprinkled(
            () => path(roundish(randomFrom('bean'), 15, 10, 0.05, 8), lit('#9a3b3b', '#5a1c1c')),
            80,
            26,
            1,
            'bc3',
          ),
        ),
        wedge(
          222,
          104,
          186,
          sprinkled(
            () =>
              at(
                0,
                0,
                path(
                  'M-70 -10C-30 -34 40 -30 70 0C30 14 -30 14 -70 -10Z',
                  lit('#e9f2a0', '#a8c653', '#6d9a35'),
                ),
              ),
            22,
            52,
            1,
            'bc4',
          ),
        ),
        chickenSlices(4),
      ),
    ),
  'poke-own': () =>
    scene(
      smooth('sky'),
      centre(
        bowl(262, '#ffffff', '#cfe4ef', grains('own', 226, '#ffffff', '#e3dccb')),
        scatter(randomFrom('own bowl'), 6, 10, 1)
          .map(() => '')
          .join(''),
        at(-96, -70, lifted(at(0, 0, on.one(on.salmon), 0, 2.6))),
        at(90, -84, lifted(at(0, 0, on.one(cucumber), 0, 2.7))),
        at(104, 60, lifted(at(0, 0, on.one(halfEgg), 0, 1.7))),
        at(-92, 70, lifted(at(0, 0, on.one(on.shrimp), 0, 2))),
        at(0, 0, lifted(at(0, 0, on.one(limeSlice), 0, 1.6))),
      ),
      prop('avocado', 78, 145, 160, -12),
      prop('mango', 735, 145, 140, 12),
      prop('pea-pod', 78, 670, 140, 10),
      prop('chopsticks', 735, 655, 180, 10),
    ),
};
