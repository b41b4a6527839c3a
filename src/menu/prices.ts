import type { CartProduct } from '../cart/types';
import { globals } from '../core/globals';
import { logError } from '../core/logging';
import { money } from '../core/money';
import { byId } from './byId';
import type { PriceModifiedMap, PricesById } from './discounts/types';
import { getProductActiveOptions, getProductOptionById, isProductHasActiveOption } from './options';
import type { MenuModifier, PricedRecord, StoredOption } from './types';

/** What a product view shows as the price. */
export interface ProductPrice {
  price: number;
  /** The lowest of several. */
  isPriceFrom: boolean;
  /** Without the discount; null when there is none. */
  oldPrice: number | null;
  /** The sign of money or points. */
  currency: string;
}

/** The modifiers that the guest has chosen, by id. An empty record is a choice too: nothing is added. */
export type ModifierSelection = Readonly<Record<string, { id: string; price: number; count: number }>>;

type Maybe<T> = T | null | undefined;
type Amounts = Pick<PricedRecord, 'Price' | 'PriceToPay'>;

const basePrice = ({ Price, PriceToPay }: Amounts): number => PriceToPay ?? Price;

// Options

/** null for an option that has no price of its own. */
function getOptionPrice({ Product }: { Product: Amounts }): number | null {
  const { Price, PriceToPay = 0 } = Product;
  if (PriceToPay > 0) return PriceToPay;
  return Price >= 0 ? Price : null;
}

/** By the price without discounts, so that a card names the same option in every cart. */
export function getCheapestProductOption(product: PricedRecord): StoredOption | null {
  const price = (option: StoredOption) => getOptionPrice(option) ?? Infinity;
  const options = getProductActiveOptions(product) ?? [];
  return options.reduce<StoredOption | null>(
    (cheapest, option) => (cheapest && price(cheapest) <= price(option) ? cheapest : option),
    null,
  );
}

function getCheapestOptionPrice(product: PricedRecord): number | null | undefined {
  const option = getCheapestProductOption(product);
  if (option) return getOptionPrice(option);
  logError('getCheapestOptionPrice', `no option of ${product.ID} can be had`);
  return undefined;
}

/** Some option costs something. */
function isMultiplePrice(product: PricedRecord): boolean {
  const isPriced = isProductInPoints(product)
    ? (option: PricedRecord) => ownPoints(option) > 0
    : ({ Price, PriceToPay = 0 }: PricedRecord) => Price > 0 || PriceToPay > 0;
  return (product.Options ?? []).some(({ Product }) => isPriced(Product));
}

// Discounts

export function getProductPriceModified(
  id: Maybe<string>,
  groupId: Maybe<string>,
  priceModified: Maybe<PriceModifiedMap>,
): number | null {
  const prices = priceModified && byId(priceModified, groupId);
  return (prices && byId(prices, id)) ?? null;
}

const getCheapestOptionPriceByProductWithPriceModified = (
  product: PricedRecord,
  priceModified: Maybe<PriceModifiedMap>,
): number | null =>
  getProductPriceModified(getCheapestProductOption(product)?.ID, product.priceModifiedGroupId, priceModified);

/** @param prices modified prices within the product that offers the modifier */
export function getModifierPriceWithPriceModified(
  modifier: Maybe<Pick<MenuModifier, 'ID' | 'Price'>>,
  prices?: Maybe<PricesById>,
): { price: number; oldPrice?: number } {
  const price = modifier?.Price ?? 0;
  const modified = prices && byId(prices, modifier?.ID);
  return modified && modified < price ? { price: modified, oldPrice: price } : { price };
}

// Points

const pointsOf = (prices: Maybe<Readonly<Record<string, number>>>): number =>
  (prices && byId(prices, String(globals.pointsTypes.PointsCommon))) ?? 0;

const ownPoints = (record: PricedRecord): number => pointsOf(record.PriceInPoints);

/** With the cheapest option, unless one is named; null when there is no such option. */
function getProductPriceInPoints(product: Maybe<PricedRecord>, optionId?: string): number | null {
  if (!product) return null;
  if (!optionId) return (getProductCheapestOptionPriceInPoints(product) ?? 0) + ownPoints(product);
  const option = getProductOptionById(product, optionId);
  return option && ownPoints(option.Product) + ownPoints(product);
}

function getProductCheapestOptionPriceInPoints(product: PricedRecord): number | null {
  if (!isProductHasActiveOption(product)) return null;
  const records = (product.Options ?? []).map((option) => option.Product);
  return Math.min(
    ...records.filter((record) => record.Active !== false && !record.DisabledOnTerminal).map(ownPoints),
  );
}

const isProductInPoints = (product: Maybe<PricedRecord>): boolean =>
  (getProductPriceInPoints(product) ?? 0) > 0;

// Products

/**
 * The price of a product as the guest has put it together so far, or of the cheapest way to have it.
 * Throws when the product doesn't offer the option.
 * @param priceModified menu discounts
 * @param modifierPrices modified prices within this product
 */
export function getProductPrice(
  priceModified: Maybe<PriceModifiedMap>,
  product: PricedRecord,
  optionId?: Maybe<string>,
  modifiers?: Maybe<ModifierSelection>,
  modifierPrices?: Maybe<PricesById>,
): ProductPrice {
  if (!product) throw new Error('getProductPriceError: product is required');
  const result = isProductInPoints(product)
    ? pointsPrice(product, optionId)
    : moneyPrice(priceModified, product, optionId, modifiers, modifierPrices);

  const startingPrice = product.Constructor?.MinPrice;
  return result.price === 0 && startingPrice
    ? { ...result, price: startingPrice, isPriceFrom: true }
    : result;
}

const pointsPrice = (product: PricedRecord, optionId: Maybe<string>): ProductPrice => ({
  price: getProductPriceInPoints(product, optionId || undefined) ?? 0,
  isPriceFrom: !optionId && isProductHasActiveOption(product) && isMultiplePrice(product),
  oldPrice: null,
  currency: globals.currency.points.sign,
});

function moneyPrice(
  priceModified: Maybe<PriceModifiedMap>,
  product: PricedRecord,
  optionId: Maybe<string>,
  modifiers: Maybe<ModifierSelection>,
  modifierPrices: Maybe<PricesById>,
): ProductPrice {
  const { ID, priceModifiedGroupId: groupId } = product;
  const ownPrice = basePrice(product);
  const ownModified = getProductPriceModified(ID, groupId, priceModified);
  const hasOption = isProductHasActiveOption(product);
  const isChosen = Boolean(optionId || modifiers);

  let price = 0;
  let oldPrice: number | null = null;
  const take = (modified: number | null, usual: number) => {
    price = modified ?? usual;
    if (modified !== null) oldPrice = usual;
  };

  if (optionId) {
    const option = getProductOptionById(product, optionId);
    if (!option) throw new Error('getProductPriceError: option selected, but not found in product');
    take(getProductPriceModified(optionId, groupId, priceModified), basePrice(option.Product));
  } else if (!modifiers && hasOption) {
    take(
      getCheapestOptionPriceByProductWithPriceModified(product, priceModified),
      getCheapestOptionPrice(product) ?? 0,
    );
  } else if (!modifiers) {
    take(ownModified, ownPrice);
  }

  for (const { id, price: usual, count } of Object.values(modifiers ?? {})) {
    const modifier = getModifierPriceWithPriceModified({ ID: id, Price: usual }, modifierPrices);
    if (modifier.oldPrice !== undefined) oldPrice ??= price;
    if (oldPrice !== null) oldPrice += usual * count;
    price += modifier.price * count;
  }

  // Options and modifiers add to what the product itself costs.
  if (ownPrice > 0 && (hasOption || modifiers)) {
    price += ownModified ?? ownPrice;
    if (oldPrice) oldPrice += ownPrice;
  }
  return {
    price,
    isPriceFrom: !isChosen && hasOption && isMultiplePrice(product),
    oldPrice,
    currency: globals.currency.main.sign,
  };
}

/**
 * What a product that is put together in halves costs with this one in a half.
 * @param slotPrices modified prices within the product
 */
export function getSlotPrice(
  priceModified: Maybe<PriceModifiedMap>,
  product: Maybe<PricedRecord>,
  slotProduct: Maybe<PricedRecord>,
  slotPrices?: Maybe<PricesById>,
): Pick<ProductPrice, 'price'> & Partial<ProductPrice> {
  if (!product || !slotProduct) return { price: 0 };
  const whole = getProductPrice(priceModified, product);
  const usual = basePrice(slotProduct);
  const modified = slotPrices && byId(slotPrices, slotProduct.ID);
  // A half without a price can't be ordered.
  if (!usual && typeof modified !== 'number') return { ...whole, price: 0, oldPrice: null };
  const price = whole.price + (modified ?? usual);
  const oldPrice = (whole.oldPrice ?? whole.price) + usual;
  return { ...whole, price, oldPrice: oldPrice > price ? oldPrice : null };
}

/** What a slot product adds to the price of the whole. */
export const getProductAddedValue = (product: Maybe<Pick<PricedRecord, 'PriceToPay'>>): string | null =>
  product?.PriceToPay ? `+${money(product.PriceToPay)}` : null;

// The cart

/** What one unit of a cart line costs, in money or in points. */
export function getCartProductPrice(line: Maybe<CartProduct>): { amount: number; points: boolean } | null {
  if (!line) return null;
  const productPoints = pointsOf(line.Product.PriceInPoints);
  const optionPoints = pointsOf(line.Option?.Product?.PriceInPoints);
  const amount = line.Price.WithDiscount;
  return (amount === 0 && productPoints > 0) || optionPoints > 0
    ? { amount: productPoints + optionPoints, points: true }
    : { amount, points: false };
}
