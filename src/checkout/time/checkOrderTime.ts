import { answerInTime } from '../../core/server/answerInTime';
import type { AppThunk } from '../../store/types';
import { isSelectedTimeStillAvailable } from '../actions';

/** Whether the order's point still takes it for the chosen time. Rejects, with words for the guest, without an answer. */
export const checkOrderTime = (): AppThunk<Promise<boolean>> => (dispatch) =>
  answerInTime(
    new Promise((resolve) => {
      dispatch(
        isSelectedTimeStillAvailable(
          () => resolve(true),
          () => resolve(false),
        ),
      );
    }),
  );
