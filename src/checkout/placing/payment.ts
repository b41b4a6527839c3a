import { fetchClientState } from '../../cart/clientState/thunks';
import { log, logError, serverLog } from '../../core/logging';
import { asRecord, messageOf } from '../../core/outsideData';
import { expectSuccess, ServerFailure } from '../../core/server/answer';
import { getProcessing } from '../../core/server/calls/order';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { navigate, showOnlinePayment } from '../../navigation/navigationRef';
import { RouteNames } from '../../navigation/routeNames';
import { alert } from '../../platform/alert';
import type { AppThunk } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { askOrderStatus, isPaidStatus, type ProcessingAnswer, readProcessing } from './answers';
import { here, openOrders } from './openOrders';

/** Asks how the order is to be paid, and has the restaurant prepare that. */
export async function prepareProcessing(orderId: string): Promise<ProcessingAnswer> {
  const answer = asRecord(expectSuccess(await getProcessing(orderId)));
  const processing = readProcessing(answer);
  if (!processing.Success) log('Error: getProcessing, Error code:', processing.Error);
  serverLog('/api/json/processing called with', { orderId, response: loggable(processing) });
  return processing;
}

/** Whoever has a payment's address could see the order there: logs only say which of them came. */
const loggable = (processing: ProcessingAnswer) =>
  Object.fromEntries(
    Object.entries(processing).map(([name, value]) => [name, typeof value === 'boolean' ? value : !!value]),
  );

/** Shows the bank's page. False when there is none, which the guest has been told then. */
export async function openPayment(
  orderId: string,
  isQuick: boolean,
  navigation: ApplicationNavigationService,
): Promise<boolean> {
  const { basic, payments } = Theme.dictionary;
  let processing: ProcessingAnswer;
  try {
    processing = await prepareProcessing(orderId);
  } catch (error) {
    logError('getProcessing error', messageOf(error));
    showErrorMessage(payments.paymentError);
    return false;
  }
  const { Success, PaymentUrl, PaymentForm, SBPResult } = processing;
  if (!Success || (isQuick && !SBPResult)) showErrorMessage(payments.paymentError);
  if (isQuick ? !SBPResult : !Success) return false;

  if (isQuick && SBPResult) {
    navigation.navigate(RouteNames.SBP_PAYMENT_SCREEN, { qr: true, link: SBPResult.PayUrl, orderId });
  } else if (PaymentForm && !PaymentUrl) {
    navigation.navigate(RouteNames.PSB_PAYMENT_PROCESSING_SCREEN, {
      isOnlinePayment: true,
      paymentForm: PaymentForm,
      orderId,
    });
  } else if (PaymentUrl && !PaymentForm) {
    showOnlinePayment({ link: PaymentUrl, isOnlinePayment: true, orderId });
  } else {
    logError('postOrderOnServer error with online payment. Unknown processing answer', loggable(processing));
    alert(basic.error, payments.unknownError);
    return false;
  }
  openOrders.atBank.set(here(), orderId);
  return true;
}

/**
 * From the bank's page over the payment screen to the order.
 * @param delay in ms, for which the payment screen shows; its button takes no press then
 */
export const finishPayment =
  (orderId: string, navigation: ApplicationNavigationService, delay: number): AppThunk =>
  async (dispatch) => {
    dispatch({ type: 'ORDER_POST_STARTED' });
    navigation.navigate(RouteNames.PAYMENT_SCREEN);
    if (delay > 0) await new Promise((resolve) => setTimeout(resolve, delay));
    navigation.navigate(RouteNames.ORDER_COMPLETE, { orderId });
    dispatch({ type: 'DROP_ORDER_POST_RESULT' });
  };

/** The guest has seen what has become of the order that he went to the bank with: the next one needn't ask after it. */
export function settlePayment(orderId: string): void {
  if (openOrders.atBank.get(here()) === orderId) openOrders.atBank.delete(here());
}

/**
 * The guest may have paid the order that he went to the bank with, be it on another phone: then it is shown.
 * Rejects when the restaurant doesn't say.
 */
export async function showPaidOrder(): Promise<boolean> {
  const restaurant = here();
  const orderId = openOrders.atBank.get(restaurant);
  if (!orderId || !(await isPaid(orderId)) || here() !== restaurant) return false;
  openOrders.atBank.delete(restaurant);
  navigate(RouteNames.ORDER_COMPLETE, { orderId });
  return true;
}

async function isPaid(orderId: string): Promise<boolean> {
  try {
    return isPaidStatus((await askOrderStatus(orderId)).Status);
  } catch (error) {
    // An order that the restaurant doesn't know isn't paid.
    if (error instanceof ServerFailure) return false;
    throw error;
  }
}

/** The guest leaves the bank's page: what has become of the order, only the server knows. */
export const onOnlinePaymentClosed = (): AppThunk => async (dispatch) => {
  dispatch({ type: 'ORDER_POST_STARTED' });
  try {
    if (!(await showPaidOrder())) dispatch(fetchClientState());
  } catch (error) {
    // The next press on the order button asks again.
    log('The state of a payment is unknown', messageOf(error));
    dispatch(fetchClientState());
  }
  dispatch({ type: 'ONLINE_PAYMENT_CLOSED' });
};
