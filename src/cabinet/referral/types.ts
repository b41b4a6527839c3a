export interface ReferralState {
  referralDisabled: boolean;
}
