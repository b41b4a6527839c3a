import type { MultipleGift } from './types';

export type MultipleGiftsAction =
  | { type: 'CHECK_OFFERS_STATE_SUCCESS'; payload: boolean }
  | { type: 'GET_MULTIPLE_GIFTS_START' }
  | {
      type: 'GET_MULTIPLE_GIFTS_SUCCESS';
      payload: readonly MultipleGift[];
      /** The gift that is in the cart already. */
      selectedGiftId?: string;
    }
  | { type: 'GET_MULTIPLE_GIFTS_ERROR'; payload: string };

declare module '../../store/types' {
  interface FeatureActions {
    multipleGifts: MultipleGiftsAction;
  }
}
