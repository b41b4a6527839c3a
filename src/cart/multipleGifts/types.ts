/** One of several dishes, of which the guest may have one as a gift. */
export interface MultipleGift {
  GiftProductID: string;
}

export interface MultipleGiftsState {
  /** The guest may choose a gift now. */
  enabled: boolean;
  gifts: readonly MultipleGift[] | null;
  loading: boolean;
  /** Why the gifts couldn't be read the last time. */
  error: string | null;
  /** The gift that is in the cart already. */
  selectedId?: string;
}

declare module '../../store/types' {
  interface RootState {
    multipleGifts: MultipleGiftsState;
  }
}
