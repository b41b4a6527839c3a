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
