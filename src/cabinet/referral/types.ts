export interface ReferralState {
  referralDisabled: boolean;
}

declare module '../../store/types' {
  interface RootState {
    referral: ReferralState;
  }
}
