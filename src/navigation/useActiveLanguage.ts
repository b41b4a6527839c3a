import type { NavigationContainerRef, NavigationState, PartialState } from '@react-navigation/native';
import { type RefObject, useEffect, useRef } from 'react';
import { setPageLanguage } from '../platform/pageLanguage';
import { useAppSelector } from '../store/hooks';
import { Theme } from '../theme/Theme';
import type { RouteParams } from './routeParams';

/** Draws a view anew when the restaurant's language replaces another: texts are read when they are drawn. */
export const useActiveLanguage = (): string => useAppSelector(() => Theme.activeLanguage);

/**
 * Draws all open screens anew in another language, also those below others and in other tabs. They keep what the
 * guest has done in them.
 */
export function useRedrawByLanguage(navigator: RefObject<NavigationContainerRef<RouteParams> | null>): void {
  const language = useActiveLanguage();
  const drawn = useRef(language);
  useEffect(() => {
    setPageLanguage(Theme.dictionary.timezone);
    const state = navigator.current?.getRootState();
    if (state && drawn.current !== language) navigator.current?.resetRoot(markRoutes(state, language));
    drawn.current = language;
  }, [language, navigator]);
}

/** The navigators draw a screen again only when its route has changed, in whatever it may be. */
function markRoutes<State extends NavigationState | PartialState<NavigationState>>(
  state: State,
  language: string,
): State {
  const routes = state.routes.map((route) => ({
    ...route,
    language,
    ...(route.state && { state: markRoutes(route.state, language) }),
  }));
  return { ...state, routes };
}
