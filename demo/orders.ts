import { randomUUID } from 'node:crypto';
import type { CartProduct, ClientState } from '../src/cart/types';
import { lookUp } from './call';
import { restaurantInfoOf } from './data/geography';
import { inLanguage, type Text } from './data/languages';
import type { DemoRestaurant } from './data/restaurants';
import { PaymentType } from './enums';
import { accrual } from './prices';
import { fullMenuOf } from './specials';
import type { Line, Session } from './state';

export interface PlacedOrder {
  id: string;
  number: string;
  restaurant: DemoRestaurant;
  sessionId: string;
  guestId?: string;
  /** Milliseconds of the server's clock. */
  created: number;
  /** When the kitchen got it: at once, or with an online payment. Absent while that is awaited. */
  accepted?: number;
  cancelled?: number;
  /** What the bank has said of the payment: the restaurant doesn't have the money yet. */
  payment?: 'refused' | 'on its way';
  /** What was ordered, as the cart showed it, and as it can be put into a cart again. */
  state: ClientState;
  lines: readonly Line[];
}

/** Minutes that a guest has to pay online. */
const PAYMENT_TIME = 15;

const NUMBER_AFTER = 3_000;

interface Stage {
  /** Milliseconds after the kitchen got the order. */
  after: number;
  status: number;
  title: Text;
}

/** An order of the demo is served in a few minutes, so that its whole way can be watched. */
const stages: readonly Stage[] = [
  { after: 0, status: 110, title: ['Новый', 'Новий'] },
  { after: 15_000, status: 120, title: ['Принят рестораном', 'Прийнято рестораном'] },
  { after: 40_000, status: 130, title: ['Готовится', 'Готується'] },
  { after: 120_000, status: 140, title: ['В пути', 'У дорозі'] },
  { after: 240_000, status: 170, title: ['Выполнен', 'Виконано'] },
];
const READY: Pick<Stage, 'status' | 'title'> = { status: 150, title: ['Готов', 'Готовий'] };
/** For a moment after an online payment. */
const PAID: Stage = { after: 5000, status: 20, title: ['Оплачен', 'Сплачено'] };
const UNPAID: Pick<Stage, 'status' | 'title'> = { status: 14, title: ['Ожидает оплаты', 'Очікує оплати'] };
const BEING_PAID: Pick<Stage, 'status' | 'title'> = {
  status: 15,
  title: ['Оплата обрабатывается', 'Оплата обробляється'],
};
const DECLINED: Pick<Stage, 'status' | 'title'> = {
  status: 70,
  title: ['Оплата не прошла', 'Оплата не пройшла'],
};
const CANCELLED: Pick<Stage, 'status' | 'title'> = { status: 90, title: ['Отменён', 'Скасовано'] };

const DELIVERY = 0;

/** Milliseconds of the server's clock at which an unpaid order ends. */
export const paymentEnd = (order: PlacedOrder): number => order.created + PAYMENT_TIME * 60_000;

export const isPaidOnline = ({ state }: PlacedOrder): boolean =>
  state.StateOrderData?.PaymentType === PaymentType.Online ||
  state.StateOrderData?.PaymentType === PaymentType.QR;

/** One restaurant empties the cart with the order, the other one keeps it until that is paid. */
export const isCartKept = (order: PlacedOrder): boolean =>
  isPaidOnline(order) && order.restaurant.language === 'RU';

export function statusOf(order: PlacedOrder, now: number): Pick<Stage, 'status' | 'title'> {
  if (order.cancelled !== undefined) return CANCELLED;
  const { accepted } = order;
  if (accepted === undefined && order.payment) {
    return order.payment === 'refused' ? DECLINED : BEING_PAID;
  }
  if (accepted === undefined) return now < paymentEnd(order) ? UNPAID : CANCELLED;
  if (isPaidOnline(order) && now < accepted + PAID.after) return PAID;
  const stage = stages.filter(({ after }) => accepted + after <= now).at(-1) ?? stages[0];
  if (!stage) return UNPAID;
  return stage.status === 140 && order.state.OrderType !== DELIVERY ? READY : stage;
}

/** "0" until the restaurant has given the order its number. */
export const numberOf = (order: PlacedOrder, now: number): string =>
  order.accepted !== undefined && now >= order.accepted + NUMBER_AFTER ? order.number : '0';

export interface OrderTotals {
  /** Dishes before discounts. */
  sum: number;
  withDiscount: number;
  delivery: number;
  serviceFee: number;
  priority: number;
  /** Points that paid a part, and those spent on dishes sold for points. */
  pointsSpent: number;
  toPay: number;
}

export function totalsOf({ state }: Pick<PlacedOrder, 'state'>): OrderTotals {
  const sum = state.Cart?.ToPayWithMoneyActive?.Amount ?? 0;
  const withDiscount = state.Cart?.ToPayWithMoneyActive?.WithDiscount ?? 0;
  const delivery = state.DeliveryPaymentInfo?.ModifiedDeliveryCost ?? 0;
  const serviceFee = state.ServiceFee?.Cost ?? 0;
  const priority = state.PriorityService?.Cost ?? 0;
  const partial = state.Cart?.PartialPayPoints ?? 0;
  return {
    sum,
    withDiscount,
    delivery,
    serviceFee,
    priority,
    pointsSpent: partial + (state.Cart?.ToPayWithPoints?.WithDiscount ?? 0),
    toPay: withDiscount + delivery + serviceFee + priority - partial,
  };
}

export const pointsEarned = (order: PlacedOrder): number => {
  const { withDiscount } = totalsOf(order);
  return order.guestId ? accrual(withDiscount - (order.state.Cart?.PartialPayPoints ?? 0)) : 0;
};

const FIRST_NUMBER = 1041;

/** All orders of the demo, newest last. */
export class Orders {
  private readonly orders: PlacedOrder[] = [];
  private lastNumber = FIRST_NUMBER;

  place(restaurant: DemoRestaurant, session: Session, state: ClientState, now: number): PlacedOrder {
    const order: PlacedOrder = {
      id: randomUUID(),
      number: String(++this.lastNumber),
      restaurant,
      sessionId: session.id,
      guestId: session.guest?.id,
      created: now,
      state,
      lines: session.draft(restaurant.ID).lines,
    };
    this.orders.push(order);
    return order;
  }

  find(id: string | undefined): PlacedOrder | undefined {
    return this.orders.find((order) => order.id === id);
  }

  /** Newest first: those of the guest's account, or of the installation while nobody is signed in. */
  of(session: Session, restaurant: DemoRestaurant): PlacedOrder[] {
    const { guest } = session;
    const isTheirs = (order: PlacedOrder) =>
      guest ? order.guestId === guest.id : !order.guestId && order.sessionId === session.id;
    return this.orders.filter((order) => order.restaurant === restaurant && isTheirs(order)).reverse();
  }

  /** Units of a dish in the orders since that moment, in milliseconds. */
  soldSince(productId: string, moment: number): number {
    return this.orders
      .filter((order) => order.accepted !== undefined && order.accepted >= moment)
      .flatMap((order) => order.lines)
      .filter((line) => line.productId === productId)
      .reduce((sum, line) => sum + line.count, 0);
  }

  clear(): void {
    this.orders.length = 0;
    this.lastNumber = FIRST_NUMBER;
  }
}

const seconds = (milliseconds: number): number => Math.floor(milliseconds / 1000);

function orderedLine(restaurant: DemoRestaurant, line: CartProduct) {
  const removable = line.Product.RemovableIngredients?.filter((ingredient) => ingredient.ModifierId) ?? [];
  const without = removable.filter(({ ModifierId }) => line.Modifiers.some(({ ID }) => ID === ModifierId));
  return {
    ProductID: line.ProductID,
    OptionID: line.OptionID,
    Name: line.Name,
    OptionName: line.Option?.Name ?? '',
    Description: line.Product.Description ?? '',
    HasModifiers: line.Modifiers.length > 0,
    Modifiers: Object.fromEntries(line.Modifiers.map(({ ID, Count }) => [ID, Count])),
    ModifiersNames: Object.fromEntries(line.Modifiers.map(({ ID, Name }) => [ID, Name])),
    RemovableIngredients: removable.length > 0 ? removable : undefined,
    RemovableIngredientNames: without.map(({ Title }) => Title),
    IsCombine: (line.Slots?.length ?? 0) > 0,
    IsConstructor: lookUp(fullMenuOf(restaurant.ID).ConstructorsMap, line.ProductID) !== undefined,
    PriceFull: line.Price.WithDiscount,
    PriceFullModified: line.Price.WithDiscount,
    PriceModifiedProductOnly: line.Price.WithDiscount,
    PriceInPoints: line.Product.PriceInPoints,
    SmallImage: line.Product.SmallImageURL?.Path ?? line.Product.NormalImageURL?.Path ?? '',
    Count: line.Count,
  };
}

/** An address as couriers read it. Whoever shows it writes the kinds of its parts himself. */
function orderAddress(
  restaurant: DemoRestaurant,
  address: NonNullable<ClientState['SelectedDeliveryAddress']>,
) {
  const city = restaurantInfoOf(restaurant.ID).DeliveryTargets.find(({ ID }) => ID === address.CityID);
  return {
    ...address,
    CityName: city?.Title,
    AreaID: address.DistrictID,
    AreaName: city?.DistrictsPrices.find(({ ID }) => ID === address.DistrictID)?.Title,
    Street: address.Street?.replace(/\s*(улица|вулиця)\s*/i, ''),
    CloserDepartmentID: address.DepartmentID,
    Intercome: address.Intercom,
  };
}

/** A placed order with everything that the guest may look up later. */
export function orderRecord(order: PlacedOrder, now: number) {
  const { state } = order;
  const form = state.StateOrderData ?? {};
  const totals = totalsOf(order);
  const { status, title } = statusOf(order, now);
  const earned = pointsEarned(order);
  const address = state.SelectedDeliveryAddress;
  return {
    ID: order.id,
    Number: numberOf(order, now),
    Status: status,
    StatusTitle: inLanguage(order.restaurant.language, title),
    Created: seconds(order.created),
    Updated: seconds(order.accepted ?? order.created),
    RestaurantID: order.restaurant.ID,
    OrderType: state.OrderType,
    Items: (state.Cart?.Content ?? []).map((line) => orderedLine(order.restaurant, line)),
    Sum: totals.sum,
    SumWithDiscount: totals.withDiscount,
    PaidWithDiscount: totals.sum - totals.withDiscount,
    SumTotal: totals.toPay,
    DeliverySum: totals.delivery,
    ServiceFeeCost: totals.serviceFee,
    PriorityServiceCost: totals.priority,
    Tax: 0,
    Gratuity: form.Gratuity ?? '',
    Change: form.Change ?? '',
    PaymentType: form.PaymentType,
    Points: [
      { ID: randomUUID(), Type: 2, Sum: earned, Accrual: true },
      { ID: randomUUID(), Type: 2, Sum: totals.pointsSpent, Accrual: false },
    ],
    PointsChanges: [{ Add: earned, Sub: totals.pointsSpent, Type: 2, Sum: earned - totals.pointsSpent }],
    PersonCount: form.PersonCount ?? 1,
    Comment: form.Comment ?? '',
    ClientName: form.Name ?? '',
    ClientPhone: form.Phone ?? '',
    ClientEmail: form.Email ?? '',
    RealOrderedCallback: state.UserOrderedCallback ?? false,
    TargetTerminalID:
      state.OrderType === DELIVERY
        ? address?.TerminalID
        : state.OrderType === 1
          ? state.SelectedSelfserviceTerminalID
          : state.SelectedInHall?.TerminalID,
    TargetDepartmentID: address?.DepartmentID,
    Address: state.OrderType === DELIVERY && address ? orderAddress(order.restaurant, address) : undefined,
    DeliveryTime: { RightNow: form.DeliverRightNow !== false, UTCTime: form.DeliveryTime ?? 0 },
  };
}

/** A row of the guest's order history. */
export function historyRow(order: PlacedOrder, now: number) {
  const totals = totalsOf(order);
  const { title } = statusOf(order, now);
  return {
    ID: order.id,
    Number: order.number,
    StatusTitle: inLanguage(order.restaurant.language, title),
    CreatedDate: seconds(order.created),
    DeliveryCost: totals.delivery,
    // With the services, so that the list tells the sum that was paid.
    OrderReductionAmount: totals.withDiscount + totals.serviceFee + totals.priority,
    PointsAccrual: { 2: pointsEarned(order) },
    PointsWriteOff: { 2: totals.pointsSpent },
  };
}
