/**
 * A class that a service is registered under and asked for by: the service's own class or the abstract one it stands for.
 * `_getName` gives the key, which subclasses inherit.
 */
export interface ServiceClass<T> {
  readonly prototype: T;
  readonly name: string;
  _getName(): string;
}

/** The one place where long-lived services are found. Asking for one that isn't registered is a programming error and throws. */
export class Injector {
  private static instance: Injector | undefined;

  private readonly services = new Map<string, unknown>();

  static getInstance(): Injector {
    Injector.instance ??= new Injector();
    return Injector.instance;
  }

  static get<T>(service: ServiceClass<T>): T {
    return Injector.getInstance().find(service);
  }

  /** Registers the instance; a second one under the same class takes the first one's place. */
  inject<T extends object>(service: ServiceClass<T>, instance: T): void {
    const className = instance.constructor.name;
    if (typeof service._getName !== 'function') {
      throw new Error(`${className} should have _getName function`);
    }
    if (!Object.prototype.isPrototypeOf.call(service.prototype, instance)) {
      throw new Error(`${className} is not instance of ${service.name}`);
    }
    this.services.set(service._getName(), instance);
  }

  clear(service: ServiceClass<unknown>): void {
    this.services.delete(service._getName());
  }

  private find<T>(service: ServiceClass<T>): T {
    const key = service._getName();
    const instance = this.services.get(key);
    if (!instance) {
      throw new Error(`No instance for ${key} in injector`);
    }
    // `inject` let only instances of this class in under its key.
    return instance as T;
  }
}
