import { useNavigationContainerRef } from '@react-navigation/native';
import { NavigationRoot } from '../../navigation/NavigationRoot';
import type { RouteParams } from '../../navigation/routeParams';
import { Theme } from '../../theme/Theme';
import { startScreens } from '../screens';
import { AuthStack } from './AuthStack';
import { ScreenStack, StackScreen } from './ScreenStack';

/** The start of a run, until the guest enters the application. */
export function InitialRouter() {
  const navigator = useNavigationContainerRef<RouteParams>();
  const { colors, uiColors } = Theme;
  const { authStatusBar, backgroundStatusBar } = uiColors.statusBar;
  return (
    <NavigationRoot navigator={navigator}>
      <ScreenStack
        screens={startScreens}
        screenOptions={{
          headerShown: false,
          headerTintColor: colors.onBackground,
          statusBarStyle: authStatusBar,
        }}
      >
        <StackScreen
          name="Auth"
          component={AuthStack}
          options={{ presentation: 'modal', statusBarStyle: backgroundStatusBar }}
        />
      </ScreenStack>
    </NavigationRoot>
  );
}
