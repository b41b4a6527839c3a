import { addConstructorToCart } from '../../cart/thunks';
import { checkProductMenuDiscount } from '../../menu/discounts/actions';
import type { ProductPrice } from '../../menu/prices';
import {
  offeredProductSelector,
  priceModifiedSelector,
  productsPriceModifiedSelector,
} from '../../menu/selectors';
import type { StoredConstructor, StoredConstructorCategory } from '../../menu/types';
import type { ScreenProps } from '../../navigation/routeParams';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import type { ApplicationScreenProps, ScreenActions } from '../../ui/screens/ApplicationScreen';
import { BaseController } from '../../ui/screens/BaseController';
import { singleAddOf } from '../singleAddOf';
import {
  type ConstructorPart,
  type ConstructorSelection,
  changeOption,
  deleteModifier,
  emptySelection,
  getConstructorTotalPrice,
  getOptions,
  keepOffered,
  type Refusal,
  tapModifier,
  transformProductForCart,
  validateRequiredModifiers,
} from './selection';

/** In ms. The sheet with the name comes and goes before anything else shows. */
const delays = { nameInput: 300, afterSendButton: 400, afterReturnKey: 500 } as const;

/** What the screens take from the store. */
export const constructorInputs = (
  state: RootState,
  { route }: ScreenProps<'Constructor'> | ScreenProps<'ConstructorCard'>,
) => {
  const { productId } = route.params;
  return {
    /** Absent when the menu has it no longer. */
    product: offeredProductSelector(state, productId),
    priceModified: priceModifiedSelector(state),
    /** Within the product. */
    modifiersPriceModified: productsPriceModifiedSelector(state, productId),
  };
};

export const constructorActions = { addConstructorToCart, checkProductMenuDiscount };

export type ConstructorProps = ApplicationScreenProps &
  ReturnType<typeof constructorInputs> &
  ScreenActions<typeof constructorActions>;

export interface ConstructorState extends ConstructorSelection {
  customName: string;
  isShowNameInput: boolean;
  buttonLoading: boolean;
}

/** What the guest does on the screens on which he puts a dish together. */
export class ConstructorController extends BaseController<ConstructorProps, ConstructorState> {
  /** Ahead of the screen's state while a change is being drawn: guests tap twice. */
  private selection = emptySelection;
  private removedModifiers: readonly string[] = [];
  private nextStep?: ReturnType<typeof setTimeout>;

  private readonly adding = singleAddOf(this, 'buttonLoading');

  getInitialState(): ConstructorState {
    return { ...this.selection, customName: '', isShowNameInput: false, buttonLoading: false };
  }

  override onComponentDidMount(): void {
    this.askForPrices();
  }

  override onComponentDidUpdate({ product }: Readonly<ConstructorProps>): void {
    if (product === this.props.product || !this.howTo) return;
    this.publish(keepOffered(this.howTo, this.selection));
    this.askForPrices();
  }

  override onComponentWillUnmount(): void {
    clearTimeout(this.nextStep);
    this.adding.leave();
  }

  /** For each menu anew: discounts have come and gone since the last one. */
  private askForPrices(): void {
    const { checkProductMenuDiscount, product } = this.props;
    if (product) checkProductMenuDiscount(product);
  }

  // What the screens show

  get howTo(): StoredConstructor | undefined {
    return this.props.product?.Constructor;
  }

  /** A new menu is drawn before the selection follows it. */
  get price(): ProductPrice | undefined {
    const { howTo } = this;
    const { modifiersPriceModified, priceModified } = this.props;
    const selection = howTo && keepOffered(howTo, this.selection);
    return selection && getConstructorTotalPrice(howTo, selection, priceModified, modifiersPriceModified);
  }

  private publish(selection: ConstructorSelection): void {
    this.selection = selection;
    this.setState(selection);
  }

  // Putting the dish together

  /** An option that only the product has, and not its constructor, changes nothing. */
  readonly setOption = (chosen: { readonly ID: string } | null | undefined): void => {
    const { howTo } = this;
    const option = howTo && getOptions(howTo).find(({ ID }) => ID === chosen?.ID);
    if (option) this.publish(changeOption(howTo, this.selection, option));
  };

  readonly addModifier = (category: StoredConstructorCategory, modifier: ConstructorPart): void => {
    if (!this.howTo) return;
    const result = tapModifier(this.howTo, this.selection, category, modifier);
    if (isRefusal(result)) this.alert(...result);
    else this.publish(result);
  };

  readonly removeModifier = (categoryId: string, modifierId: string): void =>
    this.publish(deleteModifier(this.selection, categoryId, modifierId));

  setRemovedModifiers(ids: readonly string[]): void {
    this.removedModifiers = ids;
  }

  // The name

  readonly changeCustomName = (customName: string): void => this.setState({ customName });

  readonly showNameInput = (): void => this.setState({ isShowNameInput: true });

  readonly hideNameInput = (): void => this.setState({ isShowNameInput: false });

  readonly onNameInputCompletePress = (): void => {
    this.hideNameInput();
    this.goOn(delays.afterSendButton, () => this.addToCart());
  };

  readonly onCustomNameSubmitEditing = (): void => {
    this.hideNameInput();
    this.goOn(delays.afterReturnKey, () => {
      if (isCustomNameValid(this.getState().customName)) {
        this.addToCart();
        return;
      }
      const { basic, warnings } = Theme.dictionary;
      const buttons = [{ text: basic.ok.toUpperCase(), onPress: this.showNameInput }];
      this.alert(basic.error, warnings.nameFrom3To30Chars, buttons, { cancelable: false });
    });
  };

  /** What the guest has done last counts: a step that still waits is dropped. */
  private goOn(delay: number, step: () => void): void {
    clearTimeout(this.nextStep);
    this.nextStep = setTimeout(step, delay);
  }

  // The cart

  /** Gives the id of the category that still lacks something, if one does. */
  addToCart(): string | undefined {
    clearTimeout(this.nextStep);
    const { howTo, selection } = this;
    if (!howTo) return undefined;
    const missing = validateRequiredModifiers(howTo, selection);
    if (missing) {
      this.alert(Theme.dictionary.warnings.maxModifiers[0], missing.message);
      return missing.categoryId;
    }
    const { customName } = this.getState();
    if (howTo.MustRename && !isCustomNameValid(customName)) {
      this.goOn(delays.nameInput, this.showNameInput);
      return undefined;
    }
    // While the guest was thinking of a name, the menu may have been read again.
    const removable = howTo.Product.RemovableIngredients?.map(({ ModifierId }) => ModifierId) ?? [];
    const removed = this.removedModifiers.filter((id) => removable.includes(id));
    const dish = transformProductForCart(howTo, selection, customName.trim(), removed);
    this.adding.start((onSuccess, onFailure) =>
      this.props.addConstructorToCart(dish, onSuccess, () => onFailure()),
    );
    return undefined;
  }
}

const isRefusal = (result: ConstructorSelection | Refusal): result is Refusal => Array.isArray(result);

/** Blanks around a name don't count: they don't reach the cart either. */
export function isCustomNameValid(name: string): boolean {
  const { length } = name.trim();
  return length >= 3 && length <= 30;
}
