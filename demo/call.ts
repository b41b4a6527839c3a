import { inLanguage } from './data/languages';
import type { DemoRestaurant } from './data/restaurants';
import type { Demo } from './demo';
import type { Guest } from './guests';
import type { Session } from './state';

/** One request as a call sees it. */
export interface Ask {
  readonly demo: Demo;
  /** The restaurant that lives on the host asked. */
  readonly restaurant: DemoRestaurant;
  readonly session: Session;
  /** Of a name sent twice the last value. */
  readonly query: Readonly<Record<string, string | undefined>>;
  /** Fields of the form or of the JSON record. */
  readonly body: Readonly<Record<string, unknown>>;
  /** Name by which the request reached this machine, without the port. */
  readonly hostname: string;
  /** Scheme, name and port that the request came by: what addresses in the answer begin with. */
  readonly origin: string;
}

/** Gives the payload of the answer, or throws a `Refusal`. */
export type Call = (ask: Ask) => unknown;

/** The calls of one feature by method and path. */
export type Calls = Readonly<Record<`${'GET' | 'POST' | 'PATCH' | 'DELETE'} /${string}`, Call>>;

/** An answer with an error code. Its status is 200 all the same. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    message = '',
  ) {
    super(message);
  }
}

/** A field as text; empty when it is missing or no text. */
export function text(value: unknown): string {
  return typeof value === 'string' ? value : typeof value === 'number' ? String(value) : '';
}

export const isTrue = (value: unknown): boolean => value === true || value === 'true';

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** An entry of a record by a key from outside, which may also be the name of something that every object has. */
export const lookUp = <T>(record: Readonly<Record<string, T>>, key: string): T | undefined =>
  Object.hasOwn(record, key) ? record[key] : undefined;

const NOT_SIGNED_IN = 8192;

/** The account that the session is signed in to; without one the call is refused. */
export function signedIn({ restaurant, session }: Ask): Guest {
  if (session.guest) return session.guest;
  const why = inLanguage(restaurant.language, ['Войдите в личный кабинет', 'Увійдіть до кабінету']);
  throw new Refusal(NOT_SIGNED_IN, why);
}
