import type { AppStore } from '../../app/store';
import { storeWith } from '../../app/storeWith';
import { globals } from '../../core/globals';
import type { ChatEvents, ChatService, WebimMessage } from '../../platform/chat';
import { showErrorMessage } from '../../theme/flashMessages';
import type { webimUnreadMessagesCountSelector } from './selectors';

jest.mock('../../theme/flashMessages', () => ({ showErrorMessage: jest.fn() }));

const message = (id: string, time: number, fields: Partial<WebimMessage> = {}): WebimMessage => ({
  id,
  name: 'Маша',
  operatorId: 'M',
  text: id,
  time,
  status: 'SENT',
  read: false,
  isEdited: false,
  type: 'OPERATOR',
  ...fields,
});

/** A chat service whose steps end when the test says so. */
class Desk implements ChatService {
  readonly calls: string[] = [];
  readonly messages: WebimMessage[] = [];
  /** By the call that waits. */
  readonly held = new Map<string, { go: () => void; fail: () => void }>();
  readonly holding = new Set<string>();
  private readonly listeners = new Map<string, ((data: never) => void)[]>();

  private async step(call: string): Promise<void> {
    this.calls.push(call);
    if (!this.holding.has(call)) return;
    await new Promise<void>((go, reject) =>
      this.held.set(call, { go, fail: () => reject(new Error('нет связи')) }),
    );
  }

  openSession = ({ accountName }: { accountName: string }) => this.step(`open ${accountName}`);
  resumeSession = () => this.step('resume');
  markRead = () => this.step('read');
  async getLastMessages() {
    const messages = [...this.messages];
    await this.step('list');
    return messages;
  }
  async sendMessage(text: string) {
    await this.step(`send ${text}`);
    return 'ID';
  }
  subscribe<Name extends keyof ChatEvents>(event: Name, listener: (data: ChatEvents[Name]) => void) {
    this.listeners.set(event, [...(this.listeners.get(event) ?? []), listener]);
    return () => {};
  }
  tell<Name extends keyof ChatEvents>(event: Name, data: ChatEvents[Name]): void {
    for (const listener of this.listeners.get(event) ?? []) listener(data as never);
  }
}

let desk: Desk;
let chat: typeof import('./thunks');
let unread: typeof webimUnreadMessagesCountSelector;
let store: AppStore;

const settle = () => jest.advanceTimersByTimeAsync(0);
const shown = () => store.getState().webim.chatMessages.map(({ text }) => text);
const status = () => store.getState().webim.connectionStatus;

function enter(WebimAccountName: string): void {
  store.dispatch({ type: 'GET_RESTAURANT_SETTINGS_SUCCESS', settings: { WebimEnabled: true, WebimAccountName } } as never);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  globals.api = { session: 'GUEST' };
  desk = new Desk();
  // The session belongs to the run.
  jest.isolateModules(() => {
    require('../../platform/chat').connectChat(desk);
    chat = require('./thunks');
    unread = require('./selectors').webimUnreadMessagesCountSelector;
  });
  store = storeWith({});
});
