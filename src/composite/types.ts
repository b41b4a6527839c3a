import type { ImageRef } from '../core/pictures';

/** How a composite product is put together; decides the screen that opens it. */
export const CombineTypes = { Quarter: 'Quarter', Halves: 'Half', Empty: 'Empty', Lunch: 'Lunch' } as const;
export type CombineTypes = (typeof CombineTypes)[keyof typeof CombineTypes];

export interface ProductSlot {
  ID: string;
  /** Shown while nothing is chosen for the slot. */
  Name: string;
  IsRequired: boolean;
  /** In display order. */
  ValidProductsIds: readonly string[];
  Image?: ImageRef;
  /** Goes before `Image` when its path is not empty. */
  ImageMobile?: ImageRef;
}
