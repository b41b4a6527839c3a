import { createNavigationContainerRef } from '@react-navigation/native';
import { RouteNames } from './routeNames';
import type { NavigationObject, ParamsFor, RouteParams, SheetDrawing } from './routeParams';

/** The application's navigator, for code that isn't a screen. It isn't ready before the guest has entered. */
export const navigationRef = createNavigationContainerRef<RouteParams>();

/**
 * Opens a route of any navigator, wherever the call comes from. A screen that is open already is returned to;
 * a sheet always opens on top of the others.
 */
export function openRoute(navigation: NavigationObject, name: string, params: object = {}): void {
  navigation.navigate(name, params, { pop: name !== RouteNames.OVERLAY });
}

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

export const showOnlinePayment = (): void => navigate(RouteNames.ONLINE_PAYMENT);
