/*
 * Plays a guest on the dish page, from the menu to the line that ends up in the cart. The tests
 * open a dish with openDish, set it up and press the buy button, then compare the result with
 * cartOf, which asks the server. Between steps they reach into server.demo to make an add fail or
 * lag, or to change the stock under the open page. Locators are looked up anew at each use, so one
 * kept in a variable follows the page.
 */
import type { Page } from '@playwright/test';
import { dishId, extraId, menuOf } from '../demo/data/menu';
import { tihorechye, vyshnehrad } from '../demo/data/restaurants';
import { ask, cartOf, enterMenu, expect, leaveFor, test } from './test';

const buyButton = (page: Page) => page.getByRole('button', { name: /^(В корзину|До кошику).*[₽₴]/ });

async function openDish(page: Page, group: string, dish: string): Promise<void> {
  await page.getByText(group, { exact: true }).first().click();
  await pickDish(page, dish);
}

/**
 * Clicks the name and not the middle of the link, since a dish's link can hold a cart button of
 * its own.
 */
const pickDish = (page: Page, dish: string): Promise<void> =>
  page.getByRole('link', { name: dish, exact: true }).getByText(dish, { exact: true }).click();

const heading = (page: Page, dish: string) =>
  page.getByRole('heading', { name: dish, exact: true, level: 1 });

// The sums fit a pizza for 630 ₽ and 89 ₽ for a portion of cheese: 630 + 2 × 89 = 808, and with a
// tenth off the pizza alone 567 + 178 = 745. Each round also has its own failure, an error code or
// a body that isn't JSON.
for (const { promo, price, failure } of [
  { promo: '', price: 808, failure: { code: 1 } },
  { promo: 'LISA10', price: 745, failure: { body: '<h1>Bad gateway</h1>' } },
]) {
  test(`size, dough and extras: the cart charges the ${price} that the button says`, async ({
    open,
    server,
  }) => {
    const page = await open();
    await enterMenu(page);
    if (promo) await ask(page, server, '/cart/activePromo', `&promo=${promo}`);
    await openDish(page, 'Пицца', 'Пепперони');
    const buy = buyButton(page);

    await page.getByRole('radio', { name: '35 см' }).click();
    await page.getByRole('radio', { name: 'пышное тесто' }).click();
    // Going back to 30 см has to bring back the thin dough, although the other was chosen for 35
    // см. The optionID checked at the end depends on it.
    await page.getByRole('radio', { name: '30 см' }).click();
    await expect(page.getByRole('radio', { name: 'тонкое тесто' })).toBeChecked();
    const extra = page.getByRole('button', { name: 'Добавить: Моцарелла' });
    // As the browser does with what gets the focus. The button lies over the page.
    await extra.evaluate((view) => view.scrollIntoView({ block: 'end' }));
    // The lower edge of the extra has to lie above the buy button. A missing extra gives NaN,
    // which is less than no number, so the check fails instead of passing.
    const [seen, button] = [await extra.boundingBox(), await buy.boundingBox()];
    expect((seen?.y ?? Number.NaN) + (seen?.height ?? 0)).toBeLessThan(button?.y ?? 0);
    await extra.focus();
    for (let units = 0; units < 3; units++) await page.keyboard.press('Enter');
    await expect(extra).toBeDisabled();
    await page.getByRole('button', { name: 'Удалить: Моцарелла' }).click();
    await expect(buy).toContainText(`${price} ₽`);

    server.demo.switches.set({ path: '/cart/addProduct', times: 1, ...failure });
    await buy.click();
    const dialog = page.getByRole('alertdialog');
    await expect(dialog).toContainText('Произошла ошибка при добавлении продукта в корзину');
    await dialog.getByRole('button').click();
    expect(await cartOf(page, server)).toEqual([]);

    // The failure was set for one time, so this add goes through. The second click must not add
    // another line.
    await buy.dblclick();
    await expect(heading(page, 'Пепперони')).toBeHidden();
    expect(await cartOf(page, server)).toEqual([{ Name: 'Пепперони', price, parts: ['2 Моцарелла'] }]);
    const sent = new URLSearchParams(server.demo.journal.list('/cart/addProduct').at(-1)?.body);
    expect(sent.get('product[optionID]')).toBe(dishId(tihorechye, 'pepperoni', '30-thin'));
  });
}

test('what a guest strikes out is left out, in the other restaurant too', async ({ open, server }) => {
  const page = await open();
  await enterMenu(page, vyshnehrad, 'Швидке замовлення');
  await openDish(page, 'Піца', 'Маргарита');
  await page.getByRole('checkbox', { name: /чері/ }).click();
  const buy = buyButton(page);
  // Takes one unbroken run of digits, so the dish has to cost less than a thousand.
  const [, price] = /(\d+) ₴/.exec((await buy.textContent()) ?? '') ?? [];
  await buy.click();
  await expect(heading(page, 'Маргарита')).toBeHidden();
  const [line] = await cartOf(page, server);
  expect(line).toMatchObject({ Name: 'Маргарита', price: Number(price) });
  expect(line?.parts).toEqual([expect.stringMatching(/чері/)]);
});

test('a steak needs its sauce, and the button leads there', async ({ open, server }) => {
  const page = await open();
  // So low a window that the warning starts out below its edge; otherwise the button would have
  // nowhere to lead.
  await page.setViewportSize({ width: 390, height: 500 });
  await enterMenu(page);
  await openDish(page, 'Горячее', 'Стейк рибай');
  await expect(buyButton(page)).toBeDisabled();
  const warning = page.getByText('Необходимо выбрать минимум 1 ингредиент');
  await expect(warning).not.toBeInViewport();
  await page.getByRole('button', { name: 'Выберите ингредиенты' }).click();
  await expect(warning).toBeInViewport();

  await page.getByRole('button', { name: 'Добавить: Грибной' }).click();
  await expect(page.getByRole('button', { name: 'Добавить: Перечный' })).toBeDisabled();
  await buyButton(page).click();
  await expect(heading(page, 'Стейк рибай')).toBeHidden();
  expect(await cartOf(page, server)).toEqual([{ Name: 'Стейк рибай', price: 1490, parts: ['1 Грибной'] }]);
});

test('a guest who leaves a slow add is not thrown out of the next dish', async ({ open, server }) => {
  const page = await open();
  await enterMenu(page);
  await openDish(page, 'Пицца', 'Пепперони');
  server.demo.switches.set({ path: '/cart/addProduct', delay: 2500 });
  await buyButton(page).click();
  await page.getByRole('button', { name: 'Назад' }).click();
  await pickDish(page, 'Маргарита');
  await expect(page.getByText('Добавлено')).toBeVisible();
  // The slow add is over by now. The wait gives a late return to the menu time to happen, if there
  // is one.
  await page.waitForTimeout(1200);
  await expect(heading(page, 'Маргарита')).toBeVisible();
  expect(await cartOf(page, server)).toHaveLength(1);
});

test('the menu changes under the open dish', async ({ open, server }) => {
  const page = await open();
  await enterMenu(page);
  await openDish(page, 'Пицца', 'Пепперони');
  await page.getByRole('radio', { name: '35 см' }).click();
  await page.getByRole('button', { name: 'Добавить: Моцарелла' }).click();
  await page.getByRole('button', { name: 'Добавить: Пармезан' }).click();

  const pepperoni = dishId(tihorechye, 'pepperoni');
  // Gone are the chosen size and one of the two chosen extras. The dish has to fall back to
  // another size and keep the other extra: 630 + 89 = 719.
  server.demo.stock.set(dishId(tihorechye, 'pepperoni', '35-thin'), 'gone');
  server.demo.stock.set(extraId(tihorechye, 'parmesan'), 'gone');
  await leaveFor(page, 61);
  await expect(page.getByRole('button', { name: 'Добавить: Пармезан' })).toBeHidden();
  await expect(buyButton(page)).toContainText('719 ₽');
  await buyButton(page).click();
  await expect(heading(page, 'Пепперони')).toBeHidden();
  expect(await cartOf(page, server)).toEqual([{ Name: 'Пепперони', price: 719, parts: ['1 Моцарелла'] }]);

  await pickDish(page, 'Пепперони');
  // With its options sold out the dish stays open behind a disabled button; once the dish itself
  // is hidden, a notice appears.
  for (const { ID } of Object.values(menuOf(tihorechye.ID).ProductsMap[pepperoni]?.Options ?? {})) {
    server.demo.stock.set(ID, 'sold out');
  }
  await leaveFor(page, 61);
  await expect(page.getByRole('button', { name: 'Временно недоступно' })).toBeDisabled();
  server.demo.stock.set(pepperoni, 'hidden');
  await leaveFor(page, 61);
  await expect(page.getByText('Продукт больше не доступен')).toBeVisible();
  await page.getByRole('button', { name: 'Назад' }).last().click();
  await expect(page.getByText('Маргарита').first()).toBeVisible();
});
