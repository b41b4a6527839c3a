import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { money } from '../../core/money';
import { useSettings } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { CardView } from '../../ui/widgets/CardView';
import { ModifierCountButton } from './ModifierCountButton';
import { ModifierImage } from './ModifierImage';
import type { ModifierEntry } from './selection';

interface ModifierProps {
  categoryId: string;
  modifier: ModifierEntry;
  count: number;
  /** In points; without it the card takes its part of the row. */
  width?: number;
  /** Nothing more can be added in this category. */
  isMaxModifiers: boolean;
  onChange: ChangeModifier;
}

/** @param step units to add; -1 takes one out */
export type ChangeModifier = (categoryId: string, modifier: ModifierEntry, step: 1 | -1) => void;

/** One of many: it draws again only for what concerns itself. */
export const Modifier = memo(function Modifier({
  categoryId,
  modifier,
  count,
  width,
  isMaxModifiers,
  onChange,
}: ModifierProps) {
  useSettings();
  const { image, maxCount, name, price } = modifier;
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
          onIncrement={() => onChange(categoryId, modifier, 1)}
          onDecrement={() => onChange(categoryId, modifier, -1)}
        />
      </View>
    </CardView>
  );
});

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
