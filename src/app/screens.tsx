import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { FunctionComponent } from 'react';
import { AuthScreen } from '../auth/AuthScreen';
import { AppConfigService } from '../core/AppConfigService';
import { HomeScreen } from '../home/HomeScreen';
import { MainScreenToolbarIcons } from '../home/main/MainScreenToolbarIcons';
import { StoriesScreen } from '../home/stories/StoriesScreen';
import { CategoryScreen } from '../menu/category/CategoryScreen';
import { GroupsScreen } from '../menu/groups/GroupsScreen';
import { GroupsScreenToolbarIcons } from '../menu/toolbar/GroupsScreenToolbarIcons';
import { hasWayBack } from '../navigation/backRules';
import type { RouteParams, ScreenProps } from '../navigation/routeParams';
import { isIOS } from '../platform/device';
import { CityChanger } from '../restaurants/CityChanger';
import { Theme } from '../theme/Theme';
import { later } from '../ui/later';
import { BlockerScreen } from './routers/BlockerScreen';
import { CloseButton, type CloseButtonProps } from './routers/CloseButton';
import { OverlayScreen } from './routers/OverlayScreen';

/**
 * Every screen of the application, by the navigator that holds it. A new one is an entry here, under its name from
 * `navigation/routeNames.ts`; what it is opened with stands in `navigation/routeParams.ts`. What a guest reaches later
 * than the menu comes by `later`.
 */

export interface ScreenEntry<Name extends keyof RouteParams = keyof RouteParams> {
  component: FunctionComponent<ScreenProps<Name>>;
  /** Header, presentation and gestures. A function where texts are in it: they are read when they are drawn. */
  options?: NativeStackNavigationOptions | ((screen: ScreenProps<Name>) => NativeStackNavigationOptions);
  /** Without it there is one screen of the route, with it one for each id. */
  getId?: (screen: { params: RouteParams[Name] }) => string;
  initialParams?: RouteParams[Name];
}

export type ScreenTable = { readonly [Name in keyof RouteParams]?: ScreenEntry<Name> };

type Options = NativeStackNavigationOptions;
type Texts = typeof Theme.dictionary;

/** The usual header, with a title. */
const titled = (title: (texts: Texts) => string | undefined, options?: Options) => (): Options => ({
  title: title(Theme.dictionary),
  headerShown: true,
  ...options,
});

/** The title that the screen was opened with. */
const ownTitle =
  (options?: Options) =>
  ({ route }: { route: { params?: { headerTitle?: string } } }): Options => ({
    title: route.params?.headerTitle ?? '',
    headerShown: true,
    ...options,
  });

/** An empty text would still be a heading to screen readers. */
const noTitle = { title: '', headerTitle: () => null } as const;

/** A header without a bar: only its round button lies over the screen. */
const overContent =
  (button: Omit<CloseButtonProps, 'navigation'> = {}, options?: Options) =>
  ({ navigation }: Pick<CloseButtonProps, 'navigation'>): Options => ({
    ...options,
    ...noTitle,
    headerShown: true,
    headerTransparent: true,
    headerLeft: () => <CloseButton navigation={navigation} {...button} />,
  });

/** A header without a bar: only the navigator's arrow lies over the screen. */
const clearHeader = { ...noTitle, headerShown: true, headerTransparent: true } as const;

const { colors, uiColors } = Theme;
const { backgroundStatusBar } = uiColors.statusBar;

const onBackground: Options = { statusBarStyle: backgroundStatusBar };
const plainHeader: Options = {
  ...onBackground,
  headerStyle: { backgroundColor: colors.background },
  headerTintColor: colors.onBackground,
  headerShadowVisible: false,
  headerBackButtonDisplayMode: 'minimal',
};
const cardHeader: Options = {
  ...onBackground,
  headerStyle: { backgroundColor: uiColors.card },
  headerTintColor: uiColors.onCard,
};
const modal: Options = { presentation: 'modal' };
/** On iOS what says that it is a card is drawn below an open modal. What says nothing comes above it. */
const wholeScreen: Options = isIOS ? {} : { presentation: 'fullScreenModal' };

/** Each product has a screen of its own: a link may open another one while the guest is choosing. */
const ofProduct = ({ params }: { params: { productId: string } }) => params.productId;

/** Shows sheets over whatever is on the screen. */
const overlay: ScreenEntry<'Overlay'> = {
  component: OverlayScreen,
  options: { presentation: 'transparentModal', animation: 'fade' },
};

/** First of the later screens, since they are fetched in this order: nearly every guest opens a dish. */
const ProductScreen = later(() => import('../product/screen/ProductScreen'), 'ProductScreen');

/** Pages of the restaurant's site. */
const WebViewScreen = later(() => import('../checkout/web/WebViewScreen'), 'WebViewScreen');

const PasswordScreen = later(() => import('../auth/password/PasswordScreen'), 'PasswordScreen');
const CodeScreen = later(() => import('../auth/login/CodeScreen'), 'CodeScreen');
/** The restaurant's promotions. */
const StockScreen = later(() => import('../home/promotions/StockScreen'), 'StockScreen');
const StockDetailScreen = later(() => import('../home/promotions/StockDetailScreen'), 'StockDetailScreen');

/** Until the guest enters. */
export const startScreens: ScreenTable = {
  Initial: { component: AuthScreen },
  Password: { component: PasswordScreen, options: { ...clearHeader, ...onBackground } },
  Code: { component: CodeScreen, options: { ...clearHeader, gestureEnabled: false } },
  Blocker: { component: BlockerScreen },
  Overlay: overlay,
};

/** Above the tabs. */
export const screens: ScreenTable = {
  // Dishes
  Product: {
    component: ProductScreen,
    getId: ofProduct,
    options: overContent({ type: 'back' }, onBackground),
  },
  Constructor: {
    component: later(() => import('../composite/constructor/ConstructorScreen'), 'ConstructorScreen'),
    getId: ofProduct,
    options: overContent({ type: 'back' }, { statusBarStyle: 'dark' }),
  },
  ConstructorCard: {
    component: later(() => import('../composite/constructor/ConstructorCardScreen'), 'ConstructorCardScreen'),
    getId: ofProduct,
    options: overContent({ type: 'back' }, onBackground),
  },
  Halves: {
    component: later(() => import('../composite/halves/HalvesScreen'), 'HalvesScreen'),
    getId: ofProduct,
    options: onBackground,
  },
  Quarter: {
    component: later(() => import('../composite/slots/quarters/SlotsScreen'), 'SlotsScreen'),
    getId: ofProduct,
    options: ownTitle(plainHeader),
  },
  SlotsList: {
    component: later(() => import('../composite/slots/quarters/SlotListScreen'), 'SlotListScreen'),
    getId: ofProduct,
    options: ownTitle({ ...plainHeader, ...cardHeader }),
  },
  Combo: {
    component: later(() => import('../composite/slots/combo/ComboScreen'), 'ComboScreen'),
    getId: ofProduct,
    options: overContent({ type: 'back' }, onBackground),
  },
  GiftsList: {
    component: later(() => import('../cart/gifts/GiftsListScreen'), 'GiftsListScreen'),
    options: titled(({ menu }) => menu.selectGift, cardHeader),
  },
  MENU_SEARCH_SCREEN: {
    component: later(() => import('../menu/search/MenuSearchScreen'), 'MenuSearchScreen'),
    options: modal,
  },

  // Of the tabs, for links that come while something else is open
  MenuAboveTabs: { component: GroupsScreen, options: titled(({ menu }) => menu.label) },
  GroupAboveTabs: { component: CategoryScreen, getId: ({ params }) => params.id, options: ownTitle() },
  ActionsAboveTabs: {
    component: StockScreen,
    options: titled(({ otherTabScreen }) => otherTabScreen.actions[0]),
  },

  // Where the order goes
  OrderDestination: {
    component: later(
      () => import('../addresses/destination/OrderDestinationScreen'),
      'OrderDestinationScreen',
    ),
    options: ({ route }) => ({
      title: '',
      headerBackTitle: Theme.dictionary.basic.goBack,
      headerShown: true,
      ...(!hasWayBack(route) && {
        gestureEnabled: false,
        headerBackVisible: false,
        headerLeft: () => null,
      }),
    }),
  },
  Maps: {
    component: later(() => import('../addresses/maps/screen/MapsScreen'), 'MapsScreen'),
    options: overContent({}, onBackground),
  },
  ADDRESS_FORM_SCREEN: {
    component: later(
      () => import('../addresses/forms/DeliveryAddressFormScreen'),
      'DeliveryAddressFormScreen',
    ),
    options: modal,
  },
  CLARIFY_ADDRESS_SCREEN: {
    component: later(() => import('../addresses/forms/ClarifyAddressScreen'), 'ClarifyAddressScreen'),
    options: modal,
  },
  MAP_ADDRESS_FORM_SCREEN: {
    component: later(
      () => import('../addresses/forms/DeliveryMapAddressFormScreen'),
      'DeliveryMapAddressFormScreen',
    ),
    options: modal,
  },

  // The order
  Order: {
    component: later(() => import('../checkout/order/OrderScreen'), 'OrderScreen'),
    options: titled(({ order }) => order.registration),
  },
  OrderTimeSelectScreen: {
    component: later(() => import('../checkout/time/OrderTimeSelectScreen'), 'OrderTimeSelectScreen'),
    options: titled(() => '', plainHeader),
  },
  Payment: {
    component: later(() => import('../checkout/payment/OrderPaymentScreen'), 'OrderPaymentScreen'),
    options: titled(({ payments }) => payments.types),
  },
  OnlinePayment: {
    component: later(() => import('../checkout/web/OnlinePaymentScreen'), 'OnlinePaymentScreen'),
    options: overContent({}, { ...wholeScreen, gestureEnabled: false }),
  },
  SBP_PAYMENT_SCREEN: {
    component: later(() => import('../checkout/web/SBPPaymentScreen'), 'SBPPaymentScreen'),
    options: overContent({}, wholeScreen),
  },
  PsbOrderPaymentProcessingScreen: {
    component: later(
      () => import('../checkout/web/PsbOrderPaymentProcessingScreen'),
      'PsbOrderPaymentProcessingScreen',
    ),
    options: overContent({}, { ...modal, gestureEnabled: false }),
  },
  OrderComplete: {
    component: later(() => import('../checkout/tracking/OrderCompleteScreen'), 'OrderCompleteScreen'),
    options: ({ route }) => ({ ...onBackground, gestureEnabled: hasWayBack(route) }),
  },
  OrderDetailsScreen: {
    component: later(() => import('../checkout/orderInfo/OrderDetailsScreen'), 'OrderDetailsScreen'),
    getId: ({ params }) => params.orderId,
    options: overContent({}, modal),
  },

  // Pages
  Action: { component: StockDetailScreen, getId: ({ params }) => params.id, options: overContent({}, modal) },
  Stories: {
    component: StoriesScreen,
    options: { ...wholeScreen, gestureEnabled: false },
  },
  webview: { component: WebViewScreen, options: overContent() },
  SIMPLE_WEB_VIEW: {
    component: later(() => import('../home/main/SimpleWebViewScreen'), 'SimpleWebViewScreen'),
    options: ownTitle(),
  },
  Form: {
    component: later(() => import('../ui/forms/FormScreen'), 'FormScreen'),
    options: { ...modal, ...onBackground },
  },
  Overlay: overlay,

  // Support staff
  DEBUG_JSON: {
    component: later(() => import('../debug/DebugJson'), 'DebugJson'),
    options: titled(() => 'Json Debug'),
  },
  DEBUG_CONFIGURATION_SCREEN: {
    component: later(() => import('../debug/DebugConfigurationScreen'), 'DebugConfigurationScreen'),
    options: titled(() => 'Смена конфига'),
  },
};

/** Signing in, from the phone number on. */
export const authScreens: ScreenTable = {
  Login: {
    component: later(() => import('../auth/login/LoginScreen'), 'LoginScreen'),
    options: overContent(),
  },
  Password: { component: PasswordScreen, options: clearHeader },
  Code: { component: CodeScreen, options: clearHeader },
  authWebview: {
    component: WebViewScreen,
    options: ownTitle({ headerTransparent: true, headerBackTitle: '', gestureEnabled: true }),
  },
};

/** What a legal text's way back leads to, where the system writes it. */
const legalPage = (title: (texts: Texts) => string | undefined) => () => ({
  title: title(Theme.dictionary),
  headerBackTitle: Theme.dictionary.navBottom.main,
});

/** The home tab: the start page and the pages that it leads to. */
export const homeScreens: ScreenTable = {
  home: {
    component: HomeScreen,
    options: ({ navigation }) => ({
      title: Theme.dictionary.navBottom.main,
      // The first tab's header names the restaurant.
      ...(!AppConfigService.getInstance().useMenuFirst && {
        // An empty text would still be a heading.
        headerTitle: () => null,
        headerLeft: () => <CityChanger navigation={navigation} />,
      }),
      headerRight: () => <MainScreenToolbarIcons navigation={navigation} />,
    }),
  },
  Actions: { component: StockScreen, options: titled(({ otherTabScreen }) => otherTabScreen.actions[0]) },
  ActionCard: { component: StockDetailScreen, getId: ({ params }) => params.id, options: ownTitle() },
  Notifications: {
    component: later(() => import('../home/notifications/NotificationsScreen'), 'NotificationsScreen'),
    options: titled(({ otherTabScreen }) => otherTabScreen.notifications, { headerShadowVisible: false }),
  },
  Restaurants: {
    component: later(() => import('../restaurants/halls/OurRestaurantsScreen'), 'OurRestaurantsScreen'),
    options: titled(({ otherTabScreen }) => otherTabScreen.restaurants[0]),
  },
  DeliveryMap: {
    component: later(() => import('../addresses/delivery/DeliveryMapScreen'), 'DeliveryMapScreen'),
    options: titled(({ otherTabScreen }) => otherTabScreen.delivery[0]),
  },
  Reviews: {
    component: later(() => import('../home/reviews/ReviewScreen'), 'ReviewScreen'),
    options: titled(({ otherTabScreen }) => otherTabScreen.reviews[0]),
  },
  FeedbackScreen: {
    component: later(() => import('../home/reviews/FeedbackScreen'), 'FeedbackScreen'),
    options: titled(({ otherTabScreen }) => otherTabScreen.feedback[0]),
  },
  Privacy: {
    component: WebViewScreen,
    options: legalPage(({ otherTabScreen }) => otherTabScreen.privacy[0]),
  },
  PaymentInfo: {
    component: WebViewScreen,
    options: legalPage(({ otherTabScreen }) => otherTabScreen.rules[0]),
  },
  DataPolicyScreen: {
    component: WebViewScreen,
    options: legalPage(({ otherTabScreen }) => otherTabScreen.dataPolicy),
  },
};

/** The menu tab. Dishes and the search open above the tabs. */
export const menuScreens: ScreenTable = {
  Groups: {
    component: GroupsScreen,
    options: ({ navigation }) => {
      const isHome = AppConfigService.getInstance().useMenuFirst;
      return {
        title: isHome ? '' : Theme.dictionary.menu.label,
        // The first tab's header names the restaurant.
        headerLeft: isHome ? () => <CityChanger navigation={navigation} /> : undefined,
        headerRight: () => <GroupsScreenToolbarIcons navigation={navigation} />,
      };
    },
  },
  Group: {
    component: CategoryScreen,
    // A link to another group opens a screen of its own.
    getId: ({ params }) => params.id,
    options: ownTitle(),
  },
  Favorites: {
    component: later(() => import('../menu/favorites/FavoritesScreen'), 'FavoritesScreen'),
    options: { ...plainHeader, title: '', headerTintColor: colors.onBackground, statusBarStyle: 'dark' },
  },
};

export const cartScreens: ScreenTable = {
  Cart: {
    component: later(() => import('../cart/CartScreen'), 'CartScreen'),
    options: titled(({ navBottom }) => navBottom.cart),
  },
  MultipleGifts: {
    component: later(
      () => import('../cart/multipleGifts/MultipleGiftsSelectScreen'),
      'MultipleGiftsSelectScreen',
    ),
    options: titled(({ menu }) => menu.selectGift),
  },
};

/** The cabinet tab of a guest who is signed in. */
export const cabinetScreens: ScreenTable = {
  Cabinet: {
    component: later(() => import('../cabinet/CabinetScreen'), 'CabinetScreen'),
    options: titled(({ navBottom }) => navBottom.cabinet),
  },
  ProfileScreen: {
    component: later(() => import('../cabinet/profile/ProfileScreen'), 'ProfileScreen'),
    options: titled(({ cabinetNav }) => cabinetNav.profileLabel),
  },
  ChangePassword: {
    component: later(() => import('../cabinet/password/ChangePasswordScreen'), 'ChangePasswordScreen'),
    options: { headerShown: false, ...onBackground },
  },
  OrderHistory: {
    component: later(() => import('../cabinet/history/OrderHistoryScreen'), 'OrderHistoryScreen'),
    options: titled(({ cabinetNav }) => cabinetNav.ordersLabel),
  },
  OrderHistoryDetail: {
    component: later(() => import('../cabinet/history/OrderHistoryDetailScreen'), 'OrderHistoryDetailScreen'),
    options: ownTitle(),
  },
  CabinetAddressList: {
    component: later(() => import('../cabinet/addresses/CabinetAddressScreen'), 'CabinetAddressScreen'),
    options: titled(({ cabinetNav }) => cabinetNav.addressesLabel),
  },
  PointsMenu: {
    component: later(() => import('../cabinet/pointsMenu/PointMenuScreen'), 'PointMenuScreen'),
    options: titled(({ cabinetNav }) => cabinetNav.pointMenuLabel),
  },
  ChangePhoneScreen: {
    component: later(() => import('../auth/login/PhoneChangeScreen'), 'PhoneChangeScreen'),
    options: overContent(),
  },
  ChangePhoneCodeScreen: {
    component: later(() => import('../auth/login/PhoneChangeCodeScreen'), 'PhoneChangeCodeScreen'),
    options: { ...clearHeader, headerTintColor: colors.onBackground, gestureEnabled: false },
  },
};

/** The cabinet tab of everybody else. */
export const cabinetAuthScreens: ScreenTable = {
  CabinetAuth: {
    component: AuthScreen,
    initialParams: { parentRoute: 'CabinetStack' },
    options: { headerShown: false, gestureEnabled: false, ...onBackground },
  },
};

export const chatScreens: ScreenTable = {
  WEBIM_CHAT_SCREEN: {
    component: later(() => import('../home/chat/WebimChatScreen'), 'WebimChatScreen'),
    options: () => ({ title: AppConfigService.getInstance().webimConfig.chatTitle }),
  },
};
