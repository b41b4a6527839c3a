import { StyleSheet } from 'react-native';
import { toHundredths } from '../../../core/money';
import type { StoredProduct } from '../../../menu/types';
import { orderButton } from '../../../product/availability';
import { BUTTON_HEIGHT } from '../../../ui/buttons/buttonStyles';
import { PriceButton } from '../../../ui/buttons/PriceButton';
import { Loader } from '../../../ui/widgets/Loader';
import type { SlotsState } from '../types';

interface AddCombineToCartButtonProps {
  product: StoredProduct;
  composition: SlotsState;
  isAdding?: boolean;
  onPress: () => void;
}

/** Orders the quarters for what they cost together. The pizza itself has no price. */
export function AddCombineToCartButton({
  product,
  composition: { isValid, slots },
  isAdding,
  onPress,
}: AddCombineToCartButtonProps) {
  if (isAdding) return <Loader style={styles.loader} />;
  const price = slots.reduce((sum, dish) => sum + (dish?.PriceToPay ?? 0), 0);
  const { label, disabled } = orderButton(product);
  return (
    <PriceButton
      label={label}
      price={toHundredths(price)}
      disabled={disabled || !isValid}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({ loader: { flexGrow: 0, flexBasis: BUTTON_HEIGHT } });
