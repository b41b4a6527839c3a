/*
 * Draws dishes seen from above as SVG text, one function per dish name, put together only when
 * that function is called. Apart from wok-own and poke-own, a picture lists its table first, then
 * the things around the dish, then a centre() group with the vessel, its contents and the
 * garnishes. SVG paints later shapes over earlier ones, so the order of arguments is the order of
 * stacking. Toppings are functions that take a random source and return a drawing: strewn()
 * repeats one over the dish with a source of its own, while single garnishes that need a source
 * take the one shared by this module.
 */
import {
  crouton,
  cube,
  cucumber,
  dill,
  dollop,
  fan,
  grains,
  greens,
  halfEgg,
  lemonSlice,
  limeSlice,
  noodles,
  parsley,
  purpleLeaf,
  radish,
  seeds,
  soup,
  wedge,
} from '../bowls';
import * as on from '../pizza';
import { centre, HEIGHT, lying, prop, scene, WIDTH } from '../scene';
import {
  at,
  circle,
  lifted,
  line,
  lit,
  path,
  randomFrom,
  resting,
  roundish,
  type Svg,
  scatter,
} from '../svg';
import { blueberry, mint, raspberry, strawberryHalf } from '../sweets';
import { bowl, darkPlate, napkin, planks, plate, type Table, table } from '../tableware';

const smooth = (color: Table): Svg => table(color, WIDTH, HEIGHT);
const wooden = (color: Table): Svg => planks(color, WIDTH, HEIGHT);

/**
 * The size is fixed at 210 so that the spoons beside borsch and mushroom-cream match; only place
 * and turn differ.
 */
const spoon = (x: number, y: number, angle: number): Svg => prop('spoon', x, y, 210, angle);
/**
 * cube() hands back a topping, not a finished drawing, so the result can go into a soup's list of
 * pieces as well as into strewn(). Several dishes share this one, and a change of colour here
 * shows in all of them.
 */
const carrot = cube('#ffb25a', '#e8741c');
/**
 * The third argument replaces the default that carrot relies on. Across these pictures it runs
 * from 16 to 46.
 */
const potato = cube('#ffeeb0', '#e9c25f', 34);
/**
 * The smallest cube here. Okroshka can therefore place 16 of them only 44 apart, while its potato
 * pieces stand 96 apart.
 */
const greensBits = cube('#a5dc5f', '#4f9b39', 16);
/**
 * Made once when the module loads and handed to single garnishes in many pictures, so whatever
 * state it keeps carries over from one picture to the next. Strewn pieces don't depend on it,
 * because strewn() makes a new source on each call.
 */
const random = randomFrom('bowls');
/**
 * The random source is made from key, count and apart joined together: strewn(dill, 9, 60, 0.6,
 * 'b') uses the text 'b 9 60'. Changing the count or the spacing therefore changes the source too,
 * not just the number of pieces. The reach is not part of that text, so two strews that differ
 * only in reach or topping would share a source text; that is why strews within one picture carry
 * different keys, such as 'g1' to 'g5'. The radius is 214 for every call.
 */
const strewn = (what: on.Topping, count: number, apart = 60, reach = 0.72, key = 'x'): Svg =>
  on.strewn(randomFrom(`${key} ${count} ${apart}`), 214, { what, count, apart, reach });

/**
 * A string built once and reused, so the slices are alike. The brown shape goes first and the pale
 * one over it, starting 7 further in and 8 lower, which leaves a thin brown rim showing. The other
 * way round, the larger brown shape would hide the pale one. The strokes come last to lie on the
 * pale part.
 */
const chickenSlice =
  path(
    'M-26 -70C-8 -84 20 -80 28 -62C34 -20 32 30 22 66C8 80 -18 78 -28 62C-36 20 -36 -30 -26 -70Z',
    lit('#c9822f', '#8a4d17'),
  ) +
  path(
    'M-19 -62C-6 -72 14 -70 21 -56C26 -18 24 26 16 58C5 68 -14 66 -21 54C-28 18 -28 -26 -19 -62Z',
    lit('#fff3da', '#f2d5a4'),
  ) +
  line('M-12 -40C2 -34 10 -34 16 -38M-14 -8C0 -2 10 -2 18 -6M-12 26C0 32 8 32 14 28', '#e0b676', 4);

/**
 * Only the number of slices varies: caesar takes the default five, bowl-chicken asks for four.
 */
const chickenSlices = (count = 5): Svg => fan(count, 52, chickenSlice, 12);

/**
 * Where a bowl is split into sectors, the wedge() angles go once round with gaps of 4 degrees. In
 * poke-salmon they run -150 to -66, -62 to 4, 8 to 74, 78 to 140 and 144 to 206; since 206 is the
 * same direction as -154, the last gap is 4 as well. Widening one sector means moving its
 * neighbours. Bowl-chicken closes in the same way, from -170 round to 186.
 */
export const bowls: Readonly<Record<string, () => Svg>> = {
  // Pieces in the list given to soup() belong to the soup itself, while the cream and the dill are
  // laid on the finished bowl. Dill comes last so that some of it can fall on the cream. Note the
  // double call: dollop() takes colours and returns a topping, which then takes the random source.
  borsch: () =>
    scene(
      wooden('sand'),
      prop('garlic', 92, 120, 130, -10),
      prop('bread', 868, 116, 170, 10),
      prop('onion', 96, 510, 120, 8),
      spoon(880, 480, 30),
      centre(
        bowl(
          262,
          '#ffffff',
          '#e9e2d8',
          soup(
            'borsch',
            ['#d8324a', '#b3182f', '#7d0d20'],
            [
              { what: cube('#e0476a', '#8d1436', 22), count: 20, apart: 48 },
              { what: carrot, count: 9, apart: 66 },
              { what: potato, count: 6, apart: 90 },
            ],
          ),
        ),
        at(20, -16, resting(dollop()(random)), 0, 1.5),
        strewn(dill, 9, 60, 0.6, 'b'),
      ),
    ),
  // Counts rise as spacing falls: 6 pieces at 100 apart, 7 at 84, 14 at 50 and 14 at 46. Raising a
  // count without lowering its spacing asks for more room in the same bowl. Unlike dollop,
  // lemonSlice is a topping already and takes the source directly.
  solyanka: () =>
    scene(
      smooth('brick'),
      prop('lemon', 880, 120, 140, 14),
      prop('cucumber', 92, 480, 160, -14),
      prop('olive', 96, 120, 90),
      centre(
        bowl(
          262,
          '#3f4a5a',
          '#2c3542',
          soup(
            'solyanka',
            ['#f0803a', '#d4561f', '#a53a12'],
            [
              { what: on.pepperoni, count: 6, apart: 100 },
              { what: on.ham, count: 7, apart: 84 },
              { what: on.olive, count: 14, apart: 50 },
              { what: cube('#b9cf58', '#6d8f28', 18), count: 14, apart: 46 },
            ],
          ),
        ),
        at(-20, 10, resting(lemonSlice(random)), 10, 1.5),
        at(84, -64, resting(dollop()(random)), 0, 0.9),
        strewn(parsley, 5, 90, 0.6, 's'),
      ),
    ),
  'chicken-soup': () =>
    scene(
      smooth('sky'),
      at(840, 520, napkin(290, '#3f8fc4'), 22),
      prop('carrot', 92, 130, 150, -20),
      prop('herb', 92, 500, 140, 6),
      centre(
        bowl(
          262,
          '#ffffff',
          '#ece6db',
          soup(
            'chicken',
            ['#ffe08a', '#f5c04a', '#dc9a26'],
            [
              { what: carrot, count: 10, apart: 66 },
              { what: on.chicken, count: 11, apart: 76 },
            ],
          ),
        ),
        at(-8, 14, `<g opacity="0.95">${noodles('soup', 150, '#fff0bf', '#e3b350', 9)}</g>`, 0, 0.78),
        at(70, -76, resting(halfEgg(random)), 12, 1.15),
        strewn(dill, 9, 66, 0.74, 'c'),
      ),
    ),
  'mushroom-cream': () =>
    scene(
      wooden('cocoa'),
      prop('brown-mushroom', 92, 130, 160, -14),
      prop('brown-mushroom', 150, 516, 100, 18),
      prop('bread', 872, 120, 160, 8),
      spoon(884, 480, 28),
      centre(
        bowl(262, '#e9d7bd', '#c7a981', soup('mushroom', ['#e9d0a8', '#cfa873', '#a87d48'], [])),
        at(0, 0, on.poured(randomFrom('cream'), 150, '#fff7e6')),
        strewn(on.mushroom, 8, 80, 0.5, 'm'),
        strewn(crouton, 9, 64, 0.62, 'm2'),
        strewn(parsley, 5, 90, 0.5, 'm3'),
      ),
    ),
  'pumpkin-cream': () =>
    scene(
      smooth('pine'),
      prop('carrot', 92, 470, 170, -16),
      prop('herb', 876, 116, 160, 18),
      prop('chestnut', 884, 510, 90, 10),
      centre(
        bowl(262, '#ffffff', '#e9e2d8', soup('pumpkin', ['#ffb647', '#f78f1e', '#d56a0c'], [])),
        path(
          roundish(randomFrom('swirl'), 92, 84, 0.05, 12),
          'none',
          'stroke="#fff3dc" stroke-width="13" stroke-linecap="round"',
        ),
        path(roundish(randomFrom('swirl2'), 48, 42, 0.05, 10), 'none', 'stroke="#fff3dc" stroke-width="10"'),
        strewn(seeds('#5f8f3a'), 30, 30, 0.5, 'p'),
        strewn(crouton, 6, 80, 0.5, 'p2'),
        strewn(parsley, 4, 100, 0.5, 'p3'),
      ),
    ),
  'tom-yum': () =>
    scene(
      smooth('night'),
      prop('hot-pepper', 92, 130, 160, -16),
      prop('coconut', 876, 480, 170, 8),
      prop('ginger-root', 880, 116, 130, 10),
      lying(limeSlice(random), 100, 500, 0, 1.7),
      centre(
        bowl(
          262,
          '#e64a3c',
          '#b52b22',
          soup(
            'tomyum',
            ['#ffa45a', '#f0702a', '#c94a12'],
            [
              { what: on.mushroom, count: 9, apart: 78 },
              { what: on.tomatoDrops, count: 8, apart: 72 },
              { what: on.pepper('#e8402c', '#a32116'), count: 6, apart: 90 },
            ],
          ),
        ),
        strewn((r) => at(0, 0, on.shrimp(r), 0, 1.7), 5, 130, 0.56, 't'),
        at(110, 76, resting(limeSlice(random)), 20, 1.1),
        strewn(parsley, 8, 76, 0.7, 't2'),
      ),
    ),
  // The egg is laid on the finished soup and the dill strewn after it, so sprigs may lie across
  // the egg. With five kinds of pieces, 51 in all, this is the fullest of the soups.
  okroshka: () =>
    scene(
      smooth('mint'),
      prop('cucumber', 92, 130, 160, -16),
      prop('egg', 880, 500, 110, 10),
      prop('leafy-green', 880, 120, 150, 10),
      prop('potato', 100, 500, 120, 10),
      centre(
        bowl(
          262,
          '#2f8fb5',
          '#1d6c8c',
          soup(
            'okroshka',
            ['#fffef4', '#f4efd8', '#ddd3ae'],
            [
              { what: cucumber, count: 10, apart: 78 },
              { what: radish, count: 11, apart: 70 },
              { what: on.ham, count: 8, apart: 84 },
              { what: potato, count: 6, apart: 96 },
              { what: greensBits, count: 16, apart: 44 },
            ],
          ),
        ),
        at(16, 6, resting(halfEgg(random)), -10, 1.3),
        strewn(dill, 10, 66, 0.75, 'o'),
      ),
    ),
  // The strews are split around the chicken on purpose of stacking: croutons come before the
  // slices and may be partly covered by them, shavings and tomatoes come after and may lie on top.
  caesar: () =>
    scene(
      smooth('butter'),
      prop('cheese-wedge', 92, 130, 160, -12),
      prop('egg', 96, 500, 100, 8),
      prop('lemon', 880, 500, 120, 14),
      centre(
        plate(276),
        greens('caesar', 206),
        strewn(crouton, 14, 64, 0.78, 'ca'),
        chickenSlices(),
        strewn(on.shavings, 9, 80, 0.74, 'ca2'),
        strewn(on.tomatoDrops, 7, 90, 0.84, 'ca3'),
      ),
    ),
  // The wrappers with at(0, 0, ...) don't move a piece; they only enlarge it around its own
  // origin, and they must pass r on because the topping draws with it. The spacing is given
  // separately and does not follow the scale, so a larger scale may call for a larger spacing. The
  // leaves are passed into bowl() as its contents, and the rest is strewn over them.
  greek: () =>
    scene(
      smooth('sky'),
      prop('olive', 96, 130, 110),
      prop('tomato', 92, 500, 130, -8),
      prop('bell-pepper', 880, 130, 150, 12),
      prop('cucumber', 884, 490, 150, 20),
      centre(
        bowl(262, '#ffffff', '#dfe9f2', greens('greek', 222)),
        strewn((r) => at(0, 0, on.tomato(r), 0, 1.35), 8, 92, 0.74, 'g1'),
        strewn((r) => at(0, 0, cucumber(r), 0, 1.4), 8, 90, 0.76, 'g2'),
        strewn(on.onion, 8, 80, 0.7, 'g3'),
        strewn(cube('#ffffff', '#e6e2d6', 46), 8, 92, 0.66, 'g4'),
        strewn((r) => at(0, 0, on.olive(r), 0, 1.4), 9, 84, 0.74, 'g5'),
      ),
    ),
  'warm-beef': () =>
    scene(
      smooth('cocoa'),
      prop('cut-of-meat', 92, 130, 150, -10),
      prop('tomato', 884, 500, 130, 12),
      prop('herb', 96, 500, 140, 0),
      centre(
        darkPlate(278),
        greens('beef', 210, [
          ['#a8db6b', '#4f9b39'],
          ['#b06a95', '#5e2a4d'],
          ['#7cc457', '#2f7f37'],
        ]),
        strewn(
          () => path('M-62 0C-50 -28 50 -30 62 -4C54 24 -48 28 -62 0Z', lit('#d97a62', '#a3432f', '#5a2012')),
          9,
          86,
          0.6,
          'w',
        ),
        strewn(on.tomatoDrops, 10, 76, 0.78, 'w2'),
        strewn(seeds('#fff3d6'), 46, 26, 0.7, 'w3'),
        strewn(on.shavings, 5, 110, 0.6, 'w4'),
      ),
    ),
  // A round mound of radius 172 forms the base, and five strews put 105 pieces on it (26 + 20 + 13
  // + 32 + 14). Each strew is a separate call that knows nothing of the others, so different
  // ingredients can overlap, with the later one on top. The dollop covers the middle, and the last
  // dill has a reach of just 0.3 to keep it close to that dollop.
  olivier: () =>
    scene(
      wooden('sand'),
      prop('pea-pod', 92, 130, 150, -14),
      prop('carrot', 880, 490, 150, 16),
      prop('egg', 884, 120, 110, 10),
      centre(
        plate(276),
        resting(circle(0, 0, 172, lit('#fffbe8', '#f5e8be', '#e0c98a'))),
        at(0, 0, strewn(cube('#fff3c4', '#efcf78', 30), 26, 46, 0.66, 'ol1')),
        strewn(carrot, 20, 50, 0.64, 'ol2'),
        strewn(on.ham, 13, 62, 0.62, 'ol3'),
        strewn(() => circle(0, 0, 10, lit('#b6e06a', '#5f9f33')), 32, 38, 0.68, 'ol4'),
        strewn(cube('#ffffff', '#f2ecd9', 26), 14, 56, 0.6, 'ol5'),
        at(0, -6, resting(dollop('#fffdf2', '#f6ebc9')(random)), 0, 1.3),
        strewn(dill, 5, 80, 0.3, 'ol6'),
      ),
    ),
  'beet-goat': () =>
    scene(
      smooth('rose'),
      prop('leafy-green', 92, 480, 160, -10),
      prop('chestnut', 884, 500, 90, 10),
      prop('cheese-wedge', 880, 120, 150, 10),
      centre(
        darkPlate(278),
        greens('beet', 198, [
          ['#8fce5c', '#3f8a35'],
          ['#a45a86', '#5e2a4d'],
        ]),
        strewn(
          () =>
            circle(0, 0, 44, lit('#c43a66', '#7d1238')) +
            circle(0, 0, 32, 'none', 'stroke="#e27a9b" stroke-width="3" stroke-opacity="0.7"') +
            circle(0, 0, 18, 'none', 'stroke="#e27a9b" stroke-width="3" stroke-opacity="0.7"'),
          10,
          88,
          0.72,
          'be',
        ),
        strewn(() => circle(0, 0, 26, lit('#ffffff', '#f1ece0')), 8, 92, 0.7, 'be2'),
        strewn(on.walnut, 13, 64, 0.74, 'be3'),
        strewn(purpleLeaf, 3, 150, 0.6, 'be4'),
      ),
    ),
  'poke-salmon': () =>
    scene(
      smooth('peach'),
      prop('avocado', 92, 130, 160, -12),
      prop('chopsticks', 884, 470, 190, 14),
      lying(limeSlice(random), 100, 500, 0, 1.6),
      centre(
        bowl(262, '#2f3947', '#1f2733', grains('poke', 226, '#ffffff', '#e3dccb')),
        wedge(222, -150, -66, strewn(cube('#ffb087', '#ec6f3f', 46), 30, 50, 1, 'po1')),
        wedge(
          222,
          -62,
          4,
          strewn(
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
          strewn((r) => at(0, 0, cucumber(r), 0, 1.3), 26, 46, 1, 'po3'),
        ),
        wedge(
          222,
          78,
          140,
          strewn(() => circle(0, 0, 13, lit('#b6e06a', '#5f9f33')), 80, 25, 1, 'po4'),
        ),
        wedge(222, 144, 206, strewn(carrot, 60, 30, 1, 'po5')),
        at(0, 0, resting(halfEgg(random)), 0, 1.25),
        strewn(seeds('#2b2018'), 50, 24, 0.8, 'po6'),
      ),
    ),
  'bowl-chicken': () =>
    scene(
      smooth('plum'),
      prop('ear-of-corn', 92, 130, 160, -12),
      prop('avocado', 884, 490, 150, 14),
      prop('fork-and-knife', 884, 130, 120, 14),
      centre(
        bowl(262, '#fff3df', '#e3cda9', grains('quinoa', 226, '#f7e2b5', '#d9a55f', 5)),
        wedge(222, -170, -100, greens('bowl', 222)),
        wedge(
          222,
          -96,
          -30,
          strewn((r) => at(0, 0, on.tomatoDrops(r), 0, 1.7), 26, 52, 1, 'bc1'),
        ),
        wedge(
          222,
          -26,
          40,
          strewn((r) => at(0, 0, on.corn(r), 0, 1.7), 150, 18, 1, 'bc2'),
        ),
        wedge(
          222,
          44,
          100,
          strewn(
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
          strewn(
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
  // The yolk goes on after the bacon and shavings so that they can't cover it, but before the
  // seeds and parsley, which may fall on it. Its highlight stays inside: the centre at (-10, -12)
  // is about 16 from the middle, and with its radius of 8 it ends near 24, well within 36.
  carbonara: () =>
    scene(
      smooth('cream'),
      prop('bacon', 92, 130, 150, -10),
      prop('egg', 96, 500, 110, 8),
      prop('cheese-wedge', 882, 490, 160, 12),
      centre(
        plate(278),
        noodles('carbonara', 236, '#fff0b8', '#e0ab4c'),
        strewn((r) => at(0, 0, on.bacon(r), 0, 1.1), 10, 82, 0.56, 'cb'),
        strewn(on.shavings, 10, 76, 0.56, 'cb2'),
        at(
          0,
          0,
          circle(0, 0, 36, lit('#ffd84f', '#f0961a')) + circle(-10, -12, 8, '#fff3c0', 'opacity="0.8"'),
        ),
        strewn(seeds('#3a2a1a'), 26, 34, 0.6, 'cb3'),
        strewn(parsley, 4, 110, 0.5, 'cb4'),
      ),
    ),
  // The sauce outline gets a source made from its own key inside the function, so it doesn't
  // depend on pictures drawn earlier, whereas the two basil leaves use the shared source. The
  // mince and shavings have smaller reaches than the strews in carbonara, 0.42 and 0.36, because
  // they belong on the sauce in the middle and not across the noodles.
  bolognese: () =>
    scene(
      smooth('pine'),
      prop('tomato', 92, 130, 150, -10),
      prop('garlic', 884, 120, 120, 10),
      prop('herb', 884, 490, 160, 14),
      centre(
        plate(278),
        noodles('bolognese', 236, '#ffe6a3', '#d99a3d'),
        resting(path(roundish(randomFrom('ragu'), 118, 106, 0.1, 12), lit('#e0603a', '#b53a1c', '#7d2410'))),
        strewn((r) => at(0, 0, on.mince(r), 0, 1.2), 36, 32, 0.42, 'bo'),
        strewn(on.shavings, 6, 70, 0.36, 'bo2'),
        at(0, -8, resting(on.basil(random)), 30, 1.5),
        at(26, 12, resting(on.basil(random)), 110, 1.3),
      ),
    ),
  'seafood-pasta': () =>
    scene(
      smooth('night'),
      prop('lobster', 92, 130, 160, -10),
      prop('lemon', 884, 120, 130, 14),
      prop('garlic', 884, 500, 110, 10),
      centre(
        plate(278),
        noodles('seafood', 236, '#ffdf9a', '#d2903a', 13),
        strewn((r) => at(0, 0, on.shrimp(r), 0, 1.7), 6, 120, 0.58, 'se'),
        strewn(
          () =>
            path('M-34 6C-30 -26 30 -26 34 6C16 20 -16 20 -34 6Z', lit('#4a4f63', '#1f2333')) +
            path('M-22 6C-18 -10 18 -10 22 6C10 12 -10 12 -22 6Z', '#ffb054'),
          6,
          120,
          0.62,
          'se2',
        ),
        strewn(on.tomatoDrops, 8, 84, 0.62, 'se3'),
        strewn(parsley, 8, 80, 0.62, 'se4'),
      ),
    ),
  'wok-udon': () =>
    scene(
      smooth('brick'),
      prop('takeout-box', 92, 470, 180, -8),
      prop('chopsticks', 884, 140, 180, 10),
      prop('ginger-root', 884, 500, 120, 10),
      centre(
        bowl(262, '#2f3947', '#1c232d', circle(0, 0, 224, '#4a2a16')),
        noodles('udon', 232, '#f3cd8a', '#a4662a', 18),
        strewn((r) => at(0, 0, on.chicken(r), 0, 1.5), 9, 96, 0.7, 'ud'),
        strewn(on.pepper('#e8402c', '#a32116'), 9, 80, 0.72, 'ud2'),
        strewn(on.pepper('#7fbf45', '#3f7d2b'), 8, 84, 0.72, 'ud3'),
        strewn(carrot, 10, 72, 0.72, 'ud4'),
        strewn(seeds('#fff3d6'), 60, 22, 0.7, 'ud5'),
        strewn(greensBits, 12, 60, 0.6, 'ud6'),
      ),
    ),
  // blueberry() returns a finished drawing, so it is wrapped in a function; passed bare, it would
  // be handed strewn()'s random source as an argument. Honey is poured last and therefore runs
  // over the fruit and the mint. The breakfasts have an oatmeal with the same bowl, written out
  // separately, so a change to the food here has to be repeated there.
  oatmeal: () =>
    scene(
      smooth('lilac'),
      prop('blueberries', 92, 130, 150, -8),
      prop('honey-pot', 884, 120, 140, 8),
      prop('glass-of-milk', 884, 480, 150, 6),
      prop('banana', 96, 490, 150, 0),
      centre(
        bowl(262, '#ffffff', '#ece4fa', grains('oats', 222, '#fff4dc', '#e6cda0', 8)),
        fan(5, 48, at(0, 0, circle(0, 0, 34, lit('#fff6cf', '#f6dc8d')) + circle(0, 0, 8, '#e3bd63')), 0),
        at(0, -90, fan(4, 54, strawberryHalf(), 0)),
        strewn(() => blueberry(), 16, 58, 0.78, 'oa'),
        at(0, 94, fan(4, 48, raspberry(), 0)),
        at(-6, -20, mint(), 0, 0.9),
        on.poured(randomFrom('honey'), 160, '#eda52a'),
      ),
    ),
  'wok-own': () =>
    scene(
      smooth('honey'),
      prop('takeout-box', 480, 330, 330),
      prop('chopsticks', 700, 150, 240, 20),
      prop('broccoli', 250, 170, 130, -10),
      prop('shrimp', 250, 470, 150, -8),
      prop('carrot', 730, 450, 140, 16),
      prop('brown-mushroom', 140, 320, 110, 8),
      prop('hot-pepper', 840, 320, 120, 10),
      prop('egg', 480, 90, 90, 6),
    ),
  'poke-own': () =>
    scene(
      smooth('sky'),
      centre(
        bowl(262, '#ffffff', '#cfe4ef', grains('own', 226, '#ffffff', '#e3dccb')),
        scatter(randomFrom('own bowl'), 6, 10, 1)
          .map(() => '')
          .join(''),
        at(-96, -70, lifted(at(0, 0, on.salmon(random), 0, 2.6))),
        at(90, -84, lifted(at(0, 0, cucumber(random), 0, 2.7))),
        at(104, 60, lifted(at(0, 0, halfEgg(random), 0, 1.7))),
        at(-92, 70, lifted(at(0, 0, on.shrimp(random), 0, 2))),
        at(0, 0, lifted(at(0, 0, limeSlice(random), 0, 1.6))),
      ),
      prop('avocado', 92, 130, 160, -12),
      prop('mango', 884, 130, 140, 12),
      prop('pea-pod', 92, 480, 140, 10),
      prop('chopsticks', 884, 470, 180, 10),
    ),
};
