/*
 * Shows a combo with its picture, a row for each slot, any surcharges and the order button.
 * Choices, prices and ordering lie with the controller; the screen reads them from it at each
 * render. A press on a row opens a sheet with the dishes of that slot, and the answer goes back to
 * the controller together with the slot's position. When the product is gone, a notice takes the
 * place of the content and there is no button.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { connect } from 'react-redux';
import { money } from '../../../core/money';
import type { StoredProduct } from '../../../menu/types';
import { orderButton } from '../../../product/availability';
import { NotSold } from '../../../product/NotSold';
import { PictureScroll } from '../../../product/screen/PictureScroll';
import { Theme } from '../../../theme/Theme';
import { BottomButtonScreen } from '../../../ui/screens/BottomButtonScreen';
import { Image } from '../../../ui/widgets/Image';
import { InfoRow } from '../../../ui/widgets/InfoRow';
import {
  ComboController,
  type ComboProps,
  type ComboState,
  comboActions,
  comboInputs,
} from './ComboController';
import { ComboSlotItem } from './ComboSlotItem';
import { SlotsModal } from './SlotsModal';

/** A set for which the guest chooses one dish for each slot. */
class Combo extends BottomButtonScreen<ComboProps, ComboState, ComboController> {
  /**
   * Needs the controller, which is there because field initialisers run only after `super` has
   * returned.
   */
  override state = this.getController().getInitialState();

  constructor(props: ComboProps) {
    super(props, ComboController);
  }

  override screenDidAppear(): void {
    const { product } = this.props;
    if (!product) return;
    this.askForPrices();
    this.getAnalyticsService().onScreenOpened(product.Name);
  }

  override screenDidUpdate({ product }: Readonly<ComboProps>): void {
    // Without this check any update, such as a choice or the start of an order, would ask for the
    // prices again.
    if (product !== this.props.product) this.askForPrices();
  }

  /** For each menu anew: discounts have come and gone since the last one. */
  private askForPrices(): void {
    // The product can be gone after an update, and then the group is passed as undefined.
    this.props.checkGroupMenuDiscount(this.props.product?.priceModifiedGroupId);
  }

  private onSlotPress(position: number): void {
    // The row may belong to a menu that has just been replaced; without a slot at that position no
    // sheet opens.
    const slot = this.getController().getProductSlots()[position];
    if (!slot) return;
    // Taken from the choices and not from the state, so a dish that can't be had any more is not
    // marked as selected.
    const selectedItem = this.getController().getChoices()[position]?.ID;
    // The sheet reports only a dish id. The position is bound here, so the choice lands in the
    // slot whose row was pressed.
    this._navigationService.showBottomSheet(({ navigation }) => (
      <SlotsModal
        slot={slot}
        selectedItem={selectedItem}
        onSlotChanged={(dishId) => this.getController().onSlotChanged(dishId, position)}
        navigation={navigation}
      />
    ));
  }

  override renderContent(): ReactNode {
    const { product } = this.props;
    if (!product) return <NotSold onLeave={this.goBack} />;
    // Worked out once for all rows; slot and dish belong together by position.
    const choices = this.getController().getChoices();
    return (
      <PictureScroll
        renderPicture={(size) => <Image source={{ uri: getPicture(product) }} index={0} style={size} />}
      >
        <View style={styles.content}>
          <Text role="heading" style={fonts.bigTitle}>
            {product.Name}
          </Text>
          {!!product.Description && <Text style={styles.description}>{product.Description}</Text>}
          {this.getController()
            .getProductSlots()
            .map((slot, position) => (
              <ComboSlotItem
                key={slot.ID}
                slot={slot}
                dish={choices[position]}
                onPress={() => this.onSlotPress(position)}
              />
            ))}
          {this.renderPrices()}
        </View>
      </PictureScroll>
    );
  }

  /** Only when the dishes cost something beside the combo. */
  private renderPrices(): ReactNode {
    const price = this.getController().getPrice();
    // A combo whose dishes add nothing shows its price on the button alone.
    if (!price || price.surcharges.length === 0) return null;
    return (
      <View>
        <InfoRow title={Theme.dictionary.product.comboPrice} value={money(price.combo)} />
        {price.surcharges.map(({ name, addedValue }, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a dish can be there twice
          <InfoRow key={position} title={name} value={`+${money(addedValue)}`} />
        ))}
      </View>
    );
  }

  override renderButton(): ReactNode {
    const { product } = this.props;
    if (!product) return null;
    // Price and loading come after the spread, so they win over fields of the same name from
    // `orderButton`. The price is the total, with the surcharges of the current choices.
    return this.getButton({
      ...orderButton(product),
      price: this.getController().getPrice()?.total,
      loading: this.state.addToCartInProccess,
    });
  }

  override onButtonPress(): void {
    this.getController().onAddToCartPressed();
  }
}

/**
 * An empty path counts as missing too, hence `||` and not `??`.
 */
const getPicture = ({ CombineMobileImageURL, NormalImageURL }: StoredProduct): string =>
  CombineMobileImageURL?.Path || NormalImageURL.Path;

/**
 * `comboInputs` finds the product by the id in the route, so the screen must be opened with
 * `productId` among its params.
 */
export const ComboScreen = connect(comboInputs, comboActions)(Combo);

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  content: { padding: sizes.padding, gap: sizes.padding },
  description: { ...fonts.caption, fontSize: 14, lineHeight: 20 },
});
