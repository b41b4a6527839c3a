import { memo } from 'react';
import { getProductPrice } from '../../menu/prices';
import { priceModifiedSelector } from '../../menu/selectors';
import type { PricedRecord } from '../../menu/types';
import { useAppSelector, useSettings } from '../../store/hooks';
import { DiscountPriceView } from './DiscountPriceView';
import { OptionDiscountPriceView } from './OptionDiscountPriceView';

interface ProductDiscountPriceProps {
  product: PricedRecord;
  onDeletePress?: () => void;
}

/** What a product costs this guest now. */
export const ProductDiscountPrice = memo(function ProductDiscountPrice({
  product,
  onDeletePress,
}: ProductDiscountPriceProps) {
  useSettings();
  const price = getProductPrice(useAppSelector(priceModifiedSelector), product);
  return <DiscountPriceView {...price} onDeletePress={onDeletePress} />;
});

interface OptionDiscountPriceProps {
  /** The option's record. */
  product: PricedRecord;
  /** The product that offers the option. */
  baseProduct: PricedRecord;
}

/** What a product costs this guest with one of its options. */
export const OptionDiscountPrice = memo(function OptionDiscountPrice({
  product,
  baseProduct,
}: OptionDiscountPriceProps) {
  useSettings();
  const price = getProductPrice(useAppSelector(priceModifiedSelector), baseProduct, product.ID);
  return <OptionDiscountPriceView {...price} />;
});
