import { cartHashSelector } from '../cart/clientState/selectors';
import { addProductToCart } from '../cart/thunks';
import type { RootState } from '../store/types';
import type { ScreenActions } from '../ui/screens/ApplicationScreen';
import { BaseController } from '../ui/screens/BaseController';
import { getFavoritesDiscount } from './actions';
import { BaseMenuScreen, type MenuScreenProps, menuScreenInputs } from './BaseMenuScreen';
import { resetFavorites } from './favorites/thunks';
import { favoriteProductsCountSelector } from './selectors';
import type { StoredProduct } from './types';

export const mapStateToProps = (state: RootState) => ({
  ...menuScreenInputs(state),
  favoriteProductsLength: favoriteProductsCountSelector(state),
  cartHash: cartHashSelector(state),
});

export const mapDispatchToProps = { addProductToCart, getFavoritesDiscount, resetFavorites };

export type MenuControllerProps = MenuScreenProps &
  ReturnType<typeof mapStateToProps> &
  ScreenActions<typeof mapDispatchToProps>;

/** What the lists of a menu screen do, for lists that stand in files of their own. */
export class MenuController extends BaseController<MenuControllerProps> {
  onProductPress = (product: StoredProduct): void => {
    if (this.view instanceof BaseMenuScreen) this.view.onProductPress(product);
  };
}
