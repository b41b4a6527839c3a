import type { AppAction } from '../types';
import type { WebviewState } from './types';

const initialState: WebviewState = {};

export function webviewReducer(state = initialState, _action: AppAction): WebviewState {
  return state;
}
