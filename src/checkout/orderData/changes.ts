import { readings } from '../../cart/clientState/readings';

/**
 * What a guest changes of his order travels in requests of its own: who he is, the place, the call-back, points, fees.
 * The order itself is a request without content, so it goes out only when all of them have arrived.
 */

const onTheirWay = new Set<Promise<void>>();
let lost = 0;

/** The last reading that may not show every change yet. */
let lastBlindReading = 0;

/**
 * The order waits for this change of it.
 * @param isTaken whether the server has taken it. Never rejects, and ends in time
 */
export function countAsOrderChange(isTaken: Promise<boolean>): Promise<boolean> {
  const change = isTaken.then((is) => {
    onTheirWay.delete(change);
    lastBlindReading = readings.begun;
    if (!is) lost += 1;
  });
  onTheirWay.add(change);
  return isTaken;
}

const unreported = new Set<() => void>();

/**
 * For fields that report a while after the last key: an order that is sent meanwhile has them report at once.
 * Gives how to end that.
 */
export function reportBeforeOrder(report: () => void): () => void {
  unreported.add(report);
  return () => unreported.delete(report);
}

/** Waits for all changes. False as soon as the server hasn't taken one of them. */
export async function areChangesTaken(): Promise<boolean> {
  for (const report of unreported) report();
  const lostBefore = lost;
  while (onTheirWay.size > 0 && lost === lostBefore) await Promise.race(onTheirWay);
  return lost === lostBefore;
}

/** The store holds what the server said after the last change. */
export const areChangesRead = (): boolean => readings.stored > lastBlindReading;
