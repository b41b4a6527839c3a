import { onIncomingLink } from '../platform/incomingLinks';
import type { AppDispatch } from '../store/types';
import { ApplicationNavigationService } from './ApplicationNavigationService';
import { holdsGuest } from './backRules';
import { navigationRef, outsideNavigation } from './navigationRef';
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
const DeepLinkKinds = {
  action: 'action',
  menu: 'menu',
  category: 'category',
  product: 'product',
} as const;

export class ZelvoDeepLinkService extends DeepLinkService {
  private endListening: (() => void) | undefined;
  private endWaiting: (() => void) | undefined;

  override listenUrlChanges(): void {
    this.removeUrlListener();
    this.endListening = onIncomingLink(this.onUrlChanged);
  }

  override removeUrlListener(): void {
    this.endListening?.();
    this.endListening = undefined;
    this.stopWaiting();
  }

  /** Any site can send a link. It only shows something, and waits for a guest who is paying or must choose first. */
  onUrlChanged = ({ url }: { url: string }): void => {
    this.stopWaiting();
    if (!navigationRef.isReady()) return;
    if (!navigationRef.getRootState()?.routes.some(holdsGuest)) {
      this.open(url);
      return;
    }
    this.endWaiting = navigationRef.addListener('state', () => this.onUrlChanged({ url }));
  };

  private stopWaiting(): void {
    this.endWaiting?.();
    this.endWaiting = undefined;
  }

  private open(url: string): void {
    const service = new ApplicationNavigationService(outsideNavigation);
    const [kind, id = '', subgroupId] = url.split('://')[1]?.split('/') ?? [];
    switch (kind) {
      case DeepLinkKinds.action:
        if (id) service.navigate(RouteNames.ACTION_DETAIL_SCREEN, { id });
        else service.navigate(RouteNames.ACTIONS_SCREEN);
        break;
      case DeepLinkKinds.menu:
        service.navigate(RouteNames.MENU_SCREEN);
        break;
      case DeepLinkKinds.category:
        this.store?.dispatch({ type: 'DL_OPEN_GROUP', payload: { id, subgroupId } });
        break;
      case DeepLinkKinds.product:
        this.store?.dispatch({ type: 'DL_OPEN_PRODUCT', payload: id });
        break;
    }
  }
}
