/*
 * Builds a buy sheet from the dish as the store has it now, not as it was when the sheet was
 * opened. The outer component checks that it can still be sold and shows Choice or NotSold inside
 * the same measured View. Choice holds one piece of state, the chosen option's id; the option and
 * its extras follow from it and the product, and useBuySheet makes the props of the list and of
 * the button from them.
 */
import { useMemo, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getProductModifiers } from '../../menu/modifiers';
import {
  getDefaultOption,
  getProductActiveOptions,
  isProductHasActiveOption,
  type RelatedOptionGroup,
} from '../../menu/options';
import { offeredProductSelector } from '../../menu/selectors';
import type { StoredProduct } from '../../menu/types';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import type { SheetContentProps } from '../../ui/sheets/SimpleSelectBottomSheet';
import { NotSold } from '../NotSold';
import type { BuySheetProps } from '../opening';
import { RelatedOptionSelect } from '../options/RelatedOptionSelect';
import { QuantityRow } from '../QuantityRow';
import { ProductSelectorModifiersList } from './ProductSelectorModifiersList';
import { SheetPriceButton } from './SheetPriceButton';
import { useBuySheet } from './useBuySheet';

export interface RelatedOptionModifiersSelectProps extends BuySheetProps, Partial<SheetContentProps> {
  showOptions: boolean;
  relatedOptions?: readonly RelatedOptionGroup[] | false | null;
  /** Of the place of the options and the button. */
  style?: StyleProp<ViewStyle>;
}

/** Options that depend on each other, with the dish's extras; the extras alone where there is no choice of options. */
export function RelatedOptionModifiersSelect(props: RelatedOptionModifiersSelectProps) {
  const product = useAppSelector((state) => offeredProductSelector(state, props.product.ID));
  // Fails both ways: a sheet with options gives way to NotSold when none is active any more, and
  // one without options does so when the dish has gained some. A dish that has left the menu ends
  // there too.
  const isSold = product && isProductHasActiveOption(product) === props.showOptions;
  return (
    <View onLayout={props.onLayout}>
      {isSold ? <Choice {...props} product={product} /> : <NotSold {...props} />}
    </View>
  );
}

function Choice({ style, relatedOptions, product, ...sheet }: RelatedOptionModifiersSelectProps) {
  // Undefined until the guest picks. Only the id is kept, so each render looks the option up in
  // the current menu.
  const [chosenId, setChosenId] = useState<string>();
  const options = getProductActiveOptions(product) ?? [];
  // An id that is no longer active falls back to the default option without being cleared: if that
  // option returns to the menu, it is the chosen one again.
  const option = options.find(({ ID }) => ID === chosenId) ?? getDefaultOption(product);
  const optionId = option?.ID;
  const modifiers = useMemo(() => getProductModifiers(product, optionId), [product, optionId]);
  // Passing optionId as extrasBelongTo ties the chosen extras to the option: two units of cheese
  // picked for one size are gone when another is pressed.
  const { extras, ...purchase } = useBuySheet({
    ...sheet,
    product,
    optionId,
    modifiers,
    maxCount: product.MaxCountModifiers,
    extrasBelongTo: optionId,
  });
  return (
    <>
      {modifiers.length > 0 && (
        <>
          <QuantityRow product={product} activeOption={option} style={styles.quantity} />
          <ProductSelectorModifiersList {...extras} />
        </>
      )}
      <View style={[styles.options, style]}>
        {relatedOptions && (
          <RelatedOptionSelect
            relatedOptions={stillSold(relatedOptions, product)}
            options={options}
            selectedOption={optionId}
            onChange={setChosenId}
          />
        )}
        <SheetPriceButton {...purchase} />
      </View>
    </>
  );
}

/** The groups stay as the guest knows them, without what the menu has lost since. */
function stillSold(groups: readonly RelatedOptionGroup[], product: StoredProduct): RelatedOptionGroup[] {
  // Without active options the set is empty and every group drops out. The groups are copied, so
  // those of the caller stay unchanged.
  const sold = new Set(getProductActiveOptions(product)?.map(({ ID }) => ID));
  return groups
    .map((group) => ({
      ...group,
      descriptions: group.descriptions.filter(({ optionId }) => sold.has(optionId)),
    }))
    .filter(({ descriptions }) => descriptions.length > 0);
}

const { sizes } = Theme;

const styles = StyleSheet.create({
  quantity: { paddingHorizontal: sizes.padding, marginBottom: sizes.halfPadding },
  options: { gap: sizes.padding, padding: sizes.padding },
});
