/** How often the guest has said in this run where his order shall go. */
let wishes = 0;

/**
 * The guest ticks an address, confirms a place, or saves an address for his order. Answers later whether he has wished
 * nothing else since: saving takes its time, and must not take back a newer choice.
 */
export function wishPlace(): () => boolean {
  wishes += 1;
  const own = wishes;
  return () => own === wishes;
}
