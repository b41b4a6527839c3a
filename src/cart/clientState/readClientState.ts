import type { ServerAddress } from '../../addresses/types';
import {
  asText,
  flag,
  isRecord,
  number,
  records,
  text,
  texts,
  type UnknownRecord,
} from '../../core/outsideData';
import { readImage } from '../../core/pictures';
import { optionalEntries } from '../../core/server/answer';
import { readLine } from '../lines/readLine';
import type { Cart, CartSum, ClientState, OfferCategory, OptionalService, StateOrderData } from '../types';

/**
 * The server's cart and order. Fields that the application doesn't know stay as they came.
 * Throws when there is a cart whose lines can't be read: an empty one would be a lie.
 */
export const readClientState = (sent: UnknownRecord): ClientState => ({
  ...sent,
  Cart: optional(sent.Cart, readCart),
  Invalid: flag(sent.Invalid),
  Forbidden: flag(sent.Forbidden),
  Messages: texts(sent.Messages),
  MessagesV2: records(sent.MessagesV2, ({ Type, Text }) => ({ Type: number(Type) ?? 0, Text: text(Text) })),
  Promo: optional(sent.Promo, ({ PromoCode, Code, IsPromoApplied, ErrorMessages }) => ({
    PromoCode: asText(PromoCode),
    Code: asText(Code),
    IsPromoApplied: flag(IsPromoApplied),
    ErrorMessages: texts(ErrorMessages),
  })),
  Hash: asText(sent.Hash),
  OrderType: number(sent.OrderType),
  OffersInUsed: records(sent.OffersInUsed, readOffers),
  RecommendationsList: texts(sent.RecommendationsList),
  AvailablePaymentTypes:
    sent.AvailablePaymentTypes === undefined
      ? undefined
      : records(sent.AvailablePaymentTypes, readPaymentType),
  StateOrderData: optional(sent.StateOrderData, readOrderData),
  SelectedSelfserviceTerminalID: asText(sent.SelectedSelfserviceTerminalID),
  SelectedInHall: optional(sent.SelectedInHall, ({ TerminalID, TableNumber }) => ({
    TerminalID: text(TerminalID),
    TableNumber: number(TableNumber) ?? 0,
  })),
  SelectedDeliveryAddress: optional(sent.SelectedDeliveryAddress, readAddress),
  AverageTimeSec: number(sent.AverageTimeSec),
  DelayTimeSec: number(sent.DelayTimeSec),
  ServiceFee: optional(sent.ServiceFee, readService),
  PriorityService: optional(sent.PriorityService, readService),
  DeliveryPaymentInfo: optional(sent.DeliveryPaymentInfo, (info) => ({
    DeliveryCost: number(info.DeliveryCost),
    ModifiedDeliveryCost: number(info.ModifiedDeliveryCost),
    ModifiedMinSum: number(info.ModifiedMinSum) ?? 0,
  })),
  UserOrderedCallback: flag(sent.UserOrderedCallback),
});

const optional = <T>(value: unknown, read: (sent: UnknownRecord) => T): T | undefined =>
  isRecord(value) ? read(value) : undefined;

const readCart = (sent: UnknownRecord): Cart => ({
  ...sent,
  Content: optionalEntries('cart lines', sent.Content, readLine),
  Forbidden: flag(sent.Forbidden),
  ToPayWithMoneyActive: optional(sent.ToPayWithMoneyActive, readSum),
  ToPayWithPoints: optional(sent.ToPayWithPoints, readSum),
  ToPayWithPartialPayPoints: optional(sent.ToPayWithPartialPayPoints, readSum),
  PartialPayPoints: number(sent.PartialPayPoints),
  ToPayWithMoneyWithoutExcludedItems: number(sent.ToPayWithMoneyWithoutExcludedItems),
});

const readSum = (sent: UnknownRecord): CartSum => ({
  Amount: number(sent.Amount) ?? 0,
  WithDiscount: number(sent.WithDiscount) ?? 0,
  ToConsider: number(sent.ToConsider) ?? 0,
  ToConsiderWithDiscount: number(sent.ToConsiderWithDiscount) ?? 0,
});

const readOffers = (sent: UnknownRecord): OfferCategory => ({
  ID: text(sent.ID),
  Name: text(sent.Name),
  OffersSpecifiers: records(sent.OffersSpecifiers, (offer) => ({
    OfferID: text(offer.OfferID),
    SiteTitle: text(offer.SiteTitle),
    OfferImage: readImage(offer.OfferImage),
    IsSelected: flag(offer.IsSelected) ?? false,
    HideOnSite: flag(offer.HideOnSite) ?? false,
  })),
  IsOfferAddItem: flag(sent.IsOfferAddItem) ?? false,
  IsOfferSetDiscount: flag(sent.IsOfferSetDiscount) ?? false,
  UserCanceledOffers: flag(sent.UserCanceledOffers) ?? false,
});

const readPaymentType = ({ Type, SortWeight }: UnknownRecord) => ({
  Type: number(Type) ?? -1,
  SortWeight: number(SortWeight) ?? 0,
});

const readService = ({ Active, Cost }: UnknownRecord): OptionalService => ({
  Active: flag(Active) ?? false,
  Cost: number(Cost) ?? 0,
});

/** What guests type may come back as a number, such as a house or a sum. */
const typed = (value: unknown): string | undefined =>
  typeof value === 'number' ? String(value) : asText(value);

const readOrderData = (sent: UnknownRecord): StateOrderData => ({
  ...sent,
  Name: typed(sent.Name),
  Phone: typed(sent.Phone),
  Email: typed(sent.Email),
  Comment: typed(sent.Comment),
  PersonCount: number(sent.PersonCount),
  PaymentType: sent.PaymentType === '' ? '' : number(sent.PaymentType),
  DeliveryTime: number(sent.DeliveryTime),
  DeliverRightNow: flag(sent.DeliverRightNow),
  Gratuity: typed(sent.Gratuity),
  Change: typed(sent.Change),
  ReceiptRecipient: typed(sent.ReceiptRecipient),
  ReceiptSendType: number(sent.ReceiptSendType),
  Source: asText(sent.Source),
});

const readAddress = (sent: UnknownRecord): ServerAddress => ({
  ...sent,
  CityID: asText(sent.CityID),
  DistrictID: asText(sent.DistrictID),
  DepartmentID: asText(sent.DepartmentID),
  TerminalID: asText(sent.TerminalID),
  OrderDeliveryType: number(sent.OrderDeliveryType),
  Street: typed(sent.Street),
  House: typed(sent.House),
  Corpus: typed(sent.Corpus),
  Doorway: typed(sent.Doorway),
  Floor: typed(sent.Floor),
  Apartment: typed(sent.Apartment),
  Intercom: typed(sent.Intercom),
  AddressCoordinates: optional(sent.AddressCoordinates, ({ Latitude, Longitude }) => ({
    Latitude: number(Latitude) ?? 0,
    Longitude: number(Longitude) ?? 0,
  })),
});
