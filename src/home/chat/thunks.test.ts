import { storeWith } from '../../app/storeWith';
import { resetUserAuthCache } from '../../cabinet/actions';
import { globals } from '../../core/globals';
import { fakeServer } from '../../core/server/fakeServer';
import type { ChatEvents, ChatService, WebimMessage } from '../../platform/chat';
import type { RestaurantSettings } from '../../restaurants/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { GUEST } from './chatMessage';
import { webimUnreadMessagesCountSelector } from './selectors';
import { changeChatFocusState, webimInit, webimSendMessage } from './thunks';
import { WebimLogger } from './WebimLogger';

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
  /** Calls that wait. */
  readonly holding = new Set<string>();
  private waiting: { call: string; go: () => void; fail: (error: Error) => void }[] = [];
  private readonly listeners = new Map<string, ((data: never) => void)[]>();

  private async step(call: string): Promise<void> {
    this.calls.push(call);
    if (this.holding.has(call)) {
      await new Promise<void>((go, fail) => this.waiting.push({ call, go, fail }));
    }
  }

  reset(): void {
    for (const list of [this.calls, this.messages, this.waiting]) list.length = 0;
    this.holding.clear();
  }
  /** The first that waits goes on. */
  release = (call: string) => this.waiting.find((one) => one.call === call)?.go();
  fail = (call: string) => this.waiting.find((one) => one.call === call)?.fail(new Error('нет связи'));

  openSession = ({ accountName }: { accountName: string }) => this.step(`open ${accountName}`);
  resumeSession = () => this.step('resume');
  markRead = () => this.step('read');
  async getLastMessages() {
    await this.step('list');
    return [...this.messages];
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

// The session belongs to the run, and so do its listeners. Each test has an account of its own.
const desk = new Desk();
const store = storeWith({});
let account = '';

const settle = () => jest.advanceTimersByTimeAsync(0);
const shown = () => store.getState().webim.chatMessages.map(({ text }) => text);
const status = () => store.getState().webim.connectionStatus;

function enter(WebimAccountName: string): void {
  const settings = { WebimEnabled: true, WebimAccountName } as RestaurantSettings;
  store.dispatch({ type: 'GET_RESTAURANT_SETTINGS_SUCCESS', settings });
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  Object.assign(globalThis, { chatService: desk });
  desk.reset();
  account = `${account}+`;
  enter(account);
});

test('what happens while the messages are being read comes after them, once', async () => {
  const [first, second, greeting] = [message('first', 1), message('second', 1), message('greeting', 1)];
  desk.messages.push(first, second);
  desk.holding.add('list');
  store.dispatch(webimInit(account));
  await settle();
  desk.tell('newMessage', second);
  desk.tell('newMessage', greeting);
  desk.tell('messageEdited', { from: first, to: { ...first, text: 'mended' } });
  desk.holding.clear();
  desk.release('list');
  await settle();
  expect(status()).toBe('INITIALIZED');
  expect(shown()).toEqual(['greeting', 'second', 'mended']);

  await store.dispatch(webimInit(account));
  expect(desk.calls).toEqual([`open ${account}`, 'resume', 'list', 'resume', 'list']);
});

test('events name a message by either of its ids, and each finds its place', async () => {
  const own = message('own', 3, { serverSideId: 'S', operatorId: undefined, status: 'SENDING' });
  desk.messages.push(message('a', 1), message('b', 2), own, message('c', 4));
  await store.dispatch(webimInit(account));
  desk.tell('messageEdited', { from: own, to: { ...own, status: 'SENT', read: true } });
  expect(store.getState().webim.chatMessages[1]).toMatchObject({
    _id: 'S',
    user: { _id: GUEST },
    pending: false,
    received: true,
  });
  expect(store.getState().webim.webimMessages.map(({ status: sent }) => sent)[1]).toBe('SENT');
  desk.tell('messageEdited', { from: message('unknown', 9), to: message('unknown', 9) });
  desk.tell('messageRemoved', own);
  expect(shown()).toEqual(['c', 'b', 'a']);
  expect(store.getState().webim.webimMessages).toHaveLength(3);
});

test('a message draws with whatever the service leaves out', async () => {
  desk.messages.push({ id: 'bare', type: 'INFO' } as WebimMessage);
  await store.dispatch(webimInit(account));
  expect(store.getState().webim.chatMessages).toMatchObject([
    { _id: 'bare', text: '', createdAt: 0, system: true, image: '', user: { name: '', avatar: '' } },
  ]);
});

test("another restaurant's chat begins anew, and nothing of the first one reaches it", async () => {
  desk.messages.push(message('first', 1));
  await store.dispatch(webimInit(account));
  desk.tell('unreadCount', 3);
  expect(webimUnreadMessagesCountSelector(store.getState())).toBe(3);
  store.dispatch(changeChatFocusState(true));
  expect(webimUnreadMessagesCountSelector(store.getState())).toBe(0);
  store.dispatch(changeChatFocusState(false));
  expect(webimUnreadMessagesCountSelector(store.getState())).toBe(3);

  enter('other');
  expect(webimUnreadMessagesCountSelector(store.getState())).toBe(0);
  desk.tell('error', { message: 'of the first' });
  expect(showErrorMessage).not.toHaveBeenCalled();

  desk.messages.length = 0;
  desk.holding.add('open other');
  const starting = store.dispatch(webimInit('other'));
  await settle();
  desk.tell('newMessage', message('late', 2));
  desk.fail('open other');
  await starting;
  expect([status(), shown()]).toEqual(['FAILED', []]);

  // The failed session has ended the first one.
  enter(account);
  await store.dispatch(webimInit(account));
  expect(desk.calls.filter((call) => call.startsWith('open'))).toEqual([
    `open ${account}`,
    'open other',
    `open ${account}`,
  ]);
});

test('a start without an answer has failed after a while, and still counts if it ends before the next one', async () => {
  desk.holding.add('resume');
  store.dispatch(webimInit(account));
  store.dispatch(webimInit(account));
  await jest.advanceTimersByTimeAsync(15_000);
  expect(status()).toBe('FAILED');
  store.dispatch(webimInit(account));
  expect(status()).toBe('LOADING');
  await settle();
  expect(desk.calls).toEqual([`open ${account}`, 'resume', 'resume']);

  desk.messages.push(message('hello', 1));
  desk.release('resume');
  await settle();
  expect([status(), shown()]).toEqual(['INITIALIZED', ['hello']]);
});

test('whoever sends learns whether it has got through', async () => {
  await store.dispatch(webimInit(account));
  expect(await store.dispatch(webimSendMessage('да'))).toBe(true);
  desk.holding.add('send нет');
  const sending = store.dispatch(webimSendMessage('нет'));
  await settle();
  desk.fail('send нет');
  expect(await sending).toBe(false);
  expect(showErrorMessage).toHaveBeenCalledTimes(1);
  expect(store.getState().webim).toMatchObject({ lastErrorMessage: 'нет связи', chatMessages: [] });
});

test("nothing that support staff see tells a guest's session, or his words once he has signed out", async () => {
  fakeServer({});
  globals.api = { session: 'SECRET' };
  desk.messages.push(message('Живу на Лисьей', 1, { operatorId: undefined }));
  await store.dispatch(webimInit(account));
  const seen = () => JSON.stringify([store.getState().webim, WebimLogger.getLogs()]);
  expect(seen()).toContain('Лисьей');
  expect(seen()).not.toContain('SECRET');
  store.dispatch(resetUserAuthCache());
  expect(seen()).not.toContain('Лисьей');
});
