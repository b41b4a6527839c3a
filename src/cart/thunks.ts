import type { AppThunk } from '../store/types';

export interface AddToCartParams {
  productId: string;
  productName: string;
  option?: string;
  count?: number;
  /** Counts by modifier id. */
  modifiers?: Readonly<Record<string, number>>;
}

/** Tells the guest how it went. */
export const addProductToCart =
  (_params: AddToCartParams): AppThunk =>
  async () => {};
