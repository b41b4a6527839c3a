import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { AppConfigService } from '../../core/AppConfigService';
import { headerOptions } from '../../navigation/headerOptions';
import { RouteNames } from '../../navigation/routeNames';
import type { RouteParams } from '../../navigation/routeParams';
import { screenLayout } from '../../navigation/screenLayout';
import { CityChanger } from '../../restaurants/CityChanger';
import { OurRestaurantsScreen } from '../../restaurants/halls/OurRestaurantsScreen';
import { Theme } from '../../theme/Theme';
import { PlainScreen } from '../../ui/screens/PlainScreen';

const Stack = createNativeStackNavigator<RouteParams>();

/** The home tab: the start page and the pages that it leads to. */
export function MainStack() {
  const { navBottom, otherTabScreen } = Theme.dictionary;
  const legalPage = { headerBackTitle: navBottom.main };
  return (
    <Stack.Navigator screenLayout={screenLayout} screenOptions={headerOptions}>
      <Stack.Screen
        name="home"
        component={PlainScreen}
        options={({ navigation }) => ({
          title: navBottom.main,
          // The first tab's header names the restaurant.
          ...(!AppConfigService.getInstance().useMenuFirst && {
            headerTitle: '',
            headerLeft: () => <CityChanger navigation={navigation} />,
          }),
        })}
      />
      <Stack.Screen
        name={RouteNames.ACTIONS_SCREEN}
        component={PlainScreen}
        options={{ title: otherTabScreen.actions[0] }}
      />
      <Stack.Screen
        name={RouteNames.ACTION_DETAIL_CARD_SCREEN}
        component={PlainScreen}
        getId={({ params }) => params.id}
        options={({ route }) => ({ title: route.params.headerTitle })}
      />
      <Stack.Screen
        name={RouteNames.NOTIFICATIONS_SCREEN}
        component={PlainScreen}
        options={{ title: otherTabScreen.notifications, headerShadowVisible: false }}
      />
      <Stack.Screen
        name={RouteNames.RESTAURANTS_SCREEN}
        component={OurRestaurantsScreen}
        options={{ title: otherTabScreen.restaurants[0] }}
      />
      <Stack.Screen
        name={RouteNames.DELIVERY_MAP_SCREEN}
        component={PlainScreen}
        options={{ title: otherTabScreen.delivery[0] }}
      />
      <Stack.Screen
        name={RouteNames.REVIEWS_SCREEN}
        component={PlainScreen}
        options={{ title: otherTabScreen.reviews[0] }}
      />
      <Stack.Screen
        name={RouteNames.FEEDBACK_SCREEN}
        component={PlainScreen}
        options={{ title: otherTabScreen.feedback[0] }}
      />
      <Stack.Screen
        name={RouteNames.PRIVACY_SCREEN}
        component={PlainScreen}
        options={{ ...legalPage, title: otherTabScreen.privacy[0] }}
      />
      <Stack.Screen
        name={RouteNames.PAYMENT_INFO_SCREEN}
        component={PlainScreen}
        options={{ ...legalPage, title: otherTabScreen.rules[0] }}
      />
      <Stack.Screen
        name={RouteNames.DATA_POLICY_SCREEN}
        component={PlainScreen}
        options={{ ...legalPage, title: otherTabScreen.dataPolicy }}
      />
    </Stack.Navigator>
  );
}
