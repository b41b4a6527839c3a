/*
 * Builds soups as SVG text, one function per soup, each run only when its picture is requested.
 * The soup helper takes a key, three liquid colours and a list of ingredients, and its result is
 * passed into bowl as the contents. Garnishes such as a dollop, half an egg or herbs are separate
 * later layers in the centre group, so they lie on top of the filled bowl. Props and spoons stay
 * outside that group and use table coordinates.
 */
import {
  crouton,
  cube,
  cucumber,
  dill,
  dollop,
  halfEgg,
  lemonSlice,
  limeSlice,
  noodles,
  parsley,
  radish,
  seeds,
  soup,
} from '../bowls';
import * as on from '../pizza';
import { centre, lying, type Pictures, prop, scene, smooth, wooden } from '../scene';
import { carrot, greensBits, potato, spoon, sprinkled } from '../servings';
import { at, path, randomFrom, resting, roundish } from '../svg';
import { bowl, napkin } from '../tableware';

/**
 * The two cream soups pass an empty ingredient list, so their pattern comes entirely from later
 * layers: poured cream for 'mushroom-cream', two stroked outlines with fill 'none' for
 * 'pumpkin-cream'. The key given to soup is separate from the record name, as 'chicken-soup'
 * passes 'chicken'. In that soup the noodles are wrapped in a hand-written group with opacity
 * 0.95, which works because drawings are plain strings; the opening and closing tags have to stay
 * paired.
 */
export const soups: Pictures = {
  // Ingredients inside the soup call belong to the contents of the bowl, here 20 cubes, 9 carrot
  // and 6 potato pieces. The dollop and dill follow as layers of their own, and the dill comes
  // last so that some can fall on the dollop. dollop() is called with no colours and returns a
  // topping function, which on.one turns into a single drawing before it is enlarged 1.5 times.
  borsch: () =>
    scene(
      wooden('sand'),
      prop('garlic', 78, 130, 130, -10),
      prop('bread', 722, 124, 170, 10),
      prop('onion', 81, 715, 120, 8),
      spoon(732, 670, 30),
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
        at(20, -16, resting(on.one(dollop())), 0, 1.5),
        sprinkled(dill, 9, 60, 0.6, 'b'),
      ),
    ),
  // Ingredient entries need a function in what. on.pepperoni, on.ham and on.olive already are such
  // functions, while cube has to be called first with its colours and size to produce one. The
  // lemon slice and the dollop are single pieces placed by hand on opposite sides of the middle,
  // at (-20, 10) and (84, -64), so moving one may make them overlap.
  solyanka: () =>
    scene(
      smooth('brick'),
      prop('lemon', 732, 130, 140, 14),
      prop('cucumber', 78, 670, 160, -14),
      prop('olive', 81, 130, 90),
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
        at(-20, 10, resting(on.one(lemonSlice)), 10, 1.5),
        at(84, -64, resting(on.one(dollop())), 0, 0.9),
        sprinkled(parsley, 5, 90, 0.6, 's'),
      ),
    ),
  'chicken-soup': () =>
    scene(
      smooth('sky'),
      at(699, 730, napkin(290, '#3f8fc4'), 22),
      prop('carrot', 78, 145, 150, -20),
      prop('herb', 78, 700, 140, 6),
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
        at(70, -76, resting(on.one(halfEgg)), 12, 1.15),
        sprinkled(dill, 9, 66, 0.74, 'c'),
      ),
    ),
  'mushroom-cream': () =>
    scene(
      wooden('cocoa'),
      prop('brown-mushroom', 78, 145, 160, -14),
      prop('brown-mushroom', 126, 724, 100, 18),
      prop('bread', 725, 130, 160, 8),
      spoon(735, 670, 28),
      centre(
        bowl(262, '#e9d7bd', '#c7a981', soup('mushroom', ['#e9d0a8', '#cfa873', '#a87d48'], [])),
        at(0, 0, on.poured(randomFrom('cream'), 150, '#fff7e6')),
        sprinkled(on.mushroom, 8, 80, 0.5, 'm'),
        sprinkled(crouton, 9, 64, 0.62, 'm2'),
        sprinkled(parsley, 5, 90, 0.5, 'm3'),
      ),
    ),
  'pumpkin-cream': () =>
    scene(
      smooth('pine'),
      prop('carrot', 78, 655, 170, -16),
      prop('herb', 729, 124, 160, 18),
      prop('chestnut', 735, 715, 90, 10),
      centre(
        bowl(262, '#ffffff', '#e9e2d8', soup('pumpkin', ['#ffb647', '#f78f1e', '#d56a0c'], [])),
        path(
          roundish(randomFrom('swirl'), 92, 84, 0.05, 12),
          'none',
          'stroke="#fff3dc" stroke-width="13" stroke-linecap="round"',
        ),
        path(roundish(randomFrom('swirl2'), 48, 42, 0.05, 10), 'none', 'stroke="#fff3dc" stroke-width="10"'),
        sprinkled(seeds('#5f8f3a'), 30, 30, 0.5, 'p'),
        sprinkled(crouton, 6, 80, 0.5, 'p2'),
        sprinkled(parsley, 4, 100, 0.5, 'p3'),
      ),
    ),
  'tom-yum': () =>
    scene(
      smooth('night'),
      prop('hot-pepper', 78, 145, 160, -16),
      prop('coconut', 729, 670, 170, 8),
      prop('ginger-root', 732, 124, 130, 10),
      lying(on.one(limeSlice), 85, 700, 0, 1.7),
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
        sprinkled((r) => at(0, 0, on.shrimp(r), 0, 1.7), 5, 130, 0.56, 't'),
        at(110, 76, resting(on.one(limeSlice)), 20, 1.1),
        sprinkled(parsley, 8, 76, 0.7, 't2'),
      ),
    ),
  // This is the fullest bowl, with five kinds of ingredient and 51 pieces asked for in total (10,
  // 11, 8, 6 and 16). The small greens have the closest spacing, 44, and the potato the widest,
  // 96. When raising a count, consider its apart value as well, since both compete for the same
  // surface. The half egg sits near the middle above all of them, and the dill goes over the egg.
  okroshka: () =>
    scene(
      smooth('mint'),
      prop('cucumber', 78, 145, 160, -16),
      prop('egg', 732, 700, 110, 10),
      prop('leafy-green', 732, 130, 150, 10),
      prop('potato', 85, 700, 120, 10),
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
        at(16, 6, resting(on.one(halfEgg)), -10, 1.3),
        sprinkled(dill, 10, 66, 0.75, 'o'),
      ),
    ),
};
