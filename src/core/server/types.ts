/** What the server says about how a call went. Code 0 is success. */
export interface ServerError {
  readonly code: number;
  readonly message: string;
}

/** The body of every answer of the restaurant server. The payload is unknown until its feature has read it. */
export interface ServerAnswer<T = unknown> {
  readonly error: ServerError;
  readonly answer?: T;
}

/** A finished request. `data` is the parsed body, or the raw text where the server didn't send JSON. */
export interface HttpResult<T = unknown> {
  readonly status: number;
  readonly statusText: string;
  readonly data: T;
}

/** What a named server call resolves with. */
export type ServerResult<T = unknown> = HttpResult<ServerAnswer<T>>;
