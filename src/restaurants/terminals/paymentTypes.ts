import type { ImageRequireSource } from 'react-native';
import { createSelector } from 'reselect';
import { orderTypeSelector } from '../../cart/clientState/selectors';
import { clientStateAvailablePaymentTypesSelector } from '../../checkout/orderData/selectors';
import { AppConfigService } from '../../core/AppConfigService';
import { globals } from '../../core/globals';
import { log } from '../../core/logging';
import { orderTypes, sortablePaymentTypes } from '../../store/enums';
import { Theme } from '../../theme/Theme';

/** A way to pay that the guest may choose. */
export interface PaymentChoice {
  readonly label: string;
  /** What the server calls it; undefined when it has named no kinds of payment. */
  readonly value: number | undefined;
  readonly icon: ImageRequireSource;
  readonly sortWeight: number;
}

/** The ways to pay for the order, in the restaurant's order; null until they are known. */
export const terminalPaymentTypesSelector = createSelector(
  [
    orderTypeSelector,
    clientStateAvailablePaymentTypesSelector,
    () => Theme.dictionary,
    () => globals.paymentTypes,
    () => AppConfigService.getInstance().enablePaymentTypeQR,
  ],
  (orderType, available, { payments }, kinds, isCardByQr): readonly PaymentChoice[] | null => {
    if (!available) {
      log('terminalPaymentTypesSelector error', 'The order has no payment types');
      return null;
    }
    const isDelivery = orderType === orderTypes.delivery;
    // Pictures for light cards are dark.
    const icons = Theme.images.payments[Theme.lightTheme ? 'dark' : 'light'];

    const choice = (type: number): Omit<PaymentChoice, 'sortWeight'> | undefined => {
      switch (type) {
        case sortablePaymentTypes.Cash:
          return {
            label: isDelivery ? payments.cashOnDelivery : payments.cash,
            value: kinds.Cash,
            icon: icons.cash,
          };
        case sortablePaymentTypes.Card:
          if (isCardByQr) return { label: payments.qr, value: kinds.BankCard, icon: icons.qr };
          return {
            label: isDelivery ? payments.cardOnDelivery : payments.card,
            value: kinds.BankCard,
            icon: icons.card,
          };
        case sortablePaymentTypes.Online:
          return { label: payments.online, value: kinds.Online, icon: icons.online };
        case sortablePaymentTypes.QR:
          return { label: payments.sbp, value: kinds.QR, icon: icons.sbp };
        default:
          return undefined;
      }
    };

    return [...available]
      .sort((a, b) => a.SortWeight - b.SortWeight)
      .flatMap(({ Type, SortWeight }) => {
        // Some servers send the kind as text.
        const found = choice(Number(Type));
        return found ? [{ ...found, sortWeight: SortWeight }] : [];
      });
  },
);
