import { createHash } from 'node:crypto';
import { Bot } from './bot';
import { Captcha } from './captcha';
import { ChatDesk } from './chat/desk';
import { type DemoRestaurant, restaurants } from './data/restaurants';
import { Guests } from './guests';
import { Journal } from './journal';
import { NewsDesk } from './news';
import { Orders } from './orders';
import { settle } from './regulars';
import { Reviews } from './reviews';
import { Sessions } from './state';
import { Stock } from './stock';
import { Switches } from './switches';

/** Milliseconds that calls take, so that races show as they would outside. */
export interface Latency {
  least: number;
  most: number;
}

/** What the hosts of the demo share, and what tests take hold of. */
export class Demo {
  readonly journal = new Journal();
  readonly switches = new Switches();
  readonly sessions = new Sessions();
  readonly guests = new Guests();
  readonly orders = new Orders();
  readonly captcha = new Captcha();
  readonly bot = new Bot();
  readonly reviews = new Reviews();
  readonly news = new NewsDesk();
  readonly chat = new ChatDesk();
  readonly stock = new Stock();
  /** Milliseconds by which this server's clock is ahead of the machine's. */
  clockOffset = 0;
  /** Restaurants that the list leaves out for now. */
  readonly unlisted = new Set<string>();
  /** Port of each restaurant's host. */
  readonly ports = new Map<string, number>();

  constructor(
    readonly log: (text: string) => void,
    private readonly latency: Latency,
    /** Guests pick their addresses on the map. */
    readonly maps: boolean,
    /** The application begins with stories. */
    readonly stories: boolean,
  ) {
    settle(this);
  }

  /** The server's clock, in milliseconds. */
  now(): number {
    return Date.now() + this.clockOffset;
  }

  /** Milliseconds that this call takes. They differ from call to call, and are the same in each run. */
  timeFor(path: string): number {
    const { least, most } = this.latency;
    const [chance = 0] = createHash('sha1')
      .update(`${path} ${this.journal.list(path).length}`)
      .digest();
    return least + ((most - least) * chance) / 255;
  }

  listed(): readonly DemoRestaurant[] {
    return restaurants.filter((restaurant) => !this.unlisted.has(restaurant.ID));
  }

  /** Back to how it started: no switches, no requests, and no guests but those of the beginning. */
  reset(): void {
    this.journal.clear();
    this.switches.clear();
    this.sessions.clear();
    this.guests.clear();
    this.bot.clear();
    this.orders.clear();
    this.reviews.clear();
    this.news.clear();
    this.chat.clear();
    this.stock.clear();
    this.unlisted.clear();
    this.clockOffset = 0;
    settle(this);
  }
}
