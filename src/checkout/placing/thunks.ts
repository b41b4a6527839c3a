import { updateClientState } from '../../cart/clientState/thunks';
import type { CartProduct, ClientState, StateOrderData } from '../../cart/types';
import { globals } from '../../core/globals';
import { log, logError } from '../../core/logging';
import { asRecord, asText, number, ownField, text } from '../../core/outsideData';
import { Metrica } from '../../core/reporting/Metrica';
import { ServerFailure } from '../../core/server/answer';
import { LONGEST_WAIT } from '../../core/server/answerInTime';
import { askAgain } from '../../core/server/askAgain';
import { sendOrder } from '../../core/server/calls/order';
import { frontRoute, navigate, whenAtTabs } from '../../navigation/navigationRef';
import { RouteNames } from '../../navigation/routeNames';
import { alert } from '../../platform/alert';
import { beginWork, outlivesRestaurant } from '../../store/restaurantWork';
import type { AppThunk } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { onOrderPostError, orderSuccessReset } from '../actions';
import { getOrderStatus } from '../orderInfo/thunks';
import { orderLoadingSelector } from '../selectors';
import { findUnpaidOrder } from '../tracking/cancellableOrders';
import { here, keepOrder, onOrderEvent, recallOrder } from './keepOrder';
import { isInDoubt, isOnItsWay } from './orderLife';
import { followPayment, openPayment, prepareProcessing } from './payment';
import { orderAt, sentOrderSelector, wayOn } from './selectors';
import type { SentOrder } from './types';

/**
 * Orders what the server holds for this session, and leads the guest on: to the bank or to the finished order.
 * The order goes on when he changes the restaurant, and he hears of it there.
 */
export const postOrderOnServer = (paymentType: StateOrderData['PaymentType']): AppThunk => {
  const restaurant = here();
  return outlivesRestaurant(async (dispatch, getState) => {
    dispatch({ type: 'ORDER_POST_STARTED' });
    const { address, clientState, order } = getState();
    const last = () => orderAt(getState(), restaurant);
    // The end of that order also frees this button.
    if (isOnItsWay(last())) return;
    const { Online, QR } = globals.paymentTypes;
    const isPaidAtBank = paymentType !== undefined && (paymentType === Online || paymentType === QR);
    const sentAt = Date.now() + (order.diff ?? 0);
    const sent: SentOrder = { step: 'sent', isPaidAtBank, sentAt, sent: { address, clientState, order } };
    dispatch(keepOrder(sent, restaurant));
    const look = setTimeout(() => {
      dispatch(onOrderEvent('late', undefined, restaurant));
      dispatch(updateClientState());
    }, LONGEST_WAIT);
    const outcome = await sendCart().catch((error: Error) => error);
    clearTimeout(look);

    const isHere = here() === restaurant;
    const isTaken = typeof outcome === 'string';
    const event = isTaken ? 'taken' : outcome instanceof ServerFailure ? 'refused' : 'unanswered';
    // The cart may have told him before.
    const isTold = last()?.step === 'accepted';
    const isNews =
      last()?.sentAt === sentAt && dispatch(onOrderEvent(event, isTaken ? outcome : undefined, restaurant));
    if (isNews && isHere) await dispatch(isTaken ? leadOn(sent, outcome, isTold) : settleOrder(outcome));
    else if (isNews && isTaken && !isTold) tellTaken(sent);
    else if (isNews && !isTaken) alert(Theme.dictionary.basic.error, failureText(outcome));
    // He has signed out and taken the order along: the next guest hears nothing of it.
    else if (isHere && !last()) dispatch({ type: 'DROP_ORDER_POST_RESULT' });
  });
};

/** The order's id. Rejects with a `ServerFailure` only when the restaurant says why it hasn't taken the order. */
async function sendCart(): Promise<string> {
  const { error, answer } = asRecord((await sendOrder()).data);
  const { code, message } = asRecord(error);
  const { orderSendErrors } = Theme.dictionary.order;
  const reason = text(ownField(orderSendErrors, String(code))) || text(message) || orderSendErrors.default;
  if (number(code)) throw new ServerFailure(Number(code), reason);
  const orderId = asText(asRecord(answer).OrderID);
  if (!orderId) throw new Error('The answer to an order holds no id');
  return orderId;
}

const failureText = (error: Error): string =>
  error instanceof ServerFailure ? error.message : Theme.dictionary.warnings.networkRequestError;

/** For a guest who isn't on the way to his order. */
function tellTaken({ isPaidAtBank }: SentOrder): void {
  const { callback, order } = Theme.dictionary;
  alert(order.success, isPaidAtBank ? order.awaitingPayment : callback.willBeSoon);
}

/**
 * The restaurant has the order. From here on nothing may look as if it hadn't. A guest who waits for it is led on.
 * @param orderId unless it was the cart that told
 */
const leadOn =
  (order: SentOrder, orderId?: string, isTold = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isWaiting = !isTold && orderLoadingSelector(getState());
    if (isWaiting && order.isPaidAtBank) await dispatch(openPayment());
    else if (isWaiting && orderId) navigate(RouteNames.ORDER_COMPLETE, { orderId });
    else if (!isTold) tellTaken(order);

    if (orderId) {
      dispatch(getOrderStatus(orderId));
      new Metrica().postEventWithParams('sendOrderSuccess', { orderId });
      await dispatch({ type: 'ORDER_POST_SUCCESS', payload: orderId });
      // Nothing waits for what follows: the guest may order again.
      if (order.isPaidAtBank) dispatch(updateClientState());
      else prepareProcessing(orderId).catch((error) => log('getProcessing error', error));
    } else {
      dispatch({ type: 'DROP_ORDER_POST_RESULT' });
      dispatch(orderSuccessReset());
      if (frontRoute()?.name === RouteNames.PAYMENT_SCREEN) navigate(RouteNames.MAIN_SCREEN);
    }
  };

/** What the last reading of the cart leads to. Whoever orders waits for it. */
let search = Promise.resolve();

/** Each reading of the cart tells how the order that was sent last goes on. */
export const onCartRead =
  ({ Cart }: ClientState): AppThunk<void> =>
  (dispatch) => {
    if (Cart) search = dispatch(followCart(Cart.Content));
  };

/** Whoever has an order in doubt hears, wherever he is, that it was taken. */
const followCart =
  (dishes: readonly CartProduct[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = sentOrderSelector(getState());
    const sent = before?.sent.clientState.Cart?.Content.map(({ ID }) => ID);
    const event = dishes.some(({ ID }) => sent?.includes(ID)) ? 'dishes' : 'no dishes';
    dispatch(onOrderEvent(event));
    const order = sentOrderSelector(getState());
    if (isInDoubt(before) && order?.step === 'accepted') await dispatch(leadOn(order));
    if (!isInDoubt(order) || !order.isPaidAtBank) return;
    const orderId = await findUnpaidOrder(order.sentAt);
    if (orderId && dispatch(onOrderEvent('taken', orderId))) {
      dispatch(onOrderEvent(event));
      await dispatch(leadOn(order, orderId));
    } else if (orderId === null && event === 'no dishes') dispatch(onOrderEvent('missing'));
  };

/** In ms. So long the restaurant may be at work on an order whose answer goes elsewhere. */
const LONGEST_WORK = 25_000;

/** In ms, between two looks at the cart. The connection may have broken while the restaurant was at work on the order. */
const PAUSE = 3000;

/** Waits until it is known what has become of an order in doubt, as long as there is sense in that. */
const lookForOrder = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { step, sentAt = 0 } = sentOrderSelector(getState()) ?? {};
  const age = Date.now() + (getState().order.diff ?? 0) - sentAt;
  const time = step === 'elsewhere' ? LONGEST_WORK - age : PAUSE;
  const look = async () => {
    await dispatch(updateClientState());
    await search;
    return !isInDoubt(sentOrderSelector(getState()));
  };
  const pauses = Array.from({ length: Math.ceil(time / PAUSE) }, () => PAUSE);
  if (!(await askAgain(look, (isKnown) => isKnown, pauses))) dispatch(onOrderEvent('late'));
};

/** The guest may order again once it is known what has become of the order. */
const settleOrder =
  (error: Error): AppThunk =>
  async (dispatch, getState) => {
    const { isOvertaken } = beginWork(dispatch, getState);
    new Metrica().postEventWithParams('sendOrderError', { error: error.message || 'Unknown error' });
    logError('postOrder error', error);
    await dispatch(lookForOrder());
    const order = sentOrderSelector(getState());
    // He has been told by now, or will be when he comes back.
    if (isOvertaken() || (order && !isInDoubt(order))) return;
    const { basic, warnings } = Theme.dictionary;
    const text = order?.step === 'doubtful' ? warnings.orderConnectionError : failureText(error);
    alert(basic.error, text);
    dispatch(order?.step === 'unheard' ? { type: 'DROP_ORDER_POST_RESULT' } : onOrderPostError(text));
  };

/**
 * For the press on the order button, with the cart as it has just been read. False when the guest orders something new;
 * otherwise he is led on from the order that he has sent before: to its payment, or to what tells how it goes on.
 */
export const goOnWithOrder = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  await search;
  if (sentOrderSelector(getState())?.step === 'elsewhere') await dispatch(lookForOrder());
  // It may have been found, which has led him on.
  if (!orderLoadingSelector(getState())) return true;
  const way = await dispatch(followPayment());
  const { id: orderId = '' } = sentOrderSelector(getState()) ?? {};
  // Only the bank knows whether he can still pay. Whoever wants another order by now reads how this one goes on.
  const isToBePaid = way === 'payment' || (way === 'waiting' && wayOn(getState(), orderId) === 'payment');
  if (isToBePaid) await dispatch(openPayment());
  else if (way === 'waiting') navigate(RouteNames.ORDER_COMPLETE, { orderId });
  return way !== 'new order' && way !== 'bank';
};

/**
 * For a restaurant that has just been loaded: a guest who closed or reloaded the application while his order was on its
 * way is told when it was taken, and led back to its payment.
 */
export const recallSentOrder = (): AppThunk => async (dispatch, getState) => {
  await dispatch(recallOrder());
  const { step = 'accepted' } = sentOrderSelector(getState()) ?? {};
  if (step === 'accepted') return;
  await dispatch(lookForOrder());
  if ((await dispatch(followPayment()).catch(() => undefined)) !== 'payment') return;
  const order = sentOrderSelector(getState());
  whenAtTabs(() => sentOrderSelector(getState()) === order && navigate(RouteNames.PAYMENT_SCREEN));
};
