import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { addToCartInProgressSelector } from '../../cart/selectors';
import { orderButton } from '../../product/availability';
import { ProductMacros } from '../../product/ProductMacros';
import { useAppSelector } from '../../store/hooks';
import { deviceHeightSelector } from '../../store/selectors';
import { Theme } from '../../theme/Theme';
import { PriceButton } from '../../ui/buttons/PriceButton';
import type { SheetContentProps } from '../../ui/sheets/SimpleSelectBottomSheet';
import { Image } from '../../ui/widgets/Image';
import type { StoredProduct } from '../types';
import { DiscountAggregatorTimer } from './DiscountAggregatorTimer';
import { ProductAdditionalInfo } from './ProductAdditionalInfo';
import { pictureRatio } from './pictureRatio';

/** In ms. The sheet goes first, then the home tab shows, then the choice of an address. */
const LEAVE_DELAY = 100;
const ADDRESS_DELAY = 160;

/** The sheet's share of the screen's height. */
const HEIGHT = 0.8;

export type CheckAddress = (onAsked?: () => void, delay?: number) => boolean;

export interface AggregatorItemInfoProps extends SheetContentProps {
  product: StoredProduct;
  discountEnd: number;
  countLeft: number;
  diff: number | null;
  onTimerEnd: () => void;
  oldPrice?: number;
  /** Calls back when the cart has answered. */
  addToCart: (onAnswer?: () => void) => void;
  /** Leaves the screen that opened the sheet. */
  customCloseMethod: () => void;
  checkShowAddressSelectBeforeProductAdded: CheckAddress;
}

/** All about a timed discount, in a sheet. */
export function AggregatorItemInfo({
  product,
  discountEnd,
  countLeft,
  diff,
  onTimerEnd,
  oldPrice,
  addToCart,
  customCloseMethod,
  checkShowAddressSelectBeforeProductAdded,
  onComplete,
  onLayout,
}: AggregatorItemInfoProps) {
  const screenHeight = useAppSelector(deviceHeightSelector);
  const isBeingAdded = useAppSelector((state) => addToCartInProgressSelector(state, product.ID));

  const buy = () => {
    const isAddressAsked = checkShowAddressSelectBeforeProductAdded(() => {
      onComplete();
      setTimeout(customCloseMethod, LEAVE_DELAY);
    }, ADDRESS_DELAY);
    if (!isAddressAsked) addToCart(onComplete);
  };
  return (
    <View onLayout={onLayout} style={[styles.sheet, { height: HEIGHT * screenHeight }]}>
      <ScrollView bounces={false} style={styles.scroll} contentContainerStyle={styles.content}>
        <Image
          source={{ uri: product.NormalImageURL.Path }}
          borderRadius={Theme.radius.card}
          style={[styles.picture, { aspectRatio: pictureRatio() }]}
        />
        <Text style={fonts.caption}>
          {Theme.dictionary.basic.countAvailable.replace('<COUNT>', String(countLeft))}
        </Text>
        <Text style={styles.name}>{product.Name}</Text>
        {!!product.Description && <Text style={fonts.description}>{product.Description}</Text>}
        <ProductAdditionalInfo product={product} />
        <ProductMacros product={product} />
      </ScrollView>
      <PriceButton
        {...orderButton(product)}
        price={oldPrice}
        discountPrice={product.PriceToPay ?? product.Price}
        loading={isBeingAdded}
        onPress={buy}
      />
      <DiscountAggregatorTimer
        discountEnd={discountEnd}
        diff={diff}
        onTimerEnd={() => {
          onComplete();
          onTimerEnd();
        }}
        backgroundColor={uiColors.card}
        style={styles.timer}
      />
    </View>
  );
}

const { fonts, sizes, uiColors } = Theme;

const CROSS_ROOM = 18;

const styles = StyleSheet.create({
  // The sheet's cross stands above the picture.
  sheet: { paddingTop: CROSS_ROOM, paddingHorizontal: sizes.padding, gap: sizes.padding },
  scroll: { flex: 1 },
  content: { gap: sizes.halfPadding },
  picture: { width: '100%' },
  name: { ...fonts.title, fontWeight: 'bold' },
  timer: { top: CROSS_ROOM, left: sizes.padding, transform: [{ scale: 1.2 }], transformOrigin: 'top left' },
});
