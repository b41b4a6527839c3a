import { memo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { StoredProduct } from '../../menu/types';
import { Theme } from '../../theme/Theme';
import { ProductDiscountPrice } from '../prices/ProductDiscountPrice';
import { BuyButton } from './BuyButton';
import { DeleteCross } from './DeleteCross';
import { ProductDescription } from './ProductDescription';
import { StandardCard, type StandardCardProps } from './StandardCard';

export interface ProductItemProps extends StandardCardProps {
  /** Decides what buying means for this product. */
  onBuyPress?: (product: StoredProduct, count: number) => void;
  /** Shows a cross that does what a long press does. */
  delete?: boolean;
  /** In place of the buy button. */
  bottomComponent?: ReactNode;
}

/** The usual card of a product. It has no outer margins. */
export const ProductItem = memo(function ProductItem(props: ProductItemProps) {
  return <ProductCard {...props} description={<ProductDescription product={props.product} />} />;
});

export function ProductCard({
  onBuyPress,
  delete: hasDelete,
  bottomComponent,
  ...card
}: ProductItemProps & { description: ReactNode }) {
  const { onLongPress, product } = card;
  const onDeletePress = hasDelete ? () => onLongPress?.(product.ID, product.Name) : undefined;
  const isCovered = product.InStopList || product.DisabledOnTerminal;
  const buyButton = (
    <BuyButton product={product} onPress={() => onBuyPress?.(product, 1)} style={styles.button} />
  );
  return (
    <>
      <StandardCard
        {...card}
        price={
          <ProductDiscountPrice product={product} onDeletePress={isCovered ? undefined : onDeletePress} />
        }
        bottom={product.InStopList ? null : (bottomComponent ?? buyButton)}
      />
      {isCovered && onDeletePress && <DeleteCross onPress={onDeletePress} style={styles.crossOnCover} />}
    </>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-start', marginTop: (Theme.sizes.padding * 2) / 3 },
  // The cover of what can't be ordered takes all presses below it.
  crossOnCover: { position: 'absolute', top: 12, right: 12, zIndex: 102 },
});
