import { ownField } from '../../core/outsideData';
import { Theme } from '../../theme/Theme';

/** What has become of an order: the server's codes. */
export const OrderStatus = {
  undefined: 0,
  savedLocally: 4,
  saved: 10,
  paymentReadyForProcessing: 14,
  /** Up to here the restaurant waits for the money. */
  paymentProcessing: 15,
  paid: 20,
  readyToSend: 30,
  sending: 35,
  sended: 40,
  paymentFailed: 70,
  sendFailed: 80,
  cancelled: 90,
  notConfirmed: 100,
  new: 110,
  viewed: 120,
  edited: 122,
  receipt: 125,
  cooking: 130,
  delivering: 140,
  ready: 150,
  close: 160,
  executed: 170,
  finished: 500,
  deletedByGuest: 950,
  deletedAutomatically: 960,
  double: 970,
  test: 980,
  deleted: 990,
  notFoundInDB: 991,
  errorSavingToBonusSystem: 1000,
  notEnoughPointsInBonusSystem: 1100,
} as const;

type StatusCode = number | undefined;

const unpaid: readonly StatusCode[] = [
  OrderStatus.paymentReadyForProcessing,
  OrderStatus.paymentProcessing,
  OrderStatus.paymentFailed,
];

const successful: readonly StatusCode[] = [OrderStatus.finished, OrderStatus.executed, OrderStatus.close];

const failed: readonly StatusCode[] = [
  OrderStatus.deleted,
  OrderStatus.cancelled,
  OrderStatus.double,
  OrderStatus.notFoundInDB,
  OrderStatus.test,
  OrderStatus.deletedByGuest,
  OrderStatus.deletedAutomatically,
];

const hidden: readonly StatusCode[] = [
  OrderStatus.finished,
  OrderStatus.deletedByGuest,
  OrderStatus.deletedAutomatically,
  OrderStatus.double,
  OrderStatus.test,
  OrderStatus.deleted,
];

/** The order waits for its payment, and nobody cooks it before. */
export const isUnpaidOrderStatus = (status: StatusCode): boolean => unpaid.includes(status);

/** The restaurant has the money. After a refusal of the bank the guest may still try another card. */
export const isPaidStatus = (status: number): boolean =>
  status > OrderStatus.paymentProcessing &&
  status !== OrderStatus.paymentFailed &&
  !isFailOrderStatus(status);

/** The guest has got his order. */
export const isSuccessOrderStatus = (status: StatusCode): boolean => successful.includes(status);

/** Nobody will bring the order any more. */
export const isFailOrderStatus = (status: StatusCode): boolean => failed.includes(status);

/** Something stands in the order's way, or it has come to nothing. */
export const isBadOrderStatus = (status: StatusCode): boolean =>
  status === OrderStatus.paymentFailed || status === OrderStatus.sendFailed || isFailOrderStatus(status);

/** The home screen no longer shows the order. */
export const isHideOrderStatus = (status: StatusCode): boolean => hidden.includes(status);

/** From this status on an order should have its number. */
export const getCompleteOrderStatusNumber = (): number => OrderStatus.finished;

/** Our own words for the status. Guests are shown the server's. */
export function getOrderStatusString(status: StatusCode): string {
  const { statusCodeText } = Theme.dictionary.order;
  return (ownField(statusCodeText, String(status)) as string | undefined) ?? statusCodeText.unknown;
}
