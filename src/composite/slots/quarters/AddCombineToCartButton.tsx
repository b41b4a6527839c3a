import { StyleSheet } from 'react-native';
import { toHundredths } from '../../../theme/price';
import { Theme } from '../../../theme/Theme';
import { BUTTON_HEIGHT } from '../../../ui/buttons/buttonStyles';
import { PriceButton } from '../../../ui/buttons/PriceButton';
import { Loader } from '../../../ui/widgets/Loader';
import type { SlotsState } from '../types';

interface AddCombineToCartButtonProps {
  composition: SlotsState;
  isAdding?: boolean;
  onPress: () => void;
}

/** Orders the quarters for what they cost together. The pizza itself has no price. */
export function AddCombineToCartButton({
  composition: { isValid, slots },
  isAdding,
  onPress,
}: AddCombineToCartButtonProps) {
  if (isAdding) return <Loader style={styles.loader} />;
  const price = slots.reduce((sum, dish) => sum + (dish?.PriceToPay ?? 0), 0);
  return (
    <PriceButton
      label={Theme.dictionary.product.addToCart}
      price={toHundredths(price)}
      disabled={!isValid}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({ loader: { flexGrow: 0, flexBasis: BUTTON_HEIGHT } });
