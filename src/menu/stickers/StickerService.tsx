import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { byId } from '../byId';
import type { Sticker } from './Sticker';
import { StickerRow } from './StickerRow';
import type { StickerMap } from './types';

type Tags = Readonly<Record<string, string>>;

/** Finds the stickers of a product by its tags. */
export class StickerService {
  constructor(private readonly stickers: StickerMap | null | undefined) {}

  /** Those that are shown on products, the lightest first; null when there are none. */
  _getStickersByTags(tags?: Tags): readonly Sticker[] | null {
    const { stickers } = this;
    if (!tags || !stickers) return null;
    const shown = Object.keys(tags)
      .flatMap((tag) => byId(stickers, tag) ?? [])
      .filter((sticker) => sticker.isShownOnProducts());
    return shown.length > 0 ? shown.sort((a, b) => a.getWeight() - b.getWeight()) : null;
  }

  getStickersRowByTags(tags?: Tags, style?: StyleProp<ViewStyle>): ReactNode {
    const stickers = this._getStickersByTags(tags);
    return stickers && <StickerRow stickers={stickers} style={style} />;
  }
}
