/*
 * Decides where a product opens and what the guest is asked before it goes into the cart.
 * `openProduct` finds the product, lets the address check step in, and pushes the screen that fits
 * its kind. `showProductOptionBottomSheet` picks one of several sheets by the active options and
 * modifiers; the plain list of options is a function of its own, as `OptionSelect` uses it too.
 * Nothing is added to the cart here: the choice goes to the function that the caller hands in,
 * with the callbacks passed along.
 */
import type { AddToCartParams } from '../cart/types';
import { CombineTypes } from '../composite/types';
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
import type { ApplicationNavigationService } from '../navigation/ApplicationNavigationService';
import { RouteNames } from '../navigation/routeNames';
import type { SheetDrawing } from '../navigation/routeParams';
import { alert } from '../platform/alert';
import type { RootState } from '../store/types';
import { Theme } from '../theme/Theme';
import { later } from '../ui/later';
import { showComponentBottomSheet, showListSheet } from '../ui/sheets/listSheet';
import { OptionDiscountPrice } from './prices/ProductDiscountPrice';
import { CustomBottomSheet, type CustomBottomSheetProps } from './sheets/CustomBottomSheet';

/**
 * The import sits inside a function, so loading this module doesn't by itself load the sheet.
 */
const RelatedOptionModifiersSelect = later(
  () => import('./sheets/RelatedOptionModifiersSelect'),
  'RelatedOptionModifiersSelect',
);
const SingleOptionModifiersSelect = later(
  () => import('./sheets/SingleOptionModifiersSelect'),
  'SingleOptionModifiersSelect',
);

/**
 * Just the id and the name are certain. `findProduct` relies on that when it builds a product from
 * a few fields, and `productRoute` takes a missing flag as false.
 */
export type OpenedProduct = Pick<StoredProduct, 'ID' | 'Name'> & Partial<StoredProduct>;

interface OpenProductOptions {
  /** The product itself; without it, it is looked up in `state`. */
  product?: OpenedProduct;
  /**
   * Without this and without `product` nothing can be found, and the guest gets the warning.
   */
  state?: RootState;
  rootGroupId?: string;
  /** Answers true when it has asked the guest for an address instead. */
  checkShowAddressSelectBeforeProductAdded?: () => boolean;
}

/**
 * Both are optional, and the sheets are opened with undefined ones when the caller gives none.
 */
export interface SheetCallbacks {
  successCallback?: () => void;
  /** Called whenever the sheet closes, after a choice too. */
  errorCallback?: () => void;
}

/** What the guest has put together for the cart. */
export type PickedProduct = AddToCartParams & SheetCallbacks;

/** The sheets in which a product is put together hand over what follows; the list of options has it in its record. */
export type AddPickedProduct = (
  picked: PickedProduct,
  onSuccess?: () => void,
  onFailure?: () => void,
) => void;

/** What the sheets get in which a product is put together. */
export interface BuySheetProps extends SheetCallbacks {
  title?: string;
  product: StoredProduct;
  addProductToCart: AddPickedProduct;
}

/** Opens the product on the screen for its kind. */
export function openProduct(
  service: ApplicationNavigationService,
  id: string,
  options: OpenProductOptions = {},
): void {
  // A product that is handed in wins, and then `id` isn't used: the screen gets the product's own
  // ID.
  const product = options.product ?? (options.state && findProduct(options.state, id));
  if (!product) {
    alert(Theme.dictionary.basic.warning, Theme.dictionary.dataErrors.productNotFound);
    return;
  }
  // Comes after the check for a missing product, so that no address is asked for something that
  // can't be opened. On true nothing is pushed.
  if (options.checkShowAddressSelectBeforeProductAdded?.()) return;
  const route = productRoute(product);
  // A kind without a route opens nothing, and no warning shows.
  if (route) {
    const { ID: productId, Name: headerTitle } = product;
    service.push(route, { headerTitle, productId, rootGroupId: options.rootGroupId });
  }
}

function findProduct(state: RootState, id: string): OpenedProduct | undefined {
  const found = productSelector(state, id);
  // A record with a `ProductID` has another shape and is turned into a minimal product. The flag
  // set here makes `productRoute` choose the constructor's screen. If nothing was found, undefined
  // goes on to the caller, which warns.
  return found && 'ProductID' in found ? { ID: found.ProductID, Name: '', isConstructor: true } : found;
}

/**
 * The key may be undefined, so that a product without a type can be looked up as it is and simply
 * finds no route.
 */
const combineRoutes = new Map<string | undefined, 'Halves' | 'Quarter' | 'Combo'>([
  [CombineTypes.Halves, RouteNames.HALVES_SCREEN],
  [CombineTypes.Quarter, RouteNames.QUARTER_SCREEN],
  [CombineTypes.Lunch, RouteNames.COMBO_SCREEN],
]);

/** Composite products of a kind that we don't know can't be opened. */
function productRoute({ HasOptions, IsCombine, Options, TypeOfCombine, isConstructor }: OpenedProduct) {
  // Asked first, so a composite product never gets to the check for a constructor.
  if (IsCombine) {
    // The option's type is a fallback, read when the product has options and its own type is
    // missing or empty; `||` covers both where `??` wouldn't. With an empty type and a first
    // option of the quarter kind, the route is the one for quarters.
    const firstOption = HasOptions ? Options?.[0]?.Product : undefined;
    return combineRoutes.get(TypeOfCombine || firstOption?.TypeOfCombine);
  }
  return isConstructor ? RouteNames.CONSTRUCTOR_CARD_SCREEN : RouteNames.PRODUCT_SCREEN;
}

/** Lets the guest choose what must be chosen before the product can go into the cart. */
export function showProductOptionBottomSheet(
  service: ApplicationNavigationService,
  product: StoredProduct | undefined,
  addProductToCart: AddPickedProduct,
  successCallback?: () => void,
  errorCallback?: () => void,
): void {
  if (!product) return;
  const hasOptions = isProductHasActiveOption(product);
  const hasModifiers = isProductHasModifiers(product);
  const activeOptions = getProductActiveOptions(product) ?? [];
  const relatedOptions = getOptionsRelated(product);
  const callbacks = { successCallback, errorCallback };

  // Two are enough to tell none, one and several apart.
  const [option, secondOption] = activeOptions;
  // The order of the branches matters. Related options come first, with or without modifiers, and
  // share their sheet with products that have modifiers but no active option; `showOptions` tells
  // the sheet which it is. The branches after this one can count on there being no related
  // options.
  if (relatedOptions || (hasModifiers && !option)) {
    showComponentBottomSheet(service, RelatedOptionModifiersSelect, {
      title: product.Name,
      product,
      showOptions: hasOptions,
      relatedOptions,
      addProductToCart,
      useDefaultScroll: true,
      ...callbacks,
    });
  } else if (hasModifiers && option && !secondOption) {
    // With one active option there is nothing to choose between, so it is named in the title and
    // handed over as settled. `filter` drops empty parts, which would leave double blanks.
    showComponentBottomSheet(service, SingleOptionModifiersSelect, {
      title: [product.Name, getOptionName(option), getProductMeasureString(option.Product)]
        .filter(Boolean)
        .join(' '),
      product,
      option,
      addProductToCart,
      useDefaultScroll: true,
      ...callbacks,
    });
  } else if (hasModifiers) {
    // Several active options together with modifiers. This sheet is drawn by a function, and the
    // product and the callbacks reach it as input.
    service.showBottomSheet(drawCustomSheet, { product, ...callbacks });
  } else if (option) {
    // Options without modifiers need just a list. A product with neither opens no sheet, and
    // neither callback is called from here.
    showProductOptionSelectBottomSheet(service, product, addProductToCart, successCallback, errorCallback);
  }
}

/**
 * The type of a sheet's input doesn't know these props, so the compiler can't check them: whoever
 * opens the sheet with this function must pass what `CustomBottomSheet` needs.
 */
const drawCustomSheet: SheetDrawing = (input) => (
  <CustomBottomSheet {...(input as unknown as CustomBottomSheetProps)} />
);

/**
 * Lists the active options, those in the stop list disabled. `onPicked` gets one record and
 * needn't put anything in the cart: `OptionSelect` just reads the option's id from it.
 */
export function showProductOptionSelectBottomSheet(
  service: ApplicationNavigationService,
  product: StoredProduct,
  onPicked: (picked: PickedProduct) => void,
  successCallback?: () => void,
  errorCallback?: () => void,
): void {
  // Given twice, to the sheet itself and within each picked record, so that what handles the
  // record can report back as well.
  const callbacks = { successCallback, errorCallback };
  showListSheet(service, {
    title: product.Name,
    items: (getProductActiveOptions(product) ?? []).map((option) => ({
      label: getOptionName(option),
      value: option.ID,
      disabled: option.Product.InStopList,
      onPress: () => onPicked({ productId: product.ID, option: option.ID, ...callbacks }),
      rightComponent: () => <OptionDiscountPrice product={option.Product} baseProduct={product} />,
    })),
    optionsOnly: true,
    ...callbacks,
  });
}
