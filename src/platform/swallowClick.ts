/** Browsers end a drag with a click on what lies under it. Phones don't. */
export function swallowClick(): void {}
