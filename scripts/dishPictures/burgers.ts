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
  path,
  type Random,
  randomFrom,
  roundish,
  type Svg,
} from './svg';

/** One layer of a burger from the side: how high it stands and what it looks like, its top at 0. */
interface Layer {
  readonly height: number;
  readonly draw: (random: Random, half: number) => Svg;
}

const wavy = (half: number, depth: number, waves: number): string => {
  const step = (half * 2) / waves;
  let d = `M${-half} 0H${half}`;
  for (let i = waves; i > 0; i--) {
    const x = -half + i * step;
    d += `Q${x - step / 2} ${depth * (i % 2 ? 2 : 1.1)} ${x - step} ${i === 1 ? 0 : depth * 0.35}`;
  }
  return `${d}Z`;
};

export const lettuce: Layer = {
  height: 15,
  draw: (_, half) => path(wavy(half + 20, 20, 9), linear(['#a5dc5f', '#4f9f38'])),
};

export const tomatoes: Layer = {
  height: 21,
  draw: (_, half) =>
    [-1, 0, 1]
      .map((i) => box(i * half * 0.62 - half * 0.34, 0, half * 0.68, 23, 10, linear(['#ff7a5f', '#d3301f'])))
      .join(''),
};

export const onions: Layer = {
  height: 12,
  draw: (_, half) =>
    [-2, -1, 0, 1, 2]
      .map((i) => box(i * half * 0.38 - half * 0.2, 0, half * 0.42, 13, 6, linear(['#fbe7f1', '#cf8cb0'])))
      .join(''),
};

export const pickles: Layer = {
  height: 13,
  draw: (_, half) =>
    [-1, 0, 1]
      .map((i) => box(i * half * 0.56 - half * 0.22, 0, half * 0.44, 15, 7, linear(['#b9cf58', '#6d8f28'])))
      .join(''),
};

export const cheese = (light = '#ffd84f', dark = '#f0a51d'): Layer => ({
  height: 11,
  draw: (_, half) => {
    const w = half + 12;
    return path(
      `M${-w} 0H${w}V10L${w * 0.62} 34L${w * 0.22} 11L${-w * 0.12} 30L${-w * 0.5} 11L${-w * 0.76} 26L${-w} 9Z`,
      linear([light, dark]),
    );
  },
});

export const patty = (light = '#9a5a36', dark = '#4b2212'): Layer => ({
  height: 52,
  draw: (random, half) => {
    const specks = Array.from({ length: 26 }, () =>
      circle(
        between(random, -half, half),
        between(random, 8, 46),
        between(random, 3, 7),
        random() > 0.5 ? '#c2855a' : '#33140a',
        'opacity="0.5"',
      ),
    );
    return box(-half - 4, 0, half * 2 + 8, 54, 25, linear([light, dark])) + specks.join('');
  },
});

/** Chicken or fish in crumbs. */
export const crispy: Layer = {
  height: 50,
  draw: (random, half) => {
    const crumbs = Array.from({ length: 60 }, () =>
      circle(
        between(random, -half - 2, half + 2),
        between(random, 5, 46),
        between(random, 4, 9),
        random() > 0.45 ? '#ffd07a' : '#b8691d',
        'opacity="0.7"',
      ),
    );
    return (
      at(0, 26, path(roundish(random, half + 12, 28, 0.06, 18), linear(['#f5b356', '#c97724']))) +
      crumbs.join('')
    );
  },
};

export const falafelPatty: Layer = {
  height: 48,
  draw: (random, half) => {
    const specks = Array.from({ length: 46 }, () =>
      circle(
        between(random, -half, half),
        between(random, 6, 42),
        between(random, 3, 6),
        random() > 0.5 ? '#b9cf58' : '#5b3f17',
        'opacity="0.7"',
      ),
    );
    return box(-half - 2, 0, half * 2 + 4, 50, 24, linear(['#a98a3f', '#6d5420'])) + specks.join('');
  },
};

export const baconStrips: Layer = {
  height: 14,
  draw: (_, half) => {
    const d = `M${-half - 16} 8C${-half * 0.6} -8 ${-half * 0.3} 22 0 8S${half * 0.6} -8 ${half + 16} 10`;
    return line(d, '#a83426', 17) + line(d, '#f6c0a4', 5, 'transform="translate(0 -2)"');
  },
};

export const mushrooms: Layer = {
  height: 24,
  draw: (random, half) =>
    [-2, -1, 0, 1, 2]
      .map((i) =>
        at(
          i * half * 0.4,
          12,
          path(
            'M-28 6C-28 -18 28 -18 28 6C28 14 12 12 9 9V15H-9V9C-12 12 -28 14 -28 6Z',
            linear(['#e9cfa6', '#a9794a']),
          ),
          between(random, -14, 14),
        ),
      )
      .join(''),
};

export const dripping = (color: string, shade: string): Layer => ({
  height: 8,
  draw: (_, half) =>
    path(
      `M${-half} 0H${half}V8C${half} 22 ${half - 22} 22 ${half - 24} 10H${half * 0.4}C${half * 0.38} 34 ${half * 0.2} 34 ${half * 0.18} 10H${-half * 0.3}C${-half * 0.32} 24 ${-half * 0.5} 24 ${-half * 0.52} 10H${-half}Z`,
      linear([color, shade]),
    ),
});

export interface Bun {
  readonly light: string;
  readonly dark: string;
  readonly seeds: string | null;
}

export const brioche: Bun = { light: '#ffcf7d', dark: '#c9772a', seeds: '#fff5d8' };
export const blackBun: Bun = { light: '#5d5965', dark: '#242129', seeds: '#f4ead0' };
export const plainBun: Bun = { light: '#ffe0a6', dark: '#d99a4b', seeds: null };

/** A burger from the side, standing on 0. Layers are named from top to bottom. */
export function burger(key: string, bun: Bun, layers: readonly Layer[], half = 170): Svg {
  const random = randomFrom(`burger ${key}`);
  const crown = 112;
  const heel = 44;
  const filling = layers.reduce((sum, layer) => sum + layer.height, 0);
  let y = -(heel + filling);
  const drawn: Svg[] = [];
  const top = y;
  for (const layer of layers) {
    drawn.push(at(0, y, layer.draw(random, half)));
    y += layer.height;
  }
  const seeds = bun.seeds
    ? Array.from({ length: 17 }, () => {
        const x = between(random, -half * 0.78, half * 0.78);
        const rise = Math.sqrt(1 - (x / (half * 1.02)) ** 2) * crown;
        return at(
          x,
          top - rise * between(random, 0.42, 0.88),
          ellipse(0, 0, 9, 5, bun.seeds ?? ''),
          between(random, -40, 40),
        );
      }).join('')
    : '';
  const w = half + 6;
  const lid = path(
    `M${-w} ${top + 4}C${-w - 4} ${top - crown * 1.12} ${w + 4} ${top - crown * 1.12} ${w} ${top + 4}C${w} ${top + 12} ${-w} ${top + 12} ${-w} ${top + 4}Z`,
    linear([bun.light, bun.dark]),
  );
  const base = path(
    `M${-w} ${-heel}H${w}V-22C${w} -4 ${w - 20} 0 ${w - 40} 0H${-w + 40}C${-w + 20} 0 ${-w} -4 ${-w} -22Z`,
    linear([bun.light, bun.dark]),
  );
  // The lower layers first, so that each hangs over the one below it.
  return lifted(
    base +
      drawn.reverse().join('') +
      lid +
      seeds +
      faded(0.35, ellipse(-half * 0.35, top - crown * 0.62, half * 0.34, 12, '#ffffff')),
  );
}
