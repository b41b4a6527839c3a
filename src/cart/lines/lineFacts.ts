import { globals } from '../../core/globals';
import { money } from '../../core/money';
import { cleanString, getFirstLetterUppercase } from '../../core/text';
import { getOptionName, getOptionNameById } from '../../menu/options';
import { getCartProductPrice } from '../../menu/prices';
import { ProductDescriptionType } from '../../menu/types';
import { orderTypes } from '../../store/enums';
import { Theme } from '../../theme/Theme';
import type { CartProduct } from '../types';

/** The guest's own name for the dish, if he gave it one, else the product's with the option in brackets. */
export function getCartProductName({ Name, Product, Option }: CartProduct): string {
  const option = getOptionName(Option);
  return Name || (option ? `${Product.Name} (${option})` : Product.Name);
}

export const getCartProductOption = ({ OptionID, Product }: CartProduct): string | null =>
  getOptionNameById(OptionID, Product.Options);

/** Why the line can't be ordered, or not in this way; nothing when it can. */
export function getObstacle(line: CartProduct, orderType: number | undefined): string | undefined {
  const { cartItem } = Theme.dictionary;
  if (line.Forbidden) return line.ForbiddenReason || cartItem.forbidden;
  if (orderType === orderTypes.delivery && !line.AllowCourier) return cartItem.forbiddenDelivery;
  if (orderType === orderTypes.pickup && !line.AllowPickup) return cartItem.forbiddenPickup;
  if (orderType === orderTypes.hall && !line.AllowInHall) return cartItem.forbiddenInHall;
  return undefined;
}

// What is in it. A dish whose ingredients can be removed is ordered without one by a modifier that names it.

const removableIngredients = ({ Product }: CartProduct) =>
  Product.DescriptionType === ProductDescriptionType.RemovableIngredients
    ? (Product.RemovableIngredients ?? [])
    : undefined;

function isRemoval(line: CartProduct): (modifier: { ID: string }) => boolean {
  const ids = new Set(removableIngredients(line)?.map(({ ModifierId }) => ModifierId));
  return ({ ID }) => ids.has(ID);
}

export function getCartItemDescription(line: CartProduct): string {
  const ingredients = removableIngredients(line);
  if (!ingredients) return cleanString(line.ProductComposition) ?? '';
  const left = ingredients.filter(
    ({ ModifierId }) => !ModifierId || !line.Modifiers.some(({ ID }) => ID === ModifierId),
  );
  // Without the last one, the text still ends as the restaurant has written it.
  const end = ingredients.at(-1)?.Delimiter;
  return getFirstLetterUppercase(
    left
      .map(({ Title, Delimiter }, index) => `${Title}${index === left.length - 1 ? end : Delimiter}`)
      .join(' ')
      .trim(),
  );
}

/** What the guest has added; nothing when he hasn't. */
export function getCartItemAdditionalModifiers(line: CartProduct): string | undefined {
  const isRemoved = isRemoval(line);
  const added = line.Modifiers.filter((modifier) => !isRemoved(modifier));
  return (
    getFirstLetterUppercase(added.map(({ Name, Count }) => `${Name} x ${Count}`).join(', ')) || undefined
  );
}

/** The names of what the guest wants to be left out; nothing when everything stays in. */
export function getCartItemRemovedModifiers(line: CartProduct): string[] | undefined {
  const [first, ...others] = line.Modifiers.filter(isRemoval(line)).map(({ Name }) => Name);
  return first === undefined ? undefined : [getFirstLetterUppercase(first), ...others];
}

// What it costs

/** Costs neither money nor points. */
export function isFree(line: CartProduct): boolean {
  const price = getCartProductPrice(line);
  return price?.amount === 0 && !price.points;
}

/** What all units cost, and what they would without the discount; nothing for what never had a price. */
export function getLinePrice(line: CartProduct): { total: string; oldTotal?: string } | undefined {
  const { amount = 0, points = false } = getCartProductPrice(line) ?? {};
  const isReduced = line.Price.Amount > line.Price.WithDiscount;
  if (isFree(line) && !isReduced) return undefined;
  return {
    total: money(amount * line.Count, points ? globals.currency.points.sign : undefined),
    oldTotal: isReduced ? money(line.Price.Amount * line.Count) : undefined,
  };
}

/** How many units to order so that the line counts this many with those that offers add. */
export const getOwnCount = ({ Count, RealCount }: CartProduct, shown: number): number =>
  Math.max(1, shown - (Count - RealCount));
