import { type Strewn, strewn, type Topping } from './pizza';
import {
  at,
  between,
  box,
  circle,
  ellipse,
  faded,
  line,
  lit,
  path,
  pick,
  radial,
  randomFrom,
  resting,
  roundish,
  type Svg,
  scatter,
} from './svg';
import { bowl } from './tableware';

export const dill: Topping = (random) =>
  at(
    0,
    0,
    line(
      'M0 16C0 4 2 -6 4 -18M1 2L-9 -6M1 2L11 -5M2 -7L-7 -15M3 -8L12 -16M0 10L-8 5M0 10L8 5',
      '#3f8f3a',
      2.6,
    ),
    between(random, 0, 360),
  );

export const parsley: Topping = () =>
  circle(-7, 2, 7, lit('#6fbf4e', '#2f7d35')) +
  circle(7, 2, 7, lit('#6fbf4e', '#2f7d35')) +
  circle(0, -8, 7.5, lit('#7fca5b', '#37883b')) +
  line('M0 0V15', '#3f8f3a', 2.6);

export const crouton: Topping = () =>
  box(-13, -13, 26, 26, 5, lit('#f6d79a', '#dba254', '#b0702d')) +
  faded(0.5, circle(-4, 3, 2.5, '#8a5120') + circle(5, -5, 2, '#8a5120'));

export const cube =
  (light: string, dark: string, size = 24): Topping =>
  () =>
    box(-size / 2, -size / 2, size, size, 5, lit(light, dark)) +
    faded(0.35, box(-size / 2 + 3, -size / 2 + 3, size - 12, 5, 2.5, '#ffffff'));

export const halfEgg: Topping = () =>
  ellipse(0, 0, 40, 32, lit('#ffffff', '#f4efe4')) +
  circle(2, 1, 18, lit('#ffd65a', '#f09a1c')) +
  faded(0.6, ellipse(-4, -5, 5, 3, '#fff1c2'));

export const lemonSlice: Topping = () => {
  const parts = [0, 45, 90, 135, 180, 225, 270, 315].map((angle) =>
    at(0, 0, path('M0 -4L-8 -23C-4 -27 4 -27 8 -23Z', '#ffe873'), angle),
  );
  return circle(0, 0, 34, '#f4c51f') + circle(0, 0, 30, '#fff8cf') + parts.join('');
};

export const limeSlice: Topping = () => {
  const parts = [0, 45, 90, 135, 180, 225, 270, 315].map((angle) =>
    at(0, 0, path('M0 -4L-8 -23C-4 -27 4 -27 8 -23Z', '#bfe26a'), angle),
  );
  return circle(0, 0, 34, '#5fae35') + circle(0, 0, 30, '#f2fbd6') + parts.join('');
};

export const orangeSlice: Topping = () => {
  const parts = [0, 45, 90, 135, 180, 225, 270, 315].map((angle) =>
    at(0, 0, path('M0 -4L-8 -23C-4 -27 4 -27 8 -23Z', '#ffb13d'), angle),
  );
  return circle(0, 0, 34, '#f28a1c') + circle(0, 0, 30, '#ffe9c2') + parts.join('');
};

export const cucumber: Topping = () =>
  circle(0, 0, 24, '#3f8f3a') +
  circle(0, 0, 21, lit('#e9f7c4', '#bfe093')) +
  [0, 72, 144, 216, 288].map((a) => at(0, 0, ellipse(0, -9, 2, 4, '#9cc76b'), a)).join('');

export const radish: Topping = () =>
  circle(0, 0, 18, '#d83b64') + circle(0, 0, 15, lit('#ffffff', '#f7e6ea'));

export const leaf =
  (light: string, dark: string): Topping =>
  (random) =>
    path(roundish(random, 46, 34, 0.16, 11), lit(light, dark)) +
    line(
      'M-36 4C-14 -5 12 -5 36 2M-12 -2L-18 -18M8 -3L4 -20M-4 -3L-8 16M16 -2L16 14',
      '#f2fbd6',
      2.4,
      'opacity="0.5"',
    );

export const purpleLeaf = leaf('#a45a86', '#5e2a4d');

export const seeds =
  (color: string): Topping =>
  () =>
    ellipse(0, 0, 4.5, 2.6, color);

/** A spoonful of sour cream, mayonnaise or yoghurt. */
export const dollop =
  (color = '#ffffff', shade = '#eee7da'): Topping =>
  (random) =>
    path(roundish(random, 46, 40, 0.08, 9), lit(color, shade)) +
    line('M-20 6C-22 -16 12 -22 18 -4C22 10 2 16 -4 6', '#ffffff', 6, 'opacity="0.75"');

/** Liquid in a bowl of the radius 250, with what floats in it. */
export function soup(
  key: string,
  colors: readonly [string, string, string],
  floating: readonly Strewn[],
): Svg {
  const random = randomFrom(`soup ${key}`);
  const drops = scatter(random, 22, 190, 30).map(([x, y]) =>
    circle(x, y, between(random, 3, 10), '#ffffff', 'opacity="0.13"'),
  );
  return (
    circle(0, 0, 214, radial(`${colors[0]}@0`, `${colors[1]}@0.75`, `${colors[2]}@1`)) +
    drops.join('') +
    floating.map((thing) => strewn(random, 214, thing)).join('') +
    faded(0.2, path('M-150 -110C-90 -178 20 -198 90 -176C10 -170 -70 -140 -112 -84Z', '#ffffff'))
  );
}

/** A bed of leaves that fills a bowl. */
export function greens(
  key: string,
  r: number,
  colors: readonly (readonly [string, string])[] = [
    ['#a8db6b', '#4f9b39'],
    ['#7cc457', '#2f7f37'],
    ['#c6e88a', '#6fb04a'],
  ],
): Svg {
  const random = randomFrom(`greens ${key}`);
  const leaves = scatter(random, 42, r * 0.86, 38)
    .reverse()
    .map(([x, y]) =>
      resting(
        at(x, y, leaf(...pick(random, colors))(random), between(random, 0, 360), between(random, 0.85, 1.25)),
      ),
    );
  return circle(0, 0, r * 0.98, '#3f7d35') + leaves.join('');
}

/** A heap of long pasta or noodles. */
export function noodles(key: string, r: number, light = '#ffe6a3', dark = '#d99a3d', width = 11): Svg {
  const random = randomFrom(`noodles ${key}`);
  const strands = Array.from({ length: 60 }, () => {
    const angle = random() * Math.PI * 2;
    const reach = r * between(random, 0.05, 0.62);
    const [x, y] = [Math.cos(angle) * reach, Math.sin(angle) * reach];
    const bend = between(random, 0.25, 0.5) * r;
    const d = `M${-bend} ${between(random, -20, 20)}C${-bend * 0.5} ${-bend * 0.8} ${bend * 0.5} ${-bend * 0.8} ${bend} ${between(random, -20, 20)}`;
    return at(
      x,
      y,
      line(d, dark, width + 4, 'opacity="0.75"') +
        line(d, light, width) +
        line(d, '#ffffff', 2, 'opacity="0.4" transform="translate(0 -2)"'),
      between(random, 0, 360),
    );
  });
  return circle(0, 0, r * 0.82, dark) + strands.join('');
}

/** Cooked grains, from rice to oats. */
export function grains(key: string, r: number, light: string, dark: string, size = 7): Svg {
  const random = randomFrom(`grains ${key}`);
  const all = scatter(random, 420, r * 0.97, size * 1.6).map(([x, y]) =>
    at(
      x,
      y,
      ellipse(0, 0, size * 1.3, size * 0.7, pick(random, [light, light, dark])),
      between(random, 0, 180),
    ),
  );
  return circle(0, 0, r, radial(`${light}@0.7`, `${dark}@1`)) + all.join('');
}

/** Slices laid out like a fan. */
export function fan(count: number, step: number, slice: Svg, tilt = 0): Svg {
  return Array.from({ length: count }, (_, i) =>
    resting(at((i - (count - 1) / 2) * step, 0, slice, tilt)),
  ).join('');
}

/** A part of a bowl, from one angle to another, that holds one ingredient. */
export function wedge(r: number, from: number, to: number, content: Svg): Svg {
  const id = `w${Math.round(from)}-${Math.round(to)}-${Math.round(r)}-${content.length}`;
  const rad = (a: number) => (a * Math.PI) / 180;
  const d = `M0 0L${Math.cos(rad(from)) * r} ${Math.sin(rad(from)) * r}A${r} ${r} 0 ${to - from > 180 ? 1 : 0} 1 ${Math.cos(rad(to)) * r} ${Math.sin(rad(to)) * r}Z`;
  return `<clipPath id="${id}"><path d="${d}"/></clipPath><g clip-path="url(#${id})">${content}</g>`;
}

export { bowl };
