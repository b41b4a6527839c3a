import { useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { PressSurface } from '../../ui/buttons/PressSurface';

interface HallTableSelectorProps {
  /** Tables are numbered from 1 to this. */
  maxTables: number;
  selectedTable?: number;
  onSelect: (table: number) => void;
}

/** More are a slip of the restaurant's. */
const MOST_TABLES = 1000;

/** The tables of a hall, to choose one of them. */
export function HallTableSelector({ maxTables, selectedTable = 0, onSelect }: HallTableSelectorProps) {
  const [marked, setMarked] = useState(selectedTable);
  const [tables] = useState(() =>
    Array.from({ length: Math.min(maxTables, MOST_TABLES) }, (_, index) => index + 1),
  );
  return (
    <>
      <FlatList
        role="radiogroup"
        data={tables}
        numColumns={COLUMNS}
        keyExtractor={String}
        extraData={marked}
        renderItem={({ item: table }) => (
          <View style={styles.cell}>
            <PressSurface
              role="radio"
              checked={table === marked}
              onPress={() => setMarked(table)}
              hitSlop={0}
              style={[styles.tile, table === marked && styles.marked]}
            >
              <Text style={[styles.number, table === marked && styles.markedNumber]}>{`#${table}`}</Text>
            </PressSurface>
          </View>
        )}
        contentContainerStyle={styles.tables}
        style={styles.list}
      />
      <View style={styles.button}>
        <DefaultButton
          label={Theme.dictionary.basic.choose}
          onPress={marked > 0 ? () => onSelect(marked) : undefined}
        />
      </View>
    </>
  );
}

const COLUMNS = 3;

const { fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1 },
  tables: { paddingHorizontal: sizes.padding - sizes.smallPadding },
  // A last row that isn't full keeps to the columns.
  cell: { width: `${100 / COLUMNS}%`, padding: sizes.smallPadding },
  tile: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.card,
    borderWidth: 1,
    borderColor: uiColors.divider,
  },
  marked: { backgroundColor: uiColors.button, borderColor: uiColors.button },
  number: { ...fonts.description, color: uiColors.onCard },
  markedNumber: { color: uiColors.onButton, fontWeight: '500' },
  button: { paddingTop: sizes.padding, paddingHorizontal: sizes.padding },
});
