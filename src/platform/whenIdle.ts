/** In ms, where the system doesn't tell when it has nothing to do. */
const GUESS = 500;

/** Leaves work for a moment in which nothing is drawn or pressed. */
export function whenIdle(work: () => void): void {
  if (typeof requestIdleCallback === 'function') requestIdleCallback(work);
  else setTimeout(work, GUESS);
}
