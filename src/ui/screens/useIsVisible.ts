import type { NavigationState, PartialState } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { navigationRef } from '../../navigation/navigationRef';
import { RouteNames } from '../../navigation/routeNames';

type State = NavigationState | PartialState<NavigationState>;

/** What the guest sees of a navigator: sheets let it show through. */
const visibleRoute = ({ routes, index = routes.length - 1 }: State) =>
  routes
    .slice(0, index + 1)
    .filter(({ name }) => name !== RouteNames.OVERLAY)
    .at(-1);

function visibleScreen(state: State): string | undefined {
  const route = visibleRoute(state);
  return route?.state ? visibleScreen(route.state) : route?.key;
}

const rootState = () => (navigationRef.isReady() ? navigationRef.getRootState() : undefined);

export function isScreenVisible(screenKey: string): boolean {
  const state = rootState();
  return state !== undefined && visibleScreen(state) === screenKey;
}

/** Whichever of them is in front. */
export function areTabsVisible(): boolean {
  const state = rootState();
  return state !== undefined && visibleRoute(state) === state.routes[0];
}

const subscribe = (onChange: () => void) => navigationRef.addListener('state', onChange);

/**
 * Whether the guest sees the screen with this key. Unlike the focus, which a sheet takes away, this lasts while
 * nothing but sheets lies over the screen.
 */
export const useIsVisible = (screenKey: string): boolean =>
  useSyncExternalStore(subscribe, () => isScreenVisible(screenKey));
