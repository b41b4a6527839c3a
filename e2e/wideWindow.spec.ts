import type { Locator } from '@playwright/test';
import { tihorechye } from '../demo/data/restaurants';
import { enterMenu, expect, test } from './test';

/** In points. */
const WINDOW = 1280;
const FRAME = 640;

test.use({ viewport: { width: WINDOW, height: 800 } });

async function expectInFrame(view: Locator): Promise<void> {
  await expect(view).toBeVisible();
  const { x, width } = (await view.boundingBox()) ?? { x: 0, width: WINDOW };
  expect(x).toBeGreaterThanOrEqual((WINDOW - FRAME) / 2);
  expect(x + width).toBeLessThanOrEqual((WINDOW + FRAME) / 2);
}

test('a wide window shows the menu and its sheets in a frame, with pictures of its width', async ({
  open,
  page,
}) => {
  const pictureWidths: number[] = [];
  page.on('request', (request) => {
    const [, width] = /\/upload\/scale\/(\d+)\//.exec(request.url()) ?? [];
    if (width) pictureWidths.push(Number(width));
  });
  await open();
  await page.getByText(tihorechye.Name).click();
  await page.getByText('Быстрый заказ').click();
  await page.getByRole('tab', { name: 'Меню' }).click();
  await page.getByText('Комбо', { exact: true }).click();
  await expectInFrame(page.getByRole('link', { name: 'Кино на двоих' }));
  await page.getByText('Пепперони').first().click();
  await expectInFrame(page.getByRole('dialog'));

  expect(pictureWidths).not.toEqual([]);
  expect(Math.max(...pictureWidths)).toBeLessThanOrEqual(FRAME);
});

test('however high the window, the promotions take no more room than they need', async ({ open, page }) => {
  await page.setViewportSize({ width: WINDOW, height: 1800 });
  await open();
  await enterMenu(page);
  await page.getByRole('tab', { name: 'Главная' }).click();
  const bottom = async (view: Locator) => {
    const { height, y } = (await view.boundingBox()) ?? { height: 0, y: 0 };
    return y + height;
  };
  const next = page.getByText('Успей купить!');
  await expect(next).toBeVisible();
  const gap = (await bottom(next)) - (await bottom(page.getByText('На любой заказ в приложении')));
  expect(gap).toBeLessThan(100);
});
