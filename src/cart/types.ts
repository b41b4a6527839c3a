import type { ServerAddress } from '../addresses/types';
import type { ImageRef } from '../core/pictures';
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

/** What a cart line tells of its product. */
export interface CartLineProduct
  extends Pick<MenuProduct, 'ID' | 'Name'>,
    Partial<
      Pick<
        MenuProduct,
        | 'Description'
        | 'DescriptionType'
        | 'GroupID'
        | 'NormalImageURL'
        | 'SmallImageURL'
        | 'PriceInPoints'
        | 'RemovableIngredients'
      >
    > {
  /** By id, unlike on the menu. */
  Options?: Readonly<Record<string, Pick<ProductOption, 'Name' | 'Description'>>>;
}

/** What a cart line is there for. */
export const CartItemType = {
  Default: 0,
  BirthPresent: 1,
  /** Comes with the order's sum. */
  RangedGift: 2,
  PointPresent: 3,
  /** One of several gifts. */
  MultipleGift: 4,
  /** Cutlery, sauces and the like. */
  Additional: 5,
  Lost: 6,
  Discount: 7,
  Recommendation: 8,
} as const;

/** One line of the cart. */
export interface CartProduct {
  /** The line's own id: what line operations send as `item`. */
  ID: string;
  ProductID: string;
  Product: CartLineProduct;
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
  /** A `CartItemType`. */
  PositionType: number;
  /** Can be had now. */
  Active?: boolean;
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
  OfferImage?: ImageRef;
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
  /** `DeliveryCost` is the price before offers lowered it. */
  DeliveryPaymentInfo?: { DeliveryCost?: number; ModifiedDeliveryCost?: number; ModifiedMinSum: number };
  UserOrderedCallback?: boolean;
}

/** What a guest wants to have in the cart. */
export interface AddToCartParams {
  productId: string;
  /** For reports only. */
  productName?: string;
  option?: string | null;
  /** 1 unless another is given. */
  count?: number;
  /** Counts by modifier id. A removed ingredient counts as one of its modifier. */
  modifiers?: Readonly<Record<string, number>>;
  /** What the guest calls a dish of his own making. */
  customName?: string;
  /** The timed discount that the product is bought with. */
  discountTimeItemId?: string;
  /** "constructor" for a dish of the guest's own making. */
  type?: string;
}

/** The same, as the server is asked for it. */
export interface CartProductRequest {
  productID: string;
  count: number;
  optionID?: string;
  /** Counts by modifier id. */
  modifiers?: Readonly<Record<string, number>>;
  discountTimeItemId?: string;
  customName?: string;
}

/** What an offer has to say about a change of the cart. */
export interface OfferCheckReport {
  /** Nothing has changed yet: the guest has to agree first. */
  MustBeConfirmed: boolean;
  Message: string;
}

/** What the server says about a change of the cart's lines. */
export interface CartChangeAnswer {
  CartChanged: boolean;
  /** Units in the cart. */
  AllItemsCount: number;
  TotalAmount: number;
  OfferCheckReport?: OfferCheckReport;
  /** The server's own words, often none. */
  Message?: string;
}

/** What only the device knows of the cart. */
export interface CartState {
  /** The products that are on their way into the cart. */
  addInProgress: readonly string[];
  /** Texts of the server's messages that the guest has put away. */
  hiddenMessages: readonly string[];
  /** The guest is looking at the cart. */
  cartIsFocused: boolean;
  /** Why the cart couldn't be read the last time that this failed. */
  error?: string;
  postPromoSuccess: boolean;
  postPromoError: boolean;
  /** The server's words, or the failure of a request that never got an answer. */
  postPromoErrorMessage: string | Error;
}

declare module '../store/types' {
  interface RootState {
    cart: CartState;
  }
}
