import type { StickerMap } from './types';

export type StickersAction = { type: 'FETCH_STICKERS_SUCCESS'; payload: StickerMap | null };

declare module '../../store/types' {
  interface FeatureActions {
    stickers: StickersAction;
  }
}
