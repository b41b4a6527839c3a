import { createSelector } from 'reselect';
import { Injector } from '../../core/Injector';
import { ViewSettingsService } from '../../restaurants/viewSettings';
import type { RootState } from '../../store/types';
import { validateEmail } from '../../ui/forms/AppValidator';
import { clientStateOrderDataSelector } from '../orderData/selectors';
import { ChequeType } from '../orderData/types';
import { isPhoneRecipient } from './receiptPhone';

const SHOWN_TYPES: readonly number[] = [ChequeType.email, ChequeType.sms, ChequeType.paper];

/** A way to get the receipt that the restaurant offers. */
export interface ChequeMethod {
  readonly sort: number;
  /** A `ChequeType`. */
  readonly type: number;
}

/** Those that the guest can be shown. Empty where the restaurant leaves no choice. */
export const chequeReceiveMethodsSelector = createSelector(
  [(_state: RootState) => Injector.get(ViewSettingsService).receiptSendTypes],
  (offered = []): readonly ChequeMethod[] =>
    offered
      .filter(({ Type }) => SHOWN_TYPES.includes(Type))
      .map(({ SortWeight, Type }) => ({ sort: SortWeight, type: Type })),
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
