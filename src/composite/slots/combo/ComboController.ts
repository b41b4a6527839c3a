import { SingleAdd } from '../../../cart/SingleAdd';
import { AppConfigService } from '../../../core/AppConfigService';
import type { PriceModifiedMap } from '../../../menu/discounts/types';
import { getProductPriceModified } from '../../../menu/prices';
import type { ById, StoredProduct } from '../../../menu/types';
import { toHundredths } from '../../../theme/price';
import { Theme } from '../../../theme/Theme';
import type { ApplicationScreenProps } from '../../../ui/screens/ApplicationScreen';
import { BaseController } from '../../../ui/screens/BaseController';
import type { ProductSlot } from '../../types';
import { getSlotDishes, getWhole, isComplete } from '../composition';
import type { addCombineToCart } from '../thunks';
import type { SlotChoices } from '../types';

/** In ms from the success to the screen's closing. */
const CLOSE_DELAY = 1000;

/** Larger sets begin empty: nobody would look through so many dishes for the one that he didn't want. */
const MOST_PRESELECTED = 3;

export interface ComboProps extends ApplicationScreenProps {
  /** Absent when the menu has it no longer. */
  product?: StoredProduct;
  menu: ById<StoredProduct>;
  priceModified: PriceModifiedMap;
  addCombineToCart: (...wish: Parameters<typeof addCombineToCart>) => unknown;
}

export interface ComboState {
  /** Ids of dishes by the position of their slots. */
  selectedSlots: readonly (string | null)[];
  addToCartInProccess: boolean;
}

/** What the guest does with a combo. What the menu no longer offers counts as not chosen, whatever the state says. */
export class ComboController extends BaseController<ComboProps, ComboState> {
  private readonly adding = new SingleAdd(
    {
      setAdding: (addToCartInProccess) => this.setState({ addToCartInProccess }),
      isInFront: () => this.props.navigation?.isFocused() ?? false,
      close: this.goBack,
    },
    CLOSE_DELAY,
  );

  getInitialState(): ComboState {
    const slots = this.getProductSlots();
    const isPreselected =
      !AppConfigService.getInstance().disableComboAutoSelect && slots.length <= MOST_PRESELECTED;
    return {
      selectedSlots: isPreselected ? preselect(slots, this.props.menu) : [],
      addToCartInProccess: false,
    };
  }

  override onComponentWillUnmount(): void {
    this.adding.leave();
  }

  // The dishes

  getProductSlots(): readonly ProductSlot[] {
    const { product } = this.props;
    return product ? getWhole(product).slots : [];
  }

  getChoices(): SlotChoices {
    const { selectedSlots } = this.getState();
    return this.getProductSlots().map((slot, position) =>
      getComboDishes(slot, this.props.menu).find(({ ID }) => ID === selectedSlots[position]),
    );
  }

  readonly onSlotChanged = (dishId: string | null, position: number): void => {
    const { selectedSlots } = this.getState();
    this.setState({
      selectedSlots: this.getProductSlots().map((_slot, at) =>
        at === position ? dishId : (selectedSlots[at] ?? null),
      ),
    });
  };

  // The price

  getComboDefaultPrice(): number {
    const { priceModified, product } = this.props;
    if (!product) return 0;
    const { ID, Price, PriceToPay } = getWhole(product).record;
    return getProductPriceModified(ID, product.priceModifiedGroupId, priceModified) ?? (PriceToPay || Price);
  }

  /** What the chosen dishes cost beside the combo. */
  getComboAddedValues(): readonly { name: string; addedValue: number }[] {
    return this.getChoices().flatMap((dish) =>
      dish?.PriceToPay ? [{ name: dish.Name, addedValue: dish.PriceToPay }] : [],
    );
  }

  getComboPriceToPay(): number {
    return toHundredths(
      this.getComboAddedValues().reduce(
        (sum, { addedValue }) => sum + addedValue,
        this.getComboDefaultPrice(),
      ),
    );
  }

  // The cart

  onAddToCartPressed(): void {
    const { product } = this.props;
    if (!product) return;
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

/** The dishes that can be looked at for the slot. Some of them may be sold out. */
export const getComboDishes = (slot: ProductSlot, menu: ById<StoredProduct>): readonly StoredProduct[] =>
  getSlotDishes(slot, menu).filter(({ Active }) => Active !== false);

/** Slot by slot the first dish that can be had and that no earlier slot has. */
function preselect(slots: readonly ProductSlot[], menu: ById<StoredProduct>): readonly (string | null)[] {
  const taken: (string | null)[] = [];
  for (const slot of slots) {
    const dish = getComboDishes(slot, menu).find(
      ({ DisabledOnTerminal, ID, InStopList }) => !InStopList && !DisabledOnTerminal && !taken.includes(ID),
    );
    taken.push(dish?.ID ?? null);
  }
  return taken;
}
