/** A message as the chat service delivers it. */
export interface WebimMessage {
  id: string;
  serverSideId?: string;
  /** Absent in the guest's own messages. */
  operatorId?: string;
  name: string;
  avatar?: string;
  text: string;
  /** In ms. */
  time: number;
  status: 'SENDING' | 'SENT';
  read: boolean;
  isEdited: boolean;
  type: string;
  attachment?: { url?: string; contentType?: string };
  quote?: { messageId: string; messageText: string; senderName: string };
}

export interface ChatSession {
  location: string;
  accountName: string;
  storeHistoryLocally: boolean;
  appVersion: string;
  clearVisitorData: boolean;
}

/** The service's events, each with what its listeners are given. */
export interface ChatEvents {
  newMessage: WebimMessage;
  messageEdited: { from: WebimMessage; to: WebimMessage };
  messageRemoved: WebimMessage;
  typing: { isTyping: boolean };
  unreadCount: number;
  sessionState: unknown;
  dialogCleared: undefined;
  error: { message: string };
}

export interface ChatService {
  /** With another account this session takes the place of the one before, whose events end. */
  openSession(session: ChatSession): Promise<void>;
  resumeSession(): Promise<void>;
  /** In the order in which they were written. */
  getLastMessages(): Promise<WebimMessage[]>;
  /** Gives the new message's id. The message itself comes as an event. */
  sendMessage(text: string): Promise<string>;
  markRead(): Promise<void>;
  subscribe<Name extends keyof ChatEvents>(
    event: Name,
    listener: (data: ChatEvents[Name]) => void,
  ): () => void;
}

/** The adapter for the provider's package: a phone build puts it there at its start, in a browser the page does. */
export async function getChat(): Promise<ChatService> {
  const { chatService } = globalThis as { chatService?: ChatService };
  if (!chatService) throw new Error('The chat is not available');
  return chatService;
}
