/** How the guest gets the receipt. */
export const ChequeType = { default: 0, email: 1, sms: 2, paper: 3 } as const;

/** The whole order form as the server is told of it, with each change. */
export interface OrderDataUpdate {
  change: string;
  deliverRightNow: boolean;
  /** Seconds since the epoch; 0: none chosen. */
  deliveryTime: number;
  email: string;
  name: string;
  gratuity: string | number;
  /** In the server's numbers; empty while none is chosen. */
  paymentType: number | '';
  /** 0: no cutlery. */
  personCount: number | undefined;
  /** Country code without "+", then the digits. */
  phone: string;
  comment: string;
  receiptRecipient: string;
  /** A `ChequeType`. */
  receiptSendType: number;
  /** The application and the system that it runs on. */
  source: string;
}
