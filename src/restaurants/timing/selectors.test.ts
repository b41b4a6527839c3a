import { storeWith } from '../../app/storeWith';
import type { StateOrderData } from '../../cart/types';
import { readLimitOrderPeriod, scheduleState } from './limitOrderPeriod';
import {
  showRestaurantClosedWarningSelector,
  v2IsTimeSelectedSelector,
  v2isTerminalTimeValidForOrder,
} from './selectors';
import type { TerminalScheduleState } from './types';

const point = (canOrderNow: boolean, deliveryToTimeEnabled: boolean): TerminalScheduleState => ({
  canOrderNow,
  deliveryToTimeEnabled,
  asSoonAsPosibleEnabled: true,
  messages: [],
});
const soon = { DeliverRightNow: true, DeliveryTime: 0 };
const at = (DeliveryTime?: number) => ({ DeliverRightNow: false, DeliveryTime });

/** Columns: the order's time holds; the guest is told to choose one, since the restaurant is closed. */
test.each<[string, TerminalScheduleState | null, StateOrderData, boolean, boolean]>([
  ['open', point(true, true), soon, true, false],
  ['closed', point(false, true), soon, false, true],
  ['closed, and no time can be chosen', point(false, false), soon, false, false],
  ['closed, no time chosen', point(false, true), at(0), false, true],
  ['closed, nothing said of a time', point(false, true), at(), false, false],
  ['closed, a time chosen', point(false, true), at(1000), true, false],
  ['a time chosen that the point does not take', point(true, false), at(1000), false, false],
  ['nothing known of the point', null, soon, false, false],
])('%s', (_, terminalSchedule, StateOrderData, isSelected, isWarned) => {
  const state = storeWith({ terminal: { terminalSchedule }, clientState: { StateOrderData } }).getState();
  expect(v2IsTimeSelectedSelector(state)).toBe(isSelected);
  expect(showRestaurantClosedWarningSelector(state)).toBe(isWarned);
});

test.each([
  [undefined, true, true],
  [false, true, true],
  [true, false, true],
  [false, false, false],
])('with %s for soon and %s for later a point takes orders: %s', (asap, atTime, expected) => {
  const answer = {
    ASAP: { EnabledByTerminalSettings: asap },
    Scheduled: { EnabledByTerminalSettings: atTime },
  };
  const terminalSchedule = scheduleState(readLimitOrderPeriod(answer));
  const state = storeWith({ terminal: { terminalSchedule } }).getState();
  expect(v2isTerminalTimeValidForOrder(state)).toBe(expected);
});
