import { StyleSheet, Text, View } from 'react-native';
import { money } from '../../../core/money';
import type { StoredProduct } from '../../../menu/types';
import { Theme } from '../../../theme/Theme';

/** What a dish is made of. */
export function SlotProductInfo({ product }: { product: StoredProduct }) {
  return (
    <View style={styles.root}>
      <View style={styles.topLine}>
        <Text role="heading" style={[styles.title, styles.name]}>
          {product.Name}
        </Text>
        <Text style={styles.title}>{money(product.PriceToPay ?? 0)}</Text>
      </View>
      <Text style={fonts.description}>
        <Text style={styles.label}>{`${Theme.dictionary.product.ingredients}: `}</Text>
        {product.Description}
      </Text>
    </View>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  root: { minHeight: 150, padding: sizes.padding, gap: sizes.padding },
  topLine: { flexDirection: 'row', justifyContent: 'space-between', gap: sizes.padding },
  title: { ...fonts.bigTitle, fontSize: 18 },
  name: { flexShrink: 1, maxWidth: '85%' },
  label: { ...fonts.bigTitle, fontSize: 14 },
});
