import type { ChatService } from './chat';

/** Phones have no page that could bring one. */
export const pageChat = (): ChatService | undefined => undefined;
