import type { AppAction } from '../types';
import type { ApplicationState } from './types';

const initialState: ApplicationState = {
  dataLoaded: false,
  restaurantId: '',
  session: '',
  restaurantDomain: '',
  authenticated: false,
  afterLogout: false,
  initFail: false,
  backgroundState: 'active',
  startBackgroundTime: 0,
  timeInBackground: 0,
  currentGroupId: null,
  showBlockScreenLoader: false,
  showHomeScreen: false,
  isDebugMode: false,
  blockNomenclature: false,
  settingsChanges: 0,
};

export function application(state = initialState, action: AppAction): ApplicationState {
  switch (action.type) {
    case 'UPDATE_DATA_AFTER_TERMINAL_CHANGED_START':
      return { ...state, blockNomenclature: true };
    case 'UPDATE_DATA_AFTER_TERMINAL_CHANGED_FINISHED':
      return { ...state, blockNomenclature: false };
    case 'SETTINGS_CHANGED':
      return { ...state, settingsChanges: state.settingsChanges + 1 };
    case 'SET_DEBUG_MODE':
      return { ...state, isDebugMode: action.payload };
    case 'BLOCK_APPLICATION':
      return { ...state, blockApplication: true };
    case 'SET_CURRENT_MENU_GROUP_ID':
      return { ...state, currentGroupId: action.payload || null };
    case 'SHOW_HOME_SCREEN':
      return { ...state, showHomeScreen: true };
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
    case 'DATA_LOAD_SUCCESS':
      // What had taken too long has come after all.
      return { ...state, dataLoaded: true, initFail: false, failedRestaurantId: undefined };
    case 'SHOW_RESTAURANT_LIST':
      return { ...state, initFail: false };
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
    case 'LOGOUT_SUCCESS':
      return { ...state, authenticated: false, afterLogout: true };
    case 'USER_TIME_DIFF_SUCCESS':
      return { ...state, diff: action.diff };
    case 'GET_POINTS_ENUMS_SUCCESS':
      return { ...state, pointEnums: action.pointEnums };
    case 'CHANGE_BLOCK_SCREEN_LOADER_STATE':
      return { ...state, showBlockScreenLoader: action.payload };
    default:
      return state;
  }
}
