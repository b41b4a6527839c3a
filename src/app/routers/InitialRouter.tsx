import { useNavigationContainerRef } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { AuthScreen } from '../../auth/AuthScreen';
import { NavigationRoot } from '../../navigation/NavigationRoot';
import { RouteNames } from '../../navigation/routeNames';
import type { RouteParams } from '../../navigation/routeParams';
import { screenLayout } from '../../navigation/screenLayout';
import { useActiveLanguage } from '../../navigation/useActiveLanguage';
import { Theme } from '../../theme/Theme';
import { AuthStack } from './AuthStack';
import { screens } from './screens';

const Stack = createNativeStackNavigator<RouteParams>();

/** The start of a run, until the guest enters the application. */
export function InitialRouter() {
  useActiveLanguage();
  const navigator = useNavigationContainerRef<RouteParams>();
  const { colors, dictionary, uiColors } = Theme;
  const { authStatusBar, backgroundStatusBar } = uiColors.statusBar;
  const clearHeader: NativeStackNavigationOptions = {
    title: '',
    headerShown: true,
    headerTransparent: true,
    headerBackTitle: dictionary.basic.goBack,
  };
  return (
    <NavigationRoot navigator={navigator}>
      <Stack.Navigator
        screenLayout={screenLayout}
        initialRouteName={RouteNames.INITIAL_SCREEN}
        screenOptions={{
          headerShown: false,
          headerTintColor: colors.onBackground,
          statusBarStyle: authStatusBar,
        }}
      >
        <Stack.Screen name={RouteNames.INITIAL_SCREEN} component={AuthScreen} />
        <Stack.Screen
          name={RouteNames.AUTH_STACK}
          component={AuthStack}
          options={{ presentation: 'modal', statusBarStyle: backgroundStatusBar }}
        />
        <Stack.Screen
          name={RouteNames.PASSWORD_SCREEN}
          component={screens.Password}
          options={{ ...clearHeader, statusBarStyle: backgroundStatusBar }}
        />
        <Stack.Screen
          name={RouteNames.CODE_SCREEN}
          component={screens.Code}
          options={{ ...clearHeader, gestureEnabled: false }}
        />
        <Stack.Screen name={RouteNames.BLOCKER_SCREEN} component={screens.Blocker} />
        <Stack.Screen
          name={RouteNames.OVERLAY}
          component={screens.Overlay}
          options={{ presentation: 'transparentModal', animation: 'fade' }}
        />
      </Stack.Navigator>
    </NavigationRoot>
  );
}
