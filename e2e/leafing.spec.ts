/*
 * Taps the arrow of a picker three times at one spot and expects one dish further after each tap.
 */
import { enterMenu, expect, test } from './test';

test('a picker goes on by a dish with each tap on its arrow, however soon it comes', async ({ open }) => {
  const page = await open();
  await enterMenu(page);
  await page.getByText('Комбо', { exact: true }).click();
  await page.getByRole('link', { name: 'Обед за 399' }).getByRole('button').last().click();
  await page.getByRole('button', { name: 'Горячее, Котлета по-киевски' }).click();
  const arrow = page.getByRole('button', { name: 'Вареники', exact: true });
  await arrow.hover();
  // Measured once: a tap by coordinates doesn't wait for the button to stand still, as a click on
  // the locator would.
  const { x = 0, y = 0 } = (await arrow.boundingBox()) ?? {};
  for (const place of ['2 / 5', '3 / 5', '4 / 5']) {
    await page.touchscreen.tap(x + 20, y + 20);
    await expect(page.getByText(place)).toBeVisible();
  }
});
