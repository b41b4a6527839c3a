import type { AppAction } from '../types';
import type { WebviewState } from './types';

export function webviewReducer(state: WebviewState = { source: null }, action: AppAction): WebviewState {
  switch (action.type) {
    case 'WEBVIEW_SET_SOURCE':
      return { source: action.source };
    case 'WEBVIEW_REMOVE_SOURCE':
      return { source: null };
    default:
      return state;
  }
}
