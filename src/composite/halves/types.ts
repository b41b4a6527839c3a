import type { StoredProduct } from '../../menu/types';

/** A side is also the position of the slot that it fills. */
export const sides = { LEFT: 0, RIGHT: 1 } as const;
export type Side = (typeof sides)[keyof typeof sides];

/** The halves that the guest sees in front of him. */
export interface HalvesState {
  /** The product that they make up; none while nothing is chosen. */
  productId: string | null;
  leftSlot: StoredProduct | null;
  rightSlot: StoredProduct | null;
}

declare module '../../store/types' {
  interface RootState {
    halves: HalvesState;
  }
}
