/*
 * Draws grilled and fried food, dumplings and side dishes as SVG strings around 0, 0, ready to be
 * placed on a plate. Big pieces start from a fixed outline, fill it with a gradient and clip
 * surface detail to the same outline. Small ones that come in numbers take a Random from the
 * caller, so neighbours drawn from one generator differ while the whole stays repeatable. Clip ids
 * come from a counter shared by the module.
 */
import {
  at,
  between,
  box,
  circle,
  ellipse,
  faded,
  line,
  linear,
  lit,
  path,
  type Random,
  randomFrom,
  resting,
  roundish,
  type Svg,
} from './svg';

/**
 * Shared by every clipped drawing and never reset, so the ids in a picture depend on how many were
 * drawn before it.
 */
let clips = 0;

/** Keeps a drawing inside an outline. */
function within(outline: string, drawing: Svg): Svg {
  // Ids are global to an SVG document. If two drawings in one picture shared an id, both would be
  // clipped by the first outline.
  const id = `k${++clips}`;
  return `<clipPath id="${id}"><path d="${outline}"/></clipPath><g clip-path="url(#${id})">${drawing}</g>`;
}

/**
 * Nine bars, each 320 long and tilted by 28 degrees, with step as the distance between them: the
 * default covers -152 to 152. They run past the food on purpose and need clipping.
 */
const grillMarks = (step = 38, color = '#2a0f08'): Svg =>
  [-4, -3, -2, -1, 0, 1, 2, 3, 4]
    .map((i) => at(i * step, 0, box(-6, -160, 12, 320, 6, color, 'opacity="0.6"'), 28))
    .join('');

export const beefSteak = (): Svg => {
  const outline =
    'M-170 20C-180 -70 -90 -120 0 -108C80 -98 170 -92 176 -10C180 70 100 110 20 100C-60 92 -150 110 -170 20Z';
  // The same outline is used twice: full size in a pale colour, then at 0.95 by 0.93 for the meat,
  // which leaves the fat as a thin rim. Clipping happens inside the scaled group, so the marks
  // stop at the meat and not at the rim.
  return resting(
    path(outline, '#e9c9a0') +
      `<g transform="scale(0.95 0.93)">${path(outline, lit('#a4573a', '#6d2d1b', '#471a10'))}${within(outline, grillMarks())}</g>` +
      faded(0.2, ellipse(-50, -55, 70, 20, '#ffffff')),
  );
};

export const salmonSteak = (): Svg => {
  const outline =
    'M-185 6C-170 -62 -60 -84 60 -72C130 -64 186 -40 186 -4C186 40 110 66 20 68C-80 70 -180 62 -185 6Z';
  // Lines from y -90 to 90 are taller than the fillet, so they are cut off at its edge by the clip
  // below.
  const flakes = [-120, -80, -38, 6, 50, 92, 132].map((x) =>
    line(`M${x} -90C${x + 26} -30 ${x + 26} 30 ${x} 90`, '#ffd9bf', 6, 'opacity="0.8"'),
  );
  // With the marks 74 apart, fewer of them cross the fish than with the default 38, and the flakes
  // stay visible.
  return resting(
    path(outline, lit('#ffb184', '#f2804f', '#d8622f')) +
      within(outline, flakes.join('') + at(0, 0, grillMarks(74, '#8a3312'))),
  );
};

/** A breaded cutlet, cut open where butter runs out. */
export const kyivCutlet = (): Svg => {
  // The seed is fixed, so every cutlet has the same crumbs.
  const random = randomFrom('kyiv');
  const outline =
    'M-170 10C-170 -66 -70 -92 10 -82C90 -72 176 -50 176 2C176 52 90 82 0 82C-90 82 -170 78 -170 10Z';
  // Crumbs fall over a full rectangle, corners included, and depend on the clip to stay on the
  // crust.
  const crumbs = Array.from({ length: 90 }, () =>
    circle(
      between(random, -165, 165),
      between(random, -80, 80),
      between(random, 3, 8),
      random() > 0.5 ? '#ffd68a' : '#b56a1f',
      'opacity="0.6"',
    ),
  );
  // The cut face covers the crumbs on its side, then come the butter inside it and the butter
  // running out. That last shape is not clipped, because it has to spill past the edge at y 96.
  return resting(
    path(outline, lit('#f7c069', '#d88a32', '#a95d19')) +
      within(outline, crumbs.join('')) +
      path(
        'M40 -70C92 -62 158 -44 158 2C158 44 92 66 40 72C62 26 62 -26 40 -70Z',
        lit('#fffdf2', '#f5e6c8'),
      ) +
      path('M76 -24C104 -24 118 -8 116 8C114 26 92 32 76 26C88 10 88 -8 76 -24Z', lit('#ffe876', '#f0b529')) +
      faded(
        0.9,
        path(
          'M108 12C132 20 168 46 176 84C150 96 118 92 104 66C96 46 98 24 108 12Z',
          lit('#ffe886', '#f2bd3a'),
        ),
      ),
  );
};

/** Meat and vegetables on a stick. */
export function skewer(key: string, pieces: readonly (readonly [string, string, string])[]): Svg {
  const random = randomFrom(`skewer ${key}`);
  const step = 64;
  // Centres the row on 0: five pieces sit at -128, -64, 0, 64 and 128, on a stick from -218 to
  // 232. An empty list leaves the bare stick.
  const start = (-(pieces.length - 1) * step) / 2;
  return resting(
    box(start - 90, -5, pieces.length * step + 130, 10, 5, linear(['#f3d7a6', '#b98649'])) +
      pieces
        .map((colors, i) =>
          at(
            start + i * step,
            0,
            path(roundish(random, 36, 40, 0.14, 8), lit(...colors)) +
              faded(0.4, line('M-14 -12L8 -20M-14 4L14 -6', '#2a0f08', 5)),
          ),
        )
        .join(''),
  );
}

/**
 * Colours from light to dark for one piece of a skewer. They are constant tuples because skewer
 * wants exactly three colours per piece.
 */
export const meat = ['#c07348', '#86401f', '#5a2611'] as const;
export const redPepper = ['#ff7358', '#d8321f', '#9c1c12'] as const;
export const greenPepper = ['#9ad05a', '#4c9436', '#2c6a28'] as const;
export const onionRing = ['#fff0f6', '#e0a9c4', '#a95a84'] as const;
export const mushroomCap = ['#f7ead6', '#c79d70', '#946740'] as const;

/**
 * The mound and its swirl grow with r, but the piece of butter keeps its size, so a small r makes
 * it look large.
 */
export function mash(r: number): Svg {
  const random = randomFrom('mash');
  return resting(
    path(roundish(random, r, r * 0.8, 0.07, 11), lit('#fff6d5', '#f9df9f', '#e3b960')) +
      line(
        `M${-r * 0.6} ${r * 0.1}C${-r * 0.5} ${-r * 0.6} ${r * 0.5} ${-r * 0.6} ${r * 0.55} 0C${r * 0.5} ${r * 0.4} ${-r * 0.2} ${r * 0.4} ${-r * 0.25} 0`,
        '#fffdf0',
        9,
        'opacity="0.8"',
      ) +
      box(-18, -24, 34, 28, 6, lit('#fff3a8', '#f2c53d')),
  );
}

/** A filled dumpling with a pinched edge. */
export function vareny(random: Random): Svg {
  // The x values have to stay within 66, the half-width of the curve that the pinches follow.
  const pinches = [-58, -40, -20, 0, 20, 40, 58].map((x) => {
    // Height of an ellipse 66 by 48 at this x: 48 in the middle and about 23 at 58. Each pinch is
    // the last 12 units above that curve, leaning outwards by 5 percent.
    const y = Math.sqrt(Math.max(0, 1 - (x / 66) ** 2)) * 48;
    return line(`M${x} ${y - 12}L${x * 1.05} ${y}`, '#d9b684', 4);
  });
  // Placed at 0, 0 just to be turned; the caller does the positioning.
  return at(
    0,
    0,
    path(
      'M-68 -8C-40 -34 40 -34 68 -8C72 30 30 52 0 52S-72 30 -68 -8Z',
      lit('#fffdf2', '#f8e8c6', '#deba83'),
    ) +
      pinches.join('') +
      faded(0.6, ellipse(-16, -8, 26, 7, '#ffffff')),
    between(random, -70, 70),
  );
}

/**
 * May face any way, since it is round, while the longer dumpling above turns by at most 70
 * degrees.
 */
export const pelmen = (random: Random): Svg =>
  at(
    0,
    0,
    circle(0, 0, 37, lit('#fffdf2', '#f7e6c3', '#dcb77e')) +
      path('M-30 20C-14 34 14 34 30 20C24 42 -24 42 -30 20Z', '#ecd0a0') +
      circle(0, 4, 9, '#e5c08b', 'opacity="0.7"') +
      faded(0.7, ellipse(-10, -14, 12, 6, '#ffffff')),
    between(random, 0, 360),
  );

/** A fritter fried to a golden edge. */
export const fritter = (random: Random, rx = 74, ry = 62): Svg =>
  path(roundish(random, rx, ry, 0.06, 12), lit('#ffe0a0', '#e8a54b', '#b36a22')) +
  path(roundish(random, rx * 0.78, ry * 0.78, 0.1, 10), lit('#f2b65c', '#c97f30'), 'opacity="0.75"') +
  faded(0.4, ellipse(-rx * 0.25, -ry * 0.4, rx * 0.35, ry * 0.14, '#ffffff'));

/**
 * Both outlines come from the same generator one after the other, so the browned top does not
 * simply repeat the shape of the edge.
 */
export const syrnik = (random: Random): Svg =>
  path(roundish(random, 76, 70, 0.04, 12), lit('#fff0c9', '#f4cf8c', '#d39c4d')) +
  path(roundish(random, 60, 54, 0.06, 11), lit('#f0b45d', '#cd8432', '#a7601d'));

export const rosemary = (): Svg => {
  // Each y gives a pair of needles that start on the stem and rise 16 units to either side.
  const needles = [-60, -44, -28, -12, 4, 20, 36, 52].map((y) =>
    line(`M0 ${y}L-20 ${y - 16}M0 ${y}L20 ${y - 16}`, '#3f7f4a', 5),
  );
  return resting(line('M0 76V-74', '#6d5a35', 4) + needles.join(''));
};

export const potatoWedge = (random: Random): Svg =>
  at(
    0,
    0,
    path('M-52 10C-46 -26 46 -26 52 10C30 26 -30 26 -52 10Z', lit('#ffe394', '#f0b440', '#c17d1f')) +
      line('M-50 12C-26 28 26 28 50 12', '#9c5f26', 6),
    between(random, -30, 30),
  );

export const asparagus = (): Svg =>
  resting(
    [-18, 0, 18]
      .map((y) =>
        at(
          0,
          y,
          box(-120, -7, 216, 14, 7, linear(['#9ccf60', '#4f9b39'])) +
            path('M90 -9C116 -12 130 -4 134 0C130 4 116 12 90 9Z', lit('#7fb04f', '#3b7433')),
        ),
      )
      .join(''),
  );

/**
 * The bar starts at -60 and is 96 to 124 long, so its right end falls between 36 and 64. Half a
 * turn is enough to show a bar at every slant.
 */
export const frenchFry = (random: Random): Svg =>
  at(
    0,
    0,
    box(-60, -8, between(random, 96, 124), 16, 4, linear(['#ffe27a', '#f1b533', '#cf8a1d'])),
    between(random, 0, 180),
  );
