import type { StoredProduct } from '../../menu/types';
import type { AppAction } from '../../store/types';
import type { Side } from './types';

export type HalvesAction =
  | { type: 'SET_HALVES_SLOT_ITEM'; payload: { slot: StoredProduct | null; side: Side; productId: string } }
  | { type: 'RESET_HALVES'; payload: string };

/** @param productId the product that the half belongs to */
export const setSlotItem = (slot: StoredProduct | null, side: Side, productId: string): AppAction => ({
  type: 'SET_HALVES_SLOT_ITEM',
  payload: { slot, side, productId },
});

/** Forgets the halves of this product. Those of another one, which the guest is choosing by now, stay. */
export const resetSelectedHalves = (productId: string): AppAction => ({
  type: 'RESET_HALVES',
  payload: productId,
});

declare module '../../store/types' {
  interface FeatureActions {
    halves: HalvesAction;
  }
}
