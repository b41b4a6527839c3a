import { fetchClientState } from '../../cart/clientState/thunks';
import { globals } from '../../core/globals';
import { log, logError, serverLog } from '../../core/logging';
import { asRecord, messageOf, text, type UnknownRecord } from '../../core/outsideData';
import { expectSuccess, ServerFailure } from '../../core/server/answer';
import { answerInTime } from '../../core/server/answerInTime';
import { getProcessing } from '../../core/server/calls/order';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { frontRoute, navigate, showOnlinePayment, whenAtTabs } from '../../navigation/navigationRef';
import { RouteNames } from '../../navigation/routeNames';
import { alert } from '../../platform/alert';
import type { AppThunk } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { clientStatePaymentTypeSelector } from '../orderData/selectors';
import { askOrderStatus, type OrderStatusAnswer } from '../orderInfo/askOrderStatus';
import { isFailOrderStatus, isPaidStatus } from '../orderInfo/orderStatus';
import { onOrderEvent } from './keepOrder';
import { isOrderToPaySelector, sentOrderSelector, stateOfOrder, type WayOn, wayOn } from './selectors';

/** How an order is paid: by the bank's page, by a form that leads there, or by a link to the guest's own bank. */
const readProcessing = (answer: UnknownRecord) => ({
  Success: answer.Success === true,
  /** The server's code. */
  Error: answer.Error,
  PaymentUrl: text(answer.PaymentUrl),
  PaymentForm: text(answer.PaymentForm),
  PayUrl: text(asRecord(answer.SBPResult).PayUrl),
});

type Processing = ReturnType<typeof readProcessing>;

/** Asks how the order is to be paid, and has the restaurant prepare that. */
export async function prepareProcessing(orderId: string): Promise<Processing> {
  const processing = readProcessing(asRecord(expectSuccess(await getProcessing(orderId))));
  if (!processing.Success) log('Error: getProcessing, Error code:', processing.Error);
  serverLog('/api/json/processing called with', { orderId, response: loggable(processing) });
  return processing;
}

/** Whoever has a payment's address could see the order there: logs only say which of them came. */
const loggable = (processing: Processing) =>
  Object.fromEntries(
    Object.entries(processing).map(([name, value]) => [name, typeof value === 'boolean' ? value : !!value]),
  );

/** In ms. A phone that has lost its connection often has it back in a moment. */
const SECOND_QUESTION = 1000;

/** The order can't be paid without an answer, so it is asked for twice. */
const insistOnProcessing = (orderId: string): Promise<Processing> =>
  prepareProcessing(orderId).catch(async (error) => {
    if (error instanceof ServerFailure) throw error;
    await new Promise((resolve) => setTimeout(resolve, SECOND_QUESTION));
    return prepareProcessing(orderId);
  });

/** Shows the bank's page. When there is none the guest is told. */
export const openPayment =
  (navigation: ApplicationNavigationService): AppThunk =>
  async (_dispatch, getState) => {
    const { basic, payments } = Theme.dictionary;
    const { id: orderId = '' } = sentOrderSelector(getState()) ?? {};
    const isQuick = clientStatePaymentTypeSelector(stateOfOrder(getState())) === globals.paymentTypes.QR;
    let processing: Processing;
    try {
      processing = await answerInTime(insistOnProcessing(orderId));
    } catch (error) {
      logError('getProcessing error', messageOf(error));
      showErrorMessage(payments.paymentError);
      return;
    }
    const { Success, PaymentUrl, PaymentForm, PayUrl } = processing;
    if (isQuick && PayUrl) {
      navigation.navigate(RouteNames.SBP_PAYMENT_SCREEN, { qr: true, link: PayUrl, orderId });
    } else if (isQuick || !Success) {
      showErrorMessage(payments.paymentError);
    } else if (PaymentForm && !PaymentUrl) {
      navigation.navigate(RouteNames.PSB_PAYMENT_PROCESSING_SCREEN, {
        isOnlinePayment: true,
        paymentForm: PaymentForm,
        orderId,
      });
    } else if (PaymentUrl && !PaymentForm) {
      showOnlinePayment({ link: PaymentUrl, isOnlinePayment: true, orderId });
    } else {
      logError(
        'postOrderOnServer error with online payment. Unknown processing answer',
        loggable(processing),
      );
      alert(basic.error, payments.unknownError);
    }
  };

/** What has become of an order. If it is the one that was sent last, that one goes on with the answer. */
export const followOrder =
  (orderId: string): AppThunk<Promise<OrderStatusAnswer>> =>
  async (dispatch, getState) => {
    const answer = await askOrderStatus(orderId);
    const isOnlyToPay = isOrderToPaySelector(getState());
    const isPaid = isPaidStatus(answer.Status) && dispatch(onOrderEvent('paid', orderId));
    const isOver = isFailOrderStatus(answer.Status) && dispatch(onOrderEvent('cancelled', orderId));
    // Some restaurants empty the cart only now.
    if (isPaid) dispatch(fetchClientState());
    if (frontRoute()?.name !== RouteNames.PAYMENT_SCREEN) return answer;
    // There is nothing left to do.
    if (isPaid) navigate(RouteNames.ORDER_COMPLETE, { orderId });
    if (isOver && isOnlyToPay) navigate(RouteNames.MAIN_SCREEN);
    return answer;
  };

/**
 * Asks the restaurant about the order that waits for its payment, and where the guest goes on then. He may have paid it,
 * be it on another phone. Rejects when the restaurant doesn't say.
 */
const followPayment = (): AppThunk<Promise<WayOn>> => async (dispatch, getState) => {
  const { id: orderId = '' } = sentOrderSelector(getState()) ?? {};
  if (wayOn(getState(), orderId) === 'new order') return 'new order';
  const answer = await dispatch(followOrder(orderId)).catch((error) => {
    // Such as an order that the restaurant doesn't know: that isn't paid.
    if (error instanceof ServerFailure) return undefined;
    throw error;
  });
  return wayOn(getState(), orderId, answer?.Status);
};

/**
 * For the press on the order button, with the cart as it has just been read. False when the guest orders something new;
 * otherwise he is led to the order that waits for its payment, or to the payment itself.
 */
export const goOnPaying =
  (navigation: ApplicationNavigationService): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const way = await dispatch(followPayment());
    if (way === 'payment' || way === 'waiting') await dispatch(openPayment(navigation));
    return way !== 'new order';
  };

/** The guest leaves the bank's page: what has become of the order, only the server knows. */
export const onOnlinePaymentClosed = (): AppThunk => async (dispatch) => {
  dispatch({ type: 'ORDER_POST_STARTED' });
  const way = await dispatch(followPayment()).catch((error) =>
    // The next press on the order button asks again.
    log('The state of a payment is unknown', messageOf(error)),
  );
  if (way !== 'order') dispatch(fetchClientState());
  dispatch({ type: 'ONLINE_PAYMENT_CLOSED' });
};

/** A guest who has closed or reloaded the application is led back to the order that waits for its payment. */
export const returnToPayment = (): AppThunk => async (dispatch, getState) => {
  if ((await dispatch(followPayment()).catch(() => undefined)) !== 'payment') return;
  const order = sentOrderSelector(getState());
  whenAtTabs(() => sentOrderSelector(getState()) === order && navigate(RouteNames.PAYMENT_SCREEN));
};
