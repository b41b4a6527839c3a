import { toHundredths } from '../../../core/money';
import type { PriceModifiedMap } from '../../../menu/discounts/types';
import { getProductPriceModified } from '../../../menu/prices';
import type { ById, StoredProduct } from '../../../menu/types';
import type { ProductSlot } from '../../types';
import { getDishesToHave, getWhole } from '../composition';
import type { SlotChoices } from '../types';

/** Larger sets begin empty: nobody would look through so many dishes for the one that he doesn't want. */
const MOST_PRESELECTED = 3;

/** Slot by slot the id of the first dish that can be had and that no earlier slot has. */
export function preselect(
  slots: readonly ProductSlot[],
  menu: ById<StoredProduct>,
): readonly (string | null)[] {
  const taken: (string | null)[] = [];
  if (slots.length > MOST_PRESELECTED) return taken;
  for (const slot of slots) {
    const dish = getDishesToHave(slot, menu).find(({ ID }) => !taken.includes(ID));
    taken.push(dish?.ID ?? null);
  }
  return taken;
}

export interface ComboPrice {
  /** Without surcharges. */
  combo: number;
  /** What chosen dishes cost beside the combo. */
  surcharges: readonly { name: string; addedValue: number }[];
  total: number;
}

export function getComboPrice(
  product: StoredProduct,
  choices: SlotChoices,
  priceModified: PriceModifiedMap,
): ComboPrice {
  const { ID, Price, PriceToPay } = getWhole(product).record;
  const modified = getProductPriceModified(ID, product.priceModifiedGroupId, priceModified);
  // Elsewhere 0 is a price.
  const combo = modified ?? (PriceToPay || Price);
  const surcharges = choices.flatMap((dish) =>
    dish?.PriceToPay ? [{ name: dish.Name, addedValue: dish.PriceToPay }] : [],
  );
  const total = surcharges.reduce((sum, { addedValue }) => sum + addedValue, combo);
  return { combo, surcharges, total: toHundredths(total) };
}
