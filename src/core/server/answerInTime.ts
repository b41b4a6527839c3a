import { withTimeLimit } from '../../platform/timeLimit';
import { words } from '../language';

/** In ms. Nobody waits longer for an answer without being told that there is none. */
export const LONGEST_WAIT = 15_000;

/**
 * The answer, or a failure with words for the guest when it is too long in coming.
 * @param onLate an answer that comes after that still counts
 */
export async function answerInTime<T>(answer: Promise<T>, onLate?: (answer: T) => void): Promise<T> {
  let isLate = false;
  if (onLate) answer.then((value) => isLate && onLate(value)).catch(() => undefined);
  try {
    return await withTimeLimit(answer, LONGEST_WAIT, words().warnings.networkRequestError);
  } catch (error) {
    isLate = true;
    throw error;
  }
}
