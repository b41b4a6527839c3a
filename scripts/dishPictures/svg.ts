/** Markup of a drawing. */
export type Svg = string;

/** Random numbers from 0 to 1 that are the same for the same seed, so that a picture comes out alike in every run. */
export type Random = () => number;

export function randomFrom(seed: string): Random {
  let state = 2166136261;
  for (const char of seed) state = Math.imul(state ^ char.charCodeAt(0), 16777619);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}

export const between = (random: Random, low: number, high: number): number => low + random() * (high - low);

export function pick<T>(random: Random, items: readonly T[]): T {
  return items[Math.floor(random() * items.length)] as T;
}

let lastId = 0;

/** A colour, or a gradient written into the drawing beside the shape that it fills. */
export interface Paint {
  readonly defs: Svg;
  readonly value: string;
}

const stops = (colors: readonly string[]): Svg =>
  colors
    .map((color, index) => {
      const [value, offset = String(index / Math.max(1, colors.length - 1))] = color.split('@');
      return `<stop offset="${offset}" stop-color="${value}"/>`;
    })
    .join('');

/** Colours from the centre outwards, each with its place as in "#fff@0.8" or spread evenly. */
export function radial(...colors: string[]): Paint {
  const id = `p${++lastId}`;
  return { defs: `<radialGradient id="${id}">${stops(colors)}</radialGradient>`, value: `url(#${id})` };
}

/** A ball's light: brightest towards the upper left. */
export function lit(...colors: string[]): Paint {
  const id = `p${++lastId}`;
  return {
    defs: `<radialGradient id="${id}" cx="0.36" cy="0.3" r="0.8">${stops(colors)}</radialGradient>`,
    value: `url(#${id})`,
  };
}

/** Colours along a line, by default from top to bottom. */
export function linear(colors: readonly string[], degrees = 90): Paint {
  const id = `p${++lastId}`;
  const [dx, dy] = [Math.cos((degrees * Math.PI) / 180) / 2, Math.sin((degrees * Math.PI) / 180) / 2];
  const ends = `x1="${0.5 - dx}" y1="${0.5 - dy}" x2="${0.5 + dx}" y2="${0.5 + dy}"`;
  return {
    defs: `<linearGradient id="${id}" ${ends}>${stops(colors)}</linearGradient>`,
    value: `url(#${id})`,
  };
}

export type Fill = Paint | string;

const painted = (fill: Fill, draw: (value: string) => Svg): Svg =>
  typeof fill === 'string' ? draw(fill) : fill.defs + draw(fill.value);

export const circle = (x: number, y: number, r: number, fill: Fill, rest = ''): Svg =>
  painted(fill, (value) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${value}" ${rest}/>`);

export const ellipse = (x: number, y: number, rx: number, ry: number, fill: Fill, rest = ''): Svg =>
  painted(fill, (value) => `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${value}" ${rest}/>`);

export const box = (
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  fill: Fill,
  rest = '',
): Svg =>
  painted(
    fill,
    (value) =>
      `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${value}" ${rest}/>`,
  );

export const path = (d: string, fill: Fill, rest = ''): Svg =>
  painted(fill, (value) => `<path d="${d}" fill="${value}" ${rest}/>`);

export const line = (d: string, color: string, width: number, rest = ''): Svg =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${rest}/>`;

/** Draws around 0, 0 and then sets the drawing down at its place. */
export const at = (x: number, y: number, drawing: Svg, rotate = 0, scale = 1): Svg =>
  `<g transform="translate(${x} ${y}) rotate(${rotate}) scale(${scale})">${drawing}</g>`;

export const faded = (opacity: number, drawing: Svg): Svg => `<g opacity="${opacity}">${drawing}</g>`;

export type Point = readonly [x: number, y: number];

/** A closed line that runs smoothly through the points. */
function curved(points: readonly Point[]): string {
  const n = points.length;
  const p = (i: number): Point => points[(i + n) % n] as Point;
  let d = `M${p(0)[0]} ${p(0)[1]}`;
  for (let i = 0; i < n; i++) {
    const [a, b, c, e] = [p(i - 1), p(i), p(i + 1), p(i + 2)];
    const one = [b[0] + (c[0] - a[0]) / 6, b[1] + (c[1] - a[1]) / 6];
    const two = [c[0] - (e[0] - b[0]) / 6, c[1] - (e[1] - b[1]) / 6];
    d += `C${one.join(' ')} ${two.join(' ')} ${c.join(' ')}`;
  }
  return `${d}Z`;
}

/** Outline of something round that no machine has made. */
export function roundish(random: Random, rx: number, ry = rx, unevenness = 0.06, corners = 14): string {
  return curved(
    Array.from({ length: corners }, (_, i): Point => {
      const angle = (i / corners) * 2 * Math.PI;
      const reach = 1 + between(random, -unevenness, unevenness);
      return [Math.cos(angle) * rx * reach, Math.sin(angle) * ry * reach];
    }),
  );
}

/** Places in a disc that keep their distance, the middle ones first. */
export function scatter(random: Random, count: number, radius: number, distance: number): Point[] {
  const places: Point[] = [];
  let gap = distance;
  for (let tries = 0; places.length < count && tries < 4000; tries++) {
    if (tries % 200 === 199) gap *= 0.92;
    const reach = radius * Math.sqrt(random());
    const angle = random() * 2 * Math.PI;
    const place: Point = [Math.cos(angle) * reach, Math.sin(angle) * reach];
    if (places.every((other) => Math.hypot(other[0] - place[0], other[1] - place[1]) >= gap)) {
      places.push(place);
    }
  }
  return places.sort((a, b) => Math.hypot(...a) - Math.hypot(...b));
}

const SOFT_SHADOW = 'filter="url(#soft)"';
const CLOSE_SHADOW = 'filter="url(#close)"';

/** Lifts a drawing off the table. */
export const lifted = (drawing: Svg): Svg => `<g ${SOFT_SHADOW}>${drawing}</g>`;
/** Lets a drawing lie on what is below it. */
export const resting = (drawing: Svg): Svg => `<g ${CLOSE_SHADOW}>${drawing}</g>`;

const shadow = (id: string, dy: number, blur: number, opacity: number): Svg =>
  `<filter id="${id}" x="-30%" y="-30%" width="160%" height="170%" color-interpolation-filters="sRGB"><feDropShadow dx="0" dy="${dy}" stdDeviation="${blur}" flood-color="#2a1208" flood-opacity="${opacity}"/></filter>`;

export function canvas(width: number, height: number, ...drawings: readonly Svg[]): Svg {
  const filters = [
    shadow('soft', 12, 12, 0.3),
    shadow('close', 3, 3, 0.35),
    '<filter id="redder" color-interpolation-filters="sRGB"><feColorMatrix type="hueRotate" values="17"/></filter>',
  ].join('');
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><defs>${filters}</defs>${drawings.join('')}</svg>`;
}
