import { asRecord } from '../../outsideData';
import { getPatiently } from '../request';
import type { ServerResult } from '../types';

/** The answer is the new session's id. */
export const generateSession = () => getPatiently<string>('/api/json/newssid');

/** The server's numbers by name; nothing when they can't be had. */
export async function getEnumByName(
  name: 'PointsType' | 'PaymentType',
): Promise<Readonly<Record<string, number>> | undefined> {
  try {
    const { data } = await getPatiently('/api/json/enum', { name });
    const members = Object.entries(asRecord(data.answer)).filter(([, value]) => typeof value === 'number');
    return data.answer ? Object.fromEntries(members as [string, number][]) : undefined;
  } catch {
    return undefined;
  }
}

export const getUserTimeDiff = () => getPatiently('/api/json/timediff', { user_t_now: Date.now() });

/** How far the server's clock is ahead of the phone's, in ms. A difference of 0 is none, and stays unknown. */
export function readTimeDiff({ data }: ServerResult): number | undefined {
  const diff = Number(data.answer);
  return diff || undefined;
}

/** The server's picture sizes by kind; nothing when they can't be had. */
export async function getImageSizes(): Promise<unknown> {
  try {
    return (await getPatiently('/api/json/imagessizes')).data.answer;
  } catch {
    return undefined;
  }
}
