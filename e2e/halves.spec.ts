/*
 * Drives the screen where a pizza is put together from two columns of radio buttons, with the demo
 * server behind it. The tests start from the menu and go through openHalves, which leaves them
 * with a dish checked on the right and the joining button ready. From there one follows the price
 * into the cart and the request, one moves a column by wheel, drag and swipe, and one changes the
 * stock while the screen is open. What the page shows is compared with what the server holds,
 * through its cart, journal and stock.
 */
import type { Locator, Page } from '@playwright/test';
import { dishId } from '../demo/data/menu';
import { tihorechye } from '../demo/data/restaurants';
import { ask, cartOf, enterMenu, expect, leaveFor, test } from './test';

type Side = 'Левая' | 'Правая';

const column = (page: Page, side: Side) => page.getByRole('radiogroup', { name: `${side} половина` });
/**
 * The same dish can stand in both columns, so the search stays inside one of them. The exact name
 * keeps a dish from matching a longer name that contains it.
 */
const half = (page: Page, side: Side, name: string) =>
  column(page, side).getByRole('radio', { name, exact: true });
const join = (page: Page) => page.getByRole('button', { name: 'Объединить' });
const buy = (page: Page) => page.getByRole('button', { name: 'В корзину' });

/**
 * Needs the menu on the screen. The two expectations at the end are the starting point the tests
 * build on: the right half has settled on its first choice, and the halves differ, so they can be
 * joined.
 */
async function openHalves(page: Page): Promise<void> {
  await page.getByText('Пицца', { exact: true }).click();
  await page.getByRole('link', { name: 'Пицца из половинок' }).getByRole('button').last().click();
  await expect(half(page, 'Правая', 'Пепперони')).toBeChecked();
  await expect(join(page)).toBeEnabled();
}

/**
 * The box is null while the element isn't shown. NaN then fails every toBeLessThan, so a poll goes
 * on until there is something to measure.
 */
async function centreOf(view: Locator): Promise<number> {
  const box = await view.boundingBox();
  return box ? box.y + box.height / 2 : Number.NaN;
}

/** From dish to dish, as a guest without a mouse does. */
async function choose(page: Page, side: Side, ...way: readonly string[]): Promise<void> {
  for (const dish of way) {
    // Enter goes to the radio button itself, and the next dish waits until this one is checked, so
    // no step is made from a column that hasn't caught up.
    await half(page, side, dish).press('Enter');
    await expect(half(page, side, dish)).toBeChecked();
  }
}

// With the code a tenth comes off: 845 less 84.5 is 760.5, which is expected as 761. An empty code
// stands for the run without a discount and also leaves the title of the test without its ending.
for (const [promo, price] of [
  ['', 845],
  ['LISA10', 761],
] as const) {
  test(`two halves cost what the button says${promo && `, with ${promo} too`}`, async ({ open, server }) => {
    const page = await open();
    await enterMenu(page);
    // The code is set on the server before the screen opens, so the first price the guest sees
    // there already has to count it.
    if (promo) await ask(page, server, '/cart/activePromo', `&promo=${promo}`);
    await openHalves(page);
    await page.getByRole('radio', { name: '35 см' }).click();
    await half(page, 'Левая', 'Пепперони').click();
    // Both columns now have the same dish, and two equal halves can't be joined. The first step of
    // the right column below makes them differ again.
    await expect(join(page)).toBeDisabled();
    await choose(page, 'Правая', 'Четыре сыра', 'Ветчина и грибы', 'Гавайская', 'Огородная', 'Лисичка');
    await expect(join(page)).toContainText(`${price} ₽`);

    await join(page).press('Enter');
    await expect(page.getByRole('heading', { name: 'Пепперони + Лисичка' })).toBeVisible();
    // Only the next request to the cart is refused. The guest has to see the error, find his cart
    // empty and keep the joined pizza with its price, so that a second press can succeed.
    server.demo.switches.set({ path: '/cart/addProduct', code: 1, times: 1 });
    await buy(page).click();
    await expect(page.getByText('Произошла ошибка на сервере')).toBeVisible();
    expect(await cartOf(page, server)).toEqual([]);

    await expect(buy(page)).toContainText(`${price} ₽`);
    // Two presses in quick succession have to put one pizza into the cart; a second one would make
    // the list below longer by an entry.
    await buy(page).dblclick();
    await expect(page.getByText('Добавлено в корзину')).toBeVisible();
    await expect(join(page)).toBeHidden();
    expect(await cartOf(page, server)).toEqual([
      { Name: 'Пицца из половинок', price, parts: ['Пепперони', 'Лисичка'] },
    ]);
    // The last entry belongs to the press that succeeded, as the refused one came before it. With
    // an empty journal the defaults let the expectations below fail, not the destructuring.
    const { body = '', query } = server.demo.journal.list('/cart/addProduct').at(-1) ?? {};
    expect(query).toMatch(/&availableForRestoration=true$/);
    // Names and order both count: three fields of the product, then ID, ProductID and OptionID for
    // slot 0 and again for slot 1, nine in all. Parsing the body first turns encoded brackets back
    // into plain ones.
    expect([...new URLSearchParams(body)].map(([key]) => key)).toEqual([
      ...['product[productID]', 'product[optionID]', 'product[count]'],
      ...[0, 1].flatMap((at) => ['ID', 'ProductID', 'OptionID'].map((key) => `slots[${at}][${key}]`)),
    ]);
  });
}

test('what lies in the middle is chosen, however it came there; Back first parts the halves', async ({
  open,
}) => {
  const page = await open();
  await enterMenu(page);
  await openHalves(page);
  const { x = 0, y = 0, height = 0 } = (await column(page, 'Правая').boundingBox()) ?? {};
  const middle = { x: x + 40, y: y + height / 2 };
  // The wheel acts on what lies under the pointer, so the pointer has to be over the right column
  // first.
  await page.mouse.move(middle.x, middle.y);

  await page.mouse.wheel(0, 100);
  await expect(half(page, 'Правая', 'Четыре сыра')).toBeChecked();

  await page.mouse.down();
  await page.mouse.move(middle.x, middle.y - height / 3, { steps: 10 });
  // The pointer rests before it lets go, so the column gets a drag that ends still, and the
  // distance decides, not a flick.
  await page.waitForTimeout(100);
  await page.mouse.up();
  await expect(half(page, 'Правая', 'Ветчина и грибы')).toBeChecked();

  const finger = await page.context().newCDPSession(page);
  // A swipe by touch goes through the browser's own protocol, which ties this test to Chromium.
  // The negative distance carries the column on to later dishes; where it stops isn't fixed, so
  // the test reads the dish from the title afterwards.
  await finger.send('Input.synthesizeScrollGesture', { ...middle, yDistance: -height, speed: 3000 });
  // Whoever is quick joins the halves while the column still moves.
  await join(page).click();
  const title = page.getByRole('heading', { name: 'Маргарита + ' });
  await expect(title).toBeVisible();
  // The title breaks its line after the plus: "Маргарита +\nГавайская" would give "Гавайская". The
  // search by role sees that break as a space.
  const [, chosen = ''] = (await title.innerText()).split('+\n');

  // A swipe counts once the view has risen.
  await expect(async () => {
    await page.mouse.move(200, 400);
    await page.mouse.down();
    await page.mouse.move(200, 520, { steps: 10 });
    await page.mouse.up();
    // The short limit lets a swipe that came too early fail within a second, and toPass then makes
    // the whole swipe again.
    await expect(title).toBeHidden({ timeout: 1000 });
  }).toPass();
  await join(page).click();
  await expect(title).toBeVisible();
  // Back takes away only the joined pizza. The column below must still have the dish that the
  // swipe brought.
  await page.goBack();
  await expect(title).toBeHidden();
  await expect(half(page, 'Правая', chosen)).toBeChecked();
  // How far the chosen dish lies from the middle of its column, in pixels. It is polled, as the
  // column may still be moving or being laid out after a change of size.
  const fromMiddle = async () =>
    Math.abs((await centreOf(half(page, 'Правая', chosen))) - (await centreOf(column(page, 'Правая'))));
  await expect.poll(fromMiddle).toBeLessThan(2);
  await page.setViewportSize({ width: 390, height: 600 });
  await expect.poll(fromMiddle).toBeLessThan(2);
  await expect(half(page, 'Правая', chosen)).toBeChecked();
  // A turned phone.
  await page.setViewportSize({ width: 740, height: 390 });
  // On the wide screen the two chosen dishes have to lie at the same height, whatever their places
  // in the lists.
  const apart = async () =>
    Math.abs(
      (await centreOf(half(page, 'Правая', chosen))) - (await centreOf(half(page, 'Левая', 'Маргарита'))),
    );
  await expect.poll(apart).toBeLessThan(2);
  await join(page).click();
  // The ratio of 1 asks for the whole text inside the low screen, not just its edge.
  await expect(page.getByText(/^Томаты, протёртые вручную/)).toBeInViewport({ ratio: 1 });
  await page.goBack();
  await expect(title).toBeHidden();
  await page.goBack();
  await expect(join(page)).toBeHidden();
  await expect(page.getByRole('link', { name: 'Пицца из половинок' })).toBeVisible();
});

test('the menu changes under the open screen', async ({ open, server }) => {
  const page = await open();
  await enterMenu(page);
  await openHalves(page);
  await join(page).click();
  const title = page.getByRole('heading', { name: 'Маргарита + Пепперони' });
  await expect(title).toBeVisible();

  // The choices for the right half hang on the 30 cm size, in its second slot. The first of them
  // is skipped and the next two are taken.
  const size = dishId(tihorechye, 'halves', '30');
  const { ProductsMap } = server.demo.stock.menuOf(tihorechye.ID);
  const [, pepperoni = '', cheese = ''] = ProductsMap[size]?.Slots?.[1]?.ValidProductsIds ?? [];
  // Makes sure the id is the dish now chosen on the right. Should the order of the demo's dishes
  // change, the test stops here and not at a puzzling later step.
  expect(ProductsMap[pepperoni]?.Name).toBe('Пепперони');
  server.demo.stock.set(pepperoni, 'gone');
  server.demo.stock.set(cheese, 'sold out');
  // The page learns of the stock only after an absence of over a minute. One dish is gone and the
  // next is sold out, so the choice has to pass over both and land on the third.
  await leaveFor(page, 61);
  await expect(title).toBeHidden();
  await expect(half(page, 'Правая', 'Ветчина и грибы')).toBeChecked();
  await join(page).click();
  await buy(page).click();
  await expect(join(page)).toBeHidden();
  expect((await cartOf(page, server)).map(({ parts }) => parts)).toEqual([['Маргарита', 'Ветчина и грибы']]);

  await page.getByRole('link', { name: 'Пицца из половинок' }).getByRole('button').last().click();
  await expect(join(page)).toBeEnabled();
  // Now the chosen size runs out while the dish stays. The screen has to move to 35 cm and still
  // sell the pizza, which makes the second entry in the cart.
  server.demo.stock.set(size, 'sold out');
  await leaveFor(page, 61);
  await expect(page.getByRole('radio', { name: '35 см' })).toBeChecked();
  await join(page).click();
  await buy(page).click();
  await expect(join(page)).toBeHidden();
  expect(await cartOf(page, server)).toHaveLength(2);

  await page.getByRole('link', { name: 'Пицца из половинок' }).getByRole('button').last().click();
  await expect(join(page)).toBeEnabled();
  // Without a size the id means the whole dish, so nothing is left to fall back on and the screen
  // has to say so.
  server.demo.stock.set(dishId(tihorechye, 'halves'), 'gone');
  await leaveFor(page, 61);
  await expect(page.getByText('Продукт больше не доступен')).toBeVisible();
  await page.getByRole('button', { name: 'Назад' }).last().click();
  await expect(page.getByText('Маргарита').first()).toBeVisible();
});
