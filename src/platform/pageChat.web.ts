import type { ChatService } from './chat';

/** What the page that the application runs in has put there. */
export const pageChat = (): ChatService | undefined => (window as { chatService?: ChatService }).chatService;
