import { StackActions } from '@react-navigation/native';
import type { ComponentType } from 'react';
import { sheets } from '../app/routers/sheets';
import type { AddToCartParams, OfferCategory } from '../cart/types';
import { CombineTypes } from '../composite/types';
import { CacheService } from '../core/CacheService';
import { logError } from '../core/logging';
import { getProductMeasureString } from '../menu/measures';
import {
  getOptionName,
  getOptionsRelated,
  getProductActiveOptions,
  isProductHasActiveOption,
  isProductHasModifiers,
} from '../menu/options';
import { productSelector } from '../menu/selectors';
import type { StoredProduct } from '../menu/types';
import { alert } from '../platform/alert';
import type { Restaurant } from '../restaurants/types';
import type { RootState } from '../store/types';
import { Theme } from '../theme/Theme';
import type { SelectRow } from '../ui/sheets/SelectItem';
import {
  SimpleSelectBottomSheet,
  type SimpleSelectBottomSheetProps,
} from '../ui/sheets/SimpleSelectBottomSheet';
import { openRoute } from './navigationRef';
import { RouteNames } from './routeNames';
import type { NavigationObject, ParamsFor, RouteParams, SheetDrawing } from './routeParams';

interface OpenProductOptions {
  /** The product itself; without it, it is looked up in `state`. */
  product?: OpenedProduct;
  state?: RootState;
  rootGroupId?: string;
  /** Answers true when it has asked the guest for an address instead. */
  checkShowAddressSelectBeforeProductAdded?: () => boolean;
}

export interface SheetCallbacks {
  successCallback?: () => void;
  /** Called whenever the sheet closes, after a choice too. */
  errorCallback?: () => void;
}

/** What the guest has put together for the cart. */
export type PickedProduct = Omit<AddToCartParams, 'productName'> & SheetCallbacks;

/** How a screen opens others. Its functions can be handed on as they are. */
export class ApplicationNavigationService {
  /**
   * @param navigation the screen's own, or the shared reference for code outside screens
   * @param route the screen's own
   */
  constructor(
    private readonly navigation: NavigationObject,
    private readonly route?: { readonly name: string },
  ) {}

  navigate = <Name extends keyof RouteParams>(name: Name, ...[params]: ParamsFor<Name>): void => {
    try {
      openRoute(this.navigation, name, params);
    } catch (error) {
      logError('ApplicationNavigationService navigate exception', error);
    }
  };

  /** Opens the screen once more, even when it is open already. */
  push = <Name extends keyof RouteParams>(name: Name, ...[params]: ParamsFor<Name>): void => {
    try {
      if (this.navigation.push) this.navigation.dispatch(StackActions.push(name, params ?? {}));
      else openRoute(this.navigation, name, params);
    } catch (error) {
      logError('ApplicationNavigationService push exception', error);
    }
  };

  replace = <Name extends keyof RouteParams>(name: Name, ...[params]: ParamsFor<Name>): void =>
    this.navigation.dispatch(StackActions.replace(name, params ?? {}));

  goBack = (): void => this.navigation.goBack();

  popToRoot = (): void => this.navigation.dispatch(StackActions.popToTop());

  getRouteName(): string | undefined {
    return this.route?.name;
  }

  /** Changes the header of the screen. */
  setScreenOptions(options: object): void {
    this.navigation.setOptions?.(options);
  }

  showBottomSheet(componentFunc: SheetDrawing, params?: object): void {
    this.navigate(RouteNames.OVERLAY, { ...params, componentFunc });
  }

  /** Shows a view in the list sheet. `params` go to both. */
  showComponentBottomSheet<Props extends object>(
    CustomView: ComponentType<Props>,
    params?: Partial<NoInfer<Props>> & SimpleSelectBottomSheetProps,
  ): void {
    this.showBottomSheet(drawListSheet, { CustomView, goBack: this.goBack, ...params });
  }

  showRestaurantSelect(
    restaurants: readonly Restaurant[],
    onSelect: (domain: string, id: string, name: string) => void,
    closable = false,
  ): void {
    const items = [...restaurants].sort(byWeight).map(
      ({ Domain, ID, Name }): SelectRow => ({
        label: Name,
        value: ID,
        onPress: async () => {
          await CacheService.getInstance().cacheRestaurant(Name, ID);
          onSelect(Domain, ID, Name);
        },
      }),
    );
    this.showBottomSheet(drawListSheet, {
      title: Theme.dictionary.auth.selectRestaurant,
      items,
      fixed: !closable,
      unclosable: !closable,
      goBack: this.goBack,
    });
  }

  showOffersGroupSelect = (category: OfferCategory, fixed = false): void =>
    this.showComponentBottomSheet(sheets.OfferChooseBottomSheet, {
      title: Theme.dictionary.offers.selectSpecifier,
      category,
      useDefaultScroll: true,
      fixed,
    });

  /** Opens the product on the screen for its kind. */
  openProduct = (id: string, options: OpenProductOptions = {}): void => {
    const product = options.product ?? (options.state && findProduct(options.state, id));
    if (!product) {
      alert(Theme.dictionary.basic.warning, Theme.dictionary.dataErrors.productNotFound);
      return;
    }
    if (options.checkShowAddressSelectBeforeProductAdded?.()) return;
    const route = productRoute(product);
    if (route) {
      const { ID: productId, Name: headerTitle } = product;
      this.push(route, { headerTitle, productId, rootGroupId: options.rootGroupId });
    }
  };

  /** Lets the guest choose what must be chosen before the product can go into the cart. */
  showProductOptionBottomSheet = (
    product: StoredProduct | undefined,
    addProductToCart: (picked: PickedProduct) => void,
    points = false,
    successCallback?: () => void,
    errorCallback?: () => void,
  ): void => {
    if (!product) return;
    const hasOptions = isProductHasActiveOption(product);
    const hasModifiers = isProductHasModifiers(product);
    const activeOptions = getProductActiveOptions(product) ?? [];
    const relatedOptions = getOptionsRelated(product);
    const callbacks = { successCallback, errorCallback };

    const [option, secondOption] = activeOptions;
    if (relatedOptions || (hasModifiers && !option)) {
      this.showComponentBottomSheet(sheets.RelatedOptionSelect, {
        title: product.Name,
        product,
        showOptions: hasOptions,
        relatedOptions,
        addProductToCart,
        useAddToCartButton: true,
        ...callbacks,
      });
    } else if (hasModifiers && option && !secondOption) {
      this.showComponentBottomSheet(sheets.SingleOptionModifiersSelect, {
        title: [product.Name, getOptionName(option), getProductMeasureString(option.Product)]
          .filter(Boolean)
          .join(' '),
        product,
        option,
        addProductToCart,
        useAddToCartButton: true,
        ...callbacks,
      });
    } else if (hasModifiers) {
      this.showBottomSheet((input) => <sheets.CustomBottomSheet {...input} />, {
        product,
        activeOptions,
        hasOptions,
        hasModifiers,
        ...callbacks,
      });
    } else if (option) {
      this.showProductOptionSelectBottomSheet(
        product,
        addProductToCart,
        points,
        successCallback,
        errorCallback,
      );
    }
  };

  showProductOptionSelectBottomSheet = (
    product: StoredProduct,
    onPicked: (picked: PickedProduct) => void,
    points = false,
    successCallback?: () => void,
    errorCallback?: () => void,
  ): void => {
    const callbacks = { successCallback, errorCallback };
    const options = (product.Options ?? []).filter((option) => option.Product.Active !== false);
    this.showBottomSheet(drawListSheet, {
      title: product.Name,
      items: options.map(
        (option): SelectRow => ({
          label: getOptionName(option),
          value: option.ID,
          disabled: option.Product.InStopList,
          onPress: () => onPicked({ productId: product.ID, option: option.ID, ...callbacks }),
          rightComponent: () => (
            <sheets.OptionDiscountPrice product={option.Product} baseProduct={product} points={points} />
          ),
        }),
      ),
      optionsOnly: true,
      ...callbacks,
    });
  };
}

export type OpenedProduct = Pick<StoredProduct, 'ID' | 'Name'> & Partial<StoredProduct>;

function findProduct(state: RootState, id: string): OpenedProduct | undefined {
  const found = productSelector(state, id);
  return found && 'ProductID' in found ? { ID: found.ProductID, Name: '', isConstructor: true } : found;
}

const combineRoutes = new Map<string | undefined, 'Halves' | 'Quarter' | 'Combo'>([
  [CombineTypes.Halves, RouteNames.HALVES_SCREEN],
  [CombineTypes.Quarter, RouteNames.QUARTER_SCREEN],
  [CombineTypes.Lunch, RouteNames.COMBO_SCREEN],
]);

/** Composite products of a kind that we don't know can't be opened. */
function productRoute({ HasOptions, IsCombine, Options, TypeOfCombine, isConstructor }: OpenedProduct) {
  if (IsCombine) {
    const firstOption = HasOptions ? Options?.[0]?.Product : undefined;
    return combineRoutes.get(TypeOfCombine || firstOption?.TypeOfCombine);
  }
  return isConstructor ? RouteNames.CONSTRUCTOR_CARD_SCREEN : RouteNames.PRODUCT_SCREEN;
}

const drawListSheet: SheetDrawing = (input) => <SimpleSelectBottomSheet {...input} />;

const byWeight = (a: Restaurant, b: Restaurant): number => {
  const [weightA = Infinity, weightB = Infinity] = [a.SortWeight, b.SortWeight];
  // Not a difference: two missing weights would give none.
  return weightA === weightB ? 0 : weightA < weightB ? -1 : 1;
};
