import { randomUUID } from 'node:crypto';
import type { ServerAddress } from '../src/addresses/types';
import type { StateOrderData } from '../src/cart/types';
import type { Guest } from './guests';

/** A dish as the guest put it into the cart. */
export interface Line {
  id: string;
  productId: string;
  optionId?: string;
  count: number;
  /** Units by modifier. */
  modifiers: Readonly<Record<string, number>>;
  slots: readonly SlotChoice[];
  customName?: string;
  /** By the restaurant: it isn't ordered until the guest brings it back. */
  isTakenOut?: boolean;
}

export interface SlotChoice {
  slotId: string;
  productId: string;
  /** Of the dish in the slot. */
  optionId?: string;
}

/** The cart and the order form that a session has at one restaurant. */
export interface Draft {
  lines: Line[];
  /** Taken out by the guest; can be brought back. */
  removed: Map<string, Line>;
  /** Absent until the application chooses one. */
  orderType?: number;
  form: StateOrderData;
  address?: ServerAddress;
  pickupTerminalId?: string;
  hall?: { TerminalID: string; TableNumber: number };
  promo?: string;
  /** Points that pay a part of the order. */
  points: number;
  serviceFee: boolean;
  priority: boolean;
  /** Absent until the guest has chosen. */
  callback?: boolean;
  /** The chosen variant by offer group. */
  offers: Map<string, string>;
  cancelledOffers: Set<string>;
}

export function emptyDraft(): Draft {
  return {
    lines: [],
    removed: new Map(),
    form: { DeliverRightNow: true, DeliveryTime: 0, PaymentType: '', PersonCount: 1 },
    points: 0,
    serviceFee: false,
    priority: false,
    offers: new Map(),
    cancelledOffers: new Set(),
  };
}

/** What the server remembers of one installation of the application. */
export class Session {
  guest?: Guest;
  /** When the guest's points were asked for first, in milliseconds of the server's clock. */
  balanceAsked?: number;
  /** The points that an order earns are reckoned when they are first asked for. */
  isAccrualKnown = false;
  readonly strangersFavorites = new Set<string>();
  private readonly drafts = new Map<string, Draft>();

  constructor(readonly id: string) {}

  get favorites(): Set<string> {
    return this.guest?.favorites ?? this.strangersFavorites;
  }

  draft(restaurantId: string): Draft {
    const held = this.drafts.get(restaurantId);
    if (held) return held;
    const draft = emptyDraft();
    this.drafts.set(restaurantId, draft);
    return draft;
  }

  setDraft(restaurantId: string, draft: Draft): void {
    this.drafts.set(restaurantId, draft);
  }

  takeOut(productId: string): void {
    for (const line of [...this.drafts.values()].flatMap((draft) => draft.lines)) {
      if (line.productId === productId) line.isTakenOut = true;
    }
  }
}

export class Sessions {
  private readonly sessions = new Map<string, Session>();

  create(): Session {
    const session = new Session(randomUUID());
    this.sessions.set(session.id, session);
    return session;
  }

  /**
   * Applications keep their session for ever, so one from before a restart of this server is taken up again.
   * A request without a session gets an empty one that nobody remembers.
   */
  find(id: string | undefined): Session {
    if (!id) return new Session('');
    const held = this.sessions.get(id);
    if (held) return held;
    const session = new Session(id);
    this.sessions.set(id, session);
    return session;
  }

  /** The restaurant takes a dish out of every cart that holds it. */
  takeOut(productId: string): void {
    for (const session of this.sessions.values()) session.takeOut(productId);
  }

  clear(): void {
    this.sessions.clear();
  }
}
