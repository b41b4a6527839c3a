import { reloadAppAsync } from 'expo';

/** Starts the whole application anew, in release builds too. Memory is lost; what was written to the device stays. */
export function restart(): Promise<void> {
  return reloadAppAsync();
}
