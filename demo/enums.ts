/** The server's ways to pay. The application learns the numbers at start. */
export const PaymentType = {
  Undefined: 0,
  Cash: 1,
  BankCard: 2,
  Online: 3,
  ApplePay: 4,
  GooglePay: 5,
  QR: 6,
} as const;

export const PointsType = { PointsGold: 1, PointsCommon: 2 } as const;

/** How a login code gets to the guest. */
export const authVariants = { sms: 1, telegram: 2, call: 3 } as const;
