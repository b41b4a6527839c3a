import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { AppConfigService } from '../core/AppConfigService';
import { PlainScreen } from '../navigation/PlainScreen';
import { RouteNames } from '../navigation/routeNames';
import type { RouteParams } from '../navigation/routeParams';
import { screenLayout } from '../navigation/screenLayout';
import { useActiveLanguage } from '../navigation/useActiveLanguage';
import { Theme } from '../theme/Theme';

const Stack = createNativeStackNavigator<RouteParams, 'MenuStackNavigator'>();

/** The menu tab. Dishes open above the tabs. */
export function MenuStack() {
  useActiveLanguage();
  const { useMenuFirst: isHome } = AppConfigService.getInstance();
  return (
    <Stack.Navigator screenLayout={screenLayout} id="MenuStackNavigator">
      <Stack.Screen
        name={RouteNames.GROUPS_SCREEN}
        component={PlainScreen}
        options={{ title: isHome ? '' : Theme.dictionary.menu.label }}
      />
      <Stack.Screen name={RouteNames.SUBGROUPS_SCREEN} component={PlainScreen} options={{ title: '' }} />
      <Stack.Screen
        name={RouteNames.GROUP_SCREEN}
        component={PlainScreen}
        // A link to another group opens a screen of its own.
        getId={({ params }) => params.id}
        options={({ route }) => ({ title: route.params.headerTitle ?? '' })}
      />
      <Stack.Screen name={RouteNames.GROUP_PRODUCTS_SCREEN} component={PlainScreen} options={{ title: '' }} />
      <Stack.Screen
        name={RouteNames.FAVORITES_SCREEN}
        component={PlainScreen}
        options={{
          title: '',
          headerTransparent: true,
          headerTintColor: Theme.colors.onBackground,
          statusBarStyle: 'dark',
        }}
      />
    </Stack.Navigator>
  );
}
