import { Theme } from '../../theme/Theme';
import type { AppAction } from '../types';
import { NAVIGATE } from './actions';
import type { ApplicationState } from './types';

const initialState: ApplicationState = {
  initialized: false,
  isProfileSended: false,
  dataLoaded: false,
  restaurantId: '',
  session: '',
  restaurantDomain: '',
  showRestaurantList: false,
  authenticated: false,
  skipAuthentication: false,
  afterLogout: false,
  connectionState: true,
  menuCompact: false,
  initFail: false,
  showBlur: false,
  averageDeliveryTime: null,
  backgroundState: 'active',
  startBackgroundTime: 0,
  timeInBackground: 0,
  routes: [],
  mainScreen: false,
  showMainNavigator: false,
  currentGroupId: null,
  showBlockScreenLoader: false,
  showHomeScreen: false,
  isDebugMode: false,
  blockNomenclature: false,
};

export function application(state = initialState, action: AppAction): ApplicationState {
  switch (action.type) {
    case 'UPDATE_DATA_AFTER_TERMINAL_CHANGED_START':
      return { ...state, blockNomenclature: true };
    case 'UPDATE_DATA_AFTER_TERMINAL_CHANGED_FINISHED':
      return { ...state, blockNomenclature: false };
    case 'SET_DEBUG_MODE':
      return { ...state, isDebugMode: action.payload };
    case 'BLOCK_APPLICATION':
      return { ...state, blockApplication: true };
    case 'SET_CURRENT_MENU_GROUP_ID':
      return { ...state, currentGroupId: action.payload || null };
    case 'SHOW_HOME_SCREEN':
      return { ...state, showHomeScreen: true };
    case 'ON_SHOW_MAIN_NAVIGATOR':
      return { ...state, showMainNavigator: true };
    case NAVIGATE:
      return {
        ...state,
        routes: [...state.routes, action.routeName],
        mainScreen: action.routeName === 'app' || action.routeName === 'mainScreen',
      };
    case 'Navigation/BACK':
      return { ...state, routes: state.routes.slice(0, -1) };
    case 'PROFILE_WAS_POSTED':
      return { ...state, isProfileSended: true };
    case 'CLEAR_RESTAURANT_INFO':
      return initialState;
    case 'INIT_FAIL':
      return {
        ...state,
        initFail: true,
        failedRestaurantId: action.restaurantId ?? state.failedRestaurantId,
      };
    case 'CHANGE_BACKGROUND_STATE':
      return {
        ...state,
        backgroundState: action.backgroundState,
        startBackgroundTime: action.startBackgroundTime,
        timeInBackground: action.timeInBackground,
      };
    case 'REMOVE_INIT_FAIL':
      return { ...state, initFail: false, dataLoaded: false };
    case 'DATA_FETCH_ERROR':
      return {
        ...state,
        dataLoaded: false,
        applicationDown: true,
        dataLoadErrorMessage: Theme.dictionary.warnings.dataFetchError,
      };
    case 'DATA_LOAD_SUCCESS':
      // What had taken too long has come after all.
      return {
        ...state,
        applicationDown: false,
        dataLoaded: true,
        initFail: false,
        failedRestaurantId: undefined,
      };
    case 'SHOW_RESTAURANT_LIST':
      return { ...state, initFail: false };
    case 'APPLICATION_INITIALIZE_SUCCESS':
      return { ...state, initialized: true };
    case 'DELIVERY_TIME_SUCCESS':
      return { ...state, averageDeliveryTime: action.averageDeliveryTime };
    case 'RESTAURANT_SELECTED':
      return {
        ...state,
        initFail: false,
        restaurantId: action.restaurant,
        restaurantDomain: action.domain,
        organizationId: action.organizationId,
      };
    case 'INIT_SESSION':
      return { ...state, session: action.session || state.session, authenticated: action.isAuth };
    case 'POST_CODE_SUCCESS':
      return { ...state, authenticated: action.isAuth };
    case 'SKIP_AUTHENTICATION':
      return { ...state, skipAuthentication: true };
    case 'LOGOUT_SUCCESS':
      return { ...state, authenticated: false, afterLogout: true };
    case 'USER_TIME_DIFF_SUCCESS':
      return { ...state, diff: action.diff };
    case 'TOGGLE_MENU_COMPACT':
      return { ...state, menuCompact: !state.menuCompact };
    case 'NETWORK_CONNECTION_CHANGE':
      return { ...state, connectionState: action.isConnected };
    case 'START_BLUR':
      return { ...state, showBlur: true };
    case 'STOP_BLUR':
      return { ...state, showBlur: false };
    case 'APP_SHOULD_UPDATE':
      return { ...state, appShouldUpdate: true };
    case 'GET_POINTS_ENUMS_SUCCESS':
      return { ...state, pointEnums: action.pointEnums };
    case 'CHANGE_BLOCK_SCREEN_LOADER_STATE':
      return { ...state, showBlockScreenLoader: action.payload };
    default:
      return state;
  }
}
