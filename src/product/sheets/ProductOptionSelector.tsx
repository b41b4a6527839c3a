/*
 * Fills the options sheet: the list of options, then the extras and the price button, which slide
 * up as the list folds. The choice itself belongs to the sheet, which passes it down with the
 * shared position; this component turns it into the extras on offer and the purchase through
 * useBuySheet. The sheet in turn hears the height of the lower block, as its own size depends on
 * it.
 */
import { useEffect, useRef } from 'react';
import { Animated, type LayoutChangeEvent, ScrollView, StyleSheet, Text, View } from 'react-native';
import { addProductToCart } from '../../cart/thunks';
import { unitsIn } from '../../menu/modifiers';
import type { StoredModifier, StoredOption, StoredProduct } from '../../menu/types';
import { useAppDispatch } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { NotSold } from '../NotSold';
import type { SheetCallbacks } from '../opening';
import { BOTTOM_ROOM, type FoldingPoints, ROW_HEIGHT } from './folding';
import { ProductSelectorModifiersList } from './ProductSelectorModifiersList';
import { ProductSelectorOptionItem } from './ProductSelectorOptionItem';
import { SheetPriceButton } from './SheetPriceButton';
import { useBuySheet } from './useBuySheet';

interface ProductOptionSelectorProps extends SheetCallbacks {
  product: StoredProduct;
  /**
   * From the current menu. The chosen option must be one of these very objects, or no row is
   * marked as selected.
   */
  options: readonly StoredOption[];
  /** The chosen one. */
  option?: StoredOption;
  /**
   * Turns halfway between the two places, so it can change while the sheet is still moving.
   */
  isFolded: boolean;
  /** Of the sheet. Everything in it moves with it. */
  position: Animated.Value;
  points: FoldingPoints;
  /** The room for the options before they fold. */
  listHeight: number;
  onOptionPress: (option: StoredOption) => void;
  /** Hears how much room the extras and the button need. */
  onExtrasLayout: (event: LayoutChangeEvent) => void;
  onComplete: () => void;
}

/** The option first, then what is added to it. */
export function ProductOptionSelector({
  product,
  options,
  option,
  isFolded,
  position,
  points,
  listHeight,
  onOptionPress,
  onExtrasLayout,
  ...sheet
}: ProductOptionSelectorProps) {
  const dispatch = useAppDispatch();
  // A limit of 0 on the option counts as none and gives way to the dish's: 0 and 5 make 5. If both
  // are 0, the counter beside the title is left out.
  const maxCount = option?.Product.MaxCountModifiers || product.MaxCountModifiers;
  // Without an option there are no extras to pick, and the button below stays disabled.
  const { extras, ...purchase } = useBuySheet({
    ...sheet,
    product,
    optionId: option?.ID,
    modifiers: option ? modifiersOf(product, option) : [],
    maxCount,
    // Options without extras of their own share the dish's.
    extrasBelongTo: option?.Product.HasModifiers ? option.ID : undefined,
    addProductToCart: (dish, onSuccess, onFailure) =>
      dispatch(addProductToCart(dish, onSuccess, () => onFailure())),
  });

  const list = useRef<ScrollView>(null);
  useEffect(() => {
    // Folded, the space above the extras is a single row, and the list can't be scrolled any more.
    // It has to be back at its start by then, or the rows would be off by the distance scrolled.
    if (isFolded) list.current?.scrollTo({ y: 0 });
  }, [isFolded]);

  // Stands after the hooks, since the options may run out between two renders and the hooks must
  // still run in the same order.
  if (options.length === 0) return <NotSold {...sheet} />;

  // With a list of 300 and rows of 60, what follows it is moved by 60 - 300 = -240 when folded,
  // right under the one row left. When listed it is pushed down by its own distance, 100 for the
  // extras and 200 for the button, so the button has the longer way up.
  const { folded, listed } = points;
  /** Follows the folding list upwards, and waits below until then. */
  const rising = (distance: number) => ({
    transform: [
      {
        translateY: position.interpolate({
          inputRange: [folded, listed],
          outputRange: [ROW_HEIGHT - listHeight, distance],
        }),
      },
    ],
  });
  // The extras appear only on the last part of the way up. With folded at 0 and listed at 400 they
  // are invisible down from 200, half visible at 100 and full at 0; clamping keeps a pull beyond
  // these places from leaving the range of 0 to 1.
  const opacity = position.interpolate({
    inputRange: [folded, listed / 2],
    outputRange: [1, 0],
    extrapolate: 'clamp',
  });
  // The lower block is measured by its layout, which transforms don't affect, so its height holds
  // still while it rises. It changes when an option brings extras, and the sheet then sizes itself
  // anew. The button works only with an option chosen and the list folded.
  return (
    <>
      <ScrollView
        ref={list}
        role="radiogroup"
        scrollEnabled={!isFolded && listHeight < options.length * ROW_HEIGHT}
        style={[styles.options, { height: listHeight }]}
      >
        {options.map((each, index) => (
          <ProductSelectorOptionItem
            key={each.ID}
            option={each}
            index={index}
            baseProduct={product}
            isSelected={each === option}
            isFolded={isFolded}
            position={position}
            points={points}
            onPress={() => onOptionPress(each)}
          />
        ))}
      </ScrollView>
      <View onLayout={onExtrasLayout} style={styles.passing}>
        {option && extras.modifiers.length > 0 && (
          <Animated.View style={[{ opacity }, rising(100), !isFolded && styles.unseen]}>
            <View style={styles.titleRow}>
              <Text role="heading" style={styles.title}>
                {Theme.dictionary.product.ingredientsLabel}
              </Text>
              {maxCount > 0 && (
                <Text style={fonts.caption}>{`${unitsIn(extras.selectedModifiers)}/${maxCount}`}</Text>
              )}
            </View>
            <ProductSelectorModifiersList {...extras} />
          </Animated.View>
        )}
        <Animated.View style={[styles.button, rising(200)]}>
          <SheetPriceButton
            {...purchase}
            // The option's row names the old one.
            price={{ ...purchase.price, oldPrice: null }}
            disabled={purchase.disabled || !option || !isFolded}
          />
        </Animated.View>
      </View>
    </>
  );
}

/** Also those that the selected terminal lacks. */
function modifiersOf(product: StoredProduct, { Product }: StoredOption): readonly StoredModifier[] {
  // An option without extras of its own gets the dish's. Otherwise its own come first: with
  // "syrup" on the option and "sugar" on the dish the list is syrup, sugar, or just syrup if the
  // dish's HasModifiers is off.
  if (!Product.HasModifiers) return product.Modifiers;
  return [...(Product.Modifiers ?? []), ...(product.HasModifiers ? product.Modifiers : [])];
}

const { fonts, sizes } = Theme;

/**
 * The list neither grows nor shrinks, because the distances above are reckoned from its exact
 * height. The button's lower padding is the same bottom room that the sheet adds to its listed
 * height.
 */
const styles = StyleSheet.create({
  options: { flexGrow: 0, flexShrink: 0 },
  passing: { pointerEvents: 'box-none' },
  // A browser would let the focus go there. Phones take what is transparent for absent.
  unseen: { visibility: 'hidden' } as object,
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.halfPadding,
    height: ROW_HEIGHT,
    paddingHorizontal: sizes.padding,
  },
  title: { ...fonts.title, fontWeight: '700' },
  button: { padding: sizes.padding, paddingBottom: BOTTOM_ROOM },
});
