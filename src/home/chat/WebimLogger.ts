/** One step of the chat with the restaurant's operators. */
export interface ChatLogRecord {
  readonly action: string;
  readonly description?: string;
  readonly logData?: unknown;
}

const records: ChatLogRecord[] = [];

/** What the chat has done for this guest, for support staff. */
export const WebimLogger = {
  log: (record: ChatLogRecord): void => {
    records.push(record);
  },
  clear: (): void => {
    records.length = 0;
  },
  getLogs: (): readonly ChatLogRecord[] => records,
};
