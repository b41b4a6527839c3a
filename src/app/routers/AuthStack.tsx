import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { RouteNames } from '../../navigation/routeNames';
import type { RouteParams, ScreenProps } from '../../navigation/routeParams';
import { screenLayout } from '../../navigation/screenLayout';
import { Theme } from '../../theme/Theme';
import { PlainScreen } from '../../ui/screens/PlainScreen';
import { CloseButton } from './CloseButton';

const Stack = createNativeStackNavigator<RouteParams>();

/** Signing in, from the phone number on. */
export function AuthStack({ route }: ScreenProps<'Auth'>) {
  const { uiColors } = Theme;
  const clearHeader = { title: '', headerShown: true, headerTransparent: true };
  return (
    <Stack.Navigator
      screenLayout={screenLayout}
      screenOptions={{
        headerShown: false,
        headerTintColor: uiColors.onCard,
        gestureEnabled: false,
        statusBarStyle: uiColors.statusBar.backgroundStatusBar,
      }}
    >
      <Stack.Screen
        name={RouteNames.LOGIN_SCREEN}
        component={PlainScreen}
        initialParams={route.params}
        options={({ navigation }) => ({
          ...clearHeader,
          headerLeft: () => <CloseButton navigation={navigation} />,
        })}
      />
      <Stack.Screen name={RouteNames.PASSWORD_SCREEN} component={PlainScreen} />
      <Stack.Screen
        name={RouteNames.CODE_SCREEN}
        component={PlainScreen}
        options={{ ...clearHeader, headerBackTitle: Theme.dictionary.basic.goBack }}
      />
      <Stack.Screen
        name={RouteNames.AUTH_WEB_VIEW}
        component={PlainScreen}
        options={({ route }) => ({
          ...clearHeader,
          title: route.params.headerTitle ?? '',
          headerBackTitle: '',
          gestureEnabled: true,
        })}
      />
    </Stack.Navigator>
  );
}
