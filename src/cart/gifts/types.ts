export interface GiftsState {
  /** The restaurant gives nothing for the order's sum. */
  giftsDisabled: boolean;
}

declare module '../../store/types' {
  interface RootState {
    gifts: GiftsState;
  }
}
