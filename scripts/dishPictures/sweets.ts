/*
 * Draws cakes, ice cream, berries and other sweets around 0, 0 as SVG markup, to be moved into
 * place with at. Shapes with chance in them either take the caller's generator, and so advance it,
 * or seed their own from their colours. Gradients are made anew on each call, so repeated pieces
 * don't share ids.
 */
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
  type Random,
  randomFrom,
  resting,
  roundish,
  type Svg,
  scatter,
} from './svg';

export interface CakeLayer {
  readonly color: string;
  /**
   * A weight against the other layers, not a size: parts 1, 2 and 1 at a height of 190 give bands
   * of 47.5, 95 and 47.5. The sum must be above zero, or the divisions yield NaN.
   */
  readonly part: number;
}

/** A slice of cake from the side, standing on 0. */
export function slice(
  layers: readonly CakeLayer[],
  top: readonly [string, string],
  height = 190,
  topping: Svg = '',
): Svg {
  const total = layers.reduce((sum, layer) => sum + layer.part, 0);
  // Corners of the top face. The side walls are these same points moved down.
  const [tip, near, far] = [
    [-190, -20],
    [190, 20],
    [120, -96],
  ] as const;
  let offset = 0;
  const sides = layers.map(({ color, part }) => {
    const [from, to] = [(offset / total) * height, ((offset + part) / total) * height];
    offset += part;
    // Each band runs one unit past its lower end, and the next band covers that strip, so no
    // hairline shows between them.
    return path(
      `M${tip[0]} ${tip[1] + from}L${near[0]} ${near[1] + from}L${near[0]} ${near[1] + to + 1}L${tip[0]} ${tip[1] + to + 1}Z`,
      color,
    );
  });
  // The far edge is only 0.86 of the height, which makes the wall recede. An empty list of layers
  // falls back to the top's second colour.
  const rim = path(
    `M${near[0]} ${near[1]}L${far[0]} ${far[1]}L${far[0]} ${far[1] + height * 0.86}L${near[0]} ${near[1] + height}Z`,
    linear([top[1], layers.at(-1)?.color ?? top[1]]),
    'opacity="0.96"',
  );
  // The lowest corner of the front lies at 20 + height, so this move brings it to -4, just above
  // the ground. The topping moves along and is therefore drawn in the top face's coordinates,
  // where y runs from -96 to 20.
  return lifted(
    at(
      0,
      -height - 24,
      rim +
        sides.join('') +
        faded(
          0.12,
          path(
            `M${tip[0]} ${tip[1]}L${near[0]} ${near[1]}V${near[1] + height}L${tip[0]} ${tip[1] + height}Z`,
            linear(['#ffffff', '#3a1508'], 0),
          ),
        ) +
        path(`M${tip[0]} ${tip[1]}L${near[0]} ${near[1]}L${far[0]} ${far[1]}Z`, linear([...top], 0)) +
        topping,
    ),
  );
}

/**
 * Giving light twice keeps the inner half of the gradient flat. Specks reach at most 64 + 6 = 70
 * from the middle, inside the outline's smallest radius of about 79. Without specks fewer random
 * numbers are used, which changes whatever the caller draws next.
 */
export const scoop =
  (light: string, dark: string, specks?: string) =>
  (random: Random): Svg =>
    resting(
      path(roundish(random, 84, 82, 0.035, 13), lit(light, light, dark)) +
        (specks
          ? scatter(random, 16, 64, 20)
              .map(([x, y]) => circle(x, y, between(random, 3, 6), specks))
              .join('')
          : '') +
        faded(0.5, ellipse(-26, -36, 26, 12, '#ffffff')) +
        line('M-60 34C-30 62 30 62 60 34', dark, 6, 'opacity="0.5"'),
    );

export const strawberryHalf = (): Svg =>
  path('M0 34C-24 16 -30 -8 -20 -22C-10 -32 10 -32 20 -22C30 -8 24 16 0 34Z', lit('#ff6a5c', '#d5212f')) +
  path('M0 22C-13 10 -16 -4 -10 -12C-5 -18 5 -18 10 -12C16 -4 13 10 0 22Z', '#ffc9bd') +
  path('M-16 -24L0 -34L16 -24L0 -18Z', '#5fae35');

export const blueberry = (): Svg =>
  circle(0, 0, 17, lit('#7f8fe0', '#3b3f95', '#23265f')) + circle(0, -2, 5, '#23265f', 'opacity="0.7"');

/**
 * Later circles cover earlier ones, so the lower drupelets overlap the upper.
 */
export const raspberry = (): Svg =>
  [
    [0, -12],
    [-11, -6],
    [11, -6],
    [-13, 6],
    [0, 2],
    [13, 6],
    [-6, 15],
    [7, 15],
  ]
    .map(([x = 0, y = 0]) => circle(x, y, 8.5, lit('#ff7f95', '#cf1f4b')))
    .join('');

export const currant = (): Svg =>
  circle(0, 0, 11, lit('#ff7566', '#c5161d')) + faded(0.7, circle(-3, -4, 2.6, '#ffffff'));

/**
 * One upright leaf is turned both ways about 0, 0, where its stem begins.
 */
export const mint = (): Svg =>
  [-32, 32]
    .map((angle) =>
      at(
        0,
        0,
        path('M0 4C16 -6 16 -30 0 -42C-16 -30 -16 -6 0 4Z', lit('#8fd873', '#349245')) +
          line('M0 0V-34M0 -10L8 -18M0 -10L-8 -18', '#d8f5c4', 1.8, 'opacity="0.7"'),
        angle,
      ),
    )
    .join('');

/**
 * Each call takes 210 numbers from the generator, three for each of 70 specks.
 */
export const cocoa = (random: Random, width: number, height: number): Svg =>
  Array.from({ length: 70 }, () =>
    circle(
      between(random, -width / 2, width / 2),
      between(random, -height / 2, height / 2),
      between(random, 1.5, 4),
      '#4a2313',
      'opacity="0.6"',
    ),
  ).join('');

/**
 * Widths scale with half but drip lengths are fixed, so a wider cake gets wider drips, not longer
 * ones. The longest drip reaches about top + 84, since a curve stops short of its control points
 * at top + 104.
 */
export const syrupOver = (half: number, top: number, color = '#c9731a', shade = '#8f4710'): Svg =>
  path(
    `M${-half * 0.62} ${top}C${-half * 0.3} ${top - 20} ${half * 0.4} ${top - 20} ${half * 0.64} ${top}C${half * 0.66} ${top + 62} ${half * 0.5} ${top + 66} ${half * 0.48} ${top + 20}C${half * 0.3} ${top + 26} ${half * 0.24} ${top + 24} ${half * 0.2} ${top + 24}C${half * 0.2} ${top + 104} ${half * 0.02} ${top + 104} 0 ${top + 26}C${-half * 0.2} ${top + 26} ${-half * 0.3} ${top + 24} ${-half * 0.34} ${top + 22}C${-half * 0.36} ${top + 76} ${-half * 0.54} ${top + 72} ${-half * 0.62} ${top}Z`,
    linear([color, shade]),
    'opacity="0.93"',
  ) + faded(0.5, ellipse(-half * 0.12, top - 4, half * 0.3, 5, '#ffffff'));

export const waffle = (size: number): Svg => {
  const cells: Svg[] = [];
  // At size 200 a step is 50 and a pocket 36, with bars of 14 between pockets. The size must stay
  // above 56, or the pockets get no width.
  const step = size / 4;
  for (let row = 0; row < 4; row++) {
    for (let column = 0; column < 4; column++) {
      cells.push(
        box(
          -size / 2 + column * step + 7,
          -size / 2 + row * step + 7,
          step - 14,
          step - 14,
          6,
          linear(['#b8742b', '#e4a44c'], 50),
        ),
      );
    }
  }
  // The base runs from light to dark and the pockets from dark to light, which makes them look
  // sunk.
  return resting(
    box(-size / 2, -size / 2, size, size, 22, linear(['#ffd68a', '#d18a36'], 50)) + cells.join(''),
  );
};

export const doughnut = (glaze: readonly [string, string], sprinkles: readonly string[]): Svg => {
  // Sprinkles and glaze outline share this generator in that order, so another number of sprinkles
  // also reshapes the glaze.
  const random = randomFrom(glaze.join());
  const strewn = Array.from({ length: 34 }, (_, i) => {
    const angle = random() * Math.PI * 2;
    // Even a sprinkle pointing at the middle stays clear of the glaze's hole: 52 - 8 = 44 against
    // 42.
    const reach = between(random, 52, 98);
    // With an empty list the index is NaN and the colour falls back to white.
    return at(
      Math.cos(angle) * reach,
      Math.sin(angle) * reach,
      box(-8, -2.6, 16, 5.2, 2.6, sprinkles[i % sprinkles.length] ?? '#fff'),
      between(random, 0, 180),
    );
  });
  const ring = (outer: string, inner: string): string => `${outer}${inner}`;
  // Two half arcs are needed because a single arc can't describe a full circle.
  const round = (r: number, reverse = false) =>
    `M${r} 0A${r} ${r} 0 1 ${reverse ? 0 : 1} ${-r} 0A${r} ${r} 0 1 ${reverse ? 0 : 1} ${r} 0Z`;
  return resting(
    path(ring(round(120), round(34, true)), lit('#ffd896', '#d9974a', '#a9682a'), 'fill-rule="evenodd"') +
      path(
        `${roundish(random, 108, 108, 0.035, 18)}${round(42, true)}`,
        lit(...glaze),
        'fill-rule="evenodd"',
      ) +
      strewn.join('') +
      faded(0.45, line('M-78 -34C-62 -66 -34 -80 -4 -84', '#ffffff', 11)),
  );
};
