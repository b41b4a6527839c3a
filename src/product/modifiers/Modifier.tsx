import { StyleSheet, Text, View } from 'react-native';
import { money } from '../../core/money';
import { Theme } from '../../theme/Theme';
import { CardView } from '../../ui/widgets/CardView';
import { ModifierCountButton } from './ModifierCountButton';
import { ModifierImage } from './ModifierImage';
import type { ModifierEntry } from './selection';

interface ModifierProps {
  modifier: ModifierEntry;
  count: number;
  /** In points; without it the card takes its part of the row. */
  width?: number;
  /** Nothing more can be added in this category. */
  isMaxModifiers: boolean;
  onIncrement: () => void;
  onDecrement: () => void;
}

export function Modifier({
  modifier: { image, maxCount, name, price },
  count,
  width,
  isMaxModifiers,
  onIncrement,
  onDecrement,
}: ModifierProps) {
  return (
    <CardView rootStyle={width ? { width } : styles.shared} style={styles.fill} contentStyle={styles.card}>
      <View style={styles.top}>
        <ModifierImage image={image} />
        <Text numberOfLines={3} style={styles.name}>
          {name}
        </Text>
      </View>
      <View style={styles.bottom}>
        <Text style={styles.price}>{money(price)}</Text>
        <ModifierCountButton
          name={name}
          count={count}
          isFull={isMaxModifiers || (maxCount > 0 && count >= maxCount)}
          onIncrement={onIncrement}
          onDecrement={onDecrement}
        />
      </View>
    </CardView>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  shared: { flex: 1 },
  fill: { flexGrow: 1 },
  card: { flexGrow: 1, justifyContent: 'space-between', padding: 6, gap: 6 },
  // A long word has almost the whole card's width.
  top: { marginHorizontal: -4, alignItems: 'center', gap: sizes.smallPadding },
  name: { ...fonts.caption, textAlign: 'center' },
  bottom: { gap: 6 },
  price: { ...fonts.price, fontWeight: '600', textAlign: 'center' },
});
