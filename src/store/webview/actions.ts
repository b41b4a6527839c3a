import type { PageSource } from './types';

export type WebviewAction = { type: 'WEBVIEW_SET_SOURCE'; source: PageSource };
