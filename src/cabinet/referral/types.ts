/** What a guest gives to his friends, and what has come of it. */
export interface ReferralCode {
  /** Without a text the guest has none yet. */
  code: { text?: string; created?: number };
  ordersCount: number;
  ordersSum: number;
}

export interface ReferralState extends ReferralCode {
  /** The restaurant gives nothing for friends, or hasn't said so yet. */
  referralDisabled: boolean;
  /** What the guest is typing. */
  inputText: string;
  loading: boolean;
  /** For the guest: why his code couldn't be had, and why the one that he wants was refused. */
  getError: string | null;
  postError: string | null;
}

declare module '../../store/types' {
  interface RootState {
    referral: ReferralState;
  }
}
