/** @jest-environment node */
import type { CartProduct, ClientState } from '../src/cart/types';
import { askServer } from './askForTest';
import { accept } from './calls/order';
import { dishId, menuOf } from './data/menu';
import { tihorechye } from './data/restaurants';
import { type DemoServer, startDemo } from './server';
import { Position, specialsOf } from './specials';

// A package of the file plug-in that the test runner can't load as it is; only downloads need it.
jest.mock('content-disposition', () => ({ create: () => 'attachment' }));

let server: DemoServer;
beforeAll(async () => {
  server = await startDemo({ latency: 0 });
});
afterAll(() => server.close());
beforeEach(() => server.demo.reset());

const ask = async (path: string, query = {}, method?: 'POST') =>
  (await askServer(server.url, path, { query, method })).json();
const put = async (productID: string, count = 1) =>
  (await askServer(server.url, '/cart/addProduct', { form: { product: { productID, count } } })).json();

const idOfDish = (key: string) => dishId(tihorechye, key);
const priceOf = (key: string) => menuOf(tihorechye.ID).ProductsMap[idOfDish(key)]?.Price ?? 0;

async function stateOf() {
  const { answer }: { answer: ClientState } = await ask('/client/state');
  const lines = answer.Cart?.Content ?? [];
  return {
    answer,
    lines,
    line: (key: string) => lines.find((line) => line.ProductID === idOfDish(key)),
    total: answer.Cart?.ToPayWithMoneyActive?.WithDiscount,
    types: (answer.MessagesV2 ?? []).map((message) => message.Type),
  };
}

const costOf = ({ Price, Count }: CartProduct) => Price.WithDiscount * Count;

test('every third coffee is given, and the line costs what the guest pays', async () => {
  await put(idOfDish('americano'));
  expect((await stateOf()).types).toEqual([3]);
  await put(idOfDish('americano'));
  const { line, total, types } = await stateOf();
  const coffee = line('americano');
  expect(coffee).toMatchObject({ Count: 3, RealCount: 2, CustomTextForSaleInfoInCart: expect.any(String) });
  expect(coffee && costOf(coffee)).toBeCloseTo(2 * priceOf('americano'));
  expect(total).toBe(2 * priceOf('americano'));
  expect(types).toEqual([]);
});

test('a drink comes with a set of rolls, until the guest takes it out', async () => {
  await put(idOfDish('roll-set'));
  const { lines, answer } = await stateOf();
  expect(lines).toMatchObject([{}, { Free: true, Count: 1, FixedCount: true }]);
  await ask('/cart/removeProduct', { item: lines[1]?.ID, count: 1 }, 'POST');
  expect((await stateOf()).lines).toHaveLength(1);

  const group = answer.OffersInUsed?.find((offer) => offer.IsOfferAddItem);
  await ask('/cart/cancelOffer', { categoryID: group?.ID, isCanceled: false });
  expect((await stateOf()).lines).toHaveLength(2);
});

test('a large cart may have one gift of several; combos bring none', async () => {
  const [first, second] = specialsOf(tihorechye.ID, Position.OneOfSeveral).map(({ product }) => product.ID);
  const isOffered = async () => (await ask('/api/json/offers-state')).answer.MultipleGiftsAvailable;
  await put(idOfDish('roll-set'));
  const [timed] = specialsOf(tihorechye.ID, Position.TimedDiscount);
  await put(timed?.product.ID ?? '', 3);
  const Message = 'Этого блюда в одном заказе может быть не больше 3';
  expect((await put(timed?.product.ID ?? '')).answer).toMatchObject({
    CartChanged: false,
    OfferCheckReport: { Message },
  });
  expect((await stateOf()).total).toBeGreaterThan(3000);
  expect(await isOffered()).toBe(false);
  expect((await put(first ?? '')).answer).toMatchObject({ CartChanged: false });
  expect((await stateOf()).types).toEqual([0]);

  await put(idOfDish('roll-set'));
  expect(await isOffered()).toBe(true);
  await put(first ?? '');
  expect((await put(second ?? '')).answer).toMatchObject({ CartChanged: true });
  const gifts = (await stateOf()).lines.filter((line) => line.PositionType === Position.OneOfSeveral);
  expect(gifts).toMatchObject([{ ProductID: second }]);
});

test('the restaurant takes a dish out of a cart, and the guest brings it back', async () => {
  await put(idOfDish('borsch'));
  await put(idOfDish('cola'));
  server.demo.sessions.takeOut(idOfDish('borsch'));
  const { line, total, answer } = await stateOf();
  expect(line('borsch')?.Removed).toBe(true);
  expect(total).toBe(priceOf('cola'));
  expect(answer.Invalid).toBe(false);
  await ask('/cart/restoreProduct', { item: line('borsch')?.ID }, 'POST');
  expect((await stateOf()).total).toBe(priceOf('cola') + priceOf('borsch'));

  server.demo.stock.set(idOfDish('cola'), 'sold out');
  expect((await stateOf()).line('cola')?.Active).toBe(false);
  await ask('/cart/removeCartContent', { onlyUnavailable: true });
  expect((await stateOf()).lines).toMatchObject([{ ProductID: idOfDish('borsch') }]);
});

test('extras cost what their list says, with a promo code too', async () => {
  const [sauce] = specialsOf(tihorechye.ID, Position.Additional);
  await put(sauce?.product.ID ?? '', 3);
  await ask('/cart/activePromo', { promo: 'LISA10' });
  const [extra] = (await ask('/api/json/additional-product')).answer;
  expect(extra).toMatchObject({ FreeCount: 1, Product: { Price: 44 } });
  expect((await stateOf()).total).toBe(2 * 44);
});

test('a gift can be one size of a dish', async () => {
  await put(idOfDish('roll-set'), 2);
  const { Gifts } = (await ask('/api/json/gifts-ranged')).answer;
  const sized = Gifts.filter(
    (gift: { GiftBaseProductID: string }) => !/^[0-]*$/.test(gift.GiftBaseProductID),
  );
  expect(sized).toHaveLength(1);
  const { ProductsMap } = (await ask('/api/json/lightnomenclature')).answer;
  const { GiftProductID, GiftBaseProductID } = sized[0];
  expect(ProductsMap[GiftBaseProductID].Options[GiftProductID]).toMatchObject({ Name: '1 л' });
  expect((await put(GiftProductID)).answer).toMatchObject({ CartChanged: true });
});

test('a guest with a past has a present today, once', async () => {
  const guest = server.demo.guests.find('79010101010');
  server.demo.sessions.find('A').guest = guest;
  const presents = async () => (await ask('/api/json/birthday-presents')).answer;
  expect(await presents()).toMatchObject({
    ClientDataFilled: true,
    InBirthdayPeriod: true,
    DailyLimitReached: false,
  });
  expect((await ask('/api/json/client-rank')).answer.Status).toMatchObject({ Title: '7%' });
  const orders = (await ask('/api/json/user/orders', { take: 20, skip: 0 })).answer;
  expect(orders).toHaveLength(14);

  await put((await presents()).Presents[0].ProductID);
  const { answer } = await stateOf();
  const order = server.demo.orders.place(
    tihorechye,
    server.demo.sessions.find('A'),
    answer,
    server.demo.now(),
  );
  expect(await presents()).toMatchObject({ DailyLimitReached: false });
  accept(server.demo, order);
  expect(await presents()).toMatchObject({ DailyLimitReached: true });
  server.demo.clockOffset = 24 * 60 * 60_000;
  expect(await presents()).toMatchObject({ DailyLimitReached: false });
});

test('who saves a profile without a gender has none', async () => {
  server.demo.sessions.find('A').guest = server.demo.guests.find('79020202020');
  const save = async (form: object) =>
    (await askServer(server.url, '/api/json/v2/profile', { method: 'PATCH', form })).json().answer;
  expect(await save({ male: false, male_is_null: 1 })).toMatchObject({ Male_is_null: true });
  expect(await save({ male: false, male_is_null: 0 })).toMatchObject({ Male_is_null: false, Male: false });
});
