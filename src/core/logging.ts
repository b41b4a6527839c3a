import { systemName } from '../platform/device';
import { globals } from './globals';
import { errorLog } from './server/calls/device';
import { formText } from './server/encoding';
import { getCurrentVersionString } from './version';

/**
 * Lines for the developer console and for the restaurant server's log, where support staff read them.
 * Logging never throws, never waits and never logs its own failures, so it can't loop.
 * Nothing may log while modules load: the version and the server aren't known yet.
 */

const logLevel = {
  SEVERE: 'SEVERE',
  WARN: 'WARN',
  INFO: 'INFO',
  DEBUG: 'DEBUG',
  FINE: 'FINE',
} as const;
export type LogLevel = keyof typeof logLevel;

/** Reports an exception to the server. `extra` is a stack trace or a record that tells more. */
export function onError(tag: string, message: string, extra?: unknown): void {
  sendRecord(logLevel.SEVERE, tag ? `${tag} ${message}` : message, sendable(extra));
}

export function serverLog(message: string, data?: unknown, level: LogLevel = logLevel.DEBUG): void {
  const line = `${globals.api.session ?? 'no session'} ${message}: ${dataText(data)}`;
  toConsole('info', `${getCurrentVersionString()} / ${line}`);
  sendRecord(level, line);
}

export function log(message: string, data?: unknown): void {
  toConsole('info', message, data);
  sendOnce(message, data);
}

export function logError(message: string, data?: unknown): void {
  toConsole('error', message, data);
  sendOnce(message, data, logLevel.SEVERE);
}

export function logWarn(message: string, data?: unknown): void {
  toConsole('warn', message, data);
  sendOnce(message, data, logLevel.WARN);
}

/** In ms. A payment asks every other second how it stands: a server that fails would get a line for each answer. */
const ROW = 60_000;

/** What has been told in the last minute. */
const told = new Set<string>();

function sendOnce(...line: Parameters<typeof serverLog>): void {
  const [message, data] = line;
  const text = message + dataText(data);
  if (told.has(text)) return;
  told.add(text);
  setTimeout(() => told.delete(text), ROW);
  serverLog(...line);
}

async function sendRecord(level: LogLevel, line: string, navigatorInfo?: unknown): Promise<void> {
  try {
    await errorLog(`${getCurrentVersionString()} / ${line}`, systemName, level, navigatorInfo);
  } catch {
    // A line that doesn't arrive is lost. Reporting that would make the next one.
  }
}

/** A record that can't be sent, such as one that holds itself, costs its own text but not the whole line. */
function sendable(extra: unknown): unknown {
  try {
    formText({ extra });
    return extra;
  } catch {
    return dataText(extra);
  }
}

/** A list reads as a record of its positions. */
function dataText(data: unknown): string {
  if (!data) return '';
  if (typeof data !== 'object') return String(data);
  try {
    // An exception's message isn't among its own listed fields.
    return JSON.stringify(data instanceof Error ? { ...data, message: data.message } : { ...data });
  } catch {
    return `unprintable record of ${Object.keys(data).join(', ')}`;
  }
}

/** Others may read the console of a release build. */
function toConsole(method: 'info' | 'warn' | 'error', message: string, data?: unknown): void {
  if (__DEV__) console[method](message, ...(data === undefined ? [] : [data]));
}
