import type { AppAction } from '../../store/types';
import type { ReferralCode, ReferralState } from './types';

const noCode: ReferralCode = { code: {}, ordersCount: 0, ordersSum: 0 };

const initialState: ReferralState = {
  ...noCode,
  referralDisabled: true,
  inputText: '',
  loading: false,
  getError: null,
  postError: null,
};

export function referralReducer(state = initialState, action: AppAction): ReferralState {
  switch (action.type) {
    case 'GET_REFERRAL_CODE_START':
      return { ...state, loading: true, getError: null };
    case 'POST_REFERRAL_CODE_START':
      return { ...state, loading: true };
    case 'GET_REFERRAL_CODE_SUCCESS':
      return { ...state, ...(action.payload ?? noCode), loading: false, referralDisabled: false };
    case 'GET_REFERRAL_CODE_ERROR':
      return { ...state, loading: false, getError: action.payload };
    case 'POST_REFERRAL_CODE_SUCCESS':
      return { ...state, ...action.payload, loading: false };
    case 'POST_REFERRAL_CODE_ERROR':
      return { ...state, loading: false, postError: action.payload };
    case 'SET_REFERRAL_CODE_DISABLED':
      return { ...state, loading: false, referralDisabled: true };
    case 'CHANGE_REFERRAL_INPUT':
      return { ...state, inputText: action.payload };
    case 'RESET_REFERRAL_ERROR':
      return { ...state, getError: null, postError: null };
    // Neither the next guest nor another restaurant knows this code.
    case 'LOGOUT_SUCCESS':
    case 'FULL_RESET':
      return initialState;
    default:
      return state;
  }
}
