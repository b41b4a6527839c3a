/*
 * Declares the two outcomes of reading promotions and adds them to the store's actions by
 * declaration merging.
 */
import type { PromoAction } from './types';

export type PromotionsAction =
  | { type: 'FETCH_ACTIONS_SUCCESS'; banners: readonly PromoAction[]; activeActions: readonly PromoAction[] }
  | { type: 'FETCH_ACTIONS_ERROR'; payload: string };

declare module '../../store/types' {
  interface FeatureActions {
    promotions: PromotionsAction;
  }
}
