import type { ReactNode } from 'react';
import { alert } from '../../platform/alert';
import { Theme } from '../../theme/Theme';
import { finishPayment, onOnlinePaymentClosed } from '../placing/payment';
import { BaseWebViewScreen, type WebViewScreenProps } from './BaseWebViewScreen';
import { ModernLoader } from './ModernLoader';
import { PaymentWatch } from './PaymentWatch';

/** In ms. The payment screen shows for a moment between the bank's page and the finished order. */
const PAYMENT_SCREEN_TIME = 400;

/** In ms after the guest's return from his bank's application. */
const RETURN_LOADER_TIME = 4000;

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
