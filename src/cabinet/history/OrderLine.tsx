import { StyleSheet, Text, View } from 'react-native';
import { money } from '../../core/money';
import { byId } from '../../menu/byId';
import { productsSelector } from '../../menu/selectors';
import { LeftOut } from '../../product/LeftOut';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { CardView } from '../../ui/widgets/CardView';
import type { OrderHistoryLine } from './types';

/** A dish of a past order, by the names of today's menu. */
export function OrderLine({ line }: { line: OrderHistoryLine }) {
  const product = useAppSelector((state) => byId(productsSelector(state), line.ProductID));
  const modifiers = useAppSelector(({ data }) => data.modifiers);
  if (!product) {
    return (
      <CardView contentStyle={[styles.card, styles.gone]}>
        <Text style={styles.goneText}>{Theme.dictionary.product.productUnavailable}</Text>
      </CardView>
    );
  }
  // An ingredient is left out by a modifier too, and stands among those already.
  const isRemoval = (id: string) =>
    line.RemovableIngredientNames.length > 0 &&
    product.RemovableIngredients?.some(({ ModifierId }) => ModifierId === id);
  return (
    <CardView contentStyle={styles.card}>
      <View style={styles.row}>
        <Text style={styles.name}>{line.Count > 1 ? `${product.Name} x${line.Count}` : product.Name}</Text>
        <Text style={fonts.price}>{money(line.PriceFull * line.Count)}</Text>
      </View>
      {line.RemovableIngredientNames.length > 0 && (
        <LeftOut names={line.RemovableIngredientNames} style={fonts.caption} />
      )}
      {line.Modifiers.map(({ ID, Count }) => {
        const modifier = byId(modifiers, ID);
        if (!modifier || isRemoval(ID)) return null;
        return (
          <View key={ID} style={styles.row}>
            <Text style={styles.modifier}>
              <Text style={styles.plus}>+ </Text>
              {`${modifier.Name} x${Count}`}
            </Text>
            <Text style={fonts.description}>{modifier.Price === 0 ? '0' : money(modifier.Price)}</Text>
          </View>
        );
      })}
    </CardView>
  );
}

const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  card: { padding: sizes.padding, gap: sizes.smallPadding },
  gone: { backgroundColor: colors.error },
  goneText: { ...fonts.description, color: colors.onError },
  row: { flexDirection: 'row', alignItems: 'baseline', gap: sizes.padding },
  name: { ...fonts.title, flex: 1, minWidth: 0 },
  modifier: { ...fonts.description, flex: 1 },
  plus: { fontWeight: '700', color: colors.success },
});
