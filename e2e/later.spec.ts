import { tihorechye } from '../demo/data/restaurants';
import { expect, test } from './test';

const SEARCH = '**/MenuSearchScreen-*.js';

test('a screen whose script cannot be fetched says so, and comes when it is asked for again', async ({
  open,
  page,
}) => {
  await page.route(SEARCH, (route) => route.abort());
  await open();
  await page.getByText(tihorechye.Name).click();
  await page.getByText('Быстрый заказ').click();
  await page.getByRole('tab', { name: 'Меню' }).click();
  await page.getByRole('button', { name: 'Поиск' }).click();
  await expect(page.getByText('Не удалось получить ответ от сервера')).toBeVisible();

  await page.unroute(SEARCH);
  await page.getByText('Обновить').click();
  await page.getByRole('searchbox').fill('борщ');
  await expect(page.getByText('Борщ с говядиной')).toBeVisible();
});

test('what comes later is there before the guest is, as small as his browser reads it', async ({
  open,
  page,
}) => {
  const search = page.waitForResponse(SEARCH, { timeout: 0 });
  await open();
  await page.getByText(tihorechye.Name).click();
  const response = await search;
  expect(response.headers()['content-encoding']).toBe('br');
});
