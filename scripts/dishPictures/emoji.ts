import { icons } from '@iconify-json/fluent-emoji/icons.json';
import type { Svg } from './svg';

export type EmojiName = keyof typeof icons;

/** The set draws red things towards pink; beside real tomatoes they need to be red. */
const PINKISH = new Set<EmojiName>([
  'candy',
  'cherries',
  'crab',
  'cup-with-straw',
  'hot-pepper',
  'red-apple',
  'strawberry',
  'teapot',
  'tomato',
]);

/** A food drawing of the emoji set, centred at 0, 0. */
export function emoji(name: EmojiName, size: number): Svg {
  const own = icons[name].body
    .replace(/id="([^"]+)"/g, `id="${name}-$1"`)
    .replace(/url\(#([^)]+)\)/g, `url(#${name}-$1)`)
    .replace(/href="#([^"]+)"/g, `href="#${name}-$1"`);
  const redder = PINKISH.has(name) ? 'filter="url(#redder)"' : '';
  return `<g transform="scale(${size / 32}) translate(-16 -16)" ${redder}>${own}</g>`;
}
