import { asRecord, text } from '../../core/outsideData';
import { entries, expectSuccess } from '../../core/server/answer';
import { checkOffersState, fetchMultipleGifts } from '../../core/server/calls/cart';
import type { AppThunk } from '../../store/types';
import { Theme } from '../../theme/Theme';

/** Whether the cart earns one gift of several. A failure leaves what was known. */
export const checkMultipleGiftsState = (): AppThunk => async (dispatch) => {
  let isAvailable: boolean;
  try {
    const response = await checkOffersState();
    if (response.status !== 200) return;
    isAvailable = asRecord(expectSuccess(response)).MultipleGiftsAvailable === true;
  } catch {
    return;
  }
  dispatch({ type: 'CHECK_OFFERS_STATE_SUCCESS', payload: isAvailable });
  if (isAvailable) await dispatch(getMultipleGifts());
};

const getMultipleGifts = (): AppThunk => async (dispatch) => {
  dispatch({ type: 'GET_MULTIPLE_GIFTS_START' });
  try {
    const answer = asRecord(expectSuccess(await fetchMultipleGifts()));
    const payload = entries('gifts', answer.Gifts, ({ GiftProductID }) =>
      text(GiftProductID) ? { GiftProductID: text(GiftProductID) } : undefined,
    );
    dispatch({ type: 'GET_MULTIPLE_GIFTS_SUCCESS', payload });
  } catch {
    dispatch({ type: 'GET_MULTIPLE_GIFTS_ERROR', payload: Theme.dictionary.menu.errorGiftsFetch });
  }
};
