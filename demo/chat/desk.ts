/*
 * Holds the demo's chats in memory and plays the operator with timers. The desk keeps one room for
 * each pair of account and visitor. A room holds the messages as they stand now and a log of what
 * happened to them, and its methods change both together, so that a page following the log ends up
 * with the same messages. Delayed steps run through the desk's timer function, which lets the desk
 * cancel them all at once.
 */
import { randomUUID } from 'node:crypto';
import type { ChatEvents, WebimMessage } from '../../src/platform/chat';
import { inLanguage, type Language, type Text } from '../data/languages';
import { answerTo, greeting, joined, operators, you } from './phrases';

/**
 * The log mixes events of different kinds, so data is loose here; the pairing of name and data is
 * checked where events are added.
 */
interface Occurrence {
  name: keyof ChatEvents;
  data: unknown;
}

/** In ms. */
const pauses = { greeting: 600, reading: 1000, typing: 1500, answer: 3000, correction: 5000 } as const;

/** What one visitor and the operators of one account say to each other. */
class Room {
  /**
   * The current state: an edit replaces an entry and a removal takes it out.
   */
  readonly messages: WebimMessage[] = [];
  /**
   * Append only. Pages ask for what follows the number of events they have seen, so dropping or
   * reordering entries would make them skip or repeat some.
   */
  readonly events: Occurrence[] = [];
  private unread = 0;

  constructor(
    readonly language: Language,
    private readonly after: (delay: number, act: () => void) => void,
  ) {}

  private tell<Name extends keyof ChatEvents>(name: Name, data: ChatEvents[Name]): void {
    this.events.push({ name, data });
  }

  say = (text: Text): string => inLanguage(this.language, text);

  /**
   * Given fields override the defaults, which describe a visitor's message that has been sent.
   * Messages with an operatorId also raise the unread count, after newMessage is logged; the INFO
   * line about the operator joining has none and doesn't count.
   */
  write(fields: Partial<WebimMessage>): WebimMessage {
    const id = randomUUID();
    const message: WebimMessage = {
      id,
      serverSideId: id,
      name: '',
      text: '',
      time: Date.now(),
      status: 'SENT',
      read: false,
      isEdited: false,
      type: 'VISITOR',
      ...fields,
    };
    this.messages.push(message);
    this.tell('newMessage', message);
    if (message.operatorId) this.count(this.unread + 1);
    return message;
  }

  writeAsOperator(text: string, fields: Partial<WebimMessage> = {}): WebimMessage {
    const { id: operatorId, name } = operators[this.language];
    return this.write({ operatorId, name, text, type: 'OPERATOR', ...fields });
  }

  /**
   * Puts a changed copy in the list and leaves the old object as it was, since earlier events
   * still refer to it. The message is found by identity, so pass the object that is in the list
   * now and keep the returned one for the next edit.
   */
  edit(from: WebimMessage, change: Partial<WebimMessage>): WebimMessage {
    const to = { ...from, ...change };
    this.messages[this.messages.indexOf(from)] = to;
    this.tell('messageEdited', { from, to });
    return to;
  }

  remove(message: WebimMessage): void {
    this.messages.splice(this.messages.indexOf(message), 1);
    this.tell('messageRemoved', message);
  }

  fail(message: string): void {
    this.tell('error', { message });
  }

  /**
   * An unchanged number logs nothing, so reading twice produces one event.
   */
  count(unread: number): void {
    if (unread === this.unread) return;
    this.unread = unread;
    this.tell('unreadCount', unread);
  }

  greet(): void {
    this.after(pauses.greeting, () => {
      this.write({ type: 'INFO', text: this.say(joined) });
      this.writeAsOperator(this.say(greeting));
    });
  }

  /** The visitor has written: it is read, and answered. */
  receive(text: string): WebimMessage {
    // The returned object stays at SENDING, but its id is shared by the later copies, which is
    // what the sender needs.
    const message = this.write({ text, status: 'SENDING' });
    // Reassigned when the message is read at 1000 ms, so that the answer at 3000 ms works with the
    // latest copy.
    let current = this.edit(message, { status: 'SENT' });
    this.after(pauses.reading, () => {
      current = this.edit(current, { read: true });
    });
    this.after(pauses.typing, () => this.tell('typing', { isTyping: true }));
    this.after(pauses.answer, () => this.answer(current));
    return message;
  }

  private answer(question: WebimMessage): void {
    this.tell('typing', { isTyping: false });
    const { text, picture, correction, isQuoting } = answerTo(question.text);
    const answer = this.writeAsOperator(this.say(text), {
      ...(isQuoting && {
        quote: { messageId: question.id, messageText: question.text, senderName: this.say(you) },
      }),
    });
    if (picture) {
      const attachment = { url: picture, contentType: 'image/jpeg' };
      this.writeAsOperator('', { type: 'FILE_FROM_OPERATOR', attachment });
    }
    // Both pauses count from the visitor's message, and this runs when the answer is written: 5000
    // - 3000 leaves 2000 ms until the correction.
    if (correction) {
      this.after(pauses.correction - pauses.answer, () =>
        this.edit(answer, { text: this.say(correction), isEdited: true }),
      );
    }
  }
}

/** The chats of all accounts. */
export class ChatDesk {
  private readonly rooms = new Map<string, Room>();
  private readonly timers = new Set<NodeJS.Timeout>();

  private readonly after = (delay: number, act: () => void) => {
    const timer = setTimeout(() => {
      // Forgotten before it acts, so the set holds pending timers only.
      this.timers.delete(timer);
      act();
    }, delay);
    // Nobody waits for an operator when the demo closes.
    timer.unref();
    this.timers.add(timer);
  };

  /** Opens the visitor's chat with the account, in which an operator greets the first time. */
  enter(account: string, visitor: string, language: Language): Room {
    const key = `${account} ${visitor}`;
    const held = this.rooms.get(key);
    if (held) return held;
    const room = new Room(language, this.after);
    this.rooms.set(key, room);
    room.greet();
    return room;
  }

  /** The chat that was opened last, for whoever plays the operator. */
  latest(): Room {
    // A Map keeps the order of insertion, and entering a held room again doesn't move it: the last
    // one is the room created last.
    const room = [...this.rooms.values()].at(-1);
    if (!room) throw new Error('Nobody has opened a chat');
    return room;
  }

  clear(): void {
    // Timers go first; a pending one would otherwise go on writing to a room that the desk no
    // longer holds.
    for (const timer of this.timers) clearTimeout(timer);
    this.timers.clear();
    this.rooms.clear();
  }
}
