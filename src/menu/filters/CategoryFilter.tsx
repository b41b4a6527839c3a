import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useAppSelector } from '../../store/hooks';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import type { SheetContentProps } from '../../ui/sheets/SimpleSelectBottomSheet';
import { Image } from '../../ui/widgets/Image';
import { groupFiltersSelector } from '../selectors';
import type { Sticker } from '../stickers/Sticker';
import type { FilterItem } from './types';

interface CategoryFilterProps extends Pick<SheetContentProps, 'onLayout'> {
  /** The category. */
  groupId: string;
  selectedStickers: readonly Sticker[];
  selectedTags: readonly FilterItem[];
  /** Gets the choice when the sheet goes away. */
  onClose: (stickers: readonly Sticker[], tags: readonly FilterItem[]) => void;
}

/** What a category can be filtered by, as the content of a sheet. */
export function CategoryFilter(props: CategoryFilterProps) {
  const { groupId, onClose, onLayout } = props;
  const { stickers, filters } = useAppSelector((state) => groupFiltersSelector(state, groupId));
  const [chosenStickers, setChosenStickers] = useState(props.selectedStickers);
  const [chosenTags, setChosenTags] = useState(props.selectedTags);

  const handOver = useEffectEvent(() => onClose(chosenStickers, chosenTags));
  useEffect(() => () => handOver(), []);

  return (
    <View onLayout={onLayout} style={styles.root}>
      {stickers.length > 0 && (
        <View style={styles.chips}>
          {stickers.map((sticker) => (
            <StickerChip
              key={sticker.getTagId()}
              sticker={sticker}
              isChosen={chosenStickers.includes(sticker)}
              onPress={() => setChosenStickers(toggled(chosenStickers, sticker, Object.is))}
            />
          ))}
        </View>
      )}
      {filters.length > 0 && (
        <>
          <Text style={styles.heading}>{Theme.dictionary.menu.filterIngredients}</Text>
          <View style={styles.chips}>
            {filters.map((tag) => (
              <TagChip
                key={tag.value}
                label={tag.label}
                isChosen={chosenTags.some((other) => isSameTag(other, tag))}
                onPress={() => setChosenTags(toggled(chosenTags, tag, isSameTag))}
              />
            ))}
          </View>
        </>
      )}
    </View>
  );
}

/** A menu that has been read again has other records of the same tags. */
const isSameTag = (a: FilterItem, b: FilterItem): boolean => a.value === b.value && a.label === b.label;

function toggled<T>(list: readonly T[], item: T, isSame: (a: T, b: T) => boolean): readonly T[] {
  const others = list.filter((other) => !isSame(other, item));
  return others.length < list.length ? others : [...list, item];
}

interface ChipProps {
  isChosen: boolean;
  onPress: () => void;
}

const StickerChip = ({ sticker, isChosen, onPress }: ChipProps & { sticker: Sticker }) => (
  <PressSurface role="checkbox" checked={isChosen} hitSlop={4} onPress={onPress} style={styles.sticker}>
    <Image
      noPlaceholder
      source={{ uri: sticker.getImage() }}
      style={[styles.picture, !isChosen && styles.faded]}
    />
    <Text style={[fonts.description, isChosen && styles.chosenTitle]}>{sticker.getTitle()}</Text>
  </PressSurface>
);

const TagChip = ({ label, isChosen, onPress }: ChipProps & { label: string }) => (
  <PressSurface
    role="checkbox"
    checked={isChosen}
    hitSlop={4}
    onPress={onPress}
    style={[styles.tag, isChosen && styles.chosenTag]}
  >
    <Text style={[fonts.description, isChosen && styles.chosenLabel]}>{label}</Text>
  </PressSurface>
);

const { colors, fonts, sizes, uiColors } = Theme;

const TAG_HEIGHT = 36;

const styles = StyleSheet.create({
  // The sheet's button stands above the chips.
  root: { gap: sizes.padding, paddingTop: 2 * sizes.padding, paddingHorizontal: sizes.padding },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: sizes.halfPadding },
  sticker: { flexDirection: 'row', alignItems: 'center', gap: sizes.smallPadding },
  faded: { opacity: 0.7 },
  picture: { width: 24, height: 24 },
  chosenTitle: { fontWeight: 'bold', color: colors.onBackground },
  heading: { ...fonts.title, fontWeight: 'bold' },
  tag: {
    justifyContent: 'center',
    height: TAG_HEIGHT,
    paddingHorizontal: sizes.padding,
    borderWidth: 1,
    borderColor: getHexOpacity(uiColors.onCard, 45),
    borderRadius: TAG_HEIGHT / 2,
    backgroundColor: uiColors.card,
  },
  chosenTag: { borderColor: colors.primary, backgroundColor: colors.primary },
  chosenLabel: { color: colors.onPrimary },
});
