import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { byId } from '../../menu/byId';
import { productsSelector, stickersSelector } from '../../menu/selectors';
import type { StoredProduct } from '../../menu/types';
import { getProductComponent } from '../../product/cards/getProductComponent';
import { useAppSelector } from '../../store/hooks';
import { isPadSelector } from '../../store/selectors';
import { Theme } from '../../theme/Theme';
import { EmptyList } from '../../ui/lists/EmptyList';
import { LazyFlatList } from '../../ui/lists/LazyFlatList';
import { ListItem } from '../../ui/widgets/ListItem';

interface PointsProductsProps {
  onItemPress: (product: StoredProduct) => void;
  onAddToCartPress: (product: StoredProduct) => void;
  onScrollBeginDrag: () => void;
  onScrollEndDrag: () => void;
  onMomentumScrollBegin: () => void;
  onMomentumScrollEnd: () => void;
}

/** What is sold for points, in the order of the server. */
export function PointsProducts({ onItemPress, onAddToCartPress, ...scrolling }: PointsProductsProps) {
  const products = usePointsProducts();
  const stickers = useAppSelector(stickersSelector);
  const columns = useAppSelector(isPadSelector) ? 2 : 1;
  if (products.length === 0) return <EmptyList text={Theme.dictionary.cabinet.pointMenuEmpty} />;

  const Card = getProductComponent();
  return (
    <LazyFlatList
      // A list can't change its columns.
      key={columns}
      numColumns={columns}
      data={products}
      pageItemsCount={PAGE}
      keyExtractor={({ ID }) => ID}
      renderItem={({ item, index }) => (
        <ListItem index={index}>
          <Card
            product={item}
            index={index}
            stickers={stickers}
            onProductPress={onItemPress}
            onBuyPress={onAddToCartPress}
          />
        </ListItem>
      )}
      showsVerticalScrollIndicator={false}
      containerStyle={styles.content}
      {...scrolling}
    />
  );
}

/** The records of today's menu: it may have been read again since the restaurant named the products. */
function usePointsProducts(): readonly StoredProduct[] {
  const presents = useAppSelector(({ data }) => data.presents);
  const products = useAppSelector(productsSelector);
  return useMemo(() => (presents ?? []).flatMap((id) => byId(products, id) ?? []), [presents, products]);
}

const PAGE = 12;

const { sizes } = Theme;

const styles = StyleSheet.create({
  // Clear of the balance that floats over the list.
  content: { paddingTop: 4 * sizes.padding, paddingBottom: 100 },
});
