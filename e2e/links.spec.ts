/*
 * Sends a link to the application while a dish is open, and checks that the menu it shows lies on
 * top and gives the dish back when closed.
 */
import { tihorechye } from '../demo/data/restaurants';
import { expect, test } from './test';

test('a link shows the menu over an open dish, which is still there afterwards', async ({ open, page }) => {
  await open();
  await page.getByText(tihorechye.Name).click();
  await page.getByText('Быстрый заказ').click();
  await page.getByRole('tab', { name: 'Меню' }).click();
  await page.getByText('Пицца', { exact: true }).click();
  await page.getByRole('link', { name: 'Маргарита', exact: true }).click({ position: { x: 100, y: 60 } });
  const dish = page.getByRole('heading', { name: 'Маргарита', exact: true });
  await expect(dish).toBeVisible();

  // The event stands in for a link from outside, which the page hears of on its window.
  await page.evaluate(() =>
    window.dispatchEvent(new CustomEvent('incomingLink', { detail: { url: 'zelvo://menu' } })),
  );
  // Another list of groups may lie below, so the last match is pressed.
  await page.getByRole('button', { name: 'Супы' }).last().click();
  await expect(page.getByText('Борщ с говядиной')).toBeVisible();
  // The first Escape closes the soups, the second the menu the link brought.
  await page.keyboard.press('Escape');
  await expect(page.getByText('Борщ с говядиной')).toBeHidden();
  await page.keyboard.press('Escape');
  await expect(dish).toBeVisible();
});
