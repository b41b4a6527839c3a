type Values = Record<string, unknown>;

/** Properties or options of an object on the map. What isn't set here may be set for the collection around it. */
export class Fields {
  private readonly values: Values;

  constructor(
    values: Values | undefined,
    private readonly onChange: () => void,
    private readonly around: () => Fields | undefined = () => undefined,
  ) {
    this.values = { ...values };
  }

  /** @param path names joined by ".", from the outermost */
  get<T>(path: string, absent?: T): T | undefined {
    const own = path
      .split('.')
      .reduce<unknown>((value, name) => (value as Values | null | undefined)?.[name], this.values);
    return (own as T | undefined) ?? this.around()?.get(path) ?? absent;
  }

  getAll(): Values {
    return { ...this.values };
  }

  set(changes: string | Values, value?: unknown): this {
    Object.assign(this.values, typeof changes === 'string' ? { [changes]: value } : changes);
    this.onChange();
    return this;
  }
}
