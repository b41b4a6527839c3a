import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { AuthScreen } from '../../auth/AuthScreen';
import { RouteNames } from '../../navigation/routeNames';
import type { RouteParams } from '../../navigation/routeParams';
import { Theme } from '../../theme/Theme';

const Stack = createNativeStackNavigator<RouteParams>();

export function CabinetAuthStack() {
  return (
    <Stack.Navigator
      screenOptions={{
        gestureEnabled: false,
        headerShown: false,
        statusBarStyle: Theme.uiColors.statusBar.backgroundStatusBar,
      }}
    >
      <Stack.Screen
        name={RouteNames.CABINET_AUTH_SCREEN}
        component={AuthScreen}
        initialParams={{ parentRoute: RouteNames.CABINET_STACK }}
      />
    </Stack.Navigator>
  );
}
