import { withTimeLimit } from '../../../platform/timeLimit';
import { logError } from '../../logging';
import { get } from '../request';

/** Pages of the restaurant's own site. */
export const docsUrls = {
  privacy: '/mobile-privacy',
  rules: '/mobile-rules',
  data: '/mobile-personaldata',
} as const;

export const getRestaurants = () => get('/api/json/restaurants');

/** Where the restaurant delivers to, and its halls. */
export const getRestaurantInfo = () => get('/api/json/restaurant');

export const getRestaurantSettingsV2 = () => get('/api/v2/json/restaurant/settings');

export const getRestaurantDeliveryAndPay = () => get('/api/json/deliveryAndPay');

export const getRestaurantContacts = () => get('/api/json/RestaurantContacts');

export const getTerminals = () => get('/api/json/terminals');

export const checkRestaurantGlobalMessage = () => get('/api/json/unavailableTerminalsMessage');

export const getViewSettings = () => get('/api/json/vue-settings');

/** Within which periods the terminal takes orders of this type. */
export const getLimitOrderPeriod = (terminal: string, orderType: number) =>
  get('/api/json/limitOrderPeriod', { terminal, orderType });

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
    const { data } = await withTimeLimit(
      getLimitOrderPeriod(terminalId, 0),
      TERMINAL_PATIENCE,
      `Terminal ${terminalId} is silent`,
    );
    return data.answer ? [[terminalId, { terminalId, schedule: data.answer }]] : [];
  } catch (error) {
    logError('get terminals limit periods error', error);
    return [];
  }
}
