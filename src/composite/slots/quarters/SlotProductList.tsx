import { FlatList, StyleSheet } from 'react-native';
import type { StoredProduct } from '../../../menu/types';
import { useWindowSize } from '../../../platform/screenSize';
import { Theme } from '../../../theme/Theme';
import { SlotProductListItem } from './SlotProductListItem';

interface SlotProductListProps {
  dishes: readonly StoredProduct[];
  /** The slot's dish. */
  chosenId?: string;
  onItemPress: (dish: StoredProduct) => void;
  onItemNamePress: (dish: StoredProduct) => void;
}

/** What the slot can be filled with, in two columns. */
export function SlotProductList({ dishes, chosenId, onItemPress, onItemNamePress }: SlotProductListProps) {
  const width = (useWindowSize().width - sizes.padding) / 2;
  return (
    <FlatList
      data={dishes}
      numColumns={2}
      keyExtractor={({ ID }) => ID}
      renderItem={({ item }) => (
        <SlotProductListItem
          product={item}
          width={width}
          isChosen={item.ID === chosenId}
          onItemPress={onItemPress}
          onItemNamePress={onItemNamePress}
        />
      )}
      extraData={chosenId}
      contentContainerStyle={styles.content}
      style={styles.list}
    />
  );
}

const { sizes } = Theme;

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { padding: sizes.halfPadding },
});
