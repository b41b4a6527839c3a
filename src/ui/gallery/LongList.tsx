import { StyleSheet, Text, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { LazyFlatList } from '../lists/LazyFlatList';
import { Group } from './Group';

const items = Array.from({ length: 100 }, (_, index) => `Блюдо ${index + 1}`);

export function LongList() {
  return (
    <Group title="Список по страницам">
      <View style={styles.place}>
        <LazyFlatList
          button
          data={items}
          pageItemsCount={12}
          keyExtractor={(item) => item}
          renderItem={({ item }) => <Text style={styles.item}>{item}</Text>}
        />
      </View>
    </Group>
  );
}

const styles = StyleSheet.create({
  place: { height: 300, backgroundColor: Theme.uiColors.card },
  item: { ...Theme.fonts.title, padding: Theme.sizes.padding },
});
