import type { ImageRef } from '../../src/menu/types';

/** The demo's pictures by what they show, as files of demo/upload. */
export const picture = (kind: PictureKind, key: string): ImageRef => ({
  Path: `/upload/${kind}/${key}.webp`,
});

export type PictureKind =
  | 'dishes'
  /** A pizza from above on a transparent ground, for halves and quarters. */
  | 'round'
  /** What a constructor puts on the dough. */
  | 'layers'
  | 'groups'
  | 'extras'
  | 'stickers'
  | 'banners'
  | 'promotions'
  | 'stories'
  | 'halls'
  | 'offers';

/**
 * A copy of an answer in which every picture names the server that holds it. Some addresses in the
 * application are made of these two parts alone.
 */
export function withPicturesAt<T>(origin: string, answer: T): T {
  return JSON.parse(JSON.stringify(answer), (_key, value: unknown) =>
    typeof value === 'object' && value !== null && 'Path' in value ? { Domain: origin, ...value } : value,
  ) as T;
}
