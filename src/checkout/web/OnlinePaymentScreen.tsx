import { connect } from 'react-redux';
import { messageOf } from '../../core/outsideData';
import { BaseOnlinePaymentScreen, paymentActions } from './BaseOnlinePaymentScreen';

/** A bank's page sends guests there who don't have its application. */
const APP_STORE = 'https://play.google.com/store';

/** The bank's page. */
class OnlinePayment extends BaseOnlinePaymentScreen {
  override androidBackPressHandler(): boolean {
    return true;
  }

  override getOriginWhiteList(): string[] {
    return [...super.getOriginWhiteList(), 'sberpay', 'sbolpay', 'itms-appss'];
  }

  override getBlockUrls(): string[] {
    return [APP_STORE];
  }

  /** The page itself offers other ways to pay. */
  override onIntentError(error: unknown): void {
    console.warn('silent error', messageOf(error));
  }
}

export const OnlinePaymentScreen = connect(null, paymentActions)(OnlinePayment);
