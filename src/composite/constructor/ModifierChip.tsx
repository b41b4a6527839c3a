import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { type PartProps, partTexts } from './partTexts';

/** A part of a dish whose parts have no pictures. */
export const ModifierChip = memo(function ModifierChip({ onPress, ...part }: PartProps) {
  const { name, price, oldPrice, label } = partTexts(part);
  const isPicked = part.count > 0;
  const color = isPicked && styles.pickedText;
  return (
    <PressSurface
      hitSlop={sizes.smallPadding}
      accessibilityLabel={label}
      // The next press may take it out again.
      purpose={isPicked}
      onPress={() => onPress(part.modifier)}
      style={[styles.chip, isPicked && styles.picked]}
    >
      <Text style={[styles.name, color]}>{name}</Text>
      {price !== '' && (
        <View style={[styles.prices, isPicked && styles.pickedPrices]}>
          {oldPrice !== '' && <Text style={[styles.oldPrice, color]}>{oldPrice}</Text>}
          <Text style={[styles.price, color]}>{price}</Text>
        </View>
      )}
    </PressSurface>
  );
});

const { colors, fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    minHeight: 40,
    paddingHorizontal: 12,
    paddingVertical: sizes.halfPadding,
    borderWidth: 1,
    borderColor: colors.onBackground10,
    borderRadius: radius.card / 2,
  },
  picked: { backgroundColor: colors.primary, borderColor: colors.primary },
  name: { ...fonts.title, fontSize: 15, flexShrink: 1 },
  prices: {
    flexDirection: 'row',
    gap: sizes.halfPadding,
    marginLeft: sizes.halfPadding,
    paddingLeft: sizes.halfPadding,
    borderLeftWidth: 1,
    borderColor: uiColors.divider,
  },
  pickedPrices: { borderColor: colors.onPrimary },
  price: { ...fonts.title, fontSize: 15 },
  oldPrice: { ...fonts.caption, fontSize: 13, alignSelf: 'center', textDecorationLine: 'line-through' },
  pickedText: { color: colors.onPrimary },
});
