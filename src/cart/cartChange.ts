import { flag, isRecord, number, text } from '../core/outsideData';
import { expectSuccess } from '../core/server/answer';
import type { ServerResult } from '../core/server/types';
import type { CartTotals } from './actions';
import type { CartChangeAnswer } from './types';

/** Throws when the server refuses the change. That it agrees doesn't mean that anything has changed. */
export function readCartChange(response: ServerResult): CartChangeAnswer {
  const answer = expectSuccess(response);
  const { CartChanged, AllItemsCount, TotalAmount, OfferCheckReport } = isRecord(answer) ? answer : {};
  return {
    CartChanged: flag(CartChanged) ?? false,
    AllItemsCount: number(AllItemsCount) ?? 0,
    TotalAmount: number(TotalAmount) ?? 0,
    OfferCheckReport: isRecord(OfferCheckReport)
      ? {
          MustBeConfirmed: flag(OfferCheckReport.MustBeConfirmed) ?? false,
          Message: text(OfferCheckReport.Message),
        }
      : undefined,
  };
}

export const totalsOf = ({ AllItemsCount, TotalAmount }: CartChangeAnswer): CartTotals => ({
  itemsCount: AllItemsCount,
  totalAmount: TotalAmount,
});
