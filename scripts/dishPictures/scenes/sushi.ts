/*
 * Builds sushi pictures as SVG text. A table of roll styles supplies wrap and filling colours, and
 * most pictures pass one style name through a shared layout that sets the rolls on a board or
 * slate with the condiments at their right. Pictures that mix several kinds compose their scene
 * directly but reuse the same condiment row and scaled centre group. Coordinates inside that group
 * are given before scaling, while props and chopsticks outside it use table coordinates.
 */
import { chopsticks, ginger, nigiri, type Roll, rolls, soySauce, wasabi } from '../rolls';
import { centre, type Pictures, prop, scene, smooth, wooden } from '../scene';
import { at, type Svg } from '../svg';
import { board, slate } from '../tableware';

/**
 * Using satisfies checks each entry against Roll yet keeps the exact key names, so keyof typeof
 * kinds lists just these styles. Annotating the constant as Record<string, Roll> would widen the
 * keys to string and let a misspelled name through.
 */
const kinds = {
  philadelphia: { wrap: 'salmon', filling: ['#fffdf5', '#8fcb5c', '#fffdf5'] },
  california: { wrap: 'roe', filling: ['#ff9d84', '#a8c653', '#fffdf5'] },
  dragon: { wrap: 'eel', filling: ['#a8c653', '#fffdf5', '#b97845'] },
  'spicy-tuna': { wrap: 'tuna', filling: ['#d23a55', '#8fcb5c'] },
  'green-roll': { wrap: 'avocado', filling: ['#8fcb5c', '#ffb25a', '#fffdf5'] },
  'baked-shrimp': { wrap: 'baked', filling: ['#ff9d84'] },
  'tempura-roll': { wrap: 'crispy', filling: ['#ff9d66', '#fffdf5', '#8fcb5c'] },
  maki: { wrap: 'nori', filling: ['#ff9160'] },
  'cucumber-maki': { wrap: 'nori', filling: ['#8fcb5c'] },
  sesame: { wrap: 'sesame', filling: ['#ff9160', '#8fcb5c', '#fffdf5'] },
} satisfies Record<string, Roll>;

/** Ginger, wasabi and soy sauce in a row beside the rolls. */
const beside = (x: number): Svg =>
  at(x, -106, ginger()) + at(x, -8, wasabi()) + at(x, 104, soySauce(), 0, 0.86);

/** A board that is almost as wide as the table. */
const wide = (scale: number, ...drawings: readonly Svg[]): Svg =>
  centre(at(0, 0, drawings.join(''), 0, scale));

/**
 * Layout for a single kind of roll. Props and chopsticks come before the board, so the board
 * covers them where they meet. The rolls are scaled twice, 1.2 inside 0.92, or about 1.1 overall,
 * and shifted 72 to the left to make room for the condiments.
 */
const served = (
  ground: Svg,
  under: Svg,
  key: keyof typeof kinds,
  sauce: string | undefined,
  ...around: readonly Svg[]
): Svg =>
  scene(
    ground,
    ...around,
    wide(0.92, under, at(-72, 0, rolls(key, kinds[key], 2, 4, sauce), 0, 1.2), beside(284)),
  );

/**
 * 'roll-set' places six small blocks on a grid with columns 230 apart (-270, -40, 190) and rows at
 * -112 and 112. Its condiments add two offsets, 86 + 266 = 352, before the 0.84 scale brings them
 * to about 296.
 */
export const sushi: Pictures = {
  // The sauce slot has to be filled with undefined, because everything after it is collected as
  // surrounding drawings.
  philadelphia: () =>
    served(
      smooth('night'),
      slate(760, 420),
      'philadelphia',
      undefined,
      prop('lemon', 65, 61, 96, 0),
      at(400, 690, chopsticks(560)),
    ),
  california: () =>
    served(
      smooth('peach'),
      board(760, 420),
      'california',
      undefined,
      prop('crab', 78, 730, 130, 0),
      at(417, 110, chopsticks(560, '#3b4a63')),
    ),
  // The sauce colour is repeated for the dragon rolls in 'roll-set', so a change here needs the
  // same change there.
  dragon: () =>
    served(
      wooden('pine'),
      slate(760, 420),
      'dragon',
      '#5a2a10',
      at(400, 690, chopsticks(560, '#c99a5e')),
      prop('avocado', 735, 55, 110, 10),
    ),
  'spicy-tuna': () =>
    served(
      smooth('brick'),
      slate(760, 420),
      'spicy-tuna',
      '#ffb066',
      prop('hot-pepper', 78, 715, 120, 10),
      at(400, 110, chopsticks(560, '#1d2638')),
    ),
  'green-roll': () =>
    served(
      smooth('mint'),
      board(760, 420),
      'green-roll',
      undefined,
      prop('avocado', 78, 70, 120, -8),
      prop('cucumber', 735, 730, 120, 10),
      at(400, 690, chopsticks(560, '#3f7d63')),
    ),
  'baked-shrimp': () =>
    served(
      wooden('honey'),
      slate(760, 420),
      'baked-shrimp',
      '#7a3413',
      prop('shrimp', 78, 70, 130, -8),
      at(417, 690, chopsticks(560)),
    ),
  'tempura-roll': () =>
    served(
      smooth('plum'),
      board(760, 420),
      'tempura-roll',
      '#fff3dc',
      prop('fried-shrimp', 735, 730, 120, 8),
      at(383, 110, chopsticks(560, '#c99a5e')),
    ),
  // Two styles share the board, so the single-kind layout does not fit. Each gets one row of four,
  // 72 above or below the middle. The string 'cucumber' is a drawing key and not a name from
  // kinds; the style is passed separately.
  maki: () =>
    scene(
      smooth('sky'),
      prop('lemon', 740, 61, 96, 10),
      at(400, 690, chopsticks(560)),
      wide(
        0.92,
        board(760, 420),
        at(-72, -72, rolls('maki', kinds.maki, 1, 4), 0, 1.2),
        at(-72, 72, rolls('cucumber', kinds['cucumber-maki'], 1, 4), 0, 1.2),
        beside(284),
      ),
    ),
  // Three columns at x = -240, -80 and 80 hold two pieces each. The as const keeps each fish a
  // literal type instead of a general string.
  nigiri: () =>
    scene(
      wooden('cocoa'),
      at(400, 690, chopsticks(560, '#c99a5e')),
      prop('lemon', 735, 70, 100, 10),
      wide(
        0.92,
        slate(760, 420),
        ...(['salmon', 'tuna', 'shrimp'] as const).flatMap((fish, i) => [
          at(-240 + i * 160, -84, nigiri(fish), 90, 0.86),
          at(-240 + i * 160, 90, nigiri(fish), 90, 0.86),
        ]),
        beside(290),
      ),
    ),
  'roll-set': () =>
    scene(
      smooth('lilac'),
      at(400, 690, chopsticks(620)),
      wide(
        0.84,
        board(860, 484),
        at(-270, -112, rolls('s1', kinds.philadelphia, 2, 2), 0, 0.86),
        at(-40, -112, rolls('s2', kinds['green-roll'], 2, 2), 0, 0.86),
        at(190, -112, rolls('s3', kinds['spicy-tuna'], 2, 2), 0, 0.86),
        at(-270, 112, rolls('s4', kinds.california, 2, 2), 0, 0.86),
        at(-40, 112, rolls('s5', kinds.dragon, 2, 2, '#5a2a10'), 0, 0.86),
        at(190, 112, rolls('s6', kinds.sesame, 2, 2), 0, 0.86),
        at(86, 4, beside(266), 0, 1),
      ),
    ),
};
