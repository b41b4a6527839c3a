import { GUID_EMPTY } from '../../core/globals';
import { asRecord, number, records, text, type UnknownRecord } from '../../core/outsideData';
import { answerOf } from '../../core/server/answer';
import { getDiscountTime } from '../../core/server/calls/menu';
import type { ServerResult } from '../../core/server/types';
import type { AppThunk } from '../../store/types';
import type { DiscountAggregatorItem } from './types';

let isAsking = false;

/**
 * The discounts that run for a limited time. After a failed request the last ones stay. One question at a time: a
 * browser sends no more than a few to the same server, and the others would wait for them.
 */
export const getDiscountAggregatorInfo =
  (response?: ServerResult): AppThunk =>
  async (dispatch) => {
    if (response) {
      dispatch(storeDiscounts(response));
      return;
    }
    if (isAsking) return;
    isAsking = true;
    dispatch({ type: 'FETCH_AGGREGATOR_INFO_START' });
    try {
      dispatch(storeDiscounts(await getDiscountTime()));
    } catch {
      dispatch({ type: 'FETCH_AGGREGATOR_INFO_END' });
    } finally {
      isAsking = false;
    }
  };

const storeDiscounts =
  (response: ServerResult): AppThunk<void> =>
  (dispatch) => {
    const { Active, AllItems } = asRecord(answerOf(response));
    const isRunning = Active !== false && Array.isArray(AllItems) && AllItems.length > 0;
    if (!isRunning) {
      dispatch({ type: 'FETCH_AGGREGATOR_INFO_ERROR' });
      return;
    }
    const active = records(AllItems, (sent) => sent).filter((sent) => sent.Active === true);
    dispatch({ type: 'FETCH_AGGREGATOR_INFO_SUCCESS', payload: active.map(readItem) });
  };

const readItem = (sent: UnknownRecord): DiscountAggregatorItem => {
  const optionId = text(sent.SourceOptionID);
  return {
    discountProductId: text(sent.DiscountProductID),
    sourceProductId: text(sent.SourceProductID),
    id: text(sent.ID),
    countLeft: number(sent.DiscountCountLeft) ?? 0,
    maxEmountInOneCart: number(sent.MaxAmountInOneCart) ?? 0,
    discountCount: number(sent.DiscountCount) ?? 0,
    discountEnd: number(sent.DiscountEnd) ?? 0,
    timeLeft: number(sent.TimeLeft) ?? 0,
    optionId: optionId && optionId !== GUID_EMPTY ? optionId : null,
  };
};
