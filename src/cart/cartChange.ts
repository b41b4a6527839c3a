import { asRecord, flag, number, text, type UnknownRecord } from '../core/outsideData';
import { expectSuccess } from '../core/server/answer';
import type { ServerResult } from '../core/server/types';
import type { CartTotals } from './actions';
import type { CartChangeAnswer, OfferCheckReport } from './types';

/** Throws when the server refuses the change. That it agrees doesn't mean that anything has changed. */
export function readCartChange(response: ServerResult): CartChangeAnswer {
  const answer = expectSuccess(response);
  const { CartChanged, AllItemsCount, TotalAmount, OfferCheckReport } = asRecord(answer);
  return {
    CartChanged: flag(CartChanged) ?? false,
    AllItemsCount: number(AllItemsCount) ?? 0,
    TotalAmount: number(TotalAmount) ?? 0,
    OfferCheckReport: readReport(asRecord(OfferCheckReport)),
    Message: text(response.data.error.message),
  };
}

/** For changes of which the server says nothing else when it agrees. Throws also when it has nothing to say. */
export function expectAnswer(response: ServerResult): unknown {
  const answer = expectSuccess(response);
  if (!answer) throw new Error('The cart stays as it is');
  return answer;
}

/** One that neither asks nor says anything would be an empty dialog. */
function readReport({ MustBeConfirmed, Message }: UnknownRecord): OfferCheckReport | undefined {
  const report = { MustBeConfirmed: flag(MustBeConfirmed) ?? false, Message: text(Message) };
  return report.MustBeConfirmed || report.Message ? report : undefined;
}

export const totalsOf = ({ AllItemsCount, TotalAmount }: CartChangeAnswer): CartTotals => ({
  itemsCount: AllItemsCount,
  totalAmount: TotalAmount,
});
