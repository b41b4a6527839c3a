import type { Sticker } from './Sticker';

/** By the name of the tag, which products carry. */
export type StickerMap = Readonly<Record<string, Sticker>>;

export interface StickersState {
  /** null until the stickers have been read. */
  stickers: StickerMap | null;
}

declare module '../../store/types' {
  interface RootState {
    stickers: StickersState;
  }
}
