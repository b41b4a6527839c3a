import { authSelector } from '../cabinet/selectors';
import { fetchClientState } from '../cart/clientState/thunks';
import { CacheService } from '../core/CacheService';
import { removeUserSession, takeSession } from '../store/application/thunks';
import { restaurantsListSelector } from '../store/selectors';
import type { AppMiddleware, AppThunk } from '../store/types';
import { getExportPhone } from '../theme/phone';
import { heldForm, OrderDataSync } from './orderData/OrderDataSync';
import { changeOrderData, emptyOrderForm, NOBODY, onFormTakenOver } from './orderData/thunks';
import { ChequeType, type OrderDataUpdate } from './orderData/types';
import type { OrderForm } from './orderForm';
import { here } from './placing/keepOrder';
import { onCartRead } from './placing/lookForOrder';
import { answerToOrder } from './placing/sendOrder';
import { recipientOf } from './receipt/receiptPhone';

/** Tells the server what the guest says of his order. Screens show it when the client state has been read again. */
export const clientStateDataMiddleware: AppMiddleware = ({ dispatch, getState }) => {
  const change = (changes: Partial<OrderDataUpdate>) => dispatch(changeOrderData(() => changes));

  const changeGuest =
    (guest: OrderForm): AppThunk<Promise<boolean>> =>
    async (dispatch) => {
      const changes = { ...guest, phone: guest.phone && getExportPhone(guest.phone) };
      const isTaken = await dispatch(changeOrderData(() => changes));
      dispatch({ type: 'KEEP_UNSENT_ORDER_FORM', payload: isTaken ? undefined : guest });
      // Whoever has signed out is gone for good: the server holds nothing of him any more.
      if (isTaken) {
        CacheService.getInstance().cacheIsLeaving(false);
        await dispatch(onFormTakenOver());
      }
      return isTaken;
    };

  /** A form that the last guest is still in stays behind with his session, unless the next one has signed in with that. */
  const leaveUnlessTaken = async (isTaken: boolean, left: OrderDataUpdate) => {
    let isGone: unknown = isTaken;
    if (!isTaken && authSelector(getState())) {
      isGone = await dispatch(changeOrderData((held) => withoutWordsOf(left, held)));
    } else if (!isTaken) {
      await removeUserSession();
      isGone = await takeSession();
      dispatch(fetchClientState());
    }
    // The next guest has to correct it himself.
    if (!isGone) dispatch({ type: 'KEEP_UNSENT_ORDER_FORM', payload: NOBODY });
    CacheService.getInstance().cacheIsLeaving(false);
  };

  return (next) => (action) => {
    switch (action.type) {
      case 'ORDER_FORM_CHANGED':
        return dispatch(changeGuest(action.payload));
      case 'PERSON_COUNT_CHANGE':
        return change({ personCount: action.payload });
      case 'CHANGE_CHANGE':
        return change({ change: action.payload });
      case 'PAYMENT_CHANGE':
        return change({ paymentType: action.payload });
      case 'ORDER_TIME_TYPE_CHANGED': {
        const { isAsap, selectedTime } = action.payload;
        return change({
          deliverRightNow: isAsap,
          deliveryTime: isAsap || !selectedTime ? 0 : selectedTime.date / 1000,
        });
      }

      case 'CHANGE_RECEIPT_RECIPIENT': {
        const change = { receiptRecipient: action.payload };
        const sent = dispatch(changeOrderData(() => change, true));
        next(action);
        return sent;
      }
      case 'UPDATE_CHEQUE_RECEIVE_METHOD':
        return dispatch(changeOrderData((held) => receiptBy(action, held), true));

      case 'UPDATE_CLIENT_DATA_SUCCESS':
        return dispatch(fetchClientState());
      case 'FETCH_CLIENT_STATE_SUCCESS': {
        const passed = next(action);
        dispatch(onCartRead());
        return passed;
      }
      // The server keeps all this with the session, which the next guest orders with.
      case 'LOGOUT_SUCCESS': {
        const passed = next(action);
        // After another tab's sign-out both belong to the next guest already.
        if (action.isElsewhere) return passed;
        const left = heldForm.current.held();
        CacheService.getInstance().removeSentOrders();
        heldForm.current.inTurn(answerToOrder).catch(() => undefined);
        dispatch(emptyOrderForm()).then((isTaken) => leaveUnlessTaken(isTaken, left));
        const others = restaurantsListSelector(getState()).map(({ ID }) => ID);
        CacheService.getInstance().cacheLeftForms(others.filter((id) => id !== here()));
        return passed;
      }
      case 'FULL_RESET':
        heldForm.current = new OrderDataSync();
        return next(action);
      default:
        return next(action);
    }
  };
};

/** Empties what the last guest has left in the form, but not what the next one has said since. */
function withoutWordsOf(left: OrderDataUpdate, held: OrderDataUpdate): Partial<OrderDataUpdate> {
  const words = ['name', 'phone', 'email', 'comment', 'receiptRecipient'] as const;
  return Object.fromEntries(words.filter((word) => held[word] === left[word]).map((word) => [word, '']));
}

/** A new way to get the receipt begins with the address that the guest has given for himself. */
function receiptBy(
  { payload: method, isSuggested }: { payload: number; isSuggested?: boolean },
  held: OrderDataUpdate,
): Partial<OrderDataUpdate> {
  const { receiptSendType, receiptRecipient, email, phone } = held;
  const isChosen = isSuggested && receiptSendType !== ChequeType.default;
  if (isChosen || method === receiptSendType) return { receiptSendType, receiptRecipient };
  const addresses: Readonly<Record<number, string>> = {
    [ChequeType.email]: email,
    [ChequeType.sms]: recipientOf(phone),
  };
  return { receiptSendType: method, receiptRecipient: addresses[method] ?? '' };
}
