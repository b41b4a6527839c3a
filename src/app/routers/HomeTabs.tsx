import { type BottomTabNavigationOptions, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ComponentType } from 'react';
import type { ImageRequireSource, TextStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { authSelector } from '../../cabinet/selectors';
import { cartProductsBadgeSelector } from '../../cart/selectors';
import { AppConfigService } from '../../core/AppConfigService';
import { debugModeEnabledSelector } from '../../debug/selectors';
import { isWebimEnabled, webimUnreadMessagesCountSelector } from '../../home/chat/selectors';
import { RouteNames } from '../../navigation/routeNames';
import type { RouteParams } from '../../navigation/routeParams';
import { tabLayout } from '../../navigation/screenLayout';
import { AppTab, getTabs } from '../../navigation/tabs';
import { isIOS } from '../../platform/device';
import { Pressable } from '../../platform/Pressable';
import { useAppSelector } from '../../store/hooks';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { later } from '../../ui/later';
import { Icon } from '../../ui/widgets/Icon';
import { StaticImage } from '../../ui/widgets/StaticImage';
import {
  cabinetAuthScreens,
  cabinetScreens,
  cartScreens,
  chatScreens,
  homeScreens,
  menuScreens,
} from '../screens';
import { ScreenStack } from './ScreenStack';
import { tabLabels } from './tabLabels';

const Tab = createBottomTabNavigator<RouteParams, 'tabStack'>();

const Home = () => <ScreenStack screens={homeScreens} />;
const Menu = () => <ScreenStack screens={menuScreens} />;
const Cart = () => <ScreenStack screens={cartScreens} />;
const Chat = () => <ScreenStack screens={chatScreens} />;
/** The guest's own pages, or the way to sign in. */
const Cabinet = () => {
  // Another guest may sign in without the first one's signing out.
  const departures = useAppSelector(({ cabinet }) => cabinet.departures);
  return useAppSelector(authSelector) ? (
    <ScreenStack screens={cabinetScreens} owner={String(departures)} />
  ) : (
    <ScreenStack screens={cabinetAuthScreens} />
  );
};
const DebugScreen = later(() => import('../../debug/DebugScreen'), 'DebugScreen');

interface TabScreen {
  name: 'Main' | 'Menu' | 'CartStack' | 'CabinetStack' | 'ChatStack' | 'DEBUG_SCREEN';
  component: ComponentType;
  options: BottomTabNavigationOptions;
}

/** The application's bottom tabs. All of them live from the start on. */
export function HomeTabs() {
  const cartCount = useAppSelector(cartProductsBadgeSelector);
  const unreadCount = useAppSelector(webimUnreadMessagesCountSelector);
  const isDebugMode = useAppSelector(debugModeEnabledSelector);
  const isChatEnabled = useAppSelector(isWebimEnabled);
  const { menuIconSushi, useMenuFirst, webimConfig } = AppConfigService.getInstance();
  const { bottom } = useSafeAreaInsets();

  const { navBottom } = Theme.dictionary;
  const { bottomBar } = Theme.icons;
  const tabScreens: Record<AppTab, TabScreen> = {
    [AppTab.home]: {
      name: RouteNames.MAIN_SCREEN,
      component: Home,
      options: { title: navBottom.main, tabBarIcon: picture(bottomBar.main) },
    },
    [AppTab.menu]: {
      name: RouteNames.MENU_SCREEN,
      component: Menu,
      options: {
        title: navBottom.menu,
        tabBarIcon: picture(menuIconSushi ? bottomBar.sushi : bottomBar.menu),
      },
    },
    [AppTab.cart]: {
      name: RouteNames.CART_STACK,
      component: Cart,
      options: {
        title: navBottom.cart,
        tabBarIcon: picture(bottomBar.cart),
        tabBarBadge: cartCount || undefined,
      },
    },
    [AppTab.cabinet]: {
      name: RouteNames.CABINET_STACK,
      component: Cabinet,
      options: { title: navBottom.cabinet, tabBarIcon: picture(bottomBar.cabinet) },
    },
    [AppTab.webim]: {
      name: 'ChatStack',
      component: Chat,
      options: {
        title: webimConfig.tabText,
        tabBarIcon: glyph(webimConfig.tabIcon, webimConfig.tabIconFocused, webimConfig.tabIconType),
        tabBarBadge: unreadCount || undefined,
        // The chat's input stands on the keyboard.
        tabBarHideOnKeyboard: isIOS,
      },
    },
    [AppTab.debug]: {
      name: RouteNames.DEBUG_SCREEN,
      component: DebugScreen,
      options: { title: 'Debug', headerShown: true, tabBarIcon: glyph('bug-outline', 'bug') },
    },
  };

  return (
    <Tab.Navigator
      id="tabStack"
      screenLayout={tabLayout}
      initialRouteName={useMenuFirst ? RouteNames.MENU_SCREEN : RouteNames.MAIN_SCREEN}
      screenOptions={{
        lazy: false,
        headerShown: false,
        tabBarActiveTintColor: Theme.uiColors.onBottomBarSelected,
        tabBarInactiveTintColor: getHexOpacity(Theme.uiColors.onBottomBar, 80),
        tabBarLabelPosition: 'below-icon',
        tabBarButton: ({ ref: _ref, ...props }) => <Pressable stays {...props} />,
        ...tabLabels,
        tabBarBadgeStyle: badge,
        tabBarStyle: {
          backgroundColor: Theme.uiColors.bottomBar,
          height: 'auto',
          minHeight: BAR_HEIGHT + bottom,
          paddingTop: BAR_PADDING,
        },
      }}
    >
      {getTabs(isChatEnabled, webimConfig.tabPosition, isDebugMode).map((tab) => {
        const { options, ...screen } = tabScreens[tab];
        return <Tab.Screen key={tab} {...screen} options={{ ...options, ...spoken(options) }} />;
      })}
    </Tab.Navigator>
  );
}

/** Left to itself the navigator has iPhones read each tab in English, and without its number. */
const spoken = ({ title, tabBarBadge }: BottomTabNavigationOptions): BottomTabNavigationOptions =>
  isIOS ? { tabBarAccessibilityLabel: [title, tabBarBadge].filter(Boolean).join(', ') } : {};

const BAR_HEIGHT = 60;
/** The tabs add as much of their own. */
const BAR_PADDING = 5;
const ICON_SIZE = 24;
const BADGE_SIZE = 17;

/** Grows with large letters, away from the picture. */
const badge: TextStyle = {
  top: -4,
  start: 22,
  end: 'auto',
  height: 'auto',
  minWidth: BADGE_SIZE,
  maxWidth: 2 * ICON_SIZE,
  lineHeight: BADGE_SIZE,
  borderRadius: BADGE_SIZE / 2,
  fontSize: 11,
  color: Theme.uiColors.onButton,
  backgroundColor: Theme.uiColors.button,
};

type TabIcon = NonNullable<BottomTabNavigationOptions['tabBarIcon']>;

const picture =
  (source: ImageRequireSource): TabIcon =>
  ({ color }) => (
    <StaticImage source={source} color={color} style={{ width: ICON_SIZE, height: ICON_SIZE }} />
  );

const glyph =
  (name: string, focusedName: string, type?: string): TabIcon =>
  ({ color, focused }) => <Icon name={focused ? focusedName : name} type={type} size={20} color={color} />;
