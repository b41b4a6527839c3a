import type { WebimMessage } from '../../platform/chat';
import type { ChatMessage } from './types';

/** A message in both of its forms. */
interface BothForms {
  webimMessage: WebimMessage;
  chatMessage: ChatMessage;
}

export type ChatAction =
  | { type: 'WEBIM_INIT_START'; payload: string }
  | { type: 'WEBIM_INIT_ERROR' | 'WEBIM_SEND_MESSAGE_ERROR'; payload: string }
  | {
      type: 'WEBIM_GET_MESSAGES_SUCCESS';
      payload: { webimMessages: readonly WebimMessage[]; chatMessages: readonly ChatMessage[] };
    }
  | { type: 'WEBIM_SEND_MESSAGE_SUCCESS'; payload: { message: string; messageId: string } }
  | { type: 'WEBIM_EVENT_ON_NEW_MESSAGE'; payload: BothForms }
  | {
      type: 'WEBIM_EVENT_UPDATE_MESSAGE';
      payload: { webimMessage: { from: WebimMessage; to: WebimMessage }; chatMessage: ChatMessage };
    }
  | { type: 'WEBIM_EVENT_REMOVE_MESSAGE'; payload: WebimMessage }
  | { type: 'WEBIM_EVENT_TYPING_CHANGED' | 'WEBIM_CHAT_SCREEN_FOCUS_CHANGED'; payload: boolean }
  | { type: 'WEBIM_EVENT_UNREAD_COUNT_CHANGED'; payload: number }
  | { type: 'WEBIM_EVENT_ERROR' | 'WEBIM_EVENT_STATE_CHANGED'; payload: unknown }
  | { type: 'WEBIM_INIT_SUCCESS' | 'WEBIM_EVENT_DIALOG_CLEARED' };

declare module '../../store/types' {
  interface FeatureActions {
    chat: ChatAction;
  }
}
