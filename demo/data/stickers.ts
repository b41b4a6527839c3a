/*
 * Builds the sticker records of a restaurant from one fixed list of badges. Each badge key does
 * several jobs: it finds the title in tags, names the picture and goes into the ids of both the
 * sticker and its tag.
 */
import type { ImageRef } from '../../src/core/pictures';
import { type TagKey, tags } from './dishes/dish';
import { idOf } from './ids';
import { inLanguage } from './languages';
import { picture } from './pictures';
import { restaurantById } from './restaurants';

/** A badge that the dishes of a tag carry. */
export interface StickerRecord {
  ID: string;
  Title: string;
  /**
   * Counted from 1 in the order of badges, so hit gets 1 and kids gets 6.
   */
  Weight: number;
  /** Shown on dishes; otherwise it only filters. */
  ShowPic: boolean;
  Color: string;
  Active: boolean;
  Image: ImageRef;
  Tag: { Name: string; ID: string; Title: string; ParentID: string };
}

/** Tags with a badge, the most important first. */
const badges = [
  { key: 'hit', color: '#f6b73c' },
  { key: 'new', color: '#7db4ea' },
  { key: 'chef', color: '#b998e6' },
  { key: 'spicy', color: '#f59a80' },
  { key: 'veg', color: '#a9d67c' },
  { key: 'kids', color: '#f6be86' },
] as const satisfies readonly { key: TagKey; color: string }[];

export function stickersOf(restaurantId: string): readonly StickerRecord[] {
  const { Alias, language } = restaurantById(restaurantId);
  return badges.map(({ key, color }, index) => {
    // Looked up once, as the sticker and its tag must show the same title.
    const Title = inLanguage(language, tags[key]);
    return {
      ID: idOf(Alias, 'sticker', key),
      Title,
      Weight: index + 1,
      ShowPic: true,
      Color: color,
      Active: true,
      Image: picture('stickers', key),
      Tag: {
        Name: key,
        ID: idOf(Alias, 'tag', key),
        Title,
        ParentID: '00000000-0000-0000-0000-000000000000',
      },
    };
  });
}
