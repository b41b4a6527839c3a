import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { connect } from 'react-redux';
import { SingleAdd } from '../../../cart/SingleAdd';
import { RouteNames } from '../../../navigation/routeNames';
import { NotSold } from '../../../product/NotSold';
import { PICTURE_COLUMN } from '../../../product/screen/PictureScroll';
import { Theme } from '../../../theme/Theme';
import type { ScreenActions } from '../../../ui/screens/ApplicationScreen';
import { changeActiveSlot, combineReset } from '../actions';
import { addCombineToCart } from '../thunks';
import { AddCombineToCartButton } from './AddCombineToCartButton';
import {
  BaseSlotScreen,
  type SlotScreenProps,
  type SlotScreenState,
  slotScreenActions,
  slotScreenInputs,
} from './BaseSlotScreen';
import { CombineInfo } from './CombineInfo';
import { SlotsImage } from './SlotsImage';

const actions = { ...slotScreenActions, changeActiveSlot, combineReset, addCombineToCart };

type SlotsProps = SlotScreenProps & ScreenActions<typeof actions>;

interface SlotsScreenState extends SlotScreenState {
  isAdding?: boolean;
}

/** A pizza that the guest puts together from quarters. */
class Quarters extends BaseSlotScreen<SlotsProps, SlotsScreenState> {
  /** Closes at once: the next thing to see is the cart's number. */
  private readonly adding = new SingleAdd(
    {
      setAdding: (isAdding) => this.setState({ isAdding }),
      isInFront: () => this.isFocused(),
      close: () => this.goBack(),
    },
    0,
  );

  override screenDidAppear(): void {
    super.screenDidAppear();
    const { product } = this.props;
    if (product) this.getAnalyticsService().onScreenOpened(product.Name);
  }

  override screenWillUnmount(): void {
    this.adding.leave();
    const { own } = this.state;
    if (own?.product) this.props.combineReset(own.product.ID);
  }

  private readonly onSlotPress = (position: number): void => {
    const { product } = this.props;
    if (!product) return;
    this.props.changeActiveSlot(position);
    this._navigationService.navigate(RouteNames.SLOTS_LIST_SCREEN, {
      headerTitle: Theme.dictionary.product.quarters,
      productId: product.ID,
    });
  };

  private readonly addToCart = (): void => {
    const { product } = this.props;
    const { own } = this.state;
    if (!product || !own) return;
    this.adding.start((onSuccess, onFailure) =>
      this.props.addCombineToCart(product, own.slots, 1, onSuccess, onFailure),
    );
  };

  override renderScreen(): ReactNode {
    const { isAdding, own } = this.state;
    const { product } = this.props;
    if (!product) return <NotSold onLeave={this.goBack} />;
    return (
      own && (
        <ScrollView contentContainerStyle={styles.content}>
          <SlotsImage composition={own} onSlotPress={this.onSlotPress} />
          <CombineInfo composition={own} />
          <AddCombineToCartButton
            product={product}
            composition={own}
            isAdding={isAdding}
            onPress={this.addToCart}
          />
        </ScrollView>
      )
    );
  }
}

export const SlotsScreen = connect(slotScreenInputs, actions)(Quarters);

const { sizes } = Theme;

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignSelf: 'center',
    width: '100%',
    maxWidth: PICTURE_COLUMN,
    padding: sizes.padding,
    gap: sizes.padding,
  },
});
