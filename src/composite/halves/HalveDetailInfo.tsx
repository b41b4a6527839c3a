/*
 * Draws one half as a dashed box: the price on top, the name on a single line, then the
 * description, cut to as many lines as the caller allows. The place picks a style that rounds just
 * the outer corners, so two boxes laid side by side or one above the other read as one card.
 */
import { StyleSheet, Text, View } from 'react-native';
import { cleanTagsString } from '../../core/text';
import type { StoredProduct } from '../../menu/types';
import { hasNotch } from '../../platform/device';
import { DiscountPriceView } from '../../product/prices/DiscountPriceView';
import { Theme } from '../../theme/Theme';
import type { HalfPrice } from './composition';

interface HalveDetailInfoProps {
  slot: StoredProduct;
  price: HalfPrice;
  /** Beside the other half's box. */
  place: 'upper' | 'lower' | 'left' | 'right';
  /** Lines that the description may take. */
  descriptionLines: number;
}

/** A half, with what is in it. */
export function HalveDetailInfo({ slot, price, place, descriptionLines }: HalveDetailInfoProps) {
  const description = cleanTagsString(slot.Description);
  return (
    <View style={[styles.box, styles[place]]}>
      <DiscountPriceView price={price.price} oldPrice={price.oldPrice} currency={price.currency} />
      <Text numberOfLines={1} style={hasNotch ? fonts.title : fonts.description}>
        {cleanTagsString(slot.Name)}
      </Text>
      {description && (
        <Text numberOfLines={descriptionLines} style={hasNotch ? fonts.description : fonts.caption}>
          {description}
        </Text>
      )}
    </View>
  );
}

const { colors, fonts, radius, sizes } = Theme;

/**
 * The margin of -1 on lower and right lays their border over the neighbour's, so the shared edge
 * is one point wide instead of two. Left and right have flex 1 to share a row evenly, while upper
 * and lower take the height of their content.
 */
const styles = StyleSheet.create({
  box: {
    padding: sizes.halfPadding,
    gap: 2,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.onBackground10,
  },
  upper: { borderTopLeftRadius: radius.card, borderTopRightRadius: radius.card },
  lower: { marginTop: -1, borderBottomLeftRadius: radius.card, borderBottomRightRadius: radius.card },
  left: { flex: 1, borderTopLeftRadius: radius.card, borderBottomLeftRadius: radius.card },
  right: { flex: 1, marginLeft: -1, borderTopRightRadius: radius.card, borderBottomRightRadius: radius.card },
});
