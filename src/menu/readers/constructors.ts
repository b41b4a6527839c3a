import type { ImageService } from '../../core/ImageService';
import {
  asRecord,
  flag,
  list,
  needed,
  number,
  records,
  text,
  type UnknownRecord,
} from '../../core/outsideData';
import { readImage } from '../../core/pictures';
import { byId } from '../byId';
import type {
  ById,
  StoredConstructor,
  StoredConstructorCategory,
  StoredConstructorModifier,
  StoredConstructorOption,
  StoredProduct,
} from '../types';
import type { FindRecord } from './products';

export function readConstructor(
  sent: UnknownRecord,
  id: string,
  products: ById<StoredProduct>,
  find: FindRecord,
  images: ImageService,
): StoredConstructor {
  const owner = `constructor ${id}`;
  const Product = needed(byId(products, text(sent.ProductID)), 'Product', owner);

  const readOption = (option: UnknownRecord): StoredConstructorOption => {
    const ID = text(option.ID);
    const BigImage = readImage(asRecord(option.BigImage));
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
      const Name = text(modifier.Name);
      const SmallImage = readImage(asRecord(modifier.SmallImage));
      const BigImage = readImage(asRecord(modifier.BigImage));
      const ImageSettings = records(modifier.ImageSettings, ({ Count, Img }) => {
        const image = readImage(asRecord(Img));
        return { Count: number(Count) ?? 0, Img: image, ImgResized: images.getConstructorImage(image) };
      });
      return {
        ModifierID: text(modifier.ModifierID) || undefined,
        ProductID: text(modifier.ProductID) || undefined,
        Name,
        Price: number(modifier.Price) ?? 0,
        ModifierCountMax: number(modifier.ModifierCountMax),
        ProductAttachedTo: text(modifier.ProductAttachedTo),
        Active: flag(modifier.Active),
        DisabledOnTerminal: flag(modifier.DisabledOnTerminal),
        SmallImage,
        SmallImageResized: SmallImage.Path && images.getConstructorModifierUrl(SmallImage),
        BigImage,
        ImageSettings,
        SingleImage: ImageSettings.length > 0 ? undefined : images.getConstructorImage(BigImage),
        Sort,
        ...find(text(modifier.ProductID), text(modifier.ModifierID)),
      };
    };

  const readCategory = (category: UnknownRecord, position: number): StoredConstructorCategory => {
    const Name = text(category.Name);
    return {
      ID: text(category.ID),
      Name,
      Weight: number(category.Weight) ?? 0,
      TypeRequire: number(category.TypeRequire) ?? 0,
      IngredientsMin: number(category.IngredientsMin) ?? 0,
      IngredientsMax: number(category.IngredientsMax) ?? 0,
      DisabledOnTerminal: flag(category.DisabledOnTerminal) ?? false,
      Modifiers: records(needed(list(category.Modifiers), 'Modifiers', Name), readModifier(position)),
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
    Options: records(needed(list(sent.Options), 'Options', owner), readOption),
    Categories: records(needed(list(sent.Categories), 'Categories', owner), readCategory),
  };
}
