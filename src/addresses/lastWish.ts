import { latest } from '../core/latest';

/**
 * The guest ticks an address, confirms a place, or saves an address for his order: saving takes its time, and must not
 * take back a newer choice.
 */
export const wishPlace = latest();
