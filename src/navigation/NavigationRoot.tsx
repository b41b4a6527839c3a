import { NavigationContainer, type NavigationContainerRef } from '@react-navigation/native';
import type { ReactNode, RefObject } from 'react';
import { appName } from '../platform/device';
import { noteScreen } from '../platform/Pressable';
import { useBackButton } from './backRules';
import { getNavigationTheme } from './navigationTheme';
import type { RouteParams } from './routeParams';
import { useRedraw } from './useRedraw';

interface NavigationRootProps {
  navigator: RefObject<NavigationContainerRef<RouteParams> | null>;
  children: ReactNode;
}

/** Screens are opened with functions and records, which no address could hold. So they have none, in the browser neither. */
const noAddresses = { enabled: false, prefixes: [] };

/** In the browser's tab. */
const documentTitle = {
  formatter: (options?: { title?: string }) => [options?.title, appName].filter(Boolean).join(' – '),
};

/** What the navigators of the start and of the application stand on. */
export function NavigationRoot({ navigator, children }: NavigationRootProps) {
  useBackButton(navigator);
  useRedraw(navigator);
  return (
    <NavigationContainer
      ref={navigator}
      theme={getNavigationTheme()}
      linking={noAddresses}
      documentTitle={documentTitle}
      onStateChange={noteScreen}
      // Lets a route be opened from anywhere, also one that lies in another tab.
      navigationInChildEnabled
    >
      {children}
    </NavigationContainer>
  );
}
