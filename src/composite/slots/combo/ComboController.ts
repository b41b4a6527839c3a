/*
 * Keeps what the guest has chosen in a combo and puts the combo into the cart. The state holds
 * only ids; slots, dishes and price are worked out from the current props on each call, so they
 * follow the menu when it changes. An order goes from the completeness check through `adding` to
 * the thunk, whose callbacks report back to `adding`.
 */
import { AppConfigService } from '../../../core/AppConfigService';
import { checkGroupMenuDiscount } from '../../../menu/discounts/actions';
import { offeredProductSelector, priceModifiedSelector, productsSelector } from '../../../menu/selectors';
import type { ScreenProps } from '../../../navigation/routeParams';
import type { RootState } from '../../../store/types';
import { Theme } from '../../../theme/Theme';
import type { ApplicationScreenProps, ScreenActions } from '../../../ui/screens/ApplicationScreen';
import { BaseController } from '../../../ui/screens/BaseController';
import { singleAddOf } from '../../singleAddOf';
import type { ProductSlot } from '../../types';
import { getDishesToHave, getWhole, isComplete } from '../composition';
import { addCombineToCart } from '../thunks';
import type { SlotChoices } from '../types';
import { type ComboPrice, getComboPrice, preselect } from './combo';

/** What the screen takes from the store. */
export const comboInputs = (state: RootState, { route }: ScreenProps<'Combo'>) => ({
  /** Absent when the menu has it no longer. */
  product: offeredProductSelector(state, route.params.productId),
  menu: productsSelector(state),
  priceModified: priceModifiedSelector(state),
});

export const comboActions = { addCombineToCart, checkGroupMenuDiscount };

export type ComboProps = ApplicationScreenProps &
  ReturnType<typeof comboInputs> &
  ScreenActions<typeof comboActions>;

export interface ComboState {
  /** Ids of dishes by the position of their slots. */
  selectedSlots: readonly (string | null)[];
  /**
   * Switched by `adding` through the name given to `singleAddOf`; the screen shows it as a loading
   * button.
   */
  addToCartInProccess: boolean;
}

/** What the guest does with a combo. What can't be had any more counts as not chosen, whatever the state says. */
export class ComboController extends BaseController<ComboProps, ComboState> {
  private readonly adding = singleAddOf(this, 'addToCartInProccess');

  /**
   * An empty list is enough when nothing is preselected: a missing position reads as not chosen in
   * `getChoices` and becomes null at the first change.
   */
  getInitialState(): ComboState {
    const isEmpty = AppConfigService.getInstance().disableComboAutoSelect;
    return {
      selectedSlots: isEmpty ? [] : preselect(this.getProductSlots(), this.props.menu),
      addToCartInProccess: false,
    };
  }

  override onComponentWillUnmount(): void {
    this.adding.leave();
  }

  /**
   * Empty when the product has left the menu, so callers can go through the slots without asking
   * first.
   */
  getProductSlots(): readonly ProductSlot[] {
    const { product } = this.props;
    return product ? getWhole(product).slots : [];
  }

  /**
   * The result has one entry for each slot, in the same order, and undefined where nothing valid
   * is chosen. An id whose dish is no longer among those to have finds nothing, though it stays in
   * the state.
   */
  getChoices(): SlotChoices {
    const { selectedSlots } = this.getState();
    return this.getProductSlots().map((slot, position) =>
      getDishesToHave(slot, this.props.menu).find(({ ID }) => ID === selectedSlots[position]),
    );
  }

  /**
   * Builds the list anew over all slots. With three slots and nothing chosen yet, dish A at
   * position 1 gives null, A, null. A null id empties the slot.
   */
  readonly onSlotChanged = (dishId: string | null, position: number): void => {
    const { selectedSlots } = this.getState();
    this.setState({
      selectedSlots: this.getProductSlots().map((_slot, at) =>
        at === position ? dishId : (selectedSlots[at] ?? null),
      ),
    });
  };

  getPrice(): ComboPrice | null {
    const { priceModified, product } = this.props;
    return product ? getComboPrice(product, this.getChoices(), priceModified) : null;
  }

  onAddToCartPressed(): void {
    const { product } = this.props;
    if (!product) return;
    // Read once, so that the dishes that were checked are the very ones that are ordered.
    const choices = this.getChoices();
    if (!isComplete(this.getProductSlots(), choices)) {
      const texts = Theme.dictionary;
      this.alert(texts.basic.alert, texts.product.comboSelectRequired);
      return;
    }
    this.adding.start((onSuccess, onFailure) =>
      this.props.addCombineToCart(product, choices, 1, onSuccess, onFailure),
    );
  }
}
