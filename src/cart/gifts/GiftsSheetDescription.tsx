import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { money } from '../../core/money';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { getNeedPrice } from './ranges';
import { giftsRangeSelector, rangedGiftsTotalPriceSelector } from './selectors';

interface GiftsSheetDescriptionProps {
  descriptionStyle?: StyleProp<TextStyle>;
}

/** From which sum on there are gifts, and what the cart lacks for the next one. */
export function GiftsSheetDescription({ descriptionStyle }: GiftsSheetDescriptionProps) {
  const ranges = useAppSelector(giftsRangeSelector);
  const cartSum = useAppSelector(rangedGiftsTotalPriceSelector);
  const [first] = ranges;
  if (!first) return null;

  const { menu } = Theme.dictionary;
  const missing = getNeedPrice(ranges, cartSum);
  const wish = AppConfigService.getInstance().noBigInGiftsDescription
    ? menu.giftsNeedPriceNoBigGift
    : menu.giftsNeedPrice;
  const text = [styles.text, descriptionStyle];
  return (
    <View style={styles.texts}>
      <Text style={text}>
        {menu.giftsDescription.replace('<GIFTS_MIN_PRICE> <CURRENCY>', () => money(first.sum))}
      </Text>
      {missing !== undefined && (
        <Text style={[text, styles.wish]}>{wish.replace('<PRICE> <CURRENCY>', () => money(missing))}</Text>
      )}
    </View>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  texts: { gap: sizes.halfPadding, paddingVertical: sizes.halfPadding },
  text: fonts.description,
  wish: { fontWeight: '500' },
});
