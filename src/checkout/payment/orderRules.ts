import { globals } from '../../core/globals';
import { paymentTypes } from '../../store/enums';

/** The restaurant wants to know what the guest pays in cash with, and he hasn't said so. */
export function isChangeMissing(paymentType: number | '' | undefined, change: string): boolean {
  return paymentType === paymentTypes.cash && (change.trim() === '' || Number.isNaN(Number(change)));
}

/** The guest has said how he pays. */
export const isPaymentChosen = (paymentType: number | '' | undefined): boolean =>
  paymentType !== undefined && paymentType !== '' && paymentType !== globals.paymentTypes.Undefined;

/** The server has said what it calls the ways to pay. Without that none can be chosen. */
export const arePaymentTypesKnown = (): boolean => Object.keys(globals.paymentTypes).length > 0;
