import { AuthVariants } from '../../store/enums';
import type { AppAction } from '../../store/types';
import { AuthActions } from '../types';
import type { AuthFormState } from './types';

const initialState: AuthFormState = {
  authAction: AuthActions.SIGNIN,
  passwordLength: 4,
  showCodeInput: false,
  codeInputData: null,
  resendCodeAvailableAfter: null,
  resendingCode: true,
};

export function AuthForm(state = initialState, action: AppAction): AuthFormState {
  switch (action.type) {
    case 'AUTH_FORM_SET_AUTH_ACTION':
      return state.authAction === action.payload ? state : { ...state, authAction: action.payload };
    case 'AUTH_FORM_ON_VERIFY_PHONE_SENT_CODE_SUCCESS': {
      const { codeInputData, passwordLength, resendCodeAvailableAfter, showCodeInput } = action.payload;
      // The guest fetches it from the bot himself, as often as he likes.
      const isFromBot = codeInputData?.authVariant === AuthVariants.Telegram;
      return {
        ...state,
        passwordLength,
        showCodeInput,
        codeInputData,
        resendCodeAvailableAfter: isFromBot ? null : resendCodeAvailableAfter,
        resendingCode: false,
      };
    }
    case 'AUTH_FORM_ON_RESEND_VERIFY_MAIN_CONTACT_CODE_PRESSED':
      return { ...state, resendingCode: true };
    case 'AUTH_FORM_RESET_SHOW_CODE_INPUT_SCREEN_STATE':
    case 'RESET_SHOW_CODE_INPUT_SCREEN':
      return { ...state, showCodeInput: false, resendingCode: false };
    case 'CHANGE_RESEND_TIMER_RESET':
      return { ...state, resendCodeAvailableAfter: null };
    case 'SET_AUTH_REDIRECT_ROUTE':
      return { ...state, redirectRoute: action.payload };
    case 'RESET_AUTH_FORM': {
      const { codeInputData, passwordLength, resendCodeAvailableAfter } = state;
      const isCodeFresh = resendCodeAvailableAfter !== null && action.now < resendCodeAvailableAfter;
      return {
        ...initialState,
        passwordLength,
        resendCodeAvailableAfter,
        codeInputData: isCodeFresh ? codeInputData : null,
      };
    }
    case 'FULL_RESET_AUTH_FORM':
      return initialState;
    default:
      return state;
  }
}
