/*
 * Shows the chosen extras as a strip of chips and, below it, the extras on offer on pages of up to
 * four rows that scroll sideways. Choices live with the caller: selectedModifiers comes down and
 * the handlers go on to the rows untouched. The list itself keeps the measured width, which sizes
 * both the pages and the step of the dots, and the scroll position, which the scroll view writes
 * and the dots read.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import { Animated, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { PricesById } from '../../menu/discounts/types';
import type { StoredModifier } from '../../menu/types';
import { useNativeDriver } from '../../platform/animation';
import { Theme } from '../../theme/Theme';
import { Dot } from '../../ui/widgets/Dot';
import {
  MODIFIER_ROW_HEIGHT,
  type ModifierHandlers,
  ProductSelectorModifierItem,
} from './ProductSelectorModifierItem';
import { CHIP_HEIGHT, ProductSelectorSelectedModifier } from './ProductSelectorSelectedModifier';
import type { SelectedModifiers } from './selection';

/**
 * Also caps the height of the scroll view: with rows of 40, two extras give 80 and six give 160.
 */
const ROWS_ON_PAGE = 4;

/** In ms: the newest chip has been laid out by then. */
const CHIP_DELAY = 200;

/** In ms: the dots come after the rows. */
const DOTS_DELAY = 1000;

interface ProductSelectorModifiersListProps extends ModifierHandlers {
  modifiers: readonly StoredModifier[];
  /**
   * Looked up by the modifier's ID; an extra that has no entry counts as 0, not chosen.
   */
  selectedModifiers: SelectedModifiers;
  modifiersPriceModified?: PricesById;
}

/** The extras of a dish on pages that are swiped sideways, under those that the guest has chosen. */
export function ProductSelectorModifiersList({
  modifiers,
  selectedModifiers,
  modifiersPriceModified,
  ...handlers
}: ProductSelectorModifiersListProps) {
  // An animated value rather than plain state: scrolling moves the dots without rendering the list
  // again.
  const [scrollPosition] = useState(() => new Animated.Value(0));
  // Zero until the first layout. The pages have no width before that, and the dots wait for it
  // because it is their interval.
  const [width, setWidth] = useState(0);
  const pages = useMemo(() => pagesOf(modifiers), [modifiers]);
  return (
    <View onLayout={(event) => setWidth(event.nativeEvent.layout.width)}>
      <Chips selectedModifiers={selectedModifiers} modifiersPriceModified={modifiersPriceModified} />
      <Animated.ScrollView
        horizontal
        pagingEnabled
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: scrollPosition } } }], {
          useNativeDriver,
        })}
        style={{ height: MODIFIER_ROW_HEIGHT * Math.min(modifiers.length, ROWS_ON_PAGE) }}
      >
        {pages.map((page) => (
          <View key={page[0]?.ID} style={[styles.page, { width }]}>
            {page.map(
              (modifier, index) =>
                !modifier.hidden && (
                  <ProductSelectorModifierItem
                    key={modifier.ID}
                    modifier={modifier}
                    modifiersPriceModified={modifiersPriceModified}
                    selectedCount={selectedModifiers.get(modifier.ID)?.count ?? 0}
                    index={index}
                    {...handlers}
                  />
                ),
            )}
          </View>
        ))}
      </Animated.ScrollView>
      {pages.length > 1 && width > 0 && (
        <View style={styles.dots}>
          {pages.map((page, index) => (
            <Dot
              key={page[0]?.ID}
              index={index}
              interval={width}
              scrollPosition={scrollPosition}
              delay={DOTS_DELAY}
            />
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * Six extras make ceil(6 / 4) = 2 pages, places 0 to 3 and 4 to 5, as slice stops at the end of
 * the array; no extras make no pages.
 */
const pagesOf = (modifiers: readonly StoredModifier[]): (readonly StoredModifier[])[] =>
  Array.from({ length: Math.ceil(modifiers.length / ROWS_ON_PAGE) }, (_, page) =>
    modifiers.slice(page * ROWS_ON_PAGE, (page + 1) * ROWS_ON_PAGE),
  );

function Chips({
  selectedModifiers,
  modifiersPriceModified,
}: Pick<ProductSelectorModifiersListProps, 'selectedModifiers' | 'modifiersPriceModified'>) {
  // Null while the hint stands in place of the chips, so the scroll below has to allow for that.
  const strip = useRef<ScrollView>(null);
  // Runs whenever a new selectedModifiers object arrives, so a change has to make a new one rather
  // than alter the old. Clearing the timer lets several quick presses end in one scroll, and none
  // after unmounting.
  useEffect(() => {
    const scroll = setTimeout(() => strip.current?.scrollToEnd(), CHIP_DELAY);
    return () => clearTimeout(scroll);
  }, [selectedModifiers]);

  // The hint takes the same strip style as the chips, so the rows below don't jump when the first
  // extra is chosen.
  if (selectedModifiers.size === 0) {
    return (
      <View style={styles.strip}>
        <Text numberOfLines={1} style={styles.hint}>
          {Theme.dictionary.product.addIngredientsMessage}
        </Text>
      </View>
    );
  }
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.chips}
    >
      {[...selectedModifiers.values()].map((modifier) => (
        <ProductSelectorSelectedModifier
          key={modifier.id}
          modifier={modifier}
          modifiersPriceModified={modifiersPriceModified}
        />
      ))}
    </ScrollView>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  strip: { height: CHIP_HEIGHT, flexGrow: 0, marginBottom: sizes.halfPadding },
  chips: { gap: sizes.halfPadding, paddingHorizontal: sizes.padding },
  hint: { ...fonts.caption, lineHeight: CHIP_HEIGHT, paddingHorizontal: sizes.padding },
  // Counters that nobody has asked for wait beside their rows, where the page before ends.
  page: { overflow: 'hidden' },
  dots: { flexDirection: 'row', justifyContent: 'center', marginTop: sizes.halfPadding },
});
