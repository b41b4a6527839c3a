/*
 * Draws sushi and what is served with it as SVG strings. In rolls one generator, seeded by the
 * key, runs through a grid of pieces, and each piece is stacked from a wrap disc, rice, filling
 * and, for baked ones, a cap. Sizes hang on one shared radius, from which the grid spacing and the
 * width of the wrap are worked out. The fish on rice, the garnishes, the sauce dish and the
 * chopsticks stand apart from that and look the same on every call with the same arguments.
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

/** What a roll is wrapped in, drawn as the ring around the rice. */
export type Wrap =
  'salmon' | 'avocado' | 'nori' | 'sesame' | 'roe' | 'tuna' | 'eel' | 'cucumber' | 'baked' | 'crispy';

/**
 * Radius of a piece. The length of the stripes, the place of the dots, the rice and the grid all
 * follow from it; the filling and the core have sizes of their own.
 */
const R = 58;

/**
 * Returns a full disc, not a ring: the rice painted over it later leaves just the edge visible.
 */
function wrapped(wrap: Wrap, random: Random): Svg {
  // Spread evenly round the circle with a slight wobble, 48 to 57 from the centre, so that they
  // land on the part left visible.
  const dots = (color: string, size: number, count: number) =>
    Array.from({ length: count }, (_, i) => {
      const angle = (i / count) * Math.PI * 2 + between(random, -0.08, 0.08);
      const reach = R - between(random, 1, 10);
      return circle(Math.cos(angle) * reach, Math.sin(angle) * reach, size, color);
    }).join('');
  // Fourteen steps of 25.7 degrees make 359.8, close enough to a full turn for even spacing. A
  // stripe runs from 57 to 44 from the centre, and the rice at 45 covers its inner end.
  const stripes = (color: string) =>
    Array.from({ length: 14 }, (_, i) =>
      at(0, 0, line(`M0 ${-R + 1}L6 ${-R + 14}`, color, 3, 'opacity="0.85"'), i * 25.7),
    ).join('');
  // There is no default, so under strict checks a new wrap without a case here is a type error.
  switch (wrap) {
    case 'salmon':
      return circle(0, 0, R, lit('#ffb087', '#f0774a')) + stripes('#ffe3d2');
    case 'tuna':
      return circle(0, 0, R, lit('#f0758a', '#c0334f')) + stripes('#f7b3bf');
    case 'avocado':
      return circle(0, 0, R, lit('#d7eb8c', '#86b53e')) + stripes('#5f9130');
    case 'cucumber':
      return circle(0, 0, R, lit('#8fcb5c', '#3e8a35')) + stripes('#d6f0ae');
    case 'eel':
      return circle(0, 0, R, lit('#b97845', '#6f3b1c')) + stripes('#e3ab72');
    case 'nori':
      return circle(0, 0, R, lit('#3f5347', '#16241d'));
    case 'sesame':
      // The pale seeds come first so that the fewer dark ones stay on top.
      return circle(0, 0, R, lit('#ffffff', '#efe9dc')) + dots('#e2b56a', 3.4, 34) + dots('#4a3a2c', 2.6, 12);
    case 'roe':
      return circle(0, 0, R, '#e8591c') + dots('#ff9a3d', 5, 36) + dots('#ffc27a', 3.4, 26);
    case 'baked':
      return circle(0, 0, R, lit('#ffffff', '#efe9dc'));
    case 'crispy':
      return circle(0, 0, R, lit('#f7c069', '#c97f2c')) + dots('#ffe0a0', 5, 30) + dots('#9c5a1c', 3, 20);
  }
}

export interface Roll {
  readonly wrap: Wrap;
  /** Colours of what is rolled in. */
  readonly filling: readonly string[];
}

/** One piece, its cut side up. */
function piece({ wrap, filling }: Roll, random: Random): Svg {
  // Radius of the rice: 53 under nori, a thin skin of 5, and 45 for the rest, which leaves a band
  // of 13 for the wrap.
  const inner = wrap === 'nori' ? R - 5 : R - 13;
  // Grains start 24 from the centre, because the core and filling cover what is inside that.
  const grains = Array.from({ length: 40 }, () => {
    const angle = random() * Math.PI * 2;
    const reach = between(random, 24, inner - 4);
    return at(
      Math.cos(angle) * reach,
      Math.sin(angle) * reach,
      ellipse(0, 0, 5, 2.8, random() > 0.5 ? '#ffffff' : '#e5ded0'),
      between(random, 0, 180),
    );
  });
  // Several fillings share a circle of radius 10 at equal angles, three of them 120 degrees apart;
  // a single one stays in the centre.
  const parts = filling.map((color, i) => {
    const angle = (i / filling.length) * Math.PI * 2 + 0.5;
    const reach = filling.length > 1 ? 10 : 0;
    return at(
      Math.cos(angle) * reach,
      Math.sin(angle) * reach,
      path(roundish(random, 12, 11, 0.12, 7), color),
    );
  });
  // Covers nearly the whole piece, so on baked rolls little more than the edge can be seen of what
  // lies below.
  const cap =
    wrap === 'baked'
      ? path(roundish(random, R * 0.98, R * 0.9, 0.08, 12), lit('#ffe9a8', '#f5b34b', '#d17f24')) +
        faded(
          0.6,
          circle(14, 8, 10, '#a95d19') + circle(-16, -6, 8, '#b8691d') + circle(0, -22, 6, '#a95d19'),
        )
      : '';
  // Where the wrap is not nori, a dark disc of 25 under the core of 21.5 leaves a ring of nori 3.5
  // wide around the filling. A nori roll has it on the outside already, so it gets none here and a
  // core of 20.
  return resting(
    wrapped(wrap, random) +
      circle(0, 0, inner, '#f7f3ea') +
      grains.join('') +
      (wrap === 'nori' ? '' : circle(0, 0, 25, '#22352b')) +
      circle(0, 0, wrap === 'nori' ? 20 : 21.5, '#fffaf0') +
      parts.join('') +
      cap,
  );
}

/** Rows of pieces with sauce poured over them when asked. */
export function rolls(key: string, roll: Roll, rows = 2, columns = 4, sauce?: string): Svg {
  // Shared by all the pieces, so each gets its own grains and turn, while the same key and
  // arguments repeat the picture.
  const random = randomFrom(`rolls ${key}`);
  // A diameter of 116 and a gap of 4 make 120.
  const step = R * 2 + 4;
  const pieces: Svg[] = [];
  // Offsets are taken from the middle of the grid, so any number of rows and columns stays
  // centred: four columns sit at -180, -60, 60 and 180.
  for (let row = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++) {
      pieces.push(
        at(
          (column - (columns - 1) / 2) * step,
          (row - (rows - 1) / 2) * step,
          piece(roll, random),
          between(random, -25, 25),
        ),
      );
    }
  }
  const width = (columns * step) / 2;
  const poured = sauce
    ? Array.from({ length: rows }, (_, row) => {
        const y = (row - (rows - 1) / 2) * step;
        let d = `M${-width} ${y}`;
        // Each pass adds a wave 44 wide: Q arches up, and T mirrors its control point to dip down.
        // For four columns it starts at -240 and takes 11 passes to 244, slightly past the right
        // edge.
        for (let x = -width; x < width; x += 44) d += `Q${x + 11} ${y - 34} ${x + 22} ${y}T${x + 44} ${y}`;
        return line(d, sauce, 6, 'opacity="0.9"');
      }).join('')
    : '';
  // The sauce has to come after all the pieces; added row by row, it could be covered by the next
  // row.
  return pieces.join('') + poured;
}

/** Rice under a slice of fish. */
export function nigiri(fish: 'salmon' | 'tuna' | 'shrimp'): Svg {
  const colors = {
    salmon: ['#ffb58d', '#ee7746'],
    tuna: ['#ef7489', '#b92d49'],
    shrimp: ['#ffe3d2', '#f59a74'],
  }[fish];
  const outline = 'M-92 0C-92 -34 -60 -42 0 -42S92 -34 92 0S60 42 0 42S-92 34 -92 0Z';
  const veins = [-64, -34, -4, 26, 56].map((x) =>
    line(`M${x} -40C${x + 22} -12 ${x + 22} 12 ${x + 4} 40`, '#fff1e8', 5, 'opacity="0.75"'),
  );
  // The fish is 184 wide on rice of 168 and hangs over by 8 at each end. Raised by 6, it leaves a
  // strip of rice visible along the lower edge.
  return resting(
    box(-84, -34, 168, 76, 34, lit('#ffffff', '#e9e2d4')) +
      at(0, -6, path(outline, linear(colors)) + veins.join('')),
  );
}

export const wasabi = (): Svg =>
  resting(path(roundish(randomFrom('wasabi'), 34, 30, 0.1, 9), lit('#cfe88a', '#86b53e')));

/**
 * Each slice has its own fixed seed, so the three differ from one another but not between calls.
 * Steps of 13 and 6 with 14 degrees of turn fan them out.
 */
export const ginger = (): Svg =>
  resting(
    [0, 1, 2]
      .map((i) =>
        at(
          i * 13 - 13,
          i * 6 - 6,
          path(roundish(randomFrom(`ginger ${i}`), 38, 26, 0.1, 9), lit('#ffe5d6', '#f7b79c')) +
            line('M-26 -2C-10 -12 10 -12 26 0', '#ffffff', 3, 'opacity="0.7"'),
          i * 14,
        ),
      )
      .join(''),
  );

export const soySauce = (): Svg =>
  resting(
    circle(0, 0, 62, lit('#ffffff', '#dfe4ea')) +
      circle(0, 0, 49, lit('#6b3a22', '#2a130b')) +
      faded(0.4, ellipse(-14, -18, 18, 7, '#ffffff')),
  );

/**
 * The sticks are turned by -1.2 and 1.2 degrees, so they draw together at the thinner left end and
 * spread at the right. For a length of 560 the distance between them goes from about 6 to about
 * 30.
 */
export const chopsticks = (length: number, color = '#b5322a'): Svg =>
  resting(
    [-9, 9]
      .map((y, i) =>
        at(
          0,
          y,
          path(`M${-length / 2} -6H${length / 2}V2L${-length / 2} 0Z`, linear([color, '#5f1712'])) +
            box(length / 2 - 60, -7, 40, 10, 0, '#f2c76a'),
          i * 2.4 - 1.2,
        ),
      )
      .join(''),
  );
