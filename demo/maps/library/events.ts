/** What happened, read field by field. */
export interface MapEvent {
  get(name: string): unknown;
}

type Handler = (event: MapEvent) => void;

export class Events {
  private readonly handlers = new Map<string, Set<Handler>>();

  add(types: string | readonly string[], handler: Handler): this {
    for (const type of [types].flat()) {
      // Handlers are kept in a set, so adding the same one twice for a type still calls it once.
      const known = this.handlers.get(type) ?? new Set();
      this.handlers.set(type, known.add(handler));
    }
    return this;
  }

  remove(types: string | readonly string[], handler: Handler): this {
    for (const type of [types].flat()) this.handlers.get(type)?.delete(handler);
    return this;
  }

  fire(type: string, fields: Readonly<Record<string, unknown>>): void {
    const event = { get: (name: string) => ({ type, ...fields })[name] };
    // Walks the live set: a handler removed by an earlier one is no longer called, and one added
    // meanwhile still is.
    for (const handler of this.handlers.get(type) ?? []) handler(event);
  }
}
