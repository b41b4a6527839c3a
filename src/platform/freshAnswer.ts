/** For `fetch`: each request goes to the server, and at once. A phone does so by itself. */
export const freshAnswer: RequestInit = {};
