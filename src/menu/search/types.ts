import type { ServerError } from '../../core/server/types';

/** A row of the search screen. */
export interface MenuSearchItem {
  id: string;
  name: string;
  /** With its currency. */
  price?: string;
  minOptionPrice?: string;
  /** An address. */
  image: string;
  /** The product's group, after its parent's name. */
  category?: string;
  /** The part of the description that holds what was searched for. */
  description: string;
}

export interface MenuSearchState {
  loading: boolean;
  /** Why the last search failed. */
  error?: ServerError | string;
  items: readonly MenuSearchItem[];
}

declare module '../../store/types' {
  interface RootState {
    menuSearch: MenuSearchState;
  }
}
