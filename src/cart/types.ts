import type { ServerAddress } from '../addresses/types';
import type { MenuProduct, ProductOption } from '../menu/types';

/** One total of the cart, in money or points. */
export interface CartSum {
  Amount: number;
  /** Shown and paid. */
  WithDiscount: number;
  /** The part that minimum sums and delivery prices count. */
  ToConsider: number;
  ToConsiderWithDiscount: number;
}

export interface CartOption extends Pick<ProductOption, 'Name' | 'Description'> {
  PriceInPoints?: Readonly<Record<string, number>>;
  Product?: Pick<MenuProduct, 'Description' | 'PriceInPoints'>;
}

/** One line of the cart. */
export interface CartProduct {
  /** The line's own id: what line operations send as `item`. */
  ID: string;
  ProductID: string;
  Product: Partial<MenuProduct> & Pick<MenuProduct, 'ID' | 'Name'>;
  Option?: CartOption | null;
  OptionID?: string | null;
  Name: string;
  /** With the units that an offer added. */
  Count: number;
  /** The units that the guest ordered. */
  RealCount: number;
  Price: { Amount: number; WithDiscount: number };
  FullPrice: number;
  Free: boolean;
  FixedCount: boolean;
  /** A `CartItemType`: 5 additional, 8 recommendation. */
  PositionType: number;
  Active: boolean;
  /** Removed, but can be restored. */
  Removed: boolean;
  Forbidden: boolean;
  ForbiddenReason?: string;
  Invalid: boolean;
  AllowCourier: boolean;
  AllowPickup: boolean;
  AllowInHall: boolean;
  Modifiers: readonly { ID: string; Name: string; Count: number }[];
  Slots?: readonly { Name: string }[];
  CustomTextForSaleInfoInCart?: string;
  ProductComposition?: string;
}

export interface Cart {
  Content: readonly CartProduct[];
  Forbidden?: boolean;
  ToPayWithMoneyActive?: CartSum;
  ToPayWithPoints?: CartSum;
  ToPayWithPartialPayPoints?: CartSum;
  /** Points that pay a part of the money total. */
  PartialPayPoints?: number;
  /** What ranged gifts count; absent or negative means the total with discount. */
  ToPayWithMoneyWithoutExcludedItems?: number;
}

export const MessageType = {
  Default: 0,
  /** Blocks checkout. */
  Important: 1,
  ImportantNotBlocking: 2,
  DefaultCustom: 3,
  ImportantCustom: 4,
  ImportantNotBlockingCustom: 5,
} as const;

export interface OfferSpecifier {
  OfferID: string;
  SiteTitle: string;
  OfferImage?: string;
  IsSelected: boolean;
  HideOnSite: boolean;
}

/** One group of offers that apply to the cart. */
export interface OfferCategory {
  ID: string;
  Name: string;
  OffersSpecifiers: readonly OfferSpecifier[];
  IsOfferAddItem: boolean;
  IsOfferSetDiscount: boolean;
  UserCanceledOffers: boolean;
}

/** The order form as the server keeps it. */
export interface StateOrderData {
  Name?: string;
  /** Country code without "+", then the digits. */
  Phone?: string;
  Email?: string;
  Comment?: string;
  PersonCount?: number;
  /** Empty while none is chosen. */
  PaymentType?: number | '';
  /** Seconds since the epoch; 0: none chosen. */
  DeliveryTime?: number;
  DeliverRightNow?: boolean;
  Gratuity?: string | number;
  /** The amount to give change from. */
  Change?: string;
  ReceiptRecipient?: string;
  /** 0 default, 1 e-mail, 2 text message, 3 paper. */
  ReceiptSendType?: number;
  Source?: string;
}

export interface OptionalService {
  Active: boolean;
  Cost: number;
}

/** The cart and the order as the server holds them for this session. Any field may be absent. */
export interface ClientState {
  Cart?: Cart;
  Invalid?: boolean;
  Forbidden?: boolean;
  Messages?: readonly string[];
  MessagesV2?: readonly { Type: number; Text: string }[];
  Promo?: {
    PromoCode?: string;
    Code?: string;
    IsPromoApplied?: boolean;
    ErrorMessages?: readonly string[];
  };
  /** Changes with the cart's content. */
  Hash?: string;
  /** An `orderTypes` value; absent until one is chosen. */
  OrderType?: number;
  OffersInUsed?: readonly OfferCategory[];
  RecommendationsList?: readonly string[];
  /** `Type` is a `sortablePaymentTypes` value. */
  AvailablePaymentTypes?: readonly { Type: number; SortWeight: number }[];
  StateOrderData?: StateOrderData;
  /** The empty GUID: none. */
  SelectedSelfserviceTerminalID?: string;
  SelectedInHall?: { TerminalID: string; TableNumber: number };
  SelectedDeliveryAddress?: ServerAddress;
  /** Seconds; 0 or less: no time is given. */
  AverageTimeSec?: number;
  DelayTimeSec?: number;
  ServiceFee?: OptionalService;
  PriorityService?: OptionalService;
  DeliveryPaymentInfo?: { ModifiedDeliveryCost: number; ModifiedMinSum: number };
  UserOrderedCallback?: boolean;
}

export interface CartState {
  /** The guest is looking at the cart. */
  cartIsFocused: boolean;
}
