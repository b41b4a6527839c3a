/** Whether this version must be updated, should be, or is good as it is. */
export function updateNeed(
  current: number,
  minimal: number | undefined,
  actual: number | undefined,
): 'forced' | 'optional' | 'none' {
  if (minimal && minimal > current) return 'forced';
  if (actual && actual > current) return 'optional';
  return 'none';
}
