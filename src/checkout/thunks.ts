import type { Terminal } from '../restaurants/types';
import type { AppThunk } from '../store/types';

/** The guest fetches the order at this point. */
export const setSelfServiceTerminal =
  (_terminal: Terminal): AppThunk =>
  async () => {};
