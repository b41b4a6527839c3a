import type { NavigationContainerRef, NavigationState, PartialState } from '@react-navigation/native';
import { type RefObject, useEffect, useRef } from 'react';
import { setPageLanguage } from '../platform/pageLanguage';
import { useSettings } from '../store/hooks';
import { Theme } from '../theme/Theme';
import type { RouteParams } from './routeParams';

/**
 * Draws all open screens anew with new settings, as in another language, also those below others and in other tabs.
 * They keep what the guest has done in them.
 */
export function useRedraw(navigator: RefObject<NavigationContainerRef<RouteParams> | null>): void {
  const settings = useSettings();
  const drawn = useRef(settings);
  useEffect(() => {
    setPageLanguage(Theme.dictionary.timezone);
    const state = navigator.current?.getRootState();
    if (state && drawn.current !== settings) navigator.current?.resetRoot(markRoutes(state, settings));
    drawn.current = settings;
  }, [settings, navigator]);
}

/** The navigators draw a screen again only when its route has changed, in whatever it may be. */
function markRoutes<State extends NavigationState | PartialState<NavigationState>>(
  state: State,
  settings: number,
): State {
  const routes = state.routes.map((route) => ({
    ...route,
    settings,
    ...(route.state && { state: markRoutes(route.state, settings) }),
  }));
  return { ...state, routes };
}
