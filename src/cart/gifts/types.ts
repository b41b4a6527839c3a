/** What a guest may take once his order comes to a certain sum. */
export interface RangedGift {
  /** A dish, or an option of one. The cart line of the gift carries it as `ProductID`. */
  GiftProductID: string;
  /** The dish, where the gift is an option; otherwise the empty GUID or nothing. */
  GiftBaseProductID?: string;
  AvailableFromCartSum: number;
}

/** The gifts that come with the same sum, in the server's order. */
export interface GiftRange {
  sum: number;
  gifts: readonly RangedGift[];
}

export interface GiftsState {
  /** By rising sums. */
  gifts: readonly GiftRange[];
  /** The restaurant gives nothing for the order's sum, or hasn't said yet. */
  giftsDisabled: boolean;
  /** The sheet with the sums is open. */
  showRangeGiftsSelect: boolean;
  /** A gift is on its way into the cart. */
  addGiftInProgress: boolean;
}

declare module '../../store/types' {
  interface RootState {
    gifts: GiftsState;
  }
}
