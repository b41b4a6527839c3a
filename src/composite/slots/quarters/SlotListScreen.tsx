import type { ReactNode } from 'react';
import { connect } from 'react-redux';
import type { StoredProduct } from '../../../menu/types';
import { NotSold } from '../../../product/NotSold';
import type { ScreenActions } from '../../../ui/screens/ApplicationScreen';
import { ModalBottomSheet } from '../../../ui/sheets/ModalBottomSheet';
import { addSlot, changeActiveSlot, dropAllSelected } from '../actions';
import { getSlotDishes, getWhole } from '../composition';
import {
  BaseSlotScreen,
  type SlotScreenProps,
  type SlotScreenState,
  slotScreenActions,
  slotScreenInputs,
} from './BaseSlotScreen';
import { SlotProductInfo } from './SlotProductInfo';
import { SlotProductList } from './SlotProductList';
import { SlotSelector } from './SlotSelector';

const actions = { ...slotScreenActions, addSlot, changeActiveSlot, dropAllSelected };

type SlotListProps = SlotScreenProps & ScreenActions<typeof actions>;

interface SlotListState extends SlotScreenState {
  showInfo?: boolean;
  /** Stays when the sheet closes, for as long as that can be seen. */
  productInfo?: StoredProduct;
}

/** The dishes for a slot. Each choice leads on to the next empty one, the last choice back to the whole. */
class SlotList extends BaseSlotScreen<SlotListProps, SlotListState> {
  override screenDidUpdate(previous: Readonly<SlotListProps>): void {
    super.screenDidUpdate(previous);
    if (!this.props.slots.allSelected || previous.slots.allSelected) return;
    this.props.dropAllSelected();
    if (this.isFocused()) this.goBack();
  }

  private readonly onItemPress = (dish: StoredProduct): void => {
    this.props.addSlot(dish, this.props.slots.activeSlot);
  };

  private readonly onItemNamePress = (productInfo: StoredProduct): void =>
    this.setState({ productInfo, showInfo: true });

  private readonly onBlurPress = (): void => this.setState({ showInfo: false });

  override renderScreen(): ReactNode {
    const { menu, product } = this.props;
    const { own } = this.state;
    if (!product) return <NotSold onLeave={this.goBack} />;
    if (!own) return null;
    const slots = getWhole(product).slots;
    const slot = slots[own.activeSlot];
    return (
      <>
        <SlotSelector
          slots={slots}
          choices={own.slots}
          activeSlot={own.activeSlot}
          onSlotPress={this.props.changeActiveSlot}
        />
        <SlotProductList
          dishes={slot ? getSlotDishes(slot, menu) : []}
          chosenId={own.slots[own.activeSlot]?.ID}
          onItemPress={this.onItemPress}
          onItemNamePress={this.onItemNamePress}
        />
      </>
    );
  }

  override renderHiddenSection(): ReactNode {
    const { productInfo, showInfo } = this.state;
    return (
      <ModalBottomSheet isVisible={showInfo} closeModal={this.onBlurPress} showCloseButton>
        {productInfo && <SlotProductInfo product={productInfo} />}
      </ModalBottomSheet>
    );
  }
}

export const SlotListScreen = connect(slotScreenInputs, actions)(SlotList);
