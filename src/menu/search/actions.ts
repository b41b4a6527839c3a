import type { ServerError } from '../../core/server/types';
import type { MenuSearchItem } from './types';

/** What the server has found, as it sent it. */
export interface FoundProducts {
  searchText: string;
  items: readonly unknown[];
  searchGroupId?: string;
}

export type MenuSearchAction =
  | { type: 'MENU_SEARCH_START' }
  | { type: 'MENU_SEARCH_SUCCESS'; payload: FoundProducts | readonly MenuSearchItem[] }
  | { type: 'MENU_SEARCH_ERROR'; payload: ServerError | string };

declare module '../../store/types' {
  interface FeatureActions {
    menuSearch: MenuSearchAction;
  }
}
