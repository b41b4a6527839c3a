import { logError } from '../../core/logging';
import { asRecord, messageOf } from '../../core/outsideData';
import { getLimitOrderPeriod } from '../../core/server/calls/restaurants';
import { Theme } from '../../theme/Theme';
import { readLimitOrderPeriod } from './limitOrderPeriod';
import { OrderPeriodService } from './OrderPeriodService';
import type { LimitOrderPeriod, OrderDay, OrderTimeSlot, TimeScreenState } from './types';

/** In ms. Checkout asks the same question on every screen; a minute later the answer may have changed. */
const CACHE_TIME = 59_000;

interface Entry {
  readonly cachedAt: number;
  readonly response: LimitOrderPeriod;
  /** Slots by the day's date, as far as they have been asked for. */
  readonly dayTimes: Map<number, readonly OrderTimeSlot[]>;
}

/** Absent while it isn't known which point cooks. */
type TerminalId = string | null | undefined;

/**
 * Answers checkout's questions about time. Asks the server at most once a minute for each terminal and order type,
 * and again whenever it is forced to. Nothing here rejects.
 */
export class TerminalTimeManager {
  static _getName(): string {
    return 'terminalTimeManager';
  }

  /** By terminal and order type. */
  private readonly cache = new Map<string, Entry>();

  constructor(private readonly cacheTime = CACHE_TIME) {}

  /** Nothing while the terminal or the order type isn't known, and when the server gives no answer. */
  async getTerminalSchedule(
    terminalId: TerminalId,
    orderType: number | undefined,
    force = false,
  ): Promise<LimitOrderPeriod | undefined> {
    return (await this.entry(terminalId, orderType, force))?.response;
  }

  /** @param deliveryTime the order's time in seconds; 0: none is chosen */
  async checkSelectedTimeStillAvailable(
    isAsap: boolean,
    deliveryTime: number,
    terminalId: TerminalId,
    orderType: number | undefined,
  ): Promise<boolean> {
    const limits = await this.getTerminalSchedule(terminalId, orderType);
    if (!limits) return false;
    if (isAsap) return limits.ASAP.AvailableNow;
    return deliveryTime > 0 && new OrderPeriodService(limits).isSelectedTimeIsAvailable(deliveryTime);
  }

  /** A text says why there are none. */
  async getDaysOrderTimeValues(
    terminalId: TerminalId,
    orderType: number | undefined,
    gmt: number | undefined,
    now?: number,
  ): Promise<readonly OrderDay[] | string> {
    const limits = await this.getTerminalSchedule(terminalId, orderType);
    // Without the restaurant's offset every label would name a wrong time.
    if (!limits || gmt === undefined) return Theme.dictionary.order.noTimeSettings;
    return new OrderPeriodService(limits, gmt).getDaysValues(now);
  }

  /** A text says why there are no times; nothing, that they can't be worked out. */
  async getTimeOrderTimeValues(
    terminalId: TerminalId,
    orderType: number | undefined,
    gmt: number | undefined,
    day: OrderDay,
  ): Promise<readonly OrderTimeSlot[] | string | undefined> {
    const entry = await this.entry(terminalId, orderType);
    if (!entry || gmt === undefined) return Theme.dictionary.order.noTimeSettings;
    const known = entry.dayTimes.get(day.date);
    if (known) return known;
    try {
      const times = new OrderPeriodService(entry.response, gmt).getTimeValues(day) ?? [];
      if (times.length > 0) entry.dayTimes.set(day.date, times);
      return times;
    } catch (error) {
      logError('getTimeOrderTimeValues error', messageOf(error));
    }
  }

  /**
   * @param isAsap the order is wanted as soon as possible
   * @param selectedSlot an earlier choice, which is marked again where it is still offered
   * @param now in ms, by the server's clock: the device's own may name another day
   */
  async getTimeScreenInitialState(
    terminalId: TerminalId,
    orderType: number | undefined,
    gmt: number | undefined,
    isAsap: boolean,
    selectedSlot?: OrderTimeSlot | null,
    now?: number,
  ): Promise<TimeScreenState> {
    const limits = await this.getTerminalSchedule(terminalId, orderType);
    const asapEnabled = limits?.ASAP.AvailableNow ?? false;
    const offered = limits?.Scheduled.EnabledByTerminalSettings
      ? filledList(await this.getDaysOrderTimeValues(terminalId, orderType, gmt, now))
      : null;
    const selectedDay = offered?.find(({ date }) => date === selectedSlot?.dayValue) ?? null;
    const time = selectedDay
      ? filledList(await this.getTimeOrderTimeValues(terminalId, orderType, gmt, selectedDay))
      : null;
    return {
      loading: false,
      asapEnabled,
      isAsap: asapEnabled && isAsap,
      days: offered,
      selectedDay,
      time,
      selectedTime: time?.find(({ date }) => date === selectedSlot?.date) ?? null,
    };
  }

  private async entry(
    terminalId: TerminalId,
    orderType: number | undefined,
    force = false,
  ): Promise<Entry | undefined> {
    if (!terminalId || orderType === undefined) return undefined;
    const key = `${terminalId}${orderType}`;
    const cached = this.cache.get(key);
    // The device's clock may have been set back since.
    if (cached && !force && Math.abs(Date.now() - cached.cachedAt) <= this.cacheTime) return cached;
    const response = await requestLimits(terminalId, orderType);
    if (!response) return undefined;
    const entry = { cachedAt: Date.now(), response, dayTimes: new Map() };
    this.cache.set(key, entry);
    return entry;
  }
}

async function requestLimits(terminalId: string, orderType: number): Promise<LimitOrderPeriod | undefined> {
  try {
    const { status, statusText, data } = await getLimitOrderPeriod(terminalId, orderType);
    if (status !== 200) {
      logError('getTerminalSchedule error', {
        error: 'getLimitOrderPeriod response is not 200',
        status: statusText,
      });
      return undefined;
    }
    const { answer, error } = asRecord(data);
    const { ASAP, Scheduled } = asRecord(answer);
    // One that says nothing of either must not pass for a closed restaurant.
    if (ASAP || Scheduled) return readLimitOrderPeriod(answer);
    logError('getTerminalSchedule with 200, but:', {
      message: `getLimitOrderPeriod with terminalID: ${terminalId} and orderType: ${orderType} returns error`,
      error,
    });
  } catch {
    // The guest learns of it from what can't be chosen.
  }
}

const filledList = <T>(values: readonly T[] | string | undefined): readonly T[] | null =>
  Array.isArray(values) && values.length > 0 ? values : null;
