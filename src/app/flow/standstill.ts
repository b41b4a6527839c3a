import { LONGEST_WAIT } from '../../core/server/answerInTime';
import type { RestaurantWork } from '../../store/restaurantWork';

interface WatchedWork extends RestaurantWork {
  end(): void;
  /** A part of a step is done: the others have as long again. */
  onProgress(): void;
}

/**
 * The same work with an eye on the clock: `onStandstill` runs when a step is too long in coming. The step isn't given
 * up, and what it brings later still counts.
 */
export function watched(work: RestaurantWork, onStandstill: () => void): WatchedWork {
  let timer: ReturnType<typeof setTimeout>;
  let isOver = false;
  const begin = () => {
    clearTimeout(timer);
    if (!isOver) timer = setTimeout(onStandstill, LONGEST_WAIT);
  };
  const end = () => {
    isOver = true;
    clearTimeout(timer);
  };
  begin();
  return {
    ...work,
    end,
    onProgress: begin,
    async wait(step) {
      const result = await work.wait(step);
      begin();
      return result;
    },
  };
}
