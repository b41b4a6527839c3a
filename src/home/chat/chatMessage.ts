import { number, text } from '../../core/outsideData';
import type { WebimMessage } from '../../platform/chat';
import { type ChatMessage, WebimChatMessageType } from './types';

const kinds = new Map(Object.entries(WebimChatMessageType));

/** What people say to each other. Everything else tells of the chat itself. */
const spoken = new Set(['OPERATOR', 'VISITOR', 'FILE_FROM_OPERATOR', 'FILE_FROM_VISITOR']);

/** The author of messages without an operator. His session would do too, but support staff see these records. */
export const GUEST = 'guest';

/** What the service leaves out mustn't cost the guest the whole chat. */
export function toChatMessage(message: WebimMessage): ChatMessage {
  const { attachment, avatar, operatorId, quote, status, type } = message;
  return {
    _id: message.serverSideId ?? message.id,
    text: attachment?.url ? '' : text(message.text),
    createdAt: number(message.time) ?? 0,
    edited: message.isEdited,
    sent: status === 'SENT',
    pending: status === 'SENDING',
    received: message.read,
    image: (attachment?.contentType?.includes('image') && attachment.url) || '',
    user: { _id: operatorId ?? GUEST, name: text(message.name), avatar: avatar ?? '' },
    type: kinds.get(type),
    system: !spoken.has(type),
    ...(quote && {
      quickReplies: {
        type: 'radio',
        keepIt: true,
        values: [{ messageId: quote.messageId, value: quote.messageText, title: quote.senderName }],
      },
    }),
  };
}
