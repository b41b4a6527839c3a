import type { ComponentType } from 'react';
import { ConstructorCardScreen } from '../../composite/constructor/ConstructorCardScreen';
import { ConstructorScreen } from '../../composite/constructor/ConstructorScreen';
import { DebugConfigurationScreen } from '../../debug/DebugConfigurationScreen';
import { DebugJson } from '../../debug/DebugJson';
import { DebugScreen } from '../../debug/DebugScreen';
import { MenuSearchScreen } from '../../menu/search/MenuSearchScreen';
import type { RouteParams, ScreenProps } from '../../navigation/routeParams';
import { ProductPreviewScreen } from '../../product/ProductPreviewScreen';
import { FormScreen } from '../../ui/forms/FormScreen';
import { PlainScreen } from '../../ui/screens/PlainScreen';
import { BlockerScreen } from './BlockerScreen';
import { OverlayScreen } from './OverlayScreen';

type ScreenTable = { readonly [Name in keyof RouteParams]?: ComponentType<ScreenProps<Name>> };

/**
 * The screens that open above the tabs, and those of the start. A feature puts its own screen in its line.
 * Screens within a tab stand in the tab's own stack.
 */
export const screens = {
  // Dishes
  Product: ProductPreviewScreen,
  Constructor: ConstructorScreen,
  ConstructorCard: ConstructorCardScreen,
  Halves: ProductPreviewScreen,
  Quarter: ProductPreviewScreen,
  SlotsList: PlainScreen,
  Combo: ProductPreviewScreen,
  MENU_SEARCH_SCREEN: MenuSearchScreen,
  GiftsList: PlainScreen,

  // Where the order goes
  OrderDestination: PlainScreen,
  Maps: PlainScreen,
  ADDRESS_FORM_SCREEN: PlainScreen,
  CLARIFY_ADDRESS_SCREEN: PlainScreen,
  MAP_ADDRESS_FORM_SCREEN: PlainScreen,

  // The order
  Order: PlainScreen,
  OrderTimeSelectScreen: PlainScreen,
  Payment: PlainScreen,
  OnlinePayment: PlainScreen,
  SBP_PAYMENT_SCREEN: PlainScreen,
  PsbOrderPaymentProcessingScreen: PlainScreen,
  OrderComplete: PlainScreen,
  OrderDetailsScreen: PlainScreen,

  // Pages
  Action: PlainScreen,
  Stories: PlainScreen,
  webview: PlainScreen,
  SIMPLE_WEB_VIEW: PlainScreen,
  Form: FormScreen,
  Overlay: OverlayScreen,

  // Signing in from the start screen
  Password: PlainScreen,
  Code: PlainScreen,
  Blocker: BlockerScreen,

  // Support staff
  DEBUG_SCREEN: DebugScreen,
  DEBUG_CONFIGURATION_SCREEN: DebugConfigurationScreen,
  DEBUG_JSON: DebugJson,
} satisfies ScreenTable;
