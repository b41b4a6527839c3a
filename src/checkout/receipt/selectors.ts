import { createSelector } from 'reselect';
import { Injector } from '../../core/Injector';
import { ViewSettingsService } from '../../restaurants/viewSettings';
import type { RootState } from '../../store/types';
import { validateEmail } from '../../ui/forms/AppValidator';
import { clientStateOrderDataSelector } from '../orderData/selectors';
import { ChequeType } from '../orderData/types';
import { isPhoneRecipient } from './receiptPhone';

/** Those between which a guest can choose. */
const choices = [ChequeType.email, ChequeType.sms, ChequeType.paper] as const;

/** A way to get the receipt that the restaurant offers. */
export interface ChequeMethod {
  readonly sort: number;
  readonly type: (typeof choices)[number];
}

/** Empty where the restaurant leaves no choice, or none that this application knows. */
export const chequeReceiveMethodsSelector = createSelector(
  [(_state: RootState) => Injector.get(ViewSettingsService).receiptSendTypes],
  (offered = []): readonly ChequeMethod[] =>
    offered.flatMap(({ SortWeight, Type }) => {
      const type = choices.find((choice) => choice === Type);
      return type ? [{ sort: SortWeight, type }] : [];
    }),
);

/** What the guest has chosen. */
export const activeChequeReceiveMethodSelector = createSelector(
  [clientStateOrderDataSelector],
  ({ ReceiptSendType, ReceiptRecipient }) => ({
    type: ReceiptSendType ?? ChequeType.default,
    receiptRecipient: ReceiptRecipient ?? '',
  }),
);

/** The receipt can be sent where the guest wants it. */
export function isReceiptRecipientValidSelector(state: RootState): boolean {
  if (chequeReceiveMethodsSelector(state).length === 0) return true;
  const { type, receiptRecipient } = activeChequeReceiveMethodSelector(state);
  if (type === ChequeType.email) return validateEmail(receiptRecipient);
  if (type === ChequeType.sms) return isPhoneRecipient(receiptRecipient);
  return type === ChequeType.paper;
}
