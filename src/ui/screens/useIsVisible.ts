import type { NavigationState, PartialState } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { navigationRef } from '../../navigation/navigationRef';
import { RouteNames } from '../../navigation/routeNames';

type State = NavigationState | PartialState<NavigationState>;

/** The key of the screen that the guest sees: sheets let it show through. */
function visibleScreen({ routes, index = routes.length - 1 }: State): string | undefined {
  const route = routes.slice(0, index + 1).findLast(({ name }) => name !== RouteNames.OVERLAY);
  return route?.state ? visibleScreen(route.state) : route?.key;
}

const subscribe = (onChange: () => void) => navigationRef.addListener('state', onChange);

/**
 * Whether the guest sees the screen with this key. Unlike the focus, which a sheet takes away, this lasts while
 * nothing but sheets lies over the screen.
 */
export const useIsVisible = (screenKey: string): boolean =>
  useSyncExternalStore(subscribe, () => {
    const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
    return state !== undefined && visibleScreen(state) === screenKey;
  });
