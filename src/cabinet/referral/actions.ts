import type { AppAction } from '../../store/types';
import type { ReferralCode } from './types';

export type ReferralAction =
  | {
      type:
        | 'GET_REFERRAL_CODE_START'
        | 'POST_REFERRAL_CODE_START'
        | 'SET_REFERRAL_CODE_DISABLED'
        | 'RESET_REFERRAL_ERROR';
    }
  /** Null: the guest has no code yet. */
  | { type: 'GET_REFERRAL_CODE_SUCCESS'; payload: ReferralCode | null }
  | { type: 'POST_REFERRAL_CODE_SUCCESS'; payload: ReferralCode }
  | {
      type: 'GET_REFERRAL_CODE_ERROR' | 'POST_REFERRAL_CODE_ERROR' | 'CHANGE_REFERRAL_INPUT';
      payload: string;
    };

export const changeInputText = (text: string): AppAction => ({
  type: 'CHANGE_REFERRAL_INPUT',
  payload: text,
});

export const resetReferralError = (): AppAction => ({ type: 'RESET_REFERRAL_ERROR' });

declare module '../../store/types' {
  interface FeatureActions {
    referral: ReferralAction;
  }
}
