import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { addToCartInProgressSelector } from '../../cart/selectors';
import { addProductToCart } from '../../cart/thunks';
import { money } from '../../core/money';
import { serverNow } from '../../core/zoneTime';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import { orderButton } from '../../product/availability';
import { hasSpecialLayout } from '../../product/cards/cardSizes';
import { OldPrice } from '../../product/prices/OldPrice';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { diffSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { later } from '../../ui/later';
import { showComponentBottomSheet } from '../../ui/sheets/listSheet';
import { Icon } from '../../ui/widgets/Icon';
import { Image } from '../../ui/widgets/Image';
import { Loader } from '../../ui/widgets/Loader';
import { byId } from '../byId';
import type { CheckAddress } from './AggregatorItemInfo';
import { DiscountAggregatorTimer } from './DiscountAggregatorTimer';
import { measurePictureOnce } from './pictureRatio';
import type { DiscountAggregatorItem } from './types';

const AggregatorItemInfo = later(() => import('./AggregatorItemInfo'), 'AggregatorItemInfo');

export interface DiscountItemProps {
  item: DiscountAggregatorItem;
  navigationService: ApplicationNavigationService;
  /** Its parent's by default. */
  width?: number;
  onTimerEnd: () => void;
  showTimer: boolean;
  checkShowAddressSelectBeforeProductAdded: CheckAddress;
}

/** The card of a timed discount. Nothing while the menu doesn't have the product. */
export function DiscountItem({
  item,
  navigationService,
  width,
  onTimerEnd,
  showTimer,
  checkShowAddressSelectBeforeProductAdded,
}: DiscountItemProps) {
  const { countLeft, discountEnd, discountProductId, id } = item;
  const dispatch = useAppDispatch();
  const diff = useAppSelector(diffSelector);
  const product = useAppSelector(({ data }) => byId(data.products, discountProductId));
  const oldPrice = useAppSelector((state) => usualPrice(state, item));
  const isBeingAdded = useAppSelector((state) => addToCartInProgressSelector(state, discountProductId));

  const picture = product?.NormalImageURL.Path ?? '';
  useEffect(() => {
    measurePictureOnce(picture);
  }, [picture]);
  if (!product) return null;

  const addToCart = (onAnswer?: () => void) => {
    if (checkShowAddressSelectBeforeProductAdded()) return;
    const params = {
      productId: discountProductId,
      productName: product.Name,
      discountTimeItemId: id,
      type: 'discount',
    } as const;
    dispatch(addProductToCart(params, onAnswer, onAnswer));
  };
  const showDetails = () =>
    showComponentBottomSheet(navigationService, AggregatorItemInfo, {
      product,
      discountEnd,
      countLeft,
      diff,
      onTimerEnd,
      oldPrice,
      checkShowAddressSelectBeforeProductAdded,
      addToCart,
      customCloseMethod: () => navigationService.navigate(RouteNames.MAIN_SCREEN),
    });

  const isTall = hasSpecialLayout();
  const { label, disabled: isSoldOut } = orderButton(product);
  const isOver = isSoldOut || discountEnd * 1000 < serverNow(diff);
  return (
    <View style={[styles.card, { width }]}>
      <PressSurface
        withControls
        accessibilityLabel={product.Name}
        hitSlop={0}
        iosOpacity={0.8}
        onPress={showDetails}
        style={styles.row}
      >
        <View style={styles.left}>
          <Image
            source={{ uri: (isTall && product.ProductMobileURL?.Path) || picture }}
            borderRadius={radius.card}
            style={isTall ? styles.tallPicture : styles.picture}
          />
        </View>
        <View style={styles.right}>
          <Text numberOfLines={1} style={styles.name}>
            {product.Name}
          </Text>
          {!!product.Description && (
            <Text numberOfLines={2} style={styles.description}>
              {product.Description}
            </Text>
          )}
          <PressSurface
            // A disabled button would leave its presses to the card.
            unpressable={isOver || isBeingAdded}
            hitSlop={4}
            onPress={() => addToCart()}
            style={[styles.button, isOver && styles.disabledButton]}
          >
            {isBeingAdded && <Loader size="small" color={uiColors.onButton} />}
            {isSoldOut && <Text style={styles.price}>{label}</Text>}
            {!isBeingAdded && !isSoldOut && (
              <>
                <Icon name="ios-cart" size="small" color={uiColors.onButton} />
                {!!oldPrice && <OldPrice price={oldPrice} style={styles.oldPrice} />}
                <Text style={styles.price}>{money(product.PriceToPay ?? product.Price)}</Text>
              </>
            )}
          </PressSurface>
        </View>
      </PressSurface>
      <View style={styles.count}>
        <Text style={styles.countText}>{countLeft}</Text>
      </View>
      <PressSurface
        onPress={showDetails}
        accessibilityLabel={Theme.dictionary.basic.detailed}
        style={styles.info}
      >
        <Icon type="material" name="info-outline" size={20} color={fonts.caption.color} />
      </PressSurface>
      {showTimer && <DiscountAggregatorTimer discountEnd={discountEnd} diff={diff} onTimerEnd={onTimerEnd} />}
    </View>
  );
}

/** What the guest would pay at other times: for the option that the offer is cut from, or for the product. */
function usualPrice({ data }: RootState, { optionId, sourceProductId }: DiscountAggregatorItem) {
  const option = byId(data.products, optionId) ?? byId(data.modifiers, optionId);
  const optionPrice = option && (('PriceToPay' in option && option.PriceToPay) || option.Price);
  const source = byId(data.products, sourceProductId);
  return optionPrice || (source?.PriceToPay ?? source?.Price);
}

const { colors, fonts, radius, shadow, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  card: { flexGrow: 1, borderRadius: radius.card, backgroundColor: uiColors.card, ...shadow },
  row: { flexGrow: 1, flexDirection: 'row', gap: 12, padding: 10 },
  left: { flex: 1 },
  picture: { width: '100%', height: 110 },
  tallPicture: { width: 93, height: 120, left: -15 },
  right: { flex: 1.5, gap: sizes.smallPadding },
  name: { ...fonts.title, marginRight: 24 },
  description: { ...fonts.description, fontSize: 13, lineHeight: 18 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 40,
    marginTop: 'auto',
    paddingHorizontal: sizes.halfPadding,
    borderRadius: radius.button,
    backgroundColor: uiColors.button,
  },
  disabledButton: { backgroundColor: uiColors.disabledButton },
  oldPrice: { color: uiColors.onButton },
  price: { ...fonts.price, color: uiColors.onButton },
  count: {
    position: 'absolute',
    left: 4,
    bottom: 4,
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.accent,
    pointerEvents: 'none',
  },
  countText: { ...fonts.price, color: colors.onAccent },
  info: { position: 'absolute', top: 6, right: 6 },
});
