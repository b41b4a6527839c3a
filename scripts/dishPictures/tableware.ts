/*
 * Draws tables, plates, bowls, boards and cloths as SVG markup for dishes to lie on. The two table
 * surfaces start at the corner 0, 0 and fill a given width and height, while the other pieces are
 * centred on 0, 0 and have to be moved into place. Wood grain is seeded from a colour or a width,
 * so it comes out alike in every run.
 */
import {
  between,
  box,
  circle,
  ellipse,
  faded,
  lifted,
  line,
  linear,
  path,
  radial,
  randomFrom,
  resting,
  type Svg,
} from './svg';

/** Colours of a table: lit side and far corner. */
export const tables = {
  cream: ['#fff4e0', '#f3d9b1'],
  peach: ['#ffe3d0', '#f7b994'],
  rose: ['#ffdfe0', '#f2a6ab'],
  mint: ['#def5e6', '#a3dbbb'],
  sky: ['#dff1fb', '#a4cfe8'],
  lilac: ['#ece4fa', '#c3b0e6'],
  butter: ['#fff5c9', '#f8d778'],
  sand: ['#f6ead9', '#dcc2a0'],
  brick: ['#f0765c', '#b93a2c'],
  plum: ['#8d4468', '#552543'],
  pine: ['#3f7d63', '#1f4a3c'],
  night: ['#3b4a63', '#1d2638'],
  cocoa: ['#7b5340', '#432a20'],
  honey: ['#ffd27a', '#ef9f2e'],
} as const;

/**
 * Derived from the keys above, so a new colour pair becomes a valid table without further changes.
 */
export type Table = keyof typeof tables;

/** A table in the light of a window at the upper left. */
export function table(color: Table, width: number, height: number): Svg {
  const [near, far] = tables[color];
  const w = width;
  const h = height;
  // The panes lean to the lower left and partly leave the table: at a width of 1000 the first runs
  // from 80 to 360 at the top and from -180 to 100 at the bottom. The edge of the canvas cuts off
  // the rest.
  return [
    box(0, 0, w, h, 0, linear([near, far], 40)),
    // The window's panes on the table.
    faded(
      0.16,
      path(`M${w * 0.08} 0H${w * 0.36}L${w * 0.1} ${h}H${-w * 0.18}Z`, '#ffffff') +
        path(`M${w * 0.41} 0H${w * 0.6}L${w * 0.34} ${h}H${w * 0.15}Z`, '#ffffff'),
    ),
  ].join('');
}

export function planks(color: Table, width: number, height: number): Svg {
  // The size is not in the seed, so one colour keeps its pattern of veins at any size, merely
  // stretched.
  const random = randomFrom(`planks ${color}`);
  const [near, far] = tables[color];
  const rows = 5;
  const rowHeight = height / rows;
  const grain = Array.from({ length: rows }, (_, row) => {
    const top = row * rowHeight;
    const veins = Array.from({ length: 5 }, () => {
      // The inset of 10 on both sides needs rows higher than 20, that is a height above 100.
      const y = top + between(random, 10, rowHeight - 10);
      const bend = between(random, -9, 9);
      // Opposite bends at the two control points give a shallow S, and the ends lie 10 units
      // outside so that the round caps don't show.
      return line(
        `M-10 ${y}C${width * 0.3} ${y + bend} ${width * 0.6} ${y - bend} ${width + 10} ${y}`,
        far,
        2,
        'opacity="0.35"',
      );
    });
    // A random tint of 2 to 14 percent makes neighbouring planks differ. It goes below the veins,
    // and the line on top marks the joint.
    return (
      faded(between(random, 0.02, 0.14), box(0, top, width, rowHeight, 0, far)) +
      veins.join('') +
      line(`M0 ${top}H${width}`, far, 3, 'opacity="0.7"')
    );
  });
  return box(0, 0, width, height, 0, linear([near, far], 40)) + grain.join('');
}

/** A plate from above. */
export function plate(r: number, rim = '#ffffff', well = '#f4f1ec'): Svg {
  // Each flat disc covers nearly all of the shaded one below it. At r = 100 only the rings from
  // 98.5 to 100 and from 74 to 76 stay visible, and they read as the edges of rim and well.
  return lifted(
    circle(0, 0, r, radial(`${rim}@0.82`, '#e4dfd8@1')) +
      circle(0, 0, r * 0.985, rim) +
      circle(0, 0, r * 0.76, radial(`${well}@0.86`, '#d9d3ca@1')) +
      circle(0, 0, r * 0.74, well),
  );
}

/** A plate with a coloured rim. */
export function paintedPlate(r: number, color: string): Svg {
  // The stripe covers 0.8775 to 0.9225 of r, between the well and the outer edge.
  return plate(r) + circle(0, 0, r * 0.9, 'none', `stroke="${color}" stroke-width="${r * 0.045}"`);
}

export function darkPlate(r: number): Svg {
  return lifted(
    circle(0, 0, r, linear(['#5a6472', '#2c333d'], 50)) +
      circle(0, 0, r * 0.93, radial('#3a424e@0.7', '#2d343e@1')) +
      circle(0, 0, r * 0.92, 'none', 'stroke="#ffffff" stroke-opacity="0.12" stroke-width="3"'),
  );
}

/** A bowl from above with what fills it; the filling reaches to the inner rim. */
export function bowl(r: number, color: string, inside: string, filling: Svg): Svg {
  // The inner gradient reverses the outer one, which makes the bowl look hollow. Nothing clips the
  // filling, so it must keep within 0.88 of r itself.
  return (
    lifted(circle(0, 0, r, linear([color, inside], 60))) +
    circle(0, 0, r * 0.96, color) +
    circle(0, 0, r * 0.88, linear([inside, color], 60)) +
    filling
  );
}

export function roundBoard(r: number): Svg {
  const rings = [0.35, 0.55, 0.72, 0.86].map((part) =>
    ellipse(
      r * 0.08,
      r * 0.05,
      r * part,
      r * part * 0.96,
      'none',
      'stroke="#a8672f" stroke-opacity="0.22" stroke-width="4"',
    ),
  );
  // The handle is drawn before the disc, which hides its upper end. It reaches down to 1.36 of r,
  // so the board needs more room below than above.
  const handle = box(-r * 0.13, r * 0.86, r * 0.26, r * 0.5, r * 0.12, linear(['#dca066', '#b97a41'], 0));
  return lifted(
    handle +
      circle(0, r * 1.22, r * 0.045, '#8a5526') +
      circle(0, 0, r, linear(['#e9b47c', '#c58347'], 50)) +
      circle(0, 0, r * 0.965, linear(['#eebd88', '#d2935a'], 50)) +
      rings.join(''),
  );
}

export function board(width: number, height: number): Svg {
  const random = randomFrom(`board ${width}`);
  const veins = Array.from({ length: 7 }, (_, i) => {
    // Offsets of 0.7 and 7.4 centre the seven veins: at a height of 370 the first lies 35 from the
    // top and the last 35 from the bottom.
    const y = -height / 2 + ((i + 0.7) * height) / 7.4;
    const bend = between(random, -8, 8);
    return line(
      `M${-width / 2 + 14} ${y}C${-width / 5} ${y + bend} ${width / 5} ${y - bend} ${width / 2 - 14} ${y}`,
      '#a8672f',
      3,
      'opacity="0.25"',
    );
  });
  // The upper face leaves 5 units at the top but 9 at the bottom, which shows as the board's
  // thickness.
  return lifted(
    box(-width / 2, -height / 2, width, height, 34, linear(['#dba368', '#b5753c'], 60)) +
      box(-width / 2 + 6, -height / 2 + 5, width - 12, height - 14, 30, linear(['#efc08c', '#d3965c'], 60)) +
      veins.join(''),
  );
}

export function slate(width: number, height: number): Svg {
  return lifted(
    box(-width / 2, -height / 2, width, height, 16, linear(['#58616e', '#2b323c'], 60)) +
      box(-width / 2 + 5, -height / 2 + 4, width - 10, height - 10, 13, linear(['#454d59', '#333a45'], 60)),
  );
}

/** A folded cloth with checks. */
export function napkin(size: number, color: string): Svg {
  const bars = [0, 1, 2, 3, 4].map((i) => {
    // Centres each bar in its fifth of the cloth. At size 200 the bars are 20 wide and start at
    // -90, -50, -10, 30 and 70. Where two half-clear bars cross, the colour deepens into a check.
    const place = -size / 2 + (i + 0.5) * (size / 5) - size / 20;
    return (
      box(place, -size / 2, size / 10, size, 0, color, 'opacity="0.55"') +
      box(-size / 2, place, size, size / 10, 0, color, 'opacity="0.55"')
    );
  });
  return resting(box(-size / 2, -size / 2, size, size, 10, '#fffdf8') + bars.join(''));
}
