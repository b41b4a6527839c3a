import type { ServerError } from '../../core/server/types';
import type { MenuSearchItem, MenuSearchResult } from './types';

/** What the server has found, before rows are made of it. */
export interface FoundProducts {
  searchText: string;
  items: readonly MenuSearchResult[];
  searchGroupId?: string;
}

export type MenuSearchAction =
  | { type: 'MENU_SEARCH_SUCCESS'; payload: FoundProducts | readonly MenuSearchItem[] }
  | { type: 'MENU_SEARCH_ERROR'; payload: ServerError | string };
