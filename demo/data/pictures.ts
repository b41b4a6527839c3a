import type { ImageRef } from '../../src/core/pictures';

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
  /** What an empty place of a combo looks like. */
  | 'slots'
  | 'extras'
  | 'stickers'
  | 'banners'
  | 'promotions'
  | 'stories'
  | 'halls'
  | 'offers';
