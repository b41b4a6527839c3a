/*
 * Follows the gifts that a guest gets for the sum of his order, and the scale with marks that lies
 * over the menu. The first test orders up to a mark, then takes, exchanges and returns a gift,
 * waiting for the buttons to change before it asks the server for the cart. The second checks that
 * a click beside the mark reaches the dish below.
 */
import { cartOf, enterMenu, expect, test } from './test';

test('a guest takes a gift for his order’s sum, exchanges it, and gives it back', async ({
  open,
  page,
  server,
}) => {
  await open();
  await enterMenu(page);
  const mark = page.getByRole('button', { name: 'Подарок за заказ от 1 500 ₽:' });
  await expect(mark).toHaveAccessibleName(/пока недоступен/);
  await page.getByRole('button', { name: 'Горячее' }).click();
  await page.getByText('Гриль', { exact: true }).click();
  const steak = page
    .getByRole('link', { name: 'Стейк из лосося' })
    .getByRole('button', { name: 'В корзину' });
  await steak.click();
  // Lets the first add be counted before the second click.
  await expect(page.getByRole('tab', { name: 'Корзина' })).toContainText('1');
  await steak.click();
  await expect(mark).toHaveAccessibleName(/: доступен/);

  await mark.press('Enter');
  const sheet = page.getByRole('dialog');
  await expect(sheet).toContainText('Закажите еще на 522 ₽');
  await sheet.getByRole('button', { name: 'от 1 500 ₽' }).click();
  await expect(sheet).toBeHidden();
  await expect(page.getByText('Доступен при заказе от 4 000 ₽').first()).toBeVisible();

  // A gift is told from a bought dish by its price of zero. The cart is asked for anew at each
  // call.
  const gifts = async () => (await cartOf(page, server)).filter(({ price }) => price === 0);
  await page.getByRole('button', { name: 'Выбрать: Кола «Рыжая»' }).click();
  await expect(page.getByRole('button', { name: 'Отменить: Кола «Рыжая»' })).toBeEnabled();
  await page.getByRole('button', { name: 'Выбрать: Фокачча с розмарином' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'ОК' }).click();
  const undo = page.getByRole('button', { name: 'Отменить: Фокачча с розмарином' });
  await expect(undo).toBeEnabled();
  await expect(page.getByRole('button', { name: 'Выбрать: Кола «Рыжая»' })).toBeEnabled();
  expect((await gifts()).map(({ Name }) => Name)).toEqual(['Фокачча с розмарином']);
  await undo.click();
  await expect(page.getByRole('button', { name: 'Выбрать: Фокачча с розмарином' })).toBeEnabled();
  expect(await gifts()).toEqual([]);
});

test('a dish under the scale opens where there is no mark', async ({ open, page }) => {
  await open();
  await enterMenu(page);
  const mark = await page.getByRole('button', { name: 'Подарок за заказ от 1 500 ₽:' }).boundingBox();
  const pizza = page.getByRole('button', { name: 'Пицца' });
  const tile = await pizza.boundingBox();
  if (!mark || !tile) throw new Error('The menu isn’t there');
  const underScale = { x: mark.x - 40, y: mark.y + 20 };
  await page.mouse.move(underScale.x, tile.y);
  // Brings the middle of the tile to the point. With the tile at 700, 100 high, and the point at
  // 150, it scrolls by 600, and the middle moves from 750 to 150.
  await page.mouse.wheel(0, tile.y + tile.height / 2 - underScale.y);
  await expect.poll(async () => (await pizza.boundingBox())?.y).toBeLessThan(underScale.y);
  // A click at a point goes to whatever is on top there, so a scale that caught it would keep the
  // group from opening.
  await page.mouse.click(underScale.x, underScale.y);
  await expect(page.getByText('Маргарита').first()).toBeVisible();
});
