import type { StoredModifier } from '../../menu/types';

/** An extra that the guest has chosen. */
export interface SelectedModifier {
  id: string;
  name: string;
  count: number;
  /** For one unit, before discounts. */
  price: number;
  modifier: StoredModifier;
}

/** By id, in the order of choosing. */
export type SelectedModifiers = ReadonlyMap<string, SelectedModifier>;

export const selectModifier = (modifier: StoredModifier): SelectedModifier => ({
  id: modifier.ID,
  name: modifier.Name,
  count: 1,
  price: modifier.Price,
  modifier,
});

/** How often an extra can be taken. */
export const unitsAllowed = ({ ValueMax }: StoredModifier): number => Math.max(ValueMax, 1);

/** One unit more. A counter tells only whose it is, which raises what is chosen and chooses nothing. */
export function addUnit(
  selected: SelectedModifiers,
  added: SelectedModifier | Pick<SelectedModifier, 'id'>,
): SelectedModifiers {
  const chosen = selected.get(added.id);
  if (chosen) return new Map(selected).set(added.id, { ...chosen, count: chosen.count + 1 });
  return 'modifier' in added ? new Map(selected).set(added.id, added) : selected;
}

/** One unit less. The last one drops the extra. */
export function takeUnit(selected: SelectedModifiers, id: string): SelectedModifiers {
  const chosen = selected.get(id);
  if (!chosen || chosen.count === 1) return drop(selected, id);
  return new Map(selected).set(id, { ...chosen, count: chosen.count - 1 });
}

export function drop(selected: SelectedModifiers, id: string): SelectedModifiers {
  const others = new Map(selected);
  others.delete(id);
  return others;
}

/** The menu may have been read again since the guest has chosen: what it doesn't offer any more drops out. */
export const keepOffered = (
  selected: SelectedModifiers,
  offered: readonly StoredModifier[],
): SelectedModifiers => {
  const modifiers = new Map(offered.map((modifier) => [modifier.ID, modifier]));
  return new Map(
    [...selected].flatMap(([id, { count }]) => {
      const modifier = modifiers.get(id);
      return modifier ? [[id, { ...selectModifier(modifier), count }] as const] : [];
    }),
  );
};
