/** Before a later script runs, what it shares with others must be there. Phones have everything from the start. */
export const fetchSharedScript = async (): Promise<void> => {};
