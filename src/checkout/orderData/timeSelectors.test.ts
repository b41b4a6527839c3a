import { storeWith } from '../../app/storeWith';
import type { TerminalScheduleState } from '../../restaurants/timing/types';
import { deliveryTimeStringSelector } from './timeSelectors';

const point = (canOrderNow: boolean, deliveryToTimeEnabled: boolean, asSoonAsPosibleEnabled = true) => ({
  canOrderNow,
  deliveryToTimeEnabled,
  asSoonAsPosibleEnabled,
  messages: [],
});
const soon = { DeliverRightNow: true, DeliveryTime: 0 };
const later = { DeliverRightNow: false, DeliveryTime: Date.UTC(2030, 0, 2, 15, 30) / 1000 };

test.each<[string, number, string, TerminalScheduleState | null, object, string | null]>([
  ['delivery without an address', 0, '', point(true, true), soon, 'Когда доставить?'],
  ['pick-up without a point', 1, '', point(true, true), soon, 'Когда приготовить?'],
  ['a point that hasn’t said when', 1, 'T', null, soon, '...'],
  ['as soon as possible', 1, 'T', point(true, true), soon, 'Как можно скорее'],
  ['closed for good', 1, 'T', point(false, false), soon, null],
  ['closed now', 1, 'T', point(false, true), soon, 'Ко времени'],
  ['only for a chosen time', 1, 'T', point(true, true, false), soon, 'Ко времени'],
  ['a chosen time, by the restaurant’s clock', 1, 'T', point(true, true), later, '2 января к 18:30 - 18:40'],
])('%s', (_, OrderType, SelectedSelfserviceTerminalID, terminalSchedule, StateOrderData, expected) => {
  const state = storeWith({
    clientState: { OrderType, SelectedSelfserviceTerminalID, StateOrderData },
    terminal: { terminalSchedule },
    restaurants: { settings: { GMT: 3 } },
  }).getState();
  expect(deliveryTimeStringSelector(state)).toBe(expected);
});

test("today is the restaurant's, whatever the device's clock says", () => {
  const state = storeWith({
    clientState: { OrderType: 1, SelectedSelfserviceTerminalID: 'T', StateOrderData: later },
    terminal: { terminalSchedule: point(true, true) },
    restaurants: { settings: { GMT: 3 } },
    order: { diff: later.DeliveryTime * 1000 - Date.now() },
  }).getState();
  expect(deliveryTimeStringSelector(state)).toBe('Сегодня к 18:30 - 18:40');
});
