import type { ImageService } from '../../core/ImageService';
import { isRecord, type UnknownRecord } from '../../core/outsideData';
import { flag, number, text } from '../../restaurants/readers/values';
import type {
  MenuModifier,
  PricedRecord,
  StoredConstructor,
  StoredConstructorCategory,
  StoredConstructorModifier,
  StoredConstructorOption,
  StoredProduct,
} from '../types';
import { readImage, records } from './values';

/** The record that carries a part's price. */
export interface Link {
  Product?: PricedRecord;
  /** The same record, when it is a modifier. */
  Modifier?: MenuModifier;
}

export type FindRecord = (productId: string, modifierId?: string) => Link;

/** Undefined when a list is missing: with half of its parts, the guest would put together something else. */
export function readConstructor(
  sent: UnknownRecord,
  Product: StoredProduct,
  find: FindRecord,
  images: ImageService,
): StoredConstructor | undefined {
  const isWhole =
    Array.isArray(sent.Options) &&
    Array.isArray(sent.Categories) &&
    sent.Categories.every((category) => isRecord(category) && Array.isArray(category.Modifiers));
  if (!isWhole) return undefined;

  const readOption = (option: UnknownRecord): StoredConstructorOption => {
    const ID = text(option.ID);
    const BigImage = readImage(option.BigImage) ?? { Path: '' };
    return {
      ID,
      ProductID: text(option.ProductID) || undefined,
      ModifierID: text(option.ModifierID) || undefined,
      Active: flag(option.Active),
      BigImage,
      image: images.getConstructorImage(BigImage),
      Description: Product.Options?.find((one) => one.ID === ID)?.Description,
      ...find(text(option.ProductID), text(option.ModifierID)),
    };
  };

  const readModifier =
    (Sort: number) =>
    (modifier: UnknownRecord): StoredConstructorModifier => {
      const SmallImage = readImage(modifier.SmallImage) ?? { Path: '' };
      const BigImage = readImage(modifier.BigImage);
      const ImageSettings = records(modifier.ImageSettings, ({ Count, Img }) => {
        const image = readImage(Img) ?? { Path: '' };
        return { Count: number(Count) ?? 0, Img: image, ImgResized: images.getConstructorImage(image) };
      });
      return {
        ModifierID: text(modifier.ModifierID) || undefined,
        ProductID: text(modifier.ProductID) || undefined,
        Name: text(modifier.Name),
        Price: number(modifier.Price) ?? 0,
        ModifierCountMax: number(modifier.ModifierCountMax),
        ProductAttachedTo: text(modifier.ProductAttachedTo),
        Active: flag(modifier.Active),
        DisabledOnTerminal: flag(modifier.DisabledOnTerminal),
        SmallImage,
        SmallImageResized: SmallImage.Path && images.getConstructorModifierUrl(SmallImage),
        BigImage,
        ImageSettings,
        SingleImage:
          ImageSettings.length === 0 && BigImage ? images.getConstructorImage(BigImage) : undefined,
        Sort,
        ...find(text(modifier.ProductID), text(modifier.ModifierID)),
      };
    };

  return {
    ID: Product.ID,
    ProductID: Product.ID,
    SortWeight: number(sent.SortWeight) ?? 0,
    IsBig: flag(sent.IsBig) ?? false,
    MinPrice: number(sent.MinPrice) ?? 0,
    MustRename: flag(sent.MustRename) ?? false,
    Product,
    Options: records(sent.Options, readOption),
    Categories: records(sent.Categories, (category) => category).map(
      (category, position): StoredConstructorCategory => ({
        ID: text(category.ID),
        Name: text(category.Name),
        Weight: number(category.Weight) ?? 0,
        TypeRequire: number(category.TypeRequire) ?? 0,
        IngredientsMin: number(category.IngredientsMin) ?? 0,
        IngredientsMax: number(category.IngredientsMax) ?? 0,
        DisabledOnTerminal: flag(category.DisabledOnTerminal) ?? false,
        Modifiers: records(category.Modifiers, readModifier(position)),
      }),
    ),
  };
}
