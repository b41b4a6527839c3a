/** Readings of the client state in this run, counted as they begin: their answers may come in another order. */
export const readings = {
  begun: 0,
  /** The one that the store holds. */
  stored: 0,
  /** The last one begun, while it is on its way. Ends with the words for its failure, if it fails. */
  current: undefined as Promise<string | undefined> | undefined,
};
