import { orderTypeSelector } from '../../cart/clientState/selectors';
import { priceWithPointsSelector } from '../../cart/selectors';
import { Injector } from '../../core/Injector';
import { priceRulesSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { type DeliveryPrice, PriceService } from '../delivery/PriceService';
import { deliveryDistrictSelector, isDeliverySelector, v2deliveryTerminalSelector } from '../selectors';
import { scheduleState } from '../timing/limitOrderPeriod';
import { TerminalTimeManager } from '../timing/TerminalTimeManager';
import type { TerminalScheduleState } from '../timing/types';
import type { Terminal } from '../types';
import type { SelectedDeliveryTerminal, SelectedPoint } from './types';

/** What is kept of a chosen point: its record, with what it takes at this moment. */

/** Rejects when the address isn't served. */
export async function deliveryEntry(state: RootState): Promise<SelectedDeliveryTerminal> {
  const terminal = v2deliveryTerminalSelector(state);
  if (!terminal) throw new Error('Delivery address not found');
  const deliveryPriceInfo = deliveryPriceInfoOf(state);
  return { ...terminal, ...(await currentSchedule(state, terminal.TerminalID)), deliveryPriceInfo };
}

/** Rejects with the given message when there is no such point. */
export async function pointEntry(
  state: RootState,
  terminal: Terminal | null | undefined,
  missing: string,
): Promise<SelectedPoint> {
  if (!terminal) throw new Error(missing);
  return { ...terminal, ...(await currentSchedule(state, terminal.ID)), time: null };
}

/** The price of the delivery to the chosen address, for the cart with its points; null for other orders. */
export function deliveryPriceInfoOf(state: RootState): DeliveryPrice | null {
  const district = isDeliverySelector(state) ? deliveryDistrictSelector(state) : null;
  if (!district) return null;
  return new PriceService(priceRulesSelector(state)).getDeliveryPrice(
    district,
    priceWithPointsSelector(state),
  );
}

/** Always asks the server: a choice that rests on an old answer would have to be taken back. */
async function currentSchedule(
  state: RootState,
  terminalId: string,
): Promise<TerminalScheduleState | undefined> {
  const manager = Injector.get(TerminalTimeManager);
  const limits = await manager.getTerminalSchedule(terminalId, orderTypeSelector(state), true);
  return limits && scheduleState(limits);
}
