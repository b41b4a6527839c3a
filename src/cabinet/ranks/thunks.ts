import { asRecord, asText, number, text, textOf, type UnknownRecord } from '../../core/outsideData';
import { entries } from '../../core/server/answer';
import { getClientRank, getRanks as requestRanks } from '../../core/server/calls/cabinet';
import { Request } from '../../core/server/RequestRunner';
import type { AppThunk } from '../../store/types';
import { guestWork } from '../followGuest';
import type { ClientRank, Rank, RanksState } from './types';

/** The loyalty ranks, and the one that the guest has reached. */
export const getRanks = (): AppThunk =>
  guestWork((dispatch) =>
    new Request.Builder<Partial<RanksState>>({ ranks: requestRanks, clientRank: getClientRank })
      .setDispatch(dispatch)
      .onStart('GET_RANKS_START')
      .onFinish('GET_RANKS_SUCCESS')
      .onError('GET_RANKS_ERROR')
      .changeData([(answer) => entries('ranks', asRecord(answer).Ranks, readRank), readClientRank])
      .validation(({ clientRank }) => clientRank !== undefined)
      .build()
      .send(),
  );

function readRank({ ID, Title, Benchmark }: UnknownRecord): Rank | undefined {
  const benchmark = number(Benchmark);
  if (benchmark === undefined) return undefined;
  return { ID: textOf(ID), Title: text(Title), Benchmark: benchmark };
}

function readClientRank(answer: unknown): ClientRank | undefined {
  const { Status, Sum, SumWOAdditional } = asRecord(answer);
  const { ID, Title } = asRecord(Status);
  if (asText(Title) === undefined) return undefined;
  return {
    Status: { ID: textOf(ID), Title: text(Title) },
    Sum: number(SumWOAdditional) ?? number(Sum) ?? 0,
  };
}
