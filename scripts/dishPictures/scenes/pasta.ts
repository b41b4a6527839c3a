/*
 * Draws the pasta and wok dishes from above. A plate or bowl comes first, the noodles cover it,
 * and toppings are then sprinkled over them layer by layer, with small bits such as seeds and
 * herbs towards the end. Each noodle bed and each sprinkled layer is given a text of its own. The
 * build-your-own wok has no plate at all and consists of props around a takeout box.
 */
import { noodles, parsley, seeds } from '../bowls';
import * as on from '../pizza';
import { centre, type Pictures, prop, scene, smooth } from '../scene';
import { carrot, greensBits, sprinkled } from '../servings';
import { at, circle, lit, path, randomFrom, resting, roundish } from '../svg';
import { bowl, plate } from '../tableware';

/**
 * When adding a layer, give it a new text, as in cb, cb2 and cb3, so it does not repeat the
 * scatter of another. Toppings that need resizing are wrapped in a small function that passes the
 * generator on and adds the scale. The two-part shells in seafood-pasta ignore the generator and
 * are all the same shape, with the orange inside drawn over the dark shell.
 */
export const pasta: Pictures = {
  // The yolk is drawn after the bacon and shavings so that they cannot cover it, while the dark
  // seeds come later and may land on it. Its pale highlight at (-10, -12) is small enough to stay
  // inside the radius of 36.
  carbonara: () =>
    scene(
      smooth('cream'),
      prop('bacon', 78, 145, 150, -10),
      prop('egg', 81, 700, 110, 8),
      prop('cheese-wedge', 734, 685, 160, 12),
      centre(
        plate(278),
        noodles('carbonara', 236, '#fff0b8', '#e0ab4c'),
        sprinkled((r) => at(0, 0, on.bacon(r), 0, 1.1), 10, 82, 0.56, 'cb'),
        sprinkled(on.shavings, 10, 76, 0.56, 'cb2'),
        at(
          0,
          0,
          circle(0, 0, 36, lit('#ffd84f', '#f0961a')) + circle(-10, -12, 8, '#fff3c0', 'opacity="0.8"'),
        ),
        sprinkled(seeds('#3a2a1a'), 26, 34, 0.6, 'cb3'),
        sprinkled(parsley, 4, 110, 0.5, 'cb4'),
      ),
    ),
  // The sauce patch, about 118 by 106, lies on the noodles and leaves a ring of them in view. The
  // mince follows with a smaller spread (0.42) than most toppings here, which keeps it near the
  // sauce. The two basil leaves are placed by hand, at different angles, so they always end up on
  // top in the middle.
  bolognese: () =>
    scene(
      smooth('pine'),
      prop('tomato', 78, 145, 150, -10),
      prop('garlic', 735, 130, 120, 10),
      prop('herb', 735, 685, 160, 14),
      centre(
        plate(278),
        noodles('bolognese', 236, '#ffe6a3', '#d99a3d'),
        resting(path(roundish(randomFrom('ragu'), 118, 106, 0.1, 12), lit('#e0603a', '#b53a1c', '#7d2410'))),
        sprinkled((r) => at(0, 0, on.mince(r), 0, 1.2), 36, 32, 0.42, 'bo'),
        sprinkled(on.shavings, 6, 70, 0.36, 'bo2'),
        at(0, -8, resting(on.one(on.basil)), 30, 1.5),
        at(26, 12, resting(on.one(on.basil)), 110, 1.3),
      ),
    ),
  'seafood-pasta': () =>
    scene(
      smooth('night'),
      prop('lobster', 78, 145, 160, -10),
      prop('lemon', 735, 130, 130, 14),
      prop('garlic', 735, 700, 110, 10),
      centre(
        plate(278),
        noodles('seafood', 236, '#ffdf9a', '#d2903a', 13),
        sprinkled((r) => at(0, 0, on.shrimp(r), 0, 1.7), 6, 120, 0.58, 'se'),
        sprinkled(
          () =>
            path('M-34 6C-30 -26 30 -26 34 6C16 20 -16 20 -34 6Z', lit('#4a4f63', '#1f2333')) +
            path('M-22 6C-18 -10 18 -10 22 6C10 12 -10 12 -22 6Z', '#ffb054'),
          6,
          120,
          0.62,
          'se2',
        ),
        sprinkled(on.tomatoDrops, 8, 84, 0.62, 'se3'),
        sprinkled(parsley, 8, 80, 0.62, 'se4'),
      ),
    ),
  'wok-udon': () =>
    scene(
      smooth('brick'),
      prop('takeout-box', 78, 655, 180, -8),
      prop('chopsticks', 735, 160, 180, 10),
      prop('ginger-root', 735, 700, 120, 10),
      centre(
        bowl(262, '#2f3947', '#1c232d', circle(0, 0, 224, '#4a2a16')),
        noodles('udon', 232, '#f3cd8a', '#a4662a', 18),
        sprinkled((r) => at(0, 0, on.chicken(r), 0, 1.5), 9, 96, 0.7, 'ud'),
        sprinkled(on.pepper('#e8402c', '#a32116'), 9, 80, 0.72, 'ud2'),
        sprinkled(on.pepper('#7fbf45', '#3f7d2b'), 8, 84, 0.72, 'ud3'),
        sprinkled(carrot, 10, 72, 0.72, 'ud4'),
        sprinkled(seeds('#fff3d6'), 60, 22, 0.7, 'ud5'),
        sprinkled(greensBits, 12, 60, 0.6, 'ud6'),
      ),
    ),
  'wok-own': () =>
    scene(
      smooth('honey'),
      prop('takeout-box', 400, 445, 330),
      prop('chopsticks', 583, 175, 240, 20),
      prop('broccoli', 209, 205, 130, -10),
      prop('shrimp', 209, 655, 150, -8),
      prop('carrot', 608, 625, 140, 16),
      prop('brown-mushroom', 118, 430, 110, 8),
      prop('hot-pepper', 699, 430, 120, 10),
      prop('egg', 400, 85, 90, 6),
    ),
};
