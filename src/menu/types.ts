import type { CombineTypes, ProductSlot } from '../composite/types';

export interface ImageRef {
  /** The server that holds the file; the current one when absent. */
  Domain?: string;
  Path: string;
}

/** A picture reference, or the bare path of a file on the client's own server. */
export type ImageSource = ImageRef | string;

export interface MenuGroup {
  ID: string;
  Name: string;
  Active: boolean;
  ParentGroupID: string;
  ChildGroupsID: readonly string[];
  ChildProductsID: readonly string[];
  SortWeight: number;
  Img?: ImageRef;
  /** 0 simple, 1 constructors. */
  Type: number;
  MenuSpecialText?: string;
}

export interface ProductOption {
  /** Also the id of the product or modifier that carries the option's price. */
  ID: string;
  Name: string;
  /** What tells apart options of one name, such as a size. */
  Description: string;
  Active: boolean;
  IsDefault: boolean;
}

export interface MenuModifier {
  ID: string;
  Name: string;
  Price: number;
  Weight?: number;
  Quantity?: number;
  Measure?: number;
  GroupID?: string;
  SortedWeight: number;
  ValueMin: number;
  ValueMax: number;
  ValueDefault: number;
  Image?: ImageRef;
  DisabledOnTerminal?: boolean;
}

/** Replaces a modifier's own fields for one product. */
export type ModifierSetting = Pick<MenuModifier, 'ID' | 'Name'> & Partial<MenuModifier>;

/** How a product's description is shown. */
export const ProductDescriptionType = {
  Undefined: 0,
  Text: 10,
  Ingredients: 20,
  RemovableIngredients: 30,
} as const;

/** Whose weight and nutrition a product shows: every value but `Default` means those of the option. */
export const ShowProductInfo = { Default: 0, Option: 1, Parent: 2, Inner: 3 } as const;

export interface RemovableIngredient {
  Title: string;
  Delimiter: string;
  /** Removing the ingredient orders this modifier. */
  ModifierId?: string;
}

export interface MenuProduct {
  ID: string;
  Name: string;
  Description: string;
  Active: boolean;
  GroupID: string;
  SortWeight: number;
  Price: number;
  PriceToPay?: number;
  /** By points type. */
  PriceInPoints?: Readonly<Record<string, number>>;
  HasOptions: boolean;
  Options?: Readonly<Record<string, ProductOption>>;
  OptionsID?: readonly string[];
  HasModifiers: boolean;
  ModifiersID: readonly string[];
  /** By position, beside `ModifiersID`. */
  ModifiersSettings?: readonly ModifierSetting[];
  /** 0: no limit. */
  MinCountModifiers: number;
  MaxCountModifiers: number;
  ModifierGroups?: readonly { Id: string; ValueMin: number; ValueMax: number }[];
  InStopList: boolean;
  DisabledOnTerminal: boolean;
  CanOrderWithDelivery: boolean;
  CanOrderWithPickup: boolean;
  /** Grams. */
  Weight: number;
  Quantity: number;
  Measure: number;
  EnergyAmount?: number;
  ProteinsAmount?: number;
  FatAmount?: number;
  CarbohydrateAmount?: number;
  /** Label by tag. */
  Tags?: Readonly<Record<string, string>>;
  /** A `ProductDescriptionType`. */
  DescriptionType?: number;
  UseIngredientsRatherDescriptions?: boolean;
  /** A combo's products, each with the option taken. */
  IngredientsIDsWithOptionID?: Readonly<Record<string, string>>;
  RemovableIngredients?: readonly RemovableIngredient[];
  PersonalProductMessage?: string;
  /** A `ShowProductInfo`. */
  ShowProductInfo?: number;
  IsCombine?: boolean;
  TypeOfCombine?: CombineTypes | '';
  Slots?: readonly ProductSlot[];
  NormalImageURL: ImageRef;
  SmallImageURL?: ImageRef;
  ProductMobileURL?: ImageRef;
  CombineMobileImageURL?: ImageRef;
}

export interface ConstructorOption {
  ID: string;
  ProductID?: string;
  ModifierID?: string;
  BigImage: ImageRef;
}

export interface ConstructorCategoryModifier {
  ModifierID?: string;
  ProductID?: string;
  Name: string;
  Price: number;
  ModifierCountMax: number;
  /** The constructor's option, or its product, that the item belongs to. */
  ProductAttachedTo: string;
  SmallImage: ImageRef;
  BigImage?: ImageRef;
  /** The layer to show for a chosen count. */
  ImageSettings?: readonly { Count: number; Img: ImageRef }[];
}

export interface ConstructorCategory {
  ID: string;
  Name: string;
  Weight: number;
  /** A `constructorRequiredSetting` value. */
  TypeRequire: number;
  IngredientsMin: number;
  IngredientsMax: number;
  DisabledOnTerminal: boolean;
  Modifiers: readonly ConstructorCategoryModifier[];
}

export interface MenuConstructor {
  ProductID: string;
  SortWeight: number;
  /** Shown on the large screen rather than the card. */
  IsBig: boolean;
  /** Shown while nothing is chosen. */
  MinPrice: number;
  MustRename: boolean;
  Options: readonly ConstructorOption[];
  Categories: readonly ConstructorCategory[];
}

/** The menu as the server sends it. */
export interface Nomenclature {
  GroupsMap: Readonly<Record<string, MenuGroup>>;
  ProductsMap: Readonly<Record<string, MenuProduct>>;
  ModifiersMap: Readonly<Record<string, MenuModifier>>;
  ConstructorsMap: Readonly<Record<string, MenuConstructor>>;
  RootGroupID: string;
}

export interface MenuGroupInfo {
  ID: string;
  ImageForMobile?: ImageRef;
}

/** An option with the record that carries its price and data: a product, or a modifier, which has fewer fields. */
export interface StoredOption extends ProductOption {
  Product: Partial<StoredProduct> & Pick<StoredProduct, 'ID' | 'Name' | 'Price'>;
}

/** A product with the records that belong to it. */
export interface StoredProduct extends Omit<MenuProduct, 'Options'> {
  /** In the order of display. */
  Options?: readonly StoredOption[];
  /** The guest puts it together. */
  isConstructor?: boolean;
}

export interface MenuState {
  /** The menu's top-level groups, in the order of display. */
  categories: readonly MenuGroup[];
  /** By id, like the constructors. */
  products: Readonly<Record<string, StoredProduct>>;
  constructors: Readonly<Record<string, MenuConstructor>>;
}
