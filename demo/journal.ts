/** One request of the application, as it came over the wire. */
export interface JournalEntry {
  /** Milliseconds of this machine's clock. */
  time: number;
  method: string;
  /** With the port: each restaurant has its own. */
  host: string;
  path: string;
  /** The text after "?", still encoded. */
  query: string;
  /** The decoded parameters in their order; a name sent twice stands here twice. */
  params: [name: string, value: string][];
  /** The body as it was sent, still encoded. */
  body: string;
}

const KEPT = 5000;

/** The requests that the application made, oldest first, so that a test can tell what went out and in which order. */
export class Journal {
  private entries: JournalEntry[] = [];

  add(entry: JournalEntry): void {
    this.entries.push(entry);
    if (this.entries.length > KEPT) this.entries.shift();
  }

  /** All requests, or those to one path. */
  list(path?: string): readonly JournalEntry[] {
    return path ? this.entries.filter((entry) => entry.path === path) : [...this.entries];
  }

  clear(): void {
    this.entries = [];
  }
}
