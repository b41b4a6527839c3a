/** Phones carry the client's fonts in the application itself. */
export const addClientFonts = (): void => undefined;
