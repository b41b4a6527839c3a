import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { connect } from 'react-redux';
import { Address } from '../../addresses/Address';
import { OrderTypeSectionTitle } from '../../addresses/destination/OrderTypeSectionTitle';
import { saved } from '../../addresses/destination/thunks';
import type { ClarifiedAddress } from '../../addresses/routeParams';
import { updateAddress } from '../../addresses/thunks';
import { isCartEnabledSelector } from '../../cart/selectors';
import { messageOf } from '../../core/outsideData';
import { RouteNames } from '../../navigation/routeNames';
import { alert } from '../../platform/alert';
import { RestaurantContent } from '../../restaurants/RestaurantContent';
import { deliveryAddressSelector } from '../../restaurants/selectors';
import { showBlockScreenLoaderSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import type { ApplicationScreenProps } from '../../ui/screens/ApplicationScreen';
import { BottomButtonScreen } from '../../ui/screens/BottomButtonScreen';
import { checkOrderTime } from '../time/checkOrderTime';
import { OrderDestinationTime } from './OrderDestinationTime';
import { OrderScreenMessage } from './OrderScreenMessage';
import { OrderTerminalSelected } from './OrderTerminalSelected';
import { isCallAskedInOrderSelector, isOrderScreenButtonEnabled } from './selectors';
import { onOrderScreenShown } from './thunks';

const inputs = (state: RootState) => ({
  deliveryAddress: deliveryAddressSelector(state),
  isCartEnabled: isCartEnabledSelector(state),
  isButtonEnabled: isOrderScreenButtonEnabled(state),
  isCallAsked: isCallAskedInOrderSelector(state),
  isNeedToPopToRootOnRestaurantChange: showBlockScreenLoaderSelector(state),
});

const actions = {
  onOrderScreenShown,
  checkOrderTime,
  saveAddress: (address: Address) => saved(address, (isAuth) => updateAddress(address, isAuth)),
};

interface OrderProps extends Pick<ApplicationScreenProps, 'navigation' | 'route'>, ReturnType<typeof inputs> {
  onOrderScreenShown: () => void;
  checkOrderTime: () => Promise<boolean>;
  saveAddress: (address: Address) => Promise<boolean>;
}

interface OrderScreenState {
  /** The server is being asked whether the chosen time still holds. */
  isChecking: boolean;
}

/** The first step of an order: where it goes, when, and who gets it. */
class Order extends BottomButtonScreen<OrderProps, OrderScreenState> {
  override showSumToFreeDelivery = true;
  override state = { isChecking: false };
  /** What the guest has said of his address and couldn't save. */
  private unsavedDetails?: ClarifiedAddress;

  override screenDidAppear(): void {
    this.props.onOrderScreenShown();
  }

  private readonly clarifyAddress = () => {
    const { deliveryAddress, saveAddress } = this.props;
    if (!deliveryAddress) return;
    const before = deliveryAddress.toObject();
    const { apartment, floor, doorway, intercom } = { ...before, ...this.unsavedDetails };
    this._navigationService.navigate(RouteNames.CLARIFY_ADDRESS_SCREEN, {
      address: deliveryAddress.decorator.getClarifyAddress(),
      apartment,
      floor,
      doorway,
      intercom,
      onSave: async (details) => {
        const isSaved = await saveAddress(new Address({ ...before, ...details, isActive: true }));
        this.unsavedDetails = isSaved ? undefined : details;
      },
    });
  };

  override async onButtonPress(): Promise<void> {
    if (this.state.isChecking) return;
    this.setState({ isChecking: true });
    try {
      const isTimeAvailable = await this.props.checkOrderTime();
      // The guest may have gone elsewhere meanwhile.
      if (this.props.navigation?.isFocused()) this.goOn(isTimeAvailable);
    } catch (error) {
      showErrorMessage(messageOf(error));
    } finally {
      this.setState({ isChecking: false });
    }
  }

  private goOn(isTimeAvailable: boolean): void {
    const { basic, cart } = Theme.dictionary;
    if (!isTimeAvailable) {
      this._navigationService.navigate(RouteNames.ORDER_TIME_SELECT_SCREEN, { forceUpdate: true });
    } else if (this.props.isCartEnabled) {
      this._navigationService.navigate(RouteNames.PAYMENT_SCREEN);
    } else {
      alert(basic.alert, cart.forbidden);
    }
  }

  override renderContent(): ReactNode {
    return (
      <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
        <RestaurantContent>
          <OrderTypeSectionTitle />
          <OrderDestinationTime
            navigationService={this._navigationService}
            clarifyAddress={this.clarifyAddress}
          />
          <OrderScreenMessage style={styles.message} />
          <OrderTerminalSelected navigationService={this._navigationService} />
        </RestaurantContent>
      </ScrollView>
    );
  }

  override renderButton(): ReactNode {
    const { isButtonEnabled, isCallAsked } = this.props;
    return this.getButton({
      label: Theme.dictionary.basic.nextStep,
      disabled: !isButtonEnabled,
      loading: this.state.isChecking,
      showCallMeBack: isCallAsked,
    });
  }
}

export const OrderScreen = connect(inputs, actions)(Order);

const { colors, sizes } = Theme;

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background },
  content: { paddingBottom: 2 * sizes.padding },
  message: { marginTop: sizes.padding, marginHorizontal: sizes.padding },
});
