import { byId } from '../../menu/byId';
import { getDefaultOption, isInStock } from '../../menu/options';
import type { ById, PricedRecord, StoredProduct } from '../../menu/types';
import type { ProductSlot } from '../types';
import type { SlotChoices, SlotsCartRequest } from './types';

interface Whole {
  /** Its price holds. */
  record: PricedRecord;
  slots: readonly ProductSlot[];
  optionId: string;
}

/** What the guest fills: the product itself, or its usual option where the slots stand there. */
export function getWhole(product: StoredProduct): Whole {
  const { OptionID: ownOption = '', Slots: own = [] } = product;
  const option = own.length === 0 && product.HasOptions ? getDefaultOption(product) : undefined;
  return option?.Product.Slots
    ? { record: option.Product, slots: option.Product.Slots, optionId: option.ID }
    : { record: product, slots: own, optionId: ownOption };
}

/** The dishes that can be looked at for the slot, in the order of display. Some of them may be sold out. */
export const getSlotDishes = (
  { ValidProductsIds }: ProductSlot,
  menu: ById<StoredProduct>,
): readonly StoredProduct[] =>
  [...new Set(ValidProductsIds)]
    .flatMap((id) => byId(menu, id) ?? [])
    .filter(({ Active }) => Active !== false);

/** Those of them that the slot can be filled with now. */
export const getDishesToHave = (slot: ProductSlot, menu: ById<StoredProduct>): readonly StoredProduct[] =>
  getSlotDishes(slot, menu).filter(isInStock);

/** Nothing is missing that must be chosen. */
export const isComplete = (slots: readonly ProductSlot[], choices: SlotChoices): boolean =>
  slots.every(({ IsRequired }, position) => !IsRequired || choices[position]);

/** Empty slots are left out; the server knows a slot by its id. */
export function getSlotsRequest(product: StoredProduct, choices: SlotChoices, count = 1): SlotsCartRequest {
  const { optionId, slots } = getWhole(product);
  return {
    slots: slots.flatMap(({ ID }, position) => {
      const dish = choices[position];
      return dish ? { ID, ProductID: dish.ID, OptionID: dish.OptionID ?? '' } : [];
    }),
    product: { productID: product.ID, optionID: optionId, count },
  };
}
