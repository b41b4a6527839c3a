/*
 * Builds desserts as SVG text in two kinds of view. Slices of cake are seen from the side: a
 * shared function sets up a wall and counter, puts a plate on it and stands the layered slice on
 * the plate. The other desserts are seen from above, with a centre group listed from the plate
 * upwards. Heights in the side views are offsets from SHELF, and since y grows downwards in SVG,
 * subtracting moves an object up. Random details come from sources made from key strings when a
 * picture is drawn.
 */
import { dollop } from '../bowls';
import { emoji } from '../emoji';
import * as on from '../pizza';
import { one } from '../pizza';
import { centre, counter, lying, type Pictures, prop, SHELF, scene, smooth, standing } from '../scene';
import {
  at,
  between,
  box,
  circle,
  ellipse,
  faded,
  lifted,
  line,
  linear,
  lit,
  path,
  randomFrom,
  resting,
  type Svg,
} from '../svg';
import * as s from '../sweets';
import { board, darkPlate, paintedPlate, plate, type Table } from '../tableware';

/** A plate from the side. */
const dish = (half = 250): Svg =>
  lifted(
    ellipse(0, 0, half, 30, linear(['#ffffff', '#dcd6cc'])) + ellipse(0, -5, half * 0.82, 20, '#efe9df'),
  );

/**
 * Side view shared by the cakes. The surrounding objects come before the cake, so the plate and
 * slice cover them where they overlap. The plate precedes the slice, which is lowered by 10 to sit
 * within the plate's ellipse instead of on its rim.
 */
const cake = (wall: Table, top: Table, drawing: Svg, ...around: readonly Svg[]): Svg =>
  scene(counter(wall, top), ...around, standing(400, dish(), at(0, 10, drawing)));

/**
 * Repeats a group of layers in order and flattens the result: 7 times a pair gives 14 layers, and
 * a count of 0 gives none. The repeats share the same layer objects, so changing one in place
 * would change its copies as well.
 */
const repeated = (count: number, layers: readonly s.CakeLayer[]): s.CakeLayer[] =>
  Array.from({ length: count }, () => layers).flat();

/** Crumbs on a slice of cake. */
function crumbs(): Svg {
  // Made on each call, so every drawing of the crumbs begins with a new source from the same key.
  // Each crumb takes x, y, radius and colour in that order. A crumb of radius 9 at the lowest
  // position, y = 6, reaches down to 15.
  const random = randomFrom('crumbs');
  return Array.from({ length: 34 }, () =>
    circle(
      between(random, -90, 160),
      between(random, -44, 6),
      between(random, 4, 9),
      random() > 0.5 ? '#ffffff' : '#dfa050',
    ),
  ).join('');
}

export const sweets: Pictures = {
  // The layer parts add up to 100 here but to 94 in tiramisu and 105 in the honey cake, so no
  // common total is kept. Raspberries are listed as points and raised by 14, which puts [40, -36]
  // at y = -50. The defaults of 0 cover a missing coordinate for the type checker; all four points
  // give both.
  cheesecake: () =>
    cake(
      'rose',
      'cocoa',
      s.slice(
        [
          { color: '#d8304a', part: 9 },
          { color: '#fff6dc', part: 62 },
          { color: '#fbe6b8', part: 10 },
          { color: '#b8742b', part: 19 },
        ],
        ['#f0566a', '#c41f3c'],
        190,
        [
          [-40, -22],
          [40, -36],
          [60, -4],
          [110, -30],
        ]
          .map(([x = 0, y = 0]) => at(x, y - 14, resting(s.raspberry()), 0, 1.2))
          .join(''),
      ),
      at(126, SHELF - 54, lifted(emoji('strawberry', 130)), -8),
      at(682, SHELF - 66, lifted(emoji('hot-beverage', 160))),
    ),
  'honey-cake': () =>
    cake(
      'butter',
      'honey',
      s.slice(
        repeated(7, [
          { color: '#c9762a', part: 9 },
          { color: '#fff3d6', part: 6 },
        ]),
        ['#f0b862', '#cf8a3a'],
        200,
        `${at(40, -24, s.cocoa(randomFrom('cocoa'), 200, 50), 0, 0.9)}${at(50, -44, resting(emoji('honeybee', 76)))}`,
      ),
      at(126, SHELF - 70, lifted(emoji('honey-pot', 160))),
      at(682, SHELF - 66, lifted(emoji('teapot', 160))),
    ),
  // The five brown ovals step 34 to the right from x = 130, and those with an odd index sit 16
  // higher. For i = 3 that gives x = 232, y = SHELF + 18 and a turn of 120.
  tiramisu: () =>
    cake(
      'sand',
      'night',
      s.slice(
        [
          { color: '#5a2f18', part: 6 },
          { color: '#fff4dc', part: 28 },
          { color: '#b5793f', part: 15 },
          { color: '#fff4dc', part: 28 },
          { color: '#9c6230', part: 17 },
        ],
        ['#6b3a20', '#4a2513'],
        184,
        `${at(20, -30, s.cocoa(randomFrom('cocoa'), 220, 60))}${at(56, -46, resting(s.mint()), 0, 0.9)}`,
      ),
      ...[0, 1, 2, 3, 4].map((i) =>
        lying(
          ellipse(0, 0, 20, 14, lit('#8a5633', '#4a2613')) + line('M-15 3C-5 -7 5 7 15 -3', '#2c140a', 3),
          130 + i * 34,
          SHELF + 34 - (i % 2) * 16,
          i * 40,
        ),
      ),
      at(682, SHELF - 66, lifted(emoji('hot-beverage', 160))),
    ),
  // The cake and the flow running out of it are separate drawings with the same offset (-60, 10),
  // so they have to move together or the flow detaches from its opening. The cocoa comes last to
  // dust everything on the plate.
  fondant: () =>
    scene(
      smooth('plum'),
      prop('chocolate-bar', 78, 145, 130, -10),
      prop('strawberry', 78, 685, 110, 6),
      centre(
        plate(278),
        at(
          -60,
          10,
          resting(
            circle(0, 0, 122, lit('#8a4a2c', '#4f2412', '#2f140a')) +
              circle(0, 0, 104, lit('#7a3d22', '#43200f')),
          ),
        ),
        at(
          -60,
          10,
          path(
            'M-20 -40C40 -60 90 -10 86 40C120 60 170 70 176 104C120 150 30 120 10 70C-30 60 -60 0 -20 -40Z',
            lit('#a3542a', '#5e2912', '#3d180a'),
          ) + faded(0.4, line('M0 -22C40 -30 62 2 58 36', '#ffd9b0', 9)),
        ),
        at(128, -66, one(s.scoop('#fffbe9', '#ecd49a', '#6b4a2a')), 0, 0.92),
        at(136, -138, resting(s.mint()), 10, 0.9),
        at(-130, 134, resting(s.raspberry()), 0, 1.3),
        at(-84, 160, resting(s.raspberry()), 0, 1.2),
        at(-10, 0, s.cocoa(randomFrom('cocoa'), 440, 380)),
      ),
    ),
  'ice-cream': () =>
    scene(
      smooth('sky'),
      prop('soft-ice-cream', 78, 640, 170, -8),
      prop('cookie', 735, 145, 120, 8),
      prop('cherries', 78, 145, 120, -6),
      centre(
        lifted(circle(0, 0, 240, linear(['#ffffff', '#b9dcee'], 60))) +
          circle(0, 0, 212, lit('#e4f3fb', '#b5d6e8')),
        at(-84, -58, one(s.scoop('#ffc2d1', '#ee7f9b', '#d8304a')), 0, 1.14),
        at(86, -54, one(s.scoop('#fff6d6', '#ecd08a', '#7a5a2a')), 0, 1.14),
        at(2, 82, one(s.scoop('#a9693f', '#6a3718', '#3a1c0c')), 0, 1.14),
        at(-4, -10, resting(emoji('cherries', 96))),
        at(136, 96, resting(s.mint()), 50, 1.1),
        at(-150, 92, resting(box(-14, -96, 28, 150, 14, linear(['#f6d79a', '#c98a3d'], 0))), -34),
      ),
    ),
  // The sauce is poured after both waffles and before the ice cream and fruit, so it runs over the
  // former and leaves the latter uncovered. The two waffles turn opposite ways, -14 and 10, so
  // both stay visible where they overlap.
  waffles: () =>
    scene(
      smooth('butter'),
      prop('strawberry', 78, 145, 120, -10),
      prop('honey-pot', 735, 685, 130, 8),
      prop('butter', 735, 145, 110, 8),
      centre(
        darkPlate(278),
        at(-66, 36, s.waffle(230), -14),
        at(72, -18, s.waffle(230), 10),
        on.poured(randomFrom('waffles'), 160, '#8f4710'),
        at(6, -30, one(s.scoop('#fffbe9', '#ecd49a')), 0, 0.9),
        at(-110, -80, resting(s.strawberryHalf()), -20, 1.5),
        at(110, 100, resting(s.strawberryHalf()), 30, 1.5),
        at(-20, 120, resting(s.blueberry()), 0, 1.5),
        at(24, 138, resting(s.blueberry()), 0, 1.3),
        at(12, -96, resting(s.mint()), 0, 0.9),
      ),
    ),
  // Each doughnut takes a pair of glaze colours and then a list of sprinkle colours, which may
  // vary in length: from four in the first to two in the last.
  doughnuts: () =>
    scene(
      smooth('lilac'),
      prop('glass-of-milk', 735, 145, 130, 6),
      prop('candy', 78, 145, 110, -8),
      centre(
        board(640, 440),
        at(-156, -74, s.doughnut(['#ffb3cf', '#ee6f9d'], ['#ffffff', '#ffe27a', '#7fd3f0', '#b892ee'])),
        at(98, -86, s.doughnut(['#8a5030', '#4a2412'], ['#ffffff', '#ffb3cf', '#ffe27a'])),
        at(-40, 100, s.doughnut(['#fffdf4', '#ecdfc2'], ['#ee6f9d', '#7fd3f0', '#8fce5c']), 0, 0.98),
        at(206, 100, s.doughnut(['#ffe07a', '#eda92c'], ['#ffffff', '#a95d19']), 0, 0.92),
      ),
    ),
  'cherry-pie': () =>
    scene(
      smooth('brick'),
      prop('cherries', 78, 145, 140, -8),
      prop('sheaf-of-rice', 735, 145, 130, 8),
      prop('cherries', 735, 700, 110, 8),
      centre(
        paintedPlate(278, '#ffffff'),
        resting(
          circle(0, 0, 222, lit('#ffe0a0', '#e3a24e', '#b06a26')) +
            circle(0, 0, 190, lit('#c9243f', '#7d0d20')),
        ),
        on.strewn(randomFrom('pie'), 220, {
          // The cherries lie under a lattice of strips 58 apart, cut to a circle of radius 192.
          // The outermost strips sit at 174 and are 15 wide on either side, so they end at 189,
          // just inside the cut. A ring of 26 dough balls follows, with centres at radius 206 and
          // a radius of 24; it covers 182 to 230 and hides the cut ends. Their centres are about
          // 50 apart, so balls 48 wide nearly touch. The clip id 'pie' and its url(#pie) reference
          // have to change together.
          what: () => circle(0, 0, 17, lit('#ef4b62', '#8d1230')),
          count: 60,
          apart: 40,
          reach: 0.78,
        }),
        `<clipPath id="pie"><circle r="192"/></clipPath><g clip-path="url(#pie)">${[-3, -2, -1, 0, 1, 2, 3].map((i) => resting(at(i * 58, 0, box(-15, -210, 30, 420, 8, linear(['#ffe3a8', '#d9974a'], 0)), 0))).join('')}${[-3, -2, -1, 0, 1, 2, 3].map((i) => resting(at(0, i * 58, box(-210, -15, 420, 30, 8, linear(['#ffe3a8', '#d9974a'])), 0))).join('')}</g>`,
        ...Array.from({ length: 26 }, (_, i) =>
          at(
            Math.cos((i / 26) * 6.283) * 206,
            Math.sin((i / 26) * 6.283) * 206,
            resting(circle(0, 0, 24, lit('#ffe6b0', '#dfa050'))),
          ),
        ),
      ),
    ),
  // Six repeats of a pair make 12 layers with a total part of 6 × 16 = 96. The crumbs take the
  // place of the fruit or cocoa that tops the other cakes.
  napoleon: () =>
    cake(
      'mint',
      'sand',
      s.slice(
        repeated(6, [
          { color: '#e9b05a', part: 7 },
          { color: '#fff8e4', part: 9 },
        ]),
        ['#fff3d2', '#ecc98a'],
        196,
        crumbs(),
      ),
      at(126, SHELF - 66, lifted(emoji('teapot', 150))),
      at(686, SHELF - 50, lifted(emoji('hot-beverage', 120))),
    ),
  // The fruits are wrapped in functions without parameters, so the random source handed to a
  // topping is not passed on to them. The three scatters cover the same span of 150 with separate
  // keys, and later fruit can overlap earlier fruit. The cream, enlarged 2.6 times, has to come
  // before them all.
  pavlova: () =>
    scene(
      smooth('peach'),
      prop('strawberry', 78, 145, 120, -10),
      prop('blueberries', 735, 685, 120, 8),
      centre(
        darkPlate(278),
        resting(
          path(
            'M0 -186C60 -200 96 -150 130 -130C190 -110 196 -40 186 10C196 70 150 110 112 136C60 190 -40 190 -90 158C-160 140 -196 80 -186 10C-200 -50 -150 -110 -118 -136C-90 -180 -50 -190 0 -186Z',
            lit('#ffffff', '#fdf3e6', '#ead3b8'),
          ),
        ),
        at(0, 0, one(dollop()), 0, 2.6),
        on.strewn(randomFrom('pav'), 150, { what: () => s.strawberryHalf(), count: 7, apart: 76 }),
        on.strewn(randomFrom('pav2'), 150, { what: () => s.blueberry(), count: 11, apart: 52 }),
        on.strewn(randomFrom('pav3'), 150, { what: () => s.raspberry(), count: 6, apart: 78 }),
        at(6, -20, resting(s.mint()), 10, 1),
      ),
    ),
};
