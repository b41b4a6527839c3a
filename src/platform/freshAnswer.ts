/** What a request carries so that the server itself answers. iOS may give an earlier answer once more. */
export const freshHeaders: Record<string, string> = { 'Cache-Control': 'no-cache' };

/** The same for `fetch`'s settings, which phones don't read. */
export const freshAnswer: RequestInit = {};
