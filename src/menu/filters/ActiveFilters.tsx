import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon } from '../../ui/widgets/Icon';
import { Image } from '../../ui/widgets/Image';
import type { Sticker } from '../stickers/Sticker';
import type { FilterItem } from './types';

interface ActiveFiltersProps {
  selectedStickers: readonly Sticker[];
  selectedTags: readonly FilterItem[];
  onStickerPress: (sticker: Sticker) => void;
  onTagPress: (tag: FilterItem) => void;
}

/** What the list is filtered by. A press takes one away. */
export function ActiveFilters({
  selectedStickers,
  selectedTags,
  onStickerPress,
  onTagPress,
}: ActiveFiltersProps) {
  const stickers = shortestFirst(selectedStickers, (sticker) => sticker.getTitle());
  const tags = shortestFirst(selectedTags, ({ label }) => label);
  if (stickers.length === 0 && tags.length === 0) return null;
  return (
    <View style={styles.row}>
      {stickers.map((sticker) => (
        <Chip key={sticker.getTagId()} label={sticker.getTitle()} onPress={() => onStickerPress(sticker)}>
          <Image noPlaceholder source={{ uri: sticker.getImage() }} style={styles.picture} />
        </Chip>
      ))}
      {tags.map((tag) => (
        <Chip key={tag.value} label={tag.label} onPress={() => onTagPress(tag)} />
      ))}
    </View>
  );
}

/** More chips fit into a row that way. */
const shortestFirst = <T,>(items: readonly T[], text: (item: T) => string): readonly T[] =>
  [...items].sort((a, b) => text(a).length - text(b).length);

const Chip = ({ label, onPress, children }: { label: string; onPress: () => void; children?: ReactNode }) => (
  <PressSurface
    onPress={onPress}
    hitSlop={4}
    accessibilityLabel={`${Theme.dictionary.basic.delete}: ${label}`}
    style={styles.chip}
  >
    {children}
    <Text numberOfLines={1} style={styles.label}>
      {label}
    </Text>
    <Icon name="close-circle" size={18} color={getHexOpacity(uiColors.onCard, 20)} />
  </PressSurface>
);

const { fonts, shadow, sizes, uiColors } = Theme;

const HEIGHT = 24;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: sizes.halfPadding, marginBottom: sizes.padding },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.smallPadding,
    maxWidth: '100%',
    height: HEIGHT,
    paddingHorizontal: sizes.smallPadding,
    borderWidth: 1,
    borderColor: uiColors.divider,
    borderRadius: HEIGHT / 2,
    backgroundColor: uiColors.card,
    ...shadow,
  },
  picture: { width: HEIGHT, height: HEIGHT },
  label: { ...fonts.caption, fontWeight: '500', flexShrink: 1 },
});
