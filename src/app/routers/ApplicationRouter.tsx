import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { Injector } from '../../core/Injector';
import { hasWayBack } from '../../navigation/backRules';
import { DeepLinkService } from '../../navigation/DeepLinkService';
import { headerOptions } from '../../navigation/headerOptions';
import { NavigationRoot } from '../../navigation/NavigationRoot';
import { navigationRef } from '../../navigation/navigationRef';
import { RouteNames } from '../../navigation/routeNames';
import type { RouteParams } from '../../navigation/routeParams';
import { screenLayout } from '../../navigation/screenLayout';
import { useActiveLanguage } from '../../navigation/useActiveLanguage';
import { isIOS } from '../../platform/device';
import { Theme } from '../../theme/Theme';
import { AuthStack } from './AuthStack';
import { CloseButton, type CloseButtonProps } from './CloseButton';
import { HomeTabs } from './HomeTabs';
import { screens } from './screens';

const Stack = createNativeStackNavigator<RouteParams>();

/** The navigator of a guest who has entered: the tabs, and everything that opens above them. */
export function ApplicationRouter() {
  useActiveLanguage();
  useEffect(() => {
    const links = Injector.get(DeepLinkService);
    links.listenUrlChanges();
    return () => links.removeUrlListener();
  }, []);

  const { colors, dictionary, uiColors } = Theme;
  const { backgroundStatusBar, default: ordinaryStatusBar } = uiColors.statusBar;
  const onBackground = { statusBarStyle: backgroundStatusBar };
  const plainHeader: NativeStackNavigationOptions = {
    ...onBackground,
    headerShown: true,
    headerStyle: { backgroundColor: colors.background },
    headerTintColor: colors.onBackground,
    headerShadowVisible: false,
    headerBackButtonDisplayMode: 'minimal',
  };
  const cardHeader: NativeStackNavigationOptions = {
    ...onBackground,
    headerShown: true,
    headerStyle: { backgroundColor: uiColors.card },
    headerTintColor: uiColors.onCard,
  };
  const header = (title: string): NativeStackNavigationOptions => ({
    title,
    headerShown: true,
    headerBackTitle: dictionary.basic.goBack,
  });
  const modal = { presentation: 'modal' } as const;
  const wholeScreen = { presentation: isIOS ? 'card' : 'fullScreenModal' } as const;

  return (
    <NavigationRoot navigator={navigationRef}>
      <Stack.Navigator
        screenLayout={screenLayout}
        initialRouteName="home"
        screenOptions={{ ...headerOptions, headerShown: false, statusBarStyle: ordinaryStatusBar }}
      >
        <Stack.Screen name="home" component={HomeTabs} />

        <Stack.Screen
          name={RouteNames.PRODUCT_SCREEN}
          component={screens.Product}
          getId={ofProduct}
          options={overContent({ type: 'back' }, onBackground)}
        />
        <Stack.Screen
          name={RouteNames.CONSTRUCTOR_SCREEN}
          component={screens.Constructor}
          getId={ofProduct}
          options={overContent({ type: 'back' }, { statusBarStyle: 'dark' })}
        />
        <Stack.Screen
          name={RouteNames.CONSTRUCTOR_CARD_SCREEN}
          component={screens.ConstructorCard}
          getId={ofProduct}
          options={overContent({ type: 'back' }, onBackground)}
        />
        <Stack.Screen
          name={RouteNames.HALVES_SCREEN}
          component={screens.Halves}
          getId={ofProduct}
          options={onBackground}
        />
        <Stack.Screen
          name={RouteNames.QUARTER_SCREEN}
          component={screens.Quarter}
          getId={ofProduct}
          options={({ route }) => ({ ...plainHeader, title: route.params.headerTitle ?? '' })}
        />
        <Stack.Screen
          name={RouteNames.SLOTS_LIST_SCREEN}
          component={screens.SlotsList}
          options={({ route }) => ({
            ...plainHeader,
            ...cardHeader,
            title: route.params?.headerTitle ?? '',
          })}
        />
        <Stack.Screen
          name={RouteNames.COMBO_SCREEN}
          component={screens.Combo}
          getId={ofProduct}
          options={overContent({ type: 'back' }, onBackground)}
        />
        <Stack.Screen
          name={RouteNames.GIFTS_LIST_SCREEN}
          component={screens.GiftsList}
          options={{ ...cardHeader, ...header(dictionary.menu.selectGift) }}
        />
        <Stack.Screen
          name={RouteNames.MENU_SEARCH_SCREEN}
          component={screens.MENU_SEARCH_SCREEN}
          options={modal}
        />

        <Stack.Screen
          name={RouteNames.ORDER_DESTINATION_SCREEN}
          component={screens.OrderDestination}
          options={({ route }) => ({
            ...header(''),
            ...(!hasWayBack(route) && {
              gestureEnabled: false,
              headerBackVisible: false,
              headerLeft: () => null,
            }),
          })}
        />
        <Stack.Screen
          name={RouteNames.MAPS_SCREEN}
          component={screens.Maps}
          options={overContent({}, onBackground)}
        />
        <Stack.Screen
          name={RouteNames.ADDRESS_FORM_SCREEN}
          component={screens.ADDRESS_FORM_SCREEN}
          options={modal}
        />
        <Stack.Screen
          name={RouteNames.CLARIFY_ADDRESS_SCREEN}
          component={screens.CLARIFY_ADDRESS_SCREEN}
          options={modal}
        />
        <Stack.Screen
          name={RouteNames.MAP_ADDRESS_FORM_SCREEN}
          component={screens.MAP_ADDRESS_FORM_SCREEN}
          options={modal}
        />

        <Stack.Screen
          name={RouteNames.ORDER_SCREEN}
          component={screens.Order}
          options={header(dictionary.order.registration)}
        />
        <Stack.Screen
          name={RouteNames.ORDER_TIME_SELECT_SCREEN}
          component={screens.OrderTimeSelectScreen}
          options={{ ...plainHeader, title: '' }}
        />
        <Stack.Screen
          name={RouteNames.PAYMENT_SCREEN}
          component={screens.Payment}
          options={header(dictionary.payments.types)}
        />
        <Stack.Screen
          name={RouteNames.ONLINE_PAYMENT}
          component={screens.OnlinePayment}
          options={overContent({ onlinePayment: true }, wholeScreen)}
        />
        <Stack.Screen
          name={RouteNames.SBP_PAYMENT_SCREEN}
          component={screens.SBP_PAYMENT_SCREEN}
          options={overContent({}, wholeScreen)}
        />
        <Stack.Screen
          name={RouteNames.PSB_PAYMENT_PROCESSING_SCREEN}
          component={screens.PsbOrderPaymentProcessingScreen}
          options={overContent({ onlinePayment: true }, modal)}
        />
        <Stack.Screen
          name={RouteNames.ORDER_COMPLETE}
          component={screens.OrderComplete}
          options={({ route }) => ({ ...onBackground, gestureEnabled: hasWayBack(route) })}
        />
        <Stack.Screen
          name={RouteNames.ORDER_DETAILS_SCREEN}
          component={screens.OrderDetailsScreen}
          getId={({ params }) => params.orderId}
          options={overContent({}, modal)}
        />

        <Stack.Screen
          name={RouteNames.ACTION_DETAIL_SCREEN}
          component={screens.Action}
          getId={({ params }) => params.id}
          options={overContent({}, modal)}
        />
        <Stack.Screen
          name={RouteNames.STORIES_SCREEN}
          component={screens.Stories}
          options={({ route }) => ({ ...wholeScreen, gestureEnabled: hasWayBack(route) })}
        />
        <Stack.Screen name={RouteNames.WEB_VIEW} component={screens.webview} options={overContent()} />
        <Stack.Screen
          name={RouteNames.SIMPLE_WEB_VIEW}
          component={screens.SIMPLE_WEB_VIEW}
          options={({ route }) => header(route.params.headerTitle)}
        />
        <Stack.Screen
          name={RouteNames.FORM_SCREEN}
          component={screens.Form}
          options={{ ...modal, ...onBackground }}
        />
        <Stack.Screen name={RouteNames.AUTH_STACK} component={AuthStack} options={modal} />
        <Stack.Screen
          name={RouteNames.OVERLAY}
          component={screens.Overlay}
          options={{ presentation: 'transparentModal', animation: 'fade' }}
        />

        <Stack.Screen
          name={RouteNames.DEBUG_JSON}
          component={screens.DEBUG_JSON}
          options={header('Json Debug')}
        />
        <Stack.Screen
          name={RouteNames.DEBUG_CONFIGURATION_SCREEN}
          component={screens.DEBUG_CONFIGURATION_SCREEN}
          options={header('Смена конфига')}
        />
      </Stack.Navigator>
    </NavigationRoot>
  );
}

/** Each product has a screen of its own: a link may open another one while the guest is choosing. */
const ofProduct = ({ params }: { params: { productId: string } }) => params.productId;

/** A header without a bar: only its round button lies over the screen. */
const overContent =
  (button: Omit<CloseButtonProps, 'navigation'> = {}, options?: NativeStackNavigationOptions) =>
  ({ navigation }: Pick<CloseButtonProps, 'navigation'>): NativeStackNavigationOptions => ({
    ...options,
    title: '',
    headerShown: true,
    headerTransparent: true,
    headerLeft: () => <CloseButton navigation={navigation} {...button} />,
  });
