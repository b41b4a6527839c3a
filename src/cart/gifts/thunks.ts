import { asRecord, asText, flag, number, text, type UnknownRecord } from '../../core/outsideData';
import { expectSuccess, optionalEntries } from '../../core/server/answer';
import { getGiftList } from '../../core/server/calls/cart';
import type { ServerResult } from '../../core/server/types';
import type { AppThunk } from '../../store/types';
import { groupBySum } from './ranges';
import type { RangedGift } from './types';

/**
 * The gifts that come with an order's sum. Without an answer the guest keeps those that he knows of.
 * @param response the server's answer, when it is there already
 */
export const fetchGifts =
  (response?: ServerResult): AppThunk =>
  async (dispatch) => {
    dispatch({ type: 'FETCH_GIFT_START' });
    try {
      const answer = asRecord(expectSuccess(response ?? (await getGiftList())));
      const gifts = optionalEntries('gifts', answer.Gifts, readRangedGift);
      dispatch({
        type: 'FETCH_GIFT_SUCCESS',
        gifts: groupBySum(gifts),
        giftsDisabled: gifts.length === 0 || flag(answer.giftsDisabled) === true,
      });
    } catch {
      dispatch({ type: 'FETCH_GIFT_ERROR' });
    }
  };

function readRangedGift(sent: UnknownRecord): RangedGift | undefined {
  const id = text(sent.GiftProductID);
  const sum = number(sent.AvailableFromCartSum);
  if (!id || sum === undefined || sum < 0) return undefined;
  return {
    GiftProductID: id,
    GiftBaseProductID: asText(sent.GiftBaseProductID),
    AvailableFromCartSum: sum,
  };
}
