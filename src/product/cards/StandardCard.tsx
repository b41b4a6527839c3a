import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { StickerService } from '../../menu/stickers/StickerService';
import type { StickerMap } from '../../menu/stickers/types';
import type { StoredProduct } from '../../menu/types';
import { Theme } from '../../theme/Theme';
import { PersonalProductMessage } from '../PersonalProductMessage';
import { QuantityRow } from '../QuantityRow';
import { CardSurface } from './CardSurface';
import { lineLimits, smallPictureSize } from './cardSizes';
import { ProductPicture } from './ProductPicture';

export interface StandardCardProps {
  product: StoredProduct;
  /** The card's place in its list: the first pictures are loaded first. */
  index?: number;
  /** All stickers that there are; the card shows its product's. */
  stickers?: StickerMap | null;
  onProductPress?: (product: StoredProduct) => void;
  onLongPress?: (productId: string, title: string) => void;
  /** Only what lies on the card can be pressed. */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

interface StandardCardContent {
  price?: ReactNode;
  hideQuantity?: boolean;
  description: ReactNode;
  /** Below the texts. */
  bottom: ReactNode;
}

/** A card with a small picture and the texts beside it. */
export function StandardCard({
  product,
  index,
  stickers,
  onProductPress,
  onLongPress,
  disabled,
  style,
  price,
  hideQuantity,
  description,
  bottom,
}: StandardCardProps & StandardCardContent) {
  const { GroupProductSmallImageURL, ID, Name, NormalImageURL, PersonalProductMessage: message } = product;
  const [{ width, height }] = useState(smallPictureSize);
  return (
    <CardSurface
      product={product}
      onPress={onProductPress}
      onLongPress={onLongPress && (() => onLongPress(ID, Name))}
      disabled={disabled}
      style={[styles.row, style]}
    >
      <View style={[styles.pictureBox, { width }]}>
        <ProductPicture
          uri={GroupProductSmallImageURL?.Path ?? NormalImageURL.Path}
          index={index}
          nativeID={`image${ID}`}
          style={[styles.picture, { height }]}
        />
        {new StickerService(stickers).getStickersRowByTags(product.Tags, styles.stickers)}
      </View>
      <View style={styles.column}>
        {price}
        <Text numberOfLines={lineLimits.title} style={styles.title}>
          {Name}
        </Text>
        {!hideQuantity && <QuantityRow product={product} style={styles.quantity} />}
        {description}
        <PersonalProductMessage message={message} style={styles.message} textStyle={styles.messageText} />
        <View style={styles.bottom}>{bottom}</View>
      </View>
    </CardSurface>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', padding: 12, gap: 12 },
  // Where two cards share a row, the texts keep their half.
  pictureBox: { maxWidth: '42%' },
  picture: { borderRadius: 8 },
  stickers: { position: 'absolute', top: 2, left: 2, right: 0 },
  column: { flex: 1 },
  title: { ...fonts.title, marginTop: 2 },
  quantity: { marginTop: 2 },
  message: { marginTop: sizes.smallPadding },
  messageText: { fontSize: 10 },
  // The buttons of a row stand at one height.
  bottom: { marginTop: 'auto' },
});
