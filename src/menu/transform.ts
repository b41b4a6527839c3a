import { GUID_EMPTY } from '../core/globals';
import { ImageService } from '../core/ImageService';
import { logError } from '../core/logging';
import { asRecord, isRecord, needed, recordsById, text, type UnknownRecord } from '../core/outsideData';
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
 * that name it. Nothing when a record lacks a field that it can't be shown or priced without.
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

function connectMenu(answer: unknown, groupPictures: unknown): MenuRecords {
  const { GroupsMap, ProductsMap, ModifiersMap, ConstructorsMap, RootGroupID } = asRecord(answer);
  const rootId = text(RootGroupID);
  if (!isRecord(GroupsMap) || !isRecord(ProductsMap) || !rootId) throw new Error('no menu in the answer');
  const images = new ImageService();
  const groups = recordsById(GroupsMap, readGroup);
  const all: [StoredProduct, UnknownRecord][] = [];
  const products = recordsById(ProductsMap, (sent, id) => {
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
    if (isRecord(Options)) connectOptions(product, Options, find);
    narrowHalves(product, products);
  }

  const constructors = recordsById(ConstructorsMap, (sent, id) =>
    readConstructor(sent, id, products, find, images),
  );
  for (const [id, Constructor] of Object.entries(constructors)) {
    const product = byId(products, id);
    if (product) Object.assign(product, { isConstructor: true, Constructor });
  }
  for (const [product] of all) linkCombo(product, products);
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
  const whole = needed([normal, mobile].find(isPicture) ?? small, 'SmallImageURL', product.ID);
  // All before the first path is changed: an address that is scaled already would be scaled again.
  const listAddress = forLists && images.getSmallProductImage(forLists);
  const address = whole.Path ? images.getProductImage(whole) : '';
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

function connectOptions(product: StoredProduct, sent: UnknownRecord, find: FindRecord): void {
  const OptionsID = needed(product.OptionsID, 'OptionsID', product.ID);
  const options = Object.keys(sent).map((id) =>
    readOption(asRecord(sent[id]), id, needed(find(id), 'the record', id)),
  );
  product.Options = OptionsID.flatMap((id) => options.find(({ ID }) => ID === id) ?? []);
  product.minPrice = lowestPrice(options, product.PriceToPay);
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
