import { countAsOrderChange } from '../checkout/orderData/changes';
import { onOrderEvent } from '../checkout/placing/keepOrder';
import { expectSuccess } from '../core/server/answer';
import type { ServerResult } from '../core/server/types';
import type { AppThunk } from '../store/types';

/**
 * Every change that a guest makes of his cart is sent through this. His order waits for it; one whose answer was lost is
 * no longer looked for in a cart that he has changed himself.
 */
export const changeCart =
  (send: () => Promise<ServerResult>): AppThunk<Promise<ServerResult>> =>
  async (dispatch) => {
    const answer = send();
    await countAsOrderChange(answer.then(expectSuccess)).then(
      () => dispatch(onOrderEvent('other dishes')),
      () => undefined,
    );
    return answer;
  };
