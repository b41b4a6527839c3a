import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { headerOptions } from '../../navigation/headerOptions';
import { RouteNames } from '../../navigation/routeNames';
import type { RouteParams } from '../../navigation/routeParams';
import { screenLayout } from '../../navigation/screenLayout';
import { Theme } from '../../theme/Theme';
import { PlainScreen } from '../../ui/screens/PlainScreen';
import { CloseButton } from './CloseButton';

const Stack = createNativeStackNavigator<RouteParams>();

/** The pages of a guest who is signed in. */
export function CabinetStack() {
  const { basic, cabinetNav, navBottom } = Theme.dictionary;
  return (
    <Stack.Navigator screenLayout={screenLayout} screenOptions={headerOptions}>
      <Stack.Screen
        name={RouteNames.CABINET_SCREEN}
        component={PlainScreen}
        options={{ title: navBottom.cabinet }}
      />
      <Stack.Screen
        name={RouteNames.PROFILE_SCREEN}
        component={PlainScreen}
        options={{ title: cabinetNav.profileLabel }}
      />
      <Stack.Screen
        name={RouteNames.CHANGE_PASSWORD_SCREEN}
        component={PlainScreen}
        options={{ headerShown: false }}
      />
      <Stack.Screen
        name={RouteNames.ORDER_HISTORY_SCREEN}
        component={PlainScreen}
        options={{ title: cabinetNav.ordersLabel }}
      />
      <Stack.Screen
        name={RouteNames.ORDER_HISTORY_DETAIL_SCREEN}
        component={PlainScreen}
        options={({ route }) => ({ title: route.params.headerTitle })}
      />
      <Stack.Screen
        name={RouteNames.CABINET_ADDRESS_LIST_SCREEN}
        component={PlainScreen}
        options={{ title: cabinetNav.addressesLabel }}
      />
      <Stack.Screen
        name={RouteNames.CABINET_POINTS_MENU}
        component={PlainScreen}
        options={{ title: cabinetNav.pointMenuLabel }}
      />
      <Stack.Screen
        name={RouteNames.CHANGE_PHONE_SCREEN}
        component={PlainScreen}
        options={({ navigation }) => ({
          title: '',
          headerTransparent: true,
          headerLeft: () => <CloseButton navigation={navigation} />,
        })}
      />
      <Stack.Screen
        name={RouteNames.CHANGE_PHONE_CODE_SCREEN}
        component={PlainScreen}
        options={{
          title: '',
          headerTransparent: true,
          headerBackTitle: basic.goBack,
          gestureEnabled: false,
        }}
      />
    </Stack.Navigator>
  );
}
