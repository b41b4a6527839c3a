import { readClientState } from '../../cart/clientState/readClientState';
import { cartHashSelector, clientStateSelector } from '../../cart/clientState/selectors';
import { updateClientState } from '../../cart/clientState/thunks';
import type { StateOrderData } from '../../cart/types';
import { CacheService } from '../../core/CacheService';
import { globals } from '../../core/globals';
import { log, logError } from '../../core/logging';
import { asRecord, asText, messageOf, number } from '../../core/outsideData';
import { Metrica } from '../../core/reporting/Metrica';
import { ServerFailure } from '../../core/server/answer';
import { answerInTime } from '../../core/server/answerInTime';
import { sendOrder } from '../../core/server/calls/order';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import { alert } from '../../platform/alert';
import { showAppRatingRequest } from '../../store/application/actions';
import { outlivesRestaurant } from '../../store/restaurantWork';
import type { AppThunk } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { onOrderPostError } from '../actions';
import { OrderStatus } from '../orderInfo/orderStatus';
import { leaveOrder } from '../thunks';
import { askOrderStatus } from './answers';
import { here, openOrders } from './openOrders';
import { openPayment, prepareProcessing, returnToPayment } from './payment';
import { getSendOrderError } from './sendErrors';

/** In ms, so that the guest sees his order first. */
const RATING_DELAY = 3000;

let isRatingAskedFor = false;

type PaymentType = StateOrderData['PaymentType'];

function isPaidAtBank(paymentType: PaymentType): boolean {
  const { Online, QR } = globals.paymentTypes;
  return paymentType !== undefined && (paymentType === Online || paymentType === QR);
}

/**
 * Orders what the server holds for this session, and leads the guest on: to the bank or to the finished order.
 * The order goes on when he changes the restaurant, and he hears of it there.
 */
export const postOrderOnServer = (
  paymentType: PaymentType,
  navigation: ApplicationNavigationService,
): AppThunk => {
  const restaurant = here();
  const isPaidNow = isPaidAtBank(paymentType);
  return outlivesRestaurant(async (dispatch, getState) => {
    dispatch({ type: 'ORDER_POST_STARTED' });
    // The end of that order also frees this button.
    if (openOrders.sending.has(restaurant)) return;
    openOrders.sending.add(restaurant);
    openOrders.unheard.delete(restaurant);
    openOrders.unpaid.delete(restaurant);
    const { address, clientState, order } = getState();
    openOrders.sentWith.set(restaurant, { address, clientState, order });
    const cache = CacheService.getInstance();
    cache.cacheSentOrder(restaurant, { isUnpaid: isPaidNow });
    const outcome = await sendCart().catch((error: Error) => error);
    if (!openOrders.sentWith.has(restaurant)) {
      // He has signed out and taken the order along: the next guest hears nothing of it.
      openOrders.sending.delete(restaurant);
      if (here() === restaurant) dispatch({ type: 'DROP_ORDER_POST_RESULT' });
      return;
    }
    if (typeof outcome === 'string') {
      if (isPaidNow) {
        openOrders.unpaid.set(restaurant, outcome);
        cache.cacheSentOrder(restaurant, { isUnpaid: true, id: outcome, clientState });
      } else {
        cache.removeSentOrder(restaurant);
      }
    }
    try {
      if (here() !== restaurant) tellElsewhere(outcome, restaurant, isPaidNow);
      else if (typeof outcome === 'string') await dispatch(leadOn(outcome, paymentType, navigation));
      else await dispatch(settleOrder(outcome, isPaidNow, navigation));
    } finally {
      openOrders.sending.delete(restaurant);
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

/** For a guest who isn't on the way to his order. Nobody cooks one that was to be paid at the bank. */
function tellTaken(isUnpaid: boolean): void {
  const { basic, callback, order, payments } = Theme.dictionary;
  if (isUnpaid) alert(basic.error, payments.paymentError);
  else alert(order.success, callback.willBeSoon);
}

/** The guest has left for another restaurant, whose cart and server know nothing of the order. */
function tellElsewhere(outcome: string | Error, restaurant: string, isPaidNow: boolean): void {
  const { basic, warnings } = Theme.dictionary;
  if (typeof outcome === 'string') {
    tellTaken(isPaidNow);
  } else if (outcome instanceof ServerFailure) {
    alert(basic.error, outcome.message);
  } else {
    openOrders.unheard.set(restaurant, isPaidNow);
    alert(basic.error, warnings.networkRequestError);
  }
}

/** The restaurant has the order. From here on nothing may look as if it hadn't. */
const leadOn =
  (orderId: string, paymentType: PaymentType, navigation: ApplicationNavigationService): AppThunk =>
  async (dispatch) => {
    const isPaidNow = isPaidAtBank(paymentType);
    if (!isPaidNow) navigation.navigate(RouteNames.ORDER_COMPLETE, { orderId });
    else await openPayment(orderId, paymentType === globals.paymentTypes.QR, navigation);

    dispatch(getOrderStatus(orderId));
    new Metrica().postEventWithParams('sendOrderSuccess', { orderId });
    // The report of the purchase reads the cart, which the next reading empties.
    await dispatch({ type: 'ORDER_POST_SUCCESS', payload: orderId });
    // Nothing waits for what follows: the guest may order again.
    if (isPaidNow) dispatch(updateClientState());
    else prepareProcessing(orderId).catch((error) => log('getProcessing error', error));
  };

const failOrder =
  (error: Error, message: string): AppThunk<void> =>
  (dispatch) => {
    reportFailure(error);
    alert(Theme.dictionary.basic.error, message);
    dispatch(onOrderPostError(message));
  };

function reportFailure(error: Error): void {
  new Metrica().postEventWithParams('sendOrderError', { error: error.message || 'Unknown error' });
  logError('postOrder error', error);
}

/** In ms. The connection may have broken while the restaurant was at work on the order. */
const SECOND_LOOK = 3000;

/**
 * Only the cart tells whether the order was taken. Not even a refusal does: a browser sends a request again by itself
 * when its connection breaks before the answer, and the restaurant refuses the cart that the first one has emptied.
 */
const settleOrder =
  (error: Error, isPaidNow: boolean, navigation: ApplicationNavigationService): AppThunk =>
  async (dispatch) => {
    const restaurant = here();
    const refusal = error instanceof ServerFailure ? error.message : undefined;
    const { basic, warnings } = Theme.dictionary;
    openOrders.unheard.set(restaurant, isPaidNow);
    let outcome = await dispatch(findOutOrder(navigation));
    if (outcome === 'not taken' && refusal !== undefined) {
      openOrders.unheard.delete(restaurant);
    } else if (outcome === 'not taken') {
      await new Promise((resolve) => setTimeout(resolve, SECOND_LOOK));
      outcome = await dispatch(findOutOrder(navigation));
    }

    if (outcome === 'not taken' || (outcome === 'unknown' && refusal !== undefined)) {
      dispatch(failOrder(error, refusal ?? warnings.orderConnectionError));
      return;
    }
    reportFailure(error);
    if (outcome === 'unknown') alert(basic.error, warnings.networkRequestError);
    dispatch({ type: 'DROP_ORDER_POST_RESULT' });
  };

/** Looks into the cart, which an order empties. A guest whose order was taken is told so, and led home. */
const findOutOrder =
  (navigation: ApplicationNavigationService): AppThunk<Promise<'taken' | 'not taken' | 'unknown'>> =>
  async (dispatch, getState) => {
    const restaurant = here();
    const failure = await answerInTime(dispatch(updateClientState())).catch(messageOf);
    const { Cart } = clientStateSelector(getState());
    if (failure || !Cart || here() !== restaurant) return 'unknown';
    CacheService.getInstance().removeSentOrder(restaurant);
    if (Cart.Content.length > 0) return 'not taken';
    dispatch(onOrderTaken(navigation));
    return 'taken';
  };

/** An order whose answer was lost has emptied the cart. */
export const onOrderTaken =
  (navigation: ApplicationNavigationService): AppThunk<void> =>
  (dispatch) => {
    tellTaken(openOrders.unheard.get(here()) ?? false);
    openOrders.unheard.delete(here());
    CacheService.getInstance().removeSentOrder(here());
    dispatch(leaveOrder(navigation));
  };

/** In ms, between looks into the cart for an order that the restaurant may still be at work on. */
const LOOK_INTERVAL = 5000;
const MOST_LOOKS = 6;

/**
 * For a restaurant that has just been loaded: a guest who closed or reloaded the application while his order was on its
 * way is told when it was taken. One who did so at the bank is kept from paying twice when he finds the same cart, and
 * led back to the payment when he finds none.
 */
export const recallSentOrder = (): AppThunk => async (dispatch, getState) => {
  const restaurant = here();
  const cache = CacheService.getInstance();
  const sent = await cache.getSentOrder(restaurant);
  if (!sent || openOrders.sending.has(restaurant) || here() !== restaurant) return;
  const isCartEmpty = () => clientStateSelector(getState()).Cart?.Content.length === 0;
  const ordered = readClientState(asRecord(sent.clientState));
  const isSameCart = isCartEmpty() || ordered.Hash === cartHashSelector(getState());
  if (sent.id && isSameCart && !openOrders.unpaid.has(restaurant)) {
    const { address, clientState, order } = getState();
    openOrders.unpaid.set(restaurant, sent.id);
    openOrders.sentWith.set(restaurant, { address, clientState: { ...clientState, ...ordered }, order });
  }
  if (sent.id && openOrders.unpaid.has(restaurant)) {
    if (isCartEmpty()) await dispatch(returnToPayment(sent.id));
    return;
  }
  cache.removeSentOrder(restaurant);
  if (sent.id) return;
  // Until the cart has told, the next press looks into it first.
  openOrders.unheard.set(restaurant, sent.isUnpaid);
  for (let looks = 0; !isCartEmpty(); looks += 1) {
    if (looks === MOST_LOOKS) return;
    await new Promise((resolve) => setTimeout(resolve, LOOK_INTERVAL));
    // He may have ordered again, or emptied the cart himself.
    if (here() !== restaurant || !openOrders.unheard.has(restaurant) || isCartEmpty()) return;
    await dispatch(updateClientState());
  }
  openOrders.unheard.delete(restaurant);
  tellTaken(sent.isUnpaid);
};

/** The first look at a new order. Nobody hears when it fails. */
const getOrderStatus =
  (orderId: string): AppThunk =>
  async (dispatch) => {
    dispatch({ type: 'GET_ORDER_STATUS_START', orderId });
    try {
      const { Status, Number: orderNumber } = await askOrderStatus(orderId);
      if (!isRatingAskedFor && (Status === OrderStatus.notConfirmed || Status === OrderStatus.new)) {
        isRatingAskedFor = true;
        setTimeout(() => dispatch(showAppRatingRequest()), RATING_DELAY);
      }
      dispatch({ type: 'GET_ORDER_STATUS_SUCCESS', status: Status, orderNumber });
    } catch (error) {
      log('getOrderStatus error', messageOf(error));
    }
  };
