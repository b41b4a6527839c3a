import type { RootState } from '../../store/types';
import { OrderStatus } from '../orderInfo/orderStatus';
import { eventAt, eventOf, isInDoubt, LONGEST_WORK, type OrderEvent, orderAfter } from './orderLife';
import {
  isAnotherCart,
  isOrderInCart,
  isOrderToPaySelector,
  isPaymentInTheWay,
  lastOrder,
  orderInCart,
  orderOfChangedCart,
  paymentOf,
} from './selectors';
import type { SentOrder } from './types';

/** Dishes, by numbers. */
type Dishes = readonly number[];

/** The application, as far as it knows of an order. */
interface Tab {
  readonly name: 'first tab' | 'second tab';
  readonly order?: SentOrder;
  /** The order button turns until something is known. */
  readonly isWaiting: boolean;
  /** On its way to here: the order's id. */
  readonly answer?: string;
}

/**
 * An order between a guest who does as he likes, a line that breaks, a restaurant and a bank. They make their moves in
 * every sequence, and whatever happens, what he meets has to be right. One of these stories: he orders, the restaurant
 * takes it, the answer gets lost, he starts the application anew, he pays, the bank refuses, he looks at his orders.
 */
interface World extends Tab {
  readonly isPaidAtBank: boolean;
  /** Some restaurants keep the cart until it is paid. Others empty it with the order. */
  readonly isCartKept: boolean;
  readonly cart: Dishes;
  /** How many dishes he has chosen up to now, and how many orders he has sent. */
  readonly chosen: number;
  readonly sent: number;
  /** The restaurant is at work on an order of these, and answers to whoever still listens. */
  readonly desk?: { readonly dishes: Dishes; readonly asker?: Tab['name'] };
  /** Those that it has taken, by their ids. */
  readonly orders: readonly { readonly dishes: Dishes; readonly sentAt: number; readonly status: number }[];

  /** The tab that he has left. */
  readonly other?: Tab;
  /** What the device keeps for all tabs, and for the next run. */
  readonly device: readonly SentOrder[];
  readonly isAtOtherRestaurant?: boolean;
  readonly isEmptiedElsewhere?: boolean;
  /** The dishes of which he has heard that they are ordered. */
  readonly told: Dishes;
}

const { saved, paymentReadyForProcessing: unpaid, paymentProcessing: atBank, paid } = OrderStatus;
const { paymentFailed: refused, cancelled } = OrderStatus;
const is = (status: number | undefined, ...some: number[]) => some.includes(status ?? 0);
const share = (one: Dishes, other: Dishes) => one.some((dish) => other.includes(dish));

/** Servers write the same form in many ways. */
const forms = [
  { PaymentType: 3, Comment: '' },
  { Change: '0', PaymentType: 3 },
];
let writings = 0;

/** As much of the store as an order's life has to do with. Written out it is no more than the cart. */
const storeOf = (cart: Dishes) =>
  ({
    application: { restaurantId: '' },
    clientState: {
      Cart: { Content: cart.map((ID) => ({ ID: String(ID), Count: 1 })) },
      StateOrderData: forms[writings++ % forms.length],
    },
    order: { commentModifiers: {} },
    toJSON: () => cart,
  }) as unknown as RootState;
const stateOf = ({ cart, order }: World): RootState => ({ ...storeOf(cart), sentOrders: { '': order } });
const statusOf = ({ order, orders }: World) => orders[Number(order?.id ?? -1)]?.status;

const hasComeToPay = (world: World) => world.order?.step === 'unpaid' && isOrderToPaySelector(stateOf(world));

class Wrong extends Error {}
function must(isRight: boolean, otherwise: string): void {
  if (!isRight) throw new Wrong(otherwise);
}

// The application

function keep(world: World, order: SentOrder | undefined): World {
  const device = world.device.filter(({ sentAt }) => sentAt !== (order ?? world.order)?.sentAt);
  if (!order) return recall({ ...world, order, device });
  return { ...world, order, device: order.step === 'accepted' ? device : [...device, order] };
}

function recall(world: World): World {
  const order = lastOrder(stateOf(world), world.device);
  return order === world.order ? world : keep(world, order);
}

function on(world: World, event: OrderEvent, id?: string): World {
  const order = world.order && orderAfter(world.order, event, id);
  return order === world.order ? world : keep(world, order);
}

function hear(world: World, id?: string): World {
  const next = on(world, 'taken', id);
  if (next === world) return world;
  must(!world.order?.id, 'he hears of it twice');
  const sent = world.order?.sent.clientState.Cart?.Content.map(({ ID }) => Number(ID)) ?? [];
  const dishes = id ? (world.orders[Number(id)]?.dishes ?? []) : sent;
  const isTaken = world.orders.some((order) => share(order.dishes, dishes));
  must(isTaken, 'he reads that his order was taken, but it was not');
  return read({ ...next, isWaiting: false, told: [...new Set([...world.told, ...dishes])].sort() });
}

/** As long as the restaurant is at work, no time has gone. It lists an unpaid order only after its answer. */
const isAtWork = ({ answer, desk, other }: World) => !!(desk || answer || other?.answer);

/** Each reading of the cart tells what has become of an order in doubt. */
function read(before: World, age = isAtWork(before) ? 0 : LONGEST_WORK): World {
  if (before.isAtOtherRestaurant) return before;
  const order = orderInCart(stateOf(before));
  const world = order === before.order ? before : keep(before, order);
  if (!isInDoubt(order)) return world;
  const found = world.orders.findIndex(
    ({ sentAt, status }) => age > 0 && sentAt >= order.sentAt && is(status, unpaid, atBank, refused),
  );
  const id = found < 0 ? null : String(found);
  const isInCart = isOrderInCart(stateOf(world));
  const event = eventOf(order, isInCart, order.isPaidAtBank ? id : undefined, age);
  if (event === 'taken') return hear(world, (order.isPaidAtBank && id) || undefined);
  return event ? on(world, event) : world;
}

function fail(before: World, isRefused: boolean): World {
  const world = read(on(before, 'late'));
  const isOver = isRefused && !world.isAtOtherRestaurant && world.cart.length > 0;
  return { ...(isOver ? on(world, 'over') : world), isWaiting: false };
}

/** The application asks what has become of his orders. */
const follow = (world: World): World =>
  world.orders.reduce((next, { status }, id) => {
    const event = eventAt(status);
    return event ? on(next, event, String(id)) : next;
  }, world);

function press(before: World): World {
  let world = read(recall({ ...before, isWaiting: true }));
  if (isInDoubt(world.order) && isAtWork(world)) world = read(work(world), LONGEST_WORK);
  const state = stateOf(world);
  if (!world.isWaiting && !isAnotherCart(state)) return world;
  const isUnknown = isInDoubt(world.order) && isOrderToPaySelector(state);
  must(!isUnknown, 'he reads that there is no connection, but there is');
  if (!isPaymentInTheWay(state)) return send(world);

  const status = statusOf(world);
  const next = follow(world);
  const payment = paymentOf(stateOf(next), world.order?.id ?? '', status);
  if (payment === 'none' || payment === 'overtaken') return send(next);
  const { cart, isCartKept, orders } = next;
  const isSeen = !hasComeToPay(before) || before.order?.sentAt === world.order?.sentAt;
  must(isSeen, 'he is led to another payment than the one on his screen');
  const canBePaid = status === unpaid || (status === refused && cart.length === 0);
  must(payment !== 'open' || canBePaid, 'he is led to a payment that nobody waits for');
  must(payment !== 'done' || status === paid, 'he is led to an order that nobody cooks');
  const isNew = cart.length > 0 && !orders.some(({ dishes }) => share(dishes, cart));
  must(!isNew || (payment === 'holding' && isCartKept), 'he can not order his next dishes');
  return { ...next, isWaiting: false };
}

function send(world: World): World {
  const { cart, desk, isPaidAtBank, name, orders, sent, told } = world;
  if (cart.length === 0) {
    must(
      orders.every(({ dishes }) => share(dishes, told)),
      'his cart is empty, and he never hears why',
    );
    return { ...world, isWaiting: false };
  }
  must(!desk || !share(desk.dishes, cart), 'he orders once more what the restaurant is at work on');
  for (const { dishes, status } of orders) {
    must(!is(status, saved, paid) || !share(dishes, cart), 'he orders once more what is being cooked');
    const isSame = String(dishes) === String(cart);
    must(!is(status, unpaid, atBank) || !isSame, 'he orders once more what he has still to pay');
  }
  const order: SentOrder = { step: 'sent', isPaidAtBank, sentAt: sent + 1, sent: storeOf(cart) };
  const next = isInDoubt(world.order) ? on(work(world), 'over') : work(world);
  const asked = { answer: undefined, desk: { dishes: cart, asker: name }, isWaiting: true, sent: sent + 1 };
  return keep({ ...next, ...asked }, order);
}

const unheard = ({ desk, ...world }: World): World => ({
  ...world,
  answer: undefined,
  desk: desk && { ...desk, asker: desk.asker === world.name ? undefined : desk.asker },
});

/** He starts the application anew, opens it in another tab, or comes back to the restaurant. */
const enter = (world: World): World => read(recall(world));

const turn = (world: World): World => {
  const { name, order, isWaiting, answer, other } = world;
  const next = other ?? { name: 'second tab', order: undefined, isWaiting: false };
  const there = { ...world, answer: undefined, ...next, other: { name, order, isWaiting, answer } };
  return other ? there : enter(there);
};

// The others

function work({ desk, ...world }: World): World {
  if (!desk) return world;
  const { cart, isCartKept, isPaidAtBank, orders, other, sent } = world;
  const isTaken = share(desk.dishes, cart);
  const answer = isTaken ? String(orders.length) : 'refused';
  const next = {
    ...world,
    answer: desk.asker === world.name ? answer : world.answer,
    other: other && desk.asker === other.name ? { ...other, answer } : other,
  };
  if (!isTaken) return next;
  const order = { dishes: cart, sentAt: sent, status: isPaidAtBank ? unpaid : saved };
  return { ...next, cart: isPaidAtBank && isCartKept ? cart : [], orders: [...orders, order] };
}

function answer({ answer: id, ...world }: World): World {
  if (!id) return world;
  return { ...(id === 'refused' ? fail(world, true) : hear(world, id)), isWaiting: false };
}

const withStatus = (world: World, status: number): World => ({
  ...world,
  orders: world.orders.map((one, id) => (String(id) === world.order?.id ? { ...one, status } : one)),
});

type Moves = Readonly<Record<string, (world: World) => World | false>>;

const movesOfGuest: Moves = {
  'he orders': (world) => !world.isWaiting && press(world),
  'he takes a dish out': (world) => {
    const { cart, other, isPaidAtBank } = world;
    // Out of a cart that another tab has sent, that looks like an order at the door.
    if (cart.length === 0 || (other && !isPaidAtBank)) return false;
    const order = orderOfChangedCart(stateOf(world));
    const next = { ...world, cart: cart.slice(1), isEmptiedElsewhere: world.isEmptiedElsewhere || !!other };
    return read(order ? keep(next, order) : next);
  },
  'he chooses a dish': ({ cart, chosen, ...world }) =>
    chosen < 4 && read({ ...world, cart: [...cart, chosen + 1], chosen: chosen + 1 }),
  'he starts the application anew': (world) =>
    !!world.order && enter({ ...unheard(world), isWaiting: false, order: undefined }),
  'he turns to his other tab': (world) => world.sent > 0 && turn(world),
  'he goes to another restaurant': (world) =>
    world.sent > 0 && !world.other && { ...world, isWaiting: false, isAtOtherRestaurant: true },
  'he pays': (world) => is(statusOf(world), unpaid, refused) && withStatus(world, atBank),
  'he leaves before the first answer': (world) =>
    !!world.order?.id && !world.isWaiting && follow(enter(world)),
  'he looks at his orders': (world) => world.orders.length > 0 && read(follow(world)),
  'he cancels it': (world) =>
    is(statusOf(world), unpaid, atBank) && on(withStatus(world, cancelled), 'over', world.order?.id),
};

const movesAbroad: Moves = {
  'he comes back': ({ isAtOtherRestaurant, ...world }) => enter(world),
};

const movesOfOthers: Moves = {
  'the restaurant takes it': (world) => !!world.desk && work(world),
  'the restaurant takes it and answers': (world) => world.desk?.asker === world.name && answer(work(world)),
  'the restaurant refuses it': ({ desk, ...world }) =>
    !!desk && desk.asker === world.name && { ...world, answer: 'refused' },
  'the answer comes': (world) => !!world.answer && answer(world),
  'the answer gets lost': (world) =>
    (!!world.answer || world.desk?.asker === world.name) && fail(unheard(world), false),
  'the order gets lost': ({ desk, ...world }) => !!desk && desk.asker === world.name && fail(world, false),
  'the answer takes 15 seconds': (world) => world.order?.step === 'sent' && read(on(world, 'late')),
  'the bank pays': (world) =>
    statusOf(world) === atBank && { ...withStatus(world, paid), cart: world.isCartKept ? [] : world.cart },
  'the bank refuses': (world) => statusOf(world) === atBank && withStatus(world, refused),
};

const listOf = (moves: Moves) => Object.entries(moves).map(([name, act]) => ({ name, act }));
/** What can happen while he is at the restaurant, and while he isn't. */
const movesHere = listOf({ ...movesOfGuest, ...movesOfOthers });
const movesElsewhere = listOf({ ...movesAbroad, ...movesOfOthers });

function canPay(world: World): boolean {
  const payment = paymentOf(stateOf(world), world.order?.id ?? '', statusOf(world));
  const isOnScreen = !!world.order?.id && isOrderToPaySelector(stateOf(world));
  const can = payment !== 'none' && payment !== 'done';
  const isAwaited = is(statusOf(world), unpaid, atBank, refused);
  must(isAwaited || (!can && !isOnScreen), 'he is to pay what he has paid');
  must(!can || isOnScreen || world.cart.length > 0, 'his empty cart does not tell that he has to pay');
  return can;
}

/** Once everything has arrived, he knows what he has ordered, and can pay what is to be paid. */
function end(before: World): void {
  const isForMoney = isOrderToPaySelector(stateOf(before)) && !before.isEmptiedElsewhere;
  must(!isForMoney || before.orders.length > 0, 'his empty cart waits for money, but nobody has an order');
  let world: World = { ...before, isAtOtherRestaurant: false };
  world = follow(read(answer(work(world)), LONGEST_WORK));
  let isPayable = canPay(world);
  if (world.other) {
    world = follow(read(answer(turn(world)), LONGEST_WORK));
    isPayable ||= canPay(world);
  }
  const isTold = world.orders.every(({ dishes }) => share(dishes, world.told));
  must(isTold, 'he never hears that it was taken');
  const last = world.orders.at(-1)?.status;
  // Where the cart has stayed, another card makes another order.
  const isToBePaid =
    is(last, unpaid, atBank) || (last === refused && !(world.isCartKept && world.cart.length));
  must(!isToBePaid || isPayable || isInDoubt(world.order), 'he can not pay it any more');
  const restarted = follow(enter({ ...world, isWaiting: false, order: undefined }));
  const isPayableAgain = canPay(restarted) || isInDoubt(restarted.order);
  must(!isToBePaid || isPayableAgain, 'he can not pay it any more after a restart');

  if (world.order?.step !== 'accepted' || world.isCartKept) return;
  const isAnotherUnpaid = world.orders.some(({ status }) => status === unpaid);
  const next = follow(recall(world));
  must(!isAnotherUnpaid || canPay(next) || isInDoubt(next.order), 'he can not pay the one before any more');
}

// So many moves bring up every fault known so far.
test.each([
  ['at the door', false, false, 8],
  ['at the bank, and has emptied the cart', true, false, 8],
  ['at the bank, and keeps the cart until then', true, true, 7],
])(
  'whatever happens to an order that is paid %s, the guest is right',
  (...[, isPaidAtBank, isCartKept, moves]) => {
    const begin: World = {
      name: 'first tab',
      isWaiting: false,
      isPaidAtBank,
      isCartKept,
      cart: [1, 2],
      chosen: 2,
      sent: 0,
      orders: [],
      device: [],
      told: [],
    };
    const wrong: Record<string, string> = {};
    let worlds = [{ world: begin, story: [] as string[] }];
    // It doesn't matter how it came to that.
    const known = new Set<string>();
    for (let move = 0; move < moves; move++) {
      const next: typeof worlds = [];
      for (const { world, story } of worlds) {
        for (const { name, act } of world.isAtOtherRestaurant ? movesElsewhere : movesHere) {
          try {
            const after = act(world);
            const key = after && JSON.stringify(after);
            if (!key || known.has(key)) continue;
            known.add(key);
            end(after);
            next.push({ world: after, story: [...story, name] });
          } catch (error) {
            if (!(error instanceof Wrong)) throw error;
            wrong[error.message] ??= [...story, name].join(', ');
          }
        }
      }
      worlds = next;
    }
    expect(wrong).toEqual({});
  },
);
