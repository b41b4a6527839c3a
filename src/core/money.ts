import { globals } from './globals';

/** A sum with its sign, which is the restaurant's: the language doesn't say what its guests pay in. */
export const money = (sum: number | string): string => `${sum} ${globals.currency.main.sign}`;
