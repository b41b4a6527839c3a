import { messageOf } from '../../core/outsideData';
import { answerInTime } from '../../core/server/answerInTime';
import { getCurrentVersionString } from '../../core/version';
import { announce } from '../../platform/announce';
import { type ChatEvents, type ChatService, getChat } from '../../platform/chat';
import { outlivesRestaurant } from '../../store/restaurantWork';
import type { AppDispatch, AppThunk, RootState } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { toChatMessage } from './chatMessage';
import { isOwnChatSelector } from './selectors';
import { WebimLogger } from './WebimLogger';

/** In ms. */
const ERROR_DURATION = 10_000;

/** The account whose session is open. One session serves the whole run, until the guest writes to another restaurant. */
let openAccount: string | undefined;
let listenersSubscribed = false;
/** The account that a start is under way for. */
let startingAccount: string | undefined;
/** Starts overlap when one hangs and the guest tries again. What an earlier one brings after a later one is old. */
let starts = 0;
let latestEnded = 0;
/** What has happened while the messages were being read. It comes after them. */
let heldBack: (() => void)[] | undefined;

/** Begins the chat, or takes it up again. */
export const webimInit = (accountName: string, location = 'mobile'): AppThunk =>
  outlivesRestaurant(async (dispatch, getState) => {
    if (getState().webim.accountName === undefined) forgetSession();
    if (startingAccount === accountName) return;
    startingAccount = accountName;
    dispatch({ type: 'WEBIM_INIT_START', payload: accountName });
    starts += 1;
    const number = starts;
    const isWanted = () => getState().webim.accountName === accountName && number >= latestEnded;
    const succeed = () => {
      if (!isWanted()) return;
      latestEnded = number;
      dispatch({ type: 'WEBIM_INIT_SUCCESS' });
      WebimLogger.log({
        action: 'webimInit success',
        description: 'Initial webimChatScreen method',
        logData: { accountName, location },
      });
    };
    try {
      await answerInTime(start(accountName, location, isWanted, dispatch, getState), succeed);
      succeed();
    } catch (error) {
      WebimLogger.log({ action: 'webimInit exception', logData: error });
      const payload = messageOf(error) || 'Unknown webim initialization error';
      if (isWanted()) dispatch({ type: 'WEBIM_INIT_ERROR', payload });
    } finally {
      if (startingAccount === accountName) startingAccount = undefined;
    }
  });

/** Nobody has a chat yet, or a guest has signed out since: his session isn't the next one's. */
function forgetSession(): void {
  openAccount = undefined;
  startingAccount = undefined;
  latestEnded = starts + 1;
}

async function start(
  accountName: string,
  location: string,
  isWanted: () => boolean,
  dispatch: AppDispatch,
  getState: () => RootState,
): Promise<void> {
  const chat = await getChat();
  if (openAccount !== accountName) {
    WebimLogger.log({ action: 'init session' });
    // It ends the one before, also when it doesn't come about.
    openAccount = undefined;
    await chat.openSession({
      location,
      accountName,
      storeHistoryLocally: false,
      appVersion: getCurrentVersionString(),
      clearVisitorData: true,
    });
    if (!isWanted()) return;
    openAccount = accountName;
  }
  // Operators greet at just this moment.
  subscribe(chat, dispatch, getState);
  const events: (() => void)[] = [];
  heldBack = events;
  try {
    await dispatch(webimResumeSession());
    // Of the same moment, the last one is the newest.
    const webimMessages = (await chat.getLastMessages())
      .slice()
      .reverse()
      .sort((a, b) => b.time - a.time);
    const payload = { webimMessages, chatMessages: webimMessages.map(toChatMessage) };
    if (isWanted()) {
      dispatch({ type: 'WEBIM_GET_MESSAGES_SUCCESS', payload });
      WebimLogger.log({ action: 'get webim messages', logData: payload });
    }
  } finally {
    if (heldBack === events) heldBack = undefined;
    if (isWanted()) for (const happen of events) happen();
  }
}

const webimResumeSession = (): AppThunk =>
  outlivesRestaurant(async () => {
    WebimLogger.log({ action: 'resume session' });
    await (await getChat()).resumeSession();
  });

/** Passes on what the service reports, for the rest of the run. */
function subscribe(chat: ChatService, dispatch: AppDispatch, getState: () => RootState): void {
  if (listenersSubscribed) return;
  listenersSubscribed = true;
  WebimLogger.log({ action: 'add subscribe listeners called' });

  const happen = (act: () => void) => (heldBack ? heldBack.push(act) : act());
  /** A session that another one has replaced may have something left to say. It concerns nobody. */
  const on = <Name extends keyof ChatEvents>(event: Name, listener: (data: ChatEvents[Name]) => void) =>
    chat.subscribe(event, (data) => {
      if (openAccount && openAccount === getState().webim.accountName) listener(data);
    });
  const isLookedAt = () => getState().webim.isChatFocused && isOwnChatSelector(getState());
  const markRead = () => {
    if (isLookedAt()) dispatch(onReadMessages());
  };

  on('newMessage', (webimMessage) => {
    WebimLogger.log({ action: 'on new message listener called', logData: webimMessage });
    const payload = { webimMessage, chatMessage: toChatMessage(webimMessage) };
    happen(() => dispatch({ type: 'WEBIM_EVENT_ON_NEW_MESSAGE', payload }));
    if (webimMessage.operatorId && isLookedAt()) announce(`${webimMessage.name}: ${webimMessage.text}`);
    markRead();
  });
  on('messageEdited', (webimMessage) => {
    WebimLogger.log({ action: 'on update message listener called', logData: { webimMessage } });
    const payload = { webimMessage, chatMessage: toChatMessage(webimMessage.to) };
    happen(() => dispatch({ type: 'WEBIM_EVENT_UPDATE_MESSAGE', payload }));
    markRead();
  });
  on('messageRemoved', (payload) => {
    WebimLogger.log({ action: 'remove message listener called', logData: payload });
    happen(() => dispatch({ type: 'WEBIM_EVENT_REMOVE_MESSAGE', payload }));
  });
  on('dialogCleared', () => {
    WebimLogger.log({ action: 'on dialog cleared listener called' });
    dispatch({ type: 'WEBIM_EVENT_DIALOG_CLEARED' });
  });
  on('typing', ({ isTyping }) => {
    WebimLogger.log({ action: 'on typing change listener called', logData: { isTyping } });
    dispatch({ type: 'WEBIM_EVENT_TYPING_CHANGED', payload: isTyping });
  });
  on('unreadCount', (count) => {
    WebimLogger.log({ action: 'on unread count listener called', logData: { count } });
    dispatch({ type: 'WEBIM_EVENT_UNREAD_COUNT_CHANGED', payload: count });
  });
  on('sessionState', (payload) => {
    WebimLogger.log({ action: 'state change listener called', logData: payload });
    dispatch({ type: 'WEBIM_EVENT_STATE_CHANGED', payload });
  });
  on('error', (error) => {
    WebimLogger.log({ action: 'error listener called', logData: error });
    dispatch({ type: 'WEBIM_EVENT_ERROR', payload: error });
    if (isOwnChatSelector(getState())) showErrorMessage(error.message, ERROR_DURATION);
  });
}

/** Answers whether the message has got through. The chat shows it when the service reports it. */
export const webimSendMessage = (message: string): AppThunk<Promise<boolean>> =>
  outlivesRestaurant(async (dispatch) => {
    WebimLogger.log({ action: 'webimSendMessage called', logData: message });
    try {
      const messageId = await answerInTime(getChat().then((chat) => chat.sendMessage(message)));
      WebimLogger.log({ action: 'webimSendMessage success', logData: { messageId } });
      dispatch({ type: 'WEBIM_SEND_MESSAGE_SUCCESS', payload: { message, messageId } });
      return true;
    } catch (error) {
      WebimLogger.log({ action: 'webimSendMessage exception', logData: error });
      dispatch({ type: 'WEBIM_SEND_MESSAGE_ERROR', payload: messageOf(error) });
      showErrorMessage(Theme.dictionary.service.sendingError);
      return false;
    }
  });

/** What the guest sees of the chat he has read, and what he leaves too. */
export const changeChatFocusState =
  (focused: boolean): AppThunk<void> =>
  (dispatch, getState) => {
    if (openAccount && isOwnChatSelector(getState())) {
      getChat()
        .then((chat) => chat.markRead())
        .catch(() => undefined);
    }
    dispatch({ type: 'WEBIM_CHAT_SCREEN_FOCUS_CHANGED', payload: focused });
  };

const onReadMessages = (): AppThunk =>
  outlivesRestaurant(async () => {
    WebimLogger.log({ action: 'send read messages' });
    try {
      await (await getChat()).markRead();
    } catch (error) {
      WebimLogger.log({ action: 'send read messages exception', logData: error });
    }
  });
