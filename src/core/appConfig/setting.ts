import { processColor } from 'react-native';
import { isRecord, list, type UnknownRecord } from '../outsideData';

/** Reads a record's fields; anything but a record is absent. */
const record = <T>(value: unknown, read: (sent: UnknownRecord) => T): T | undefined =>
  isRecord(value) ? read(value) : undefined;

function text(value: unknown): string | undefined {
  if (typeof value === 'string') return value;
  if (value === undefined || value === null || typeof value === 'object') return undefined;
  return typeof value === 'number' && value ? String(value) : '';
}

/**
 * Single values of the remote configuration. A value of a kind that its readers couldn't work with counts as absent.
 * What stands in for one is written behind the reading: `||` where an empty value (false, 0, "") means the default,
 * `??` where only an absent one does.
 */
export const setting = {
  record,
  text,

  /** A colour that is none would make transparent whatever has it. */
  color(value: unknown): string | undefined {
    const color = text(value);
    return color && processColor(color) != null ? color : undefined;
  },

  /** Servers also send 0 and 1, and a view would draw the 0. */
  flag: (value: unknown): boolean | undefined =>
    value === undefined || value === null ? undefined : Boolean(value),

  number(value: unknown): number | undefined {
    if (value === undefined || value === null || typeof value === 'object') return undefined;
    const result = Number(value);
    return Number.isNaN(result) ? undefined : result;
  },

  texts: (value: unknown): readonly string[] | undefined =>
    list(value)?.filter((entry) => typeof entry === 'string'),

  /** Texts by restaurant id. Without a prototype, so that no id finds anything but what was sent. */
  textsById: (value: unknown): Readonly<Record<string, string>> | undefined =>
    record(value, (sent) => {
      const byId: Record<string, string> = Object.create(null);
      for (const [id, entry] of Object.entries(sent)) {
        if (typeof entry === 'string') byId[id] = entry;
      }
      return byId;
    }),

  /** Colours of a text and of what lies behind it. */
  textColors: (value: unknown) =>
    record(value, (sent) => ({ background: text(sent.background), text: text(sent.text) })),
};
