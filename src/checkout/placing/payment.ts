import { fetchClientState } from '../../cart/clientState/thunks';
import { globals } from '../../core/globals';
import { log, logError, serverLog } from '../../core/logging';
import { asRecord, messageOf, text, type UnknownRecord } from '../../core/outsideData';
import { expectSuccess, ServerFailure } from '../../core/server/answer';
import { answerInTime } from '../../core/server/answerInTime';
import { getProcessing } from '../../core/server/calls/order';
import { frontRoute, navigate, showOnlinePayment } from '../../navigation/navigationRef';
import { RouteNames } from '../../navigation/routeNames';
import { alert } from '../../platform/alert';
import type { AppThunk } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { clientStatePaymentTypeSelector } from '../orderData/selectors';
import { changeOrderData } from '../orderData/thunks';
import { changed, toUpdate } from '../orderData/update';
import { askOrderStatus, type OrderStatusAnswer } from '../orderInfo/askOrderStatus';
import { onOrderEvent } from './keepOrder';
import { eventAt } from './orderLife';
import { isAnotherCart, type PaymentStep, paymentOf, sentOrderSelector, stateOfOrder } from './selectors';

/** How an order is paid: by the bank's page, by a form that leads there, or by a link to the guest's own bank. */
const readProcessing = (answer: UnknownRecord) => ({
  Success: answer.Success === true,
  /** The server's code. */
  Error: answer.Error,
  PaymentUrl: text(answer.PaymentUrl),
  PaymentForm: text(answer.PaymentForm),
  PayUrl: text(asRecord(answer.SBPResult).PayUrl),
});

/** Asks how the order is to be paid, and has the restaurant prepare that. */
export async function prepareProcessing(orderId: string) {
  const processing = readProcessing(asRecord(expectSuccess(await getProcessing(orderId))));
  if (!processing.Success) log('Error: getProcessing, Error code:', processing.Error);
  // Whoever has a payment's address could see the order there: logs only name what came.
  const response = Object.entries(processing).flatMap(([name, value]) => (value ? name : []));
  serverLog('/api/json/processing called with', { orderId, response });
  return processing;
}

/** In ms. A phone that has lost its connection often has it back in a moment. */
const SECOND_QUESTION = 1000;

/** The order can't be paid without an answer, so it is asked for twice. */
const insistOnProcessing = (orderId: string) =>
  prepareProcessing(orderId).catch(async (error) => {
    if (error instanceof ServerFailure) throw error;
    await new Promise((resolve) => setTimeout(resolve, SECOND_QUESTION));
    return prepareProcessing(orderId);
  });

/** Shows the bank's page. When there is none the guest is told. */
export const openPayment = (): AppThunk => async (_dispatch, getState) => {
  const { basic, payments } = Theme.dictionary;
  const { id: orderId = '' } = sentOrderSelector(getState()) ?? {};
  const isQuick = clientStatePaymentTypeSelector(stateOfOrder(getState())) === globals.paymentTypes.QR;
  const processing = await answerInTime(insistOnProcessing(orderId)).catch((error) =>
    logError('getProcessing error', messageOf(error)),
  );
  const { Success, PaymentUrl, PaymentForm: paymentForm, PayUrl } = processing ?? {};
  if (isQuick && PayUrl) {
    navigate(RouteNames.SBP_PAYMENT_SCREEN, { qr: true, link: PayUrl, orderId });
  } else if (isQuick || !Success) {
    showErrorMessage(payments.paymentError);
  } else if (paymentForm && !PaymentUrl) {
    navigate(RouteNames.PSB_PAYMENT_PROCESSING_SCREEN, { isOnlinePayment: true, paymentForm, orderId });
  } else if (PaymentUrl && !paymentForm) {
    showOnlinePayment({ link: PaymentUrl, isOnlinePayment: true, orderId });
  } else {
    logError('postOrderOnServer error with online payment. Unknown processing answer');
    alert(basic.error, payments.unknownError);
  }
};

/** Asks what has become of an order. */
const followOrder =
  (orderId: string): AppThunk<Promise<OrderStatusAnswer & { news?: 'paid' | 'over' }>> =>
  async (dispatch, getState) => {
    const answer = await askOrderStatus(orderId);
    const event = eventAt(answer.Status);
    if (!event || !dispatch(onOrderEvent(event, orderId))) return answer;
    // Some restaurants empty the cart only now.
    if (event === 'paid') dispatch(fetchClientState());
    const { emptied, sent } = sentOrderSelector(getState()) ?? {};
    if (event === 'paid' && emptied) {
      const form = toUpdate(sent?.clientState.StateOrderData ?? {});
      // He may have begun to fill in the next one.
      dispatch(changeOrderData((held) => (changed(held, form) ? {} : emptied)));
    }
    return { ...answer, news: event };
  };

/** The same for a guest who may be at its payment: he is led on when there is nothing left to pay. */
export const leadOnFromPayment =
  (orderId: string): AppThunk<Promise<OrderStatusAnswer>> =>
  async (dispatch, getState) => {
    const answer = await dispatch(followOrder(orderId));
    const isAtPayment = frontRoute()?.name === RouteNames.PAYMENT_SCREEN && !isAnotherCart(getState());
    if (isAtPayment && answer.news === 'paid') navigate(RouteNames.ORDER_COMPLETE, { orderId });
    if (isAtPayment && answer.news === 'over') navigate(RouteNames.MAIN_SCREEN);
    return answer;
  };

/**
 * Asks the restaurant about the order that waits for its payment. The guest may have paid it, be it on another phone.
 * Rejects when the restaurant doesn't say.
 */
export const followPayment = (): AppThunk<Promise<PaymentStep>> => async (dispatch, getState) => {
  const order = sentOrderSelector(getState());
  if (order?.step !== 'unpaid' || !order.id) return 'none';
  const answer = await dispatch(leadOnFromPayment(order.id)).catch((error) => {
    // Such as an order that the restaurant doesn't know: that isn't paid.
    if (error instanceof ServerFailure) return undefined;
    throw error;
  });
  return paymentOf(getState(), order.id, answer?.Status);
};

/** The guest leaves the bank's page: what has become of the order, only the server knows. */
export const onOnlinePaymentClosed = (): AppThunk => async (dispatch) => {
  dispatch({ type: 'ORDER_POST_STARTED' });
  // Without an answer the next press on the order button asks again.
  await dispatch(followPayment()).catch((error) =>
    log('The state of a payment is unknown', messageOf(error)),
  );
  dispatch(fetchClientState());
  dispatch({ type: 'ONLINE_PAYMENT_CLOSED' });
};
