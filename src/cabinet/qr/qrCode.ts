import { CacheService } from '../../core/CacheService';
import { globals } from '../../core/globals';
import { asRecord, asText } from '../../core/outsideData';

/** By this code a waiter knows the guest, and books his order on the guest's account. */
export interface QrAuthCode {
  readonly value: string;
  /** Device time in ms from which on the restaurant refuses it. */
  readonly timerEnd: number;
}

/** In ms. The countdown rounds: a code that is over for the guest mustn't come back when he asks for another. */
const LAST_MOMENT = 1000;

/**
 * The phone keeps the code for as long as it is valid, together with whose it is: the next to sign in on this phone,
 * or at another restaurant, mustn't be taken for this guest.
 */
const ownerOf = (userId: string | undefined) => `${globals.api.restaurant} ${userId}`;

export async function keepQrCode(code: QrAuthCode, userId: string | undefined): Promise<void> {
  await CacheService.getInstance().cacheQrAuthCode({ ...code, owner: ownerOf(userId) });
}

export async function keptQrCode(userId: string | undefined): Promise<QrAuthCode | undefined> {
  const { owner, timerEnd, value } = asRecord(await CacheService.getInstance().getQrAuthCode());
  const code = asText(value);
  const isValid =
    code && typeof timerEnd === 'number' && timerEnd > Date.now() + LAST_MOMENT && owner === ownerOf(userId);
  return isValid ? { value: code, timerEnd } : undefined;
}

/** Leaves only a code that this guest can still use; without a guest, none. */
export async function dropOldQrCode(userId?: string): Promise<void> {
  if (!userId || !(await keptQrCode(userId))) await CacheService.getInstance().removeQrAuthCode();
}
