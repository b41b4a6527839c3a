import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { AppConfigService } from '../../core/AppConfigService';
import { CategoryScreen } from '../../menu/category/CategoryScreen';
import { FavoritesScreen } from '../../menu/favorites/FavoritesScreen';
import { GroupsScreen } from '../../menu/groups/GroupsScreen';
import { GroupsScreenToolbarIcons } from '../../menu/toolbar/GroupsScreenToolbarIcons';
import { headerOptions } from '../../navigation/headerOptions';
import { RouteNames } from '../../navigation/routeNames';
import type { RouteParams } from '../../navigation/routeParams';
import { screenLayout } from '../../navigation/screenLayout';
import { CityChanger } from '../../restaurants/CityChanger';
import { Theme } from '../../theme/Theme';

const Stack = createNativeStackNavigator<RouteParams, 'MenuStackNavigator'>();

/** The menu tab. Dishes and the search open above the tabs. */
export function MenuStack() {
  const isHome = AppConfigService.getInstance().useMenuFirst;
  return (
    <Stack.Navigator screenLayout={screenLayout} screenOptions={headerOptions} id="MenuStackNavigator">
      <Stack.Screen
        name={RouteNames.GROUPS_SCREEN}
        component={GroupsScreen}
        options={({ navigation }) => ({
          title: isHome ? '' : Theme.dictionary.menu.label,
          // The first tab's header names the restaurant.
          headerLeft: isHome ? () => <CityChanger navigation={navigation} /> : undefined,
          headerRight: () => <GroupsScreenToolbarIcons navigation={navigation} />,
        })}
      />
      <Stack.Screen
        name={RouteNames.GROUP_SCREEN}
        component={CategoryScreen}
        // A link to another group opens a screen of its own.
        getId={({ params }) => params.id}
        options={({ route }) => ({ title: route.params.headerTitle ?? '', headerTitleStyle: besideButtons })}
      />
      <Stack.Screen
        name={RouteNames.FAVORITES_SCREEN}
        component={FavoritesScreen}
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

/** Phones measure the buttons of their headers. Browsers leave room for one, and a category has three. */
const besideButtons = { marginRight: 60 } as object;
