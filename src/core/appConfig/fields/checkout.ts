import { list, type UnknownRecord } from '../../outsideData';
import { flag, number, record, text, texts } from './values';

/** One entry for each way that an order reaches the guest; `all` where a way has none of its own. */
export interface ByOrderType<T> {
  readonly delivery?: T;
  readonly pickup?: T;
  readonly inHall?: T;
  readonly all?: T;
}

const byOrderType = <T>(value: unknown, read: (sent: UnknownRecord) => T): ByOrderType<T> | undefined =>
  record(value, ({ delivery, pickup, inHall, all }) => ({
    delivery: record(delivery, read),
    pickup: record(pickup, read),
    inHall: record(inHall, read),
    all: record(all, read),
  }));

/** A text, or a text and its colour. */
function deliveryTimeWarning(sent: unknown): string | readonly [string, string] | false {
  const [warning, color] = list(sent) ?? [];
  return text(sent) || (text(warning) ? [text(warning) ?? '', text(color) ?? ''] : false);
}

/** The order form, payment and what follows an order. */
export const checkoutFields = (sent: UnknownRecord) => ({
  /** Ask whether the guest wants a call that confirms the order … */
  enableCallback: flag(sent.enableCallback) || false,
  defaultCallbackState: flag(sent.defaultCallbackState) || false,
  /** … but not in these restaurants. */
  ignoreCallbackFor: texts(sent.ignoreCallbackFor) || (false as const),
  callbackMeActiveBackgroundColor: text(sent.callbackMeActiveBackgroundColor),
  callbackMeActiveTextColor: text(sent.callbackMeActiveTextColor),
  sliderSelectBackgroundColor: text(sent.sliderSelectBackgroundColor),

  /** Offer delivery without contact. */
  useSafeDelivery: flag(sent.useSafeDelivery) || false,
  /** Cash needs the amount to give change from. */
  isAmountOfChangeRequired: flag(sent.amountOfChangeRequired) || false,
  personsCountLimit: number(sent.personsCountLimit) || 10,
  hideEmail: flag(sent.hideEmail) || false,
  orderEmailRequired: flag(sent.orderEmailRequired),
  orderFormCustomComment: byOrderType(sent.orderFormCustomComment, ({ label, placeholder }) => ({
    label: text(label),
    placeholder: text(placeholder),
  })),
  orderCommentMessage: byOrderType(sent.orderCommentMessage, (message) => ({
    text: text(message.text) ?? '',
    phone: text(message.phone),
  })),

  orderTimeInterval: number(sent.orderTimeInterval) || 5,
  /** In minutes: from one order time to the next. */
  customTimeRangeInterval: number(sent.customTimeRangeInterval),
  /** In minutes: how long an order time lasts. */
  customTimeRange: number(sent.customTimeRange),
  /** In minutes: the step of plain times, offered instead of ranges. */
  useSimpleTimeSelectWithRange: number(sent.useSimpleTimeSelectWithRange),
  selectedTimeMessage: text(sent.selectedTimeMessage) || (false as const),
  deliveryTimeWarning: deliveryTimeWarning(sent.deliveryTimeWarning),
  /** Stands in place of the choice of a table. */
  singleTableInHallCustomName: text(sent.singleTableInHallCustomName),

  paymentMerchants: sent.paymentMerchants || false,
  googlePayMinVersion: sent.googlePayMinVersion || false,
  applePayMinVersion: sent.applePayMinVersion || false,
  alfaBankGooglePay: flag(sent.alfaBankGooglePay) || false,
  ignoreSpecialPaysPriority: flag(sent.ignoreSpecialPaysPriority) || false,

  customOrderSuccessMessage: text(sent.customOrderSuccessMessage) || (false as const),
  customOrderDeliverySuccessMessage: text(sent.customOrderDeliverySuccessMessage) || (false as const),
  customOrderSelfServiceSuccessMessage: text(sent.customOrderSelfServiceSuccessMessage) || (false as const),
  customOrderInHallSuccessMessage: text(sent.customOrderInHallSuccessMessage),
  hideOrderStatus: flag(sent.hideOrderStatus) || false,
  useProgressOrderStatus: flag(sent.useProgressOrderStatus) || false,
  hideLastOrderStatus: flag(sent.hideLastOrderStatus),
  hideLastOrderStatusChangeAlert: sent.hideLastOrderStatusChangeAlert ?? false,
  /** The last order stays on the home screen after its last status. */
  hideFinalStatusOrder: sent.hideFinalStatusOrder ?? false,
  processingErrorMessage: text(sent.processingErrorMessage),
  /** After an order its address isn't chosen again. */
  orderSuccessDisableAddressCache: flag(sent.orderSuccessDisableAddressCache),
  orderSuccessDisableTerminalCache: flag(sent.orderSuccessDisableTerminalCache),
});
