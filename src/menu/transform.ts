import { GUID_EMPTY } from '../core/globals';
import { ImageService } from '../core/ImageService';
import { logError, logWarn } from '../core/logging';
import { asRecord, isRecord, type UnknownRecord } from '../core/outsideData';
import { text } from '../restaurants/readers/values';
import { byId } from './byId';
import { connectGroups } from './readers/categories';
import { type FindRecord, readConstructor } from './readers/constructors';
import { readGroup } from './readers/groups';
import { readModifier } from './readers/modifiers';
import { readOption, readProduct } from './readers/products';
import { isPicture, recordsById } from './readers/values';
import {
  type ById,
  type ImageRef,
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
 * that name it. A dish that lacks what its price or choice depends on is taken off sale, with a line in the log.
 * Nothing when the answer is no menu.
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
  const products = recordsById(ProductsMap, readProduct);
  const modifiers = recordsById(ModifiersMap, (sent, id) => readModifier(sent, id));

  const missing: string[] = [];
  const find: FindRecord = (productId, modifierId = productId) => {
    const Product = byId(products, productId);
    if (Product) return { Product };
    const Modifier = byId(modifiers, modifierId);
    return Modifier ? { Product: Modifier, Modifier } : {};
  };

  const all = Object.values(products);
  for (const product of all) {
    const sent = ProductsMap[product.ID] as UnknownRecord;
    connectPictures(product, images);
    if (product.ModifiersID.length > 0) {
      product.Modifiers = offeredModifiers(product, sent.ModifiersSettings, modifiers);
    }
    const group = byId(groups, product.GroupID);
    product.Group = group;
    product.priceModifiedGroupId = group && priceGroup(group, rootId);
    if (isRecord(sent.Options)) connectOptions(product, sent.Options, find, missing);
  }

  const constructors = recordsById(ConstructorsMap, (sent, id) => {
    const product = byId(products, text(sent.ProductID) || id);
    const record = product && readConstructor(sent, product, find, images);
    if (record) return record;
    missing.push(id);
    // Sold as it is, it would cost nothing.
    const owner = byId(products, id);
    if (owner) owner.Active = false;
    return undefined;
  });
  for (const [id, record] of Object.entries(constructors)) {
    const product = byId(products, id);
    if (product) Object.assign(product, { isConstructor: true, Constructor: record });
  }

  for (const product of all) {
    narrowHalves(product, products);
    linkCombo(product, products);
  }
  if (missing.length > 0) logWarn('The menu names records that it lacks', missing);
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
  sentOptions: UnknownRecord,
  find: FindRecord,
  missing: string[],
): void {
  const all: StoredOption[] = [];
  for (const id of Object.keys(sentOptions)) {
    const sent = sentOptions[id];
    const link = find(id);
    if (link.Product && isRecord(sent)) all.push(readOption(sent, id, link.Product, link.Modifier));
    else missing.push(id);
  }
  // Without its options a dish would be sold for nothing.
  if (all.length === 0 && Object.keys(sentOptions).length > 0) product.Active = false;
  const { OptionsID } = product;
  product.Options = OptionsID?.length
    ? OptionsID.flatMap((id) => all.find(({ ID }) => ID === id) ?? [])
    : all;
  product.minPrice = lowestPrice(all, product.PriceToPay);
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
