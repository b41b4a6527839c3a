import { cartHashSelector } from '../../cart/clientState/selectors';
import { fetchClientState } from '../../cart/clientState/thunks';
import { globals } from '../../core/globals';
import { log, logError, serverLog } from '../../core/logging';
import { asRecord, messageOf } from '../../core/outsideData';
import { expectSuccess, ServerFailure } from '../../core/server/answer';
import { answerInTime } from '../../core/server/answerInTime';
import { getProcessing } from '../../core/server/calls/order';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { navigate, showOnlinePayment, whenAtTabs } from '../../navigation/navigationRef';
import { RouteNames } from '../../navigation/routeNames';
import { alert } from '../../platform/alert';
import type { AppThunk, RootState } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { clientStatePaymentTypeSelector } from '../orderData/selectors';
import { isFailOrderStatus, isUnpaidOrderStatus, OrderStatus } from '../orderInfo/orderStatus';
import { askOrderStatus, isPaidStatus, type ProcessingAnswer, readProcessing } from './answers';
import { forgetPayment, here, isOrderToPaySelector, openOrders, stateOfOrder } from './openOrders';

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

/** In ms. A phone that has lost its connection often has it back in a moment. */
const SECOND_QUESTION = 1000;

/** The order can't be paid without an answer, so it is asked for twice. */
const insistOnProcessing = (orderId: string): Promise<ProcessingAnswer> =>
  prepareProcessing(orderId).catch(async (error) => {
    if (error instanceof ServerFailure) throw error;
    await new Promise((resolve) => setTimeout(resolve, SECOND_QUESTION));
    return prepareProcessing(orderId);
  });

/** Shows the bank's page. False when there is none, which the guest has been told then. */
export async function openPayment(
  orderId: string,
  isQuick: boolean,
  navigation: ApplicationNavigationService,
): Promise<boolean> {
  const { basic, payments } = Theme.dictionary;
  let processing: ProcessingAnswer;
  try {
    processing = await answerInTime(insistOnProcessing(orderId));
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

/** The guest has seen what has become of the order: the next one needn't ask after it. False when it wasn't awaited. */
export const settlePayment = (orderId: string): boolean =>
  openOrders.unpaid.get(here()) === orderId && forgetPayment();

/**
 * What has become of the order that waits for its payment. The guest may have paid it, be it on another phone: then it
 * is shown. Rejects when the restaurant doesn't say.
 */
async function followPayment(): Promise<number> {
  const restaurant = here();
  const orderId = openOrders.unpaid.get(restaurant);
  const status = orderId ? await statusOf(orderId) : OrderStatus.undefined;
  if (!orderId || here() !== restaurant) return OrderStatus.undefined;
  if (isPaidStatus(status) || isFailOrderStatus(status)) settlePayment(orderId);
  if (isPaidStatus(status)) navigate(RouteNames.ORDER_COMPLETE, { orderId });
  return status;
}

async function statusOf(orderId: string): Promise<number> {
  try {
    return (await askOrderStatus(orderId)).Status;
  } catch (error) {
    // Such as an order that the restaurant doesn't know: that isn't paid.
    if (error instanceof ServerFailure) return OrderStatus.undefined;
    throw error;
  }
}

/**
 * For the press on the order button, with the cart as it has just been read. False when the guest orders something new;
 * otherwise he is led to the order that waits for its payment, or to the payment itself.
 */
export const goOnPaying =
  (navigation: ApplicationNavigationService): AppThunk<Promise<boolean>> =>
  async (_dispatch, getState) => {
    const orderId = openOrders.unpaid.get(here());
    const sent = stateOfOrder(getState());
    const isCartEmpty = isOrderToPaySelector(getState());
    if (!orderId || !(isCartEmpty || cartHashSelector(getState()) === cartHashSelector(sent))) return false;
    const status = await followPayment();
    if (isPaidStatus(status)) return true;
    // His money may be on its way. Whoever has changed anything wants another order.
    const isBeingPaid = status === OrderStatus.paymentProcessing && choicesOf(sent) === choicesOf(getState());
    const isForgotten = openOrders.unpaid.get(here()) !== orderId;
    if (isForgotten || !(isCartEmpty || isBeingPaid)) return false;
    await openPayment(orderId, clientStatePaymentTypeSelector(sent) === globals.paymentTypes.QR, navigation);
    return true;
  };

/** What the guest says of an order, beside its dishes. The server's own part changes by itself, such as the times. */
const choicesOf = ({ clientState, order }: RootState): string =>
  JSON.stringify([
    clientState.OrderType,
    clientState.SelectedDeliveryAddress,
    clientState.SelectedSelfserviceTerminalID,
    clientState.SelectedInHall,
    clientState.StateOrderData,
    clientState.UserOrderedCallback,
    clientState.Cart?.PartialPayPoints,
    clientState.ServiceFee?.Active,
    clientState.PriorityService?.Active,
    order.commentModifiers,
  ]);

/** The guest leaves the bank's page: what has become of the order, only the server knows. */
export const onOnlinePaymentClosed = (): AppThunk => async (dispatch) => {
  dispatch({ type: 'ORDER_POST_STARTED' });
  try {
    if (!isPaidStatus(await followPayment())) dispatch(fetchClientState());
  } catch (error) {
    // The next press on the order button asks again.
    log('The state of a payment is unknown', messageOf(error));
    dispatch(fetchClientState());
  }
  dispatch({ type: 'ONLINE_PAYMENT_CLOSED' });
};

/** An order that has emptied the cart is paid from the payment screen, and after a restart nothing else leads there. */
export const returnToPayment =
  (orderId: string): AppThunk =>
  async (_dispatch, getState) => {
    const status = await statusOf(orderId).catch(() => undefined);
    if (!isUnpaidOrderStatus(status) || status === OrderStatus.paymentProcessing) return;
    whenAtTabs(() => isOrderToPaySelector(getState()) && navigate(RouteNames.PAYMENT_SCREEN));
  };
