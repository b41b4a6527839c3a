import type { addProductToCart } from '../cart/thunks';
import type { ApplicationNavigationService } from '../navigation/ApplicationNavigationService';
import { RouteNames } from '../navigation/routeNames';
import { v2isTerminalSelectedSelector } from '../restaurants/selectors';
import {
  addressMustBeSelectedBeforeProductAddedSelector,
  showAddressSelectBeforeProductAddedSelector,
} from '../store/selectors';
import type { RootState } from '../store/types';
import { type OpenedProduct, openProduct } from './opening';

/** What a screen that sells takes from the store. */
export const purchaseInputs = (state: RootState) => ({
  /** Ask where the order goes before anything is put into the cart … */
  showAddressSelectBeforeProductAdded: showAddressSelectBeforeProductAddedSelector(state),
  /** … and don't let the guest go without an answer … */
  addressMustBeSelectedBeforeProductAdded: addressMustBeSelectedBeforeProductAddedSelector(state),
  /** … unless it is known already. */
  isTerminalSelected: v2isTerminalSelectedSelector(state),
});

export interface PurchaseProps extends Partial<ReturnType<typeof purchaseInputs>> {
  addProductToCart?: (...purchase: Parameters<typeof addProductToCart>) => unknown;
}

/** What a screen does when its guest buys. Its functions can be handed on as they are. */
export class Purchase {
  /** @param props gives the screen's present ones */
  constructor(
    private readonly service: ApplicationNavigationService,
    private readonly props: () => PurchaseProps,
  ) {}

  /** @param mustBeSelected the guest can't leave before he has chosen where the order goes */
  showAddressSelector = (mustBeSelected = false): void =>
    this.service.navigate(RouteNames.ORDER_DESTINATION_SCREEN, { mustBeSelected });

  /**
   * Asks where the order goes, when the restaurant wants to know that first. Answers true when it asks; the guest's
   * purchase then ends here.
   * @param callback called at once when it asks, for example to close a sheet
   * @param delay ms until the question, for a sheet to get out of the way
   */
  checkShowAddressSelectBeforeProductAdded = (callback?: () => void, delay = 1): boolean => {
    const { showAddressSelectBeforeProductAdded, isTerminalSelected } = this.props();
    if (!showAddressSelectBeforeProductAdded || isTerminalSelected) return false;
    callback?.();
    const mustBeSelected = this.props().addressMustBeSelectedBeforeProductAdded ?? false;
    setTimeout(() => this.showAddressSelector(mustBeSelected), delay);
    return true;
  };

  /** Opens the product where there is something to choose, and buys it otherwise. */
  onAddToCartPress = (
    product: OpenedProduct,
    option?: string,
    onAddressAsked?: () => void,
    onSuccess?: () => void,
    onError?: () => void,
  ): void => {
    if (this.checkShowAddressSelectBeforeProductAdded(onAddressAsked)) return;
    const { ID: productId, Name: productName } = product;
    if (product.isConstructor) {
      this.service.navigate(RouteNames.CONSTRUCTOR_CARD_SCREEN, { productId, option });
    } else if (product.IsCombine) {
      openProduct(this.service, productId, { product });
    } else if (product.HasOptions || product.HasModifiers) {
      this.service.navigate(RouteNames.PRODUCT_SCREEN, { productId });
    } else {
      this.props().addProductToCart?.({ productId, productName }, onSuccess, onError);
    }
  };
}
