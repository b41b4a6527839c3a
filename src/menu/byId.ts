/** The record with this id, which may come from a link or the server: never something inherited. */
export const byId = <T>(
  records: Readonly<Record<string, T>>,
  id: string | null | undefined,
): T | undefined => (id && Object.hasOwn(records, id) ? records[id] : undefined);
