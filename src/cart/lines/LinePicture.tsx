import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ImageService } from '../../core/ImageService';
import { ProductPicture } from '../../product/cards/ProductPicture';
import { Theme } from '../../theme/Theme';
import type { CartProduct } from '../types';
import { lineStyles } from './lineStyles';

/** The dish, and over it whether it can still be had. */
export const LinePicture = memo(function LinePicture({ line }: { line: CartProduct }) {
  const { cartItem } = Theme.dictionary;
  const uri = ImageService.getInstance().getCartProductImage(line.Product.NormalImageURL);
  if (!uri) console.warn('cart item image not found');
  return (
    <View style={lineStyles.image}>
      <ProductPicture uri={uri} style={StyleSheet.absoluteFill} />
      {line.Removed ? (
        <Veil text={cartItem.removed} size={11} />
      ) : (
        line.Active === false && <Veil text={cartItem.unavailable} size={9} />
      )}
    </View>
  );
});

const Veil = ({ text, size }: { text: string; size: number }) => (
  <View style={styles.veil}>
    <Text style={[styles.state, { fontSize: size }]}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  state: { ...Theme.fonts.title, fontWeight: '700', color: 'white' },
});
