import type { orderTypes } from '../../store/enums';
import type { DistrictTerminal } from '../delivery/districtTerminal';
import type { DeliveryPrice } from '../delivery/PriceService';
import type { TerminalScheduleState } from '../timing/types';
import type { Terminal } from '../types';

/** The district's point, with what it took and asked for when it was chosen. */
export interface SelectedDeliveryTerminal extends DistrictTerminal, Partial<TerminalScheduleState> {
  deliveryPriceInfo: DeliveryPrice | null;
}

export interface SelectedPoint extends Terminal, Partial<TerminalScheduleState> {
  time: null;
}

interface ByOrderType<Delivery, Point> {
  readonly [orderTypes.delivery]: Delivery;
  readonly [orderTypes.pickup]: Point;
  readonly [orderTypes.hall]: Point;
}

export interface TerminalState {
  /** The point last chosen for each order type. */
  selectedTerminal: ByOrderType<Partial<SelectedDeliveryTerminal>, Partial<SelectedPoint>>;
  /** Why the last choice failed. */
  selectedTerminalError: ByOrderType<string | null, string | null>;
  /** What the order's point takes; null when it couldn't be had. */
  terminalSchedule: TerminalScheduleState | null;
  /** The order's time is kept with the order, on the server. */
  time: null;
}

declare module '../../store/types' {
  interface RootState {
    terminal: TerminalState;
  }
}
