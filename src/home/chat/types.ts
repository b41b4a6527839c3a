import type { WebimMessage } from '../../platform/chat';

/** The service's kinds of messages. */
export const WebimChatMessageType = {
  OPERATOR: 0,
  VISITOR: 1,
  INFO: 2,
  ACTION_REQUEST: 3,
  CONTACTS_REQUEST: 4,
  FILE_FROM_OPERATOR: 5,
  FILE_FROM_VISITOR: 6,
  OPERATOR_BUSY: 7,
  KEYBOARD: 8,
  KEYBOARD_RESPONSE: 9,
} as const;
export type ChatMessageType = (typeof WebimChatMessageType)[keyof typeof WebimChatMessageType];

/** A message as the chat's screen draws it. */
export interface ChatMessage {
  readonly _id: string;
  readonly text: string;
  /** In ms. */
  readonly createdAt: number;
  readonly edited: boolean;
  readonly sent: boolean;
  /** It is still on its way. */
  readonly pending: boolean;
  /** It has been read. */
  readonly received: boolean;
  /** A picture's address; empty where there is none. */
  readonly image: string;
  readonly user: { readonly _id: string; readonly name: string; readonly avatar: string };
  readonly type?: ChatMessageType;
  /** It tells of the chat itself. */
  readonly system: boolean;
  /** The message that this one answers. */
  readonly quickReplies?: {
    readonly type: 'radio';
    readonly keepIt: true;
    readonly values: readonly { messageId: string; value: string; title: string }[];
  };
}

export interface WebimState {
  /** Whose operators the guest has written to. With another restaurant's account it all counts as nothing. */
  readonly accountName?: string;
  /** Both lists have the newest first. */
  readonly webimMessages: readonly WebimMessage[];
  readonly chatMessages: readonly ChatMessage[];
  readonly connectionStatus: 'LOADING' | 'INITIALIZED' | 'FAILED';
  /** An operator is typing. */
  readonly isTyping: boolean;
  /** Messages that the guest hasn't read; absent until the chat service has counted them. */
  readonly unreadCount?: number;
  /** Of the last message that didn't get through, for support staff. */
  readonly lastErrorMessage?: string;
  readonly isChatFocused: boolean;
}

declare module '../../store/types' {
  interface RootState {
    webim: WebimState;
  }
}
