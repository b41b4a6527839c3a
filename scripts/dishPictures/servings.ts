/*
 * Builds ready-made parts of a serving, such as heaps, slices and a dish of sauce, as SVG markup
 * for a scene to place. Shadows refer to filters that canvas defines, so the markup has to end up
 * inside a canvas. Heaped and strewn pieces draw their randomness from a seed made of the
 * arguments, which makes the same arguments give the same seed.
 */
import { cube, fan } from './bowls';
import * as on from './pizza';
import { prop } from './scene';
import { at, circle, ellipse, faded, line, lit, path, randomFrom, resting, type Svg, scatter } from './svg';

/** A dish of sauce. */
export const sauceDish = (light: string, dark: string, r = 62): Svg =>
  resting(
    circle(0, 0, r, lit('#ffffff', '#d9dde3')) +
      circle(0, 0, r * 0.8, lit(light, dark)) +
      faded(0.45, ellipse(-r * 0.24, -r * 0.3, r * 0.3, r * 0.1, '#ffffff')),
  );

/** Pieces in a heap, the lower ones first. */
export const heap = (
  key: string,
  count: number,
  r: number,
  apart: number,
  draw: (random: () => number) => Svg,
): Svg => {
  // One generator serves both steps: scatter takes its numbers first, then draw goes on from
  // there, so changing count, r or apart can also change how the pieces look.
  const own = randomFrom(key);
  return scatter(own, count, r, apart)
    .reverse()
    .map(([x, y]) => resting(at(x, y * 0.8, draw(own))))
    .join('');
};

/**
 * With x and y at 0 the tomatoes land at (-4, 0), (34, 26) and (64, 0).
 */
export const cherryTomatoes = (x: number, y: number): Svg =>
  [0, 1, 2]
    .map((i) =>
      at(
        x + i * 34 - (i === 1 ? 0 : 4),
        y + (i === 1 ? 26 : 0),
        resting(at(0, 0, on.one(on.tomatoDrops), 0, 1.5)),
      ),
    )
    .join('');

export const spoon = (x: number, y: number, angle: number): Svg => prop('spoon', x, y, 210, angle);
export const carrot = cube('#ffb25a', '#e8741c');
export const potato = cube('#ffeeb0', '#e9c25f', 34);
export const greensBits = cube('#a5dc5f', '#4f9b39', 16);
/** Pieces of one kind strewn over a bowl or a plate. */
export const sprinkled = (what: on.Topping, count: number, apart = 60, reach = 0.72, key = 'x'): Svg =>
  on.strewn(randomFrom(`${key} ${count} ${apart}`), 214, { what, count, apart, reach });

const chickenSlice =
  path(
    'M-26 -70C-8 -84 20 -80 28 -62C34 -20 32 30 22 66C8 80 -18 78 -28 62C-36 20 -36 -30 -26 -70Z',
    lit('#c9822f', '#8a4d17'),
  ) +
  path(
    'M-19 -62C-6 -72 14 -70 21 -56C26 -18 24 26 16 58C5 68 -14 66 -21 54C-28 18 -28 -26 -19 -62Z',
    lit('#fff3da', '#f2d5a4'),
  ) +
  line('M-12 -40C2 -34 10 -34 16 -38M-14 -8C0 -2 10 -2 18 -6M-12 26C0 32 8 32 14 28', '#e0b676', 4);

export const chickenSlices = (count = 5): Svg => fan(count, 52, chickenSlice, 12);
