import { ScrollView, StyleSheet, Text } from 'react-native';
import { useWindowSize } from '../../platform/screenSize';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { GiftRangeCard } from './GiftRangeCard';
import { GiftsSheetDescription } from './GiftsSheetDescription';
import { giftsRangeSelector } from './selectors';

/** As many cards stand side by side in the sheet. */
const MOST_WITHOUT_SCROLLING = 2;

/** Of the window's height. */
const HIGHEST = 0.8;

interface GiftsSheetViewProps {
  /** Gets the sum of the pressed card, as text. */
  onItemPress: (range: string) => void;
}

/** A card for each sum that brings gifts. */
export function GiftsSheetView({ onItemPress }: GiftsSheetViewProps) {
  const ranges = useAppSelector(giftsRangeSelector);
  const isScrollable = ranges.length > MOST_WITHOUT_SCROLLING;
  // A phone on its side is lower than the sheet.
  const maxHeight = HIGHEST * useWindowSize().height;
  return (
    <ScrollView style={{ maxHeight }} showsVerticalScrollIndicator={false}>
      <Text role="heading" style={styles.title}>
        {Theme.dictionary.menu.getGift}
      </Text>
      <GiftsSheetDescription descriptionStyle={styles.description} />
      <ScrollView
        horizontal
        scrollEnabled={isScrollable}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.cards}
      >
        {ranges.map((range) => (
          <GiftRangeCard
            key={range.sum}
            range={range}
            isNarrow={isScrollable}
            onPress={() => onItemPress(String(range.sum))}
          />
        ))}
      </ScrollView>
    </ScrollView>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  // Beside the sheet's button.
  title: { ...fonts.title, fontWeight: 'bold', marginLeft: sizes.padding, marginRight: 100 },
  description: { paddingHorizontal: sizes.padding },
  cards: { flexGrow: 1, justifyContent: 'center', gap: sizes.padding, padding: sizes.padding },
});
