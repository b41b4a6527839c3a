import { RouteNames } from '../navigation/routeNames';
import { alert } from '../platform/alert';
import { openProduct } from '../product/opening';
import { Purchase, type PurchaseProps, purchaseInputs } from '../product/purchase';
import type { RootState } from '../store/types';
import { Theme } from '../theme/Theme';
import type { ApplicationScreenProps } from '../ui/screens/ApplicationScreen';
import type { BaseController } from '../ui/screens/BaseController';
import { BaseControllerScreen } from '../ui/screens/BaseControllerScreen';
import type { StoredConstructor, StoredProduct } from './types';

export interface MenuScreenProps extends ApplicationScreenProps, PurchaseProps {
  /** While gifts are given, the menu leaves room for their indicator. */
  giftsDisabled: boolean;
}

/** What every menu screen takes from the store. */
export const menuScreenInputs = (state: RootState) => ({
  giftsDisabled: state.gifts.giftsDisabled,
  ...purchaseInputs(state),
});

/** How the screens of the menu open what is pressed on them. */
export class BaseMenuScreen<
  Props extends MenuScreenProps = MenuScreenProps,
  State = unknown,
  Controller extends BaseController<Props, State> | undefined = undefined,
> extends BaseControllerScreen<Props, State, Controller> {
  protected readonly purchase = new Purchase(this._navigationService, () => this.props);

  constructor(...inputs: ConstructorParameters<typeof BaseControllerScreen<Props, State, Controller>>) {
    super(...inputs);
    if (this.props.giftsDisabled === undefined) {
      throw new Error('GiftsDisabled property is required. state.gifts.giftsDisabled');
    }
  }

  onProductPress = (product: StoredProduct): void => {
    openProduct(this._navigationService, product.ID, {
      product,
      checkShowAddressSelectBeforeProductAdded: this.purchase.checkShowAddressSelectBeforeProductAdded,
    });
  };

  /** Where there is nothing to choose, the product goes into the cart at once. The cart tells of failures. */
  onBuyPress = (product: StoredProduct): void => {
    this.purchase.onAddToCartPress(product);
  };

  /** Lets the guest put together the only product of a group. */
  protected openConstructor(
    found: StoredConstructor | undefined,
    rootGroupId: string,
    headerTitle: string,
  ): void {
    if (!found) {
      const { basic, warnings } = Theme.dictionary;
      alert(basic.alert, warnings.functionalityUnavailable);
    } else if (found.IsBig) {
      this.showConstructorScreen(found.Product, rootGroupId, headerTitle);
    } else {
      this.showConstructorCardScreen(found.Product, rootGroupId, headerTitle);
    }
  }

  showConstructorScreen(product: StoredProduct, rootGroupId: string, headerTitle: string): void {
    const params = { headerTitle, productId: product.ID, rootGroupId };
    this._navigationService.navigate(RouteNames.CONSTRUCTOR_SCREEN, params);
  }

  showConstructorCardScreen(product: StoredProduct, rootGroupId: string, headerTitle: string): void {
    const params = { headerTitle, productId: product.ID, rootGroupId };
    this._navigationService.navigate(RouteNames.CONSTRUCTOR_CARD_SCREEN, params);
  }
}
