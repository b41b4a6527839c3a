import type { Locator } from '@playwright/test';
import { tihorechye } from '../demo/data/restaurants';
import { expect, test } from './test';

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
