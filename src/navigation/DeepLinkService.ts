import type { AppStore } from '../store/store';

/** Opens the application where a link points to. Without an implementation links are ignored. */
export class DeepLinkService {
  store: AppStore | undefined;

  static _getName(): string {
    return 'deepLinkService';
  }

  setStore(store: AppStore): void {
    this.store = store;
  }
}
