import { globals } from '../globals';
import { RequestError } from './http';

/** Asks until the answer is good, once more after each of the pauses, in ms. Gives the last answer, good or not. */
export async function askAgain<T>(
  ask: () => Promise<T>,
  isGood: (answer: T) => boolean,
  pauses: readonly number[],
): Promise<T> {
  let answer = await ask();
  for (const pause of pauses) {
    if (isGood(answer)) break;
    await new Promise((resolve) => setTimeout(resolve, pause));
    answer = await ask();
  }
  return answer;
}

/** In ms. The line may be back by then. */
const LINE_PAUSE = 500;

/**
 * Sends once more what a bad line has lost.
 * @param within in ms: a change that was lost later than that may no longer be wanted
 */
export async function againIfLost<T>(
  request: () => Promise<T>,
  within = Number.POSITIVE_INFINITY,
): Promise<T> {
  const begun = Date.now();
  const { restaurant } = globals.api;
  try {
    return await request();
  } catch (error) {
    const isAnswered = error instanceof RequestError && error.status;
    if (isAnswered || Date.now() - begun > within) throw error;
    await new Promise((resolve) => setTimeout(resolve, LINE_PAUSE));
    // It would reach the one that the guest has gone to.
    if (globals.api.restaurant !== restaurant) throw error;
    return request();
  }
}
