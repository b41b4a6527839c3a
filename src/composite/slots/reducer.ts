import { byId } from '../../menu/byId';
import type { ById, StoredProduct } from '../../menu/types';
import type { AppAction } from '../../store/types';
import { getDishesToHave, getWhole, isComplete } from './composition';
import type { SlotChoices, SlotsState } from './types';

const initialState: SlotsState = {
  product: null,
  slots: [],
  activeSlot: 0,
  isValid: false,
  allSelected: false,
};

export function slotsReducer(state = initialState, action: AppAction): SlotsState {
  switch (action.type) {
    case 'SET_SLOT_PRODUCT': {
      const { payload: product } = action;
      return { ...initialState, product, slots: getWhole(product).slots.map(() => undefined) };
    }
    case 'SET_SLOT': {
      const { slot, index } = action.payload;
      const position = index || state.activeSlot;
      const filled = withChoices(
        state,
        state.slots.map((chosen, at) => (at === position ? slot : chosen)),
      );
      const firstEmpty = filled.slots.findIndex((chosen) => !chosen);
      return firstEmpty < 0
        ? { ...filled, allSelected: true }
        : { ...filled, allSelected: false, activeSlot: firstEmpty };
    }
    case 'CHANGE_ACTIVE_SLOT':
      return { ...state, activeSlot: action.payload };
    case 'DROP_ALL_SELECTED':
      return { ...state, allSelected: false };
    case 'PUT_SLOTS_BACK':
      return action.payload;
    case 'COMBINE_RESET':
      return state.product?.ID === action.payload ? initialState : state;
    case 'DATA_FETCH_SUCCESS':
      return keepOffered(state, action.products);
    default:
      return state;
  }
}

const withChoices = (state: SlotsState, slots: SlotChoices): SlotsState => ({
  ...state,
  slots,
  isValid: state.product !== null && slots.some(Boolean) && isComplete(getWhole(state.product).slots, slots),
});

/** The dishes as the menu has them now. One that can't be had any more leaves its slot empty. */
export function keepOffered(state: SlotsState, products: ById<StoredProduct>): SlotsState {
  const product = byId(products, state.product?.ID);
  if (!product) return state;
  const choices = getWhole(product).slots.map((slot, position) =>
    getDishesToHave(slot, products).find(({ ID }) => ID === state.slots[position]?.ID),
  );
  return withChoices({ ...state, product }, choices);
}
