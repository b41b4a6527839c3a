import {
  asRecord,
  entriesByKey,
  flag,
  isRecord,
  number,
  records,
  recordsById,
  text,
  type UnknownRecord,
} from '../../core/outsideData';
import { readImage } from '../../core/pictures';
import type { CartLineProduct, CartOption, CartProduct } from '../types';

/** A line without a product of its own is still one that the guest pays for, so it is shown all the same. */
export function readLine(sent: UnknownRecord): CartProduct {
  const Count = number(sent.Count) ?? 0;
  const price = asRecord(sent.Price);
  return {
    ...sent,
    ID: text(sent.ID),
    ProductID: text(sent.ProductID),
    Product: readProduct(asRecord(sent.Product), sent),
    Option: isRecord(sent.Option) ? readCartOption(sent.Option) : undefined,
    OptionID: text(sent.OptionID) || undefined,
    Name: text(sent.Name),
    Count,
    RealCount: number(sent.RealCount) ?? Count,
    Price: { Amount: number(price.Amount) ?? 0, WithDiscount: number(price.WithDiscount) ?? 0 },
    FullPrice: number(sent.FullPrice) ?? 0,
    Free: flag(sent.Free) ?? false,
    FixedCount: flag(sent.FixedCount) ?? false,
    PositionType: number(sent.PositionType) ?? 0,
    Active: flag(sent.Active),
    Removed: flag(sent.Removed) ?? false,
    Forbidden: flag(sent.Forbidden) ?? false,
    ForbiddenReason: text(sent.ForbiddenReason) || undefined,
    Invalid: flag(sent.Invalid) ?? false,
    AllowCourier: flag(sent.AllowCourier) ?? false,
    AllowPickup: flag(sent.AllowPickup) ?? false,
    AllowInHall: flag(sent.AllowInHall) ?? false,
    Modifiers: records(sent.Modifiers, (modifier) => ({
      ID: text(modifier.ID),
      Name: text(modifier.Name),
      Count: number(modifier.Count) ?? 0,
    })),
    Slots: records(sent.Slots, ({ Name }) => ({ Name: text(Name) })),
    CustomTextForSaleInfoInCart: text(sent.CustomTextForSaleInfoInCart) || undefined,
    ProductComposition: text(sent.ProductComposition) || undefined,
  };
}

const readProduct = (sent: UnknownRecord, line: UnknownRecord): CartLineProduct => ({
  ...sent,
  ID: text(sent.ID) || text(line.ProductID),
  Name: text(sent.Name) || text(line.Name),
  Description: text(sent.Description),
  DescriptionType: number(sent.DescriptionType),
  GroupID: text(sent.GroupID),
  NormalImageURL: readImage(sent.NormalImageURL),
  SmallImageURL: readImage(sent.SmallImageURL),
  Options: recordsById(sent.Options, ({ Name, Description }) => ({
    Name: text(Name),
    Description: text(Description),
  })),
  PriceInPoints: entriesByKey(sent.PriceInPoints, number),
  RemovableIngredients: records(sent.RemovableIngredients, ({ Title, Delimiter, ModifierId }) => ({
    Title: text(Title),
    Delimiter: text(Delimiter),
    ModifierId: text(ModifierId) || undefined,
  })),
});

const readCartOption = (sent: UnknownRecord): CartOption => ({
  ...sent,
  Name: text(sent.Name),
  Description: text(sent.Description),
  PriceInPoints: entriesByKey(sent.PriceInPoints, number),
  Product: isRecord(sent.Product)
    ? {
        ...sent.Product,
        Description: text(sent.Product.Description),
        PriceInPoints: entriesByKey(sent.Product.PriceInPoints, number),
      }
    : undefined,
});
