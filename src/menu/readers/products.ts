import type { CombineTypes, ProductSlot } from '../../composite/types';
import {
  asRecord,
  entriesByKey,
  flag,
  list,
  needed,
  number,
  records,
  text,
  texts,
  type UnknownRecord,
} from '../../core/outsideData';
import { readImage } from '../../core/pictures';
import { cleanString, cleanTagsString } from '../../core/text';
import { type MenuProduct, ProductDescriptionType, type StoredOption, type StoredProduct } from '../types';

/** Optional fields too must be named, so that none is forgotten where it is read. */
type EveryField<T> = { [K in keyof Required<T>]: T[K] };

/** A product that isn't connected with the rest of the menu yet. Texts of products that aren't sold stay as they are. */
export function readProduct(sent: UnknownRecord, id: string): StoredProduct {
  const Active = flag(sent.Active);
  const isSold = Active !== false;
  return {
    ID: id,
    Name: text(sent.Name),
    Description: (isSold ? cleanString(sent.Description) : text(sent.Description)) ?? '',
    Active,
    GroupID: text(sent.GroupID),
    SortWeight: number(sent.SortWeight) ?? 0,
    Price: number(sent.Price) ?? 0,
    PriceToPay: number(sent.PriceToPay),
    PriceInPoints: entriesByKey(sent.PriceInPoints, number),
    HasOptions: flag(sent.HasOptions) ?? false,
    OptionsID: list(sent.OptionsID) && texts(sent.OptionsID),
    HasModifiers: flag(sent.HasModifiers) ?? false,
    ModifiersID: texts(needed(list(sent.ModifiersID), 'ModifiersID', id)),
    Modifiers: [],
    MinCountModifiers: number(sent.MinCountModifiers) ?? 0,
    MaxCountModifiers: number(sent.MaxCountModifiers) ?? 0,
    ModifierGroups: records(sent.ModifierGroups, ({ Id, ValueMin, ValueMax }) => ({
      Id: text(Id),
      ValueMin: number(ValueMin) ?? 0,
      ValueMax: number(ValueMax) ?? 0,
    })),
    InStopList: flag(sent.InStopList) ?? false,
    DisabledOnTerminal: flag(sent.DisabledOnTerminal) ?? false,
    CanOrderWithDelivery: flag(sent.CanOrderWithDelivery) ?? false,
    CanOrderWithPickup: flag(sent.CanOrderWithPickup) ?? false,
    Weight: number(sent.Weight) ?? 0,
    Quantity: number(sent.Quantity) ?? 0,
    Measure: number(sent.Measure),
    EnergyAmount: number(sent.EnergyAmount),
    ProteinsAmount: number(sent.ProteinsAmount),
    FatAmount: number(sent.FatAmount),
    CarbohydrateAmount: number(sent.CarbohydrateAmount),
    Tags: entriesByKey(sent.Tags, readLabel),
    DescriptionType: descriptionType(sent),
    UseIngredientsRatherDescriptions: flag(sent.UseIngredientsRatherDescriptions),
    IngredientsIDsWithOptionID: entriesByKey(sent.IngredientsIDsWithOptionID, text),
    RemovableIngredients: records(sent.RemovableIngredients, ({ Title, Delimiter, ModifierId }) => ({
      Title: text(Title),
      Delimiter: text(Delimiter),
      ModifierId: text(ModifierId) || undefined,
    })),
    PersonalProductMessage:
      (isSold ? cleanTagsString(sent.PersonalProductMessage) : text(sent.PersonalProductMessage)) ||
      undefined,
    ShowProductInfo: number(sent.ShowProductInfo),
    IsCombine: flag(sent.IsCombine),
    // Kinds that we don't know open nothing.
    TypeOfCombine: text(sent.TypeOfCombine) as CombineTypes | '',
    Slots: records(sent.Slots, readSlot),
    OptionID: text(sent.OptionID) || undefined,
    NormalImageURL: readImage(asRecord(sent.NormalImageURL)),
    SmallImageURL: readImage(sent.SmallImageURL),
    ProductMobileURL: readImage(sent.ProductMobileURL),
    CombineMobileImageURL: readImage(sent.CombineMobileImageURL),
  } satisfies EveryField<Omit<MenuProduct, 'Options' | 'ModifiersSettings'>> & Record<string, unknown>;
}

const readSlot = ({
  ID,
  Name,
  IsRequired,
  ValidProductsIds,
  Image,
  ImageMobile,
}: UnknownRecord): ProductSlot => ({
  ID: text(ID),
  Name: text(Name),
  IsRequired: flag(IsRequired) ?? false,
  ValidProductsIds: texts(ValidProductsIds),
  Image: readImage(Image),
  ImageMobile: readImage(ImageMobile),
});

/** Restaurants set some tags to a number or a switch. */
function readLabel(value: unknown): string {
  if (typeof value === 'string') return value;
  return value ? String(value) : '';
}

/** Older servers only say whether ingredients go before the description. */
function descriptionType({ DescriptionType, UseIngredientsRatherDescriptions }: UnknownRecord): number {
  const type = number(DescriptionType) ?? -1;
  if (type >= 0) return type;
  return UseIngredientsRatherDescriptions === true
    ? ProductDescriptionType.Ingredients
    : ProductDescriptionType.Undefined;
}

/** The record that carries the price of an option, or of a part of a constructor. */
export type Link = Pick<StoredOption, 'Product' | 'Modifier'>;

export type FindRecord = (productId: string, modifierId?: string) => Link | undefined;

export const readOption = (sent: UnknownRecord, id: string, { Product, Modifier }: Link): StoredOption => ({
  ID: id,
  Name: text(sent.Name),
  Description: text(sent.Description),
  Active: flag(sent.Active),
  IsDefault: flag(sent.IsDefault) ?? false,
  Product,
  Modifier,
});
