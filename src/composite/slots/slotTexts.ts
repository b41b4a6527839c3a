import { getProductAddedValue } from '../../menu/prices';
import type { StoredProduct } from '../../menu/types';
import { Theme } from '../../theme/Theme';
import type { ProductSlot } from '../types';

/** Says to a screen reader what the slot's button shows: the slot, its dish, and whether it must have one. */
export function slotLabel({ IsRequired, Name }: ProductSlot, dish?: StoredProduct): string {
  const { notChosen, required } = Theme.dictionary.basic;
  return [Name, dish?.Name ?? notChosen, getProductAddedValue(dish), IsRequired && !dish && required]
    .filter(Boolean)
    .join(', ');
}
