/*
 * Holds the chosen halves of one product at a time, with the id of the product that they belong
 * to.
 */
import type { AppAction } from '../../store/types';
import { type HalvesState, sides } from './types';

const initialState: HalvesState = { productId: null, leftSlot: null, rightSlot: null };

export function HalvesReducer(state = initialState, action: AppAction): HalvesState {
  switch (action.type) {
    case 'SET_HALVES_SLOT_ITEM': {
      const { productId, side, slot } = action.payload;
      // The first half for another product starts from empty sides, so halves of two products
      // never mix.
      const own = state.productId === productId ? state : { ...initialState, productId };
      return side === sides.RIGHT ? { ...own, rightSlot: slot } : { ...own, leftSlot: slot };
    }
    case 'RESET_HALVES':
      return state.productId === action.payload ? initialState : state;
    default:
      return state;
  }
}
