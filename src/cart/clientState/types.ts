import type { ClientState } from '../types';

/** The server's cart and order, with what the application knows of its own requests. */
export interface ClientStateSlice extends ClientState {
  loading: boolean;
  /** The last request failed; the fields are those of the last good answer. */
  fetchError: boolean;
  /** Why the last attempt to choose a pick-up point failed. Outlives requests. */
  serverSelfServiceTerminalError?: string;
}

declare module '../../store/types' {
  interface RootState {
    clientState: ClientStateSlice;
  }
}
