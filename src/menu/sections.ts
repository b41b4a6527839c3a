import type { MenuCategory, StoredConstructor, StoredProduct } from './types';

/** One tab of a category. */
export interface GroupProductsSection {
  group: {
    id: string;
    title: string;
    message?: string;
    // Of subgroups only
    parentGroupName?: string;
    parentGroupID?: string;
    /** Its one product is put together by the guest. */
    isConstructor?: boolean;
    /** On the large screen. */
    isBigConstructor?: boolean;
  };
  products: readonly StoredProduct[];
  constructors?: readonly StoredConstructor[];
}

/**
 * A category's tabs: everything in it, then each subgroup.
 * @param isAllHidden without the first tab, where there are others
 */
export function groupSections(
  { ID, Name, MenuSpecialText, ChildProducts, ChildGroups }: MenuCategory,
  allTitle: string,
  isAllHidden: boolean,
): readonly GroupProductsSection[] {
  const subgroups = ChildGroups.map((group): GroupProductsSection => {
    const { Constructors } = group;
    return {
      group: {
        id: group.ID,
        title: group.Name,
        message: group.MenuSpecialText,
        parentGroupName: Name,
        parentGroupID: ID,
        isConstructor: Constructors.length === 1 && group.ChildProducts.length === 1,
        isBigConstructor: Constructors[0]?.IsBig ?? false,
      },
      products: group.ChildProducts,
      constructors: Constructors,
    };
  });
  if (isAllHidden && ChildGroups.length > 0) return subgroups;

  // The tab of a single constructor is its card.
  const onOwnTab = new Set(
    subgroups.filter(({ group }) => group.isConstructor).map(({ products }) => products[0]),
  );
  const all = {
    group: { id: ID, title: allTitle, message: MenuSpecialText },
    products: onOwnTab.size > 0 ? ChildProducts.filter((product) => !onOwnTab.has(product)) : ChildProducts,
  };
  return [all, ...subgroups];
}
