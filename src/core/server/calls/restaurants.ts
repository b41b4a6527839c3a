import { logError } from '../../logging';
import { get, getPatiently } from '../request';

/** Pages of the restaurant's own site. */
export const docsUrls = {
  privacy: '/mobile-privacy',
  rules: '/mobile-rules',
  data: '/mobile-personaldata',
} as const;

export const getRestaurants = () => getPatiently('/api/json/restaurants');

/** Where the restaurant delivers to, and its halls. */
export const getRestaurantInfo = () => getPatiently('/api/json/restaurant');

export const getRestaurantSettingsV2 = () => getPatiently('/api/v2/json/restaurant/settings');

export const getRestaurantDeliveryAndPay = () => getPatiently('/api/json/deliveryAndPay');

export const getRestaurantContacts = () => getPatiently('/api/json/RestaurantContacts');

export const getTerminals = () => getPatiently('/api/json/terminals');

export const checkRestaurantGlobalMessage = () => getPatiently('/api/json/unavailableTerminalsMessage');

export const getViewSettings = () => getPatiently('/api/json/vue-settings');

const ORDER_PERIOD = '/api/json/limitOrderPeriod';

/** Within which periods the terminal takes orders of this type. */
export const getLimitOrderPeriod = (terminal: string, orderType: number) =>
  getPatiently(ORDER_PERIOD, { terminal, orderType });

export interface TerminalSchedule {
  readonly terminalId: string;
  readonly schedule: unknown;
}

/** By terminal id, those without an answer left out; `created` is when all answers were in, in ms. */
export interface TerminalSchedules {
  readonly created: number;
  readonly [terminalId: string]: TerminalSchedule | number;
}

/** The delivery periods of several terminals. One that doesn't answer in time is left out. */
export async function getTerminalsLimitOrderPeriod(
  terminalIds: readonly string[],
): Promise<TerminalSchedules> {
  const schedules = await Promise.all(terminalIds.map(deliverySchedule));
  return { ...Object.fromEntries(schedules.flat()), created: Date.now() };
}

/** In ms. A map waits for the terminals, and has to open before the guest is told that it doesn't. */
const TERMINAL_PATIENCE = 5000;

async function deliverySchedule(terminalId: string): Promise<readonly [string, TerminalSchedule][]> {
  try {
    const { data } = await get(ORDER_PERIOD, { terminal: terminalId, orderType: 0 }, TERMINAL_PATIENCE);
    return data.answer ? [[terminalId, { terminalId, schedule: data.answer }]] : [];
  } catch (error) {
    logError('get terminals limit periods error', error);
    return [];
  }
}
