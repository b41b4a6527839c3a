import { StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { money, toHundredths } from '../../core/money';
import { productsSelector } from '../../menu/selectors';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { CardView } from '../../ui/widgets/CardView';
import { cartTotalPriceWithDiscountSelector } from '../selectors';
import { describeGift } from './giftProduct';
import { giftsRangeSelector, isGiftsRangeDisabledSelector } from './selectors';

/** What the cart lacks for its next gift. */
export function GiftCartMessage() {
  const areGiftsOff = useAppSelector(isGiftsRangeDisabledSelector);
  const ranges = useAppSelector(giftsRangeSelector);
  const products = useAppSelector(productsSelector);
  const total = useAppSelector(cartTotalPriceWithDiscountSelector) ?? 0;
  if (areGiftsOff || !AppConfigService.getInstance().showScaleGiftCartMessage) return null;

  // A sum that is reached exactly brings its gift: there is nothing to add to it.
  const next = ranges.find(({ sum }) => sum >= total);
  const missing = next && toHundredths(next.sum - total);
  const gift = next?.gifts[0] && describeGift(products, next.gifts[0]);
  if (!missing || !gift) return null;
  const { cart } = Theme.dictionary;
  const [orderMore, toGet] = cart.orderMoreForGift;
  return (
    <CardView>
      <View style={styles.content}>
        <Text style={fonts.description}>
          {`${orderMore} `}
          <Text style={styles.sum}>{money(missing)}</Text>
          {` ${toGet} ${gift.name}`}
        </Text>
      </View>
    </CardView>
  );
}

const { fonts } = Theme;

const styles = StyleSheet.create({
  content: { padding: 10 },
  sum: fonts.bigTitle,
});
