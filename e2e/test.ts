import { test as base, expect, type Locator, type Page } from '@playwright/test';
import { dishId, extraId } from '../demo/data/menu';
import { restaurantById, tihorechye } from '../demo/data/restaurants';
import { type DemoServer, startDemo } from '../demo/server';
import type { ClientState } from '../src/cart/types';

interface Journey {
  /** The application begins with stories. */
  stories: boolean;
  /** Demo restaurants of this test alone. */
  server: DemoServer;
  /** Opens the application and gives a page on which nothing may go wrong unseen. */
  open: (path?: string) => Promise<Page>;
}

/**
 * A script presses at once what has only just come, which the application takes for a slip of the hand. With this a
 * second passes while the mouse moves to what it presses next, and before each key. The second press of a double click
 * needs no movement and comes at once, however slow the machine is. Fingers press at their own time.
 */
export function pressAsGuestsDo(): void {
  if (window !== window.top) return;
  let ahead = 0;
  let arrived = 0;
  const now = performance.now.bind(performance);
  performance.now = () => now() + ahead;
  /** Neither the mouse's click, which its movement has announced, nor a drag. */
  const wait = ({ buttons, detail }: Partial<MouseEvent>) => {
    if (buttons || detail) return;
    ahead += 1000;
    arrived = performance.now();
  };
  for (const sign of ['pointermove', 'keydown', 'click'] as const) window.addEventListener(sign, wait, true);
  const setTime = (event: PointerEvent) => {
    const value = event.pointerType === 'mouse' ? arrived : event.timeStamp + ahead;
    Object.defineProperty(event, 'timeStamp', { value });
  };
  for (const press of ['pointerdown', 'click'] as const) window.addEventListener(press, setTime, true);
}

/** A clock put into the page moves everything by fits, and what stands still in between is pressed on its way. */
function keepFrames(): void {
  for (const name of ['requestAnimationFrame', 'cancelAnimationFrame'] as const) {
    const own = window[name].bind(window);
    Object.defineProperty(window, name, { get: () => own, set: () => undefined });
  }
}

/** In ms. Restaurants are further away than this machine, and one answer overtakes another. */
export const latency = { least: 100, most: 500 };

/** A guest's journey against restaurants of its own. Fails on an exception in the page that the test didn't expect. */
export const test = base.extend<Journey>({
  stories: [false, { option: true }],
  server: async ({ stories }, use) => {
    const server = await startDemo({ webRoot: 'dist/demo', stories, latency });
    await use(server);
    await server.close();
  },
  open: async ({ context, page, server }, use) => {
    await context.addInitScript(keepFrames);
    const exceptions: string[] = [];
    page.on('pageerror', (error) => exceptions.push(error.stack ?? error.message));
    await use(async (path = '/') => {
      // After a test has put its own clock into the page.
      await page.addInitScript(pressAsGuestsDo);
      await page.goto(server.url + path);
      return page;
    });
    expect(exceptions).toEqual([]);
  },
});

/** The paths of the requests so far in their order, without the server's log and files. */
export const pathsOf = (server: DemoServer): string[] =>
  server.demo.journal
    .list()
    .flatMap(({ path }) => (/^\/(api|ajax|cart|client)\/(?!log)/.test(path) ? [path] : []));

/** What each reading of the cart asks for next, at any time. */
export const AFTER_CART = [
  '/api/json/offers-state',
  '/api/json/gifts-multiple',
  '/api/json/gifts-ranged',
  '/api/json/additional-product',
];

/** What a restaurant's load asks for at once, in any order of arrival, without what readings of the cart ask for too. */
export const TOGETHER = [
  '/api/json/restaurant',
  '/api/json/imagessizes',
  '/api/json/timediff',
  '/api/json/unavailableTerminalsMessage',
  '/api/json/terminals',
  '/api/json/lightnomenclature',
  '/api/json/productStickers',
  '/api/json/discountTime',
  '/api/json/RestaurantContacts',
  '/api/json/presents',
  '/api/json/birthday-selected-present',
  '/api/json/action',
  '/api/json/feedbackssubjects',
  '/api/json/vue-settings',
  '/api/json/menu/groups',
];

const HOUR = 3_600_000;

/** For the restaurants it is the next day at this hour, by Tikhorechye's clock. */
export function setHour({ demo }: DemoServer, hour: number): void {
  const time = (Date.now() + 3 * HOUR) % (24 * HOUR);
  demo.clockOffset = (24 + hour) * HOUR - time;
}

/** The guest looks at something else for so long, by the clock of the page. */
export const leaveFor = (page: Page, seconds: number): Promise<void> =>
  page.evaluate((time) => {
    const turn = (state: string) => {
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    };
    const { now } = Date;
    turn('hidden');
    Date.now = () => now() + time;
    turn('visible');
  }, seconds * 1000);

/**
 * Moves the page's clock on until this shows, so that nobody sits out a time limit. The test has installed that clock
 * before it opened the application.
 */
export const passTimeUntil = (told: Locator): Promise<void> =>
  expect(async () => {
    await told.page().clock.fastForward(15_000);
    await expect(told).toBeVisible({ timeout: 1000 });
  }).toPass();

/** From the start screen, as a new guest. */
export async function enterMenu(
  page: Page,
  restaurant = tihorechye,
  fastOrder = 'Быстрый заказ',
): Promise<void> {
  await page.getByText(restaurant.Name).click();
  await page.getByText(fastOrder).click();
  await page.getByRole('tab', { name: 'Меню' }).click();
}

/** Asks the restaurant what the application could ask it for this guest. */
export function ask(page: Page, server: DemoServer, path: string, params = '') {
  const { host, query } = server.demo.journal.list('/client/state').at(-1) ?? {};
  return page.request.get(`http://${host}${path}?${query}${params}`);
}

interface Wish {
  option?: string;
  count?: number;
  /** Counts by the key of the extra. */
  extras?: Readonly<Record<string, number>>;
}

/** Puts a dish into this guest's cart, past the application. */
export async function put(page: Page, server: DemoServer, dish: string, wish: Wish = {}): Promise<void> {
  const { host, query } = server.demo.journal.list('/client/state').at(-1) ?? {};
  const restaurant = restaurantById(new URLSearchParams(query).get('restaurantId') ?? '');
  const extras = Object.entries(wish.extras ?? {});
  const response = await page.request.post(`http://${host}/cart/addProduct?${query}`, {
    form: {
      'product[productID]': dishId(restaurant, dish),
      'product[count]': wish.count ?? 1,
      ...(wish.option && { 'product[optionID]': dishId(restaurant, dish, wish.option) }),
      ...Object.fromEntries(
        extras.map(([key, count]) => [`product[modifiers][${extraId(restaurant, key)}]`, count]),
      ),
    },
  });
  expect(await response.json()).toMatchObject({ answer: { CartChanged: true } });
}

/** The bank's page, once the loader is gone. While a screen slides in, clicks don't notice what lies over a frame. */
export async function bankOf(page: Page) {
  await page.locator('iframe').waitFor();
  await expect(page.getByText(/^(Загрузка|Завантаження)/)).toBeHidden();
  return page.frameLocator('iframe');
}

/** At the bank of the demo, whose card numbers decide by their last digit what happens. */
export async function payWith(page: Page, lastDigit: number): Promise<void> {
  const bank = await bankOf(page);
  await bank.getByLabel(/Номер карт/).fill(`4000 0000 0000 000${lastDigit}`);
  await bank.getByLabel(/Месяц|Місяць/).fill('12');
  await bank.getByLabel(/Год|Рік/).fill('30');
  await bank.getByLabel('Код').fill('123');
  await bank.getByRole('button', { name: /Оплатить|Сплатити/ }).click();
}

/**
 * The restaurant has the money, and the kitchen has given the order its number. The home page below may have heard of it
 * too.
 */
export const seeNumber = (page: Page, order: string): Promise<void> =>
  expect(page.getByText(`${order} № 1`).filter({ visible: true })).toBeVisible({ timeout: 30_000 });

/** The cart as the restaurant holds it. */
export async function cartOf(page: Page, server: DemoServer) {
  const response = await ask(page, server, '/client/state');
  const { answer } = (await response.json()) as { answer: ClientState };
  return (answer.Cart?.Content ?? []).map(({ Name, Price, Modifiers, Slots }) => ({
    Name,
    price: Price.WithDiscount,
    parts: [
      ...(Modifiers ?? []).map((part) => `${part.Count} ${part.Name}`),
      ...(Slots ?? []).map((dish) => dish.Name),
    ],
  }));
}

export { expect };
