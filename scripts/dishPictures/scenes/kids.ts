/*
 * Draws the children's dishes, two of which are faces made of food. The base goes down first, a
 * heap of pasta or a pizza without toppings, and eyes, nose and mouth are then placed on it by
 * hand. Paired features come from a list of two mirrored x values, so both sides stay alike. The
 * nuggets are laid out in a ring around a sauce dish instead.
 */
import * as on from '../pizza';
import { centre, lying, type Pictures, prop, scene, smooth } from '../scene';
import { heap, sauceDish } from '../servings';
import {
  at,
  between,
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
import { paintedPlate } from '../tableware';

/**
 * Each pasta spiral is turned by 0 to 180 degrees, which is enough because its outline and grooves
 * look the same after half a turn. The pizza is given an empty topping list so that nothing
 * scattered gets in the way of the face.
 */
export const kids: Pictures = {
  'kids-pasta': () =>
    scene(
      smooth('honey'),
      prop('fox', 78, 145, 160, -8),
      prop('cheese-wedge', 735, 145, 130, 8),
      prop('balloon', 735, 670, 130, 6),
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
        at(0, 22, resting(at(0, 0, on.one(on.tomatoDrops), 0, 1.6))),
        at(0, 62, resting(path('M-74 0C-40 56 40 56 74 0C40 24 -40 24 -74 0Z', lit('#ff7a5f', '#d3301f')))),
      ),
    ),
  'kids-nuggets': () =>
    scene(
      smooth('sky'),
      prop('french-fries', 78, 655, 170, -8),
      prop('teddy-bear', 735, 145, 160, 8),
      prop('rocket', 78, 145, 120, 0),
      centre(
        paintedPlate(278, '#5b9bf2'),
        ...['#f7b14e', '#f5a93f', '#f9bb60', '#f2a338', '#f7b14e', '#f5a93f'].map((color, i) => {
          // The divisor 6 has to equal the number of colours in the list. Index 1 gives 60
          // degrees, about (62, 107) from the middle; a seventh colour would come out at 360
          // degrees, right on top of the first nugget.
          const angle = (i / 6) * Math.PI * 2;
          // On a ring of 124 the six centres also lie 124 apart, so nuggets about 62 in half-width
          // roughly touch. The index is part of each generator's text, which gives nuggets of the
          // same colour their own shape.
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
      prop('teddy-bear', 78, 145, 150, -8),
      prop('balloon', 735, 145, 130, 8),
      prop('strawberry', 735, 700, 100, 0),
      centre(
        paintedPlate(278, '#f78fb3'),
        lifted(on.pizza('kids', 204, { toppings: [] })),
        ...[-64, 64].map((x) =>
          at(x, -48, resting(at(0, 0, on.one(on.mozzarella), 0, 1) + circle(0, 0, 13, '#2a2233'))),
        ),
        at(0, 6, resting(at(0, 0, on.one(on.tomatoDrops), 0, 1.6))),
        at(0, 66, resting(line('M-76 -12C-40 40 40 40 76 -12', '#c9281f', 20))),
        ...[-130, 130].map((x) => at(x, 24, resting(at(0, 0, on.one(on.pepperoni), 0, 0.9)))),
        lying(on.one(on.basil), 0, -126, 20, 1.5),
        lying(on.one(on.basil), 24, -118, 70, 1.3),
        lying(on.one(on.basil), -24, -118, -50, 1.3),
      ),
    ),
};
