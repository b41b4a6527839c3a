import { StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { money } from '../../core/money';
import { imageTypes } from '../../core/pictures';
import { productsSelector } from '../../menu/selectors';
import { ProductPicture } from '../../product/cards/ProductPicture';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { windowAtStart } from '../../theme/windowSizes';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { Loader } from '../../ui/widgets/Loader';
import { cartProductsSelector } from '../selectors';
import { useCartChange } from '../useCartChange';
import { GiftIcon } from './GiftIcon';
import { GIFT_COLOR } from './giftColor';
import { addGiftToCart, removeGiftFromCart } from './giftInCart';
import { giftLineOf } from './giftLine';
import { describeGift } from './giftProduct';
import { isGiftBeingAddedSelector, rangedGiftsTotalPriceSelector } from './selectors';
import type { RangedGift } from './types';

interface GiftsItemProps {
  item: RangedGift;
  index: number;
}

/** A gift that the guest may take, has taken, or hasn't earned yet. */
export function GiftsItem({ item: gift, index }: GiftsItemProps) {
  const products = useAppSelector(productsSelector);
  const isInCart = useAppSelector((state) => !!giftLineOf(cartProductsSelector(state), gift));
  const isLocked = useAppSelector(
    (state) => rangedGiftsTotalPriceSelector(state) < gift.AvailableFromCartSum,
  );
  const product = describeGift(products, gift);
  if (!product) return null;

  const { description, image, isAvailable, name } = product;
  const { menu } = Theme.dictionary;
  return (
    <View style={styles.row}>
      <View>
        <View style={[styles.frame, isInCart && styles.frameInCart]}>
          <ProductPicture
            uri={image}
            index={index}
            style={[
              styles.picture,
              { height: AppConfigService.getInstance().getImageHeightByType(imageTypes.PRODUCT, WIDTH) },
            ]}
          />
          {isLocked && (
            <View style={styles.veil}>
              <Text style={styles.lock}>
                {menu.giftsAmountError.replace('<PRICE> <CURRENCY>', () => money(gift.AvailableFromCartSum))}
              </Text>
            </View>
          )}
        </View>
        <GiftIcon disabled={isLocked} />
      </View>
      <View style={styles.texts}>
        <Text style={[styles.name, isInCart && styles.nameInCart, isLocked && styles.faded]}>{name}</Text>
        {!!description && (
          <Text style={[styles.description, isInCart && styles.descriptionInCart, isLocked && styles.faded]}>
            {description}
          </Text>
        )}
        <View style={styles.bottom}>
          {!isAvailable && <Text style={styles.absent}>{menu.inactiveProduct}</Text>}
          {isAvailable && !isLocked && <GiftButton gift={gift} name={name} />}
        </View>
      </View>
    </View>
  );
}

/** Puts the gift into the cart, or takes it out. One gift at a time: the restaurant may have a question about it. */
function GiftButton({ gift, name }: { gift: RangedGift; name: string }) {
  const dispatch = useAppDispatch();
  const line = useAppSelector((state) => giftLineOf(cartProductsSelector(state), gift));
  const isOneBeingAdded = useAppSelector(isGiftBeingAddedSelector);
  const [isChanging, follow] = useCartChange();
  const change = () => follow(dispatch(line ? removeGiftFromCart(line) : addGiftToCart(gift)));
  const { basic, cart } = Theme.dictionary;
  const label = line ? cart.removeGift : basic.choose;
  return (
    <>
      {isChanging && <Loader size="small" style={styles.loader} />}
      <DefaultButton
        purpose={label}
        label={label}
        accessibilityLabel={`${label}: ${name}`}
        bordered={!!line}
        outline={!!line}
        disabled={isOneBeingAdded || isChanging}
        onPress={change}
      />
    </>
  );
}

const { colors, fonts, radius, sizes } = Theme;

const WIDTH = Math.min(150, 0.35 * Math.min(windowAtStart.width, windowAtStart.height));

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: sizes.padding,
    marginHorizontal: sizes.padding,
    marginBottom: 2 * sizes.padding,
  },
  frame: {
    borderWidth: 5,
    borderColor: 'transparent',
    borderRadius: radius.card + 10,
    overflow: 'hidden',
  },
  frameInCart: { borderColor: GIFT_COLOR },
  picture: { width: WIDTH, borderRadius: radius.card + 5 },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: getHexOpacity(colors.background, 70),
  },
  lock: {
    ...fonts.caption,
    padding: sizes.halfPadding,
    overflow: 'hidden',
    borderRadius: radius.card,
    textAlign: 'center',
    color: '#ffffff',
    backgroundColor: 'rgba(130,130,130,0.8)',
  },
  texts: { flex: 1 },
  name: fonts.title,
  nameInCart: { fontWeight: 'bold' },
  description: { ...fonts.description, marginTop: sizes.smallPadding },
  descriptionInCart: { color: fonts.title.color },
  faded: { opacity: 0.37 },
  bottom: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: sizes.padding,
    marginTop: sizes.halfPadding,
  },
  loader: { flex: 0 },
  absent: fonts.caption,
});
