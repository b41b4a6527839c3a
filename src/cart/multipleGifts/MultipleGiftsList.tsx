import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { StoredProduct } from '../../menu/types';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { ErrorScreen } from '../../ui/widgets/ErrorScreen';
import { Loader } from '../../ui/widgets/Loader';
import { addGift } from '../addGift';
import { useCartChange } from '../useCartChange';
import { MultipleGiftItem } from './MultipleGiftItem';
import { giftProductsSelector, isGiftsLoadingSelector, selectedGiftIdSelector } from './selectors';
import { checkMultipleGiftsState } from './thunks';

export function MultipleGiftsList({ onGiftTaken }: { onGiftTaken: () => void }) {
  const dispatch = useAppDispatch();
  const products = useAppSelector(giftProductsSelector);
  const selectedId = useAppSelector(selectedGiftIdSelector);
  const isLoading = useAppSelector(isGiftsLoadingSelector);
  const [isAsking, setIsAsking] = useState(false);
  const [isAdding, follow] = useCartChange();

  if (products.length === 0) {
    if (isLoading || isAsking) return <Loader />;
    const askAgain = async () => {
      setIsAsking(true);
      await dispatch(checkMultipleGiftsState());
      setIsAsking(false);
    };
    return <ErrorScreen message={Theme.dictionary.menu.errorGiftsFetch} onButtonPress={askAgain} />;
  }

  const add = async ({ ID, Name }: StoredProduct) => {
    if (await dispatch(addGift({ productId: ID, productName: Name }))) onGiftTaken();
  };
  const take = (product: StoredProduct) => {
    if (!isAdding) follow(add(product));
  };
  return (
    <View style={styles.screen}>
      <FlatList
        data={products}
        keyExtractor={({ ID }) => ID}
        renderItem={({ item, index }) => (
          <MultipleGiftItem product={item} selectedGiftId={selectedId} index={index} addToCart={take} />
        )}
        contentContainerStyle={styles.list}
      />
      {isAdding && (
        <View style={styles.veil}>
          <Loader />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { padding: Theme.sizes.padding },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.3)' },
});
