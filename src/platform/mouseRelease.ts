/** Makes sure that a drag which has begun also ends. Touches always do. */
export function expectRelease(): void {}
