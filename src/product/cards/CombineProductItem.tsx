/*
 * Fills `StandardCard` for a product that is assembled from others, with a raised button where
 * other cards have a buy button. That button and the card's surface both hand the product to
 * `onProductPress`, so the caller decides what assembling means. `assembleLabel` words the button
 * by the kind of combination, the configuration and the layout.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { CombineTypes } from '../../composite/types';
import { AppConfigService } from '../../core/AppConfigService';
import { money } from '../../core/money';
import { getProductPrice } from '../../menu/prices';
import type { StoredProduct } from '../../menu/types';
import { useSettings } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { RaisedButton } from '../../ui/buttons/RaisedButton';
import { hasSpecialLayout } from './cardSizes';
import { ProductDescription } from './ProductDescription';
import { StandardCard, type StandardCardProps } from './StandardCard';

/** The card of a product that the guest puts together from others. It has no outer margins. */
export const CombineProductItem = memo(function CombineProductItem(props: StandardCardProps) {
  // `memo` skips renders with equal props, so this hook is what redraws the card when settings
  // such as the currency change.
  useSettings();
  const { onProductPress, product } = props;
  return (
    <StandardCard
      {...props}
      hideQuantity={AppConfigService.getInstance().hideComboQuantity}
      description={<ProductDescription product={product} />}
      bottom={
        <RaisedButton
          lowerCase
          label={assembleLabel(product)}
          onPress={() => onProductPress?.(product)}
          style={styles.button}
        />
      }
    />
  );
});

function assembleLabel(product: StoredProduct): string {
  const { basic, product: texts } = Theme.dictionary;
  if (product.TypeOfCombine !== CombineTypes.Lunch) return texts.assemblePizza;
  // The price is inserted by a function, because `$` in a plain replacement string can be read as
  // a pattern. `Price` steps in only when `PriceToPay` is null or undefined.
  if (AppConfigService.getInstance().useAssembleComboFrom) {
    return texts.useAssembleComboFrom.replace('<PRICE_TO_PAY>', () =>
      money(product.PriceToPay ?? product.Price),
    );
  }
  if (!hasSpecialLayout()) return texts.assemble;
  const { price, currency } = getProductPrice(null, product);
  return `${texts.assemble} ${basic.for} ${money(price, currency)}`;
}

const styles = StyleSheet.create({
  button: { width: '100%', marginTop: 12 },
});
