import { StyleSheet, Text, View } from 'react-native';
import { ImageService } from '../../core/ImageService';
import { money } from '../../core/money';
import { productsSelector } from '../../menu/selectors';
import { ProductPicture } from '../../product/cards/ProductPicture';
import { LeftOut } from '../../product/LeftOut';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { CardView } from '../../ui/widgets/CardView';
import type { OrderProduct } from './orderInformation';

/** In points. */
const PICTURE = 50;

/** The dishes of an order. */
export function OrderInfoProducts({ products }: { products: readonly OrderProduct[] }) {
  if (products.length === 0) {
    return (
      <CardView contentStyle={styles.empty}>
        <Text style={fonts.error}>{Theme.dictionary.order.productsNotFound}</Text>
      </CardView>
    );
  }
  return (
    <View role="list" style={styles.list}>
      {products.map((product, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same dish may stand in several lines, which keep their places
        <OrderInfoProductItem key={`${product.id} ${position}`} product={product} />
      ))}
    </View>
  );
}

function OrderInfoProductItem({ product }: { product: OrderProduct }) {
  const { count, image, modifiers, optionId, priceFullModified, removedModifiers } = product;
  const option = useAppSelector((state) => productsSelector(state)[optionId]);
  const { order, product: texts } = Theme.dictionary;
  return (
    <CardView>
      <View role="listitem" style={styles.line}>
        <ProductPicture uri={ImageService.getInstance().getCartProductImage(image)} style={styles.picture} />
        <View style={styles.content}>
          <Text style={styles.name}>{(option && 'Name' in option && option.Name) || product.name}</Text>
          {removedModifiers.length > 0 && <LeftOut names={removedModifiers} style={fonts.caption} />}
          {modifiers.map((modifier) => (
            <Text key={modifier.name} style={fonts.caption}>{`${modifier.count} x ${modifier.name}`}</Text>
          ))}
          <View style={styles.columns}>
            <Column title={texts.priceForOne} value={money(priceFullModified)} />
            <Column isWide title={texts.amount} value={`${count} ${order.itemCount}`} />
            <Column title={texts.priceSum} value={money(priceFullModified * count)} />
          </View>
        </View>
      </View>
    </CardView>
  );
}

/** @param props.isWide a long title has room on narrow phones too */
const Column = ({ isWide, title, value }: { isWide?: boolean; title: string; value: string }) => (
  <View style={[styles.column, isWide && styles.wideColumn]}>
    <Text style={styles.columnTitle}>{title}</Text>
    <Text style={styles.columnValue}>{value}</Text>
  </View>
);

const { fonts, radius, sizes } = Theme;

const styles = StyleSheet.create({
  empty: { padding: sizes.padding },
  list: { gap: sizes.halfPadding },
  line: { flexDirection: 'row', gap: sizes.padding, padding: sizes.padding },
  picture: { width: PICTURE, height: PICTURE, borderRadius: radius.card },
  content: { flex: 1, gap: 2 },
  name: { ...fonts.title, fontSize: 15 },
  columns: { flexDirection: 'row', gap: sizes.smallPadding, marginTop: sizes.smallPadding },
  column: { flex: 1 },
  wideColumn: { flex: 1.2 },
  columnTitle: { ...fonts.caption, fontSize: 11 },
  columnValue: { ...fonts.description, color: fonts.title.color },
});
