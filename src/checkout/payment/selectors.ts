import { minOrderSumWithPartialPayErrorSelector } from '../../cart/selectors';
import { AppConfigService } from '../../core/AppConfigService';
import type { RootState } from '../../store/types';
import { clientStatePaymentTypeSelector, paymentCashChangeSelector } from '../orderData/selectors';
import { isOrderToPaySelector } from '../placing/selectors';
import { isReceiptRecipientValidSelector } from '../receipt/selectors';
import { isChangeMissing, isPaymentChosen } from './orderRules';

/** The restaurant doesn't take cash without knowing what to give change from. */
export const isChangeMissingSelector = (state: RootState): boolean =>
  AppConfigService.getInstance().isAmountOfChangeRequired &&
  isChangeMissing(clientStatePaymentTypeSelector(state), paymentCashChangeSelector(state));

/** The guest has said all that his order needs. */
export const isOrderButtonEnabled = (state: RootState): boolean =>
  isOrderToPaySelector(state) ||
  (!isChangeMissingSelector(state) &&
    isPaymentChosen(clientStatePaymentTypeSelector(state)) &&
    minOrderSumWithPartialPayErrorSelector(state) === undefined &&
    isReceiptRecipientValidSelector(state));
