/*
 * Creates the accounts that exist from the start: newcomers with a phone and a password only, and
 * regulars with personal data and a history of orders. Each past order is replayed through the
 * ordinary path: a session gets a draft, the client state is computed from it, and the order is
 * placed with a date in the past. The points of each order then go to the guest's balance, so the
 * history and the balance agree.
 */
import { randomUUID } from 'node:crypto';
import type { CartProduct, ClientState } from '../src/cart/types';
import { clientState } from './clientState';
import { restaurantInfoOf } from './data/geography';
import { idOf } from './data/ids';
import { inLanguage, type Text } from './data/languages';
import { dishId, extraId } from './data/menu';
import { type DemoRestaurant, tihorechye, vyshnehrad } from './data/restaurants';
import { terminalsOf } from './data/terminals';
import type { Demo } from './demo';
import { PaymentType } from './enums';
import type { Guest } from './guests';
import { pointsEarned, totalsOf } from './orders';
import { fullMenuOf } from './specials';
import { emptyDraft, type Line, Session } from './state';

/** Of all accounts that are there from the start. */
export const PASSWORD = 'Lisaveta1';

/** They have ordered for months, and their birthday is the day on which the demo starts. */
const regulars = [
  {
    restaurant: tihorechye,
    phone: '79010101010',
    about: { name: 'Арсений', surname: 'Воронцов', email: 'arseny@example.com', male: true },
  },
  {
    restaurant: vyshnehrad,
    phone: '380501010101',
    about: { name: 'Соломія', surname: 'Гончар', email: 'solomiya@example.com', male: false },
  },
];

/** They have told nothing of themselves and ordered nothing. */
const newcomers = ['79020202020', '380502020202'];

/**
 * Values of an order's type. They are constants of literal types, so PastOrder can admit just
 * these three.
 */
const DELIVERY = 0;
const PICKUP = 1;
const HALL = 2;

/**
 * Dishes, options and extras are named by the demo's menu keys, which lineOf turns into the IDs of
 * one restaurant. That lets both regulars share one history.
 */
interface Ordered {
  dish: string;
  option?: string;
  count?: number;
  extras?: readonly string[];
  without?: Text;
}

/**
 * Only the age and the dishes are required; order fills in delivery, no points and no priority.
 */
interface PastOrder {
  daysAgo: number;
  orderType?: typeof DELIVERY | typeof PICKUP | typeof HALL;
  dishes: readonly Ordered[];
  comment?: Text;
  /** Points that paid a part of it. */
  points?: number;
  priority?: boolean;
}

/** A soup that was renamed since: old orders hold it under an id that no menu knows. */
const FORMER = { dish: 'pumpkin-cream', name: ['Летний суп', 'Літній суп'] } as const;

/**
 * Oldest first, as order adds to the guest's balance one by one: twelve orders come before the one
 * that spends 100 points.
 */
const pastOrders: readonly PastOrder[] = [
  { daysAgo: 210, dishes: [{ dish: 'roll-set' }, { dish: 'cola', count: 2 }] },
  { daysAgo: 186, orderType: PICKUP, dishes: [{ dish: 'pepperoni', option: '30-thin' }, { dish: 'juice' }] },
  { daysAgo: 171, dishes: [{ dish: 'beef-steak', extras: ['pepper-sauce'] }] },
  { daysAgo: 150, dishes: [{ dish: 'chicken-wrap', count: 3 }, { dish: 'cheese-sticks' }] },
  { daysAgo: 128, orderType: PICKUP, dishes: [{ dish: 'ribs', count: 2 }, { dish: 'wedges' }] },
  { daysAgo: 111, dishes: [{ dish: 'four-cheese', option: '35-airy', count: 2 }] },
  { daysAgo: 94, dishes: [{ dish: 'salmon-steak' }, { dish: 'greek' }] },
  { daysAgo: 77, dishes: [{ dish: 'philadelphia', count: 2 }, { dish: 'tom-yum' }] },
  { daysAgo: 60, orderType: PICKUP, dishes: [{ dish: 'americano' }, { dish: 'honey-cake' }] },
  {
    daysAgo: 45,
    orderType: HALL,
    dishes: [
      { dish: 'borsch', count: 2 },
      { dish: 'chicken-kyiv', count: 2 },
    ],
  },
  { daysAgo: 31, dishes: [{ dish: FORMER.dish }, { dish: 'stroganoff', count: 2 }] },
  { daysAgo: 19, dishes: [{ dish: 'cherry-pie' }, { dish: 'tea', option: 'thyme', count: 2 }] },
  {
    daysAgo: 8,
    dishes: [
      { dish: 'classic-burger', count: 2, extras: ['bacon'], without: ['красный лук', 'червона цибуля'] },
      { dish: 'fries', option: 'large' },
    ],
    comment: ['Домофон не работает, позвоните', 'Домофон не працює, зателефонуйте'],
    points: 100,
    priority: true,
  },
  { daysAgo: 2, dishes: [{ dish: 'garden', option: '30-thin' }, { dish: 'tiramisu' }] },
];

/**
 * In milliseconds, like the demo's clock.
 */
const DAY = 24 * 60 * 60_000;

/** Noon of this day in 1992, which is the same day on every device from Hawaii to Kamchatka. In seconds. */
function bornToday(now: number): number {
  // The UTC month and day are taken, to match Date.UTC below. 1992 is a leap year, so 29 February
  // stays what it is instead of rolling over to 1 March.
  const today = new Date(now);
  return Date.UTC(1992, today.getUTCMonth(), today.getUTCDate(), 12) / 1000;
}

/**
 * Turns a dish named by keys into a cart line. Every extra counts once, and a key given twice
 * would collapse into one, as modifiers are keyed by ID.
 */
function lineOf(
  restaurant: DemoRestaurant,
  { dish, option, count = 1, extras = [], without }: Ordered,
): Line {
  const productId = dishId(restaurant, dish);
  // A removable ingredient is found by its title in the restaurant's language, so the text in the
  // history must match the menu's letter for letter. Without a match nothing is left out, and no
  // error tells of it.
  const leftOut = fullMenuOf(restaurant.ID).ProductsMap[productId]?.RemovableIngredients?.find(
    ({ Title }) => without && Title === inLanguage(restaurant.language, without),
  )?.ModifierId;
  // Leaving an ingredient out is a modifier too, so it joins the extras with a count of 1.
  const modifiers = [...extras.map((key) => extraId(restaurant, key)), ...(leftOut ? [leftOut] : [])];
  return {
    id: randomUUID(),
    productId,
    optionId: option && dishId(restaurant, dish, option),
    count,
    modifiers: Object.fromEntries(modifiers.map((id) => [id, 1])),
    slots: [],
  };
}

/** Takes the former dish out of the menu that the order was made from. */
function withFormerDish(restaurant: DemoRestaurant, state: ClientState, lines: Line[]): void {
  // The replaced ID has its own 'former' part, which keeps it apart from the dish's present one.
  const ID = idOf(restaurant.Alias, 'former', FORMER.dish);
  const isFormer = ({ productId }: Pick<Line, 'productId'>) => productId === dishId(restaurant, FORMER.dish);
  // Changes the line objects themselves, the same ones that were handed to the draft. The cart has
  // lines of its own, which are replaced below.
  for (const line of lines.filter(isFormer)) line.productId = ID;
  const Name = inLanguage(restaurant.language, FORMER.name);
  const rename = (line: CartProduct): CartProduct =>
    isFormer({ productId: line.ProductID })
      ? { ...line, ProductID: ID, Name, Product: { ...line.Product, ID, Name } }
      : line;
  if (state.Cart) state.Cart.Content = state.Cart.Content.map(rename);
}

/**
 * Places one order of the past for a guest. Address, pickup point and table are all filled in,
 * whatever the order type.
 */
function order(demo: Demo, restaurant: DemoRestaurant, guest: Guest, past: PastOrder): void {
  const { comment, dishes, orderType = DELIVERY, points = 0, priority = false } = past;
  const session = new Session(randomUUID());
  session.guest = guest;
  const lines = dishes.map((dish) => lineOf(restaurant, dish));
  const draft = emptyDraft();
  // The first district and the first terminal serve for all orders; a restaurant without them
  // leaves the address, the pickup point and the hall undefined.
  const [district] = restaurantInfoOf(restaurant.ID).DeliveryTargets[0]?.DistrictsPrices ?? [];
  const [terminal] = terminalsOf(restaurant.ID);
  session.setDraft(restaurant.ID, {
    ...draft,
    lines,
    orderType,
    points,
    priority,
    form: {
      ...draft.form,
      PaymentType: PaymentType.BankCard,
      Comment: comment && inLanguage(restaurant.language, comment),
    },
    address: district && {
      CityID: district.CityID,
      DistrictID: district.ID,
      Street: inLanguage(restaurant.language, ['Липовая улица', 'Замкова вулиця']),
      House: '7',
      Apartment: '12',
    },
    pickupTerminalId: terminal?.ID,
    hall: terminal && { TerminalID: terminal.ID, TableNumber: 4 },
  });
  const created = demo.now() - past.daysAgo * DAY;
  // The state has to be computed before the former dish is renamed: its name and price come from
  // the menu, which knows only the present ID.
  const state = clientState({ demo, restaurant, session, origin: '' });
  withFormerDish(restaurant, state, lines);
  const placed = demo.orders.place(restaurant, session, state, created);
  // The order counts as accepted at the moment it was made, and this is set before the points are
  // worked out.
  placed.accepted = created;
  // Points spent are taken off along with the earned ones being added, so an order that pays with
  // 100 points raises the balance by what it earned less what it used.
  guest.points += pointsEarned(placed) - totalsOf(placed).pointsSpent;
}

/** The accounts with which the cabinet can be tried at once. */
export function settle(demo: Demo): void {
  for (const phone of newcomers) demo.guests.create(phone, PASSWORD);
  for (const { restaurant, phone, about } of regulars) {
    const guest = demo.guests.create(phone, PASSWORD);
    Object.assign(guest, about, { birthday: bornToday(demo.now()) });
    // Runs after the personal data is assigned, so the orders are placed for a guest who already
    // has a name.
    for (const past of pastOrders) order(demo, restaurant, guest, past);
  }
}
