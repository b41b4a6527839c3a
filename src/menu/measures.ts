import { Theme } from '../theme/Theme';
import type { MenuProduct } from './types';

/** The word for a unit that the server knows by its code; grams for codes that we don't know. */
function unitName(measure?: number): string {
  const { gram, kilo, liter, piece, portion } = Theme.dictionary.measure;
  return ['', kilo, liter, piece, portion][measure ?? -1] ?? gram;
}

/** @param measure the server's code of the unit; grams without it */
const getMeasureString = (amount: number, measure?: number): string => `${amount} ${unitName(measure)}`;

/** The product's quantity in its own unit, or else its weight. */
export function getProductMeasureString(
  product?: Partial<Pick<MenuProduct, 'Quantity' | 'Measure' | 'Weight'>> | null,
): string {
  if (product?.Quantity) return getMeasureString(product.Quantity, product.Measure);
  return product?.Weight ? getMeasureString(product.Weight) : '';
}
