import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { money } from '../../core/money';
import type { IngredientRow } from '../../menu/ingredients';
import { Theme } from '../../theme/Theme';

interface IngredientRowViewProps {
  row: IngredientRow;
  picture: ReactNode;
  /** Leads to the ingredient, where it can be opened. */
  link: ReactNode;
}

/** A product within a combo. */
export function IngredientRowView({ row, picture, link }: IngredientRowViewProps) {
  const { canBeOpened, description, detailsName, price, weight } = row;
  return (
    <View style={styles.row}>
      {picture}
      <View style={styles.column}>
        <View style={styles.head}>
          <Text numberOfLines={price ? 1 : undefined} style={styles.name}>
            {detailsName}
          </Text>
          {!!price && <Text style={styles.price}>{money(price)}</Text>}
        </View>
        {!!weight && <Text style={fonts.caption}>{weight}</Text>}
        {!!description && <Text style={styles.description}>{description}</Text>}
        {canBeOpened && link}
      </View>
    </View>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  column: { flex: 1, gap: 2 },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: sizes.halfPadding },
  name: { ...fonts.title, flex: 1, fontWeight: '600' },
  price: fonts.price,
  description: { ...fonts.description, fontSize: 13, lineHeight: 18 },
});
