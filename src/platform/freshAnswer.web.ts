/** Another address takes requests only without headers of their own. */
export const freshHeaders: Record<string, string> = {};

/** With its cache a browser lets a request wait, for up to 20 s, until the same one before it has its answer. */
export const freshAnswer: RequestInit = { cache: 'no-store' };
