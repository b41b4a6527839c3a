import type { AppAction } from '../../store/types';
import type { Sticker } from '../stickers/Sticker';
import type { FilterItem } from './types';

export type MenuFiltersAction =
  | { type: 'TOGGLE_TAG_FILTER'; payload: FilterItem }
  | { type: 'TOGGLE_STICKER_FILTER'; payload: Sticker }
  | { type: 'REMOVE_FILTER_ITEM_BY_VALUE'; payload: string };

export const toggleTagFilter = (payload: FilterItem): AppAction => ({ type: 'TOGGLE_TAG_FILTER', payload });

export const toggleStickerFilter = (payload: Sticker): AppAction => ({
  type: 'TOGGLE_STICKER_FILTER',
  payload,
});

/** @param payload the tag */
export const removeFilterByValue = (payload: string): AppAction => ({
  type: 'REMOVE_FILTER_ITEM_BY_VALUE',
  payload,
});

export const resetAllFilters = (): AppAction => ({ type: 'RESET_ALL_FILTERS' });

declare module '../../store/types' {
  interface FeatureActions {
    menuFilters: MenuFiltersAction;
  }
}
