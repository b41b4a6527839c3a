import { latest } from './latest';

/** For work that must find what the one before it has left: each piece begins when the last one has ended. */
export function queue(): <T>(work: () => Promise<T>) => Promise<T> {
  let last: Promise<unknown> = Promise.resolve();
  return (work) => {
    const turn = last.then(work);
    last = turn.catch(() => undefined);
    return turn;
  };
}

/**
 * For a question that comes up anew with each change. It is asked once at a time, and then only for the last change:
 * devices keep few connections to a server, and a silent address would soon have all of them, so that no cart and no
 * order got through.
 */
export function lastInTurn(): (ask: () => Promise<unknown>) => void {
  const begin = latest();
  const inTurn = queue();
  return (ask) => {
    const isWanted = begin();
    inTurn(async () => isWanted() && ask());
  };
}
