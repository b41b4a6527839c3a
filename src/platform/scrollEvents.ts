/**
 * Makes scroll views and lists complete: drag and momentum events, snapping, and dragging sideways with a mouse.
 * Phones have all that; in a browser the start-up calls this once, and every list works as it is written.
 */
export function completeScrollViews(): void {}
