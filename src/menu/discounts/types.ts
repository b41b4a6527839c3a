/** Prices by the id of the product, option, modifier or slot product. */
export type PricesById = Readonly<Record<string, number>>;

/** Prices by menu group: what the guest's cart makes of the menu's prices. */
export type PriceModifiedMap = Readonly<Record<string, PricesById>>;

/** What an answer's prices hold for. */
export interface PriceStamp {
  /** The `Hash` of the cart. */
  versionHash?: string;
  /** Device time in ms. */
  updateTime?: number;
}

/** One answer about modified prices. */
export interface PriceTable extends PriceStamp {
  prices: PricesById;
}

export interface MenuDiscountState {
  priceModified: PriceModifiedMap;
  /** By menu group. A group whose prices came with the favourites has none, so it is asked for again. */
  groupStamps: Readonly<Record<string, PriceStamp>>;
  favoritesModified: PriceStamp;
  /** By product: prices of modifiers and slot products within it. */
  productsPriceModified: Readonly<Record<string, PricesById>>;
}

declare module '../../store/types' {
  interface RootState {
    menuDiscount: MenuDiscountState;
  }
}
