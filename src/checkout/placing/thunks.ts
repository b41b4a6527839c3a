import { updateClientState } from '../../cart/clientState/thunks';
import type { StateOrderData } from '../../cart/types';
import { globals } from '../../core/globals';
import { log, logError } from '../../core/logging';
import { asRecord, asText, number, ownField, text, type UnknownRecord } from '../../core/outsideData';
import { Metrica } from '../../core/reporting/Metrica';
import { ServerFailure } from '../../core/server/answer';
import { sendOrder } from '../../core/server/calls/order';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import { alert } from '../../platform/alert';
import { outlivesRestaurant } from '../../store/restaurantWork';
import type { AppThunk } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { onOrderPostError } from '../actions';
import { getOrderStatus } from '../orderInfo/thunks';
import { leaveOrder } from '../thunks';
import { findUnpaidOrder } from '../tracking/cancellableOrders';
import { here, keepOrder, onOrderEvent, recallOrder } from './keepOrder';
import { isInDoubt } from './orderLife';
import { openPayment, prepareProcessing, returnToPayment } from './payment';
import { isCartEmptySelector, orderAt, sentOrderSelector } from './selectors';
import type { SentOrder } from './types';

/**
 * Orders what the server holds for this session, and leads the guest on: to the bank or to the finished order.
 * The order goes on when he changes the restaurant, and he hears of it there.
 */
export const postOrderOnServer = (
  paymentType: StateOrderData['PaymentType'],
  navigation: ApplicationNavigationService,
): AppThunk => {
  const restaurant = here();
  return outlivesRestaurant(async (dispatch, getState) => {
    dispatch({ type: 'ORDER_POST_STARTED' });
    const { address, clientState, order } = getState();
    // The end of that order also frees this button.
    if (orderAt(getState(), restaurant)?.step === 'sent') return;
    const { Online, QR } = globals.paymentTypes;
    const sent: SentOrder = {
      step: 'sent',
      isPaidAtBank: paymentType !== undefined && (paymentType === Online || paymentType === QR),
      sentAt: Date.now() + (order.diff ?? 0),
      sent: { address, clientState, order },
    };
    dispatch(keepOrder(sent, restaurant));
    const outcome = await sendCart().catch((error: Error) => error);
    const isHere = here() === restaurant;
    if (orderAt(getState(), restaurant) !== sent) {
      // He has signed out and taken the order along: the next guest hears nothing of it.
      if (isHere) dispatch({ type: 'DROP_ORDER_POST_RESULT' });
    } else if (typeof outcome === 'string') {
      dispatch(onOrderEvent('taken', outcome, restaurant));
      if (isHere) await dispatch(leadOn(outcome, navigation));
      else tellTaken(sent);
    } else {
      dispatch(onOrderEvent(isRefusal(outcome) ? 'refused' : 'unanswered', undefined, restaurant));
      if (isHere) await dispatch(settleOrder(outcome, navigation));
      else alert(Theme.dictionary.basic.error, failureText(outcome));
    }
  });
};

/** The order's id. Rejects with a `ServerFailure` only when the restaurant says that it hasn't taken the order. */
async function sendCart(): Promise<string> {
  const { error, answer } = asRecord((await sendOrder()).data);
  const code = number(asRecord(error).code);
  if (code) throw new ServerFailure(code, getSendOrderError(Theme.dictionary, asRecord(error)));
  const orderId = asText(asRecord(answer).OrderID);
  if (!orderId) throw new Error('The answer to an order holds no id');
  return orderId;
}

/** Why the restaurant hasn't taken the order, in words for the guest. */
function getSendOrderError({ order }: typeof Theme.dictionary, error?: UnknownRecord): string {
  const { orderSendErrors } = order;
  const known = error?.code === 0 ? undefined : ownField(orderSendErrors, String(error?.code));
  return text(known) || text(error?.message) || orderSendErrors.default;
}

const isRefusal = (error: Error) => error instanceof ServerFailure;

const failureText = (error: Error): string =>
  isRefusal(error) ? error.message : Theme.dictionary.warnings.networkRequestError;

/** For a guest who isn't on the way to his order. Nobody cooks one that was to be paid at the bank. */
function tellTaken({ isPaidAtBank }: SentOrder): void {
  const { basic, callback, order, payments } = Theme.dictionary;
  if (isPaidAtBank) alert(basic.error, payments.paymentError);
  else alert(order.success, callback.willBeSoon);
}

/**
 * The restaurant has the order. From here on nothing may look as if it hadn't.
 * @param navigation without it the guest stays where he is
 */
const leadOn =
  (orderId: string, navigation?: ApplicationNavigationService): AppThunk =>
  async (dispatch, getState) => {
    const isPaidAtBank = sentOrderSelector(getState())?.isPaidAtBank;
    if (navigation && isPaidAtBank) await dispatch(openPayment(navigation));
    else navigation?.navigate(RouteNames.ORDER_COMPLETE, { orderId });

    dispatch(getOrderStatus(orderId));
    new Metrica().postEventWithParams('sendOrderSuccess', { orderId });
    await dispatch({ type: 'ORDER_POST_SUCCESS', payload: orderId });
    // Nothing waits for what follows: the guest may order again.
    if (isPaidAtBank) dispatch(updateClientState());
    else prepareProcessing(orderId).catch((error) => log('getProcessing error', error));
  };

/** In ms. The connection may have broken while the restaurant was at work on the order. */
const LOOKS_AFTER_PRESS = [0, 3000];
const LOOKS_AFTER_RESTART = [0, 5000, 5000, 5000, 5000, 5000];

/** The guest may order again once it is known what has become of the order. */
const settleOrder =
  (error: Error, navigation: ApplicationNavigationService): AppThunk =>
  async (dispatch) => {
    new Metrica().postEventWithParams('sendOrderError', { error: error.message || 'Unknown error' });
    logError('postOrder error', error);
    const { basic, warnings } = Theme.dictionary;
    const isTaken = await dispatch(lookForOrder(LOOKS_AFTER_PRESS, navigation)).catch(() => undefined);
    const isKnown = isTaken === false || isRefusal(error);
    const text = isKnown && !isRefusal(error) ? warnings.orderConnectionError : failureText(error);
    if (!isTaken) alert(basic.error, text);
    dispatch(isTaken || !isKnown ? { type: 'DROP_ORDER_POST_RESULT' } : onOrderPostError(text));
  };

/**
 * True when an order in doubt was taken after all. Rejects when the restaurant doesn't say.
 * @param pauses before each look, in ms
 */
const lookForOrder =
  (pauses: readonly number[], navigation?: ApplicationNavigationService): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const restaurant = here();
    for (const pause of pauses) {
      await new Promise((resolve) => setTimeout(resolve, pause));
      const failure = await dispatch(updateClientState());
      if (failure || here() !== restaurant) throw new Error(failure);
      if (await dispatch(findOrder(navigation))) return true;
      if (!isInDoubt(sentOrderSelector(getState()))) break;
    }
    return false;
  };

/**
 * With the cart as it has just been read: an order has emptied it, or the restaurant's list of unpaid orders names the one
 * whose answer was lost. True when it was taken after all, and the guest has been led on.
 * @param navigation without it he stays where he is
 */
export const findOrder =
  (navigation?: ApplicationNavigationService): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const order = sentOrderSelector(getState());
    if (!isInDoubt(order)) return false;
    const orderId = order.isPaidAtBank ? await findUnpaidOrder(order.sentAt) : undefined;
    const isCartEmpty = isCartEmptySelector(getState());
    if (!orderId && !isCartEmpty) return false;
    dispatch(onOrderEvent(order.isPaidAtBank && !orderId ? 'missing' : 'taken', orderId));
    if (isCartEmpty) dispatch(onOrderEvent('no dishes'));
    if (orderId) {
      await dispatch(leadOn(orderId, navigation));
    } else {
      tellTaken(order);
      if (navigation) dispatch(leaveOrder(navigation));
    }
    return true;
  };

/**
 * For a restaurant that has just been loaded: a guest who closed or reloaded the application while his order was on its
 * way is told when it was taken, and led back to its payment.
 */
export const recallSentOrder = (): AppThunk => async (dispatch, getState) => {
  await dispatch(recallOrder());
  const order = sentOrderSelector(getState());
  if (!order || order.step === 'accepted') return;
  await dispatch(lookForOrder(LOOKS_AFTER_RESTART)).catch(() => undefined);
  await dispatch(returnToPayment());
};
