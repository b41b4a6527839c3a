import type { ImageRef } from '../../core/pictures';

/** Cutlery, a sauce or the like, which the restaurant offers beside the cart. */
export interface AdditionalProduct {
  /** Cart lines of this extra carry it as `ProductID`. */
  AdditionalProductId: string;
  Product: {
    Name: string;
    /** Of one piece. */
    Price: number;
    SmallImageURL?: ImageRef;
    Description: string;
  };
  DefaultCount: number;
  /** Pieces that cost nothing. */
  FreeCount: number;
}

export interface AdditionalProductsState {
  products: readonly AdditionalProduct[];
}

declare module '../../store/types' {
  interface RootState {
    additionalProducts: AdditionalProductsState;
  }
}
