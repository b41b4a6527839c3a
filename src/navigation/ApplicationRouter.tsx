import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { AuthStack } from '../auth/AuthStack';
import { Injector } from '../core/Injector';
import { isIOS } from '../platform/device';
import { Theme } from '../theme/Theme';
import { hasWayBack, useBackButton } from './backRules';
import { CloseButton } from './CloseButton';
import { DeepLinkService } from './DeepLinkService';
import { HomeTabs } from './HomeTabs';
import { navigationRef } from './navigationRef';
import { containerSettings } from './navigationTheme';
import { RouteNames } from './routeNames';
import type { RouteParams } from './routeParams';
import { screens } from './screens';
import { useActiveLanguage } from './useActiveLanguage';

const Stack = createNativeStackNavigator<RouteParams>();

/** The navigator of a guest who has entered: the tabs, and everything that opens above them. */
export function ApplicationRouter() {
  useActiveLanguage();
  useBackButton(navigationRef);
  useEffect(() => {
    const links = Injector.get(DeepLinkService);
    links.listenUrlChanges();
    return () => links.removeUrlListener();
  }, []);

  return (
    <NavigationContainer ref={navigationRef} {...containerSettings()}>
    </NavigationContainer>
  );
}
