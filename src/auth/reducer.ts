/*
 * Holds the sign-in part of the store: the step of the start, the restaurant's scheme, loading and
 * error, whether the guest is signed in, and how a change of password goes. An action replaces its
 * own fields in a copy of the state, and an unknown one returns the same object, so nothing that
 * depends on it has to update.
 */
import type { AppAction } from '../store/types';
import { type AuthState, apiStatus, BonusSystems, stepRouter } from './types';

const initialState: AuthState = {
  step: stepRouter.INIT,
  bonusSystem: BonusSystems.CODE,
  authLoading: false,
  authError: null,
  auth: false,
  cabinetChangePasswordStatus: null,
  cabinetChangePasswordErrorMessage: null,
  resendTimerEndDate: null,
};

/** A change of restaurant leaves it all: the next restaurant's settings bring its own scheme. */
export function auth(state = initialState, action: AppAction): AuthState {
  switch (action.type) {
    case 'CHANGE_STEP':
      return { ...state, step: action.payload };
    case 'CHANGE_AUTH_TYPE':
      // The same scheme again returns the same object, which spares a needless update.
      return state.bonusSystem === action.payload ? state : { ...state, bonusSystem: action.payload };
    case 'SHOW_AUTH_LOADING':
      return { ...state, authLoading: true };
    case 'HIDE_AUTH_LOADING':
      return { ...state, authLoading: false };
    case 'SET_AUTH_ERROR':
      // An error ends the loading as well, so no separate `HIDE_AUTH_LOADING` has to follow it.
      return { ...state, authError: action.payload, authLoading: false };
    case 'RESET_AUTH_ERROR':
      return { ...state, authError: null };
    case 'SET_LOGIN_SUCCESS':
      return { ...state, auth: true };
    case 'LOGOUT_SUCCESS':
      return { ...state, auth: false };
    case 'RESET_AUTH':
      // The scheme is carried over because `initialState` would put it back to
      // `BonusSystems.CODE`.
      return { ...initialState, bonusSystem: state.bonusSystem };
    case 'CABINET_CHANGE_PASSWORD_START':
      return { ...state, cabinetChangePasswordStatus: apiStatus.SENDING };
    case 'CABINET_CHANGE_PASSWORD_SUCCESS':
      return { ...state, cabinetChangePasswordStatus: apiStatus.SUCCESS };
    case 'CABINET_CHANGE_PASSWORD_ERROR':
      return {
        ...state,
        cabinetChangePasswordStatus: apiStatus.ERROR,
        cabinetChangePasswordErrorMessage: action.payload,
      };
    case 'RESET_CHANGE_PASSWORD':
      return { ...state, cabinetChangePasswordStatus: null, cabinetChangePasswordErrorMessage: null };
    case 'CHANGE_RESEND_TIMER_END_TIME':
      return { ...state, resendTimerEndDate: action.payload };
    default:
      return state;
  }
}
