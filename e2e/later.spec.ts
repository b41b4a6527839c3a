/*
 * Checks the screens whose scripts are fetched apart from the main one: what the guest sees when a
 * fetch fails, how he recovers, and that the script comes early and compressed when all is well.
 */
import { tihorechye } from '../demo/data/restaurants';
import { expect, test } from './test';

const SEARCH = '**/MenuSearchScreen-*.js';
const FAVORITES = '**/FavoritesScreen-*.js';

test('a screen whose script cannot be fetched says so, and comes when it is asked for again', async ({
  open,
  page,
}) => {
  // Set before the page opens, so that an early fetch fails as well as one made on the guest's
  // press.
  for (const script of [SEARCH, FAVORITES]) await page.route(script, (route) => route.abort());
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
  await page.getByRole('button', { name: 'Закрыть' }).click();

  // Meanwhile the restaurant has put a newer version in the place of this one.
  await page.route(/:\d+\/$/, async (route) => {
    const response = await route.fetch();
    // Marks the main script in the page, so "index-Ab1.js" becomes "index-Ab1.js?newer". The mark
    // can only get into the document by a reload.
    await route.fulfill({ response, body: (await response.text()).replace(/index-\w+\.js/, '$&?newer') });
  });
  await page.getByRole('button', { name: 'Избранное' }).click();
  // This script is still blocked. Asking again has to load the whole page anew, which brings the
  // guest back to the first choice.
  await page.getByText('Обновить').click();
  await expect(page.getByText('Быстрый заказ')).toBeVisible();
  expect(await page.locator('script[src$="?newer"]').count()).toBe(1);
});

test('what comes later is there before the guest is, as small as his browser reads it', async ({
  open,
  page,
}) => {
  // Listens before the page opens, and without a time limit of its own. The search is never opened
  // here, so the script has to come unasked.
  const search = page.waitForResponse(SEARCH, { timeout: 0 });
  await open();
  await page.getByText(tihorechye.Name).click();
  const response = await search;
  expect(response.headers()['content-encoding']).toBe('br');
});
