/** Whether and how far the guest may pay a part of the order with points, as the server last said. */
export interface PartialPayInfo {
  /** Why it isn't possible now. */
  message: string;
  description?: string;
  /** The restaurant offers it. */
  enabled: boolean;
  /** Points that this cart takes at most. */
  maxBoundary: number;
  /** Points that the guest has. */
  totalPoints: number;
  /** It is possible now. */
  allowed: boolean;
  /** The server knows how many points the guest has. */
  balanceInitialized: boolean;
  /** What points pay for still counts towards minimum sums; so it does until the server says otherwise. */
  countBonusInMinSum?: boolean;
}

/** The cart after the last change of the points in use. */
export interface PartialPayCartState {
  partialPayPoints?: number;
}

export interface PartialPayState extends PartialPayInfo {
  /** Empty until the guest has used points in this run. */
  cartState: PartialPayCartState;
}

declare module '../../store/types' {
  interface RootState {
    partialPay: PartialPayState;
  }
}
