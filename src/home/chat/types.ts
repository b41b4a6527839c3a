export interface WebimState {
  /** Messages that the guest hasn't read; absent until the chat service has counted them. */
  unreadCount?: number;
  isChatFocused: boolean;
}

declare module '../../store/types' {
  interface RootState {
    webim: WebimState;
  }
}
