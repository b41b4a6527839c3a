import { AppConfigService } from '../../core/AppConfigService';
import { ProductItem } from './ProductItem';
import { ProductItemLarge } from './ProductItemLarge';

/** The card for lists of products, in the size that the restaurant has chosen. Combos have a card of their own. */
export const getProductComponent = () =>
  AppConfigService.getInstance().bigImageProductCard ? ProductItemLarge : ProductItem;
