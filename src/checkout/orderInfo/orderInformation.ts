import {
  asRecord,
  number,
  ownField,
  records,
  text,
  textOf,
  type UnknownRecord,
} from '../../core/outsideData';
import { orderTypes } from '../../store/enums';
import { Theme } from '../../theme/Theme';

/** A placed order, as guests are shown it. */
export interface OrderInformation {
  /** "0" until the restaurant has given it one. */
  readonly orderNumber: string;
  /** In the restaurant's words. */
  readonly statusTitle: string;
  readonly orderType?: number;
  /** The point that serves the order. */
  readonly terminalId: string;
  readonly clientName: string;
  readonly clientPhone: string;
  readonly clientEmail: string;
  readonly comment: string;
  /** 0: without cutlery. */
  readonly personsCount?: number;
  readonly items: readonly OrderProduct[];
  readonly points: readonly OrderPoints[];
  /** The dishes before discounts. */
  readonly sum?: number;
  readonly sumWithDiscount?: number;
  readonly deliverySum: number;
  readonly serviceFeeCost: number;
  readonly priorityServiceCost: number;
  /** What the guest pays. */
  readonly sumTotal?: number;
  /** Only of deliveries. */
  readonly address?: OrderDeliveryAddress;
  /** Absent in a record that is of no use yet. */
  readonly deliveryTime?: {
    /** As soon as possible. */
    readonly rightNow: boolean;
    /** In seconds since the epoch. */
    readonly time: number;
  };
}

export interface OrderProduct {
  readonly id: string;
  /** Also the id of a product, by which the menu may know a better name. */
  readonly optionId: string;
  readonly name: string;
  readonly image: string;
  readonly count: number;
  /** Of one, with its modifiers. */
  readonly priceFullModified: number;
  readonly modifiers: readonly { readonly name: string; readonly count: number }[];
  /** What the guest didn't want in it. */
  readonly removedModifiers: readonly string[];
}

export interface OrderPoints {
  readonly sum: number;
  /** Earned with the order; otherwise they paid a part of it. */
  readonly accrual: boolean;
}

const addressFields = {
  cityName: 'CityName',
  areaName: 'AreaName',
  street: 'Street',
  house: 'House',
  corpus: 'Corpus',
  building: 'Building',
  doorway: 'Doorway',
  floor: 'Floor',
  apartment: 'Apartment',
  office: 'Office',
  // The server's spelling.
  intercom: 'Intercome',
} as const;

/** Empty where the guest has said nothing. */
export type OrderDeliveryAddress = Readonly<Record<keyof typeof addressFields, string>>;

export function readOrderInformation(sent: UnknownRecord): OrderInformation {
  const { Address, DeliveryTime } = sent;
  const orderType = number(sent.OrderType);
  const time = DeliveryTime ? asRecord(DeliveryTime) : undefined;
  return {
    orderNumber: textOf(sent.Number),
    statusTitle: text(sent.StatusTitle),
    orderType,
    terminalId: text(sent.TargetTerminalID),
    clientName: text(sent.ClientName),
    clientPhone: textOf(sent.ClientPhone),
    clientEmail: text(sent.ClientEmail),
    comment: text(sent.Comment),
    personsCount: number(sent.PersonCount),
    items: records(sent.Items, readProduct),
    points: records(sent.Points, ({ Accrual, Sum }) => ({
      sum: number(Sum) ?? 0,
      accrual: Accrual === true,
    })),
    sum: number(sent.Sum),
    sumWithDiscount: number(sent.SumWithDiscount),
    deliverySum: number(sent.DeliverySum) ?? 0,
    serviceFeeCost: number(sent.ServiceFeeCost) ?? 0,
    priorityServiceCost: number(sent.PriorityServiceCost) ?? 0,
    sumTotal: number(sent.SumTotal),
    address: orderType === orderTypes.delivery && Address ? readAddress(asRecord(Address)) : undefined,
    deliveryTime: time && { rightNow: time.RightNow === true, time: number(time.UTCTime) ?? 0 },
  };
}

function readProduct(sent: UnknownRecord): OrderProduct {
  const { HasModifiers, Modifiers, ModifiersNames, RemovableIngredients } = sent;
  const removable = records(RemovableIngredients, ({ ModifierId }) => ModifierId);
  const modifiers = Object.keys(HasModifiers === true ? asRecord(Modifiers) : {}).map((id) => ({
    name: text(ownField(ModifiersNames, id)),
    count: number(ownField(Modifiers, id)) ?? 0,
    isRemoved: removable.includes(id),
  }));
  return {
    id: text(sent.ProductID),
    optionId: text(sent.OptionID),
    name: text(sent.Name),
    image: text(sent.SmallImage),
    count: number(sent.Count) ?? 0,
    priceFullModified: number(sent.PriceFullModified) ?? 0,
    modifiers: modifiers.filter(({ isRemoved }) => !isRemoved),
    removedModifiers: modifiers.filter(({ isRemoved }) => isRemoved).map(({ name }) => name),
  };
}

const readAddress = (sent: UnknownRecord): OrderDeliveryAddress =>
  Object.fromEntries(
    Object.entries(addressFields).map(([field, key]) => [field, textOf(sent[key])]),
  ) as OrderDeliveryAddress;

/** "г. Тихоречье, ул Липовая, д. 5". */
export function orderAddressText(order: OrderDeliveryAddress): string {
  const { address } = Theme.dictionary;
  const { apartment, building, corpus, office } = order;
  const parts = [
    [address.cityShort, order.cityName],
    [address.areaShort, order.areaName],
    [address.streetShort, order.street],
    [address.houseShort, order.house],
    [building ? address.corpusOnlyShort : address.corpusShort, corpus],
    [address.buildingShort, building],
    [address.doorwayShort, order.doorway],
    [address.floorShort, order.floor],
    [`${address.apartmentShort}/${address.officeShort}`, apartment || office],
    [address.intercomShort, order.intercom],
  ];
  return parts.flatMap(([label, value]) => (value ? [`${label} ${value}`] : [])).join(', ');
}
