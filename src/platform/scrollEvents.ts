/**
 * Whether a drag downwards that begins at a place is for a list there, which has been scrolled. Phones' own lists take
 * such a drag before anybody asks.
 */
export const isScrolledDown = (_place: unknown): boolean => false;
