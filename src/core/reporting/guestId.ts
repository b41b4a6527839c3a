import { sha256 } from './sha256';

/**
 * The name by which outside services tell guests apart, the same for as long as the session lasts.
 * The session itself never goes there: whoever has it can order in the guest's name.
 */
export const guestId = (session: string | undefined): string => (session ? sha256(session) : '');
