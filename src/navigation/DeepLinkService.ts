import { onIncomingLink } from '../platform/incomingLinks';
import type { AppDispatch } from '../store/types';
import { navigate } from './navigationRef';
import { RouteNames } from './routeNames';

interface LinkedStore {
  dispatch: AppDispatch;
}

/** Opens the application where a link points to. Without an implementation links are ignored. */
export class DeepLinkService {
  store: LinkedStore | undefined;

  static _getName(): string {
    return 'deepLinkService';
  }

  setStore(store: LinkedStore): void {
    this.store = store;
  }

  listenUrlChanges(): void {}

  removeUrlListener(): void {}
}

/** What a link can point to: its first part, as in "zelvo://category/7/12". */
export const DeepLinkKinds = {
  action: 'action',
  menu: 'menu',
  category: 'category',
  product: 'product',
} as const;

export class ZelvoDeepLinkService extends DeepLinkService {
  private endListening: (() => void) | undefined;

  override listenUrlChanges(): void {
    this.removeUrlListener();
    this.endListening = onIncomingLink(this.onUrlChanged);
  }

  override removeUrlListener(): void {
    this.endListening?.();
    this.endListening = undefined;
  }

  onUrlChanged = ({ url }: { url: string }): void => {
    const [kind, id = '', subgroupId] = url.split('://')[1]?.split('/') ?? [];
    switch (kind) {
      case DeepLinkKinds.action:
        if (id) navigate(RouteNames.ACTION_DETAIL_SCREEN, { id });
        else navigate(RouteNames.ACTIONS_SCREEN);
        break;
      case DeepLinkKinds.menu:
        navigate(RouteNames.MENU_SCREEN);
        break;
      case DeepLinkKinds.category:
        this.store?.dispatch({ type: 'DL_OPEN_GROUP', payload: { id, subgroupId } });
        break;
      case DeepLinkKinds.product:
        this.store?.dispatch({ type: 'DL_OPEN_PRODUCT', payload: id });
        break;
    }
  };
}
