import type { CombineTypes, ProductSlot } from '../composite/types';
import type { ImageRef } from '../core/pictures';
import type { PromoAction } from '../restaurants/promotions/types';

export interface MenuGroup {
  ID: string;
  Name: string;
  /** Absent counts as active for a category and as inactive for a subgroup. */
  Active?: boolean;
  ParentGroupID: string;
  ChildGroupsID: readonly string[];
  ChildProductsID: readonly string[];
  SortWeight: number;
  Img?: ImageRef;
  /** 0 simple, 1 constructors. */
  Type: number;
  /** A message above the group's products. */
  MenuSpecialText?: string;
  DisabledOnTerminal?: boolean;
}

export interface ProductOption {
  /** Also the id of the product or modifier that carries the option's price. */
  ID: string;
  Name: string;
  /** What tells apart options of one name, such as a size. */
  Description: string;
  /** Absent counts as active. */
  Active?: boolean;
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
  Active?: boolean;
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
  /** Absent counts as active for prices, options and favourites, and as inactive in lists, slots and combos. */
  Active?: boolean;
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
  /** The code of the quantity's unit; grams when absent. */
  Measure?: number;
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
  /** The option that the product stands for where it fills a slot. */
  OptionID?: string;
  NormalImageURL: ImageRef;
  SmallImageURL?: ImageRef;
  ProductMobileURL?: ImageRef;
  CombineMobileImageURL?: ImageRef;
}

export interface ConstructorOption {
  /** The product's option. */
  ID: string;
  ProductID?: string;
  ModifierID?: string;
  Active?: boolean;
  BigImage: ImageRef;
}

export interface ConstructorCategoryModifier {
  ModifierID?: string;
  ProductID?: string;
  Name: string;
  Price: number;
  /** Absent: no limit. */
  ModifierCountMax?: number;
  /** The constructor's option, or its product, that the item belongs to. */
  ProductAttachedTo: string;
  Active?: boolean;
  DisabledOnTerminal?: boolean;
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

/** How guests put a product together. */
export interface MenuConstructor {
  /** The product's. */
  ID: string;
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

/**
 * What an option or a part of a constructor stands for, with its price: a product, or a modifier, which has fewer
 * fields.
 */
export type PricedRecord = Partial<StoredProduct> & Pick<StoredProduct, 'ID' | 'Name' | 'Price'>;

/** A modifier as one product offers it. */
export interface StoredModifier extends MenuModifier {
  /** The menu itself doesn't know the modifier: all that is known stands in the product's settings. */
  hidden?: boolean;
}

export interface StoredOption extends ProductOption {
  Product: PricedRecord;
  /** Set when the record is a modifier. */
  Modifier?: MenuModifier;
}

/** A combo that a product is part of. */
export interface ComboLink {
  id: string;
  name: string;
  price: number;
  /** The address of its picture. */
  image: string;
  product: StoredProduct;
}

/**
 * A product with the records that belong to it. They are shared by the whole menu and refer to each other in circles,
 * so a product can't be written as text. The paths of its pictures are addresses.
 */
export interface StoredProduct extends Omit<MenuProduct, 'Options' | 'ModifiersSettings'> {
  /** A `ProductDescriptionType`. */
  DescriptionType: number;
  /** In the order of display. */
  Options?: readonly StoredOption[];
  /** In the order of display. */
  Modifiers: readonly StoredModifier[];
  /** For lists; absent when there is no picture. */
  GroupProductSmallImageURL?: { Path: string };
  Group?: MenuGroup;
  /** Menu discounts stand under this group. */
  priceModifiedGroupId?: string;
  /** Of the options, with the product's own price added; 0 when there is none. */
  minPrice?: number;
  partOfCombo?: readonly ComboLink[];
  /** The guest puts it together. */
  isConstructor?: boolean;
  /** How. Not to be taken for the `constructor` that every object inherits. */
  Constructor?: StoredConstructor;
}

export interface StoredConstructorOption extends ConstructorOption {
  /** The address of `BigImage`. */
  image: string;
  Description?: string;
  Product?: PricedRecord;
  Modifier?: MenuModifier;
}

export interface StoredConstructorModifier extends ConstructorCategoryModifier {
  ImageSettings?: readonly { Count: number; Img: ImageRef; ImgResized: string }[];
  /** The position of its category. */
  Sort: number;
  SmallImageResized: string;
  /** The one layer of a modifier without `ImageSettings`. */
  SingleImage?: string;
  Product?: PricedRecord;
  Modifier?: MenuModifier;
}

export interface StoredConstructorCategory extends ConstructorCategory {
  Modifiers: readonly StoredConstructorModifier[];
}

export interface StoredConstructor extends MenuConstructor {
  Product: StoredProduct;
  Options: readonly StoredConstructorOption[];
  Categories: readonly StoredConstructorCategory[];
}

/** A group with what belongs to it. */
export interface StoredGroup extends MenuGroup {
  ChildProducts: readonly StoredProduct[];
  /** The subgroups in service, in the order of display. */
  ChildGroups: readonly StoredGroup[];
  /** What guests can put together here. Filled for groups of constructors only. */
  Constructors: readonly StoredConstructor[];
  ParentGroup?: StoredGroup;
  /** Stands under a category. */
  subgroup?: boolean;
  /** A subgroup of constructors. */
  isConstructor?: boolean;
}

/** A top-level group. Its `ChildProducts` are its own by weight, then those of its subgroups. */
export interface MenuCategory extends StoredGroup {
  /** The path is an address; empty when there is no picture. */
  Img: ImageRef;
  GroupIsConstructor: boolean;
  GroupIsSimple?: boolean;
  /** It has several constructors to choose from. */
  ConstructorCards?: boolean;
}

/** Records by id. Made without a prototype: an id from outside finds a record or nothing. */
export type ById<T> = Readonly<Record<string, T>>;

/** The menu as it comes into the store, replaced as a whole by the next one. */
export interface MenuRecords {
  /** In the order of display. */
  categories: readonly MenuCategory[];
  products: ById<StoredProduct>;
  modifiers: ById<MenuModifier>;
  /** By the product's id. */
  constructors: ById<StoredConstructor>;
  /** Every group that is no category, and the inactive categories. */
  modifiersGroups: ById<StoredGroup>;
}

export interface MenuState extends MenuRecords {
  /** The promotions that run now. */
  actions: readonly PromoAction[];
  banners: readonly PromoAction[];
  /** Ids of what is sold for points. The menu may not hold all of them. */
  presents?: readonly string[];
  /** Ids, in the order of the device's list. */
  favoriteProducts: readonly string[];
  /** The guest has asked for the favourites again. */
  favoritesLoading: boolean;
  dataLoading: boolean;
  /** The guest has pulled the menu down. */
  dataRefreshing: boolean;
  /** A menu has arrived since the restaurant was chosen. */
  restaurantSettingsLoading: boolean;
}

declare module '../store/types' {
  interface RootState {
    data: MenuState;
  }
}
