import { AppConfigService } from '../core/AppConfigService';
import { Theme } from '../theme/Theme';
import { getProductOptionById } from './options';
import type { PricedRecord, StoredModifier } from './types';

/** What the selected terminal can add to the product, with the chosen option's modifiers first. */
export function getProductModifiers(
  product: Pick<PricedRecord, 'Options' | 'HasModifiers' | 'Modifiers'>,
  optionId?: string | null,
): readonly StoredModifier[] {
  const own = product.Modifiers ?? [];
  const option = optionId ? getProductOptionById(product, optionId)?.Product : undefined;
  const offered = option?.HasModifiers
    ? [...(option.Modifiers ?? []), ...(product.HasModifiers ? own : [])]
    : own;
  return offered.filter(({ DisabledOnTerminal }) => !DisabledOnTerminal);
}

/** How many units of modifiers the guest has chosen. */
export const unitsIn = (chosen?: ReadonlyMap<string, { readonly count: number }>): number =>
  [...(chosen?.values() ?? [])].reduce((sum, { count }) => sum + count, 0);

/** The modifier takes something away, which is all that its name tells. */
export function isRemoveModifier(name?: string | null): boolean {
  if (!name || !AppConfigService.getInstance().disableConstructorModifiersRemoveStyle) return false;
  const { exclude, remove } = Theme.dictionary.special;
  return [exclude, remove].some((word) => name.toLowerCase().includes(word));
}
