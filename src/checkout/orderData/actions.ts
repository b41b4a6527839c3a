import { text } from '../../core/outsideData';
import type { AppAction, AppThunk } from '../../store/types';
import type { FormValues } from '../../ui/forms/FormField';
import type { OrderForm } from '../orderForm';
import { ChequeType, type OrderDataUpdate } from './types';
import { toOrderData } from './update';

/** What the guest says of his order. The server is told, and screens show it once the server has it. */
export type OrderDataAction =
  | { type: 'ORDER_FORM_CHANGED'; payload: OrderForm }
  | { type: 'PERSON_COUNT_CHANGE' | 'PAYMENT_CHANGE'; payload: number }
  | { type: 'UPDATE_CHEQUE_RECEIVE_METHOD'; payload: number; isSuggested?: boolean }
  | { type: 'CHANGE_CHANGE' | 'UPDATE_CLIENT_DATA_ERROR'; payload: string }
  | { type: 'KEEP_UNSENT_ORDER_FORM'; payload?: OrderForm };

/**
 * The guest has filled in `getOrderForm`. Ends with the server's answer: when it hasn't taken the form,
 * `unsentFormSelector` gives what he typed.
 */
export const onOrderFormChange =
  (values: FormValues): AppThunk =>
  (dispatch) =>
    dispatch({ type: 'ORDER_FORM_CHANGED', payload: toOrderForm(values) });

export function toOrderForm(values: FormValues): OrderForm {
  const { phone, name, email, comment } = values;
  return {
    phone: text(phone),
    name: text(name),
    ...('email' in values && { email: text(email) }),
    comment: text(comment),
  };
}

export const onPersonsChange = (payload: number): AppAction => ({ type: 'PERSON_COUNT_CHANGE', payload });

/** @param payload the note that the guest pays with, in digits */
export const onChangeChange = (payload: string): AppAction => ({ type: 'CHANGE_CHANGE', payload });

/** @param payload in the server's numbers, `globals.paymentTypes` */
export const onPaymentChange = (payload: number): AppAction => ({ type: 'PAYMENT_CHANGE', payload });

/**
 * @param method a `ChequeType`. The default isn't one that can be chosen: nothing happens.
 * @param isSuggested gives way to whatever the guest chooses, also while the server hasn't heard of that yet
 */
export const changeChequeReceiveMethod =
  (method: number, isSuggested?: boolean): AppThunk =>
  async (dispatch) => {
    if (method > ChequeType.default) {
      await dispatch({ type: 'UPDATE_CHEQUE_RECEIVE_METHOD', payload: method, isSuggested });
    }
  };

/** @param payload an e-mail address, or a phone number with its country code */
export const onReceiptRecipientChanged = (payload: string): AppAction => ({
  type: 'CHANGE_RECEIPT_RECIPIENT',
  payload,
});

/** Shows the form as the server holds it, without a reading. */
export const updateOrderDataLocal = (update: OrderDataUpdate): AppAction => ({
  type: 'UPDATE_ORDER_DATA_LOCAL',
  payload: toOrderData(update),
});

declare module '../../store/types' {
  interface FeatureActions {
    orderData: OrderDataAction;
  }
}
