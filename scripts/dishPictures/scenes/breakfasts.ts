/*
 * Draws breakfast dishes from above, as square pictures with the food in the middle and loose
 * ingredients towards the corners. A picture lists its table, then the props, then a centre()
 * group in which coordinates count from the middle of the square; whatever is listed later lies on
 * top. Toppings are turned into single drawings with on.one(), whereas the berries from sweets are
 * called directly and give a drawing at once. Random sources are made from fixed keys inside the
 * functions, so no source is shared between pictures.
 */
import { cucumber, dill, dollop, fan, grains, greens, halfEgg, parsley } from '../bowls';
import * as cooked from '../hot';
import * as on from '../pizza';
import { centre, type Pictures, prop, scene, smooth, wooden } from '../scene';
import { cherryTomatoes, sprinkled } from '../servings';
import {
  at,
  box,
  circle,
  faded,
  lifted,
  line,
  linear,
  lit,
  path,
  randomFrom,
  resting,
  roundish,
} from '../svg';
import { blueberry, mint, raspberry, strawberryHalf, syrupOver } from '../sweets';
import { bowl, darkPlate, plate } from '../tableware';

/**
 * The functions run only when a picture is asked for. A plate of radius 278 at the middle also
 * suits platter(), whose default reach of 280 clips a dish to a circle of 278 and so leaves the
 * props out. The pan in fried-eggs is different: its handle runs out to 446 from the middle, so
 * platter() would cut it off.
 */
export const breakfasts: Pictures = {
  // The three cakes are set around the middle, and the dollop follows so that it covers the place
  // where they meet. The small strawberry half must come after the dollop, since it sits on it at
  // nearly the same spot.
  syrniki: () =>
    scene(
      smooth('rose'),
      prop('strawberry', 78, 145, 130, -10),
      prop('honey-pot', 735, 145, 130, 8),
      prop('blueberries', 78, 679, 120, 0),
      centre(
        plate(278),
        at(-76, -66, resting(on.one(cooked.syrnik)), 0, 1.1),
        at(82, -60, resting(on.one(cooked.syrnik)), 0, 1.1),
        at(4, 60, resting(on.one(cooked.syrnik)), 0, 1.1),
        at(0, -14, resting(on.one(dollop())), 0, 1.25),
        at(-120, 92, resting(strawberryHalf()), -20, 1.5),
        at(122, 84, resting(raspberry()), 0, 1.4),
        at(152, 40, resting(blueberry()), 0, 1.4),
        at(-166, 42, resting(blueberry()), 0, 1.4),
        at(2, -22, resting(strawberryHalf()), 10, 0.9),
      ),
    ),
  // The stack shows because each pancake is smaller and set higher than the one below. With half
  // heights of 180, 174 and 170 and centres at 0, -8 and -14, the lower edges fall at about 180,
  // 166 and 156, leaving visible rims of 14 and 10. Syrup goes on before the butter, so the butter
  // stays on top.
  pancakes: () =>
    scene(
      smooth('butter'),
      prop('butter', 78, 145, 120, -8),
      prop('honey-pot', 735, 685, 140, 8),
      prop('strawberry', 78, 685, 110, 0),
      prop('hot-beverage', 735, 145, 130, 0),
      centre(
        plate(278),
        resting(cooked.fritter(randomFrom('pan1'), 186, 180)),
        at(8, -8, resting(cooked.fritter(randomFrom('pan2'), 180, 174))),
        at(-4, -14, resting(cooked.fritter(randomFrom('pan3'), 176, 170))),
        at(0, -76, syrupOver(200, 30)),
        at(0, -30, resting(box(-34, -28, 68, 56, 9, lit('#fff3a8', '#f5cf55', '#dba32a')))),
        at(-120, 84, resting(strawberryHalf()), -24, 1.4),
        at(118, 92, resting(blueberry()), 0, 1.5),
        at(148, 58, resting(blueberry()), 0, 1.3),
      ),
    ),
  // The browned patches use the same key but different sizes and shifts, and they sit inside the
  // same tilted group as the egg, so they turn with it. The dill is strewn around (0, -50) with a
  // radius of 130 instead of across the plate, which keeps it near the omelette.
  omelette: () =>
    scene(
      smooth('mint'),
      prop('egg', 78, 145, 100, -8),
      prop('tomato', 735, 685, 120, 8),
      prop('bread', 78, 685, 130, 0),
      prop('herb', 735, 145, 130, 10),
      centre(
        plate(278),
        at(
          0,
          -40,
          resting(
            path(
              'M-196 26C-190 -92 -70 -128 20 -122C120 -116 196 -60 196 26C120 62 -120 62 -196 26Z',
              lit('#fff0a4', '#ffd24f', '#eda022'),
            ) +
              faded(
                0.5,
                path(
                  roundish(randomFrom('toasted'), 40, 18, 0.2, 8),
                  '#c9731a',
                  'transform="translate(-60 -56)"',
                ) +
                  path(
                    roundish(randomFrom('toasted'), 34, 15, 0.2, 8),
                    '#c9731a',
                    'transform="translate(60 -40)"',
                  ) +
                  path(
                    roundish(randomFrom('toasted'), 26, 12, 0.2, 8),
                    '#c9731a',
                    'transform="translate(0 -86)"',
                  ),
              ) +
              line('M-180 24C-110 44 110 44 180 24', '#fff6cf', 9),
          ),
          -4,
        ),
        at(0, 108, `${greens('omelette', 76)}`, 0, 1),
        cherryTomatoes(-122, 84),
        at(116, 90, resting(on.one(cucumber)), 0, 1.2),
        at(150, 112, resting(on.one(cucumber)), 0, 1.2),
        at(0, -50, on.strewn(randomFrom('om'), 130, { what: dill, count: 6, apart: 60 })),
      ),
    ),
  'avocado-toast': () =>
    scene(
      smooth('lilac'),
      prop('avocado', 78, 145, 140, -8),
      prop('lemon', 78, 685, 110, 0),
      prop('hot-beverage', 735, 145, 130, 0),
      centre(
        darkPlate(278),
        ...[-1, 1].map((side) =>
          at(
            side * 106,
            side * 10,
            resting(
              path(
                'M-84 -104C-100 -130 -60 -146 0 -146S100 -130 84 -104L78 118C76 132 -76 132 -78 118Z',
                lit('#e2a860', '#a86a2c'),
              ) +
                path(
                  'M-72 -98C-84 -118 -50 -132 0 -132S84 -118 72 -98L66 108C64 118 -64 118 -66 108Z',
                  lit('#fff0cf', '#f2d6a0'),
                ) +
                path(
                  roundish(randomFrom(`av${side}`), 62, 96, 0.07, 12),
                  lit('#d9ec8e', '#a3c84f', '#78a236'),
                ) +
                at(0, -10, on.one(halfEgg), 0, 1.25) +
                at(
                  0,
                  0,
                  on.strewn(randomFrom(`at${side}`), 110, {
                    // This topping ignores the random source, so the dots differ only in place.
                    // The code around it runs for side -1 and 1, giving slices at (-106, -10) and
                    // (106, 10), turned by -11 and 3 degrees. Putting side in the keys, 'at-1' and
                    // 'at1', gives the two slices separate sources.
                    what: () => circle(0, 0, 3, '#3a2a1a'),
                    count: 24,
                    apart: 22,
                  }),
                ) +
                at(0, 62, cherryTomatoes(-34, -14), 0, 0.9),
            ),
            side * 7 - 4,
            1,
          ),
        ),
      ),
    ),
  'fried-eggs': () =>
    scene(
      wooden('honey'),
      prop('bacon', 78, 145, 130, -8),
      prop('bread', 78, 685, 140, 0),
      prop('glass-of-milk', 735, 700, 120, 0),
      centre(
        at(
          0,
          0,
          lifted(
            box(196, -26, 250, 52, 26, linear(['#4a4f5c', '#23262e'])) +
              circle(0, 0, 262, linear(['#565c6a', '#22252d'], 60)) +
              circle(0, 0, 240, lit('#3a3e49', '#2a2d36')),
          ),
          -24,
        ),
        at(-86, -66, resting(on.one(on.yolk)), 0, 2.5),
        at(92, -30, resting(on.one(on.yolk)), 40, 2.5),
        at(-26, 100, resting(on.one(on.yolk)), 90, 2.3),
        at(126, 104, resting(on.one(on.bacon)), -24, 2.6),
        at(-160, 64, resting(on.one(on.bacon)), 60, 2.3),
        cherryTomatoes(10, -150),
        on.strewn(randomFrom('fe'), 220, { what: parsley, count: 7, apart: 100 }),
      ),
    ),
  // The bowl repeats the oatmeal among the bowls, with the props placed for this square. Both maps
  // use the key oatmeal, so spreading them into one object would keep only the later one.
  oatmeal: () =>
    scene(
      smooth('lilac'),
      prop('blueberries', 78, 145, 150, -8),
      prop('honey-pot', 735, 130, 140, 8),
      prop('glass-of-milk', 735, 670, 150, 6),
      prop('banana', 81, 685, 150, 0),
      centre(
        bowl(262, '#ffffff', '#ece4fa', grains('oats', 222, '#fff4dc', '#e6cda0', 8)),
        fan(5, 48, at(0, 0, circle(0, 0, 34, lit('#fff6cf', '#f6dc8d')) + circle(0, 0, 8, '#e3bd63')), 0),
        at(0, -90, fan(4, 54, strawberryHalf(), 0)),
        sprinkled(() => blueberry(), 16, 58, 0.78, 'oa'),
        at(0, 94, fan(4, 48, raspberry(), 0)),
        at(-6, -20, mint(), 0, 0.9),
        on.poured(randomFrom('honey'), 160, '#eda52a'),
      ),
    ),
};
