import { type StyleProp, Text, type TextStyle } from 'react-native';
import { getProductMeasureString } from '../menu/measures';
import { getCheapestProductOption } from '../menu/prices';
import { type PricedRecord, ShowProductInfo, type StoredOption } from '../menu/types';
import { Theme } from '../theme/Theme';

interface QuantityRowProps {
  product: PricedRecord;
  /** The option that the guest has chosen. */
  activeOption?: StoredOption | null;
  style?: StyleProp<TextStyle>;
}

/** How much of the product there is. */
export function QuantityRow({ product, activeOption, style }: QuantityRowProps) {
  const text = quantityText(product, activeOption);
  return text ? <Text style={[Theme.fonts.caption, style]}>{text}</Text> : null;
}

const hasQuantity = ({ Quantity, Weight }: PricedRecord): boolean => Boolean(Quantity || Weight);

/** That of the option, where the product says so; until one is chosen, that of the cheapest. */
export function quantityText(product: PricedRecord, activeOption?: StoredOption | null): string {
  if (product.ShowProductInfo !== ShowProductInfo.Default) {
    if (activeOption && hasQuantity(activeOption.Product))
      return getProductMeasureString(activeOption.Product);
    const cheapest = product.HasOptions && getCheapestProductOption(product)?.Product;
    if (cheapest && hasQuantity(cheapest)) {
      return `${Theme.dictionary.measure.from} ${getProductMeasureString(cheapest)}`;
    }
  }
  return getProductMeasureString(product);
}
