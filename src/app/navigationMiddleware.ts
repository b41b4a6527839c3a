import { logError } from '../core/logging';
import { groupSelector } from '../menu/selectors';
import { ApplicationNavigationService } from '../navigation/ApplicationNavigationService';
import { navigationRef, outsideNavigation } from '../navigation/navigationRef';
import { RouteNames } from '../navigation/routeNames';
import { alert } from '../platform/alert';
import { openProduct } from '../product/opening';
import type { AppMiddleware, RootState } from '../store/types';
import { Theme } from '../theme/Theme';

/** Opens products and menu groups for code that isn't a screen. Before the guest has entered, nothing is opened. */
export const navigationMiddleware: AppMiddleware =
  ({ getState }) =>
  (next) =>
  (action) => {
    switch (action.type) {
      case 'DL_OPEN_PRODUCT':
        return open('product', action.payload, (navigation) =>
          openProduct(navigation, action.payload, { state: getState() }),
        );
      case 'DL_OPEN_GROUP':
        return open('group', action.payload.id, (navigation) =>
          openGroup(navigation, getState(), action.payload),
        );
      default:
        return next(action);
    }
  };

function open(what: string, id: string, show: (navigation: ApplicationNavigationService) => void): void {
  if (!navigationRef.isReady()) return;
  try {
    show(new ApplicationNavigationService(outsideNavigation));
  } catch (error) {
    logError(`Error on opening deep link for ${what} with id ${id}`, error);
  }
}

function openGroup(
  navigation: ApplicationNavigationService,
  state: RootState,
  { id, subgroupId }: { id: string; subgroupId?: string },
): void {
  if (groupSelector(state, id)) navigation.navigate(RouteNames.GROUP_SCREEN, { id, subgroupId });
  else alert(Theme.dictionary.basic.warning, Theme.dictionary.dataErrors.groupNotFound);
}
