import { words } from '../language';
import type { ServerResult } from './types';

/** Starts one request. A call that hides its failures answers nothing. */
type Call = () => Promise<ServerResult | undefined>;
type NamedCalls = Readonly<Record<string, Call>>;

/** Makes what the store keeps from what the server sent. */
type Change = (answer: unknown) => unknown;

/** One action type, or one for each named call by its position. */
type Types = string | readonly (string | undefined)[];

interface Settings<Payload> {
  dispatch?: (action: never) => unknown;
  start?: string;
  success?: Types;
  error?: Types;
  finish?: string;
  change?: Change | readonly (Change | undefined)[];
  isValid?: (payload: Payload) => boolean;
  afterSuccess?: () => void;
  onSuccess?: (payload: Payload) => void;
  onError?: (error?: unknown) => void;
}

/** Describes a request step by step; `build` makes it ready to be sent. */
class Builder<Payload = unknown> {
  private readonly settings: Settings<Payload> = {};

  constructor(private readonly call: Call | NamedCalls) {}

  setDispatch(dispatch: (action: never) => unknown): this {
    return this.set({ dispatch });
  }
  onStart(start: string): this {
    return this.set({ start });
  }
  onSuccess(success: Types): this {
    return this.set({ success });
  }
  onSuccessCallback(onSuccess: (payload: Payload) => void): this {
    return this.set({ onSuccess });
  }
  doOnSuccess(afterSuccess: () => void): this {
    return this.set({ afterSuccess });
  }
  onError(error: Types): this {
    return this.set({ error });
  }
  onErrorCallback(onError: (error?: unknown) => void): this {
    return this.set({ onError });
  }
  onFinish(finish: string): this {
    return this.set({ finish });
  }
  changeData(change: Change | readonly (Change | undefined)[]): this {
    return this.set({ change });
  }
  validation(isValid: (payload: Payload) => boolean): this {
    return this.set({ isValid });
  }
  build(): Request<Payload> {
    return new Request(this.call, { ...this.settings });
  }

  private set(settings: Settings<Payload>): this {
    Object.assign(this.settings, settings);
    return this;
  }
}

/**
 * Runs a server call, or several together, and tells the store and the caller how it went.
 * Failures end in the error actions and the error callback; none reaches the sender.
 */
export class Request<Payload = unknown> {
  static readonly Builder = Builder;

  constructor(
    private readonly call: Call | NamedCalls,
    private readonly settings: Settings<Payload>,
  ) {}

  /** Waits for the outcome of a single call, but not for that of named ones. */
  async send(): Promise<void> {
    this.dispatch(this.settings.start, {});
    if (typeof this.call === 'function') await this.guard(this.sendOne(this.call));
    else void this.guard(this.sendAll(this.call));
  }

  private async guard(work: Promise<void>): Promise<void> {
    try {
      await work;
    } catch (error) {
      this.settings.onError?.();
      this.dispatch(this.settings.error, { error });
    }
  }

  private async sendOne(call: Call): Promise<void> {
    const { success, error: errorType, change, isValid, afterSuccess, onSuccess, onError } = this.settings;
    const { error, answer } = bodyOf(await call());
    if (error.code !== 0 || !answer) {
      const reason = error.code !== 0 ? error : { message: words().service.sendingError };
      this.dispatch(errorType, { error: reason });
      onError?.(reason);
      return;
    }
    const payload = (typeof change === 'function' ? change(answer) : answer) as Payload;
    if (success && isValid && !isValid(payload)) {
      this.dispatch(errorType, { payload });
      onError?.();
      return;
    }
    this.dispatch(success, { payload });
    afterSuccess?.();
    onSuccess?.(payload);
  }

  private async sendAll(calls: NamedCalls): Promise<void> {
    const { success, error: errorType, finish, isValid, afterSuccess, onSuccess } = this.settings;
    const names = Object.keys(calls);
    const results = await Promise.all(Object.values(calls).map((call) => call()));
    const collected: Record<string, unknown> = {};

    for (const [position, name] of names.entries()) {
      const { error, answer } = bodyOf(results[position]);
      const value = error.code === 0 ? this.changed(answer, position) : undefined;
      if (value) {
        this.dispatch(typeAt(success, position), { payload: value });
        afterSuccess?.();
        onSuccess?.(value as Payload);
        collected[name] = value;
      } else {
        const missing = words().service.fetchError.replace('<DATA>', () => name);
        this.dispatch(typeAt(errorType, position), { error: error.code !== 0 ? error : missing });
      }
    }

    if (!finish) return;
    if (isValid?.(collected as Payload)) this.dispatch(finish, { payload: collected });
    else this.dispatch(errorType, { error: words().service.invalidData });
  }

  /** The value of one of several answers; nothing when it can't be made. */
  private changed(answer: unknown, position: number): unknown {
    const { change, isValid, error: errorType } = this.settings;
    try {
      const own = Array.isArray(change) ? change[position] : undefined;
      return own ? own(answer) : answer;
    } catch (error) {
      if (!isValid) this.dispatch(errorType, { error });
    }
  }

  /** Only a single type stands for the request as a whole. */
  private dispatch(type: Types | undefined, content: object): void {
    if (typeof type === 'string') this.settings.dispatch?.({ type, ...content } as never);
  }
}

function bodyOf(result: ServerResult | undefined): ServerResult['data'] {
  if (!result?.data?.error) throw new Error(words().warnings.networkRequestError);
  return result.data;
}

const typeAt = (types: Types | undefined, position: number) =>
  typeof types === 'string' ? undefined : types?.[position];
