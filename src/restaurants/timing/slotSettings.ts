import { AppConfigService } from '../../core/AppConfigService';
import { fromMillisInZone } from '../../core/zoneTime';
import { type MinuteRange, type MinutesSettings, MinutesSettingType } from './types';

/** In minutes: how long a slot lasts, and how far apart they begin, unless the remote configuration says otherwise. */
const DEFAULT_INTERVAL = 10;

const MINUTE = 60_000;

/** A setting in minutes; nothing else can be counted with than whole ones above 0. */
export const wholeMinutes = (value: number | undefined): number | undefined =>
  value !== undefined && Number.isInteger(value) && value > 0 ? value : undefined;

/** What the remote configuration says of slots, in minutes. */
export function slotSettings() {
  const { customTimeRange, customTimeRangeInterval, useSimpleTimeSelectWithRange } =
    AppConfigService.getInstance();
  const length = wholeMinutes(customTimeRange);
  const step = wholeMinutes(customTimeRangeInterval);
  return {
    length: length ?? DEFAULT_INTERVAL,
    step: step ?? DEFAULT_INTERVAL,
    /** Goes before the terminal's own ranges. */
    isCustom: length !== undefined || step !== undefined,
    /** Single times, so far apart, in place of slots with an end. */
    every: wholeMinutes(useSimpleTimeSelectWithRange),
  };
}

/** In minutes from the beginning of its hour. */
export const rangeEnd = ({ start, end }: MinuteRange): number => (end === 0 && start > 0 ? 60 : end);

/** The parts of every hour that the terminal offers; nothing where slots follow the remote configuration. */
export const offeredRanges = (minutes: MinutesSettings | undefined): readonly MinuteRange[] | undefined =>
  minutes?.type === MinutesSettingType.Range && !slotSettings().isCustom ? minutes.ranges : undefined;

/**
 * An order keeps only the beginning of its slot. This is the end that guests are offered with it, both in ms since
 * the epoch. Nothing for a single time, and where the terminal has no such range any more.
 */
export function getSlotEnd(
  begin: number,
  gmt: number,
  ranges: readonly MinuteRange[] | undefined,
): number | undefined {
  if (ranges) {
    const { minute } = fromMillisInZone(begin, gmt);
    const range = ranges.find(({ start }) => start === minute);
    return range && begin + (rangeEnd(range) - minute) * MINUTE;
  }
  const { length, every } = slotSettings();
  return every ? undefined : begin + length * MINUTE;
}
