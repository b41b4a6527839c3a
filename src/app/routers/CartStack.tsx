import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { headerOptions } from '../../navigation/headerOptions';
import { RouteNames } from '../../navigation/routeNames';
import type { RouteParams } from '../../navigation/routeParams';
import { screenLayout } from '../../navigation/screenLayout';
import { Theme } from '../../theme/Theme';
import { PlainScreen } from '../../ui/screens/PlainScreen';

const Stack = createNativeStackNavigator<RouteParams>();

export function CartStack() {
  const { menu, navBottom } = Theme.dictionary;
  return (
    <Stack.Navigator screenLayout={screenLayout} screenOptions={headerOptions}>
      <Stack.Screen
        name={RouteNames.CART_SCREEN}
        component={PlainScreen}
        options={{ title: navBottom.cart }}
      />
      <Stack.Screen
        name={RouteNames.MULTIPLE_GIFTS_SCREEN}
        component={PlainScreen}
        options={{ title: menu.selectGift }}
      />
    </Stack.Navigator>
  );
}
