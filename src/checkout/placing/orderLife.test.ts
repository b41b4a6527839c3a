import { storeWith } from '../../app/storeWith';
import type { CartProduct } from '../../cart/types';
import type { RootState } from '../../store/types';
import { OrderStatus } from '../orderInfo/orderStatus';
import { eventOf, isInDoubt, type OrderEvent, orderAfter, orderSent } from './orderLife';
import { isAnotherCart, isOrderInCart, isOrderToPaySelector, orderInCart, paymentOf } from './selectors';
import type { SentOrder } from './types';

/**
 * An order between a restaurant, a line that breaks, a bank and a guest who does as he likes. They make their moves in
 * every sequence, and whatever happens, what he meets has to be right.
 */
interface World {
  readonly isPaidAtBank: boolean;
  /** Some restaurants keep the cart until it is paid. Others empty it with the order. */
  readonly isCartKept: boolean;
  /** The dishes in the cart, by numbers, and how many he has chosen up to now. */
  readonly cart: readonly number[];
  readonly chosen: number;
  /** The cart that the restaurant is to make an order of. */
  readonly desk?: readonly number[];
  readonly orders: readonly { dishes: readonly number[]; status: number }[];
  /** On its way to the guest: the order's id. */
  readonly answer?: string | 'refused';

  /** What the application holds. */
  readonly order?: SentOrder;
  /** The order button turns until something is known. */
  readonly isWaiting: boolean;
  /** The dishes of which the guest has heard that they are ordered. */
  readonly told: readonly number[];
}

const { saved, paymentReadyForProcessing: unpaid, paymentProcessing: paying, paid } = OrderStatus;
const { paymentFailed: refused, cancelled } = OrderStatus;
const is = (status: number | undefined, ...some: number[]) => some.includes(status ?? 0);

const { address, clientState, order: choices, ...others } = storeWith({}).getState();
const contentOf = (cart: World['cart']) =>
  cart.map((dish) => ({ ID: String(dish), Count: 1 }) as CartProduct);
const sentWith = (cart: World['cart']): SentOrder['sent'] => ({
  address,
  clientState: { ...clientState, Cart: { Content: contentOf(cart) } },
  order: choices,
});
const stateOf = ({ cart, order }: World): RootState => ({
  ...others,
  ...sentWith(cart),
  sentOrders: { [others.application.restaurantId]: order },
});
const dishesOf = (sent?: SentOrder['sent']) =>
  sent?.clientState.Cart?.Content.map(({ ID }) => Number(ID)) ?? [];
const share = (one: World['cart'], other: World['cart']) => one.some((dish) => other.includes(dish));
const statusOf = ({ order, orders }: World) => orders[Number(order?.id ?? -1)]?.status;

class Wrong extends Error {}
function must(isRight: boolean, otherwise: string): void {
  if (!isRight) throw new Wrong(otherwise);
}

// The application

const on = (world: World, event: OrderEvent, id?: string): World => ({
  ...world,
  order: world.order && orderAfter(world.order, event, id),
});

function hear(world: World, id?: string): World {
  const next = on(world, 'taken', id);
  if (next.order === world.order) return world;
  const dishes = id ? (world.orders[Number(id)]?.dishes ?? []) : dishesOf(world.order?.sent);
  const isTaken = world.orders.some((order) => share(order.dishes, dishes));
  must(isTaken, 'he reads that his order was taken, but it was not');
  const told = [...new Set([...world.told, ...dishes])].sort();
  return { ...next, isWaiting: false, told };
}

function read(before: World): World {
  const world = { ...before, order: orderInCart(stateOf(before)) };
  const { order, orders } = world;
  if (!isInDoubt(order)) return world;
  const found = orders.findIndex(({ status }, id) => id >= order.sentAt && is(status, unpaid, paying));
  const id = found < 0 ? null : String(found);
  const event = eventOf(order, isOrderInCart(stateOf(world)), order.isPaidAtBank ? id : undefined, 0);
  if (event === 'taken') return hear(world, (order.isPaidAtBank && id) || undefined);
  return event ? on(world, event) : world;
}

function fail(before: World, isRefused: boolean): World {
  const world = { ...read(on(before, 'late')), answer: undefined, isWaiting: false };
  if (world.order?.sentAt !== before.order?.sentAt || !isInDoubt(world.order)) return world;
  return on(world, isRefused && world.cart.length > 0 ? 'over' : 'lost');
}

/** The application asks what has become of his orders. */
const follow = (world: World): World =>
  world.orders.reduce((next, { status }, id) => {
    if (status === paid) return on(next, 'paid', String(id));
    return status === cancelled ? on(next, 'over', String(id)) : next;
  }, world);

function press(before: World): World {
  // Whoever orders once more has given the restaurant its time.
  const world = read({ ...(before.desk ? work(before) : before), isWaiting: true });
  if (!world.isWaiting) return world;
  const isOpen = isInDoubt(world.order) && isOrderToPaySelector(stateOf(world));
  must(!isOpen, 'he reads that there is no connection, but there is');
  const { id, kept, step } = world.order ?? {};
  if (step !== 'unpaid' || (!kept && isAnotherCart(stateOf(world)))) return send(world);
  const status = statusOf(world);
  const next = follow(world);
  const payment = paymentOf(stateOf(next), id ?? '', status);
  if (payment === 'none' || payment === 'overtaken') return send(next);
  const { cart, isCartKept, orders } = next;
  const canBePaid = status === unpaid || (status === refused && cart.length === 0);
  must(payment !== 'open' || canBePaid, 'he is led to a payment that nobody waits for');
  must(payment !== 'done' || status === paid, 'he is led to an order that nobody cooks');
  const isNew = cart.length > 0 && !orders.some(({ dishes }) => share(dishes, cart));
  must(!isNew || (payment === 'waiting' && isCartKept), 'he can not order his next dishes');
  return { ...next, isWaiting: false };
}

function send(world: World): World {
  const { cart, isPaidAtBank, orders, told } = world;
  if (cart.length === 0) {
    must(
      orders.every(({ dishes }) => share(dishes, told)),
      'his cart is empty, and he never hears why',
    );
    return { ...world, isWaiting: false };
  }
  for (const { dishes, status } of orders) {
    must(!is(status, saved, paid) || !share(dishes, cart), 'he orders once more what is being cooked');
    const isSame = String(dishes) === String(cart);
    must(!is(status, unpaid, paying) || !isSame, 'he orders once more what he has still to pay');
  }
  const order = orderSent(world.order, { isPaidAtBank, sentAt: orders.length, sent: sentWith(cart) });
  return { ...world, answer: undefined, desk: cart, order };
}

// The others

function work({ desk = [], ...world }: World): World {
  const { cart, isCartKept, isPaidAtBank, isWaiting, orders } = world;
  const answer = isWaiting ? String(orders.length) : undefined;
  if (!share(desk, cart)) return { ...world, answer: answer && 'refused' };
  const order = { dishes: cart, status: isPaidAtBank ? unpaid : saved };
  return { ...world, answer, cart: isPaidAtBank && isCartKept ? cart : [], orders: [...orders, order] };
}

const withStatus = (world: World, status: number): World => ({
  ...world,
  orders: world.orders.map((one, id) => (String(id) === world.order?.id ? { ...one, status } : one)),
});

const moves: Readonly<Record<string, (world: World) => World | false>> = {
  'he orders': (world) => !world.isWaiting && press(world),
  'the restaurant takes it': (world) => !!world.desk && work(world),
  'the restaurant refuses it': ({ desk, ...world }) =>
    !!desk && world.isWaiting && { ...world, answer: 'refused' },
  'the answer comes': (world) =>
    !!world.answer &&
    !!world.order &&
    (world.answer === 'refused' ? fail(world, true) : { ...hear(world, world.answer), answer: undefined }),
  'the answer gets lost': (world) => world.isWaiting && fail(world, false),
  'the order gets lost': ({ desk, ...world }) => !!desk && world.isWaiting && fail(world, false),
  'he waits for 15 seconds': (world) => world.order?.step === 'sent' && read(on(world, 'late')),
  'he takes a dish out': (world) => {
    const { cart, order } = world;
    const isCartChanged = order?.isCartChanged || !isAnotherCart(stateOf(world));
    return (
      cart.length > 0 && read({ ...world, cart: cart.slice(1), order: order && { ...order, isCartChanged } })
    );
  },
  // Paid at the door, that looks like an order.
  'he empties the cart in another tab': (world) =>
    world.isPaidAtBank && world.cart.length > 0 && read({ ...world, cart: [] }),
  'he chooses a dish': ({ cart, chosen, ...world }) =>
    chosen < 5 && read({ ...world, cart: [...cart, chosen + 1], chosen: chosen + 1 }),
  'he starts the application anew, or goes on in another tab': (world) => {
    const order = world.order?.step === 'accepted' ? undefined : world.order;
    return !!order && read(on({ ...world, answer: undefined, isWaiting: false, order }, 'late'));
  },
  'he pays': (world) => statusOf(world) === unpaid && withStatus(world, paying),
  'the bank pays': (world) =>
    statusOf(world) === paying && { ...withStatus(world, paid), cart: world.isCartKept ? [] : world.cart },
  'the bank refuses': (world) => statusOf(world) === paying && withStatus(world, refused),
  'he looks at his orders': (world) => world.orders.length > 0 && read(follow(world)),
  'he cancels it': (world) =>
    is(statusOf(world), unpaid, paying) && on(withStatus(world, cancelled), 'over', world.order?.id),
};

/** Once everything has arrived, he knows what he has ordered, and can pay what is to be paid. */
function end(before: World): void {
  const isToPay = !before.isWaiting && isOrderToPaySelector(stateOf(before));
  must(!isToPay || before.orders.length > 0, 'his empty cart waits for money, but nobody has an order');
  let world = before.desk ? work(before) : before;
  if (world.answer) world = moves['the answer comes']?.(world) || world;
  world = read(world);
  must(
    world.orders.every(({ dishes }) => share(dishes, world.told)),
    'he never hears that it was taken',
  );
  const payment = paymentOf(stateOf(world), world.order?.id ?? '', statusOf(world));
  const canPay = payment === 'open' || payment === 'overtaken';
  must(!canPay || is(statusOf(world), unpaid, refused), 'he is to pay what he has paid');
  const isLastUnpaid = world.orders.at(-1)?.status === unpaid && !isInDoubt(world.order);
  must(canPay || !isLastUnpaid, 'he can not pay it any more');
}

/** Where nothing differs, it doesn't matter how it came to that. */
const keyOf = (world: World) =>
  JSON.stringify(world, (name, value) => (name === 'sent' ? dishesOf(value) : value));

/** That many bring up every fault known so far. */
const MOVES = 8;

test.each([
  ['at the door', false, false],
  ['at the bank, and has emptied the cart', true, false],
  ['at the bank, and keeps the cart until then', true, true],
])('whatever happens to an order that is paid %s, the guest is right', (_, isPaidAtBank, isCartKept) => {
  const begin = { cart: [1, 2], chosen: 2, orders: [], isWaiting: false, told: [] };
  const wrong: Record<string, string> = {};
  let stories = new Map<string, [World, string[]]>([['', [{ ...begin, isPaidAtBank, isCartKept }, []]]]);
  for (let move = 0; move < MOVES; move++) {
    const longer: typeof stories = new Map();
    for (const [world, told] of stories.values()) {
      for (const [name, act] of Object.entries(moves)) {
        const story = [...told, name];
        try {
          const next = act(world);
          if (!next) continue;
          end(next);
          longer.set(keyOf(next), [next, story]);
        } catch (error) {
          if (!(error instanceof Wrong)) throw error;
          wrong[error.message] ??= story.join(', ');
        }
      }
    }
    stories = longer;
  }
  expect(wrong).toEqual({});
});
