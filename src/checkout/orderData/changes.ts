import { readings } from '../../cart/clientState/readings';
import { answerInTime } from '../../core/server/answerInTime';
import { RequestError } from '../../core/server/http';
import { followRestaurant } from '../../store/restaurantWork';

/**
 * What a guest changes of his order travels in requests of its own: who he is, his dishes, the place, the call-back,
 * points, fees.
 * The order itself is a request without content, so it goes out only when all of them have arrived.
 */

const onTheirWay = new Set<Promise<unknown>>();
let lost = 0;
/** In ms since the epoch. */
let lastLoss = 0;

/** The last reading of the client state that may lack a change. */
let lastBlindReading = 0;

/**
 * The order waits for this change of it, for as long as guests wait for an answer.
 * @param answer rejects unless the server has taken the change
 * @param onLate an answer that comes after that still counts
 * @param turn the time begins with it, unless it begins now
 * @returns the answer, in time. Whoever reads the client state afterwards waits for this one
 */
export function countAsOrderChange<T>(
  answer: Promise<T>,
  onLate?: (answer: T) => void,
  turn?: Promise<unknown>,
): Promise<T> {
  const onUnread = (late: T) => {
    lastBlindReading = readings.begun;
    onLate?.(late);
  };
  const inTime = () => answerInTime(answer, onUnread);
  return countUntilKnown(turn ? turn.then(inTime) : inTime());
}

/** The same for a change that mustn't be made twice: its end is waited for, however long that takes. */
export function countUntilKnown<T>(answer: Promise<T>): Promise<T> {
  const change = answer
    .catch((error) => {
      lost += 1;
      lastLoss = Date.now();
      throw error;
    })
    .finally(() => {
      onTheirWay.delete(change);
      lastBlindReading = readings.begun;
    });
  onTheirWay.add(change);
  return change;
}

/**
 * For the changes of one thing, of which the last one must win: each is sent when the one before it has been answered
 * or given up. A guest who goes to another restaurant leaves behind what still waits.
 * @returns sends them. Those of one part of the thing wait only for one another, so that one without an answer stops no
 * other part, and their time begins when they are sent
 */
export function sendInTurn() {
  let all: Promise<unknown> = Promise.resolve();
  let ofPart = new Map<string, Promise<unknown>>();
  let isHere = followRestaurant();
  return <T>(send: () => Promise<T>, onLate?: (answer: T) => void, part?: string): Promise<T> => {
    if (!isHere()) {
      all = Promise.resolve();
      ofPart = new Map();
    }
    const isWanted = followRestaurant();
    isHere = isWanted;
    let isGivenUp = false;
    const begin = () => {
      if (isGivenUp || !isWanted()) throw new RequestError();
      return send();
    };
    const turn = part ? (ofPart.get(part) ?? Promise.resolve()) : all;
    const answer = countAsOrderChange(turn.then(begin), onLate, part ? turn : undefined);
    const end = answer.catch(() => {
      isGivenUp = true;
    });
    all = part ? Promise.all([all, end]) : end;
    if (part) ofPart.set(part, end);
    return answer;
  };
}

const unreported = new Set<() => void>();

/**
 * For fields that report a while after the last key: an order that is sent meanwhile has them report at once.
 * @returns ends that
 */
export function reportBeforeOrder(report: () => void): () => void {
  unreported.add(report);
  return () => unreported.delete(report);
}

export function reportAll(): void {
  for (const report of unreported) report();
}

/** @returns whether no change has been lost since */
export function watchLosses(): () => boolean {
  const lostBefore = lost;
  return () => lost === lostBefore;
}

/** Waits for all changes. False as soon as one is lost. */
export async function areChangesTaken(isNothingLost: () => boolean): Promise<boolean> {
  while (onTheirWay.size > 0 && isNothingLost()) await Promise.race(onTheirWay).catch(() => undefined);
  return isNothingLost();
}

/** In ms, from a message to the press of a guest who has read it. */
const READING_TIME = 1500;

/** The guest can't know yet that the server hasn't taken his last change. */
export const isLossUnread = (): boolean => Math.abs(Date.now() - lastLoss) < READING_TIME;

/** The reading that will show the last change, if it is on its way already. */
export const readingOfChanges = () => (readings.begun > lastBlindReading ? readings.current : undefined);

/** The order may also have been changed from elsewhere: what was read up to now doesn't count. */
export function distrustReadings(): void {
  lastBlindReading = readings.begun;
}

/** The store holds what the server said after the last change. */
export const areChangesRead = (): boolean => onTheirWay.size === 0 && readings.stored > lastBlindReading;
