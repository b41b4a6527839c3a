import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { connect } from 'react-redux';
import { authSelector, userProfileSelector } from '../../cabinet/selectors';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import type { ScreenProps } from '../../navigation/routeParams';
import {
  AverageDeliveryTimeV2,
  ScreensForAverageDelivery,
} from '../../restaurants/destination/AverageDeliveryTime';
import type { AppThunk, RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import type { ApplicationScreenProps } from '../../ui/screens/ApplicationScreen';
import { BottomButtonScreen } from '../../ui/screens/BottomButtonScreen';
import { onOrderCompleteShown } from '../actions';
import { isOrderForLaterSelector } from '../orderData/selectors';
import { changeOrderInfoLoader } from '../orderInfo/actions';
import type { OrderStatusAnswer } from '../orderInfo/askOrderStatus';
import { OrderInfoV2 } from '../orderInfo/OrderInfoV2';
import { isFailOrderStatus, isUnpaidOrderStatus, OrderStatus } from '../orderInfo/orderStatus';
import { firstOrderStatusSelector, showOrderInfoButtonLoaderSelector } from '../orderInfo/selectors';
import { isAnotherCart, stateOfOrder } from '../placing/selectors';
import { leaveOrder } from '../thunks';
import { OrderCompleteSuccessMessage } from './OrderCompleteSuccessMessage';
import { OrderStatusV2 } from './OrderStatusV2';

/** In ms. */
const STATUS_INTERVAL = 2000;

type Route = ScreenProps<'OrderComplete'>['route'];

const inputs = (state: RootState, { route }: { route: Route }) => ({
  isAuth: authSelector(state),
  profile: userProfileSelector(state),
  firstStatus: firstOrderStatusSelector(state, route.params.orderId),
  isForLater: isOrderForLaterSelector(stateOfOrder(state)),
  isLeaving: showOrderInfoButtonLoaderSelector(state),
});

/** The payment screen is for an unpaid order, and for a new one of the same dishes, but not while another cart is there. */
const closeOrder =
  (status: number | undefined, navigation: ApplicationNavigationService): AppThunk<void> =>
  (dispatch, getState) => {
    const isToBePaid = isUnpaidOrderStatus(status) && status !== OrderStatus.paymentProcessing;
    if (isToBePaid && !isAnotherCart(getState())) navigation.navigate(RouteNames.PAYMENT_SCREEN);
    else dispatch(leaveOrder(navigation));
  };

const actions = { changeOrderInfoLoader, onOrderCompleteShown, closeOrder };

interface OrderCompleteProps extends ApplicationScreenProps, ReturnType<typeof inputs> {
  route: Route;
  changeOrderInfoLoader: typeof changeOrderInfoLoader;
  onOrderCompleteShown: typeof onOrderCompleteShown;
  closeOrder: (...order: Parameters<typeof closeOrder>) => void;
}

interface OrderCompleteState {
  /** The last answer. */
  answer?: OrderStatusAnswer;
}

/** The restaurant has the order. The guest sees what becomes of it, and leaves by the button alone. */
class OrderComplete extends BottomButtonScreen<OrderCompleteProps, OrderCompleteState> {
  override screenDidMount(): void {
    const { isAuth, profile } = this.props;
    // The reset after the last order may still be at work.
    this.props.changeOrderInfoLoader(false);
    if (isAuth) this.getAnalyticsService().setUserProfile(profile);
  }

  override screenDidAppear(): void {
    this.props.onOrderCompleteShown();
    this.getAnalyticsService().onScreenOpened('Спасибо за заказ');
  }

  override androidBackPressHandler(): boolean {
    return true;
  }

  private getStatus(): number | undefined {
    return this.state.answer?.Status ?? this.props.firstStatus;
  }

  private readonly onAnswer = (answer: OrderStatusAnswer) => this.setState({ answer });

  override onButtonPress(): void {
    // What the first look has found may be from before the payment.
    this.props.closeOrder(this.state.answer?.Status, this._navigationService);
  }

  override renderContent(): ReactNode {
    const { orderId } = this.getScreenOptions();
    const status = this.getStatus();
    const isUnpaid = isUnpaidOrderStatus(status);
    return (
      <SafeAreaView edges={['top']} style={styles.screen}>
        <ScrollView contentContainerStyle={styles.content}>
          {(isUnpaid || !this.getAppConfig().hideOrderStatus) && (
            <OrderStatusV2 orderId={orderId} updateIntervalMills={STATUS_INTERVAL} onAnswer={this.onAnswer} />
          )}
          {!isUnpaid && !isFailOrderStatus(status) && (
            <View style={styles.prospect}>
              <OrderCompleteSuccessMessage />
              {!this.props.isForLater && (
                <AverageDeliveryTimeV2 screen={ScreensForAverageDelivery.inOrderComplete} />
              )}
            </View>
          )}
          <OrderInfoV2 orderId={orderId} orderNumber={this.state.answer?.Number} />
        </ScrollView>
      </SafeAreaView>
    );
  }

  override renderButton(): ReactNode {
    return this.getButton({ label: Theme.dictionary.basic.close, loading: this.props.isLeaving });
  }
}

export const OrderCompleteScreen = connect(inputs, actions)(OrderComplete);

const { sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: sizes.padding, padding: sizes.padding, paddingBottom: 2 * sizes.padding },
  prospect: {
    gap: sizes.halfPadding,
    paddingBottom: sizes.padding,
    borderBottomWidth: 1,
    borderColor: uiColors.divider,
  },
});
