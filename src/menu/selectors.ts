import type { RootState } from '../store/types';
import type { MenuConstructor, MenuGroup, StoredProduct } from './types';

/** The menu's product with this id, or else the constructor. */
export function productSelector(
  { data }: RootState,
  id: string,
): StoredProduct | MenuConstructor | undefined {
  if (Object.hasOwn(data.products, id)) return data.products[id];
  if (Object.hasOwn(data.constructors, id)) return data.constructors[id];
  return undefined;
}

export const isMenuLoadedSelector = ({ data }: RootState): boolean => Object.keys(data.products).length > 0;

/** A top-level group of the menu. */
export const groupSelector = ({ data }: RootState, id: string): MenuGroup | undefined =>
  data.categories.find((group) => group.ID === id);
