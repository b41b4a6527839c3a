/** "None" wherever an identifier is expected. */
export const GUID_EMPTY = '00000000-0000-0000-0000-000000000000';

/** The restaurant that requests go to. Replaced as a whole by a changed copy, so that a running request keeps its own. */
export interface ApiContext {
  readonly domain?: string;
  readonly restaurant?: string;
  readonly restaurantName?: string;
  readonly session?: string;
}

/** How money and loyalty points are written. */
export interface CurrencyInfo {
  readonly main: Readonly<Record<'icon' | 'short' | 'sign' | 'usual', string>>;
  readonly points: { readonly sign: string };
}

/** The server's payment kinds. Without an answer it holds no members, and no kind is recognised. */
export interface ServerPaymentTypes {
  readonly Undefined?: number;
  readonly Cash?: number;
  readonly BankCard?: number;
  readonly Online?: number;
  readonly QR?: number;
  readonly ApplePay?: number;
  readonly GooglePay?: number;
}

/** Values of the whole process that live outside the store, because requests and plain functions read them. */
export const globals: {
  api: ApiContext;
  firebase: { readonly instanceId?: string };
  /** Set at start and by the view settings; a change of language alone leaves it. */
  currency: CurrencyInfo;
  /** The last push token, for the support screens. */
  debug: { pushNotificationToken?: string };
  isIphoneX: boolean;
  /** `PointsCommon` is the key under which server records hold amounts of ordinary points. */
  pointsTypes: { readonly PointsCommon?: number };
  paymentTypes: ServerPaymentTypes;
} = {
  api: {},
  firebase: {},
  currency: { main: { usual: '', short: '', sign: '', icon: '' }, points: { sign: '' } },
  debug: {},
  isIphoneX: false,
  pointsTypes: { PointsCommon: 2 },
  paymentTypes: {},
};
