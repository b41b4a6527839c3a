import type { StoredProduct } from '../../menu/types';

/** What goes into the cart in one request: a whole, and the dishes that fill its slots. */
export interface SlotsCartRequest {
  /** Of the filled slots only. */
  slots: readonly { ID: string; ProductID: string; OptionID: string }[];
  product: { productID: string; optionID: string; count: number };
}

/** By the position of the slot. */
export type SlotChoices = readonly (StoredProduct | undefined)[];

/** The product that the guest is filling slot by slot. */
export interface SlotsState {
  product: StoredProduct | null;
  slots: SlotChoices;
  /** The position of the slot that the next dish goes into. */
  activeSlot: number;
  /** Something has been chosen, and nothing that must be chosen is missing. */
  isValid: boolean;
  /** A choice has left no slot empty. */
  allSelected: boolean;
}

declare module '../../store/types' {
  interface RootState {
    slots: SlotsState;
  }
}
