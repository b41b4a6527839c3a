import type { ReactNode } from 'react';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import { alert } from '../../platform/alert';
import type { AppThunk } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { onOnlinePaymentClosed } from '../placing/payment';
import { BaseWebViewScreen, type WebViewScreenProps } from './BaseWebViewScreen';
import { ModernLoader } from './ModernLoader';
import { PaymentWatch } from './PaymentWatch';

/** In ms. The payment screen shows for a moment between the bank's page and the finished order. */
const PAYMENT_SCREEN_TIME = 400;

/** In ms after the guest's return from his bank's application. */
const RETURN_LOADER_TIME = 4000;

/**
 * From the bank's page over the payment screen to the order.
 * @param delay in ms, for which the payment screen shows; its button takes no press then
 */
const finishPayment =
  (orderId: string, navigation: ApplicationNavigationService, delay: number): AppThunk =>
  async (dispatch) => {
    dispatch({ type: 'ORDER_POST_STARTED' });
    navigation.navigate(RouteNames.PAYMENT_SCREEN);
    if (delay > 0) await new Promise((resolve) => setTimeout(resolve, delay));
    navigation.navigate(RouteNames.ORDER_COMPLETE, { orderId });
    dispatch({ type: 'DROP_ORDER_POST_RESULT' });
  };

export interface OnlinePaymentProps extends WebViewScreenProps {
  finishPayment: (...payment: Parameters<typeof finishPayment>) => unknown;
  onOnlinePaymentClosed: () => unknown;
}

export const paymentActions = { finishPayment, onOnlinePaymentClosed };

/** The guest pays here, and is led to his order as soon as the restaurant has the money. */
export class BaseOnlinePaymentScreen extends BaseWebViewScreen<OnlinePaymentProps> {
  override onlinePayment = true;
  /** In ms. */
  protected finishDelay = PAYMENT_SCREEN_TIME;
  private watch?: PaymentWatch;
  private returnLoader?: ReturnType<typeof setTimeout>;

  override screenDidMount(): void {
    super.screenDidMount();
    const { orderId = '' } = this.getScreenOptions();
    this.watch = new PaymentWatch({
      orderId,
      onEnd: () => this.complete(),
      onReturn: () => this.showReturnLoader(),
    });
  }

  override screenWillUnmount(): void {
    super.screenWillUnmount();
    this.watch?.stop();
    clearTimeout(this.returnLoader);
    if (!this.paymentSuccess) this.props.onOnlinePaymentClosed();
  }

  override onComplete(): void {
    const { orderId = '' } = this.getScreenOptions();
    this.watch?.stop();
    this.props.finishPayment(orderId, this.getNavigationService(), this.finishDelay);
  }

  override getOriginWhiteList(): string[] {
    return [...super.getOriginWhiteList(), 'bank*', 'intent://*'];
  }

  override onIntentSuccess(): void {
    this.watch?.leaveForBank();
  }

  override onIntentError(_error: unknown): void {
    const { basic, payments } = Theme.dictionary;
    alert(basic.alert, payments.sbpOpenAppError);
  }

  private showReturnLoader(): void {
    clearTimeout(this.returnLoader);
    this.setState({ isReturning: true });
    this.returnLoader = setTimeout(() => this.setState({ isReturning: false }), RETURN_LOADER_TIME);
  }

  override showLoader(): ReactNode {
    return (
      <>
        {super.showLoader()}
        <ModernLoader show={this.state.isReturning ?? false} />
      </>
    );
  }
}
