import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { money } from '../../../core/money';
import { isInStock } from '../../../menu/options';
import type { StoredProduct } from '../../../menu/types';
import { StopListOverlay } from '../../../product/StopListOverlay';
import { getHexOpacity } from '../../../theme/opacity';
import { Theme } from '../../../theme/Theme';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { CardView } from '../../../ui/widgets/CardView';
import { Icon } from '../../../ui/widgets/Icon';
import { Image } from '../../../ui/widgets/Image';

/** In points. */
const LEAST_IMAGE_HEIGHT = 120;

/** Of its width: wide screens show more of the dish than a strip. */
const IMAGE_SHARE = 0.6;

interface SlotProductListItemProps {
  product: StoredProduct;
  width: number;
  /** It is the slot's dish. */
  isChosen: boolean;
  onItemPress: (product: StoredProduct) => void;
  onItemNamePress: (product: StoredProduct) => void;
}

/** Its picture chooses the dish, its name tells more of it. */
export const SlotProductListItem = memo(function SlotProductListItem({
  product,
  width,
  isChosen,
  onItemPress,
  onItemNamePress,
}: SlotProductListItemProps) {
  const price = money(product.PriceToPay ?? 0);
  const height = Math.max(LEAST_IMAGE_HEIGHT, IMAGE_SHARE * width);
  return (
    <CardView rootStyle={[styles.cell, { width }]}>
      <View>
        <PressSurface
          hitSlop={0}
          iosOpacity={0.8}
          role="radio"
          checked={isChosen}
          disabled={!isInStock(product)}
          accessibilityLabel={`${product.Name}, ${price}`}
          onPress={() => onItemPress(product)}
        >
          <Image source={{ uri: product.NormalImageURL.Path }} style={{ height }} />
          <Text style={styles.price}>{price}</Text>
          {isChosen && (
            <View style={styles.mark}>
              <Icon name="ios-checkmark" size={52} color="#fff" />
            </View>
          )}
        </PressSurface>
        <StopListOverlay product={product} style={styles.soldOut} />
      </View>
      <PressSurface
        hitSlop={0}
        accessibilityLabel={`${Theme.dictionary.product.ingredients}: ${product.Name}`}
        onPress={() => onItemNamePress(product)}
        style={styles.nameRow}
      >
        <Text numberOfLines={1} style={styles.name}>
          {product.Name}
        </Text>
        <Icon name="information-circle" size={20} color={fonts.caption.color} />
      </PressSurface>
    </CardView>
  );
});

const { colors, fonts, radius, sizes } = Theme;

const styles = StyleSheet.create({
  cell: { padding: sizes.halfPadding },
  price: {
    position: 'absolute',
    top: sizes.halfPadding,
    right: sizes.halfPadding,
    paddingVertical: 2,
    paddingHorizontal: sizes.halfPadding,
    borderRadius: radius.card,
    overflow: 'hidden',
    fontSize: 12,
    color: '#fff',
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  mark: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.success,
    backgroundColor: getHexOpacity(colors.success, 20),
  },
  // The card cuts its own corners.
  soldOut: { borderRadius: 0 },
  nameRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.smallPadding,
    padding: sizes.halfPadding,
  },
  name: { ...fonts.title, flex: 1, fontSize: 14 },
});
