import { AppConfigService } from '../../core/AppConfigService';
import { money } from '../../core/money';
import { cleanString } from '../../core/text';
import type { PricesById } from '../../menu/discounts/types';
import { Theme } from '../../theme/Theme';
import { type ConstructorPart, getPartPrice } from './selection';

export interface PartProps {
  modifier: ConstructorPart;
  /** Units that are picked. */
  count: number;
  modifiersPriceModified?: PricesById;
  onPress: (modifier: ConstructorPart) => void;
}

/** What is written on a part, and what a screen reader says of it. */
export function partTexts({ modifier, count, modifiersPriceModified }: Omit<PartProps, 'onPress'>) {
  const { price, oldPrice } = getPartPrice(modifier, modifiersPriceModified);
  const { ModifierCountMax: limit } = modifier;
  const { pickedCount, pickedCountOf } = Theme.dictionary.product;
  const name = cleanString(modifier.Name) ?? '';
  const picked = (limit ? pickedCountOf.replace('<MAX>', String(limit)) : pickedCount).replace(
    '<COUNT>',
    String(count),
  );
  return {
    name,
    price: price > 0 ? money(price) : '',
    oldPrice: oldPrice === undefined ? '' : money(oldPrice),
    /** Of all units. */
    sum: `+${money(price * count)}`,
    label: [name, price > 0 && money(price), picked].filter(Boolean).join(', '),
  };
}

/** The part stands for something that the guest doesn't want in his dish. */
export function isRemovePart({ Name }: Pick<ConstructorPart, 'Name'>, isRemoveCategory: boolean): boolean {
  if (AppConfigService.getInstance().disableConstructorModifiersRemoveStyle) return false;
  const { exclude, remove } = Theme.dictionary.special;
  const name = (cleanString(Name) ?? '').toLowerCase();
  return isRemoveCategory || name.includes(exclude) || name.includes(remove);
}
