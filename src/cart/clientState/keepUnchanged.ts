import { isRecord, ownField } from '../../core/outsideData';

/** From the state through the cart and its content to the lines, which change as a whole. */
const LEVELS = 3;

/**
 * The new value, made of as many old records as are still the same: whoever compares records by identity then draws
 * only what has changed.
 */
export function keepUnchanged<T>(old: unknown, next: T, levels = LEVELS): T {
  const keep = (oldPart: unknown, part: unknown) => keepUnchanged(oldPart, part, levels - 1);
  if (levels > 0 && Array.isArray(old) && Array.isArray(next)) {
    const parts = next.map((part: unknown, position) => keep(counterpart(old, part, position), part));
    const isSame = old.length === parts.length && parts.every((part, position) => part === old[position]);
    return (isSame ? old : parts) as T;
  }
  if (levels > 0 && isRecord(old) && isRecord(next)) {
    const parts = Object.entries(next).map(([key, part]) => [key, keep(ownField(old, key), part)] as const);
    const isSame =
      Object.keys(old).length === parts.length && parts.every(([key, part]) => part === ownField(old, key));
    return (isSame ? old : Object.fromEntries(parts)) as T;
  }
  // Both come from the same server, which writes the fields of its records in one order.
  return JSON.stringify(old) === JSON.stringify(next) ? (old as T) : next;
}

/** Lines move up when one before them has gone. */
function counterpart(old: readonly unknown[], part: unknown, position: number): unknown {
  const id = ownField(part, 'ID');
  const hasId = (other: unknown) => ownField(other, 'ID') === id;
  return id === undefined || hasId(old[position]) ? old[position] : old.find(hasId);
}
