/*
 * Builds SVG strings for drinks: a glass seen from the side, a cup seen from above, and the milk
 * drawings and bean that go with them. Everything is plain string joining, so paint order is the
 * order of the additions and later shapes cover earlier ones. A glass stands with its base at y 0
 * and grows into negative y, while the cup and its art are centred on 0, 0. The glass takes its
 * scatter from a generator seeded by its key, so the same options give the same picture each time.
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
  radial,
  randomFrom,
  type Svg,
} from './svg';

export interface GlassOptions {
  /**
   * Seeds the scatter of ice and floating things, so two glasses side by side need different keys
   * to look different.
   */
  readonly key: string;
  /** From the surface down. */
  readonly colors: readonly string[];
  readonly ice?: boolean;
  readonly straw?: string;
  /** What hangs on the rim or floats at the top, drawn at 0, 0. */
  readonly garnish?: Svg;
  /** What floats inside, each drawn at 0, 0. */
  readonly floating?: readonly Svg[];
  /**
   * Gradient of the froth; the first colour also fills the three round bubbles on top.
   */
  readonly foam?: readonly [string, string];
  readonly width?: number;
  readonly height?: number;
}

/** A tall glass from the side, standing on 0. */
export function glass(options: GlassOptions): Svg {
  const {
    key,
    colors,
    ice = false,
    straw,
    garnish,
    floating = [],
    foam,
    width = 190,
    height = 370,
  } = options;
  // Ice uses this generator before the floating things do, so switching ice on or off also moves
  // whatever floats inside.
  const random = randomFrom(`glass ${key}`);
  // Half-widths at rim and base: a width of 190 gives 95 and 75.
  const [top, bottom] = [width / 2, width / 2 - 20];
  // Outline of the glass, drawn in by inset at the sides and starting that many units below the
  // rim. The sides follow the slope of the glass, so the drink stays parallel to the wall: wall(9,
  // 46) at the default size starts at y -324 with a half-width of about 83.5 and narrows to 66.
  // The base stays at y -12 whatever the inset.
  const wall = (inset: number, from: number) => {
    const slope = (top - bottom) / height;
    const upper = top - inset - slope * from;
    return `M${-upper} ${-height + from}H${upper}L${bottom - inset} ${-26}C${bottom - inset} ${-14} ${bottom - inset - 14} ${-12} ${bottom - inset - 20} ${-12}H${-(bottom - inset - 20)}C${-(bottom - inset - 14)} ${-12} ${-(bottom - inset)} ${-14} ${-(bottom - inset)} ${-26}Z`;
  };
  // Cubes sit 46 apart whatever the height. In a glass of 370 their centres run from y -286 to
  // -102, but a height of 268 would put the last one at 0, on the base.
  const cubes = ice
    ? Array.from({ length: 5 }, (_, i) =>
        at(
          between(random, -width * 0.24, width * 0.24),
          -height + 84 + i * 46,
          faded(
            0.55,
            box(-27, -27, 54, 54, 11, linear(['#ffffff', '#cfe9f7'], 50)) +
              box(-19, -19, 22, 8, 4, '#ffffff'),
          ),
          between(random, -35, 35),
        ),
      ).join('')
    : '';
  // Shares the depth out by count: at the default height one thing sits at y -260, two at -260 and
  // -160.
  const things = floating.map((thing, i) =>
    at(
      between(random, -width * 0.2, width * 0.2),
      -height + 110 + (i * (height - 170)) / Math.max(1, floating.length),
      thing,
      between(random, -40, 40),
    ),
  );
  const froth = foam
    ? path(
        `M${-top + 9} ${-height + 62}C${-top} ${-height - 14} ${top} ${-height - 14} ${top - 9} ${-height + 62}Z`,
        linear(foam),
      ) + [-0.3, 0, 0.3].map((x) => circle(x * width, -height + 24, 24, foam[0])).join('')
    : '';
  // The straw comes first so that the glass and drink tint it. The outline is stroked again after
  // the drink and ice to keep the edge crisp, and the garnish goes last to hang over the rim. With
  // foam, the shine on the surface gets opacity 0.
  return lifted(
    (straw
      ? at(26, -height + 120, box(-7, -240, 14, 300, 7, linear([straw, '#ffffff', straw], 0)), 13)
      : '') +
      path(wall(0, 0), '#ffffff', 'opacity="0.42"') +
      path(wall(9, 46), linear(colors), 'opacity="0.93"') +
      cubes +
      things.join('') +
      froth +
      ellipse(0, -height + 48, top - 12, 9, '#ffffff', `opacity="${foam ? 0 : 0.35}"`) +
      path(wall(0, 0), 'none', 'stroke="#ffffff" stroke-opacity="0.75" stroke-width="4"') +
      faded(0.42, box(-top + 22, -height + 70, 15, height - 150, 7.5, '#ffffff')) +
      (garnish ? at(top - 14, -height + 10, garnish) : ''),
  );
}

/** Coffee or tea in a cup on its saucer, from above. */
export function cup(r: number, china: string, drink: readonly [string, string], art: Svg = ''): Svg {
  // Stacked from the saucer up. The handle starts at 0.84 r, inside the cup, and the cup's circle
  // painted after it hides the join. Art lies on a drink of radius 0.9 r and is not clipped, so it
  // has to fit by itself.
  return (
    lifted(circle(0, 0, r * 1.55, linear([china, '#d5d0c9'], 60))) +
    circle(0, 0, r * 1.45, china) +
    circle(0, 0, r * 1.12, radial('#cfc8be@0.85', `${china}@1`)) +
    lifted(
      path(
        `M${r * 0.84} ${-r * 0.2}H${r * 1.36}C${r * 1.52} ${-r * 0.2} ${r * 1.52} ${r * 0.2} ${r * 1.36} ${r * 0.2}H${r * 0.84}Z`,
        linear([china, '#cfc8be']),
      ) + circle(0, 0, r, linear([china, '#d8d2c9'], 60)),
    ) +
    circle(0, 0, r * 0.9, radial(`${drink[0]}@0.6`, `${drink[1]}@1`)) +
    art
  );
}

/** A leaf poured in milk. */
export const latteLeaf = (r: number): Svg =>
  [0.62, 0.44, 0.26]
    .map((part, i) =>
      line(
        `M${-r * part} ${-r * 0.1 + i * -18}C${-r * part * 0.6} ${r * 0.5 - i * 26} ${r * part * 0.6} ${r * 0.5 - i * 26} ${r * part} ${-r * 0.1 + i * -18}`,
        '#fff6e2',
        15 - i * 2,
      ),
    )
    .join('') +
  path(
    `M0 ${-r * 0.62}C${r * 0.14} ${-r * 0.78} ${r * 0.34} ${-r * 0.56} 0 ${-r * 0.3}C${-r * 0.34} ${-r * 0.56} ${-r * 0.14} ${-r * 0.78} 0 ${-r * 0.62}Z`,
    '#fff6e2',
  ) +
  line(`M0 ${-r * 0.4}V${r * 0.58}`, '#fff6e2', 7);

/**
 * The smaller brown heart over the cream one leaves a cream band: with r 100 it is 22 units deep
 * at the tip and 14 at the notch.
 */
export const latteHeart = (r: number): Svg =>
  path(
    `M0 ${r * 0.52}C${-r * 0.85} ${-r * 0.06} ${-r * 0.5} ${-r * 0.66} 0 ${-r * 0.28}C${r * 0.5} ${-r * 0.66} ${r * 0.85} ${-r * 0.06} 0 ${r * 0.52}Z`,
    '#fff6e2',
  ) +
  path(
    `M0 ${r * 0.3}C${-r * 0.48} 0 ${-r * 0.3} ${-r * 0.36} 0 ${-r * 0.14}C${r * 0.3} ${-r * 0.36} ${r * 0.48} 0 0 ${r * 0.3}Z`,
    '#d8a26a',
  );

export const coffeeBean = (): Svg =>
  ellipse(0, 0, 20, 14, lit('#8a5633', '#4a2613')) + line('M-15 3C-5 -7 5 7 15 -3', '#2c140a', 3);
