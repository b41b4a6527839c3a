import { GUID_EMPTY } from '../core/globals';
import { ImageService } from '../core/ImageService';
import { logError, logWarn } from '../core/logging';
import {
  asRecord,
  isRecord,
  messageOf,
  needed,
  recordsById,
  text,
  type UnknownRecord,
} from '../core/outsideData';
import { type ImageRef, isPicture } from '../core/pictures';
import { byId } from './byId';
import { connectGroups } from './readers/categories';
import { readConstructor } from './readers/constructors';
import { readGroup } from './readers/groups';
import { readModifier } from './readers/modifiers';
import { type FindRecord, readOption, readProduct } from './readers/products';
import {
  type ById,
  type MenuModifier,
  type MenuRecords,
  ProductDescriptionType,
  type StoredGroup,
  type StoredModifier,
  type StoredOption,
  type StoredProduct,
} from './types';

/**
 * Connects the server's menu: where the server names an id, the store's records hold the record itself, shared by all
 * that name it. What can't be ordered as the server sends it is left out. Nothing for an answer without a menu.
 * @param groupPictures the answer about the categories' pictures for phones
 */
export function transformMenuResponse(answer: unknown, groupPictures?: unknown): MenuRecords | undefined {
  try {
    return connectMenu(answer, groupPictures);
  } catch (error) {
    logError('transform menu error', error);
    return undefined;
  }
}

/** In characters: the log tells of some of the records, however many there are. */
const LONGEST_LINE = 1000;

/**
 * The records of a part of the menu. One that can't be read costs no other.
 * @param leftOut takes the reasons
 */
const readAll = <T>(
  map: unknown,
  leftOut: string[],
  read: (sent: UnknownRecord, id: string) => T,
): Record<string, T> =>
  recordsById(map, (sent, id) => {
    try {
      return read(sent, id);
    } catch (error) {
      leftOut.push(messageOf(error));
      return undefined;
    }
  });

function connectMenu(answer: unknown, groupPictures: unknown): MenuRecords {
  const { GroupsMap, ProductsMap, ModifiersMap, ConstructorsMap, RootGroupID } = asRecord(answer);
  const rootId = text(RootGroupID);
  if (!isRecord(GroupsMap) || !isRecord(ProductsMap) || !rootId) throw new Error('no menu in the answer');
  const images = new ImageService();
  const groups = recordsById(GroupsMap, readGroup);
  const all: [StoredProduct, UnknownRecord][] = [];
  const leftOut: string[] = [];
  const products = readAll(ProductsMap, leftOut, (sent, id) => {
    const product = readProduct(sent, id);
    all.push([product, sent]);
    return product;
  });
  const modifiers = recordsById(ModifiersMap, readModifier);

  const find: FindRecord = (productId, modifierId = productId) => {
    const Product = byId(products, productId);
    if (Product) return { Product };
    const Modifier = byId(modifiers, modifierId);
    return Modifier && { Product: Modifier, Modifier };
  };

  for (const [product, { ModifiersSettings, Options }] of all) {
    connectPictures(product, images);
    if (product.ModifiersID.length > 0) {
      product.Modifiers = offeredModifiers(product, ModifiersSettings, modifiers);
    }
    const group = byId(groups, product.GroupID);
    product.Group = group;
    product.priceModifiedGroupId = group && priceGroup(group, rootId);
    // Nobody can choose from a group that the menu doesn't have.
    product.ModifierGroups = product.ModifierGroups?.filter(({ Id }) => byId(groups, Id));
    if (isRecord(Options)) connectOptions(product, Options, find, leftOut);
    narrowHalves(product, products);
  }

  const constructors = readAll(ConstructorsMap, leftOut, (sent, id) =>
    readConstructor(sent, id, products, find, images),
  );
  for (const id of Object.keys(asRecord(ConstructorsMap))) {
    const product = byId(products, id);
    const Constructor = byId(constructors, id);
    if (product && Constructor) Object.assign(product, { isConstructor: true, Constructor });
    // Without its parts it would be sold for next to nothing.
    else if (product) product.Active = false;
  }
  for (const [product] of all) linkCombo(product, products);
  if (leftOut.length > 0) {
    logWarn(`Left out of the menu: ${leftOut.length}`, leftOut.join(', ').slice(0, LONGEST_LINE));
  }
  return {
    ...connectGroups(groups, rootId, { products, constructors }, groupPictures, images),
    products,
    modifiers,
    constructors,
  };
}

/** Turns the paths into the addresses of pictures at the size at which they are shown. */
function connectPictures(product: StoredProduct, images: ImageService): void {
  const { NormalImageURL: normal, ProductMobileURL: mobile, SmallImageURL: small } = product;
  const forLists = [mobile, normal, small].find(hasFile);
  const whole = [normal, mobile].find(isPicture) ?? small;
  // All before the first path is changed: an address that is scaled already would be scaled again.
  const listAddress = forLists && images.getSmallProductImage(forLists);
  const address = whole?.Path ? images.getProductImage(whole) : '';
  if (listAddress) product.GroupProductSmallImageURL = { Path: listAddress };
  if (isPicture(mobile)) mobile.Path = images.getProductImage(mobile);
  normal.Path = address;

  const round = product.CombineMobileImageURL;
  if (round) round.Path = isPicture(round) ? String(images.getSquareImage(round)) : '';
}

/** Shorter paths name none. */
const hasFile = (image?: ImageRef) => image !== undefined && image.Path.length > 3;

const byWeight = (a: { SortedWeight: number }, b: { SortedWeight: number }) =>
  a.SortedWeight - b.SortedWeight;

/** The product's settings stand beside the ids of its modifiers, by position. */
function offeredModifiers(
  { ModifiersID }: StoredProduct,
  settings: unknown,
  modifiers: ById<MenuModifier>,
): readonly StoredModifier[] {
  const offered: StoredModifier[] = [];
  ModifiersID.forEach((id, position) => {
    const modifier = byId(modifiers, id);
    const setting: unknown = Array.isArray(settings) ? settings[position] : undefined;
    if (isRecord(setting)) {
      const ownId = text(setting.ID) || id;
      offered.push(readModifier(setting, ownId, modifier, !byId(modifiers, ownId)));
    } else if (modifier) {
      offered.push(modifier);
    }
  });
  return offered.sort(byWeight);
}

/** Products of a subgroup have their discounts under its category. */
const priceGroup = ({ ID, ParentGroupID }: StoredGroup, rootId: string): string =>
  ParentGroupID && ParentGroupID !== GUID_EMPTY && ParentGroupID !== rootId ? ParentGroupID : ID;

function connectOptions(
  product: StoredProduct,
  sent: UnknownRecord,
  find: FindRecord,
  leftOut: string[],
): void {
  const options = readAll(sent, leftOut, (option, id) =>
    readOption(option, id, needed(find(id), 'the record', `option ${id}`)),
  );
  product.Options = (product.OptionsID ?? []).flatMap((id) => byId(options, id) ?? []);
  product.minPrice = lowestPrice(Object.values(options), product.PriceToPay);
  if (product.Options.length > 0 || Object.keys(sent).length === 0) return;
  // Without any of them it would be sold for next to nothing.
  product.Active = false;
  leftOut.push(`no option of ${product.ID} is left`);
}

/** Options that cost nothing don't count. */
function lowestPrice(options: readonly StoredOption[], ownPrice = 0): number {
  let lowest = 0;
  for (const { Product } of options) {
    if (Product.Active !== false && (lowest === 0 || lowest > Product.Price)) {
      lowest = Product.PriceToPay ?? Product.Price;
    }
  }
  return lowest && lowest + ownPrice;
}

/** Of products in two halves only what is sold can be chosen; for other products the screens see to that. */
function narrowHalves({ Slots = [] }: StoredProduct, products: ById<StoredProduct>): void {
  if (Slots.length !== 2) return;
  for (const slot of Slots) {
    slot.ValidProductsIds = slot.ValidProductsIds.filter((id) => byId(products, id)?.Active);
  }
}

/** Tells the products of a combo where they can be had for less. */
function linkCombo(combo: StoredProduct, products: ById<StoredProduct>): void {
  if (!combo.Active || combo.DescriptionType !== ProductDescriptionType.Ingredients) return;
  const { ID: id, Name: name, Price: price, NormalImageURL } = combo;
  for (const ingredientId of Object.keys(combo.IngredientsIDsWithOptionID ?? {})) {
    const product = byId(products, ingredientId);
    if (!product) continue;
    const link = { id, name, price, image: NormalImageURL.Path, product: combo };
    product.partOfCombo = [...(product.partOfCombo ?? []), link];
  }
}
