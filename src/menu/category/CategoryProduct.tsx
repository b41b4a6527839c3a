import { StyleSheet, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { CombineProductItem } from '../../product/cards/CombineProductItem';
import { getProductComponent } from '../../product/cards/getProductComponent';
import {
  IngredientLargeProductItem,
  IngredientProductItem,
  type IngredientProductItemProps,
} from '../../product/cards/IngredientProductItem';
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
  if (!UseIngredientsRatherDescriptions) return getProductComponent();
  return AppConfigService.getInstance().bigImageProductCard
    ? IngredientLargeProductItem
    : IngredientProductItem;
}

const styles = StyleSheet.create({ row: { marginBottom: Theme.sizes.padding } });
