import type { Nomenclature } from '../src/menu/types';
import { isRecord } from './call';
import { fullMenuOf } from './specials';

/** Flags of a menu record by what has happened to it. */
const flags = {
  'on sale': { Active: true, InStopList: false, DisabledOnTerminal: false },
  'sold out': { Active: true, InStopList: true },
  hidden: { Active: false },
} as const;

/** "gone" has left the menu: no record of it remains. */
export type Availability = keyof typeof flags | 'gone';

export const isAvailability = (value: unknown): value is Availability =>
  value === 'gone' || (typeof value === 'string' && Object.hasOwn(flags, value));

/** What restaurants run out of, take off the menu and bring back while guests are choosing. */
export class Stock {
  private readonly changes = new Map<string, Availability>();
  private readonly menus = new Map<string, Nomenclature>();

  /** @param id of a dish, an option, a combo's part, an extra or a part of a constructor */
  set(id: string, availability: Availability): void {
    this.changes.set(id, availability);
    this.menus.clear();
  }

  list(): Readonly<Record<string, Availability>> {
    return Object.fromEntries(this.changes);
  }

  /** Everything is as the menu has it. */
  clear(): void {
    this.changes.clear();
    this.menus.clear();
  }

  /** The whole menu as it is at this moment. */
  menuOf(restaurantId: string): Nomenclature {
    if (this.changes.size === 0) return fullMenuOf(restaurantId);
    const known = this.menus.get(restaurantId);
    if (known) return known;
    const menu = this.changed(fullMenuOf(restaurantId)) as Nomenclature;
    this.menus.set(restaurantId, menu);
    return menu;
  }

  /** One thing has several records: an option stands at its dish and among the products, a part at its step too. */
  private changed(value: unknown): unknown {
    if (Array.isArray(value)) return value.filter((entry) => !this.isGone(entry)).map(this.changed, this);
    if (!isRecord(value)) return value;
    const fields = Object.entries(value).filter(([key]) => !this.isGone(key));
    const record = Object.fromEntries(fields.map(([key, field]) => [key, this.changed(field)]));
    const availability = this.of(value);
    return availability && availability !== 'gone' ? { ...record, ...flagsFor(value, availability) } : record;
  }

  private of(named: unknown): Availability | undefined {
    if (typeof named === 'string') return this.changes.get(named);
    if (!isRecord(named)) return undefined;
    return this.changes.get(String(named.ModifierID ?? named.ID));
  }

  private isGone(named: unknown): boolean {
    return this.of(named) === 'gone';
  }
}

/** Modifiers know no stop list: the terminal lacks them. */
const flagsFor = (record: object, availability: keyof typeof flags): object =>
  availability === 'sold out' && !('InStopList' in record)
    ? { DisabledOnTerminal: true }
    : flags[availability];
