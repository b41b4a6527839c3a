/*
 * Draws the drinks in two views. Glasses and bottles stand on a counter seen from the side, with
 * ingredients lined up along SHELF, while coffee and cocoa are cups seen from above on a smooth
 * ground. Most side views go through poured, which sets one large glass in the middle; cola, water
 * and tea place their own pair of vessels. The cups get their surface pattern as a ready piece of
 * SVG, and the coffees add loose beans from a shared helper.
 */
import { lemonSlice, limeSlice, orangeSlice } from '../bowls';
import * as d from '../drinks';
import { emoji } from '../emoji';
import { one } from '../pizza';
import { centre, counter, lying, type Pictures, prop, SHELF, scene, smooth, standing } from '../scene';
import { at, box, circle, ellipse, lifted, linear, lit, path, randomFrom, resting, type Svg } from '../svg';
import { currant, mint, raspberry, strawberryHalf } from '../sweets';
import type { Table } from '../tableware';

/**
 * Gives the single-glass drinks the same placing: x = 400, 14 down and enlarged by 1.36. The
 * things around are passed before the glass, which comes last in the scene.
 */
const poured = (wall: Table, top: Table, glass: d.GlassOptions, ...around: readonly Svg[]): Svg =>
  scene(counter(wall, top), ...around, standing(400, at(0, 14, d.glass(glass), 0, 1.36)));

/**
 * The height follows from the size, so things of different sizes line up on the shelf: size 100 is
 * placed at SHELF - 34, size 140 at SHELF - 50.8. The name's type is taken from emoji itself and
 * so follows any change there.
 */
const thing = (name: Parameters<typeof emoji>[0], x: number, size: number, angle = 0): Svg =>
  at(x, SHELF + 8 - size * 0.42, lifted(emoji(name, size)), angle);

/**
 * The glass that stands beside a bottle. It skips the 1.36 enlargement of poured, so the two fit
 * next to each other; the caller adds the 14 downward shift.
 */
const twin = (glass: d.GlassOptions): Svg => at(0, 0, d.glass(glass));

/** A bottle with a label in the chain's red. */
const bottle = (colors: readonly string[], label: string): Svg =>
  lifted(
    path(
      'M-30 -400H30V-330C30 -300 70 -286 70 -240V-26C70 -8 60 0 44 0H-44C-60 0 -70 -8 -70 -26V-240C-70 -286 -30 -300 -30 -330Z',
      linear(colors, 0),
    ) +
      box(-36, -420, 72, 34, 9, linear(['#e8392f', '#a81f1c'])) +
      box(-70, -206, 140, 104, 0, label) +
      box(-50, -270, 14, 240, 7, '#ffffff', 'opacity="0.3"') +
      at(0, -154, emoji('fox', 74)),
  );

/**
 * Each entry is a function, so nothing is drawn until a picture is asked for. The glass options
 * carry a key that differs from drink to drink; give a new glass its own.
 */
export const drinks: Pictures = {
  // Height and width are left out here, so d.glass settles them. The garnish is two pieces of SVG
  // joined as text, with the mint after the slice and therefore on top of it.
  lemonade: () =>
    poured(
      'butter',
      'honey',
      {
        key: 'lemonade',
        colors: ['#fff4a8', '#ffd84a'],
        ice: true,
        straw: '#4fb06a',
        floating: [one(lemonSlice), one(lemonSlice)],
        garnish: one(lemonSlice) + at(-15, 40, mint()),
      },
      thing('lemon', 159, 140, -8),
      thing('lemon', 251, 90, 12),
      thing('herb', 649, 130, 10),
    ),
  'strawberry-lemonade': () =>
    poured(
      'rose',
      'brick',
      {
        key: 'straw',
        colors: ['#ffb3b8', '#f0475c'],
        ice: true,
        straw: '#ffffff',
        floating: [strawberryHalf(), one(limeSlice), strawberryHalf()],
        garnish: at(2, 70, strawberryHalf(), 0, 1.2),
      },
      thing('strawberry', 168, 130, -8),
      thing('strawberry', 251, 90, 10),
      thing('lemon', 657, 110, 8),
    ),
  'sea-buckthorn': () =>
    poured(
      'peach',
      'cocoa',
      {
        key: 'sea',
        colors: ['#ffc24a', '#f08a14'],
        ice: false,
        floating: [one(orangeSlice), one(orangeSlice)],
        garnish: one(orangeSlice),
        height: 330,
        width: 210,
      },
      thing('tangerine', 168, 130, 0),
      thing('ginger-root', 657, 130, 8),
      ...[0, 1, 2, 3].map((i) =>
        lying(circle(0, 0, 13, lit('#ffcf5c', '#e8801a')), 640 + i * 24, SHELF + 24 + (i % 2) * 12),
      ),
    ),
  // The loose currants step 22 to the right from x = 620 to 708 and alternate between 26 and 40
  // below SHELF, which gives a zigzag instead of a straight row.
  berry: () =>
    poured(
      'lilac',
      'plum',
      {
        key: 'berry',
        colors: ['#e0476a', '#8d1230'],
        ice: true,
        floating: [raspberry(), currant(), raspberry(), currant()],
        garnish: at(2, 70, raspberry(), 0, 1.3),
      },
      thing('cherries', 164, 130, -6),
      thing('blueberries', 657, 120, 6),
      ...[0, 1, 2, 3, 4].map((i) => lying(currant(), 620 + i * 22, SHELF + 26 + (i % 2) * 14)),
    ),
  // Whole fruit emoji serve as both floating fruit and garnish. They are shifted by hand, about 70
  // down, because they are placed directly and not through one.
  uzvar: () =>
    poured(
      'sand',
      'cocoa',
      {
        key: 'uzvar',
        colors: ['#d98a3f', '#8a4514'],
        floating: [at(2, 70, emoji('pear', 70)), one(orangeSlice)],
        garnish: at(-3, 76, emoji('green-apple', 76)),
      },
      thing('pear', 159, 130, -6),
      thing('red-apple', 251, 100, 8),
      thing('honey-pot', 657, 130),
    ),
  // Bottle and glass stand at 309 and 491, which is 91 to either side of x = 400. Both are shifted
  // down by the same 14; changing it for one would put their feet at different heights.
  cola: () =>
    scene(
      counter('brick', 'night'),
      thing('ice', 151, 100),
      standing(309, at(0, 14, bottle(['#5a2a18', '#2a0f08', '#4a2010'], '#d8392f'))),
      standing(
        491,
        at(
          0,
          14,
          twin({
            key: 'cola',
            colors: ['#7a3a20', '#2a0f08'],
            ice: true,
            straw: '#ffffff',
            height: 300,
            width: 180,
            garnish: one(limeSlice),
          }),
        ),
      ),
      thing('lime', 666, 100),
    ),
  // Repeats the cola layout number for number, so a change to the positions or the glass size
  // there has to be made here too if the two pictures are to match.
  water: () =>
    scene(
      counter('sky', 'mint'),
      thing('ice', 151, 110),
      standing(309, at(0, 14, bottle(['#d8f0fb', '#8fcbe8', '#cdeaf7'], '#ffffff'))),
      standing(
        491,
        at(
          0,
          14,
          twin({
            key: 'water',
            colors: ['#eaf8ff', '#b9e2f5'],
            ice: true,
            height: 300,
            width: 180,
            garnish: one(lemonSlice),
          }),
        ),
      ),
      thing('lemon', 666, 100),
    ),
  // Ice and floating fruit are simply left out of the options, and the glass gets its own size of
  // 320 by 200.
  juice: () =>
    poured(
      'honey',
      'pine',
      {
        key: 'juice',
        colors: ['#ffc04a', '#f68d12'],
        straw: '#e8574a',
        height: 320,
        width: 200,
        garnish: one(orangeSlice),
      },
      thing('tangerine', 159, 130),
      thing('red-apple', 251, 110),
      thing('carrot', 649, 130, 10),
    ),
  // The one drink here that passes foam, as a pair of colours. The cherries are moved 70 to the
  // left, off the middle of the glass.
  milkshake: () =>
    poured(
      'lilac',
      'rose',
      {
        key: 'shake',
        colors: ['#ffd9e4', '#f59ab4'],
        straw: '#e8574a',
        foam: ['#ffffff', '#ffe6ee'],
        garnish: at(-70, 26, emoji('cherries', 84)),
      },
      thing('strawberry', 164, 120, -8),
      thing('cookie', 657, 120, 8),
    ),
  // Also used at a smaller scale in the good-morning combo, so changes to the cup or its
  // surroundings show there as well.
  cappuccino: () =>
    scene(
      smooth('cocoa'),
      prop('croissant', 110, 175, 170, -12),
      prop('cookie', 699, 655, 120, 10),
      centre(d.cup(158, '#ffffff', ['#d8a26a', '#8f5527'], d.latteHeart(150))),
      ...beans(6),
    ),
  // Five beans split unevenly: three start from the left base position and two from the right.
  latte: () =>
    scene(
      smooth('sand'),
      prop('chocolate-bar', 110, 640, 130, -12),
      prop('doughnut', 704, 160, 140, 10),
      centre(d.cup(158, '#e8574a', ['#e3b583', '#a9713c'], d.latteLeaf(150))),
      ...beans(5),
    ),
  // The surface is drawn in place: a ring of radius 134 and stroke 12 covers 128 to 140 from the
  // centre, inside the cup's 158, and a faint white ellipse adds a gloss at the upper left.
  americano: () =>
    scene(
      smooth('night'),
      prop('chocolate-bar', 704, 649, 130, 12),
      prop('cookie', 110, 160, 120, -8),
      centre(
        d.cup(
          158,
          '#2f3947',
          ['#5a2f18', '#2a120a'],
          circle(0, 0, 134, 'none', 'stroke="#b5763f" stroke-width="12" stroke-opacity="0.8"') +
            ellipse(-50, -58, 34, 16, '#ffffff', 'opacity="0.25"'),
        ),
      ),
      ...beans(7),
    ),
  // The saucer ellipse comes before the glass in the same standing call, so that the glass covers
  // its middle. Its half-width of 130 against a glass 190 wide leaves about 35 showing on either
  // side.
  tea: () =>
    scene(
      counter('mint', 'cocoa'),
      standing(300, at(0, -104, lifted(emoji('teapot', 290)))),
      standing(
        533,
        lifted(ellipse(0, 6, 130, 18, linear(['#ffffff', '#d5d0c9']))),
        at(
          0,
          4,
          d.glass({
            key: 'tea',
            colors: ['#f0a23a', '#b8571a'],
            height: 200,
            width: 190,
            garnish: one(lemonSlice),
          }),
        ),
      ),
      thing('honey-pot', 134, 110),
      thing('lemon', 691, 90),
    ),
  // Five rounded boxes float on the surface, each turned 33 degrees further than the last (0 to
  // 132) and alternating between two tints. The defaults x = 0 and y = 0 serve the type checker,
  // as every pair is complete. The join is needed because the cup takes one piece of SVG, not an
  // array.
  cocoa: () =>
    scene(
      smooth('rose'),
      prop('cookie', 110, 160, 130, -8),
      prop('teddy-bear', 704, 640, 150, 8),
      centre(
        d.cup(
          158,
          '#ffffff',
          ['#a9693f', '#6a3718'],
          [
            [-40, -30],
            [34, -46],
            [48, 30],
            [-26, 46],
            [4, -2],
          ]
            .map(([x = 0, y = 0], i) =>
              at(
                x,
                y,
                resting(box(-26, -22, 52, 44, 15, lit('#ffffff', i % 2 ? '#ffdbe4' : '#f3ebe0'))),
                i * 33,
              ),
            )
            .join(''),
        ),
      ),
    ),
};

/**
 * Scatters loose beans in two groups beside a cup. Even indexes go left and odd ones right, so an
 * odd count puts one more on the left.
 */
function beans(count: number): Svg[] {
  // The count is part of the generator's text, so pictures with different counts do not start from
  // the same one.
  const own = randomFrom(`beans ${count}`);
  // All beans draw from the one generator in a fixed order: x, then y, then angle. An extra draw
  // in between would shift every value after it and rearrange the whole group.
  return Array.from({ length: count }, (_, i) =>
    lying(d.coffeeBean(), (i % 2 ? 762 : 112) + own() * 84, 230 + own() * 160, own() * 180, 1.1),
  );
}
