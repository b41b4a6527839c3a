/*
 * Shows one dish, found in the store by the route's `productId`, as a scrolling column with a
 * picture above a card of texts. The selector's result may be the product itself or a record that
 * holds it under `Product`, so it is reduced to the product before anything is drawn. What has no
 * `NormalImageURL` ends in an empty `PlainScreen`.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { productSelector } from '../menu/selectors';
import { useAppSelector } from '../store/hooks';
import { Theme } from '../theme/Theme';
import { PlainScreen } from '../ui/screens/PlainScreen';
import { Image } from '../ui/widgets/Image';
import { ProductDiscountPrice } from './prices/ProductDiscountPrice';

/** In points. On wide screens a picture over the whole width would leave no room for the rest. */
const WIDEST = 560;

interface ProductPreviewProps {
  route: { params: { productId: string } };
}

/** A look at a dish: its picture, name, price and what is in it. */
export function ProductPreviewScreen({ route }: ProductPreviewProps) {
  const record = useAppSelector((state) => productSelector(state, route.params.productId));
  // Anything without a `Product` key, undefined included, passes through unchanged and is judged
  // by the next line.
  const product = record && 'Product' in record ? record.Product : record;
  if (!product || !('NormalImageURL' in product)) return <PlainScreen />;
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <Image source={{ uri: product.NormalImageURL.Path }} style={styles.picture} index={0} />
      <View style={styles.card}>
        <Text style={Theme.fonts.bigTitle}>{product.Name}</Text>
        <ProductDiscountPrice product={product} />
        {!!product.Description && <Text style={Theme.fonts.description}>{product.Description}</Text>}
      </View>
    </ScrollView>
  );
}

const { radius, shadow, sizes, uiColors, colors } = Theme;

/**
 * The column takes the full width up to 560 points and is centred beyond that. The picture's
 * height follows from its width: 320 wide makes 200 high.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  content: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: WIDEST,
    padding: sizes.padding,
    gap: sizes.padding,
  },
  picture: { width: '100%', aspectRatio: 1.6, borderRadius: radius.card },
  card: {
    ...shadow,
    gap: sizes.halfPadding,
    padding: sizes.padding,
    borderRadius: radius.card,
    backgroundColor: uiColors.card,
  },
});
