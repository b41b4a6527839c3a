import { connect } from 'react-redux';
import { getCurrentRestaurantDomain } from '../../core/server/request';
import type { WebViewSource } from '../../platform/webView';
import { BaseOnlinePaymentScreen, paymentActions } from './BaseOnlinePaymentScreen';
import { bankFormPage } from './bankFormPage';
import { pageInputs } from './WebViewScreen';

/** Sends the bank's form, upon which the bank's page follows in the same view. */
class PsbOrderPaymentProcessing extends BaseOnlinePaymentScreen {
  override finishDelay = 0;

  // One object for the screen's life: another one would send the form once more.
  private readonly source: WebViewSource = this.makeSource();

  private makeSource(): WebViewSource {
    const { paymentForm = '', orderId = '' } = this.getScreenOptions();
    return { html: bankFormPage(paymentForm, orderId), baseUrl: getCurrentRestaurantDomain() };
  }

  override getSource(): WebViewSource {
    return this.source;
  }

  override androidBackPressHandler(): boolean {
    return true;
  }
}

export const PsbOrderPaymentProcessingScreen = connect(pageInputs, paymentActions)(PsbOrderPaymentProcessing);
