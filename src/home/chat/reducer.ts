import type { WebimMessage } from '../../platform/chat';
import type { AppAction } from '../../store/types';
import type { ChatMessage, WebimState } from './types';

const initialState: WebimState = {
  webimMessages: [],
  chatMessages: [],
  connectionStatus: 'LOADING',
  isTyping: false,
  isChatFocused: false,
};

/** Messages have an id of their own and one of the service's, and events name either. */
const isNamedBy = ({ id, serverSideId }: WebimMessage) => {
  return (other: string) => other === id || other === serverSideId;
};

function replaceFirst<Message>(
  messages: readonly Message[],
  isOld: (message: Message) => boolean,
  message: Message,
): readonly Message[] {
  const old = messages.find(isOld);
  return old ? messages.map((other) => (other === old ? message : other)) : messages;
}

/** A change of restaurant leaves it all: the guest may come back to his chat. */
export function webimReducer(state = initialState, action: AppAction): WebimState {
  switch (action.type) {
    case 'WEBIM_INIT_START': {
      const { connectionStatus, isChatFocused } = state;
      if (state.accountName !== action.payload) {
        return { ...initialState, isChatFocused, accountName: action.payload };
      }
      return connectionStatus === 'FAILED' ? { ...state, connectionStatus: 'LOADING' } : state;
    }
    case 'WEBIM_INIT_SUCCESS':
      return { ...state, connectionStatus: 'INITIALIZED' };
    case 'WEBIM_INIT_ERROR':
      return { ...state, connectionStatus: 'FAILED' };
    case 'WEBIM_GET_MESSAGES_SUCCESS':
      return { ...state, ...action.payload };
    case 'WEBIM_EVENT_ON_NEW_MESSAGE': {
      const { chatMessage, webimMessage } = action.payload;
      // A message that came while the list was being read may stand in it already.
      const others = state.webimMessages.filter(({ id }) => id !== webimMessage.id);
      const otherChatMessages = state.chatMessages.filter(({ _id }) => _id !== chatMessage._id);
      return {
        ...state,
        // Of the same moment, the one that has come last is the newest.
        webimMessages: [webimMessage, ...others].sort((a, b) => b.time - a.time),
        chatMessages: [chatMessage, ...otherChatMessages].sort((a, b) => b.createdAt - a.createdAt),
      };
    }
    case 'WEBIM_EVENT_UPDATE_MESSAGE': {
      const { chatMessage, webimMessage } = action.payload;
      const isOld = isNamedBy(webimMessage.from);
      return {
        ...state,
        webimMessages: replaceFirst(state.webimMessages, ({ id }) => isOld(id), webimMessage.to),
        chatMessages: replaceFirst(state.chatMessages, ({ _id }) => isOld(_id), chatMessage),
      };
    }
    case 'WEBIM_EVENT_REMOVE_MESSAGE': {
      const isRemoved = isNamedBy(action.payload);
      return {
        ...state,
        webimMessages: state.webimMessages.filter(({ id }) => !isRemoved(id)),
        chatMessages: state.chatMessages.filter(({ _id }: ChatMessage) => !isRemoved(_id)),
      };
    }
    case 'WEBIM_EVENT_TYPING_CHANGED':
      return state.isTyping === action.payload ? state : { ...state, isTyping: action.payload };
    case 'WEBIM_EVENT_UNREAD_COUNT_CHANGED':
      return { ...state, unreadCount: action.payload };
    case 'WEBIM_SEND_MESSAGE_ERROR':
      return { ...state, lastErrorMessage: action.payload };
    case 'WEBIM_CHAT_SCREEN_FOCUS_CHANGED':
      return state.isChatFocused === action.payload ? state : { ...state, isChatFocused: action.payload };
    // Whoever signs in next reads nothing of it.
    case 'LOGOUT_SUCCESS':
      return { ...initialState, isChatFocused: state.isChatFocused };
    default:
      return state;
  }
}
