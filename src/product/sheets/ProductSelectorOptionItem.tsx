/*
 * Draws one option as a radio row that folds and unfolds together with its sheet. No animation is
 * started here: position is the sheet's own value, and the row derives its shift and its opacity
 * from it, so both move in step. isFolded is a separate switch that decides at once which rows
 * take presses and are read out.
 */
import { Animated, StyleSheet, Text } from 'react-native';
import { getOptionName } from '../../menu/options';
import type { StoredOption, StoredProduct } from '../../menu/types';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon } from '../../ui/widgets/Icon';
import { OptionDiscountPrice } from '../prices/ProductDiscountPrice';
import { type FoldingPoints, ROW_HEIGHT } from './folding';

interface ProductSelectorOptionItemProps {
  option: StoredOption;
  /** The place in the list. */
  index: number;
  baseProduct: StoredProduct;
  isSelected: boolean;
  /** The list shows this option only, if it is the chosen one, and otherwise the others. */
  isFolded: boolean;
  /** Of the sheet. */
  position: Animated.Value;
  /**
   * folded has to lie below listed by 100 or more, since interpolate needs input ranges that don't
   * descend.
   */
  points: FoldingPoints;
  onPress: () => void;
}

/** An option's row. It moves onto the first row when the list folds. */
export function ProductSelectorOptionItem({
  option,
  index,
  baseProduct,
  isSelected,
  isFolded,
  position,
  points: { folded, listed },
  onPress,
}: ProductSelectorOptionItemProps) {
  // At folded the row with index 2 stands two row heights higher, on the first place; at listed it
  // is back at its own.
  const translateY = position.interpolate({
    inputRange: [folded, listed],
    outputRange: [-index * ROW_HEIGHT, 0],
  });
  // Rows that aren't chosen stay out of sight for the first 100 points: with folded 200 and listed
  // 500 they are invisible up to 300, half visible at 400 and full at 500.
  const opacity = position.interpolate({
    inputRange: [folded + 100, listed],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });
  const name = getOptionName(option);
  const isHidden = isFolded && !isSelected;
  // A sold-out option can't be picked, but one that is chosen already still takes presses, so that
  // the folded list can be opened to pick another.
  const isSoldOut = option.Product.InStopList;
  return (
    <Animated.View
      aria-hidden={isHidden}
      pointerEvents={isHidden ? 'none' : 'auto'}
      style={[isSelected && styles.above, { opacity: isSelected ? 1 : opacity, transform: [{ translateY }] }]}
    >
      <PressSurface
        role="radio"
        checked={isSelected}
        disabled={isHidden || (isSoldOut && !isSelected)}
        hitSlop={0}
        accessibilityLabel={
          isFolded && isSelected ? `${name}. ${Theme.dictionary.product.allOptions}` : undefined
        }
        onPress={onPress}
        style={[styles.row, index === 0 && styles.first, isSelected && styles.selected]}
      >
        <Text numberOfLines={2} style={[styles.name, isSelected && styles.selectedName]}>
          {name}
        </Text>
        {isSoldOut ? (
          <Text style={fonts.caption}>{Theme.dictionary.menu.inStopList}</Text>
        ) : (
          <OptionDiscountPrice product={option.Product} baseProduct={baseProduct} />
        )}
        {isSelected && (
          <Icon name={isFolded ? 'chevron-down' : 'chevron-up'} size={18} color={fonts.caption.color} />
        )}
      </PressSurface>
    </Animated.View>
  );
}

const { fonts, sizes, uiColors } = Theme;

/**
 * The rows gather on one place, so the chosen one needs the higher zIndex to cover the others
 * while they fade.
 */
const styles = StyleSheet.create({
  above: { zIndex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.halfPadding,
    height: ROW_HEIGHT,
    paddingHorizontal: sizes.padding,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: uiColors.divider,
  },
  first: { borderTopWidth: StyleSheet.hairlineWidth },
  selected: { backgroundColor: uiColors.divider },
  name: { ...fonts.title, flex: 1, color: fonts.description.color },
  selectedName: { color: fonts.title.color },
});
