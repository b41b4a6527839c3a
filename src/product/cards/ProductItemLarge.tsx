/*
 * Draws a product as a wide picture above its texts, price and buy button, all inside a
 * `CardSurface`. `ProductItemLarge` supplies the usual description, while `LargeProductCard`
 * accepts any, so other cards can share the layout. A press on the surface goes to
 * `onProductPress`, one on the buy button to `onBuyPress` with a count of 1.
 */
import { memo, type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { StickerService } from '../../menu/stickers/StickerService';
import { Theme } from '../../theme/Theme';
import { ProductDiscountPrice } from '../prices/ProductDiscountPrice';
import { QuantityRow } from '../QuantityRow';
import { BuyButton } from './BuyButton';
import { CardSurface } from './CardSurface';
import { largePictureShape } from './cardSizes';
import { ProductDescription } from './ProductDescription';
import type { ProductItemProps } from './ProductItem';
import { ProductPicture } from './ProductPicture';

/** The card with a wide picture. Where restaurants choose it, it takes the place of `ProductItem`. */
export const ProductItemLarge = memo(function ProductItemLarge(props: ProductItemProps) {
  return <LargeProductCard {...props} description={<ProductDescription product={props.product} />} />;
});

/** It keeps its buy button in place of a `bottomComponent`, and can always be pressed. */
export function LargeProductCard({
  product,
  index,
  stickers,
  onProductPress,
  onBuyPress,
  onLongPress,
  delete: hasDelete,
  description,
}: ProductItemProps & { description: ReactNode }) {
  const { ID, Name, NormalImageURL, Tags } = product;
  // The function itself is passed, so React calls it once, on mount, and the shape stays the same
  // through later renders.
  const [pictureShape] = useState(largePictureShape);
  // The surface gets no long press here: `onLongPress` is reached only through `onDeletePress`,
  // which is set only with `delete`. The stickers come after the picture and are positioned
  // absolutely, so they lie over it and take no space from the texts.
  return (
    <CardSurface product={product} onPress={onProductPress}>
      <ProductPicture uri={NormalImageURL.Path} index={index} style={[styles.picture, pictureShape]} />
      {new StickerService(stickers).getStickersRowByTags(Tags, styles.stickers)}
      <View style={styles.texts}>
        <Text style={styles.title}>{Name}</Text>
        {description}
        <View style={styles.row}>
          <View style={styles.left}>
            <QuantityRow product={product} />
            <ProductDiscountPrice
              product={product}
              onDeletePress={hasDelete ? () => onLongPress?.(ID, Name) : undefined}
            />
          </View>
          <BuyButton product={product} onPress={() => onBuyPress?.(product, 1)} />
        </View>
      </View>
    </CardSurface>
  );
}

const { fonts, radius, sizes } = Theme;

/**
 * Only the picture's upper corners are rounded, to match the card's. `texts` and `row` both grow,
 * so in a card stretched to its neighbour's height the price and the button stay at the bottom.
 */
const styles = StyleSheet.create({
  picture: {
    width: '100%',
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
  },
  stickers: { position: 'absolute', top: sizes.halfPadding, left: sizes.halfPadding, right: 0 },
  texts: { flexGrow: 1, padding: sizes.padding },
  title: { ...fonts.title, fontSize: 18 },
  row: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: sizes.halfPadding,
    marginTop: sizes.padding,
  },
  left: { flex: 1, gap: sizes.smallPadding },
});
