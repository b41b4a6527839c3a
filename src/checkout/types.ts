export interface OrderState {
  /** Server clock minus device clock, in ms. */
  diff: number | null;
  /** Shown once by the order screen. */
  averageDelayMessage: string;
}
