import { isRecord, ownField } from '../../core/outsideData';

/** Deeper than any record of the cart. What lies below is taken as new. */
const DEEPEST = 12;

/**
 * The new value, made of as much of the old one as is still the same: whoever compares records by identity then draws
 * only what has changed.
 */
export function keepUnchanged<T>(old: unknown, next: T, depth = 0): T {
  if (depth > DEEPEST) return next;
  const keep = (oldPart: unknown, part: unknown) => keepUnchanged(oldPart, part, depth + 1);
  if (Array.isArray(old) && Array.isArray(next)) {
    const parts = next.map((part: unknown, position) => keep(counterpart(old, part, position), part));
    const isSame = old.length === parts.length && parts.every((part, position) => part === old[position]);
    return (isSame ? old : parts) as T;
  }
  if (isRecord(old) && isRecord(next)) {
    const parts = Object.entries(next).map(([key, part]) => [key, keep(ownField(old, key), part)] as const);
    const isSame =
      Object.keys(old).length === parts.length &&
      parts.every(([key, part]) => Object.hasOwn(old, key) && part === old[key]);
    return (isSame ? old : Object.fromEntries(parts)) as T;
  }
  return next;
}

/** Lines move up when one before them has gone. */
function counterpart(old: readonly unknown[], part: unknown, position: number): unknown {
  const id = ownField(part, 'ID');
  const hasId = (other: unknown) => ownField(other, 'ID') === id;
  return id === undefined || hasId(old[position]) ? old[position] : old.find(hasId);
}
