import { readProduct } from '../menu/readers/products';
import type { StoredProduct } from '../menu/types';

/** For tests: a product whose record has these fields, and otherwise only what the server always sends. */
export const productForTest = (id: string, fields: Readonly<Record<string, unknown>>): StoredProduct =>
  readProduct({ ModifiersID: [], NormalImageURL: { Path: '' }, ...fields }, id);
