/** Readings of the menu in this run, counted as they begin. */
const readings = { begun: 0, stored: 0 };

/**
 * Begins one. Each point has a menu of its own, and answers may overtake each other: what this gives tells whether the
 * answer is to be stored, or has come after that of a later reading.
 */
export function beginMenuReading(): () => boolean {
  readings.begun += 1;
  const own = readings.begun;
  return () => {
    const counts = own > readings.stored;
    if (counts) readings.stored = own;
    return counts;
  };
}
