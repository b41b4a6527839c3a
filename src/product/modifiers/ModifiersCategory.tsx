/*
 * Draws one group of modifiers, either as a grid of rows or as a heading above a strip that
 * scrolls sideways; the group's id decides which. Both layouts build their cards through one
 * helper, which takes the counts from the selection handed in. The choice itself isn't kept here:
 * a change goes up through `onChange` and comes back as new props. The one piece of state is the
 * measured width, which the strip needs to size its cards.
 */
import { type ReactNode, type Ref, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { type ChangeModifier, Modifier } from './Modifier';
import { type ModifierEntry, type ModifierGroupEntry, UNGROUPED_MODIFIERS } from './selection';

/** Of the category's width. */
const CARD_SHARE = 0.28;
/** In points. */
const WIDEST_CARD = 130;

/**
 * Both the length of a row and the sum of flex that a short row is filled up to.
 */
const COLUMNS = 3;

interface ModifiersCategoryProps {
  ref?: Ref<View>;
  category: ModifierGroupEntry;
  /** What the guest has added of this category. */
  selectedModifiers?: ReadonlyMap<string, { count: number }>;
  /** Nothing more can be added here. */
  modifiersTotalMax: boolean;
  /** What the category asks for. */
  message?: ReactNode;
  onChange: ChangeModifier;
}

export function ModifiersCategory({
  ref,
  category,
  selectedModifiers,
  modifiersTotalMax,
  message,
  onChange,
}: ModifiersCategoryProps) {
  // Undefined until the first layout has been measured; until then the strip's cards get no width.
  const [width, setWidth] = useState<number>();
  const modifiers = [...category.modifiers.values()];
  const card = (modifier: ModifierEntry, cardWidth?: number) => (
    <Modifier
      key={modifier.id}
      categoryId={category.id}
      modifier={modifier}
      count={selectedModifiers?.get(modifier.id)?.count ?? 0}
      width={cardWidth}
      isMaxModifiers={modifiersTotalMax}
      onChange={onChange}
    />
  );

  // The name of this category is the same constant as its id, so no heading is drawn. A last row
  // with one card gets a spacer of flex 2, which keeps that card from taking the whole row.
  if (category.id === UNGROUPED_MODIFIERS) {
    return (
      <View style={styles.grid}>
        {rowsOf(modifiers).map((row) => (
          <View key={row[0]?.id} style={styles.row}>
            {row.map((modifier) => card(modifier))}
            {row.length < COLUMNS && <View style={{ flex: COLUMNS - row.length }} />}
          </View>
        ))}
      </View>
    );
  }
  // At a width of 400 a card gets 0.28 * 400 = 112 points; at 500 it would be 140, so the cap of
  // 130 holds.
  return (
    <View ref={ref} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <View style={styles.heading}>
        <Text role="heading" aria-level={3} style={fonts.title}>
          {category.name}
        </Text>
        {message}
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {modifiers.map((modifier) => card(modifier, width && Math.min(CARD_SHARE * width, WIDEST_CARD)))}
      </ScrollView>
    </View>
  );
}

/**
 * Seven modifiers make three rows, of 3, 3 and 1, as `slice` stops at the end of the list. No
 * modifiers make no rows, so a row has at least one card to take its key from.
 */
const rowsOf = (modifiers: readonly ModifierEntry[]) =>
  Array.from({ length: Math.ceil(modifiers.length / COLUMNS) }, (_, row) =>
    modifiers.slice(COLUMNS * row, COLUMNS * (row + 1)),
  );

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  grid: { gap: sizes.halfPadding, paddingHorizontal: sizes.padding },
  row: { flexDirection: 'row', gap: sizes.halfPadding },
  heading: { gap: sizes.smallPadding, paddingHorizontal: sizes.padding },
  // The shadows need their room.
  strip: { gap: sizes.halfPadding, paddingHorizontal: sizes.padding, paddingVertical: sizes.halfPadding },
});
