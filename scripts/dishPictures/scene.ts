import { type EmojiName, emoji } from './emoji';
import { at, box, canvas, faded, lifted, linear, path, resting, type Svg } from './svg';
import { planks, type Table, table, tables } from './tableware';

/** Dish pictures are squares. Screens crop up to a tenth of each side, so nothing that matters stands there. */
export const SIZE = 800;

/** Drawings by the key of what they show. */
export type Pictures = Readonly<Record<string, () => Svg>>;

export const smooth = (color: Table): Svg => table(color, SIZE, SIZE);
export const wooden = (color: Table): Svg => planks(color, SIZE, SIZE);

export const scene = (...drawings: readonly Svg[]): Svg => canvas(SIZE, SIZE, ...drawings);

export const centre = (...drawings: readonly Svg[]): Svg => at(SIZE / 2, SIZE / 2, drawings.join(''));

/** An ingredient that lies about on the table. */
export const prop = (name: EmojiName, x: number, y: number, size: number, angle = 0): Svg =>
  at(x, y, lifted(emoji(name, size)), angle);

export const lying = (drawing: Svg, x: number, y: number, angle = 0, scale = 1): Svg =>
  at(x, y, resting(drawing), angle, scale);

/** Where things seen from the side stand. */
export const SHELF = 600;

/** A wall and a counter, for what is seen from the side. */
export function counter(wall: Table, top: Table): Svg {
  const [near, far] = tables[wall];
  const [light, dark] = tables[top];
  return [
    box(0, 0, SIZE, SIZE, 0, linear([near, far], 55)),
    faded(0.17, path('M90 0H340L170 570H-80Z', '#ffffff') + path('M390 0H520L350 570H220Z', '#ffffff')),
    box(0, 560, SIZE, 240, 0, linear([light, dark])),
    faded(0.25, box(0, 560, SIZE, 4, 0, '#ffffff')),
  ].join('');
}

export const standing = (x: number, ...drawings: readonly Svg[]): Svg => at(x, SHELF, drawings.join(''));

/**
 * Takes the plate out of another dish's picture and sets it down here.
 * `reach` is the plate's radius there: 280 for plates, 260 for bowls, 244 for saucers.
 */
export function platter(dish: (() => Svg) | undefined, x: number, y: number, size: number, reach = 280): Svg {
  if (!dish) throw new Error('No such picture');
  const side = reach * 2;
  const view = `x="${-reach}" y="${-reach}" width="${side}" height="${side}" viewBox="${SIZE / 2 - reach} ${SIZE / 2 - reach} ${side} ${side}"`;
  const plate = dish().replace(/^<svg [^>]*>/, `<svg ${view}>`);
  const clip = `plate${reach}`;
  return at(
    x,
    y,
    lifted(
      `<clipPath id="${clip}"><circle r="${reach - 2}"/></clipPath><g clip-path="url(#${clip})">${plate}</g>`,
    ),
    0,
    size,
  );
}
