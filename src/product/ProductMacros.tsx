/*
 * Turns a dish's nutrition amounts into a row of coloured circles that spring in one after
 * another. `macrosOf` makes the decisions: it gives either an empty list, on which the component
 * draws nothing, or the nutrients that are defined, followed by the energy. Each entry goes to a
 * `MacrosItem`, which owns its scale value and derives its delay from its index.
 */
import { useEffect, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { PricedRecord } from '../menu/types';
import { Theme } from '../theme/Theme';
import { getSpringAnimation } from '../ui/animations';

export const colors = { PROTS: 'red', FATS: 'orange', CARBS: 'green', ENERGY: 'grey' } as const;

/** In ms: until the first item shows, and from each to the next. */
const STEP = 80;

type MacrosRecord = Pick<
  PricedRecord,
  'EnergyAmount' | 'ProteinsAmount' | 'FatAmount' | 'CarbohydrateAmount'
>;

interface ProductMacrosProps {
  product?: MacrosRecord | null;
  style?: StyleProp<ViewStyle>;
}

/** What a dish gives the body. */
export function ProductMacros({ product, style }: ProductMacrosProps) {
  const items = macrosOf(product);
  if (items.length === 0) return null;
  return (
    <View style={[styles.row, style]}>
      {items.map((item, index) => (
        <MacrosItem key={item.name} {...item} index={index} />
      ))}
    </View>
  );
}

interface Macros {
  name: string;
  amount: string;
  color: string;
}

/** Nothing for a dish without energy or without nutrients: then nobody has looked them up. */
export function macrosOf(product?: MacrosRecord | null): Macros[] {
  // A null or missing product becomes an empty object, so all four amounts are undefined and the
  // next check ends the call.
  const { EnergyAmount, ProteinsAmount, FatAmount, CarbohydrateAmount } = product ?? {};
  // Zero counts as missing here: energy 0, or three nutrients that are each 0 or undefined, gives
  // an empty list.
  if (!EnergyAmount || !(ProteinsAmount || FatAmount || CarbohydrateAmount)) return [];
  const { measure, product: names } = Theme.dictionary;
  const nutrients = [
    { name: names.proteins, value: ProteinsAmount, color: colors.PROTS },
    { name: names.fats, value: FatAmount, color: colors.FATS },
    { name: names.carbohydrates, value: CarbohydrateAmount, color: colors.CARBS },
  ];
  // Past the check a zero is kept, and only undefined drops a nutrient. Proteins 12.34, fat 0 and
  // no carbohydrates give 12.3, 0 and the energy: three entries.
  return [
    ...nutrients.flatMap(({ name, value, color }) =>
      value === undefined ? [] : { name, amount: `${roundNutrient(value)} ${measure.gram}`, color },
    ),
    {
      name: names.calorieContent,
      amount: `${Math.round(EnergyAmount)} ${measure.kilocalories}`,
      color: colors.ENERGY,
    },
  ];
}

/** Small amounts keep one decimal. */
const roundNutrient = (value: number): number =>
  value < 20 ? Math.round(value * 10) / 10 : Math.round(value);

function MacrosItem({ name, amount, color, index }: Macros & { index: number }) {
  // Created once per mounted item. At scale 0 the item can't be seen until its spring starts.
  const [scale] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The first item (index 0) waits 80 ms, the fourth 320 ms.
    getSpringAnimation(scale, 1, true, { speed: 10, delay: STEP * (index + 1) }).start();
  }, [scale, index]);
  return (
    <Animated.View style={[styles.item, { transform: [{ scale }] }]}>
      <View accessibilityLabel={name} role="img" style={[styles.circle, { backgroundColor: color }]}>
        <Text style={styles.letter}>{name.charAt(0)}</Text>
      </View>
      <Text style={fonts.description}>{amount}</Text>
    </Animated.View>
  );
}

const { fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginTop: sizes.padding },
  item: { flexDirection: 'row', alignItems: 'center', gap: sizes.smallPadding },
  circle: { width: 17, height: 17, borderRadius: 9, alignItems: 'center', justifyContent: 'center' },
  letter: { ...fonts.price, fontSize: 12, lineHeight: 17, color: uiColors.card },
});
