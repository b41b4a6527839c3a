/*
 * Turns a town into SVG text for one zoom level. Names are tried in order of importance: town,
 * quarters, parks, streets with the main ones first, then the river. Each is written only if the
 * shared sheet of cells still has room, so an earlier name pushes out a later one and the order of
 * the blocks matters. Names of streets and rivers follow their line through a `textPath`, while
 * house numbers are added last without asking for room.
 */
import type { Spot } from '../../data/towns';
import { distance, type Town } from '../layout';

/** A place on the sheet in pixels. */
type Pixel = readonly [x: number, y: number];

/** Keeps names off each other: a sheet of small cells, of which each holds one name. */
class Taken {
  private readonly cells = new Set<string>();

  /** Takes the pixels, unless one of them is taken already. */
  take(pixels: readonly Pixel[]): boolean {
    const CELL = 14;
    const cells = pixels.flatMap(([x, y]) => {
      const [column, row] = [Math.floor(x / CELL), Math.floor(y / CELL)];
      return [-1, 0, 1].flatMap((right) => [-1, 0, 1].map((down) => `${column + right} ${row + down}`));
    });
    // Only the cells under the name itself are tested, but their neighbours are taken too, which
    // keeps a gap between names. A pixel at 30, 20 lies in column 2, row 1 and takes columns 1 to
    // 3 and rows 0 to 2. The test runs to its end before anything is added, so a refused name
    // leaves no trace and a name never blocks itself.
    const middles = pixels.map(([x, y]) => `${Math.floor(x / CELL)} ${Math.floor(y / CELL)}`);
    if (middles.some((cell) => this.cells.has(cell))) return false;
    for (const cell of cells) this.cells.add(cell);
    return true;
  }

  /** For a name that stands level. */
  takeLine([x, y]: Pixel, width: number): boolean {
    // Points are at most 10 pixels apart, less than a cell, so that no cell under the name is
    // skipped. A width of 45 gives 5 steps of 9 pixels.
    const steps = Math.ceil(width / 10);
    return this.take(
      Array.from({ length: steps + 1 }, (_, step) => [x - width / 2 + (step * width) / steps, y]),
    );
  }
}

/**
 * An estimate from the number of letters, as nothing is measured in the page: ten letters of size
 * 12 count as 69.6 pixels.
 */
const widthOf = (text: string, size = 12): number => text.length * size * 0.58;

function lengthOf(line: readonly Pixel[]): number {
  return line.slice(1).reduce((sum, pixel, index) => sum + distance(pixel, line[index] as Pixel), 0);
}

/** The place so many pixels along the line. */
function along(line: readonly Pixel[], pixels: number): Pixel {
  let rest = pixels;
  for (let index = 0; index + 1 < line.length; index++) {
    const from = line[index] as Pixel;
    const to = line[index + 1] as Pixel;
    const step = distance(from, to);
    if (rest <= step) {
      // Two equal points make a step of 0; the part is then 0 too, where a division would give
      // NaN.
      const part = step && rest / step;
      return [from[0] + (to[0] - from[0]) * part, from[1] + (to[1] - from[1]) * part];
    }
    rest -= step;
  }
  // Past the end it is the last point, and for an empty line the corner of the sheet.
  return line.at(-1) ?? [0, 0];
}

export const pathOf = (line: readonly Pixel[]): string =>
  line.map(([x, y], index) => `${index ? 'L' : 'M'}${x.toFixed(1)} ${y.toFixed(1)}`).join('');

export interface Sheet {
  zoom: number;
  /** Where a spot of the town lies on the sheet. */
  pixelOf: (spot: Spot) => Pixel;
  /** Whether it is in sight, or nearly. */
  isNear: (pixel: Pixel) => boolean;
}

/** Zoom levels from which things are named. */
const QUARTERS = 12.6;
const PARKS = 15;
const NUMBERS = 16.8;

const level = (kind: string, [x, y]: Pixel, ...lines: readonly string[]): string =>
  lines
    .map((line, index) => {
      // Lines are 14 pixels apart and centred on y as a block: two of them stand at y - 7 and y +
      // 7.
      const top = y + (index - (lines.length - 1) / 2) * 14;
      return `<text class="${kind}" x="${x.toFixed(1)}" y="${top.toFixed(1)}">${line}</text>`;
    })
    .join('');

/** Everything that is written on a town's map at this zoom, as markup. */
export function namesOf({ plan, streets, houses }: Town, { zoom, pixelOf, isNear }: Sheet): string {
  const taken = new Taken();
  const written: string[] = [];
  const write = (kind: string, pixel: Pixel, text: string, size?: number) => {
    if (taken.takeLine(pixel, widthOf(text, size))) written.push(level(kind, pixel, text));
  };

  // A town without quarters keeps its own name up to zoom 15, since no quarter names take over
  // from it.
  if (zoom < QUARTERS || (plan.quarters.length === 0 && zoom < 15))
    write('town', pixelOf([0, 60]), plan.name, 15);
  if (zoom >= QUARTERS && zoom < 16.5) {
    for (const { name, at } of plan.quarters) write('quarter', pixelOf(at), name.toUpperCase(), 14);
  }
  if (zoom >= PARKS) {
    for (const { name, outline } of plan.parks) {
      const sum = outline.reduce(([x, y], spot) => [x + spot[0], y + spot[1]] as const, [0, 0] as Spot);
      write('nature', pixelOf([sum[0] / outline.length, sum[1] / outline.length]), name);
    }
  }

  /** Writes a name along a line, again after some way, where there is room. */
  function writeAlong(id: string, kind: string, name: string, spots: readonly Spot[]) {
    const line = spots.map(pixelOf);
    const length = lengthOf(line);
    const width = widthOf(name) + 10;
    // At least once, however short the line. A line of 1000 pixels with a short name gets it
    // twice, as 460 fits into it two times.
    const times = Math.max(1, Math.floor(length / Math.max(460, width * 3)));
    const used = new Set<string>();
    for (let time = 0; time < times; time++) {
      if (!isNear(along(line, ((time + 0.5) * length) / times))) continue;
      // Tries the middle of each share first, then places ever further aside. On 1000 pixels with
      // two names the first one tries 250, then 310, then 190. Places where the name would
      // overhang the line are dropped before `find`, because `take` reserves the cells as soon as
      // it succeeds.
      const middle = [0, 0.12, -0.12, 0.24, -0.24, 0.36, -0.36]
        .map((aside) => ((time + 0.5 + aside) * length) / times)
        .filter((place) => place > width / 2 && place < length - width / 2)
        .find((place) =>
          taken.take(
            Array.from({ length: Math.ceil(width / 9) + 1 }, (_, step) =>
              along(line, place - width / 2 + Math.min(width, step * 9)),
            ),
          ),
        );
      if (middle === undefined) continue;
      // From left to right, whichever way the street was drawn.
      const isBackwards = along(line, middle - width / 2)[0] > along(line, middle + width / 2)[0];
      const path = `ymaps-${id}${isBackwards ? '-back' : ''}`;
      // Repeated names share one path for each direction, so that an id is not written twice.
      if (!used.has(path)) {
        used.add(path);
        written.push(
          `<path id="${path}" fill="none" d="${pathOf(isBackwards ? [...line].reverse() : line)}"/>`,
        );
      }
      // A reversed path is measured from its other end: a middle at 200 of 500 pixels becomes an
      // offset of 300.
      const offset = (isBackwards ? length - middle : middle).toFixed(1);
      written.push(
        `<text class="${kind}"><textPath href="#${path}" startOffset="${offset}">${name}</textPath></text>`,
      );
    }
  }

  const byRank = [...streets].sort(
    (one, other) => Number(other.isMain ?? false) - Number(one.isMain ?? false),
  );
  for (const [index, { name, line, course, isMain, isSquare }] of byRank.entries()) {
    if (zoom < (isMain ? 13.4 : 14.6)) continue;
    if (!isSquare) {
      writeAlong(`${plan.key}-${index}`, 'street', name, line);
      continue;
    }
    // Opposite corners of the square, whose midpoint serves as its centre. The course needs at
    // least three corners.
    const [west, east] = [course[0], course[2]] as [Spot, Spot];
    const middle = pixelOf([(west[0] + east[0]) / 2, (west[1] + east[1]) / 2]);
    const words = name.split(' ');
    const width = Math.max(...words.map((word) => widthOf(word)));
    // The zoom is checked first, so a square that is not named yet takes no room from others.
    if (zoom >= 16 && taken.takeLine(middle, width)) written.push(level('street', middle, ...words));
  }
  if (plan.river && zoom >= 13.4) {
    writeAlong(`${plan.key}-river`, 'water', plan.river.name, plan.river.course);
  }
  if (zoom >= NUMBERS) {
    for (const { number, at } of houses) {
      const pixel = pixelOf(at);
      if (isNear(pixel)) written.push(level('number', pixel, number));
    }
  }
  return written.join('');
}
