import type { AppAction } from '../../store/types';
import type { PartialPayCartState, PartialPayInfo } from './types';

export type PartialPayAction =
  | { type: 'BONUS_SYSTEM_SET_INFO'; payload: PartialPayInfo }
  | { type: 'SET_PARTIAL_PAY_CART_STATE'; payload: PartialPayCartState }
  | { type: 'CHECK_PARTIAL_PAY_LIMIT' }
  | { type: 'BONUS_SYSTEM_UPDATE_USER_PARTIAL_POINTS_INFO' };

/** Has the points in use lowered to what the cart takes now. */
export const checkPartialPayLimit = (): AppAction => ({ type: 'CHECK_PARTIAL_PAY_LIMIT' });

/** Asks anew how far a signed-in guest may pay with points. */
export const updateUserPartialPointsInfo = (): AppAction => ({
  type: 'BONUS_SYSTEM_UPDATE_USER_PARTIAL_POINTS_INFO',
});

declare module '../../store/types' {
  interface FeatureActions {
    partialPay: PartialPayAction;
  }
}
