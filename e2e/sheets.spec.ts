import type { Page } from '@playwright/test';
import { tihorechye } from '../demo/data/restaurants';
import { expect, test } from './test';

async function enterMenu(page: Page): Promise<void> {
  await page.getByText(tihorechye.Name).click();
  await page.getByText('Быстрый заказ').click();
  await page.getByRole('tab', { name: 'Меню' }).click();
}

/** Moves a finger up (below 0) or down. */
async function swipe(page: Page, x: number, y: number, distance: number): Promise<void> {
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', at?: number) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints: at === undefined ? [] : [{ x, y: at }] });
  await touch('touchStart', y);
  for (let step = 1; step <= 6; step++) await touch('touchMove', y + (distance * step) / 6);
  await touch('touchEnd');
}

test('of two quick taps in a sheet the first one counts', async ({ open }) => {
  const page = await open();
  const rows = page.getByRole('button', { name: /^Лисавета/ });
  await expect(rows).toHaveCount(2);
  await rows.evaluateAll(async (both: HTMLElement[]) => {
    for (const row of both) {
      row.click();
      await new Promise((resolve) => setTimeout(resolve, 50));
    }
  });
  await page.getByText('Быстрый заказ').click();
  await expect(page.getByRole('button', { name: tihorechye.town })).toBeVisible();
});

test("a combo's ingredients: presses stay in the sheet, and in a low window it scrolls both ways", async ({
  open,
}) => {
  const page = await open();
  await enterMenu(page);
  await page.getByText('Комбо', { exact: true }).click();
  await page.setViewportSize({ width: 740, height: 360 });
  await page.getByText('Пепперони').first().click();
  const last = page.getByText('Кола «Рыжая»').last();
  const sum = page.getByText('Сумма без комбо');
  await expect(sum).toBeInViewport();

  const { x = 0, y = 0 } = (await page.getByText('490 г').boundingBox()) ?? {};
  await page.mouse.click(x + 200, y + 5);
  await swipe(page, x, y + 80, -150);
  await expect(last).toBeInViewport({ ratio: 1 });
  await swipe(page, x, y, 150);
  await expect(page.getByText('490 г')).toBeInViewport({ ratio: 1 });
  await expect(sum).toBeInViewport();

  await page.getByRole('button', { name: 'Закрыть' }).click();
  await expect(sum).toBeHidden();
  await expect(page.getByRole('link', { name: 'Кино на двоих' })).toBeVisible();
});

test('Escape leaves the search at once, whatever stands in it', async ({ open }) => {
  const page = await open();
  await enterMenu(page);
  await page.getByLabel('Поиск').click();
  const field = page.getByLabel('Искать в меню');
  await field.fill('суп');
  await page.keyboard.press('Escape');
  await expect(field).toBeHidden();
  await expect(page.getByText('Супы', { exact: true })).toBeVisible();
});
