import { useCallback, useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { alert } from '../../platform/alert';
import { RefreshControl } from '../../platform/refreshControl';
import { scrollsToTop } from '../../platform/scrollsToTop';
import { ProductItem } from '../../product/cards/ProductItem';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { EmptyList } from '../../ui/lists/EmptyList';
import { byId } from '../byId';
import {
  favoriteProductsSelector,
  favoritesLoadingSelector,
  productsSelector,
  stickersSelector,
} from '../selectors';
import type { StoredProduct } from '../types';
import { removeProductFromFavorites, updateFavorites } from './thunks';

interface FavoritesListProps {
  onProductPress: (product: StoredProduct) => void;
  onBuyPress: (product: StoredProduct) => void;
}

export function FavoritesList({ onProductPress, onBuyPress }: FavoritesListProps) {
  const dispatch = useAppDispatch();
  const ids = useAppSelector(favoriteProductsSelector);
  const products = useAppSelector(productsSelector);
  const stickers = useAppSelector(stickersSelector);
  const isLoading = useAppSelector(favoritesLoadingSelector);

  /** Ids of those whose removal is under way. */
  const [leaving, setLeaving] = useState<readonly string[]>([]);

  // A new one at each drawing would have all cards drawn again.
  const askForRemoval = useCallback(
    (id: string, name: string) => {
      const { basic, favorites } = Theme.dictionary;
      const remove = async () => {
        setLeaving((ids) => [...ids, id]);
        await dispatch(removeProductFromFavorites(id));
        setLeaving((ids) => ids.filter((one) => one !== id));
      };
      alert(
        favorites.deleteConfirm,
        favorites.deletePrompt.replace('<PRODUCT_NAME>', () => name),
        [
          { text: basic.cancel, style: 'cancel' },
          { text: basic.delete, style: 'destructive', onPress: remove },
        ],
      );
    },
    [dispatch],
  );

  return (
    <FlatList
      data={ids}
      keyExtractor={(id) => id}
      renderItem={({ item: id, index }) => {
        const product = byId(products, id);
        // It may come back to the menu, and the guest still wants it then.
        if (!product || product.Active === false) return null;
        return (
          <View style={[styles.card, leaving.includes(id) && styles.leaving]}>
            <ProductItem
              product={product}
              index={index}
              stickers={stickers}
              delete
              onLongPress={askForRemoval}
              onProductPress={product.isConstructor ? onBuyPress : onProductPress}
              onBuyPress={onBuyPress}
            />
          </View>
        );
      }}
      ListHeaderComponent={<Header />}
      ListEmptyComponent={<EmptyList text={Theme.dictionary.favorites.empty} style={styles.empty} />}
      refreshControl={
        <RefreshControl
          refreshing={isLoading}
          onRefresh={() => dispatch(updateFavorites())}
          color={Theme.colors.primary}
        />
      }
      scrollsToTop={scrollsToTop}
      contentContainerStyle={styles.list}
    />
  );
}

function Header() {
  const { label, prompt } = Theme.dictionary.favorites;
  return (
    <View style={styles.header}>
      <Text role="heading" style={styles.title}>
        {label}
      </Text>
      <Text style={fonts.title}>{prompt}</Text>
    </View>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  list: { flexGrow: 1, padding: sizes.padding },
  header: { marginBottom: 2 * sizes.padding },
  title: { ...fonts.bigTitle, marginBottom: sizes.padding },
  card: { marginBottom: sizes.padding },
  leaving: { opacity: 0.5, pointerEvents: 'none' },
  empty: { paddingBottom: 150 },
});
