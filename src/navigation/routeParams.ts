import type { NavigationAction, RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import type { BlockOldApp } from '../core/appConfig/fields/application';
import type { RouteName } from './routeNames';

interface ProductParams {
  productId: string;
  headerTitle?: string;
  rootGroupId?: string;
}

interface GroupParams {
  id: string;
  subgroupId?: string;
  headerTitle?: string;
}

interface PageParams {
  link: string;
  headerTitle?: string;
  /** The page is given the application's colours. */
  appColors?: boolean;
}

/** Draws a sheet from everything that it was opened with. `navigation` belongs to the sheet: going back on it closes the sheet. */
export type SheetDrawing = (input: SheetInput) => ReactNode;

export interface SheetInput {
  navigation: { goBack: () => void };
  [param: string]: unknown;
}

/**
 * What the screens are opened with. A route that isn't listed takes nothing. Where that is a record of a feature, the
 * feature adds the line where it describes the record.
 */
export interface ScreenParams {
  /** To the first page of the home tab, whatever the guest has left open there. */
  Main: { screen: 'home'; pop: true } | undefined;
  CabinetAuth: { parentRoute: RouteName };
  Password: { phone: string };
  Code: { phone: string };
  ChangePhoneCodeScreen: { phone: string };
  Blocker: BlockOldApp;

  Group: GroupParams;
  GroupAboveTabs: GroupParams;
  MENU_SEARCH_SCREEN: { groupId?: string } | undefined;
  /** With `points` it is bought for points. */
  Product: ProductParams & { points?: boolean };
  Constructor: ProductParams & { index?: number };
  ConstructorCard: ProductParams & { option?: string };
  Halves: ProductParams;
  Quarter: ProductParams;
  Combo: ProductParams;
  SlotsList: ProductParams;
  /** The sum that the gifts come with, as the server writes it. */
  GiftsList: { range: string };

  /** With `mustBeSelected` the guest can't leave before he has chosen. */
  OrderDestination: { mustBeSelected?: boolean } | undefined;

  OrderTimeSelectScreen: { forceUpdate?: boolean } | undefined;
  OnlinePayment: { link: string; isOnlinePayment: boolean; orderId: string };
  SBP_PAYMENT_SCREEN: { link: string; qr: boolean; orderId: string };
  PsbOrderPaymentProcessingScreen: { paymentForm: string; isOnlinePayment: boolean; orderId: string };
  OrderComplete: { orderId: string };
  OrderDetailsScreen: { orderId: string };
  /** The order's own record doesn't name its delivery's price. */
  OrderHistoryDetail: { headerTitle: string; orderId: string; deliveryCost: number };

  Action: { id: string };
  ActionCard: { id: string; headerTitle: string };

  webview: PageParams;
  authWebview: PageParams;
  Privacy: PageParams;
  PaymentInfo: PageParams;
  DataPolicyScreen: PageParams;
  SIMPLE_WEB_VIEW: { url: string; headerTitle: string };

  Overlay: { componentFunc?: SheetDrawing; [param: string]: unknown };
  DEBUG_JSON: { json?: unknown };
}

/**
 * The routes that nobody opens by name: the tabs as a whole with the first screen of the home tab, the chat tab, and
 * screens of the tabs where `outsideNavigation` shows them above the tabs.
 */
type UnnamedRoute = 'home' | 'ChatStack' | 'MenuAboveTabs' | 'GroupAboveTabs' | 'ActionsAboveTabs';

export type RouteParams = {
  [Name in RouteName | UnnamedRoute]: Name extends keyof ScreenParams ? ScreenParams[Name] : undefined;
};

/** What follows a route's name where it is opened. */
export type ParamsFor<Name extends keyof RouteParams> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];

/** What the application asks of a navigation object, be it a screen's own or the one of the whole application. */
export interface NavigationObject {
  navigate(name: string, params: object, options: { pop: boolean; merge?: boolean }): void;
  goBack(): void;
  dispatch(action: NavigationAction): void;
  /** Only screens of a stack have it. */
  push?: unknown;
  setOptions?(options: object): void;
}

/** What the navigator gives a screen. */
export interface ScreenProps<Name extends keyof RouteParams> {
  navigation: NativeStackNavigationProp<RouteParams, Name>;
  route: RouteProp<RouteParams, Name>;
}
