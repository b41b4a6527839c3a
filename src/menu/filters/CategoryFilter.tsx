import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { Pressable } from '../../ui/buttons/Pressable';
import type { SheetContentProps } from '../../ui/sheets/SimpleSelectBottomSheet';
import { Image } from '../../ui/widgets/Image';
import { groupFiltersSelector } from '../selectors';
import type { Sticker } from '../stickers/Sticker';
import type { FilterItem } from './types';

interface CategoryFilterProps extends Pick<SheetContentProps, 'onLayout'> {
  /** The category. */
  groupId: string;
  selectedStickers?: readonly Sticker[];
  selectedTags?: readonly FilterItem[];
  /** Gets the choice when the sheet has gone. */
  onClose: (stickers: readonly Sticker[], tags: readonly FilterItem[]) => void;
}

/** What a category can be filtered by, as the content of a sheet. */
export function CategoryFilter({
  groupId,
  selectedStickers = [],
  selectedTags = [],
  onClose,
  onLayout,
}: CategoryFilterProps) {
  const { stickers, filters } = useAppSelector((state) => groupFiltersSelector(state, groupId));
  const [chosenStickers, setChosenStickers] = useState(selectedStickers);
  const [chosenTags, setChosenTags] = useState(selectedTags);

  const handOver = useEffectEvent(() => onClose(chosenStickers, chosenTags));
  useEffect(() => () => handOver(), []);

  return (
    <View onLayout={onLayout} style={styles.root}>
      {stickers.length > 0 && (
        <View style={styles.chips}>
          {stickers.map((sticker) => {
            const isChosen = chosenStickers.includes(sticker);
            return (
              <Pressable
                key={sticker.getTagId()}
                role="checkbox"
                checked={isChosen}
                hitSlop={4}
                onPress={() =>
                  setChosenStickers(toggle(chosenStickers, (other) => other === sticker, sticker))
                }
                style={[styles.sticker, !isChosen && styles.faded]}
              >
                <Image noPlaceholder source={{ uri: sticker.getImage() }} style={styles.picture} />
                <Text style={[styles.stickerTitle, isChosen && styles.chosenTitle]}>
                  {sticker.getTitle()}
                </Text>
              </Pressable>
            );
          })}
        </View>
      )}
      {filters.length > 0 && (
        <>
          <Text style={styles.heading}>{Theme.dictionary.menu.filterIngredients}</Text>
          <View style={styles.chips}>
            {filters.map((tag) => {
              const isSame = ({ value, label }: FilterItem) => value === tag.value && label === tag.label;
              const isChosen = chosenTags.some(isSame);
              return (
                <Pressable
                  key={tag.value}
                  role="checkbox"
                  checked={isChosen}
                  hitSlop={4}
                  onPress={() => setChosenTags(toggle(chosenTags, isSame, tag))}
                  style={[styles.tag, isChosen && styles.chosenTag]}
                >
                  <Text style={[styles.label, isChosen && styles.chosenLabel]}>{tag.label}</Text>
                </Pressable>
              );
            })}
          </View>
        </>
      )}
    </View>
  );
}

const toggle = <T,>(list: readonly T[], isSame: (other: T) => boolean, item: T): readonly T[] =>
  list.some(isSame) ? list.filter((other) => !isSame(other)) : [...list, item];

const { colors, fonts, sizes, uiColors } = Theme;

const TAG_HEIGHT = 36;

const styles = StyleSheet.create({
  // The sheet's button stands in its first row.
  root: { gap: sizes.padding, paddingTop: 2 * sizes.padding, paddingHorizontal: sizes.padding },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: sizes.halfPadding },
  sticker: { flexDirection: 'row', alignItems: 'center', gap: sizes.smallPadding },
  faded: { opacity: 0.7 },
  picture: { width: 24, height: 24 },
  stickerTitle: fonts.description,
  chosenTitle: { fontWeight: 'bold', color: colors.onBackground },
  heading: { ...fonts.title, fontWeight: 'bold' },
  tag: {
    justifyContent: 'center',
    height: TAG_HEIGHT,
    paddingHorizontal: sizes.padding,
    borderWidth: 1,
    borderColor: uiColors.divider,
    borderRadius: TAG_HEIGHT / 2,
    backgroundColor: uiColors.card,
  },
  chosenTag: { borderColor: colors.primary, backgroundColor: colors.primary },
  label: fonts.description,
  chosenLabel: { color: colors.onPrimary },
});
