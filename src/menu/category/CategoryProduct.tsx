import { StyleSheet, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { CombineProductItem } from '../../product/cards/CombineProductItem';
import {
  IngredientLargeProductItem,
  IngredientProductItem,
  type IngredientProductItemProps,
} from '../../product/cards/IngredientProductItem';
import { ProductItem } from '../../product/cards/ProductItem';
import { ProductItemLarge } from '../../product/cards/ProductItemLarge';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { stickersSelector } from '../selectors';
import type { StoredProduct } from '../types';
import { isShowProduct } from '../visibility';

/** A product in the list of its category. */
export function CategoryProduct(props: IngredientProductItemProps) {
  const stickers = useAppSelector(stickersSelector);
  if (!isShowProduct(props.product)) return null;
  const Card = cardFor(props.product);
  return (
    <View style={styles.row}>
      <Card {...props} stickers={stickers} />
    </View>
  );
}

function cardFor({ IsCombine, UseIngredientsRatherDescriptions }: StoredProduct) {
  if (IsCombine) return CombineProductItem;
  const { bigImageProductCard } = AppConfigService.getInstance();
  if (UseIngredientsRatherDescriptions) {
    return bigImageProductCard ? IngredientLargeProductItem : IngredientProductItem;
  }
  return bigImageProductCard ? ProductItemLarge : ProductItem;
}

const styles = StyleSheet.create({ row: { marginBottom: Theme.sizes.padding } });
