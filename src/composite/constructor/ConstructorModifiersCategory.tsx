/*
 * Draws one category of a dish: a heading with a counter and, beneath it, the parts as wrapping
 * chips or as a sideways row of tiles. Taps go up through the two callbacks, and the new picks
 * come back down as a prop. From there they take two ways: straight to the heading, and through a
 * context to the single chips and tiles, past the memoized list between them. For a required
 * category the heading also animates a red mark, which leaves once there are picks.
 */
import {
  type ComponentProps,
  createContext,
  memo,
  type ReactNode,
  useContext,
  useEffect,
  useMemo,
  useState,
} from 'react';
import { Animated, FlatList, StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import type { PricesById } from '../../menu/discounts/types';
import { unitsIn } from '../../menu/modifiers';
import type { StoredConstructorCategory } from '../../menu/types';
import { useWindowSize } from '../../platform/screenSize';
import { Theme } from '../../theme/Theme';
import { getSpringAnimation, getTimingAnimation } from '../../ui/animations';
import { HIDDEN_SCALE } from '../../ui/popIn';
import { Icon } from '../../ui/widgets/Icon';
import { ModifierChip } from './ModifierChip';
import { ModifierTile } from './ModifierTile';
import {
  type CategoryPicks,
  type ConstructorPart,
  getCategoryMaxModifiers,
  isRequired,
  offeredParts,
} from './selection';

/** Of the window's width. */
const TILE_SHARE = 0.26;
/** In points: long names need it, and wide screens have room for more tiles instead of larger ones. */
const tileWidths = { least: 96, most: 120 } as const;

interface ConstructorModifiersCategoryProps {
  category: StoredConstructorCategory;
  constructorId: string;
  optionId?: string;
  /**
   * Decides between chips and tiles, and also has a say in which parts are offered.
   */
  withoutImages: boolean;
  /** What is picked in this category. */
  picks?: CategoryPicks;
  modifiersPriceModified?: PricesById;
  /**
   * Both callbacks should keep their identity between draws; a new function each time would defeat
   * the memo here and in the list.
   */
  addModifier: (category: StoredConstructorCategory, modifier: ConstructorPart) => void;
  removeModifier: (categoryId: string, modifierId: string) => void;
}

/** One step of putting a dish together. It draws again only for what concerns its own parts. */
export const ConstructorModifiersCategory = memo(function ConstructorModifiersCategory({
  category,
  constructorId,
  optionId,
  withoutImages,
  picks,
  modifiersPriceModified,
  addModifier,
  removeModifier,
}: ConstructorModifiersCategoryProps) {
  // Keeps the same array until an input changes; a fresh one on each draw would make the list draw
  // again.
  const parts = useMemo(
    () => offeredParts(category, constructorId, optionId, withoutImages),
    [category, constructorId, optionId, withoutImages],
  );
  // The picks are left out on purpose: when only a count changes, these values stay the same and
  // the memoized list isn't drawn again.
  const list = useMemo(
    (): PartListProps => ({
      parts,
      isRemoveCategory: category.Name.toLowerCase().includes(Theme.dictionary.special.remove),
      modifiersPriceModified,
      onPress: (modifier) => addModifier(category, modifier),
      onRemovePress: (modifierId) => removeModifier(category.ID, modifierId),
    }),
    [parts, category, modifiersPriceModified, addModifier, removeModifier],
  );
  // Stands below the hooks, which React needs in the same order on each draw. A category with
  // nothing to offer shows no heading either.
  if (parts.length === 0) return null;
  return (
    <Block category={category} picks={picks}>
      <Picks value={picks}>{withoutImages ? <Chips {...list} /> : <Tiles {...list} />}</Picks>
    </Block>
  );
});

/** Past the list, which would draw all of its rows again for one of them. */
const Picks = createContext<CategoryPicks | undefined>(undefined);

/**
 * Whoever calls this is drawn again when the category gets a new map of picks, even if its own
 * count is the same. A part that isn't in the map counts 0.
 */
const useCount = ({ ModifierID }: ConstructorPart): number => useContext(Picks)?.get(ModifierID)?.count ?? 0;

interface PartListProps {
  parts: readonly ConstructorPart[];
  /**
   * Found by looking for the dictionary's word in the lowercased category name, so that word has
   * to be in lower case itself. Only the tiles use it.
   */
  isRemoveCategory: boolean;
  modifiersPriceModified?: PricesById;
  onPress: (modifier: ConstructorPart) => void;
  /**
   * Reaches the tiles only; the chips don't take it.
   */
  onRemovePress: (modifierId: string) => void;
}

const Chips = memo(function Chips({ parts, modifiersPriceModified, onPress }: PartListProps) {
  return (
    <View style={styles.chips}>
      {parts.map((modifier) => (
        <CountedChip
          key={modifier.ModifierID}
          modifier={modifier}
          modifiersPriceModified={modifiersPriceModified}
          onPress={onPress}
        />
      ))}
    </View>
  );
});

/**
 * Reads the count in a component of its own, so that a new pick wakes the chips and not the list
 * around them.
 */
const CountedChip = (props: Omit<ComponentProps<typeof ModifierChip>, 'count'>) => (
  <ModifierChip {...props} count={useCount(props.modifier)} />
);

const Tiles = memo(function Tiles({ parts, isRemoveCategory, ...tile }: PartListProps) {
  const { least, most } = tileWidths;
  // About a quarter of the window, held between 96 and 120: a window of 400 gives 104, one of 320
  // gives 83.2 and so 96, one of 500 gives 130 and so 120.
  const width = Math.round(Math.min(Math.max(TILE_SHARE * useWindowSize().width, least), most));
  // The inline renderItem is new on each draw of Tiles, so the rows follow new prices or a new
  // width without extraData.
  return (
    <FlatList
      horizontal
      data={parts}
      keyExtractor={({ ModifierID }) => ModifierID}
      renderItem={({ item }) => (
        <CountedTile {...tile} modifier={item} width={width} isRemoveModifierCategory={isRemoveCategory} />
      )}
      initialNumToRender={4}
      windowSize={6}
      snapToInterval={width + sizes.padding}
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.tiles}
    />
  );
});

/**
 * FlatList is a pure component and passes no counts on; the context read here updates a row
 * without it.
 */
const CountedTile = (props: Omit<ComponentProps<typeof ModifierTile>, 'count'>) => (
  <ModifierTile {...props} count={useCount(props.modifier)} />
);

interface BlockProps extends Pick<ConstructorModifiersCategoryProps, 'category' | 'picks'> {
  children: ReactNode;
}

/** The category's name with what is picked of it. A required one is marked in red until something is. */
function Block({ category, picks, children }: BlockProps) {
  const { constructorModifiersCategoryBackground: ownBackground } = AppConfigService.getInstance();
  const { IngredientsMin, Name, TypeRequire } = category;
  const required = isRequired(TypeRequire);
  // Called for optional categories too, as a hook can't be conditional. What counts is that picks
  // exist, not how many: with 1 picked of at least 2 the mark goes, while the counter stays red.
  // An empty map would pass as met, so nothing picked has to come as undefined.
  const { markScale, progress, spacing } = useRequiredMark(picks !== undefined);
  const count = unitsIn(picks);
  // At 0 the title is red and stands beside the mark; at 1 it has its usual colour and has moved
  // 24 points left into the mark's place, halfway 12. Clamping holds the colour at its ends should
  // the spring overshoot.
  const titleStyle = required && {
    color: progress.interpolate({
      inputRange: [0, 1],
      outputRange: [colors.error, uiColors.onCard],
      extrapolate: 'clamp',
    }),
    transform: [{ translateX: Animated.multiply(progress, -MARK_ROOM) }],
  };
  return (
    <Animated.View
      style={[{ backgroundColor: ownBackground || uiColors.card }, required && { paddingVertical: spacing }]}
    >
      <View style={styles.heading}>
        {required && (
          <Animated.View
            role="img"
            aria-label={Theme.dictionary.basic.required}
            aria-hidden={picks !== undefined}
            style={[styles.mark, { transform: [{ scale: markScale }] }]}
          >
            <Icon type="community" name="alert-circle" size={17} color={colors.error} />
          </Animated.View>
        )}
        <Animated.Text role="heading" aria-level={2} style={[styles.title, titleStyle]}>
          {Name}
        </Animated.Text>
        {(required || IngredientsMin > 0) && (
          <Text
            style={[
              required ? styles.requiredCounter : styles.counter,
              count < IngredientsMin && styles.shortCounter,
            ]}
          >
            {`${count} / ${getCategoryMaxModifiers(category)}`}
          </Text>
        )}
      </View>
      {children}
    </Animated.View>
  );
}

function useRequiredMark(isMet: boolean) {
  // The initializer runs once, so the animated values outlive redraws and a running animation
  // isn't lost.
  const [values] = useState(() => ({
    markScale: new Animated.Value(HIDDEN_SCALE),
    progress: new Animated.Value(0),
  }));
  // Runs after the first draw as well: the mark starts hidden and springs in if nothing is picked,
  // while a category that already has picks goes from 0 to 1.
  useEffect(() => {
    const { markScale, progress } = values;
    // Starting an animation stops the one still running on the same value, so a quick change of
    // mind goes on from where the mark is.
    Animated.parallel([
      isMet ? getTimingAnimation(markScale, HIDDEN_SCALE) : getSpringAnimation(markScale, 1),
      getSpringAnimation(progress, isMet ? 1 : 0),
    ]).start();
  }, [values, isMet]);
  // Half a padding above and below while something is lacking, shrinking to none once it is met.
  const spacing = values.progress.interpolate({
    inputRange: [0, 1],
    outputRange: [Theme.sizes.padding / 2, 0],
    extrapolate: 'clamp',
  });
  return { ...values, spacing };
}

const { colors, fonts, sizes, uiColors } = Theme;

/** What the mark leaves free when it has gone, in points. */
const MARK_ROOM = 24;

/**
 * Built while the module loads, so the theme's values and MARK_ROOM must stand above it. The
 * mark's width and the title's shift share that number and so stay equal.
 */
const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: sizes.padding,
    paddingBottom: sizes.halfPadding,
  },
  mark: { width: MARK_ROOM },
  title: { ...fonts.title, flex: 1, fontWeight: '700' },
  requiredCounter: { ...fonts.caption, fontWeight: '700', color: uiColors.onCard },
  counter: { ...fonts.caption, fontWeight: '300' },
  shortCounter: { color: colors.error },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: sizes.halfPadding,
    paddingHorizontal: sizes.padding,
    paddingBottom: sizes.padding,
  },
  // The shadows need their room.
  tiles: { paddingHorizontal: sizes.padding / 2, paddingBottom: sizes.padding },
});
