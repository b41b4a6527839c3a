/** How an order reaches the guest: the server's codes. */
export const orderTypes = { delivery: 0, pickup: 1, hall: 2, online: 3 } as const;

/** Those that a guest can choose. */
type ChosenOrderType = Exclude<keyof typeof orderTypes, 'online'>;

/** What goes with an order's type; nothing while none is chosen. The compiler asks for each type's value. */
export function forOrderType<T>(
  orderType: number | undefined,
  values: Readonly<Record<ChosenOrderType, T>>,
): T | undefined {
  const name = (Object.keys(values) as ChosenOrderType[]).find((key) => orderTypes[key] === orderType);
  return name && values[name];
}

/** The build's payment kinds; the server's own are `globals.paymentTypes`. */
export const paymentTypes = { cash: 1, card: 2, cardOnline: 3 } as const;

/** The kinds by which a restaurant sorts its ways to pay. */
export const sortablePaymentTypes = { AppleGooglePay: 0, Cash: 1, Online: 2, Card: 3, QR: 4 } as const;

/** What a category of a constructed product asks of the guest. */
export const constructorRequiredSetting = {
  Unset: 0,
  /** Exactly one: a new choice replaces the last. */
  OneRequired: 1,
  /** At most one: a new choice replaces the last. */
  OneNonRequired: 2,
  OneAndMoreRequired: 3,
  ManyNonRequired: 4,
} as const;

/** The ways a login code reaches the guest. */
export const AuthVariants = {
  /** None chosen. */
  Default: 0,
  Sms: 1,
  Telegram: 2,
  /** The code is the end of the calling number. */
  Flashcall: 3,
} as const;
