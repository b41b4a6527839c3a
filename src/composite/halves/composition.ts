import { getProductActiveOptions } from '../../menu/options';
import type { getSlotPrice, ProductPrice } from '../../menu/prices';
import type { PricedRecord, StoredOption, StoredProduct } from '../../menu/types';
import type { SlotsCartRequest } from '../slots/types';

/** By side. */
export type Halves = readonly [left: StoredProduct | undefined, right: StoredProduct | undefined];

export type HalfPrice = ReturnType<typeof getSlotPrice>;

/** The sizes that can be had now. */
export const getSizes = (product: StoredProduct): readonly StoredOption[] =>
  product.HasOptions ? (getProductActiveOptions(product) ?? []) : [];

/**
 * What the guest fills: the product in the size that he has chosen, or in the first one, or the product itself. Its
 * slots and its price hold.
 */
export const getProductInUse = (product: StoredProduct, optionId?: string): PricedRecord | undefined => {
  if (!product.HasOptions) return product;
  const sizes = getSizes(product);
  return (sizes.find(({ ID }) => ID === optionId) ?? sizes[0])?.Product;
};

/** Two different dishes that are for sale, each listed for its side. */
export const canBeJoined = ({ Slots = [] }: PricedRecord, halves: Halves): boolean =>
  halves[0]?.ID !== halves[1]?.ID &&
  halves.every(
    (half, side) => half && half.PriceToPay !== 0 && Slots[side]?.ValidProductsIds.includes(half.ID),
  );

/** Each half carries the price of the whole, so that counts twice. */
export function getTotalPrice(prices: readonly HalfPrice[]): HalfPrice {
  const isCheaper = prices.some(({ oldPrice }) => oldPrice);
  return {
    currency: prices[0]?.currency,
    price: prices.reduce((sum, { price }) => sum + price, 0),
    oldPrice: isCheaper ? prices.reduce((sum, { price, oldPrice }) => sum + (oldPrice || price), 0) : null,
  };
}

/** Nothing costs anything until both halves are there. */
export const getHalvesPrice = (
  priceOf: (half: StoredProduct) => HalfPrice,
  [left, right]: Halves,
): HalfPrice => (left && right ? getTotalPrice([priceOf(left), priceOf(right)]) : { price: 0 });

/** For a button, which strikes `price` through when there is another one to pay. */
export const buttonPrices = ({ price, oldPrice, currency }: Partial<ProductPrice>) => ({
  price: oldPrice || price,
  discountPrice: oldPrice ? price : undefined,
  currency,
});

/** Servers read the product first. */
export const getHalvesRequest = (
  { HasOptions, ID }: StoredProduct,
  whole: PricedRecord,
  halves: Halves,
): SlotsCartRequest => ({
  product: { productID: ID, optionID: HasOptions ? whole.ID : '', count: 1 },
  slots: (whole.Slots ?? []).flatMap((slot, side) => {
    const half = halves[side];
    return half ? { ID: slot.ID, ProductID: half.ID, OptionID: half.OptionID ?? '' } : [];
  }),
});
