import { list, type UnknownRecord } from '../../outsideData';
import { setting } from '../setting';

/** One entry for each way that an order reaches the guest; `all` where a way has none of its own. */
export interface ByOrderType<T> {
  readonly delivery?: T;
  readonly pickup?: T;
  readonly inHall?: T;
  readonly all?: T;
}

const byOrderType = <T>(value: unknown, read: (sent: UnknownRecord) => T): ByOrderType<T> | undefined =>
  setting.record(value, ({ delivery, pickup, inHall, all }) => ({
    delivery: setting.record(delivery, read),
    pickup: setting.record(pickup, read),
    inHall: setting.record(inHall, read),
    all: setting.record(all, read),
  }));

/** A text, or a text and its colour. */
function deliveryTimeWarning(sent: unknown): string | readonly [string, string] | false {
  const [warning, color] = list(sent) ?? [];
  return (
    setting.text(sent) ||
    (setting.text(warning) ? [setting.text(warning) ?? '', setting.text(color) ?? ''] : false)
  );
}

/** The order form, payment and what follows an order. */
export const checkoutFields = (sent: UnknownRecord) => ({
  /** A guest who wants no call isn't promised one after his order. */
  enableCallback: setting.flag(sent.enableCallback) || false,
  callbackMeActiveBackgroundColor: setting.text(sent.callbackMeActiveBackgroundColor),
  callbackMeActiveTextColor: setting.text(sent.callbackMeActiveTextColor),
  sliderSelectBackgroundColor: setting.text(sent.sliderSelectBackgroundColor),

  /** Offer delivery without contact. */
  useSafeDelivery: setting.flag(sent.useSafeDelivery) || false,
  /** Cash needs the amount to give change from. */
  isAmountOfChangeRequired: setting.flag(sent.amountOfChangeRequired) || false,
  hideEmail: setting.flag(sent.hideEmail) || false,
  orderFormCustomComment: byOrderType(sent.orderFormCustomComment, ({ label, placeholder }) => ({
    label: setting.text(label),
    placeholder: setting.text(placeholder),
  })),
  orderCommentMessage: byOrderType(sent.orderCommentMessage, (message) => ({
    text: setting.text(message.text) ?? '',
    phone: setting.text(message.phone),
  })),

  /** In minutes: from one order time to the next. */
  customTimeRangeInterval: setting.number(sent.customTimeRangeInterval),
  /** In minutes: how long an order time lasts. */
  customTimeRange: setting.number(sent.customTimeRange),
  /** In minutes: the step of plain times, offered instead of ranges. */
  useSimpleTimeSelectWithRange: setting.number(sent.useSimpleTimeSelectWithRange),
  selectedTimeMessage: setting.text(sent.selectedTimeMessage) || (false as const),
  deliveryTimeWarning: deliveryTimeWarning(sent.deliveryTimeWarning),
  /** Stands in place of the choice of a table. */
  singleTableInHallCustomName: setting.text(sent.singleTableInHallCustomName),

  customOrderSuccessMessage: setting.text(sent.customOrderSuccessMessage) || (false as const),
  customOrderDeliverySuccessMessage: setting.text(sent.customOrderDeliverySuccessMessage) || (false as const),
  customOrderSelfServiceSuccessMessage:
    setting.text(sent.customOrderSelfServiceSuccessMessage) || (false as const),
  customOrderInHallSuccessMessage: setting.text(sent.customOrderInHallSuccessMessage),
  hideOrderStatus: setting.flag(sent.hideOrderStatus) || false,
  hideLastOrderStatus: setting.flag(sent.hideLastOrderStatus),
  hideLastOrderStatusChangeAlert: sent.hideLastOrderStatusChangeAlert ?? false,
  /** The last order stays on the home screen after its last status. */
  hideFinalStatusOrder: sent.hideFinalStatusOrder ?? false,
  processingErrorMessage: setting.text(sent.processingErrorMessage),
  /** After an order its address isn't chosen again. */
  orderSuccessDisableAddressCache: setting.flag(sent.orderSuccessDisableAddressCache),
  orderSuccessDisableTerminalCache: setting.flag(sent.orderSuccessDisableTerminalCache),
});
