export interface ApplicationState {
  /** The selected restaurant's menu, cart and settings are in place. */
  dataLoaded: boolean;
  restaurantId: string;
  session: string;
  restaurantDomain: string;
  /** The guest was signed in when the session was last set up. */
  authenticated: boolean;
  afterLogout: boolean;
  initFail: boolean;
  /** The restaurant whose load has failed, until one is loaded. */
  failedRestaurantId?: string;
  backgroundState: 'active' | 'background';
  /** Device time in ms of the last move to the background; 0 in the foreground. */
  startBackgroundTime: number;
  /** Minutes, as text with two decimals after a return; 0 while in the background. */
  timeInBackground: number | string;
  /** The menu group that the guest is looking at. */
  currentGroupId: string | null;
  showBlockScreenLoader: boolean;
  /** The guest has entered: the application's screens take the place of the start's. */
  showHomeScreen: boolean;
  isDebugMode: boolean;
  /** The menu is being read again after a change of terminal. */
  blockNomenclature: boolean;
  /** How often settings, currency or language have changed. What they say stands in services. */
  settingsChanges: number;
  /** This version may not be used any more. */
  blockApplication?: boolean;
  organizationId?: string;
  /** Server clock minus device clock, in ms. */
  diff?: number;
  pointEnums?: Readonly<Record<string, number>>;
}
