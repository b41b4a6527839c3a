import { shallowEqual } from 'react-redux';
import { globals } from '../core/globals';
import type { AppAction } from '../store/types';
import { Theme } from '../theme/Theme';
import type { OrderHistoryPage } from './history/types';
import type { CabinetState, UserProfile } from './types';

const noProfile: UserProfile = {
  name: '',
  surname: '',
  patronymic: '',
  email: '',
  phone: '',
  gender: 0,
  birthday: null,
  receive_email: true,
  receive_sms: true,
};

const initialState: CabinetState = {
  auth: false,
  profile: noProfile,
  profileSaving: false,
  departures: 0,
  history: null,
  historyLoading: false,
  historyLoaded: false,
  historyFetchError: null,
  historyUpdating: false,
  historyLoadMore: false,
  hasMoreHistory: false,
  detailOrder: null,
  getOrderDetailInProgress: false,
  getOrderDetailError: false,
  points: { 2: 0 },
  balanceLoaded: false,
  pointsLoading: false,
  pointsError: null,
  bonusSystemAbsent: false,
};

export function cabinet(state = initialState, action: AppAction): CabinetState {
  switch (action.type) {
    case 'GET_PROFILE_SUCCESS': {
      const profile = { ...state.profile, ...action.payload };
      // Whoever edits a profile notices another one by the object.
      return {
        ...state,
        auth: true,
        profile: shallowEqual(profile, state.profile) ? state.profile : profile,
      };
    }
    case 'SAVE_PROFILE_START':
      return { ...state, profileSaving: true };
    case 'SAVE_PROFILE_SUCCESS':
      return { ...state, profileSaving: false, profile: action.payload };
    case 'SAVE_PROFILE_ERROR':
      return { ...state, profileSaving: false };
    case 'SET_LOGIN_SUCCESS':
      return { ...state, auth: true };
    case 'LOGOUT_SUCCESS':
      return withoutGuest(state);
    case 'FULL_RESET':
      return { ...initialState, departures: state.departures + 1 };
    // The question for the load before comes to nothing.
    case 'RESTAURANT_SELECTED':
      return { ...state, pointsLoading: false };
    case 'FETCH_USER_POINTS_START':
      return state.pointsLoading
        ? state
        : { ...state, balanceLoaded: false, pointsLoading: true, pointsError: null };
    case 'FETCH_USER_POINTS_SUCCESS':
      return {
        ...state,
        points: commonPoints(action.payload),
        balanceLoaded: true,
        pointsLoading: false,
        pointsError: null,
        bonusSystemAbsent: false,
      };
    case 'FETCH_USER_POINTS_ERROR':
      return { ...state, points: commonPoints(-1), pointsLoading: false, pointsError: action.payload };
    case 'BONUS_SYSTEM_IS_ABSENT':
      return { ...state, pointsLoading: false, bonusSystemAbsent: true };
    case 'REQUEST_QR_CODE_VALUE_START':
      return { ...state, qrCode: undefined };
    case 'REQUEST_QR_CODE_VALUE_SUCCESS':
      return { ...state, qrCode: action.payload };
    case 'REQUEST_QR_CODE_VALUE_ERROR':
      return { ...state, qrCode: { error: action.payload } };
    default:
      return orderHistory(state, action);
  }
}

function orderHistory(state: CabinetState, action: AppAction): CabinetState {
  switch (action.type) {
    case 'ORDER_HISTORY_LOAD_START':
      return { ...state, historyLoading: true, historyFetchError: null };
    case 'ORDER_HISTORY_LOAD_SUCCESS':
      return { ...state, ...firstPage(action.payload), historyLoading: false, historyLoaded: true };
    case 'ORDER_HISTORY_LOAD_ERROR': {
      const historyFetchError = Theme.dictionary.cabinet.ordersHistoryError;
      return { ...state, history: null, historyFetchError, historyLoading: false };
    }
    case 'ORDER_HISTORY_LOAD_MORE_START':
      return { ...state, historyLoadMore: true };
    case 'ORDER_HISTORY_LOAD_MORE_SUCCESS': {
      const held = state.history ?? [];
      // An order that has been placed meanwhile moves the pages.
      const further = action.payload.orders.filter(({ ID }) => !held.some((order) => order.ID === ID));
      return {
        ...state,
        history: [...held, ...further],
        hasMoreHistory: action.payload.hasMore,
        historyLoadMore: false,
      };
    }
    case 'ORDER_HISTORY_LOAD_MORE_ERROR':
      return { ...state, historyLoadMore: false };
    case 'ORDER_HISTORY_UPDATE_START':
      return { ...state, historyUpdating: true };
    case 'ORDER_HISTORY_UPDATE_SUCCESS':
      return { ...state, ...firstPage(action.payload), historyUpdating: false };
    case 'ORDER_HISTORY_UPDATE_ERROR':
      return { ...state, historyUpdating: false };
    case 'GET_ORDER_DETAIL_START':
      return { ...state, getOrderDetailInProgress: true, getOrderDetailError: false };
    case 'GET_ORDER_DETAIL_SUCCESS':
      return { ...state, getOrderDetailInProgress: false, detailOrder: action.payload };
    case 'GET_ORDER_DETAIL_ERROR':
      return { ...state, getOrderDetailInProgress: false, getOrderDetailError: true, detailOrder: null };
    case 'REMOVE_ORDER_DETAIL':
      return { ...state, getOrderDetailError: false, detailOrder: null };
    default:
      return state;
  }
}

const firstPage = ({ hasMore, orders }: OrderHistoryPage) => ({ history: orders, hasMoreHistory: hasMore });

/** What is known of the restaurant's points stays until the next guest's have been asked for. */
const withoutGuest = ({ balanceLoaded, bonusSystemAbsent, departures, pointsError }: CabinetState) => ({
  ...initialState,
  balanceLoaded,
  bonusSystemAbsent,
  pointsError,
  departures: departures + 1,
});

const commonPoints = (balance: number) => ({ [globals.pointsTypes.PointsCommon ?? 2]: balance });
