import type { StoredProduct } from '../../menu/types';
import type { AppAction } from '../../store/types';
import type { SlotsState } from './types';

export type SlotsAction =
  | { type: 'SET_SLOT_PRODUCT'; payload: StoredProduct }
  | { type: 'SET_SLOT'; payload: { slot: StoredProduct; index: number } }
  | { type: 'CHANGE_ACTIVE_SLOT'; payload: number }
  | { type: 'DROP_ALL_SELECTED' }
  | { type: 'PUT_SLOTS_BACK'; payload: SlotsState }
  | { type: 'COMBINE_RESET'; payload: string };

/** Begins with a product whose slots are empty. */
export const addSlotProduct = (payload: StoredProduct): AppAction => ({ type: 'SET_SLOT_PRODUCT', payload });

/** Puts a dish into a slot. Position 0 means the active slot. */
export const addSlot = (slot: StoredProduct, index = 0): AppAction => ({
  type: 'SET_SLOT',
  payload: { slot, index },
});

export const changeActiveSlot = (payload = 0): AppAction => ({ type: 'CHANGE_ACTIVE_SLOT', payload });

export const dropAllSelected = (): AppAction => ({ type: 'DROP_ALL_SELECTED' });

/** Goes on with a product after another one has been filled. */
export const putSlotsBack = (payload: SlotsState): AppAction => ({ type: 'PUT_SLOTS_BACK', payload });

/** Forgets this product. Another one, which the guest is filling by now, stays. */
export const combineReset = (productId: string): AppAction => ({ type: 'COMBINE_RESET', payload: productId });

declare module '../../store/types' {
  interface FeatureActions {
    slots: SlotsAction;
  }
}
