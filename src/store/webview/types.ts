/** What an in-app page shows: an address or a document of its own. */
export type PageSource = { uri: string } | { html: string; baseUrl?: string };

export interface WebviewState {
  source: PageSource | null;
}
