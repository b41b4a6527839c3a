import { CommonActions, type NavigationContainerRef, type Route } from '@react-navigation/native';
import { useEffect } from 'react';
import { onBackPress, setNavigatorBack } from '../platform/backButton';
import { navigationRef } from './navigationRef';
import { RouteNames } from './routeNames';
import type { RouteParams } from './routeParams';

/** False for screens that the guest leaves only by what they offer, not by the header, a gesture or a back button. */
export function hasWayBack({ name, params }: Pick<Route<string>, 'name' | 'params'>): boolean {
  switch (name) {
    case RouteNames.ORDER_COMPLETE:
      return false;
    case RouteNames.ORDER_DESTINATION_SCREEN:
      return !(params as RouteParams['OrderDestination'])?.mustBeSelected;
    default:
      return true;
  }
}

/** The guest must choose a place, and something that he needs for it has failed: he may leave without a choice. */
export function freeFromChoice(): void {
  if (!navigationRef.isReady()) return;
  const forced = navigationRef
    .getRootState()
    ?.routes.find((route) => route.name === RouteNames.ORDER_DESTINATION_SCREEN && !hasWayBack(route));
  if (forced) {
    navigationRef.dispatch({ ...CommonActions.setParams({ mustBeSelected: false }), source: forced.key });
  }
}

/** Payments, and the stories, which many wait for. */
const notToBeCovered = new Set<string>([
  RouteNames.STORIES_SCREEN,
  RouteNames.ONLINE_PAYMENT,
  RouteNames.SBP_PAYMENT_SCREEN,
  RouteNames.PSB_PAYMENT_PROCESSING_SCREEN,
]);

/** A payment, stories, or a choice that the guest must make first: nothing from outside may come over it. */
export function holdsGuest(route: Pick<Route<string>, 'name' | 'params'>): boolean {
  const { fixed, unclosable } = (route.params ?? {}) as { fixed?: boolean; unclosable?: boolean };
  const isForcedSheet = route.name === RouteNames.OVERLAY && (fixed || unclosable);
  return notToBeCovered.has(route.name) || isForcedSheet || !hasWayBack(route);
}

interface Navigator {
  current: Pick<NavigationContainerRef<RouteParams>, 'canGoBack' | 'getCurrentRoute' | 'goBack'> | null;
}

/** Binds the phone's and the browser's back button to the navigator that is on the screen. */
export function useBackButton(navigator: Navigator): void {
  useEffect(() => {
    setNavigatorBack(() => {
      if (!navigator.current?.canGoBack()) return false;
      navigator.current.goBack();
      return true;
    });
    // The latest to listen is asked first, so screens with rules of their own decide before this.
    return onBackPress(() => {
      const route = navigator.current?.getCurrentRoute();
      return route !== undefined && !hasWayBack(route);
    });
  }, [navigator]);
}
