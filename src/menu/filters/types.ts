import type { Sticker } from '../stickers/Sticker';

/** An ingredient to filter by. */
export interface FilterItem {
  /** The tag that products carry. */
  value: string;
  label: string;
}

/** What a category can be filtered by, or is. */
export interface GroupFilters {
  stickers: readonly Sticker[];
  filters: readonly FilterItem[];
}

/** No screen shows it: an open category holds the guest's choice itself. */
export interface MenuFiltersState {
  /** Chosen tags. */
  tags: readonly string[];
  /** Tags of the chosen stickers. */
  stickers: readonly string[];
  /** One for each chosen tag and sticker. */
  filterItems: readonly FilterItem[];
}

declare module '../../store/types' {
  interface RootState {
    menuFilters: MenuFiltersState;
  }
}
