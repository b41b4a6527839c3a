import { createNavigationContainerRef } from '@react-navigation/native';
import { RouteNames } from './routeNames';
import type { NavigationObject, ParamsFor, RouteParams, SheetDrawing } from './routeParams';

/** The application's navigator, for code that isn't a screen. It isn't ready before the guest has entered. */
export const navigationRef = createNavigationContainerRef<RouteParams>();

/**
 * Opens a route of any navigator, wherever the call comes from. A screen that is open already is returned to;
 * a sheet always opens on top of the others.
 * @param pop closes what lies above a screen that is returned to
 */
export function openRoute(
  navigation: NavigationObject,
  name: string,
  params?: object,
  pop = name !== RouteNames.OVERLAY,
): void {
  // A screen that is returned to without any keeps its own.
  navigation.navigate(name, params ?? {}, params ? { pop } : { pop, merge: true });
}

/** What the guest sees. */
export const frontRoute = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);

/** Nothing lies over the tabs. */
const isAtTabs = () => navigationRef.isReady() && navigationRef.getRootState()?.index === 0;

/** Calls as soon as nothing lies over the tabs, perhaps at once: whatever opens in a tab closes what does. */
export function whenAtTabs(act: () => void): () => void {
  if (isAtTabs()) {
    act();
    return () => {};
  }
  const stop = navigationRef.addListener('state', () => {
    if (!isAtTabs()) return;
    stop();
    act();
  });
  return stop;
}

const aboveTabs = new Map<string, keyof RouteParams>([
  [RouteNames.MENU_SCREEN, 'MenuAboveTabs'],
  [RouteNames.GROUP_SCREEN, 'GroupAboveTabs'],
  [RouteNames.ACTIONS_SCREEN, 'ActionsAboveTabs'],
]);

/**
 * For what comes from outside, such as links. It closes nothing: the guest may be putting a dish together. What it opens
 * comes on top, and a screen of the tabs stands above them where others do.
 */
export const outsideNavigation: NavigationObject = {
  navigate: (name, params) => {
    openRoute(navigationRef, (!isAtTabs() && aboveTabs.get(name)) || name, params, false);
  },
  goBack: () => navigationRef.goBack(),
  dispatch: (action) => navigationRef.dispatch(action),
};

/** Like the other functions here, this one does nothing while the navigator isn't ready. */
export function navigate<Name extends keyof RouteParams>(name: Name, ...[params]: ParamsFor<Name>): void {
  if (navigationRef.isReady()) openRoute(navigationRef, name, params);
}

export function goBack(): void {
  if (navigationRef.isReady()) navigationRef.goBack();
}

/** Opens a sheet over whatever is on the screen. */
export function showOverlay(componentFunc: SheetDrawing, params?: object): void {
  navigate(RouteNames.OVERLAY, { ...params, componentFunc });
}

export const showOnlinePayment = (payment: RouteParams['OnlinePayment']): void =>
  navigate(RouteNames.ONLINE_PAYMENT, payment);
