import { updateClientState } from '../../cart/clientState/thunks';
import { log } from '../../core/logging';
import { Metrica } from '../../core/reporting/Metrica';
import { askAgain } from '../../core/server/askAgain';
import { frontRoute, navigate, whenAtTabs } from '../../navigation/navigationRef';
import { RouteNames } from '../../navigation/routeNames';
import { alert } from '../../platform/alert';
import { restaurantIdSelector } from '../../store/selectors';
import type { AppThunk, RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { orderSuccessReset } from '../actions';
import { getOrderStatus } from '../orderInfo/thunks';
import { orderLoadingSelector } from '../selectors';
import { findUnpaidOrder } from '../tracking/cancellableOrders';
import { here, keepOrder, onOrderEvent, recallOrder } from './keepOrder';
import { eventOf, isInDoubt } from './orderLife';
import { followPayment, openPayment, prepareProcessing } from './payment';
import {
  isAnotherCart,
  isOrderInCart,
  isOrderToPaySelector,
  orderAt,
  orderInCart,
  paymentOf,
  sentOrderSelector,
} from './selectors';
import type { SentOrder } from './types';

/**
 * The restaurant has the order, and from here on nothing may look as if it hadn't. The guest hears of that once: whoever
 * waits for the order is led on.
 * @param orderId unless it was the cart that told
 */
export const onOrderTaken =
  (orderId?: string, restaurant = here()): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = orderAt(getState(), restaurant);
    if (!before || !dispatch(onOrderEvent('taken', orderId, restaurant))) return;
    const { isPaidAtBank } = before;
    const isHere = here() === restaurant;
    const isWaiting = isHere && orderLoadingSelector(getState());
    const { callback, order } = Theme.dictionary;
    if (before.step === 'accepted') {
      // The cart has told him before.
    } else if (isWaiting && isPaidAtBank) await dispatch(openPayment());
    else if (isWaiting && orderId) navigate(RouteNames.ORDER_COMPLETE, { orderId });
    else alert(order.success, isPaidAtBank ? order.awaitingPayment : callback.willBeSoon);
    if (!isHere) return;

    if (orderId) {
      dispatch(getOrderStatus(orderId));
      new Metrica().postEventWithParams('sendOrderSuccess', { orderId });
      await dispatch({ type: 'ORDER_POST_SUCCESS', payload: orderId });
      // Nothing waits for what follows: the guest may order again.
      if (isPaidAtBank) dispatch(updateClientState());
      else prepareProcessing(orderId).catch((error) => log('getProcessing error', error));
    } else {
      dispatch({ type: 'DROP_ORDER_POST_RESULT' });
      dispatch(orderSuccessReset());
      if (frontRoute()?.name === RouteNames.PAYMENT_SCREEN) navigate(RouteNames.MAIN_SCREEN);
    }
  };

/** In ms, by the restaurant's clock. */
const ageOf = ({ sentAt }: SentOrder, { order }: RootState) => Date.now() + (order.diff ?? 0) - sentAt;

/** What the last reading of the cart leads to. Whoever orders waits for it. */
let search = Promise.resolve();

/** Each reading of the cart tells what has become of an order in doubt. The guest hears it wherever he is. */
export const onCartRead = (): AppThunk<void> => (dispatch) => {
  search = dispatch(settle());
};

const settle = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const order = orderInCart(getState());
  if (order !== sentOrderSelector(getState())) dispatch(keepOrder(order, restaurantIdSelector(getState())));
  if (!isInDoubt(order) || !getState().clientState.Cart) return;
  const unpaid = order.isPaidAtBank ? await findUnpaidOrder(order.sentAt) : undefined;
  const now = sentOrderSelector(getState());
  // Its answer may have come meanwhile.
  if (!isInDoubt(now) || now.sentAt !== order.sentAt) return;
  const event = eventOf(now, isOrderInCart(getState()), unpaid, ageOf(now, getState()));
  if (event === 'taken') await dispatch(onOrderTaken(unpaid ?? undefined));
  else if (event) dispatch(onOrderEvent(event));
};

/** In ms, between two looks at the cart. */
const PAUSE = 3000;

/** In ms. So long the restaurant may be at work on an order. */
const LONGEST_WORK = 25_000;

/**
 * Waits until it is known what has become of an order in doubt.
 * @param time in ms; as long as the restaurant may be at work on it, unless the guest is to hear something before
 * @returns whether the cart could be read
 */
export const lookForOrder =
  (time?: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const order = sentOrderSelector(getState());
    const rest = time ?? (order ? LONGEST_WORK - ageOf(order, getState()) : 0);
    let failure: string | undefined;
    const look = async () => {
      failure = await dispatch(updateClientState());
      await search;
      return !isInDoubt(sentOrderSelector(getState()));
    };
    const pauses = Array.from({ length: Math.ceil(rest / PAUSE) }, () => PAUSE);
    if (!(await askAgain(look, Boolean, pauses))) dispatch(onOrderEvent('lost'));
    return !failure;
  };

/**
 * For the press on the order button, with the cart as it has just been read. False when the guest orders something new;
 * otherwise he is led on from the order that he has sent before: to its payment, or to what tells how it goes on.
 */
export const goOnWithOrder = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  await search;
  if (sentOrderSelector(getState())?.step === 'late') await dispatch(lookForOrder());
  // It may have been found, which has led him on.
  if (!orderLoadingSelector(getState())) return true;
  const state = getState();
  const last = sentOrderSelector(state);
  if (!last?.kept && isAnotherCart(state)) return false;
  if (isInDoubt(last) && isOrderToPaySelector(state)) throw new Error('Nobody says whether it was taken');
  const payment = await dispatch(followPayment());
  const { basic, order } = Theme.dictionary;
  // Only the bank knows whether he can still pay. Whoever wants another order by now reads why he has to wait.
  const isOpen = paymentOf(getState(), last?.id ?? '') === 'open';
  if (payment === 'open' || (payment === 'waiting' && isOpen)) await dispatch(openPayment());
  else if (payment === 'waiting') alert(basic.warning, order.awaitingPayment);
  return payment !== 'none' && payment !== 'overtaken';
};

/**
 * For a restaurant that has just been loaded: a guest who closed or reloaded the application while his order was on its
 * way is told when it was taken, and led back to its payment.
 */
export const resumeOrder = (): AppThunk => async (dispatch, getState) => {
  await dispatch(recallOrder());
  if (isInDoubt(sentOrderSelector(getState()))) await dispatch(lookForOrder());
  if ((await dispatch(followPayment()).catch(() => undefined)) !== 'open') return;
  const order = sentOrderSelector(getState());
  whenAtTabs(() => sentOrderSelector(getState()) === order && navigate(RouteNames.PAYMENT_SCREEN));
};
