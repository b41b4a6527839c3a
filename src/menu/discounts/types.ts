/** Prices by the id of the product, option, modifier or slot product. */
export type PricesById = Readonly<Record<string, number>>;

/** Prices by menu group: what the guest's cart makes of the menu's prices. */
export type PriceModifiedMap = Readonly<Record<string, PricesById>>;

/** By menu group: the prices of the dishes that were asked about. Nothing stands for the usual price. */
export type DishPrices = Readonly<Record<string, Readonly<Record<string, number | undefined>>>>;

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
  /** By menu group. A table that came with single dishes has no `updateTime`: the group is still asked for. */
  priceModified: Readonly<Record<string, PriceTable>>;
  favoritesModified: PriceStamp;
  /** By product: prices of modifiers and slot products within it. */
  productsPriceModified: Readonly<Record<string, PriceTable>>;
}

declare module '../../store/types' {
  interface RootState {
    menuDiscount: MenuDiscountState;
  }
}
