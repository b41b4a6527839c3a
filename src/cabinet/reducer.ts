import type { AppAction } from '../store/types';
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
  history: null,
  points: { 2: 0 },
};

export function cabinet(state = initialState, action: AppAction): CabinetState {
  switch (action.type) {
    case 'GET_PROFILE_SUCCESS': {
      const isSameGuest = action.payload.userId === state.profile.userId;
      return {
        ...state,
        auth: true,
        profile: { ...state.profile, ...action.payload },
        qrCode: isSameGuest ? state.qrCode : undefined,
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
    case 'REQUEST_QR_CODE_VALUE_START':
      return { ...state, qrCode: undefined };
    case 'LOGOUT_SUCCESS': {
      const { auth, history, points, profile } = initialState;
      return { ...state, auth, history, points, profile };
    }
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
