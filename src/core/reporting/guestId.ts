import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/**
 * The name by which outside services tell guests apart, the same for as long as the session lasts.
 * The session itself never goes there: whoever has it can order in the guest's name.
 */
export const guestId = (session: string | undefined): string =>
  session ? bytesToHex(sha256(utf8ToBytes(session))) : '';
