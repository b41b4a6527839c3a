import { LONGEST_WAIT } from '../../core/server/answerInTime';
import type { RestaurantWork } from '../../store/restaurantWork';

interface WatchedWork extends RestaurantWork {
  end(): void;
  /** The step goes on, and has as long again. */
  onProgress(): void;
}

/**
 * The same work with an eye on the clock: `onStandstill` runs when a step is too long in coming. The step isn't given
 * up, and what it brings later still counts.
 */
export function watched(work: RestaurantWork, onStandstill: () => void): WatchedWork {
  let timer: ReturnType<typeof setTimeout>;
  const end = () => clearTimeout(timer);
  const begin = () => {
    end();
    timer = setTimeout(onStandstill, LONGEST_WAIT);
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
