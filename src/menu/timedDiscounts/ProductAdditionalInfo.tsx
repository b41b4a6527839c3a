import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Theme } from '../../theme/Theme';
import type { StoredProduct } from '../types';

interface ProductAdditionalInfoProps {
  product?: Pick<StoredProduct, 'CanOrderWithDelivery' | 'CanOrderWithPickup'> | null;
  rootStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** Says so when a product can only be delivered, or only be picked up. */
export function ProductAdditionalInfo({ product, rootStyle, textStyle }: ProductAdditionalInfoProps) {
  const delivery = product?.CanOrderWithDelivery ?? false;
  const pickup = product?.CanOrderWithPickup ?? false;
  if (delivery === pickup) return null;
  const { deliveryOnly, selfServiceOnly } = Theme.dictionary.cartItem;
  return (
    <View style={rootStyle}>
      <Text style={[styles.text, textStyle]}>{delivery ? deliveryOnly : selfServiceOnly}</Text>
    </View>
  );
}

const styles = StyleSheet.create({ text: { ...Theme.fonts.caption, fontWeight: 'bold' } });
