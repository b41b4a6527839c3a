import { updateClientState } from '../../cart/clientState/thunks';
import type { StateOrderData } from '../../cart/types';
import { globals } from '../../core/globals';
import { logError } from '../../core/logging';
import { asRecord, asText, number, ownField, text } from '../../core/outsideData';
import { Metrica } from '../../core/reporting/Metrica';
import { ServerFailure } from '../../core/server/answer';
import { LONGEST_WAIT } from '../../core/server/answerInTime';
import { sendOrder } from '../../core/server/calls/order';
import { serverNow } from '../../core/zoneTime';
import { alert } from '../../platform/alert';
import { beginWork, outlivesRestaurant } from '../../store/restaurantWork';
import type { AppThunk } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { onOrderPostError } from '../actions';
import { here, keepOrder, onOrderEvent } from './keepOrder';
import { lookForOrder, onOrderTaken } from './lookForOrder';
import { isInDoubt } from './orderLife';
import { orderAt, sentOrderSelector } from './selectors';

let lastAnswer: Promise<string | Error> | undefined;

/** Ends when the restaurant has answered the last order: until then that needs the name and the phone of its guest. */
export const answerToOrder = async (): Promise<unknown> => lastAnswer;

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
    const { Online, QR } = globals.paymentTypes;
    const isPaidAtBank = paymentType !== undefined && (paymentType === Online || paymentType === QR);
    const sentAt = serverNow(order.diff);
    const sent = { address, clientState, order };
    // Whoever orders once more has given that one up.
    if (isInDoubt(last())) dispatch(onOrderEvent('over', undefined, restaurant));
    dispatch(keepOrder({ step: 'sent', isPaidAtBank, sentAt, sent }, restaurant));
    const onLate = () => {
      dispatch(onOrderEvent('late', undefined, restaurant));
      dispatch(updateClientState());
    };
    const timer = setTimeout(onLate, LONGEST_WAIT);
    lastAnswer = sendCart().catch((error: Error) => error);
    const outcome = await lastAnswer;
    clearTimeout(timer);

    if (last()?.sentAt !== sentAt) {
      // It is over, or he has signed out and taken it along: the next guest hears nothing of it.
      if (here() === restaurant && last()?.step !== 'sent') dispatch({ type: 'DROP_ORDER_POST_RESULT' });
    } else if (typeof outcome === 'string') await dispatch(onOrderTaken(outcome, restaurant));
    else await dispatch(onOrderFailed(outcome, restaurant));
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

/** In ms. The connection may have broken while the restaurant was at work on the order. */
const SECOND_LOOK = 3000;

/** The guest may order again once it is known what has become of the order. */
const onOrderFailed =
  (error: Error, restaurant: string): AppThunk =>
  async (dispatch, getState) => {
    const { isOvertaken } = beginWork(dispatch, getState);
    dispatch(onOrderEvent('late', undefined, restaurant));
    const sent = orderAt(getState(), restaurant);
    // He has read meanwhile that it was taken.
    if (!isInDoubt(sent)) return;
    new Metrica().postEventWithParams('sendOrderError', { error: error.message || 'Unknown error' });
    logError('postOrder error', error);
    const { basic, warnings } = Theme.dictionary;
    const isRefused = error instanceof ServerFailure;
    const reason = isRefused ? error.message : warnings.networkRequestError;
    if (here() !== restaurant) return alert(basic.error, reason);

    // A browser may have sent it twice. Then the first one has emptied the cart, for which the second was refused.
    const isRead = await dispatch(lookForOrder(isRefused ? 0 : SECOND_LOOK));
    const order = sentOrderSelector(getState());
    if (isOvertaken() || (order?.sentAt === sent.sentAt && !isInDoubt(order))) return;
    const isCartLeft = isRead && !!getState().clientState.Cart?.Content.length;
    if (isRefused && isCartLeft) dispatch(onOrderEvent('over'));
    const text = isCartLeft && !isRefused ? warnings.orderConnectionError : reason;
    alert(basic.error, text);
    dispatch(isRead ? onOrderPostError(text) : { type: 'DROP_ORDER_POST_RESULT' });
  };
