import type { ImageService } from '../../core/ImageService';
import { records } from '../../core/outsideData';
import { isPicture, readImage } from '../../core/pictures';
import { byId } from '../byId';
import type { ById, MenuCategory, MenuRecords, StoredGroup } from '../types';

/** What `Type` says of a group. */
const SIMPLE = 0;
const CONSTRUCTORS = 1;

const byWeight = (a: { SortWeight: number }, b: { SortWeight: number }) => a.SortWeight - b.SortWeight;

/**
 * Puts the products into their groups, and the groups under the root into the order of display.
 * @param groupPictures the server's answer about the categories' pictures for phones
 */
export function connectGroups(
  groups: ById<StoredGroup>,
  rootId: string,
  { products, constructors }: Pick<MenuRecords, 'products' | 'constructors'>,
  groupPictures: unknown,
  images: ImageService,
): Pick<MenuRecords, 'categories' | 'modifiersGroups'> {
  const pictures = new Map(
    records(groupPictures, ({ ID, ImageForMobile }) => [ID, readImage(ImageForMobile)] as const),
  );
  const content = <T>({ ChildProductsID }: StoredGroup, from: ById<T>): T[] =>
    ChildProductsID.flatMap((id) => byId(from, id) ?? []);

  const connectCategory = (group: StoredGroup): MenuCategory => {
    const subgroups = group.ChildGroupsID.flatMap((id) => byId(groups, id) ?? []);
    for (const subgroup of subgroups) {
      subgroup.subgroup = true;
      subgroup.ChildProducts = content(subgroup, products);
      if (group.Type === SIMPLE && subgroup.Type === CONSTRUCTORS) {
        subgroup.isConstructor = true;
        subgroup.Constructors = content(subgroup, constructors);
      }
    }
    const active = subgroups.filter(({ Active }) => Active);
    const own = content(group, products).sort(byWeight);
    const picture = pictures.get(group.ID);
    const { Img = { Path: '' } } = group;
    const image = isPicture(picture) ? picture : Img;
    const hasConstructors = group.Type === CONSTRUCTORS;
    return Object.assign(group, {
      Img: { ...Img, Path: image.Path ? images.getCategoryImage(image) : '' },
      // The subgroups follow in the server's order; only their tabs are sorted. A dish of several shows once.
      ChildProducts: [...new Set([...own, ...active.flatMap(({ ChildProducts }) => ChildProducts)])],
      ChildGroups: [...active].sort(byWeight),
      ParentGroup: byId(groups, rootId),
      Constructors: hasConstructors ? content(group, constructors).sort(byWeight) : [],
      GroupIsConstructor: hasConstructors,
      GroupIsSimple: group.Type === SIMPLE,
      ConstructorCards: hasConstructors && group.ChildProductsID.length > 1,
    });
  };

  const categories: MenuCategory[] = [];
  const modifiersGroups: Record<string, StoredGroup> = Object.create(null);
  for (const group of Object.values(groups)) {
    const isCategory = group.ParentGroupID === rootId;
    if (isCategory) categories.push(connectCategory(group));
    if (!isCategory || !group.Active) modifiersGroups[group.ID] = group;
  }
  return { categories: categories.sort(byWeight), modifiersGroups };
}
