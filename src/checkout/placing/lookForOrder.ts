import { updateClientState } from '../../cart/clientState/thunks';
import { log } from '../../core/logging';
import { Metrica } from '../../core/reporting/Metrica';
import { askAgain } from '../../core/server/askAgain';
import { serverNow } from '../../core/zoneTime';
import { frontRoute, navigate, whenAtTabs } from '../../navigation/navigationRef';
import { RouteNames } from '../../navigation/routeNames';
import { alert } from '../../platform/alert';
import { diffSelector, restaurantIdSelector } from '../../store/selectors';
import type { AppThunk, RootState } from '../../store/types';
import { flashMessages, showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { orderSuccessReset } from '../actions';
import { updateOrderDataLocal } from '../orderData/actions';
import { areChangesRead, distrustReadings } from '../orderData/changes';
import { clientStateOrderDataSelector } from '../orderData/selectors';
import { changeOrderData } from '../orderData/thunks';
import { changed, toUpdate } from '../orderData/update';
import { getOrderStatus } from '../orderInfo/thunks';
import { orderLoadingSelector } from '../selectors';
import { findUnpaidOrder } from '../tracking/cancellableOrders';
import { successMessage } from '../tracking/successMessage';
import { here, keepOrder, onFormHeard, onOrderEvent, recallOrder } from './keepOrder';
import { eventOf, isInDoubt, LONGEST_WORK } from './orderLife';
import { followPayment, openPayment, prepareProcessing } from './payment';
import {
  isAnotherCart,
  isOrderInCart,
  isOrderToPaySelector,
  isPaymentInTheWay,
  orderAt,
  orderInCart,
  type PaymentStep,
  sentOrderSelector,
  stateOfOrder,
  unheardForm,
} from './selectors';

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
    // One that is on its way may show the cart and the form as they were before the order.
    distrustReadings();
    const { isPaidAtBank } = before;
    const isHere = here() === restaurant;
    // Where the cart has told him, or he has gone, the button turns for another one, if at all.
    const wasTold = before.step === 'accepted';
    const isWithNext = !isHere || wasTold || isAnotherCart(getState());
    const isWaiting = !isWithNext && orderLoadingSelector(getState());
    const { order } = Theme.dictionary;
    const text = isPaidAtBank ? order.awaitingPayment : successMessage(stateOfOrder(getState(), restaurant));
    if (isWaiting && isPaidAtBank) await dispatch(openPayment());
    else if (isWaiting && orderId) navigate(RouteNames.ORDER_COMPLETE, { orderId });
    else if (!wasTold) alert(order.success, text);

    if (orderId) {
      if (isHere) dispatch(getOrderStatus(orderId));
      new Metrica().postEventWithParams('sendOrderSuccess', { orderId });
      const type = isHere && !wasTold ? 'ORDER_POST_SUCCESS' : 'ORDER_TAKEN_MEANWHILE';
      await dispatch({ type, payload: orderId, restaurant });
    }
    if (!isHere) return;
    // Nothing waits for what follows: the guest may order again.
    if (orderId && isPaidAtBank) dispatch(updateClientState());
    else if (orderId) prepareProcessing(orderId).catch((error) => log('getProcessing error', error));
    else dispatch({ type: 'DROP_ORDER_POST_RESULT' });
    if (orderId || isWithNext) return;
    dispatch(orderSuccessReset());
    // With an empty cart there is nothing to go on with.
    const { name } = frontRoute() ?? {};
    const isOrdering = name === RouteNames.ORDER_SCREEN || name === RouteNames.PAYMENT_SCREEN;
    if (isOrdering) navigate(RouteNames.MAIN_SCREEN);
  };

/** In ms since the last order was sent, by the restaurant's clock, which may not have been known then. */
const ageOfOrder = (state: RootState): number =>
  Math.max(0, serverNow(diffSelector(state)) - (sentOrderSelector(state)?.sentAt ?? 0));

/** What the last reading of the cart leads to. Whoever orders waits for it. */
let search = Promise.resolve();

/** Each reading of the cart tells what has become of an order in doubt. The guest hears it wherever he is. */
export const onCartRead = (): AppThunk<void> => (dispatch) => {
  search = dispatch(settle());
};

/** Another card orders the same once more, and with the same form, though the restaurant may have emptied that. */
const restoreForm = (): AppThunk<void> => (dispatch, getState) => {
  const order = sentOrderSelector(getState());
  const emptied = toUpdate(clientStateOrderDataSelector(getState()));
  const form = changed(emptied, unheardForm(getState()) ?? {});
  if (!order || !form) return;
  dispatch(keepOrder({ ...order, emptied }, restaurantIdSelector(getState())));
  dispatch(updateOrderDataLocal(form));
  // What the guest says before its turn carries the whole form, too. One that doesn't come back he fills in anew.
  dispatch(changeOrderData(() => unheardForm(getState()) ?? {})).then(() => {
    // He may have ordered once more meanwhile.
    if (sentOrderSelector(getState())?.sentAt === order.sentAt) dispatch(onFormHeard());
  });
};

const settle = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const order = orderInCart(getState(), areChangesRead());
  if (order !== sentOrderSelector(getState())) dispatch(keepOrder(order, restaurantIdSelector(getState())));
  dispatch(restoreForm());
  if (!isInDoubt(order) || !getState().clientState.Cart) return;
  const unpaid = order.isPaidAtBank ? await findUnpaidOrder(order.sentAt) : undefined;
  // He may have ordered again meanwhile.
  if (sentOrderSelector(getState())?.sentAt !== order.sentAt) return;
  const event = eventOf(order, isOrderInCart(getState()), unpaid, ageOfOrder(getState()));
  if (event === 'taken') await dispatch(onOrderTaken(unpaid ?? undefined));
  else if (event) dispatch(onOrderEvent(event));
};

/** In ms, between two looks at the cart. */
const PAUSE = 3000;

/**
 * Reads the cart until it is known what has become of an order in doubt.
 * @param time in ms; as long as the restaurant may be at work on it, unless the guest is to hear something before
 * @returns whether the cart could be read
 */
export const lookForOrder =
  (time?: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const rest = time ?? LONGEST_WORK - ageOfOrder(getState());
    const end = Date.now() + rest;
    let failure: string | undefined;
    const look = async () => {
      // Slow answers take their part of the time.
      const isLast = Date.now() >= end;
      failure = await dispatch(updateClientState());
      await search;
      return isLast || !isInDoubt(sentOrderSelector(getState()));
    };
    const pauses = Array.from({ length: Math.ceil(rest / PAUSE) }, () => PAUSE);
    await askAgain(look, Boolean, pauses);
    return !failure;
  };

/** In ms, for a message that goes as soon as the guest no longer waits. */
const LONGEST_SEARCH = 60_000;

/**
 * For the press on the order button, with the cart as it has just been read. False when the guest orders something new;
 * otherwise he is led on from the order that he has sent before: to its payment, or to what tells how it goes on.
 */
export const goOnWithOrder = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  await search;
  const { basic, order } = Theme.dictionary;
  if (isInDoubt(sentOrderSelector(getState())) && ageOfOrder(getState()) < LONGEST_WORK) {
    showErrorMessage(order.mayBeTaken, LONGEST_SEARCH);
    await dispatch(lookForOrder());
    const told = flashMessages.current().find(({ message }) => message === order.mayBeTaken);
    if (told) flashMessages.dismiss(told.id);
  }
  if (!orderLoadingSelector(getState())) {
    // It has been found, which has led him on, unless he wants other dishes by now.
    if (!isAnotherCart(getState())) return true;
    dispatch({ type: 'ORDER_POST_STARTED' });
  }
  if (isInDoubt(sentOrderSelector(getState())) && isOrderToPaySelector(getState())) {
    throw new Error('Nobody says whether it was taken');
  }
  const payment = isPaymentInTheWay(getState()) ? await dispatch(followPayment()) : 'none';
  if (payment === 'open' || payment === 'waiting') await dispatch(openPayment());
  else if (payment === 'holding') {
    alert(basic.warning, order.earlierBeingPaid, [
      { text: basic.pay, onPress: () => dispatch(openPayment()) },
      { text: basic.close, style: 'cancel' },
    ]);
  }
  return payment !== 'none' && payment !== 'overtaken';
};

/** Brings back what this restaurant may still wait for, and asks it whether it does. */
export const recallPayment = (): AppThunk<Promise<PaymentStep | undefined>> => async (dispatch, getState) => {
  await dispatch(recallOrder());
  dispatch(restoreForm());
  if (isInDoubt(sentOrderSelector(getState()))) await dispatch(lookForOrder());
  return dispatch(followPayment()).catch(() => undefined);
};

/**
 * For a restaurant that has just been loaded: a guest who closed or reloaded the application while his order was on its
 * way is told when it was taken, and led back to its payment.
 */
export const resumeOrder = (): AppThunk => async (dispatch, getState) => {
  if ((await dispatch(recallPayment())) !== 'open') return;
  const order = sentOrderSelector(getState());
  whenAtTabs(() => sentOrderSelector(getState()) === order && navigate(RouteNames.PAYMENT_SCREEN));
};
