import { logError } from '../../core/logging';
import { answerOf } from '../../core/server/answer';
import type { ServerResult } from '../../core/server/types';
import type { AppThunk } from '../../store/types';
import { readStickers } from '../readers/stickers';

/** Stores the badges that products carry. When they can't be read, the last ones stay. */
export const getStickers =
  (response: ServerResult): AppThunk<void> =>
  (dispatch) => {
    try {
      if (response.status !== 200) throw new Error('Response status not equals 200');
      dispatch({ type: 'FETCH_STICKERS_SUCCESS', payload: readStickers(answerOf(response)) });
    } catch (error) {
      logError(`getStickers error: ${error}`);
    }
  };
