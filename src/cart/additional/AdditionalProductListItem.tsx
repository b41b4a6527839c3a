import { type Ref, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ImageService } from '../../core/ImageService';
import { Injector } from '../../core/Injector';
import { money } from '../../core/money';
import { isPicture } from '../../core/pictures';
import { ProductPicture } from '../../product/cards/ProductPicture';
import { ViewSettingsService } from '../../restaurants/viewSettings';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { CountButton, type CountButtonHandle } from '../../ui/widgets/CountButton';
import { useCartChange } from '../useCartChange';
import { changeAdditionalCount } from './changeAdditionalCount';
import { getOldPrice, getPrice, piecesOf } from './counts';
import { additionalProductCartProductsSelector } from './selectors';
import type { AdditionalProduct } from './types';

/** In ms. Guests press several times for several pieces. */
const REST = 400;

interface AdditionalProductListItemProps {
  product: AdditionalProduct;
  /** A row of a list rather than a card. */
  list?: boolean;
}

/** An extra with its price for what is in the cart, and how many more are free. */
export function AdditionalProductListItem({ product, list = false }: AdditionalProductListItemProps) {
  const { AdditionalProductId: id, FreeCount, Product } = product;
  const lines = useAppSelector((state) => additionalProductCartProductsSelector(state, id));
  const { isLoading, changeCount, control } = useCountChange(id);
  const count = piecesOf(lines);
  const freeBalance = FreeCount - count;

  const { cartExtraShowDesc, cartExtraUseLongNames, CartExtraPriceStrikethrough } =
    Injector.get(ViewSettingsService);
  const { cart } = Theme.dictionary;

  const picture = isPicture(Product.SmallImageURL)
    ? ImageService.getInstance().getCategoryImage(Product.SmallImageURL)
    : '';
  const texts = (
    <>
      <Text
        numberOfLines={cartExtraUseLongNames ? undefined : 1}
        style={[styles.title, list && count > 0 && styles.titleOfChosen]}
      >
        {Product.Name}
      </Text>
      {cartExtraShowDesc && !!Product.Description && (
        <Text style={styles.description}>{Product.Description}</Text>
      )}
    </>
  );
  const prices = (
    <View style={styles.prices}>
      <Text style={styles.price}>{money(getPrice(product, count))}</Text>
      {CartExtraPriceStrikethrough && lines.length > 0 && (
        <Text style={styles.oldPrice}>{money(getOldPrice(product, count))}</Text>
      )}
    </View>
  );
  const free = freeBalance > 0 && (
    <Text style={[styles.free, list && styles.freeInList]}>
      {cart.additionalFreeBalanceMessage.replace('<COUNT>', () => String(freeBalance))}
    </Text>
  );
  const counter = (
    <CountButton
      ref={control}
      name={Product.Name}
      count={count}
      debounce={REST}
      changeable={!isLoading}
      loading={isLoading}
      onDebounce={changeCount}
    />
  );

  if (list) {
    return (
      <View style={styles.row}>
        <ProductPicture uri={picture} style={[styles.rowPicture, count > 0 && styles.chosenPicture]} />
        <View style={styles.texts}>
          {texts}
          {prices}
          {free}
        </View>
        {counter}
      </View>
    );
  }
  return (
    <View style={styles.card}>
      <ProductPicture uri={picture} style={styles.cardPicture} />
      <View style={styles.texts}>
        {texts}
        <View style={styles.bottom}>
          {prices}
          {counter}
        </View>
        {free}
      </View>
    </View>
  );
}

interface CountChange {
  /** A change is under way, until the cart has been read again. */
  isLoading: boolean;
  changeCount: (count: number) => void;
  /** Shows what the cart holds when the change is over, however it went. */
  control: Ref<CountButtonHandle>;
}

function useCountChange(id: string): CountChange {
  const dispatch = useAppDispatch();
  const [isLoading, follow] = useCartChange();
  const control = useRef<CountButtonHandle>(null);
  const changeCount = async (count: number) => {
    await follow(dispatch(changeAdditionalCount(id, count)));
    control.current?.reset();
  };
  return { isLoading, changeCount, control };
}

const { colors, fonts, radius, shadow, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  card: {
    ...shadow,
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.halfPadding,
    padding: sizes.halfPadding,
    borderRadius: radius.card,
    backgroundColor: uiColors.card,
  },
  cardPicture: { width: 90, height: 90, borderRadius: radius.card },
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.halfPadding },
  rowPicture: {
    width: 50,
    height: 50,
    borderWidth: 2,
    borderColor: colors.background,
    borderRadius: radius.card,
  },
  chosenPicture: { borderColor: uiColors.button },
  texts: { flex: 1 },
  title: { ...fonts.title, fontWeight: '500' },
  titleOfChosen: { fontSize: 13 },
  description: { ...fonts.caption, marginTop: 2 },
  bottom: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: sizes.halfPadding,
  },
  prices: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  price: fonts.price,
  oldPrice: { ...fonts.caption, textDecorationLine: 'line-through' },
  free: { ...fonts.caption, color: uiColors.button },
  freeInList: { fontWeight: 'bold' },
});
