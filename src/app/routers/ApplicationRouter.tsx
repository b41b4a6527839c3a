import { useEffect } from 'react';
import { Injector } from '../../core/Injector';
import { DeepLinkService } from '../../navigation/DeepLinkService';
import { NavigationRoot } from '../../navigation/NavigationRoot';
import { navigationRef } from '../../navigation/navigationRef';
import { useAppDispatch } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { readMissingParts } from '../flow/restaurantParts';
import { screens } from '../screens';
import { AuthStack } from './AuthStack';
import { HomeTabs } from './HomeTabs';
import { ScreenStack, StackScreen } from './ScreenStack';

/** The navigator of a guest who has entered: the tabs, and everything that opens above them. */
export function ApplicationRouter() {
  const dispatch = useAppDispatch();
  // Any screen may show what the restaurant still lacks.
  useEffect(() => navigationRef.addListener('state', () => dispatch(readMissingParts())), [dispatch]);
  useEffect(() => {
    const links = Injector.get(DeepLinkService);
    links.listenUrlChanges();
    return () => links.removeUrlListener();
  }, []);

  return (
    <NavigationRoot navigator={navigationRef}>
      <ScreenStack
        screens={screens}
        initialRouteName="home"
        screenOptions={{ headerShown: false, statusBarStyle: Theme.uiColors.statusBar.default }}
      >
        <StackScreen name="home" component={HomeTabs} />
        <StackScreen name="Auth" component={AuthStack} options={{ presentation: 'modal' }} />
      </ScreenStack>
    </NavigationRoot>
  );
}
