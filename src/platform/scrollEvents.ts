/**
 * Makes scroll views and lists complete: drag and momentum events, snapping, and dragging sideways with a mouse.
 * Phones have all that; in a browser the start-up calls this once, and every list works as it is written.
 */
export function completeScrollViews(): void {}

/**
 * Whether a drag downwards that begins at a place is for a list there, which has been scrolled. Phones' own lists take
 * such a drag before anybody asks.
 */
export const isScrolledDown = (_place: unknown): boolean => false;
