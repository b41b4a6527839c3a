import { cucumber, dill, dollop, greens, halfEgg, leaf, lemonSlice, parsley } from '../bowls';
import * as cooked from '../hot';
import * as on from '../pizza';
import { centre, HEIGHT, lying, prop, scene, WIDTH } from '../scene';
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
  roundish,
  type Svg,
  scatter,
} from '../svg';
import { blueberry, raspberry, strawberryHalf, syrupOver } from '../sweets';
import {
  board,
  darkPlate,
  napkin,
  paintedPlate,
  planks,
  plate,
  slate,
  type Table,
  table,
} from '../tableware';

const smooth = (color: Table): Svg => table(color, WIDTH, HEIGHT);
const wooden = (color: Table): Svg => planks(color, WIDTH, HEIGHT);
const random = randomFrom('hot');

/** A dish of sauce. */
export const sauceDish = (light: string, dark: string, r = 62): Svg =>
  resting(
    circle(0, 0, r, lit('#ffffff', '#d9dde3')) +
      circle(0, 0, r * 0.8, lit(light, dark)) +
      faded(0.45, ellipse(-r * 0.24, -r * 0.3, r * 0.3, r * 0.1, '#ffffff')),
  );

/** Pieces in a heap, the lower ones first. */
const heap = (
  key: string,
  count: number,
  r: number,
  apart: number,
  draw: (random: () => number) => Svg,
): Svg => {
  const own = randomFrom(key);
  return scatter(own, count, r, apart)
    .reverse()
    .map(([x, y]) => resting(at(x, y * 0.8, draw(own))))
    .join('');
};

const cherryTomatoes = (x: number, y: number): Svg =>
  [0, 1, 2]
    .map((i) =>
      at(
        x + i * 34 - (i === 1 ? 0 : 4),
        y + (i === 1 ? 26 : 0),
        resting(at(0, 0, on.tomatoDrops(random), 0, 1.5)),
      ),
    )
    .join('');

export const hot: Readonly<Record<string, () => Svg>> = {
  'beef-steak': () =>
    scene(
      wooden('night'),
      prop('garlic', 92, 130, 120, -8),
      prop('hot-pepper', 92, 490, 120, 10),
      prop('fork-and-knife', 884, 130, 130, 12),
      centre(
        board(620, 430),
        at(-30, -20, cooked.beefSteak(), -8, 1.05),
        at(206, -70, cooked.rosemary(), 24),
        at(206, 110, sauceDish('#a4573a', '#4b1c0d', 56)),
        cherryTomatoes(-220, 120),
      ),
    ),
  'salmon-steak': () =>
    scene(
      smooth('sky'),
      prop('lemon', 92, 130, 130, -10),
      prop('herb', 92, 490, 150, 0),
      prop('fork-and-knife', 884, 130, 130, 12),
      centre(
        paintedPlate(278, '#2f8fb5'),
        at(-10, 60, cooked.asparagus(), -12, 1.1),
        at(0, -30, cooked.salmonSteak(), -8),
        at(150, 84, resting(lemonSlice(random)), 14, 1.3),
        at(-160, 120, resting(lemonSlice(random)), 0, 1),
      ),
    ),
  'chicken-kyiv': () =>
    scene(
      smooth('butter'),
      prop('butter', 92, 130, 140, -8),
      prop('herb', 884, 490, 150, 12),
      prop('fork-and-knife', 884, 130, 130, 12),
      centre(
        plate(278),
        at(-92, 76, cooked.mash(112)),
        at(34, -44, cooked.kyivCutlet(), -12),
        at(118, 96, resting(leaf('#a8db6b', '#4f9b39')(random)), 20, 1.4),
        cherryTomatoes(110, 118),
        on.strewn(randomFrom('ky'), 120, { what: dill, count: 4 }),
      ),
    ),
  stroganoff: () =>
    scene(
      wooden('sand'),
      prop('brown-mushroom', 92, 130, 140, -10),
      prop('onion', 884, 490, 130, 10),
      prop('bread', 884, 130, 140, 8),
      centre(
        darkPlate(278),
        at(-110, 0, cooked.mash(124), 70),
        at(
          84,
          0,
          resting(
            path(roundish(randomFrom('strog'), 128, 154, 0.06, 12), lit('#f2d6a8', '#d2a468', '#a87d48')),
          ),
        ),
        at(
          84,
          0,
          on.strewn(randomFrom('st1'), 150, {
            what: () => path('M-44 0C-36 -18 36 -20 44 -2C36 16 -34 18 -44 0Z', lit('#b8704a', '#6f3519')),
            count: 11,
            apart: 60,
          }),
        ),
        at(84, 0, on.strewn(randomFrom('st2'), 150, { what: on.mushroom, count: 7, apart: 80 })),
        at(84, 0, on.strewn(randomFrom('st3'), 150, { what: parsley, count: 6, apart: 80 })),
      ),
    ),
  shashlik: () =>
    scene(
      wooden('cocoa'),
      prop('fire', 92, 130, 120, -6),
      prop('onion', 92, 490, 120, 8),
      prop('tomato', 884, 130, 120, 8),
      centre(
        board(640, 430),
        at(
          0,
          -112,
          cooked.skewer('a', [
            cooked.meat,
            cooked.onionRing,
            cooked.meat,
            cooked.redPepper,
            cooked.meat,
            cooked.greenPepper,
            cooked.meat,
          ]),
          -3,
          0.94,
        ),
        at(
          0,
          0,
          cooked.skewer('b', [
            cooked.meat,
            cooked.redPepper,
            cooked.meat,
            cooked.onionRing,
            cooked.meat,
            cooked.mushroomCap,
            cooked.meat,
          ]),
          2,
          0.94,
        ),
        at(
          -40,
          122,
          `${on.strewn(randomFrom('sh'), 110, { what: on.onion, count: 9, apart: 46 })}${on.strewn(randomFrom('sh2'), 110, { what: parsley, count: 6, apart: 60 })}`,
        ),
        at(180, 128, sauceDish('#e4553c', '#9c1c12')),
      ),
    ),
  pelmeni: () =>
    scene(
      smooth('pine'),
      prop('onion', 92, 130, 120, -8),
      prop('glass-of-milk', 884, 130, 130, 6),
      prop('herb', 92, 490, 140, 0),
      centre(
        paintedPlate(278, '#d8392f'),
        heap('pelmeni', 19, 168, 70, cooked.pelmen),
        at(0, -10, resting(dollop()(random)), 0, 1.3),
        on.strewn(randomFrom('pe'), 200, { what: dill, count: 11, apart: 66 }),
      ),
    ),
  varenyky: () =>
    scene(
      smooth('brick'),
      prop('potato', 92, 130, 130, -8),
      prop('cherries', 884, 120, 140, 8),
      prop('onion', 92, 490, 120, 0),
      centre(
        paintedPlate(278, '#d8392f'),
        heap('varenyky', 12, 164, 98, cooked.vareny),
        at(96, 96, resting(dollop()(random)), 0, 1.2),
        on.strewn(randomFrom('va'), 190, {
          what: (r) => line('M-20 5C-10 -12 10 -12 20 5', '#b8691d', 6) + at(0, 0, dill(r), 0, 0.7),
          count: 12,
          apart: 66,
        }),
      ),
    ),
  deruny: () =>
    scene(
      wooden('honey'),
      prop('potato', 92, 130, 140, -8),
      prop('brown-mushroom', 92, 490, 120, 0),
      prop('garlic', 884, 130, 110, 8),
      centre(
        plate(278),
        heap('deruny', 6, 128, 112, (r) => cooked.fritter(r, 92, 80)),
        at(0, 10, resting(dollop()(random)), 0, 1.35),
        on.strewn(randomFrom('de'), 190, { what: dill, count: 9, apart: 76 }),
      ),
    ),
  ribs: () =>
    scene(
      smooth('night'),
      prop('honey-pot', 92, 130, 130, -6),
      prop('ear-of-corn', 92, 486, 150, 8),
      prop('fire', 884, 130, 110, 8),
      centre(
        slate(640, 430),
        ...[-2, -1, 0, 1, 2].map((i) =>
          at(
            i * 82 - 34,
            -24,
            resting(
              box(-15, -150, 30, 330, 15, linear(['#fff6e4', '#dcc7a4'])) +
                path(
                  'M-48 -122C-40 -142 40 -142 48 -122C56 -40 54 60 44 122C20 138 -22 138 -44 122C-54 60 -56 -40 -48 -122Z',
                  lit('#c4552c', '#84280f', '#4d1408'),
                ) +
                faded(0.35, line('M-24 -96C-30 -30 -30 30 -24 84', '#ffd2a4', 9)),
            ),
            i * 2 - 4,
            0.94,
          ),
        ),
        at(232, 100, sauceDish('#a4441c', '#5a1c08')),
        at(232, -70, cooked.rosemary(), 20, 0.9),
      ),
    ),
  'stuffed-cabbage': () =>
    scene(
      smooth('mint'),
      prop('leafy-green', 92, 130, 150, -8),
      prop('tomato', 884, 490, 120, 8),
      prop('carrot', 92, 490, 130, 0),
      centre(
        paintedPlate(278, '#3f8f3a'),
        resting(
          path(roundish(randomFrom('golub'), 184, 172, 0.05, 14), lit('#f08a52', '#d65a26', '#a83d12')),
        ),
        ...[-1, 0, 1].map((i) =>
          at(
            i * 92,
            i * 10,
            resting(
              box(-42, -112, 84, 224, 40, lit('#d7e8a0', '#a6c45c', '#76983a')) +
                line('M-16 -96C-26 -30 -8 30 -20 96M12 -98C24 -40 6 40 16 98', '#f0f7cf', 4, 'opacity="0.6"'),
            ),
            14,
          ),
        ),
        at(0, 0, resting(dollop()(random)), 0, 1.1),
        on.strewn(randomFrom('go'), 170, { what: dill, count: 8, apart: 74 }),
      ),
    ),
  // Breakfasts
  syrniki: () =>
    scene(
      smooth('rose'),
      prop('strawberry', 92, 130, 130, -10),
      prop('honey-pot', 884, 130, 130, 8),
      prop('blueberries', 92, 486, 120, 0),
      centre(
        plate(278),
        at(-76, -66, resting(cooked.syrnik(random)), 0, 1.1),
        at(82, -60, resting(cooked.syrnik(random)), 0, 1.1),
        at(4, 60, resting(cooked.syrnik(random)), 0, 1.1),
        at(0, -14, resting(dollop()(random)), 0, 1.25),
        at(-120, 92, resting(strawberryHalf()), -20, 1.5),
        at(122, 84, resting(raspberry()), 0, 1.4),
        at(152, 40, resting(blueberry()), 0, 1.4),
        at(-166, 42, resting(blueberry()), 0, 1.4),
        at(2, -22, resting(strawberryHalf()), 10, 0.9),
      ),
    ),
  pancakes: () =>
    scene(
      smooth('butter'),
      prop('butter', 92, 130, 120, -8),
      prop('honey-pot', 884, 490, 140, 8),
      prop('strawberry', 92, 490, 110, 0),
      prop('hot-beverage', 884, 130, 130, 0),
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
  omelette: () =>
    scene(
      smooth('mint'),
      prop('egg', 92, 130, 100, -8),
      prop('tomato', 884, 490, 120, 8),
      prop('bread', 92, 490, 130, 0),
      prop('herb', 884, 130, 130, 10),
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
                path(roundish(random, 40, 18, 0.2, 8), '#c9731a', 'transform="translate(-60 -56)"') +
                  path(roundish(random, 34, 15, 0.2, 8), '#c9731a', 'transform="translate(60 -40)"') +
                  path(roundish(random, 26, 12, 0.2, 8), '#c9731a', 'transform="translate(0 -86)"'),
              ) +
              line('M-180 24C-110 44 110 44 180 24', '#fff6cf', 9),
          ),
          -4,
        ),
        at(0, 108, `${greens('omelette', 76)}`, 0, 1),
        cherryTomatoes(-122, 84),
        at(116, 90, resting(cucumber(random)), 0, 1.2),
        at(150, 112, resting(cucumber(random)), 0, 1.2),
        at(0, -50, on.strewn(randomFrom('om'), 130, { what: dill, count: 6, apart: 60 })),
      ),
    ),
  'avocado-toast': () =>
    scene(
      smooth('lilac'),
      prop('avocado', 92, 130, 140, -8),
      prop('lemon', 92, 490, 110, 0),
      prop('hot-beverage', 884, 130, 130, 0),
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
                at(0, -10, halfEgg(random), 0, 1.25) +
                at(
                  0,
                  0,
                  on.strewn(randomFrom(`at${side}`), 110, {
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
      prop('bacon', 92, 130, 130, -8),
      prop('bread', 92, 490, 140, 0),
      prop('glass-of-milk', 884, 500, 120, 0),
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
        at(-86, -66, resting(on.yolk(random)), 0, 2.5),
        at(92, -30, resting(on.yolk(random)), 40, 2.5),
        at(-26, 100, resting(on.yolk(random)), 90, 2.3),
        at(126, 104, resting(on.bacon(random)), -24, 2.6),
        at(-160, 64, resting(on.bacon(random)), 60, 2.3),
        cherryTomatoes(10, -150),
        on.strewn(randomFrom('fe'), 220, { what: parsley, count: 7, apart: 100 }),
      ),
    ),
  // For children
  'kids-pasta': () =>
    scene(
      smooth('honey'),
      prop('fox', 92, 130, 160, -8),
      prop('cheese-wedge', 884, 130, 130, 8),
      prop('balloon', 884, 480, 130, 6),
      centre(
        paintedPlate(278, '#ff9f43'),
        heap('spirals', 46, 168, 40, (r) =>
          at(
            0,
            0,
            box(-32, -12, 64, 24, 12, linear(['#ffeaa8', '#efb94f'])) +
              line('M-20 -10L-12 10M-4 -10L4 10M12 -10L20 10', '#d9972f', 4),
            between(r, 0, 180),
          ),
        ),
        ...[-58, 58].map((x) =>
          at(
            x,
            -34,
            resting(circle(0, 0, 34, '#ffffff') + circle(0, 2, 15, '#2c2030') + circle(-5, -4, 5, '#ffffff')),
          ),
        ),
        at(0, 22, resting(at(0, 0, on.tomatoDrops(random), 0, 1.6))),
        at(0, 62, resting(path('M-74 0C-40 56 40 56 74 0C40 24 -40 24 -74 0Z', lit('#ff7a5f', '#d3301f')))),
      ),
    ),
  'kids-nuggets': () =>
    scene(
      smooth('sky'),
      prop('french-fries', 92, 470, 170, -8),
      prop('teddy-bear', 884, 130, 160, 8),
      prop('rocket', 92, 130, 120, 0),
      centre(
        paintedPlate(278, '#5b9bf2'),
        ...['#f7b14e', '#f5a93f', '#f9bb60', '#f2a338', '#f7b14e', '#f5a93f'].map((color, i) => {
          const angle = (i / 6) * Math.PI * 2;
          return at(
            Math.cos(angle) * 124,
            Math.sin(angle) * 124,
            resting(
              path(roundish(randomFrom(`nug${i}`), 62, 52, 0.1, 9), lit('#ffe0a0', color, '#b8691d')) +
                faded(
                  0.5,
                  circle(-14, 10, 5, '#b8691d') + circle(18, -8, 6, '#ffe9bd') + circle(6, 18, 4, '#b8691d'),
                ),
            ),
            i * 30,
          );
        }),
        sauceDish('#ff7a5f', '#c9281f', 70),
      ),
    ),
  'kids-pizza': () =>
    scene(
      smooth('rose'),
      prop('teddy-bear', 92, 130, 150, -8),
      prop('balloon', 884, 130, 130, 8),
      prop('strawberry', 884, 500, 100, 0),
      centre(
        paintedPlate(278, '#f78fb3'),
        lifted(on.pizza('kids', 204, { toppings: [] })),
        ...[-64, 64].map((x) =>
          at(x, -48, resting(at(0, 0, on.mozzarella(random), 0, 1) + circle(0, 0, 13, '#2a2233'))),
        ),
        at(0, 6, resting(at(0, 0, on.tomatoDrops(random), 0, 1.6))),
        at(0, 66, resting(line('M-76 -12C-40 40 40 40 76 -12', '#c9281f', 20))),
        ...[-130, 130].map((x) => at(x, 24, resting(at(0, 0, on.pepperoni(random), 0, 0.9)))),
        lying(on.basil(random), 0, -126, 20, 1.5),
        lying(on.basil(random), 24, -118, 70, 1.3),
        lying(on.basil(random), -24, -118, -50, 1.3),
      ),
    ),
};

const fries = (count: number, width: number, height: number): Svg => {
  const own = randomFrom(`fries ${count}`);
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

export const snacks: Readonly<Record<string, () => Svg>> = {
  fries: () =>
    scene(
      smooth('brick'),
      prop('potato', 92, 130, 130, -8),
      prop('salt', 92, 490, 120, 10),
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
      prop('potato', 92, 130, 130, -8),
      prop('garlic', 92, 490, 110, 10),
      prop('herb', 884, 130, 130, 10),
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
      at(800, 520, napkin(290, '#d8392f'), 20),
      prop('poultry-leg', 92, 130, 140, -8),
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
      prop('onion', 92, 130, 140, -8),
      prop('beer-mug', 884, 140, 150, 6),
      centre(
        plate(278),
        at(
          -20,
          0,
          heap('rings', 13, 168, 84, (r) => {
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
      prop('cheese-wedge', 92, 130, 150, -8),
      prop('tomato', 92, 490, 110, 8),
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
  focaccia: () =>
    scene(
      wooden('sand'),
      prop('herb', 92, 130, 140, -8),
      prop('olive', 884, 490, 100, 0),
      prop('garlic', 92, 490, 110, 0),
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

function sauce(
  color: Table,
  name: Parameters<typeof prop>[0],
  colors: readonly [string, string],
  garnish: on.Topping,
): Svg {
  return scene(
    smooth(color),
    prop(name, 130, 150, 170, -10),
    prop(name, 840, 470, 130, 14),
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
