import { createRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
import { cartImportantNotBlockingMessageSelector, partialPayPointsSelector } from '../../cart/selectors';
import { globals } from '../../core/globals';
import type { ScreenProps } from '../../navigation/routeParams';
import { alert } from '../../platform/alert';
import { dismissKeyboard } from '../../platform/keyboard';
import { v2priceToPaySelector } from '../../restaurants/delivery/selectors';
import { showBlockScreenLoaderSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import type { ApplicationScreenProps } from '../../ui/screens/ApplicationScreen';
import { BottomButtonScreen } from '../../ui/screens/BottomButtonScreen';
import { areChangesRead } from '../orderData/changes';
import { clientStatePaymentTypeSelector, orderPlaceSelector } from '../orderData/selectors';
import { getOrderPointsAccrual } from '../orderData/thunks';
import { PartialPayHeader } from '../partialPay/PartialPayHeader';
import { placeOrder } from '../placing/placeOrder';
import { isOrderToPaySelector } from '../placing/selectors';
import { ChequeReceiveMethodView } from '../receipt/ChequeReceiveMethodView';
import { orderLoadingSelector } from '../selectors';
import { IncompleteOrders } from '../tracking/IncompleteOrders';
import { ClientStatePaymentSelect } from './ClientStatePaymentSelect';
import { arePaymentTypesKnown, isPaymentChosen } from './orderRules';
import { PaymentCashChange } from './PaymentCashChange';
import { PaymentInfo } from './PaymentInfo';
import { PaymentTypesLoader } from './PaymentTypesLoader';
import { PriorityService } from './PriorityService';
import { SafeDelivery } from './SafeDelivery';
import { ServiceFee } from './ServiceFee';
import { isChangeMissingSelector, isOrderButtonEnabled } from './selectors';
import { refreshOrder } from './thunks';

const inputs = (state: RootState) => ({
  arePaymentTypesKnown: arePaymentTypesKnown(),
  paymentType: clientStatePaymentTypeSelector(state),
  isChangeMissing: isChangeMissingSelector(state),
  priceToPay: v2priceToPaySelector(state),
  usedPoints: partialPayPointsSelector(state),
  isComplete: isOrderButtonEnabled(state),
  warning: cartImportantNotBlockingMessageSelector(state),
  isOrderToPay: isOrderToPaySelector(state),
  place: orderPlaceSelector(state),
  isSending: orderLoadingSelector(state),
  isNeedToPopToRootOnRestaurantChange: showBlockScreenLoaderSelector(state),
});

const actions = { refreshOrder, getOrderPointsAccrual, placeOrder };

type Inputs = ReturnType<typeof inputs>;

interface PaymentProps extends Omit<ApplicationScreenProps, keyof Inputs>, Inputs {
  refreshOrder: () => void;
  getOrderPointsAccrual: () => void;
  placeOrder: (...press: Parameters<typeof placeOrder>) => void;
}

interface PaymentState {
  isVisible: boolean;
}

class Payment extends BottomButtonScreen<PaymentProps, PaymentState> {
  override state = { isVisible: false };
  private readonly isChangeRequired = this.getAppConfig().isAmountOfChangeRequired;
  /** The guest knows where his order goes. He also knows of a change of his own that is still on its way. */
  private readonly seenPlace = areChangesRead() ? this.props.place : undefined;
  private readonly scroll = createRef<ScrollView>();

  override screenDidMount(): void {
    this.props.refreshOrder();
  }

  override screenDidAppear(): void {
    this.setState({ isVisible: true });
  }

  override screenDidDisappear(): void {
    this.setState({ isVisible: false });
  }

  override screenDidUpdate({ usedPoints }: Readonly<PaymentProps>): void {
    // What points pay for earns none.
    if (usedPoints !== this.props.usedPoints) this.props.getOrderPointsAccrual();
  }

  override onButtonPress(): void {
    const { isOrderToPay, warning } = this.props;
    const { basic } = Theme.dictionary;
    const order = (isTimeChecked: boolean) => this.props.placeOrder(isTimeChecked, this.seenPlace);
    if (warning && !isOrderToPay) {
      alert(basic.warning, warning.Text, [
        { text: basic.proceed, onPress: () => order(false) },
        { text: basic.cancel, style: 'cancel' },
      ]);
    } else {
      order(true);
    }
  }

  override renderContent(): ReactNode {
    const { isOrderToPay, isSending } = this.props;
    return (
      <ScrollView
        ref={this.scroll}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
      >
        {/* An order that is on its way is no longer changed. */}
        <View style={[styles.content, isSending && styles.untouchable]}>
          <IncompleteOrders isVisible={this.state.isVisible} navigationService={this._navigationService} />
          <PaymentInfo />
          {!isOrderToPay && this.renderChoices()}
        </View>
      </ScrollView>
    );
  }

  private renderChoices(): ReactNode {
    const { paymentType, priceToPay } = this.props;
    return (
      <>
        <SafeDelivery />
        <PartialPayHeader navigationService={this._navigationService} />
        <PaymentCashChange
          scrollRef={this.scroll}
          isRequired={this.isChangeRequired}
          isInputInvalid={this.props.isChangeMissing}
          needChange={
            isPaymentChosen(paymentType) && paymentType === globals.paymentTypes.Cash && priceToPay > 0
          }
        />
        <ChequeReceiveMethodView />
        <ServiceFee />
        <PriorityService />
      </>
    );
  }

  override renderButtonContent(): ReactNode {
    if (this.props.isOrderToPay) return null;
    return (
      <View style={this.props.isSending && styles.untouchable}>
        <ClientStatePaymentSelect />
      </View>
    );
  }

  override renderButton(): ReactNode {
    const { isComplete, isSending, paymentType } = this.props;
    const { ApplePay, GooglePay } = globals.paymentTypes;
    if (!this.props.arePaymentTypesKnown) return <PaymentTypesLoader />;
    const button = this.getButton({
      label: Theme.dictionary.order.makeOrder,
      loading: isSending,
      isApplePay: isPaymentChosen(paymentType) && paymentType === ApplePay,
      isGooglePay: isPaymentChosen(paymentType) && paymentType === GooglePay,
      disabled: !isComplete,
    });
    // A field is reported when it is left, which may be what the button waits for.
    return <View onTouchStart={dismissKeyboard}>{button}</View>;
  }
}

const ConnectedPayment = connect(inputs, actions)(Payment);

/** What the order costs and how the guest pays for it. Its button orders. */
export const OrderPaymentScreen = (screen: ScreenProps<'Payment'>) => <ConnectedPayment {...screen} />;

const { sizes } = Theme;

const styles = StyleSheet.create({
  content: { gap: sizes.padding, padding: sizes.padding, paddingBottom: 2 * sizes.padding },
  untouchable: { pointerEvents: 'none' },
});
