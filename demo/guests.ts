import { randomInt, randomUUID, scryptSync, timingSafeEqual } from 'node:crypto';

/** An address of the guest's account, with the keys that the application reads. */
export type SavedAddress = Readonly<Record<string, unknown>> & { readonly Id: string };

/** An account. */
export interface Guest {
  readonly id: string;
  /** Country code, then the digits. */
  phone: string;
  password: Buffer;
  name: string;
  surname: string;
  patronymic: string;
  email: string;
  /** Seconds since the epoch; 0 until the guest has told it, which works once. */
  birthday: number;
  /** Absent until told. */
  male?: boolean;
  newsByEmail: boolean;
  newsBySms: boolean;
  points: number;
  addresses: SavedAddress[];
  /** Ids of dishes. */
  readonly favorites: Set<string>;
  referralCode?: { Text: string; Created: number };
  /** Ids of what the restaurant has sent, up to the last time that the guest looked. */
  viewedNotifications: ReadonlySet<string>;
}

/** Cheap: the demo starts anew for each test. */
const hashed = (password: string, salt: string): Buffer => scryptSync(password, salt, 32, { N: 1024 });

const WELCOME_POINTS = 300;

export const CODE_LENGTH = 4;

export const digits = (phone: string): string => phone.replace(/\D/g, '');

export class Guests {
  private readonly guests = new Map<string, Guest>();
  private readonly codes = new Map<string, string>();

  find(phone: string): Guest | undefined {
    return [...this.guests.values()].find((guest) => guest.phone === digits(phone));
  }

  byId(id: string | undefined): Guest | undefined {
    return id === undefined ? undefined : this.guests.get(id);
  }

  /** True when somebody else has taken this code. */
  isReferralCodeTaken(code: string, by: Guest): boolean {
    return [...this.guests.values()].some((guest) => guest !== by && guest.referralCode?.Text === code);
  }

  create(phone: string, password: string): Guest {
    const id = randomUUID();
    const guest: Guest = {
      id,
      phone: digits(phone),
      password: hashed(password, id),
      name: '',
      surname: '',
      patronymic: '',
      email: '',
      birthday: 0,
      newsByEmail: true,
      newsBySms: true,
      points: WELCOME_POINTS,
      addresses: [],
      favorites: new Set(),
      viewedNotifications: new Set(),
    };
    this.guests.set(guest.id, guest);
    return guest;
  }

  setPassword(guest: Guest, password: string): void {
    guest.password = hashed(password, guest.id);
  }

  isPassword(guest: Guest, password: string): boolean {
    return timingSafeEqual(guest.password, hashed(password, guest.id));
  }

  remove(guest: Guest): void {
    this.guests.delete(guest.id);
  }

  /** A new one-time code for this phone; the last one ends with it. */
  sendCode(phone: string): string {
    const code = String(randomInt(10 ** CODE_LENGTH)).padStart(CODE_LENGTH, '0');
    this.codes.set(digits(phone), code);
    return code;
  }

  /** The code that is on its way to this phone, for tests. */
  codeOf(phone: string): string | undefined {
    return this.codes.get(digits(phone));
  }

  /** True once for the right code. */
  checkCode(phone: string, code: string): boolean {
    const isRight = code !== '' && this.codes.get(digits(phone)) === code;
    if (isRight) this.codes.delete(digits(phone));
    return isRight;
  }

  clear(): void {
    this.guests.clear();
    this.codes.clear();
  }
}
