import { offeredProductSelector, productsSelector } from '../../../menu/selectors';
import type { ScreenProps } from '../../../navigation/routeParams';
import type { RootState } from '../../../store/types';
import {
  ApplicationScreen,
  type ApplicationScreenProps,
  type ScreenActions,
} from '../../../ui/screens/ApplicationScreen';
import { addSlotProduct, putSlotsBack } from '../actions';
import { keepOffered } from '../reducer';
import type { SlotsState } from '../types';

/** What the screens take from the store that fill a product slot by slot. */
export const slotScreenInputs = (
  state: RootState,
  { route }: ScreenProps<'Quarter'> | ScreenProps<'SlotsList'>,
) => ({
  /** Absent when the menu has it no longer. */
  product: offeredProductSelector(state, route.params.productId),
  menu: productsSelector(state),
  slots: state.slots,
});

export const slotScreenActions = { addSlotProduct, putSlotsBack };

export type SlotScreenProps = ApplicationScreenProps &
  ReturnType<typeof slotScreenInputs> &
  ScreenActions<typeof slotScreenActions>;

export interface SlotScreenState {
  /** The screen's own product as it was last filled. */
  own?: SlotsState;
}

/**
 * The store holds one product that is being filled, but a link may open another one over this screen. When the guest
 * comes back, he goes on where he was.
 */
export class BaseSlotScreen<
  Props extends SlotScreenProps = SlotScreenProps,
  State extends SlotScreenState = SlotScreenState,
> extends ApplicationScreen<Props, State> {
  static getDerivedStateFromProps({ product, slots }: SlotScreenProps): SlotScreenState | null {
    return product && slots.product?.ID === product.ID ? { own: slots } : null;
  }

  override screenDidMount(): void {
    this.takeSlots();
  }

  override screenDidAppear(): void {
    this.takeSlots();
  }

  override screenDidUpdate(previous: Readonly<Props>): void {
    if (!previous.product && this.isFocused()) this.takeSlots();
  }

  private takeSlots(): void {
    const { addSlotProduct: begin, menu, product, putSlotsBack: goOn, slots } = this.props;
    if (!product || slots.product?.ID === product.ID) return;
    if (this.state.own) goOn(keepOffered(this.state.own, menu));
    else begin(product);
  }
}
