/*
 * Builds a buy sheet for one option fixed by the caller. The outer component reads the dish from
 * the store and checks that the option is still sold; Extras then feeds the modifiers of that
 * option to useBuySheet, which returns the props of the list and of the button.
 */
import { useMemo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getProductModifiers } from '../../menu/modifiers';
import { getProductActiveOptions } from '../../menu/options';
import { offeredProductSelector } from '../../menu/selectors';
import type { StoredOption } from '../../menu/types';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import type { SheetContentProps } from '../../ui/sheets/SimpleSelectBottomSheet';
import { NotSold } from '../NotSold';
import type { BuySheetProps } from '../opening';
import { ProductSelectorModifiersList } from './ProductSelectorModifiersList';
import { SheetPriceButton } from './SheetPriceButton';
import { useBuySheet } from './useBuySheet';

export interface SingleOptionModifiersSelectProps extends BuySheetProps, Partial<SheetContentProps> {
  option: StoredOption;
  /** Of the button's place. */
  style?: StyleProp<ViewStyle>;
}

/** The extras of a dish that is sold in one option only. */
export function SingleOptionModifiersSelect(props: SingleOptionModifiersSelectProps) {
  const product = useAppSelector((state) => offeredProductSelector(state, props.product.ID));
  // It isn't enough that the dish is still offered: if only other options are left, this sheet
  // shows NotSold. The product itself may be missing, which the condition below checks.
  const isSold = getProductActiveOptions(product)?.some(({ ID }) => ID === props.option.ID);
  return (
    <View onLayout={props.onLayout}>
      {product && isSold ? <Extras {...props} product={product} /> : <NotSold {...props} />}
    </View>
  );
}

function Extras({ style, option, product, ...sheet }: SingleOptionModifiersSelectProps) {
  const modifiers = useMemo(() => getProductModifiers(product, option.ID), [product, option.ID]);
  // No extrasBelongTo here: nothing on this sheet changes the option, so there is no moment to
  // drop the extras.
  const { extras, ...purchase } = useBuySheet({
    ...sheet,
    product,
    optionId: option.ID,
    modifiers,
    maxCount: product.MaxCountModifiers,
  });
  return (
    <>
      <ProductSelectorModifiersList {...extras} />
      <View style={[styles.button, style]}>
        <SheetPriceButton {...purchase} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ button: { padding: Theme.sizes.padding } });
