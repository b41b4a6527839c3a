import type { Page } from '@playwright/test';
import { dishId } from '../demo/data/menu';
import { tihorechye } from '../demo/data/restaurants';
import { expect, test } from './test';

/** Goes into the first restaurant's menu as a new guest. */
async function enterMenu(open: () => Promise<Page>): Promise<Page> {
  const page = await open();
  await page.getByText(tihorechye.Name).click();
  await page.getByText('Быстрый заказ').click();
  await page.getByRole('tab', { name: 'Меню' }).click();
  return page;
}

const card = (page: Page, name: string) => page.getByRole('link', { name, exact: true });

async function pullDown(page: Page): Promise<void> {
  await page.mouse.move(200, 200);
  await page.mouse.down();
  await page.mouse.move(200, 240);
  await page.mouse.move(200, 420, { steps: 5 });
  await page.mouse.up();
}

test('a guest looks through a category and narrows it down', async ({ open }) => {
  const page = await enterMenu(open);
  await page.getByText('Пицца', { exact: true }).click();
  await expect(card(page, 'Маргарита')).toBeVisible();

  await page.getByRole('tab', { name: 'Фирменные' }).click();
  await expect(card(page, 'Лисичка')).toBeVisible();
  await expect(card(page, 'Маргарита')).toBeHidden();
  await page.getByRole('tab', { name: 'Все' }).click();

  await page.getByLabel('Фильтр по ингредиентам').click();
  await page.getByRole('checkbox', { name: 'Острое' }).click();
  // Beside the sheet: leaving it in any way applies the choice.
  await page.mouse.click(195, 60);
  await expect(card(page, 'Маргарита')).toBeHidden();
  await expect(card(page, 'Дьявола')).toBeVisible();
  await page.getByRole('button', { name: 'Удалить: Острое' }).click();
  await expect(card(page, 'Маргарита')).toBeVisible();
});

test("a category's prices are asked for once for each state of the cart", async ({ open, server }) => {
  const page = await enterMenu(open);
  const asked = () => server.demo.journal.list('/api/json/modifiedPrices').length;
  const soup = card(page, 'Борщ с говядиной');
  const openSoups = async () => {
    await page.getByRole('button', { name: 'Супы' }).click();
    await expect(soup).toBeVisible();
  };

  const prices = page.waitForResponse(/modifiedPrices/);
  await openSoups();
  await prices;
  expect(asked()).toBe(1);
  await page.getByRole('button', { name: 'Назад' }).click();
  await openSoups();
  await soup.getByRole('button', { name: 'В корзину' }).click();
  await expect(page.getByRole('tab', { name: 'Корзина' })).toContainText('1');
  await expect.poll(asked).toBe(2);
});

test('favourites of another device arrive, and can be taken out, also sold out', async ({ open, server }) => {
  server.demo.stock.set(dishId(tihorechye, 'solyanka'), 'sold out');
  const page = await enterMenu(open);
  await page.getByLabel('Избранное').click();
  await expect(page.getByText('Избранные отсутствуют')).toBeVisible();

  const [request] = server.demo.journal.list('/api/json/favorites');
  const session = new URLSearchParams(request?.query).get('session') ?? '';
  const { favorites } = server.demo.sessions.find(session);
  favorites.add(dishId(tihorechye, 'borsch')).add(dishId(tihorechye, 'solyanka'));
  await pullDown(page);
  const soup = card(page, 'Борщ с говядиной');
  await soup.getByRole('button', { name: 'Удалить' }).click();
  const question = page.getByRole('alertdialog');
  await expect(question).toContainText('Удалить блюдо "Борщ с говядиной" из избранного?');
  await question.getByRole('button', { name: 'Удалить' }).click();
  await expect(soup).toBeHidden();
  await page.getByRole('button', { name: 'Удалить' }).click();
  await question.getByRole('button', { name: 'Удалить' }).click();
  await expect(page.getByText('Избранные отсутствуют')).toBeVisible();
  expect([...favorites]).toEqual([]);
});

test('a menu that cannot be read again: the guest is told and keeps the one he has', async ({
  open,
  server,
}) => {
  const page = await enterMenu(open);
  server.demo.switches.set({ path: '/api/json/lightnomenclature', status: 500, times: 1 });
  await pullDown(page);
  await expect(page.getByText('Не удалось получить ответ от сервера')).toBeVisible();
  await page.getByText('Пицца', { exact: true }).click();
  await expect(card(page, 'Маргарита')).toBeVisible();
});
