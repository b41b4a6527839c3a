import { asRecord, ownField } from '../../core/outsideData';
import { getTerminalsLimitOrderPeriod, type TerminalSchedules } from '../../core/server/calls/restaurants';
import { readLimitOrderPeriod } from '../../restaurants/timing/limitOrderPeriod';

/** In ms. The answers serve all who ask within this time. */
const LIFETIME = 30_000;

let known: TerminalSchedules | undefined;

/** Those of the terminals that take no delivery orders now. One that doesn't answer passes for open. */
export async function closedTerminals(terminalIds: readonly string[]): Promise<ReadonlySet<string>> {
  if (terminalIds.length === 0) return new Set();
  const schedules = await schedulesOf(terminalIds);
  const isClosed = (id: string) => {
    const answer = ownField(schedules, id);
    return answer !== undefined && !readLimitOrderPeriod(asRecord(answer).schedule).ASAP.AvailableNow;
  };
  return new Set(terminalIds.filter(isClosed));
}

async function schedulesOf(terminalIds: readonly string[]): Promise<TerminalSchedules> {
  const isKnown = (id: string) => ownField(known, id) !== undefined;
  if (!known || Date.now() - known.created >= LIFETIME || !terminalIds.every(isKnown)) {
    known = await getTerminalsLimitOrderPeriod(terminalIds);
  }
  return known;
}
